<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>Start</source><translation>Iniciar</translation></message>
    <!-- Main window -->
    <message><source>Halvane DURNO ABS Diagnostics</source><translation>Diagnóstico ABS Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Tractor ABS</source><translation>Diagnóstico por PC del ABS de tractor Halvane DURNO</translation></message>
    <message><source>Tractor &amp;ECU</source><translation>ECU del &amp;tractor</translation></message>
    <message><source>&amp;Faults</source><translation>&amp;Fallas</translation></message>
    <message><source>&amp;Wheel Speed</source><translation>&amp;Velocidad de las ruedas</translation></message>
    <message><source>&amp;Memorized Data</source><translation>Datos &amp;memorizados</translation></message>
    <message><source>&amp;Tire Size</source><translation>&amp;Tamaño de los neumáticos</translation></message>
    <message><source>&amp;RSC Data</source><translation>Datos &amp;RSC</translation></message>
    <message><source>&amp;ESC Data</source><translation>Datos &amp;ESC</translation></message>
    <message><source>&amp;Component ID</source><translation>&amp;Identificación del componente</translation></message>
    <message><source>&amp;Component Tests</source><translation>Prueba de &amp;componentes</translation></message>
    <message><source>&amp;Valves</source><translation>&amp;Válvulas</translation></message>
    <message><source>&amp;Trailer Brake Valve</source><translation>Válvula de freno del &amp;remolque</translation></message>
    <message><source>The trailer brake valve may still be active.</source><translation>Es posible que la válvula de freno del remolque siga activa.</translation></message>
    <message><source>N6.1 T&amp;railer Brake Valve</source><translation>Válvula de &amp;freno del remolque N6.1</translation></message>
    <message><source>N6.1 T&amp;BV With ABS Valve</source><translation>Válvula de freno del remolque N6.1 con válvula moduladora A&amp;BS</translation></message>
    <message><source>&amp;Lamps </source><translation>&amp;Luces</translation></message>
    <message><source>&amp;Engine Data Link</source><translation>Enlace de &amp;datos del motor</translation></message>
    <message><source>&amp;Pressure Sensor</source><translation>Sensor de &amp;presión</translation></message>
    <message><source>&amp;Hill Start Aid</source><translation>&amp;Asistente de arranque en pendiente</translation></message>
    <message><source>Reset &amp;Memorized</source><translation>Borrar los componentes &amp;memorizados</translation></message>
    <message><source>E&amp;SC Menu</source><translation>Menú E&amp;SC</translation></message>
    <message><source>&amp;End of Line</source><translation>&amp;Fin de línea</translation></message>
    <message><source>&amp;Utility</source><translation>&amp;Utilidades</translation></message>
    <message><source>N6.2 Decel Control &amp;Update</source><translation>Actualizar el &amp;control de desaceleración N6.2</translation></message>
    <message><source>N6.2 RSC Frame Update</source><translation>Actualizar RSC chasis N6.2</translation></message>
    <message><source>Enable &amp;RSA and HBED (N6.1)</source><translation>Activar &amp;RSA y HBED (N6.1)</translation></message>
    <message><source>&amp;Enable PLC Gateway</source><translation>&amp;Activar la pasarela PLC</translation></message>
    <message><source>&amp;Disable PLC Gateway</source><translation>&amp;Desactivar la pasarela PLC</translation></message>
    <message><source>&amp;Activate Aux Outputs</source><translation>Activar las &amp;salidas auxiliares</translation></message>
    <message><source>&amp;TPM Enable</source><translation>Activar el &amp;TPM</translation></message>
    <message><source>Enable ES&amp;C Trailer Brake</source><translation>Activar el freno del remolque &amp;ESC</translation></message>
    <message><source>N62 RSC Disable</source><translation>Desactivar el RSC N62</translation></message>
    <message><source>HSA Pressure Sensor</source><translation>Sensor de presión HSA</translation></message>
    <message><source>ESC Disable</source><translation>Desactivar el ESC</translation></message>
    <message><source>&amp;RSA/RSC Menu</source><translation>Menú &amp;RSA/RSC</translation></message>
    <message><source>&amp;Display RSA/RSC Counters</source><translation>&amp;Ver los contadores RSA/RSC</translation></message>
    <message><source>&amp;Edit RSA/RSC Parameters</source><translation>&amp;Editar los parámetros RSA/RSC</translation></message>
    <message><source>Exit Diagnostics</source><translation>Salir del diagnóstico</translation></message>
    <message><source>Restart the ECU</source><translation>Reiniciar la ECU</translation></message>
    <message><source>View ECU faults</source><translation>Ver las fallas de la ECU</translation></message>
    <message><source>View the speed graph</source><translation>Ver el gráfico de velocidades</translation></message>
    <message><source>Valve Activation Menu</source><translation>Activación de válvulas</translation></message>
    <message><source>Lamp Activation Menu</source><translation>Activación de luces</translation></message>
    <message><source>Relay Activation Menu</source><translation>Activación del relé</translation></message>
    <message><source>Datalink Activation Menu</source><translation>Activación del enlace de datos</translation></message>
    <message><source>ECU Information</source><translation>Información de la ECU</translation></message>
    <message><source>ECU Type</source><translation>Tipo de ECU</translation></message>
    <message><source>Configuration</source><translation>Configuración</translation></message>
    <message><source>Part Number</source><translation>N.º de pieza</translation></message>
    <message><source>Software Rev.</source><translation>Rev. de software</translation></message>
    <message><source>Manufacture Date</source><translation>Fecha de fabricación</translation></message>
    <message><source>Faults</source><translation>Fallas</translation></message>
    <message><source>Existing</source><translation>Activas</translation></message>
    <message><source>Double click to view the faults.</source><translation>Haga doble clic para ver las fallas.</translation></message>
    <message><source>Road Speed</source><translation>Velocidad del vehículo</translation></message>
    <message><source>Voltages</source><translation>Voltajes</translation></message>
    <message><source>Battery</source><translation>Batería</translation></message>
    <message><source>Learned Components</source><translation>Componentes memorizados</translation></message>
    <message><source>ATC Valve</source><translation>Válvula ATC</translation></message>
    <message><source>Retarder Relay</source><translation>Relé del retardador</translation></message>
    <message><source>Indicates components the ECU has seen at least once before.</source><translation>Componentes que la ECU ya detectó al menos una vez.</translation></message>
    <message><source>Control Status</source><translation>Estado de los controles</translation></message>
    <message><source>ABS Brake</source><translation>Freno ABS</translation></message>
    <message><source>ABS Retarder</source><translation>Retardador ABS</translation></message>
    <message><source>ATC Brake</source><translation>Freno ATC</translation></message>
    <message><source>ATC Engine</source><translation>Motor ATC</translation></message>
    <message><source>Switches</source><translation>Interruptores</translation></message>
    <message><source>Lamps</source><translation>Luces</translation></message>
    <message><source>Trailer Warning Lamp Status</source><translation>Estado de la luz de advertencia del remolque</translation></message>
    <message><source>Left Front</source><translation>Delantera izquierda</translation></message>
    <message><source>Right Front</source><translation>Delantera derecha</translation></message>
    <message><source>Left 2nd</source><translation>2.º eje izq.</translation></message>
    <message><source>Right 2nd</source><translation>2.º eje der.</translation></message>
    <message><source>Left 3rd</source><translation>3.er eje izq.</translation></message>
    <message><source>Right 3rd</source><translation>3.er eje der.</translation></message>
    <message><source> On</source><translation> Encendido</translation></message>
    <message><source>C Version</source><translation>Versión C</translation></message>
    <message><source>Version C ECU - Use ProLink or Blink Code</source><translation>ECU versión C - Use ProLink o el código de destellos</translation></message>
    <message><source>ATC N/A</source><translation>ATC N/D</translation></message>
    <message><source>ATC Disabled</source><translation>ATC desactivado</translation></message>
    <message><source>ATC Enabled</source><translation>ATC activado</translation></message>
    <!-- Connection -->
    <message><source>Communications are only partially functioning.</source><translation>La comunicación funciona solo en parte.</translation></message>
    <message><source>Please check your connections between the PC</source><translation>Compruebe las conexiones entre la computadora</translation></message>
    <message><source>     and the DURNO Tractor ABS ECU.</source><translation>     y la ECU del ABS de tractor DURNO.</translation></message>
    <!-- Fault window and reports -->
    <message><source>No help manual currently exists for this Tractor configuration.</source><translation>No existe un manual para esta configuración de tractor.</translation></message>
    <message><source>Missing Help File</source><translation>Falta el archivo de ayuda</translation></message>
    <message><source>Part Number   : </source><translation>N.º de pieza  : </translation></message>
    <message><source>Serial Number : </source><translation>N.º de serie  : </translation></message>
    <message><source>ECU Revision  : </source><translation>Rev. software : </translation></message>
    <message><source>Manufacture Date  : </source><translation>Fecha fabricación : </translation></message>
    <message><source>ABS System Config : </source><translation>Configuración ABS : </translation></message>
    <!-- Component tests -->
    <message><source>Left Front </source><translation>Delantera izquierda</translation></message>
    <message><source>Right 2nd Axle</source><translation>2.º eje der.</translation></message>
    <message><source>Left 2nd Axle</source><translation>2.º eje izq.</translation></message>
    <message><source>Right 3rd Axle</source><translation>3.er eje der.</translation></message>
    <message><source>Left 3rd Axle</source><translation>3.er eje izq.</translation></message>
    <message><source>All ABS Valves</source><translation>Todas las válvulas moduladoras ABS</translation></message>
    <message><source>Select RF ABS Valve</source><translation>Elegir la válvula moduladora ABS delantera derecha</translation></message>
    <message><source>Select LF ABS Valve</source><translation>Elegir la válvula moduladora ABS delantera izquierda</translation></message>
    <message><source>Select RR ABS Valve</source><translation>Elegir la válvula moduladora ABS trasera derecha</translation></message>
    <message><source>Select LR ABS Valve</source><translation>Elegir la válvula moduladora ABS trasera izquierda</translation></message>
    <message><source>Select Right 3rd ABS Valve</source><translation>Elegir la válvula moduladora ABS del 3.er eje derecho</translation></message>
    <message><source>Select Left 3rd ABS Valve</source><translation>Elegir la válvula moduladora ABS del 3.er eje izquierdo</translation></message>
    <message><source>Select all ABS valves (RF,LF,RR,LR)</source><translation>Elegir todas las válvulas moduladoras ABS (DD, DI, TD, TI)</translation></message>
    <message><source>Select ATC Valve</source><translation>Elegir la válvula ATC</translation></message>
    <message><source>Front Axle Dif.</source><translation>Dif. eje delantero</translation></message>
    <message><source>Select the Front Axle Dif. Valve</source><translation>Elegir la válvula dif. del eje delantero</translation></message>
    <message><source>Pressure Build-Up Time</source><translation>Tiempo de aumento de presión</translation></message>
    <message><source>Decreasing the %0:s ABS Valve Pressure</source><translation>Reduciendo la presión, válvula moduladora ABS: %0:s</translation></message>
    <message><source>Holding the %0:s ABS Valve Pressure</source><translation>Manteniendo la presión, válvula moduladora ABS: %0:s</translation></message>
    <message><source>Increasing the ATC Valve Pressure</source><translation>Aumentando la presión de la válvula ATC</translation></message>
    <message><source>Holding the ATC Valve Pressure</source><translation>Manteniendo la presión de la válvula ATC</translation></message>
    <message><source>Increase/Hold of the %0:s </source><translation>Aumento/mantenimiento: %0:s </translation></message>
    <message><source>Decrease/Hold of the %0:s </source><translation>Reducción/mantenimiento: %0:s </translation></message>
    <message><source>TBV And ABS Valve</source><translation>válvula de freno del remolque y válvula moduladora ABS</translation></message>
    <message><source>Lamp Test</source><translation>Prueba de luces</translation></message>
    <message><source>Turn ABS Lamp On</source><translation>Encender la luz ABS</translation></message>
    <message><source>Turn ABS Lamp Off</source><translation>Apagar la luz ABS</translation></message>
    <message><source>Turn ABS lamp on/off</source><translation>Encender/apagar la luz ABS</translation></message>
    <message><source>ABS lamp on/off indicator</source><translation>Indicador de la luz ABS</translation></message>
    <message><source>Turn ATC Lamp On</source><translation>Encender la luz ATC</translation></message>
    <message><source>Turn ATC Lamp Off</source><translation>Apagar la luz ATC</translation></message>
    <message><source>Turn ATC lamp on/off</source><translation>Encender/apagar la luz ATC</translation></message>
    <message><source>ATC lamp on/off indicator</source><translation>Indicador de la luz ATC</translation></message>
    <message><source>Turn TW Lamp On</source><translation>Encender la luz del remolque</translation></message>
    <message><source>Turn TW Lamp Off</source><translation>Apagar la luz del remolque</translation></message>
    <message><source>Turn TW lamp on/off</source><translation>Encender/apagar la luz del remolque</translation></message>
    <message><source>TW lamp on/off indicator</source><translation>Indicador de la luz del remolque</translation></message>
    <message><source>Hill Start Aid Test</source><translation>Prueba del asistente de arranque en pendiente</translation></message>
    <message><source>Turn HSA Lamp On</source><translation>Encender la luz HSA</translation></message>
    <message><source>Turn HSA Lamp Off</source><translation>Apagar la luz HSA</translation></message>
    <message><source>Hill Start Lamp</source><translation>Luz de arranque en pendiente</translation></message>
    <message><source>Hill Start Switch</source><translation>Interruptor de arranque en pendiente</translation></message>
    <message><source>Activate Auxiliary Outputs</source><translation>Activar las salidas auxiliares</translation></message>
    <message><source>Turn Aux 1 On</source><translation>Activar la salida aux. 1</translation></message>
    <message><source>Turn Aux 1 Off</source><translation>Desactivar la salida aux. 1</translation></message>
    <message><source>Turn Aux 1 output on/off</source><translation>Activar/desactivar la salida aux. 1</translation></message>
    <message><source>Aux 1 on/off indicator</source><translation>Indicador de la salida aux. 1</translation></message>
    <message><source>Turn Aux 2 On</source><translation>Activar la salida aux. 2</translation></message>
    <message><source>Turn Aux 2 Off</source><translation>Desactivar la salida aux. 2</translation></message>
    <message><source>Turn Aux 2 output on/off</source><translation>Activar/desactivar la salida aux. 2</translation></message>
    <message><source>Aux 2 on/off indicator</source><translation>Indicador de la salida aux. 2</translation></message>
    <!-- Memorized components -->
    <message><source>Memorized Components</source><translation>Componentes memorizados</translation></message>
    <message><source>Over 7 KPH Detected</source><translation>Más de 7 km/h detectados</translation></message>
    <message><source>Engine Data Link</source><translation>Enlace de datos del motor</translation></message>
    <message><source>Driveline Retarder</source><translation>Retardador de la transmisión</translation></message>
    <message><source>Engine Retarder</source><translation>Retardador del motor</translation></message>
    <message><source>Exhaust Retarder</source><translation>Retardador de escape</translation></message>
    <message><source>RSC Trailer Valve</source><translation>Válvula de remolque RSC</translation></message>
    <message><source>Front Axle - Dif. Valve</source><translation>Válvula dif. del eje delantero</translation></message>
    <message><source>Trailer Warning Lamp</source><translation>Luz de advertencia del remolque</translation></message>
    <!-- Stability control reports -->
    <message><source>Halvane DURNO ESC Data Report</source><translation>Informe de datos ESC Halvane DURNO</translation></message>
    <message><source>HALVANE DURNO ESC DATA REPORT</source><translation>INFORME DE DATOS ESC HALVANE DURNO</translation></message>
    <message><source>Halvane DURNO ESC End of Line Report</source><translation>Informe ESC de fin de línea Halvane DURNO</translation></message>
    <message><source>Successfully sent the ESC information to the printer.</source><translation>Los datos ESC se enviaron a la impresora.</translation></message>
    <message><source>An error occurred printing the ESC data:  </source><translation>No se pudieron imprimir los datos ESC.</translation></message>
    <message><source>The ESC data could not be read from this vehicle. Nothing has been saved or printed.</source><translation>No se pudieron leer los datos ESC de este vehículo. No se ha guardado ni impreso nada.</translation></message>
    <message><source>Serial Number:</source><translation>N.º de serie:</translation></message>
    <message><source>Part Number:</source><translation>N.º de pieza:</translation></message>
    <message><source>Date / Time:</source><translation>Fecha / hora:</translation></message>
    <message><source>Wheelbase:</source><translation>Distancia entre ejes:</translation></message>
    <message><source>Steering Angle Offset:</source><translation>Desviación dirección:</translation></message>
    <message><source>Lateral Acceleration Offset:</source><translation>Desviación acel. lateral:</translation></message>
    <message><source>Left</source><translation>Izquierda</translation></message>
    <message><source>Right</source><translation>Derecha</translation></message>
    <message><source>Max Steering Angle:</source><translation>Ángulo máx. dirección:</translation></message>
    <message><source>Curves Needed:</source><translation>Curvas necesarias:</translation></message>
    <message><source>Curve Counter, All:</source><translation>Contador de curvas:</translation></message>
    <message><source>Steering Ratio Curve:</source><translation>Curva de relación:</translation></message>
    <message><source>EEPROM Data:</source><translation>Datos de la EEPROM:</translation></message>
    <message><source>Part Number :   </source><translation>N.º de pieza  : </translation></message>
    <message><source>Date / Time :   </source><translation>Fecha / hora  : </translation></message>
    <message><source>Wheelbase :             </source><translation>Distancia entre ejes :  </translation></message>
    <message><source>Steering Angle Offset : </source><translation>Desviación dirección :  </translation></message>
    <message><source>Lateral Accel. Offset : </source><translation>Desviación acel. lat.:  </translation></message>
    <message><source>Steering Ratio Left:</source><translation>Relación a la izquierda:</translation></message>
    <message><source>Steering Ratio Right:</source><translation>Relación a la derecha:</translation></message>
    <message><source>Comments:</source><translation>Comentarios:</translation></message>
    <message><source>Steering Ration Left :  </source><translation>Relación a la izq.   :  </translation></message>
    <message><source>Steering Ration Right : </source><translation>Relación a la der.   :  </translation></message>
    <message><source>Comments :  </source><translation>Comentarios :  </translation></message>
    <!-- Faults -->
    <message><source>Left Front Sensor - Air gap too large</source><translation>Sensor delantero izquierdo - Entrehierro demasiado grande</translation></message>
    <message><source>Left Front Sensor - Incorrect tire</source><translation>Sensor delantero izquierdo - Neumático incorrecto</translation></message>
    <message><source>Left Front Sensor - Shorted to 12V</source><translation>Sensor delantero izquierdo - Cortocircuito a 12 V</translation></message>
    <message><source>Left Front Sensor - Shorted to Gnd</source><translation>Sensor delantero izquierdo - Cortocircuito a tierra</translation></message>
    <message><source>Left Front Sensor - Open</source><translation>Sensor delantero izquierdo - Circuito abierto</translation></message>
    <message><source>Left Front Sensor - Shorted</source><translation>Sensor delantero izquierdo - Cortocircuito</translation></message>
    <message><source>Left Front Sensor - Wrong tooth wheel</source><translation>Sensor delantero izquierdo - Rueda dentada incorrecta</translation></message>
    <message><source>Left Front Sensor - Slip</source><translation>Sensor delantero izquierdo - Deslizamiento</translation></message>
    <message><source>Left Front Sensor - Wires mismatched</source><translation>Sensor delantero izquierdo - Cables intercambiados</translation></message>
    <message><source>Left Front Sensor - Speed drop out</source><translation>Sensor delantero izquierdo - Pérdida de la señal de velocidad</translation></message>
    <message><source>Left Front Sensor - Abnormal speed</source><translation>Sensor delantero izquierdo - Velocidad anormal</translation></message>
    <message><source>Left Front Sensor - Frequency high</source><translation>Sensor delantero izquierdo - Frecuencia demasiado alta</translation></message>
    <message><source>Left Front Sensor - Brake performance</source><translation>Sensor delantero izquierdo - Rendimiento de frenado</translation></message>
    <message><source>Right Front Sensor - Air gap too large</source><translation>Sensor delantero derecho - Entrehierro demasiado grande</translation></message>
    <message><source>Right Front Sensor - Incorrect tire</source><translation>Sensor delantero derecho - Neumático incorrecto</translation></message>
    <message><source>Right Front Sensor - Shorted to 12V</source><translation>Sensor delantero derecho - Cortocircuito a 12 V</translation></message>
    <message><source>Right Front Sensor - Shorted to Gnd</source><translation>Sensor delantero derecho - Cortocircuito a tierra</translation></message>
    <message><source>Right Front Sensor - Open</source><translation>Sensor delantero derecho - Circuito abierto</translation></message>
    <message><source>Right Front Sensor - Shorted</source><translation>Sensor delantero derecho - Cortocircuito</translation></message>
    <message><source>Right Front Sensor - Wrong tooth wheel</source><translation>Sensor delantero derecho - Rueda dentada incorrecta</translation></message>
    <message><source>Right Front Sensor - Slip</source><translation>Sensor delantero derecho - Deslizamiento</translation></message>
    <message><source>Right Front Sensor - Wires mismatched</source><translation>Sensor delantero derecho - Cables intercambiados</translation></message>
    <message><source>Right Front Sensor - Speed drop out</source><translation>Sensor delantero derecho - Pérdida de la señal de velocidad</translation></message>
    <message><source>Right Front Sensor - Abnormal speed</source><translation>Sensor delantero derecho - Velocidad anormal</translation></message>
    <message><source>Right Front Sensor - Frequency high</source><translation>Sensor delantero derecho - Frecuencia demasiado alta</translation></message>
    <message><source>Left Rear Sensor - Air gap too large</source><translation>Sensor trasero izquierdo - Entrehierro demasiado grande</translation></message>
    <message><source>Left Rear Sensor - Incorrect tire</source><translation>Sensor trasero izquierdo - Neumático incorrecto</translation></message>
    <message><source>Left Rear Sensor - Shorted to 12V</source><translation>Sensor trasero izquierdo - Cortocircuito a 12 V</translation></message>
    <message><source>Left Rear Sensor - Shorted to Gnd</source><translation>Sensor trasero izquierdo - Cortocircuito a tierra</translation></message>
    <message><source>Left Rear Sensor - Open</source><translation>Sensor trasero izquierdo - Circuito abierto</translation></message>
    <message><source>Left Rear Sensor - Shorted</source><translation>Sensor trasero izquierdo - Cortocircuito</translation></message>
    <message><source>Left Rear Sensor - Wrong tooth wheel</source><translation>Sensor trasero izquierdo - Rueda dentada incorrecta</translation></message>
    <message><source>Left Rear Sensor - Slip</source><translation>Sensor trasero izquierdo - Deslizamiento</translation></message>
    <message><source>Left Rear Sensor - Wires mismatched</source><translation>Sensor trasero izquierdo - Cables intercambiados</translation></message>
    <message><source>Left Rear Sensor - Speed drop out</source><translation>Sensor trasero izquierdo - Pérdida de la señal de velocidad</translation></message>
    <message><source>Left Rear Sensor - Abnormal speed</source><translation>Sensor trasero izquierdo - Velocidad anormal</translation></message>
    <message><source>Left Rear Sensor - Frequency high</source><translation>Sensor trasero izquierdo - Frecuencia demasiado alta</translation></message>
    <message><source>Left Rear Sensor - Brake performance</source><translation>Sensor trasero izquierdo - Rendimiento de frenado</translation></message>
    <message><source>Right Rear Sensor - Air gap too large</source><translation>Sensor trasero derecho - Entrehierro demasiado grande</translation></message>
    <message><source>Right Rear Sensor - Incorrect tire</source><translation>Sensor trasero derecho - Neumático incorrecto</translation></message>
    <message><source>Right Rear Sensor - Shorted to 12V</source><translation>Sensor trasero derecho - Cortocircuito a 12 V</translation></message>
    <message><source>Right Rear Sensor - Shorted to Gnd</source><translation>Sensor trasero derecho - Cortocircuito a tierra</translation></message>
    <message><source>Right Rear Sensor - Open</source><translation>Sensor trasero derecho - Circuito abierto</translation></message>
    <message><source>Right Rear Sensor - Shorted</source><translation>Sensor trasero derecho - Cortocircuito</translation></message>
    <message><source>Right Rear Sensor - Wrong tooth wheel</source><translation>Sensor trasero derecho - Rueda dentada incorrecta</translation></message>
    <message><source>Right Rear Sensor - Slip</source><translation>Sensor trasero derecho - Deslizamiento</translation></message>
    <message><source>Right Rear Sensor - Wires mismatched</source><translation>Sensor trasero derecho - Cables intercambiados</translation></message>
    <message><source>Right Rear Sensor - Speed drop out</source><translation>Sensor trasero derecho - Pérdida de la señal de velocidad</translation></message>
    <message><source>Right Rear Sensor - Abnormal speed</source><translation>Sensor trasero derecho - Velocidad anormal</translation></message>
    <message><source>Right Rear Sensor - Frequency high</source><translation>Sensor trasero derecho - Frecuencia demasiado alta</translation></message>
    <message><source>Left 3rd Sensor - Air gap too large</source><translation>Sensor del 3.er eje izquierdo - Entrehierro demasiado grande</translation></message>
    <message><source>Left 3rd Sensor - Incorrect tire</source><translation>Sensor del 3.er eje izquierdo - Neumático incorrecto</translation></message>
    <message><source>Left 3rd Sensor - Shorted to 12V</source><translation>Sensor del 3.er eje izquierdo - Cortocircuito a 12 V</translation></message>
    <message><source>Left 3rd Sensor - Shorted to Gnd</source><translation>Sensor del 3.er eje izquierdo - Cortocircuito a tierra</translation></message>
    <message><source>Left 3rd Sensor - Open</source><translation>Sensor del 3.er eje izquierdo - Circuito abierto</translation></message>
    <message><source>Left 3rd Sensor - Shorted</source><translation>Sensor del 3.er eje izquierdo - Cortocircuito</translation></message>
    <message><source>Left 3rd Sensor - Wrong tooth wheel</source><translation>Sensor del 3.er eje izquierdo - Rueda dentada incorrecta</translation></message>
    <message><source>Left 3rd Sensor - Slip</source><translation>Sensor del 3.er eje izquierdo - Deslizamiento</translation></message>
    <message><source>Left 3rd Sensor - Wires mismatched</source><translation>Sensor del 3.er eje izquierdo - Cables intercambiados</translation></message>
    <message><source>Left 3rd Sensor - Speed drop out</source><translation>Sensor del 3.er eje izquierdo - Pérdida de la señal de velocidad</translation></message>
    <message><source>Left 3rd Sensor - Abnormal speed</source><translation>Sensor del 3.er eje izquierdo - Velocidad anormal</translation></message>
    <message><source>Left 3rd Sensor - Frequency high</source><translation>Sensor del 3.er eje izquierdo - Frecuencia demasiado alta</translation></message>
    <message><source>Right 3rd Sensor - Air gap too large</source><translation>Sensor del 3.er eje derecho - Entrehierro demasiado grande</translation></message>
    <message><source>Right 3rd Sensor - Incorrect tire</source><translation>Sensor del 3.er eje derecho - Neumático incorrecto</translation></message>
    <message><source>Right 3rd Sensor - Shorted to 12V</source><translation>Sensor del 3.er eje derecho - Cortocircuito a 12 V</translation></message>
    <message><source>Right 3rd Sensor - Shorted to Gnd</source><translation>Sensor del 3.er eje derecho - Cortocircuito a tierra</translation></message>
    <message><source>Right 3rd Sensor - Open</source><translation>Sensor del 3.er eje derecho - Circuito abierto</translation></message>
    <message><source>Right 3rd Sensor - Shorted</source><translation>Sensor del 3.er eje derecho - Cortocircuito</translation></message>
    <message><source>Right 3rd Sensor - Wrong tooth wheel</source><translation>Sensor del 3.er eje derecho - Rueda dentada incorrecta</translation></message>
    <message><source>Right 3rd Sensor - Slip</source><translation>Sensor del 3.er eje derecho - Deslizamiento</translation></message>
    <message><source>Right 3rd Sensor - Wires mismatched</source><translation>Sensor del 3.er eje derecho - Cables intercambiados</translation></message>
    <message><source>Right 3rd Sensor - Speed drop out</source><translation>Sensor del 3.er eje derecho - Pérdida de la señal de velocidad</translation></message>
    <message><source>Right 3rd Sensor - Abnormal speed</source><translation>Sensor del 3.er eje derecho - Velocidad anormal</translation></message>
    <message><source>Right 3rd Sensor - Frequency high</source><translation>Sensor del 3.er eje derecho - Frecuencia demasiado alta</translation></message>
    <message><source>Left Front ABS Valve - Open circuit</source><translation>Válvula moduladora ABS delantera izquierda - Circuito abierto</translation></message>
    <message><source>Left Front ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS delantera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Left Front ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS delantera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Right Front ABS Valve - Open circuit</source><translation>Válvula moduladora ABS delantera derecha - Circuito abierto</translation></message>
    <message><source>Right Front ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS delantera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Right Front ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS delantera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Left Rear ABS Valve - Open circuit</source><translation>Válvula moduladora ABS trasera izquierda - Circuito abierto</translation></message>
    <message><source>Left Rear ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS trasera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Left Rear ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS trasera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Right Rear ABS Valve - Open circuit</source><translation>Válvula moduladora ABS trasera derecha - Circuito abierto</translation></message>
    <message><source>Right Rear ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS trasera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Right Rear ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS trasera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Left 3rd ABS Valve - Open circuit</source><translation>Válvula moduladora ABS del 3.er eje izquierdo - Circuito abierto</translation></message>
    <message><source>Left 3rd ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS del 3.er eje izquierdo - Cortocircuito a 12 V</translation></message>
    <message><source>Left 3rd ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS del 3.er eje izquierdo - Cortocircuito a tierra</translation></message>
    <message><source>Right 3rd ABS Valve - Open circuit</source><translation>Válvula moduladora ABS del 3.er eje derecho - Circuito abierto</translation></message>
    <message><source>Right 3rd ABS Valve - Shorted to 12V</source><translation>Válvula moduladora ABS del 3.er eje derecho - Cortocircuito a 12 V</translation></message>
    <message><source>Right 3rd ABS Valve - Shorted to Gnd</source><translation>Válvula moduladora ABS del 3.er eje derecho - Cortocircuito a tierra</translation></message>
    <message><source>Retarder - Shorted to 12V</source><translation>Retardador - Cortocircuito a 12 V</translation></message>
    <message><source>Retarder - Open</source><translation>Retardador - Circuito abierto</translation></message>
    <message><source>Retarder - Shorted to Gnd</source><translation>Retardador - Cortocircuito a tierra</translation></message>
    <message><source>Supply Voltage - Shorted to 12V</source><translation>Voltaje de alimentación - Cortocircuito a 12 V</translation></message>
    <message><source>Supply Voltage - Low voltage / open</source><translation>Voltaje de alimentación - Voltaje bajo / circuito abierto</translation></message>
    <message><source>Supply Voltage - Open (ECU Gnd or WL Gnd)</source><translation>Voltaje de alimentación - Circuito abierto (tierra de la ECU o de la luz)</translation></message>
    <message><source>Supply Voltage - Shorted to Gnd</source><translation>Voltaje de alimentación - Cortocircuito a tierra</translation></message>
    <message><source>Supply Voltage - Valve Relay</source><translation>Voltaje de alimentación - Relé de las válvulas</translation></message>
    <message><source>Ignition Voltage - Shorted to 12V</source><translation>Voltaje de encendido - Cortocircuito a 12 V</translation></message>
    <message><source>Ignition Voltage - Low voltage / open</source><translation>Voltaje de encendido - Voltaje bajo / circuito abierto</translation></message>
    <message><source>Ignition Voltage - Open (ECU Gnd or WL Gnd)</source><translation>Voltaje de encendido - Circuito abierto (tierra de la ECU o de la luz)</translation></message>
    <message><source>Ignition Voltage - Shorted to Gnd</source><translation>Voltaje de encendido - Cortocircuito a tierra</translation></message>
    <message><source>Ignition Voltage - Valve Relay</source><translation>Voltaje de encendido - Relé de las válvulas</translation></message>
    <message><source>BLS/Pressure Sensor - Shorted to 12V</source><translation>Interruptor de freno (BLS)/sensor de presión - Cortocircuito a 12 V</translation></message>
    <message><source>BLS/Pressure Sensor - Open or Shorted to Gnd</source><translation>Interruptor de freno (BLS)/sensor de presión - Abierto o a tierra</translation></message>
    <message><source>BLS/Pressure Sensor - Open or Short to Gnd</source><translation>Interruptor de freno (BLS)/sensor de presión - Abierto o a tierra</translation></message>
    <message><source>CAN BLS - Signal Faulty</source><translation>Interruptor de freno (BLS) por CAN - Señal defectuosa</translation></message>
    <message><source>ATC Valve - Shorted to 12V</source><translation>Válvula ATC - Cortocircuito a 12 V</translation></message>
    <message><source>ATC Valve - Open</source><translation>Válvula ATC - Circuito abierto</translation></message>
    <message><source>ATC Valve - Shorted to Gnd</source><translation>Válvula ATC - Cortocircuito a tierra</translation></message>
    <message><source>Front Axle Brake Valve - Shorted to 12V</source><translation>Válvula de freno del eje delantero - Cortocircuito a 12 V</translation></message>
    <message><source>Front Axle Brake Valve - Open</source><translation>Válvula de freno del eje delantero - Circuito abierto</translation></message>
    <message><source>Front Axle Brake Valve - Shorted to Gnd</source><translation>Válvula de freno del eje delantero - Cortocircuito a tierra</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Shorted to 12V</source><translation>Válvula de freno del remolque (RSC) - Cortocircuito a 12 V</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Open</source><translation>Válvula de freno del remolque (RSC) - Circuito abierto</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Shorted to Gnd</source><translation>Válvula de freno del remolque (RSC) - Cortocircuito a tierra</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Short to 12V</source><translation>Aux1/Aux2/válvula moduladora RSC - Cortocircuito a 12 V</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Open</source><translation>Aux1/Aux2/válvula moduladora RSC - Circuito abierto</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Short to Gnd</source><translation>Aux1/Aux2/válvula moduladora RSC - Cortocircuito a tierra</translation></message>
    <message><source>SAS and ESC Module - Shorted to 12V</source><translation>SAS y módulo ESC - Cortocircuito a 12 V</translation></message>
    <message><source>SAS and ESC Module - Open</source><translation>SAS y módulo ESC - Circuito abierto</translation></message>
    <message><source>SAS and ESC Module - Shorted to Gnd</source><translation>SAS y módulo ESC - Cortocircuito a tierra</translation></message>
    <message><source>ABS - Complete Shut-off</source><translation>ABS - Desconexión completa</translation></message>
    <message><source>Warning Light - Open</source><translation>Luz de advertencia - Circuito abierto</translation></message>
    <message><source>Tire Pressure Monitor</source><translation>Monitor de presión de los neumáticos</translation></message>
    <message><source>ESC - Initialization Not Complete</source><translation>ESC - Inicialización sin terminar</translation></message>
    <message><source>ESC - Datalink</source><translation>ESC - Enlace de datos</translation></message>
    <message><source>ESC - CAN Datalink</source><translation>ESC - Enlace de datos CAN</translation></message>
    <message><source>ESC - Internal Fault</source><translation>ESC - Falla interna</translation></message>
    <message><source>ESC - Unit Not Initialized</source><translation>ESC - Módulo sin inicializar</translation></message>
    <message><source>ESC - Unit Mounted Incorrectly</source><translation>ESC - Módulo mal montado</translation></message>
    <message><source>SAS - Offset Out Of Tolerance</source><translation>SAS - Desviación fuera de tolerancia</translation></message>
    <message><source>SAS - Not Plausible</source><translation>SAS - Señal no plausible</translation></message>
    <message><source>SAS - Steering Ratio Fault</source><translation>SAS - Falla de la relación de dirección</translation></message>
    <message><source>SAS - Calibration Fault</source><translation>SAS - Falla de calibración</translation></message>
    <message><source>SAS - Communication Fault</source><translation>SAS - Falla de comunicación</translation></message>
    <message><source>SAS - Sensor Defective</source><translation>SAS - Sensor defectuoso</translation></message>
    <message><source>SAS - Unit New Sensor Installed</source><translation>SAS - Sensor nuevo instalado</translation></message>
    <message><source>SAS - Internal Fault</source><translation>SAS - Falla interna</translation></message>
    <message><source>HSA - Hill Start Aid Failure</source><translation>HSA - Falla del asistente de arranque en pendiente</translation></message>
    <message><source>SAE 1939 - VSC1 Plausibility</source><translation>SAE 1939 - Plausibilidad VSC1</translation></message>
    <message><source>SAE 1939 - Open</source><translation>SAE 1939 - Circuito abierto</translation></message>
    <message><source>SAE 1939 - Grounded</source><translation>SAE 1939 - Cortocircuito a tierra</translation></message>
    <message><source>SAE 1939 - ERC1 Timeout</source><translation>SAE 1939 - Tiempo de espera ERC1 agotado</translation></message>
    <message><source>SAE 1939 - Engine Retarder</source><translation>SAE 1939 - Retardador del motor</translation></message>
    <message><source>SAE 1939 - EEC1 Time-out</source><translation>SAE 1939 - Tiempo de espera EEC1 agotado</translation></message>
    <message><source>SAE 1939 - XBR Timeout</source><translation>SAE 1939 - Tiempo de espera XBR agotado</translation></message>
    <message><source>SAE 1939 - Internal error</source><translation>SAE 1939 - Error interno</translation></message>
    <message><source>SAE 1939 - XBR Checksum/Counter</source><translation>SAE 1939 - Suma de control/contador XBR</translation></message>
    <message><source>SAE 1939 - ESC1 Timeout</source><translation>SAE 1939 - Tiempo de espera ESC1 agotado</translation></message>
    <message><source>CAN - Plausibility</source><translation>CAN - Plausibilidad</translation></message>
    <message><source>CAN - Open</source><translation>CAN - Circuito abierto</translation></message>
    <message><source>CAN - Grounded</source><translation>CAN - Cortocircuito a tierra</translation></message>
    <message><source>CAN - Time-out</source><translation>CAN - Tiempo de espera agotado</translation></message>
    <message><source>CAN - Internal error</source><translation>CAN - Error interno</translation></message>
    <message><source>SAE J1922 - Open</source><translation>SAE J1922 - Circuito abierto</translation></message>
    <message><source>SAE J1922 - Grounded</source><translation>SAE J1922 - Cortocircuito a tierra</translation></message>
    <message><source>SAE J1922 - Bus not free</source><translation>SAE J1922 - Bus ocupado</translation></message>
    <message><source>Overvoltage Diagonal 1 or 2</source><translation>Sobrevoltaje en la diagonal 1 o 2</translation></message>
    <message><source>ATC Configuration</source><translation>Configuración del ATC</translation></message>
    <message><source>EBL or Wheel Parameter wrong</source><translation>Parámetro EBL o de rueda incorrecto</translation></message>
    <message><source>EEPROM - Checksum error</source><translation>EEPROM - Error de suma de control</translation></message>
    <message><source>ABS Configuration</source><translation>Configuración del ABS</translation></message>
    <message><source>ESC Parameter Wrong</source><translation>Parámetro ESC incorrecto</translation></message>
    <message><source>Internal error</source><translation>Error interno</translation></message>
    <message><source>ABS/ATC no loads connected</source><translation>ABS/ATC - Ninguna carga conectada</translation></message>
    <message><source>Excessive slip / dynotester</source><translation>Deslizamiento excesivo / banco de rodillos</translation></message>
    <message><source>ABS valve activation time</source><translation>Tiempo de activación de la válvula moduladora ABS</translation></message>
    <message><source>Measured acceleration out of range</source><translation>Aceleración medida fuera de rango</translation></message>
    <message><source>Measured acceleration not plausible</source><translation>Aceleración medida no plausible</translation></message>
    <!-- Repair instructions -->
    <message><source>Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push wheel sensor all the way to the tooth wheel.</source><translation>La amplitud de la señal del sensor de rueda es demasiado baja.  Compruebe el juego del rodamiento y el alabeo de la rueda dentada.  Si es necesario, empuje el sensor de rueda hasta la rueda dentada.</translation></message>
    <message><source>Tire size and/or tooth wheel doesn't match.  Teeth are different.  Front and rear tire sizes must be within 14%.</source><translation>El tamaño de los neumáticos y/o la rueda dentada no coincide.  Los dientes son diferentes.  La diferencia de tamaño entre los neumáticos delanteros y traseros no debe superar el 14 %.</translation></message>
    <message><source>DC voltage detected on sensor wires.  Check wheel sensor cable for damage.</source><translation>Se detectó voltaje continuo en los cables del sensor.  Compruebe si el cable del sensor de rueda está dañado.</translation></message>
    <message><source>Short circuit to ground detected.  Check wheel sensor wiring.  Replace sensor or cable if necessary.</source><translation>Se detectó un cortocircuito a tierra.  Compruebe el cableado del sensor de rueda.  Reemplace el sensor o el cable si es necesario.</translation></message>
    <message><source>Open circuit is detected.  Check sensor wiring.  Resistance of sensor should be 700 - 3000 ohms.  Replace sensor if necessary.</source><translation>Se detectó un circuito abierto.  Compruebe el cableado del sensor.  La resistencia del sensor debe ser de 700 a 3000 ohmios.  Reemplace el sensor si es necesario.</translation></message>
    <message><source>Short circuit between sensor wires has been detected.  Check sensor wiring.  Resistance should be 700 - 3000 ohmns.  Replace sensor if necessary.</source><translation>Se detectó un cortocircuito entre los cables del sensor.  Compruebe el cableado del sensor.  La resistencia debe ser de 700 a 3000 ohmios.  Reemplace el sensor si es necesario.</translation></message>
    <message><source>Cyclic pulse drop out detected. Check tooth wheel for damaged or missing teeth. Replace tooth wheel if damaged.</source><translation>Se detectó una pérdida cíclica de impulsos. Compruebe si faltan dientes o hay dientes dañados en la rueda dentada. Reemplace la rueda dentada si está dañada.</translation></message>
    <message><source>Adjust airgap.  Other possible reason: gear engaged at slippery conditions. 16 sec. slip condition.</source><translation>Ajuste el entrehierro.  Otra causa posible: marcha puesta en suelo resbaladizo. Deslizamiento durante 16 s.</translation></message>
    <message><source>Sensor wires of two sensors detected tied together.  Check with ohm meter for low reading between sensors.  Correct harness.</source><translation>Los cables de dos sensores están unidos entre sí.  Compruebe con el óhmetro si la resistencia entre los sensores es baja.  Corrija el arnés.</translation></message>
    <message><source>Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the way to the tooth wheel.  Check amplitudes of sensor signals.</source><translation>Pérdida temporal de la señal de velocidad de la rueda.  Compruebe si hay un contacto intermitente en el cableado del sensor.  Empuje el sensor hasta la rueda dentada.  Compruebe la amplitud de las señales de los sensores.</translation></message>
    <message><source>Check sensor wiring and connectors for intermittent contact.  Check tooth wheel for damages.  Read out amplitudes of sensor and compare with required values.</source><translation>Compruebe si hay un contacto intermitente en el cableado y los conectores del sensor.  Compruebe si la rueda dentada está dañada.  Lea la amplitud del sensor y compárela con los valores requeridos.</translation></message>
    <message><source>Frequency of tooth wheel pulses abnormally high.  Check sensor wiring and connectors for intermittent contact. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Frecuencia de los impulsos de la rueda dentada anormalmente alta.  Compruebe si hay un contacto intermitente en el cableado y los conectores del sensor. Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>The inlet and outlet wire or common wire are permanently or temporarily interrupted.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>El cable de admisión y escape o el cable común está interrumpido de forma permanente o temporal.  La resistencia entre cada bobina y tierra debe ser de 4 a 8 ohmios.</translation></message>
    <message><source>Inlet or outlet are short-circuited to battery supply or to another modulator wire.  Check cable.</source><translation>El cable de admisión o de escape está en cortocircuito con la alimentación de la batería o con otro cable de la válvula moduladora.  Compruebe el cable.</translation></message>
    <message><source>Inlet or outlet wire is broken.  Check modulator wires and connector.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>El cable de admisión o de escape está cortado.  Compruebe los cables y el conector de la válvula moduladora.  La resistencia entre cada bobina y tierra debe ser de 4 a 8 ohmios.</translation></message>
    <message><source>Inlet or outlet wire is shorted to ground.  Check modulator wires and connector.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>El cable de admisión o de escape está en cortocircuito a tierra.  Compruebe los cables y el conector de la válvula moduladora.  La resistencia entre cada bobina y tierra debe ser de 4 a 8 ohmios.</translation></message>
    <message><source>Check wire.  Output is shorted to battery supply.</source><translation>Compruebe el cable.  La salida está en cortocircuito con la alimentación de la batería.</translation></message>
    <message><source>Check wire.  Output wire is interrupted.</source><translation>Compruebe el cable.  El cable de salida está interrumpido.</translation></message>
    <message><source>Check wire.  Output pin is shorted to ground.</source><translation>Compruebe el cable.  El pin de salida está en cortocircuito a tierra.</translation></message>
    <message><source>Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is shorted to the battery supply.</source><translation>Compruebe los cables de las válvulas moduladoras delantera derecha, trasera izquierda y del 3.er eje izquierdo y de la válvula ATC.  Uno de los cables comunes de las válvulas moduladoras está en cortocircuito con la alimentación de la batería.</translation></message>
    <message><source>Check supply wire and fuse.  Supply voltage is temporarily too low.  Warning lamp on as long as voltage is too low.</source><translation>Compruebe el cable de alimentación y el fusible.  El voltaje de alimentación es temporalmente demasiado bajo.  La luz de advertencia permanece encendida mientras el voltaje sea demasiado bajo.</translation></message>
    <message><source>Check wire at pin 12 of supply plug.  Wire is not connected.  BASIC: Check pins 4,9 of supply plug.  Connection to central GND open too high resistance.</source><translation>Compruebe el cable en el pin 12 del conector de alimentación.  El cable no está conectado.  BÁSICA: Compruebe los pines 4 y 9 del conector de alimentación.  La conexión a la tierra central está abierta o su resistencia es demasiado alta.</translation></message>
    <message><source>Internal relay does not open power line. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>El relé interno no abre la línea de alimentación. Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is shorted to ground.</source><translation>Compruebe los cables de las válvulas moduladoras delantera derecha, trasera izquierda y del 3.er eje izquierdo y de la válvula ATC.  Uno de los cables comunes de las válvulas moduladoras está en cortocircuito a tierra.</translation></message>
    <message><source>Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is shorted to the battery supply.</source><translation>Compruebe los cables de las válvulas moduladoras delantera izquierda, trasera derecha y del 3.er eje derecho y de la válvula ATC.  Uno de los cables comunes de las válvulas moduladoras está en cortocircuito con la alimentación de la batería.</translation></message>
    <message><source>Supply voltage is temporarily too low.  Check supply wire and fuse.  Warning lamp will stay on as long as voltage is too low.</source><translation>El voltaje de alimentación es temporalmente demasiado bajo.  Compruebe el cable de alimentación y el fusible.  La luz de advertencia permanece encendida mientras el voltaje sea demasiado bajo.</translation></message>
    <message><source>Check wire at pin 11 of supply plug.  Wire is not connected or resistance is too high.</source><translation>Compruebe el cable en el pin 11 del conector de alimentación.  El cable no está conectado o la resistencia es demasiado alta.</translation></message>
    <message><source>Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is shorted to ground.</source><translation>Compruebe los cables de las válvulas moduladoras delantera izquierda, trasera derecha y del 3.er eje derecho y de la válvula ATC.  Uno de los cables comunes de las válvulas moduladoras está en cortocircuito a tierra.</translation></message>
    <message><source>Brake performance monitor condition exceeded.  Check brakes of all wheels.</source><translation>Se superó el límite del monitor de rendimiento de frenado.  Compruebe los frenos de todas las ruedas.</translation></message>
    <message><source>Brake permanently activated or input shorted to battery.  Check wire and pressure transducer.</source><translation>Freno accionado de forma permanente o entrada en cortocircuito con la batería.  Compruebe el cable y el sensor de presión.</translation></message>
    <message><source>Brake input open or shorted to ground.  Check wire and pressure transducer.</source><translation>Entrada de freno abierta o en cortocircuito a tierra.  Compruebe el cable y el sensor de presión.</translation></message>
    <message><source>Change of wheel circumference detected.  Check and correct the tire pressure.</source><translation>Se detectó un cambio en la circunferencia de la rueda.  Compruebe y corrija la presión de los neumáticos.</translation></message>
    <message><source>The ESC is not initialized.  Please complete the initialization process.</source><translation>El ESC no está inicializado.  Termine la inicialización.</translation></message>
    <message><source>Data communication fault with the ESC module.  Check wire.</source><translation>Falla de comunicación con el módulo ESC.  Compruebe el cable.</translation></message>
    <message><source>Data communication fault with the ESC module.  Check the harness between the ABS ECU and the ESC module.</source><translation>Falla de comunicación con el módulo ESC.  Compruebe el arnés entre la ECU del ABS y el módulo ESC.</translation></message>
    <message><source>Internal ESC fault.  If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Falla interna del ESC.  Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>The ESC mounting is not in accordance with the specification.  Check the mounting of the ESC module.</source><translation>El montaje del ESC no cumple las especificaciones.  Compruebe el montaje del módulo ESC.</translation></message>
    <message><source>ECU detects no load at ABS lamp pin.  Check wiring and bulb.  Does the blink code switch stay on longer than 16 sec ?</source><translation>La ECU no detecta ninguna carga en el pin de la luz ABS.  Compruebe el cableado y el foco.  ¿El interruptor del código de destellos permanece cerrado más de 16 s?</translation></message>
    <message><source>Check speedometer calibration and/or tire size.</source><translation>Compruebe la calibración del velocímetro y/o el tamaño de los neumáticos.</translation></message>
    <message><source>One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are not connected.  Check the wiring.</source><translation>Uno de los cables CAN_H/CAN_L del enlace de datos SAE J1939, o ambos, no están conectados.  Compruebe el cableado.</translation></message>
    <message><source>One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are shorted to ground.  Check the wiring.</source><translation>Uno de los cables CAN_H/CAN_L del enlace de datos SAE J1939, o ambos, están en cortocircuito a tierra.  Compruebe el cableado.</translation></message>
    <message><source>Not receiving the engine data message or one of the other ECUs is sending messages incorrectly.  Check the engine and transmission ECU's.</source><translation>No se recibe el mensaje de datos del motor, u otra ECU envía mensajes incorrectos.  Compruebe las ECU del motor y de la transmisión.</translation></message>
    <message><source>If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>The J1922 A or B line was detected open.  Check wiring.</source><translation>Línea J1922 A o B abierta.  Compruebe el cableado.</translation></message>
    <message><source>The J1922 A or B line was detected shorted to ground.  Check wiring.</source><translation>Línea J1922 A o B en cortocircuito a tierra.  Compruebe el cableado.</translation></message>
    <message><source>The J1922 Bus is too busy - ABS cannot access it.  Check other ECUs.</source><translation>El bus J1922 está demasiado ocupado - el ABS no puede acceder a él.  Compruebe las demás ECU.</translation></message>
    <message><source>Supply voltage too high for more than 5 seconds.  Check alternator and battery.</source><translation>Voltaje de alimentación demasiado alto durante más de 5 segundos.  Compruebe el alternador y la batería.</translation></message>
    <message><source>ATC valve detected without engine datalink.  Must have SAE J1922 or J1939 for ATC operation.</source><translation>Se detectó la válvula ATC sin enlace de datos del motor.  El ATC necesita SAE J1922 o J1939 para funcionar.</translation></message>
    <message><source>Wrong ECU for parts on this truck.</source><translation>Esta ECU no corresponde a las piezas de este camión.</translation></message>
    <message><source>Check that the wheel parameter is correct.  Check that the number of valves and sensors is correctly identified.  Check that the parameter that disables the EBL is not set.</source><translation>Compruebe que el parámetro de rueda sea correcto.  Compruebe que el número de válvulas y sensores se haya reconocido bien.  Compruebe que el parámetro que desactiva el EBL no esté activado.</translation></message>
    <message><source>Check parameter setting.  Was a diagnostic device disconnected during active diagnosis?</source><translation>Compruebe el ajuste de los parámetros.  ¿Se desconectó un equipo de diagnóstico durante un diagnóstico activo?</translation></message>
    <message><source>Turn ignition off and then back on. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Apague y vuelva a encender el contacto. Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>No modulator valves detected.  Fault not memorized.  Normal for EOL testing of single cabin.</source><translation>No se detectó ninguna válvula moduladora.  Falla no memorizada.  Normal en la prueba de fin de línea de una cabina sola.</translation></message>
    <message><source>Check air gaps.  One axle was much faster than the other.</source><translation>Compruebe los entrehierros.  Un eje giraba mucho más rápido que el otro.</translation></message>
    <message><source>Control via modulator was too long.  After a delay, time function is normal.</source><translation>El control por la válvula moduladora duró demasiado.  Tras una espera, el funcionamiento vuelve a ser normal.</translation></message>
    <message><source>Retarder output pin is not connected to a load.  Load was once detected or SAE engine message is missing, but was once received.</source><translation>El pin de salida del retardador no está conectado a ninguna carga.  Ya se había detectado una carga, o falta el mensaje SAE del motor, que ya se había recibido.</translation></message>
    <message><source>Retarder message is incorrect and may cause instability.  Check retarder and its wiring.</source><translation>El mensaje del retardador es incorrecto y puede causar inestabilidad.  Compruebe el retardador y su cableado.</translation></message>
    <message><source>Ensure ECU is mounted level.  Check parameter settings.  If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Asegúrese de que la ECU esté montada en posición horizontal.  Compruebe el ajuste de los parámetros.  Si la falla se repite, llame al servicio al cliente de Halvane DURNO para obtener asistencia técnica y un número de autorización de devolución.</translation></message>
    <message><source>Check wire, connectors and sensor/switch.</source><translation>Compruebe el cable, los conectores y el sensor/interruptor.</translation></message>
    <message><source>Check wire, connectors and sensor/switch.  Check if parameter setting matches ECU.</source><translation>Compruebe el cable, los conectores y el sensor/interruptor.  Compruebe si el ajuste de los parámetros corresponde a la ECU.</translation></message>
    <message><source>Check the Brake Light Switch (installation, wire, connector).  Only relevant for ABS systems without Pressure Sensor installed and with BLS over CAN bus.</source><translation>Compruebe el interruptor de freno (montaje, cable, conector).  Solo para sistemas ABS sin sensor de presión y con interruptor de freno (BLS) por bus CAN.</translation></message>
    <message><source>The monitored pressure supply circuit level is low compared to a pressure level threshold.  The pressure protection valve is active.  Check pressure circuit line, possibly open.</source><translation>La presión del circuito de alimentación vigilado está por debajo del umbral.  La válvula de protección está activa.  Compruebe la línea del circuito de presión, posiblemente abierta.</translation></message>
    <message><source>The ESC offset is out of tolerance.  Check the installation of the ESC module.</source><translation>La desviación del ESC está fuera de tolerancia.  Compruebe el montaje del módulo ESC.</translation></message>
    <message><source>Replace the Steering Angle Sensor and run through the ESC initialization process again.</source><translation>Reemplace el sensor de ángulo de dirección y repita la inicialización del ESC.</translation></message>
    <message><source>Check that the number of valves and sensors is correctly identified.</source><translation>Compruebe que el número de válvulas y sensores se haya reconocido bien.</translation></message>
    <message><source>Check the ESC specific parameter settings of the ABS ECU.</source><translation>Compruebe el ajuste de los parámetros ESC de la ECU del ABS.</translation></message>
    <message><source>Check the mounting of the ESC module and the SAS.  Check the parameter setting.</source><translation>Compruebe el montaje del módulo ESC y del SAS.  Compruebe el ajuste de los parámetros.</translation></message>
    <message><source>Check the mounting.  Repeat ECU initialization process.  Check the parameter setting.</source><translation>Compruebe el montaje.  Repita la inicialización de la ECU.  Compruebe el ajuste de los parámetros.</translation></message>
    <message><source>Follow SAS calibration process again.</source><translation>Repita la calibración del SAS.</translation></message>
    <message><source>Check installation of SAS and steering.</source><translation>Compruebe el montaje del SAS y de la dirección.</translation></message>
    <message><source>Check external ECU or its wires.</source><translation>Compruebe la ECU externa o sus cables.</translation></message>
    <message><source>Check installation of tag axle and steering axle sensor.  Set parameter (i.e. type of tag axle, type of steering angle sensing, or locking speed) if necessary.</source><translation>Compruebe el montaje del eje de arrastre y del sensor del eje direccional.  Ajuste el parámetro si es necesario (tipo de eje de arrastre, tipo de medición del ángulo de dirección o velocidad de bloqueo).</translation></message>
    <message><source>Diagonal 1</source><translation>Diagonal 1</translation></message>
    <message><source>Diagonal 2</source><translation>Diagonal 2</translation></message>
</context>
</TS>
