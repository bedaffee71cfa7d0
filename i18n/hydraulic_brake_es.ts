<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Communications are OK between the PC and adapter,</source><translation>La comunicación entre el PC y el adaptador funciona,</translation></message>
    <message><source>  but the DURNO Hydraulic Power Brake ECU was not found.  </source><translation>  pero no se encontró la ECU del freno hidráulico asistido DURNO.  </translation></message>
    <message><source>Please check the connection and make sure the cable is properly connected.  Click the "Restart" button to try again.</source><translation>Compruebe la conexión y asegúrese de que el cable esté bien conectado.  Haga clic en «Reiniciar» para intentarlo de nuevo.</translation></message>
    <message><source>&amp;Counters</source><translation>&amp;Contadores</translation></message>
    <message><source>&amp;Air Gap Size</source><translation>&amp;Entrehierro</translation></message>
    <message><source>&amp;Pre-Charge Pressure</source><translation>&amp;Presión de precarga</translation></message>
    <message><source>&amp;Miscellaneous Outputs</source><translation>&amp;Salidas diversas</translation></message>
    <message><source>&amp;Actuate Parking Brake</source><translation>Accionar el &amp;freno de estacionamiento</translation></message>
    <message><source>&amp;Parameters</source><translation>&amp;Parámetros</translation></message>
    <message><source>&amp;Read Parameters</source><translation>&amp;Leer los parámetros</translation></message>
    <message><source>&amp;Write Parameters</source><translation>&amp;Escribir los parámetros</translation></message>
    <message><source>Refresh &amp;Parameters</source><translation>&amp;Actualizar los parámetros</translation></message>
    <message><source>&amp;Configurable Parameters</source><translation>Parámetros &amp;configurables</translation></message>
    <message><source>EO&amp;L</source><translation>&amp;Fin de línea</translation></message>
    <message><source>&amp;Drain Reservoir</source><translation>&amp;Vaciar el depósito</translation></message>
    <message><source>Deplete &amp;Accumulators</source><translation>Descargar los &amp;acumuladores</translation></message>
    <message><source>Clear EOL Bit On Replacement ECU</source><translation>Borrar el bit de fin de línea de la ECU de repuesto</translation></message>
    <message><source>Save EE&amp;PROM Data</source><translation>Guardar los datos de la EE&amp;PROM</translation></message>
    <message><source>Display &amp;RAM Data</source><translation>Mostrar los datos de la &amp;RAM</translation></message>
    <message><source>&amp;Enable Broadcast</source><translation>&amp;Activar la difusión</translation></message>
    <message><source>&amp;Disable Broadcast</source><translation>&amp;Desactivar la difusión</translation></message>
    <message><source>Request &amp;Component ID</source><translation>Solicitar la identificación del &amp;componente</translation></message>
    <message><source>&amp;Hardware Settings</source><translation>Configuración del &amp;hardware</translation></message>
    <message><source>&amp;System Check Status</source><translation>Estado de la comprobación del &amp;sistema</translation></message>
    <message><source>Enable Retarder Disable Rela&amp;y</source><translation>Activar el re&amp;lé de corte del retardador</translation></message>
    <message><source>Miscellaneous Outputs Menu</source><translation>Activación de las salidas diversas</translation></message>
    <message><source>PB Travel Switch</source><translation>Recorrido freno estac.</translation></message>
    <message><source>Learned Component</source><translation>Componente memorizado</translation></message>
    <message><source>Secondary Brake</source><translation>Freno secundario</translation></message>
    <message><source>Brake Fluid</source><translation>Líquido de frenos</translation></message>
    <message><source>Parking Brake</source><translation>Freno de estacionamiento</translation></message>
    <message><source>Foot Brake</source><translation>Pedal de freno</translation></message>
    <message><source>Brake</source><translation>Freno</translation></message>
    <message><source>Ignition</source><translation>Encendido</translation></message>
    <message><source>Pressure (psi)</source><translation>Presión (psi)</translation></message>
    <message><source>Front Axle</source><translation>Eje delantero</translation></message>
    <message><source>Rear Axle</source><translation>Eje trasero</translation></message>
    <message><source>Released</source><translation>Liberado</translation></message>
    <message><source>Applied</source><translation>Aplicado</translation></message>
    <message><source>Center</source><translation>Centro</translation></message>
    <message><source>OK </source><translation>Correcto</translation></message>
    <message><source>Low</source><translation>Bajo</translation></message>
    <message><source>Out of range</source><translation>Fuera de rango</translation></message>
    <message><source>Warning!</source><translation>¡Advertencia!</translation></message>
    <message><source>Warning: Block the wheels to prevent the vehicle from moving prior to maintaining the parking brake system or its components.  </source><translation>Advertencia: calce las ruedas para que el vehículo no se mueva antes de trabajar en el freno de estacionamiento o en sus componentes.  </translation></message>
    <message><source>Do not work under a vehicle which is not properly blocked.  </source><translation>No trabaje debajo de un vehículo que no esté bien calzado.  </translation></message>
    <message><source>Failure to follow this warning could result in property damage, personal injury or death.</source><translation>No respetar esta advertencia puede causar daños materiales, lesiones o la muerte.</translation></message>
    <message><source>Drain Reservoir</source><translation>Vaciado del depósito</translation></message>
    <message><source>Error Draining Reservoir.</source><translation>Error al vaciar el depósito.</translation></message>
    <message><source>Drain Reservoir Command Sent.</source><translation>Se envió la orden de vaciar el depósito.</translation></message>
    <message><source>Drain Accumulators</source><translation>Descarga de los acumuladores</translation></message>
    <message><source>Unidentified Fault</source><translation>Falla no identificada</translation></message>
    <!-- Parameter file -->
    <message><source>Download Parameter Set</source><translation>Carga del juego de parámetros</translation></message>
    <message><source>VIN #</source><translation>N.º VIN</translation></message>
    <message><source>&amp;Download</source><translation>Car&amp;gar</translation></message>
    <message><source>Could not locate the Halvane DURNO ABS Parameter file.</source><translation>No se encontró el archivo de parámetros ABS de Halvane DURNO.</translation></message>
    <message><source>The parameter file does not contain enough bytes of data.</source><translation>El archivo de parámetros no contiene suficientes bytes de datos.</translation></message>
    <message><source>The parameter file contains too many bytes of data.</source><translation>El archivo de parámetros contiene demasiados bytes de datos.</translation></message>
    <message><source>Error accessing the Halvane DURNO ABS Parameter file.</source><translation>Error al acceder al archivo de parámetros ABS de Halvane DURNO.</translation></message>
    <!-- Valves, lamps and outputs -->
    <message><source>Valve Status</source><translation>Estado de las válvulas</translation></message>
    <message><source>Inlet</source><translation>Entrada</translation></message>
    <message><source>Outlet</source><translation>Salida</translation></message>
    <message><source>Decrease/Hold of the %0:s ABS Valve Pressure</source><translation>Reducción/mantenimiento de la presión, válvula ABS: %0:s</translation></message>
    <message><source>Increase/Hold of the %0:s ABS Valve Pressure</source><translation>Aumento/mantenimiento de la presión, válvula ABS: %0:s</translation></message>
    <message><source>Test ABS Lamp</source><translation>Probar la luz del ABS</translation></message>
    <message><source>Test ATC Lamp</source><translation>Probar la luz del ATC</translation></message>
    <message><source>Test Brake Lamp</source><translation>Probar la luz de frenos</translation></message>
    <message><source>Turn Brake Lamp Off</source><translation>Apagar la luz de frenos</translation></message>
    <message><source>Turn Brake lamp on/off</source><translation>Encender/apagar la luz de frenos</translation></message>
    <message><source>Brake lamp on/off indicator</source><translation>Indicador de la luz de frenos</translation></message>
    <message><source>Actuate Miscellaneous Output</source><translation>Activación de las salidas diversas</translation></message>
    <message><source>Output Selection</source><translation>Selección de la salida</translation></message>
    <message><source>Select component to activate</source><translation>Elija el componente que desea activar</translation></message>
    <message><source>Status of component activation</source><translation>Estado de la activación del componente</translation></message>
    <message><source>Activate selected component</source><translation>Activar el componente elegido</translation></message>
    <message><source>ABS Lamp</source><translation>Luz del ABS</translation></message>
    <message><source>ABS Warning Lamp</source><translation>Luz de advertencia del ABS</translation></message>
    <message><source>Select ABS Warning Lamp</source><translation>Elegir la luz de advertencia del ABS</translation></message>
    <message><source>ATC Lamp</source><translation>Luz del ATC</translation></message>
    <message><source>Traction Control Lamp</source><translation>Luz del control de tracción</translation></message>
    <message><source>Select Traction Control Lamp</source><translation>Elegir la luz del control de tracción</translation></message>
    <message><source>Brake Warning Lamp</source><translation>Luz de advertencia de frenos</translation></message>
    <message><source>Select Brake Warning Lamp</source><translation>Elegir la luz de advertencia de frenos</translation></message>
    <message><source>Pump Front</source><translation>Bomba delantera</translation></message>
    <message><source>Select Pump Front</source><translation>Elegir la bomba delantera</translation></message>
    <message><source>Pump Rear</source><translation>Bomba trasera</translation></message>
    <message><source>Select Pump Rear</source><translation>Elegir la bomba trasera</translation></message>
    <message><source>Buzzer</source><translation>Zumbador</translation></message>
    <message><source>Select Buzzer</source><translation>Elegir el zumbador</translation></message>
    <message><source>Supply Valve</source><translation>Válvula de alimentación</translation></message>
    <message><source>Select Supply Valve</source><translation>Elegir la válvula de alimentación</translation></message>
    <message><source>Cut-Off Valve</source><translation>Válvula de corte</translation></message>
    <message><source>Select Cut-Off Valve</source><translation>Elegir la válvula de corte</translation></message>
    <message><source>Parking Brake Failure Lamp</source><translation>Luz de falla del freno de estacionamiento</translation></message>
    <message><source>Select Parking Brake Failure Lamp</source><translation>Elegir la luz de falla del freno de estacionamiento</translation></message>
    <message><source>Brake Light Relay</source><translation>Relé de las luces de freno</translation></message>
    <message><source>Select Brake Light Relay</source><translation>Elegir el relé de las luces de freno</translation></message>
    <!-- Counters -->
    <message><source>JEXU Counters</source><translation>Contadores JEXU</translation></message>
    <message><source>Pump Motor Hours</source><translation>Horas del motor de la bomba</translation></message>
    <message><source>Clear Hours (&amp;Front)</source><translation>Borrar las horas (&amp;delante)</translation></message>
    <message><source>Clear Hours (&amp;Rear)</source><translation>Borrar las horas (det&amp;rás)</translation></message>
    <message><source>Brake Event Counters</source><translation>Contadores de frenadas</translation></message>
    <message><source>Decel &lt; 0.2 g</source><translation>Desacel. &lt; 0,2 g</translation></message>
    <message><source>Decel  0.2 g - 0.5 g</source><translation>Desacel.  0,2 g - 0,5 g</translation></message>
    <message><source>Decel &gt; 0.5 g</source><translation>Desacel. &gt; 0,5 g</translation></message>
    <message><source>Clear &amp;Counters</source><translation>Borrar los c&amp;ontadores</translation></message>
    <message><source>Miscellaneous Counters</source><translation>Contadores diversos</translation></message>
    <message><source>Parking Brake Events</source><translation>Usos del freno de estacionamiento</translation></message>
    <message><source>ABS Events</source><translation>Intervenciones del ABS</translation></message>
    <message><source>ATC Events</source><translation>Intervenciones del ATC</translation></message>
    <message><source>Ignition Cycles</source><translation>Ciclos de encendido</translation></message>
    <message><source>Clear &amp;Parking Brake Events</source><translation>Borrar los &amp;usos del freno</translation></message>
    <message><source>Clear &amp;ABS Events</source><translation>Borrar las intervenciones del &amp;ABS</translation></message>
    <message><source>Clear A&amp;TC Events</source><translation>Borrar las intervenciones del A&amp;TC</translation></message>
    <message><source>Clear &amp;Ignition Cycles</source><translation>Borrar los c&amp;iclos de encendido</translation></message>
    <message><source>ABS Warning Lamp Related Counters</source><translation>Contadores de la luz de advertencia del ABS</translation></message>
    <message><source>Low Voltage</source><translation>Tensión baja</translation></message>
    <message><source>Over Voltage</source><translation>Sobretensión</translation></message>
    <message><source>Low Pressure</source><translation>Presión baja</translation></message>
    <message><source>Low Brake Fluid</source><translation>Líquido de frenos bajo</translation></message>
    <message><source>Clear &amp;Warning Lamp Related Counters</source><translation>Borrar los contadores de la &amp;luz</translation></message>
    <message><source>Note: Clearing fault codes will clear these counters.</source><translation>Nota: borrar las fallas borra también estos contadores.</translation></message>
    <message><source>Operating Time (hours)</source><translation>Tiempo de funcionamiento (horas)</translation></message>
    <message><source>Unable to clear counter.</source><translation>No se pudo borrar el contador.</translation></message>
    <message><source>Clear Error</source><translation>Error al borrar</translation></message>
    <!-- Faults -->
    <message><source>Left Front Sensor - Broken wire</source><translation>Sensor delantero izquierdo - Cable roto</translation></message>
    <message><source>Left Front Sensor - Damaged tooth wheel</source><translation>Sensor delantero izquierdo - Rueda dentada dañada</translation></message>
    <message><source>Left Front Sensor - Low sensor amplitude</source><translation>Sensor delantero izquierdo - Amplitud de la señal baja</translation></message>
    <message><source>Left Front Sensor - Abnormal change of period</source><translation>Sensor delantero izquierdo - Cambio de período anormal</translation></message>
    <message><source>Left Front Sensor - Brake chatter</source><translation>Sensor delantero izquierdo - Vibración del freno</translation></message>
    <message><source>Left Front Sensor - Tire combination</source><translation>Sensor delantero izquierdo - Combinación de neumáticos</translation></message>
    <message><source>Right Front Sensor - Broken wire</source><translation>Sensor delantero derecho - Cable roto</translation></message>
    <message><source>Right Front Sensor - Damaged tooth wheel</source><translation>Sensor delantero derecho - Rueda dentada dañada</translation></message>
    <message><source>Right Front Sensor - Low sensor amplitude</source><translation>Sensor delantero derecho - Amplitud de la señal baja</translation></message>
    <message><source>Right Front Sensor - Abnormal change of period</source><translation>Sensor delantero derecho - Cambio de período anormal</translation></message>
    <message><source>Right Front Sensor - Brake chatter</source><translation>Sensor delantero derecho - Vibración del freno</translation></message>
    <message><source>Right Front Sensor - Tire combination</source><translation>Sensor delantero derecho - Combinación de neumáticos</translation></message>
    <message><source>Left Rear Sensor - Broken wire</source><translation>Sensor trasero izquierdo - Cable roto</translation></message>
    <message><source>Left Rear Sensor - Damaged tooth wheel</source><translation>Sensor trasero izquierdo - Rueda dentada dañada</translation></message>
    <message><source>Left Rear Sensor - Low sensor amplitude</source><translation>Sensor trasero izquierdo - Amplitud de la señal baja</translation></message>
    <message><source>Left Rear Sensor - Abnormal change of period</source><translation>Sensor trasero izquierdo - Cambio de período anormal</translation></message>
    <message><source>Left Rear Sensor - Brake chatter</source><translation>Sensor trasero izquierdo - Vibración del freno</translation></message>
    <message><source>Left Rear Sensor - Tire combination</source><translation>Sensor trasero izquierdo - Combinación de neumáticos</translation></message>
    <message><source>Right Rear Sensor - Broken wire</source><translation>Sensor trasero derecho - Cable roto</translation></message>
    <message><source>Right Rear Sensor - Damaged tooth wheel</source><translation>Sensor trasero derecho - Rueda dentada dañada</translation></message>
    <message><source>Right Rear Sensor - Low sensor amplitude</source><translation>Sensor trasero derecho - Amplitud de la señal baja</translation></message>
    <message><source>Right Rear Sensor - Abnormal change of period</source><translation>Sensor trasero derecho - Cambio de período anormal</translation></message>
    <message><source>Right Rear Sensor - Brake chatter</source><translation>Sensor trasero derecho - Vibración del freno</translation></message>
    <message><source>Right Rear Sensor - Tire combination</source><translation>Sensor trasero derecho - Combinación de neumáticos</translation></message>
    <message><source>Retarder Relay - Shorted to 12V</source><translation>Relé del retardador - Cortocircuito a 12 V</translation></message>
    <message><source>Retarder Relay - Open</source><translation>Relé del retardador - Circuito abierto</translation></message>
    <message><source>Retarder Relay - Shorted to Gnd</source><translation>Relé del retardador - Cortocircuito a tierra</translation></message>
    <message><source>ATC Valve Normally Closed - Short to 12V</source><translation>Válvula ATC normalmente cerrada - Cortocircuito a 12 V</translation></message>
    <message><source>ATC Valve Normally Closed - Open</source><translation>Válvula ATC normalmente cerrada - Circuito abierto</translation></message>
    <message><source>ATC Valve Normally Closed - Short to Gnd</source><translation>Válvula ATC normalmente cerrada - Cortocircuito a tierra</translation></message>
    <message><source>ATC Valve Normally Open - Shorted to 12V</source><translation>Válvula ATC normalmente abierta - Cortocircuito a 12 V</translation></message>
    <message><source>ATC Valve Normally Open - Open</source><translation>Válvula ATC normalmente abierta - Circuito abierto</translation></message>
    <message><source>ATC Valve Normally Open - Shorted to Gnd</source><translation>Válvula ATC normalmente abierta - Cortocircuito a tierra</translation></message>
    <message><source>ABS Warning Light - Open</source><translation>Luz de advertencia del ABS - Circuito abierto</translation></message>
    <message><source>Internal Valve Relay - Can't switch off</source><translation>Relé interno de las válvulas - No se puede desconectar</translation></message>
    <message><source>Internal Valve Relay - Can't switch on</source><translation>Relé interno de las válvulas - No se puede conectar</translation></message>
    <message><source>Inlet Valve Front Left - Shorted to 12V</source><translation>Válvula de entrada delantera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Inlet Valve Front Left - Open</source><translation>Válvula de entrada delantera izquierda - Circuito abierto</translation></message>
    <message><source>Inlet Valve Front Left - Shorted to Gnd</source><translation>Válvula de entrada delantera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Inlet Valve Front Right - Shorted to 12V</source><translation>Válvula de entrada delantera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Inlet Valve Front Right - Open</source><translation>Válvula de entrada delantera derecha - Circuito abierto</translation></message>
    <message><source>Inlet Valve Front Right - Shorted to Gnd</source><translation>Válvula de entrada delantera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Inlet Valve Rear Left - Shorted to 12V</source><translation>Válvula de entrada trasera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Inlet Valve Rear Left - Open</source><translation>Válvula de entrada trasera izquierda - Circuito abierto</translation></message>
    <message><source>Inlet Valve Rear Left - Shorted to Gnd</source><translation>Válvula de entrada trasera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Inlet Valve Rear Right - Shorted to 12V</source><translation>Válvula de entrada trasera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Inlet Valve Rear Right - Open</source><translation>Válvula de entrada trasera derecha - Circuito abierto</translation></message>
    <message><source>Inlet Valve Rear Right - Shorted to Gnd</source><translation>Válvula de entrada trasera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Outlet Valve Front Left - Shorted to 12V</source><translation>Válvula de salida delantera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Outlet Valve Front Left - Open</source><translation>Válvula de salida delantera izquierda - Circuito abierto</translation></message>
    <message><source>Outlet Valve Front Left - Shorted to Gnd</source><translation>Válvula de salida delantera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Outlet Valve Front Right - Shorted to 12V</source><translation>Válvula de salida delantera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Outlet Valve Front Right - Open</source><translation>Válvula de salida delantera derecha - Circuito abierto</translation></message>
    <message><source>Outlet Valve Front Right - Shorted to Gnd</source><translation>Válvula de salida delantera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Outlet Valve Rear Left - Shorted to 12V</source><translation>Válvula de salida trasera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Outlet Valve Rear Left - Open</source><translation>Válvula de salida trasera izquierda - Circuito abierto</translation></message>
    <message><source>Outlet Valve Rear Left - Shorted to Gnd</source><translation>Válvula de salida trasera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Outlet Valve Rear Right - Shorted to 12V</source><translation>Válvula de salida trasera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Outlet Valve Rear Right - Open</source><translation>Válvula de salida trasera derecha - Circuito abierto</translation></message>
    <message><source>Outlet Valve Rear Right - Shorted to Gnd</source><translation>Válvula de salida trasera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Pump Motor - Voltage too low</source><translation>Motor de la bomba - Tensión demasiado baja</translation></message>
    <message><source>Pump Motor - Voltage too high</source><translation>Motor de la bomba - Tensión demasiado alta</translation></message>
    <message><source>Pump Motor - Supply voltage missing</source><translation>Motor de la bomba - Falta la tensión de alimentación</translation></message>
    <message><source>Pump Motor - Does not turn</source><translation>Motor de la bomba - No gira</translation></message>
    <message><source>Pump Motor - Does not switch on/off</source><translation>Motor de la bomba - No se conecta o no se desconecta</translation></message>
    <message><source>Foot Brake Switch - Shorted to 12V</source><translation>Interruptor del pedal de freno - Cortocircuito a 12 V</translation></message>
    <message><source>Foot Brake Switch - Shorted to Gnd</source><translation>Interruptor del pedal de freno - Cortocircuito a tierra</translation></message>
    <message><source>Elec. Press. Cntrl Front - Temp. too high</source><translation>Control electr. de presión delantero - Temperatura demasiado alta</translation></message>
    <message><source>Elec. Press. Cntrl Front - Pump monitor voltage high</source><translation>Control electr. de presión delantero - Tensión de control de la bomba alta</translation></message>
    <message><source>Elec. Press. Cntrl Front - Pump monitor voltage low</source><translation>Control electr. de presión delantero - Tensión de control de la bomba baja</translation></message>
    <message><source>Elec. Press. Cntrl Front - Missing pump monitor voltage</source><translation>Control electr. de presión delantero - Falta la tensión de control de la bomba</translation></message>
    <message><source>Elec. Press. Cntrl Front - Master cylinder brake circuit</source><translation>Control electr. de presión delantero - Circuito del cilindro maestro</translation></message>
    <message><source>Elec. Press. Cntrl Front - Accum. precharge level too low</source><translation>Control electr. de presión delantero - Precarga del acumulador demasiado baja</translation></message>
    <message><source>Elec. Press. Cntrl Front - Leakage too high</source><translation>Control electr. de presión delantero - Fuga excesiva</translation></message>
    <message><source>Elec. Press. Cntrl Front - Low pressure gradient</source><translation>Control electr. de presión delantero - Gradiente de presión bajo</translation></message>
    <message><source>Accum. Press. Sensor Front - Shorted to 12V</source><translation>Sensor de presión del acum. delantero - Cortocircuito a 12 V</translation></message>
    <message><source>Accum. Press. Sensor Front - Shorted to Gnd</source><translation>Sensor de presión del acum. delantero - Cortocircuito a tierra</translation></message>
    <message><source>Accum. Press. Sensor Front - High pressure gradient</source><translation>Sensor de presión del acum. delantero - Gradiente de presión alto</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Temp. too high</source><translation>Control electr. de presión trasero - Temperatura demasiado alta</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Pump monitor voltage high</source><translation>Control electr. de presión trasero - Tensión de control de la bomba alta</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Pump monitor voltage low</source><translation>Control electr. de presión trasero - Tensión de control de la bomba baja</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Missing pump motor voltage</source><translation>Control electr. de presión trasero - Falta la tensión del motor de la bomba</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Master cylinder brake circuit</source><translation>Control electr. de presión trasero - Circuito del cilindro maestro</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Accum. precharge level too low</source><translation>Control electr. de presión trasero - Precarga del acumulador demasiado baja</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Leakage too high</source><translation>Control electr. de presión trasero - Fuga excesiva</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Low pressure gradient</source><translation>Control electr. de presión trasero - Gradiente de presión bajo</translation></message>
    <message><source>Park Brake - Travel switch output implausible</source><translation>Freno de estacionamiento - Señal del interruptor de recorrido no plausible</translation></message>
    <message><source>Park Brake - Could not be released</source><translation>Freno de estacionamiento - No se pudo liberar</translation></message>
    <message><source>Park Brake - SAHR overtravel detected</source><translation>Freno de estacionamiento - Recorrido excesivo del SAHR</translation></message>
    <message><source>Accum. Press. Sensor Rear - Shorted to 12V</source><translation>Sensor de presión del acum. trasero - Cortocircuito a 12 V</translation></message>
    <message><source>Accum. Press. Sensor Rear - Shorted to Gnd</source><translation>Sensor de presión del acum. trasero - Cortocircuito a tierra</translation></message>
    <message><source>Accum. Press. Sensor Rear - High pressure gradient</source><translation>Sensor de presión del acum. trasero - Gradiente de presión alto</translation></message>
    <message><source>Parking Brake Switch - Out of range</source><translation>Interruptor del freno de estacionamiento - Fuera de rango</translation></message>
    <message><source>Parking Brake Switch - Shorted to Gnd</source><translation>Interruptor del freno de estacionamiento - Cortocircuito a tierra</translation></message>
    <message><source>Parking Brake Switch - Long term supervision</source><translation>Interruptor del freno de estacionamiento - Supervisión a largo plazo</translation></message>
    <message><source>ECU Ground Connection</source><translation>Conexión a tierra de la ECU</translation></message>
    <message><source>Brake Light Signal - Shorted to 12V</source><translation>Señal de las luces de freno - Cortocircuito a 12 V</translation></message>
    <message><source>Brake Light Signal - Open</source><translation>Señal de las luces de freno - Circuito abierto</translation></message>
    <message><source>Brake Light Signal - Shorted to Gnd</source><translation>Señal de las luces de freno - Cortocircuito a tierra</translation></message>
    <message><source>Brake Warning Light - Open</source><translation>Luz de advertencia de frenos - Circuito abierto</translation></message>
    <message><source>No Ignition Voltage</source><translation>Sin tensión de encendido</translation></message>
    <message><source>Buzzer - Open</source><translation>Zumbador - Circuito abierto</translation></message>
    <message><source>J1939 Communication - ATC switch (ECB1)</source><translation>Comunicación J1939 - Interruptor ATC (ECB1)</translation></message>
    <message><source>J1939 Communication - Bus error</source><translation>Comunicación J1939 - Error del bus</translation></message>
    <message><source>J1939 Communication - Message time out</source><translation>Comunicación J1939 - Tiempo de espera del mensaje agotado</translation></message>
    <message><source>J1939 Communication - Internal error</source><translation>Comunicación J1939 - Error interno</translation></message>
    <message><source>PB Supply Valve - Shorted to 12V</source><translation>Válvula de alimentación del freno de estac. - Cortocircuito a 12 V</translation></message>
    <message><source>PB Supply Valve - Open circuit</source><translation>Válvula de alimentación del freno de estac. - Circuito abierto</translation></message>
    <message><source>PB Supply Valve - Shorted to Gnd</source><translation>Válvula de alimentación del freno de estac. - Cortocircuito a tierra</translation></message>
    <message><source>PB Cut-off Valve - Shorted to 12V</source><translation>Válvula de corte del freno de estac. - Cortocircuito a 12 V</translation></message>
    <message><source>PB Cut-off Valve - Open circuit</source><translation>Válvula de corte del freno de estac. - Circuito abierto</translation></message>
    <message><source>PB Cut-off Valve - Shorted to Gnd</source><translation>Válvula de corte del freno de estac. - Cortocircuito a tierra</translation></message>
    <message><source>Foot Brake Switch - Out of range</source><translation>Interruptor del pedal de freno - Fuera de rango</translation></message>
    <message><source>Foot Brake Switch - Long term supervision</source><translation>Interruptor del pedal de freno - Supervisión a largo plazo</translation></message>
    <message><source>J1939 Communication - Message time-out</source><translation>Comunicación J1939 - Tiempo de espera del mensaje agotado</translation></message>
    <message><source>Supply voltage too high</source><translation>Tensión de alimentación demasiado alta</translation></message>
    <message><source>Supply voltage too low</source><translation>Tensión de alimentación demasiado baja</translation></message>
    <message><source>Inlet Valve - Actuation time not plausible</source><translation>Válvula de entrada - Tiempo de activación no plausible</translation></message>
    <message><source>Main Controller, Safety Controller</source><translation>Controlador principal, controlador de seguridad</translation></message>
    <!-- Repair texts -->
    <message><source>Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>Limpie y desconecte los conectores según el manual de taller.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.</source><translation>La amplitud de la señal del sensor de rueda es demasiado baja.  Compruebe el juego del rodamiento y el alabeo de la rueda dentada.  Elimine la causa del aumento del entrehierro y después vuelva a empujar el sensor a su sitio.  Compruebe si la rueda dentada está dañada (dientes que faltan, corrosión).  Reemplace la rueda dentada si es necesario.</translation></message>
    <message><source>The wheel sizes or the number of tone ring teeth are different.</source><translation>Los tamaños de las ruedas o el número de dientes de las ruedas dentadas son diferentes.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>La amplitud de la señal del sensor de rueda es demasiado baja.  Compruebe el juego del rodamiento y el alabeo de la rueda dentada.  Elimine la causa del aumento del entrehierro y después vuelva a empujar el sensor a su sitio.  Compruebe si la rueda dentada está dañada (dientes que faltan, corrosión).  Reemplace la rueda dentada si es necesario.  Compruebe si hay un contacto intermitente en el cableado y los conectores del sensor.  Reemplace el sensor y/o su cableado si es necesario.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the tooth wheel for damage (missing teeth, corrosion). Replace the tooth wheel if necessary.</source><translation>Compruebe si la rueda dentada está dañada (dientes que faltan, corrosión). Reemplace la rueda dentada si es necesario.</translation></message>
    <message><source>Check the sensor wiring and connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the sensor and/or sensor wiring if necessary.</source><translation>Compruebe si hay un contacto intermitente en el cableado y los conectores del sensor.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Reemplace el sensor y/o su cableado si es necesario.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and tooth wheel run out.  Check for an extremely large airgap.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary.</source><translation>La amplitud de la señal del sensor de rueda es demasiado baja.  Compruebe el juego del rodamiento y el alabeo de la rueda dentada.  Compruebe si el entrehierro es excesivamente grande.  Elimine la causa del aumento del entrehierro y después vuelva a empujar el sensor a su sitio.  Compruebe si la rueda dentada está dañada (dientes que faltan, corrosión).  Reemplace la rueda dentada si es necesario.  Compruebe si hay un contacto intermitente en el cableado y los conectores del sensor.  Reemplace el sensor y/o su cableado si es necesario.</translation></message>
    <message><source>Check the foundation brakes.  Condition may occur even without system failure.</source><translation>Compruebe los frenos de las ruedas.  Esta condición puede darse incluso sin una falla del sistema.</translation></message>
    <message><source>Remove the ECU and check the pressure sensor connections.  Clean and remove connectors according to the workshop manual.  In case of visual damage on the ECU side, change the ECU, otherwise change the HCU.</source><translation>Desmonte la ECU y compruebe las conexiones del sensor de presión.  Limpie y desconecte los conectores según el manual de taller.  Si hay daños visibles del lado de la ECU, cambie la ECU; si no, cambie la unidad hidráulica (HCU).</translation></message>
    <message><source>The parking brake pressure supply valve is shorted to battery.  Check the wiring and the connectors for a short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>La válvula de alimentación de presión del freno de estacionamiento está en cortocircuito a la batería.  Compruebe si hay un cortocircuito en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure supply valve circuit is open.  Check the wiring and the connectors for an open circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if broken.  If fault repeats, call Halvane DURNO customer support.</source><translation>El circuito de la válvula de alimentación de presión del freno de estacionamiento está abierto.  Compruebe si hay un circuito abierto en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Reemplace la bobina si es necesario.  Compruebe el fusible del motor de la bomba del eje delantero y reemplácelo si está dañado.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure supply valve is shorted to ground.  Check the wiring and the connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if blown.  If fault repeats, call Halvane DURNO customer support.</source><translation>La válvula de alimentación de presión del freno de estacionamiento está en cortocircuito a tierra.  Compruebe si hay un contacto intermitente en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Reemplace la bobina si es necesario.  Compruebe el fusible del motor de la bomba del eje delantero y reemplácelo si está fundido.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve is shorted to battery.  Check the wiring and the connectors for a short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>La válvula de corte de presión del freno de estacionamiento está en cortocircuito a la batería.  Compruebe si hay un cortocircuito en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve circuit is open.  Check the wiring and the connectors for an open circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if broken.  If fault repeats, call Halvane DURNO customer support.</source><translation>El circuito de la válvula de corte de presión del freno de estacionamiento está abierto.  Compruebe si hay un circuito abierto en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Reemplace la bobina si es necesario.  Compruebe el fusible del motor de la bomba del eje trasero y reemplácelo si está dañado.  Si la falla se repite, llame al servicio de atención al cliente de Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve is shorted to ground.  Check the wiring and the connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if blown.  If further failure occurs, replace the ECU.</source><translation>La válvula de corte de presión del freno de estacionamiento está en cortocircuito a tierra.  Compruebe si hay un contacto intermitente en el cableado y los conectores.  Empiece por el sensor y avance hacia la ECU.  Limpie y desconecte los conectores según el manual de taller.  Reemplace la bobina si es necesario.  Compruebe el fusible del motor de la bomba del eje trasero y reemplácelo si está fundido.  Si la falla vuelve a producirse, reemplace la ECU.</translation></message>
    <message><source>Check the front axle pump motor circuit for external leakage.  Observe the frequency of the pump motor operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor operation is significantly less than it was prior to actuating the parking brake valve, change the supply valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe si hay fugas externas en el circuito de la bomba del eje delantero.  Observe con qué frecuencia funciona el motor de la bomba.  Con Tesmark, accione el freno de estacionamiento durante unos 3 minutos.  Si el motor de la bomba funciona con mucha menos frecuencia que antes de accionar la válvula del freno de estacionamiento, cambie la válvula de alimentación.  Si no, cambie la válvula relé y el sistema de bomba.  Si el problema persiste, cambie la unidad hidráulica (HCU).  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the rear axle pump motor circuit for external leakage.  Observe the frequency of the pump motor operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor operation is significantly less than it was prior to actuating the parking brake valve, change the supply valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe si hay fugas externas en el circuito de la bomba del eje trasero.  Observe con qué frecuencia funciona el motor de la bomba.  Con Tesmark, accione el freno de estacionamiento durante unos 3 minutos.  Si el motor de la bomba funciona con mucha menos frecuencia que antes de accionar la válvula del freno de estacionamiento, cambie la válvula de alimentación.  Si no, cambie la válvula relé y el sistema de bomba.  Si el problema persiste, cambie la unidad hidráulica (HCU).  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the corresponding pump motor fuse and wiring.  Replace fuse or repair broken wire.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el fusible y el cableado del motor de la bomba correspondiente.  Reemplace el fusible o repare el cable roto.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the corresponding pump motor. If the pump motor doesn't run, replace the HCU.  If the pump motor runs continuously, replace the ECU.</source><translation>Compruebe el motor de la bomba correspondiente. Si el motor de la bomba no funciona, reemplace la unidad hidráulica (HCU).  Si el motor de la bomba funciona sin parar, reemplace la ECU.</translation></message>
    <message><source>1) Check the system voltage using Tesmark.  2) Check the accumulator precharge level of the corresponding circuit using Tesmark.  Replace the accumulator if necessary.  3) Check the hose and pipes between the master cylinder reservoir and the HCU reservoir for any flow restrictions.  4) Run the system without the filler cap.  Replace the filler cap if the failure disappears.  5) Bleed the system according to the bleed procedure.  5) Replace the respective pump.  6) Replace the HCU reservoir.  7) Clean and remove connectors according to the workshop manual.</source><translation>1) Compruebe la tensión del sistema con Tesmark.  2) Compruebe con Tesmark la precarga del acumulador del circuito correspondiente.  Reemplace el acumulador si es necesario.  3) Compruebe si hay obstrucciones en la manguera y los tubos entre el depósito del cilindro maestro y el de la unidad hidráulica (HCU).  4) Haga funcionar el sistema sin el tapón de llenado.  Reemplace el tapón de llenado si la falla desaparece.  5) Purgue el sistema según el procedimiento de purga.  5) Reemplace la bomba correspondiente.  6) Reemplace el depósito de la unidad hidráulica (HCU).  7) Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the pump motor current draw of the corresponding circuit.  Current should be less than 30 A.  If the current is greater than 30 A, replace the HCU.  If the current is less than 30 A, replace the ECU.  Clean and remove connectors according to the workshop manual.</source><translation>Mida el consumo de corriente del motor de la bomba del circuito correspondiente.  La corriente debe ser inferior a 30 A.  Si la corriente es superior a 30 A, reemplace la unidad hidráulica (HCU).  Si la corriente es inferior a 30 A, reemplace la ECU.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the accumulator precharge level of the corresponding circuit by using the special diagnostic service in Tesmark (Display, Pre-Charge Pressure).  Replace the accumulator if necessary.</source><translation>Compruebe la precarga del acumulador del circuito correspondiente con la función de diagnóstico de Tesmark (Ver, Presión de precarga).  Reemplace el acumulador si es necesario.</translation></message>
    <message><source>Check the J1939 bus.  The resistance between CAN_H and CAN_L should be 60 ohms (valid range: 54 - 66 ohms).  If the measured resistance is 120 ohms, one of the two terminating resistors is missing.  If it is 40 ohms, three terminating resistors have been installed - one must be removed.</source><translation>Compruebe el bus J1939.  La resistencia entre CAN_H y CAN_L debe ser de 60 ohmios (rango válido: 54 a 66 ohmios).  Si la resistencia medida es de 120 ohmios, falta una de las dos resistencias de terminación.  Si es de 40 ohmios, hay tres resistencias de terminación instaladas: hay que quitar una.</translation></message>
    <message><source>One of the messages required by JEXU has not been seen on the J1939 bus.  This message could be from the engine ECU, the transmission ECU or a retarder ECU.  Check these ECU's for proper connection to the CAN_H and CAN_L lines and for proper programming to transmit these messages.</source><translation>Uno de los mensajes que necesita el JEXU no se ha visto en el bus J1939.  Este mensaje puede proceder de la ECU del motor, de la transmisión o de un retardador.  Compruebe que estas ECU estén bien conectadas a las líneas CAN_H y CAN_L y programadas para transmitir estos mensajes.</translation></message>
    <message><source>Check the switch wiring and connectors.  Replace the foot brake switch if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el cableado y los conectores del interruptor.  Reemplace el interruptor del pedal de freno si es necesario.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the pump motor wiring and connectors.  Replace the pump motor if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el cableado y los conectores del motor de la bomba.  Reemplace el motor de la bomba si es necesario.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the switch wiring and connectors.  Replace the park brake switch if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el cableado y los conectores del interruptor.  Reemplace el interruptor del freno de estacionamiento si es necesario.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the valve supply voltage fuse and wiring.  If the fuse is OK, replace the ECU.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el fusible y el cableado de la alimentación de las válvulas.  Si el fusible está bien, reemplace la ECU.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the wiring and connectors of the reference ground at the chassis and the ECU  Check chassis connections for corrosion and tightness.  Clean and remove connectors according to the workshop manual.</source><translation>Compruebe el cableado y los conectores de la tierra de referencia en el chasis y en la ECU.  Compruebe que las conexiones al chasis estén apretadas y sin corrosión.  Limpie y desconecte los conectores según el manual de taller.</translation></message>
    <message><source>Check the alternator and the battery.</source><translation>Compruebe el alternador y la batería.</translation></message>
    <message><source>No ignition voltage was seen even though the engine speed was higher than 300 rpm for more than 5 seconds.  Check the ignition fuse of the brake ECU and the wiring.</source><translation>No se detectó tensión de encendido aunque el motor giró a más de 300 rpm durante más de 5 segundos.  Compruebe el fusible de encendido de la ECU de frenos y el cableado.</translation></message>
    <message><source>Check the wiring and connections of the ABS warning lamp relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.</source><translation>Compruebe el cableado y las conexiones del relé de la luz de advertencia del ABS.  Limpie y desconecte los conectores según el manual de taller.  Reemplace el relé si es necesario.</translation></message>
    <message><source>Check the wiring and connections of the brake warning lamp relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.</source><translation>Compruebe el cableado y las conexiones del relé de la luz de advertencia de frenos.  Limpie y desconecte los conectores según el manual de taller.  Reemplace el relé si es necesario.</translation></message>
    <message><source>Check the wiring and connections of the buzzer relay.  Clean and remove connectors according to the workshop manual.  Replace the buzzer relay if necessary.</source><translation>Compruebe el cableado y las conexiones del relé del zumbador.  Limpie y desconecte los conectores según el manual de taller.  Reemplace el relé del zumbador si es necesario.</translation></message>
    <message><source>Check the wiring and the connections of the relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.  If further failure occurs, replace the ECU.</source><translation>Compruebe el cableado y las conexiones del relé.  Limpie y desconecte los conectores según el manual de taller.  Reemplace el relé si es necesario.  Si la falla vuelve a producirse, reemplace la ECU.</translation></message>
    <message><source>Check the wiring and the connections of the Brake Light Signal (BLS).  Clean and remove connectors according to the workshop manual.  If further failure occurs, replace the ECU.</source><translation>Compruebe el cableado y las conexiones de la señal de las luces de freno (BLS).  Limpie y desconecte los conectores según el manual de taller.  Si la falla vuelve a producirse, reemplace la ECU.</translation></message>
    <message><source>Check the SAHR for correct mechanical functionality.  Check the brake lining for overtravel.  Check for correct functionality of the travel switch.  Check the pressure level in the SAHR by releasing fluid via the bleeding screw.  Change supply valve if front axle pump runs continuously.  Change cutoff valve if front axle pump doesn't run or stops after max. 10 sec.  If components are replaced, clean &amp; remove connectors according to manual.</source><translation>Compruebe el funcionamiento mecánico del actuador de resorte (SAHR).  Compruebe si el forro de freno tiene un recorrido excesivo.  Compruebe el funcionamiento del interruptor de recorrido.  Compruebe la presión en el SAHR dejando salir líquido por el tornillo de purga.  Cambie la válvula de alimentación si la bomba del eje delantero funciona sin parar.  Cambie la válvula de corte si la bomba del eje delantero no funciona o se detiene tras 10 s como máximo.  Si se reemplazan componentes, limpie y desconecte los conectores según el manual.</translation></message>
    <message><source>Check the SAHR for correct mechanical functionality.  Check if the travel switch is always in the applied position.  Check the SAHR chamber &amp; related piping for leakage.  Check the pressure level in the SAHR at released position by releasing fluid via the bleeding screw. Change supply valve if front axle pump doesn't run continuously during this operation. If components are replaced, clean &amp; remove connectors according to manual.</source><translation>Compruebe el funcionamiento mecánico del actuador de resorte (SAHR).  Compruebe si el interruptor de recorrido está siempre en la posición de aplicado.  Compruebe si hay fugas en la cámara del SAHR y en sus tuberías.  Compruebe la presión en el SAHR en la posición de liberado dejando salir líquido por el tornillo de purga. Cambie la válvula de alimentación si la bomba del eje delantero no funciona sin parar durante esta operación. Si se reemplazan componentes, limpie y desconecte los conectores según el manual.</translation></message>
    <message><source>Check the actuation cable between the SAHR and the drive line brake.  Check the SAHR brake lining.  Check parking brake adjustment.</source><translation>Compruebe el cable de accionamiento entre el actuador de resorte (SAHR) y el freno de la transmisión.  Compruebe el forro de freno del SAHR.  Compruebe el ajuste del freno de estacionamiento.</translation></message>
    <message><source>Check the Relay Valve of the corresponding circuit.  Check the brake lines between the Master Cylinder and the Relay Valve of the corresponding circuit.  Change relay valve in case of brake force differences between the two circuits.  Bleed the Master Cylinder circuits.  Check brake performance on the dynamometer if possible.  Plug the ports of the Master Cylinder and check for increased pedal travel.  Change Master Cylinder if increased pedal travel.  Clean &amp; remove connectors according to manual.</source><translation>Compruebe la válvula relé del circuito correspondiente.  Compruebe las tuberías de freno entre el cilindro maestro y la válvula relé del circuito correspondiente.  Cambie la válvula relé si la fuerza de frenado difiere entre los dos circuitos.  Purgue los circuitos del cilindro maestro.  Si es posible, compruebe el rendimiento de frenado en el dinamómetro.  Tapone los orificios del cilindro maestro y compruebe si el recorrido del pedal es excesivo.  Cambie el cilindro maestro si el recorrido del pedal es excesivo.  Limpie y desconecte los conectores según el manual.</translation></message>
</context>
</TS>
