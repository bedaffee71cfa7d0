<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Hydraulic ABS</source><translation>ABS hidráulico Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Hydraulic ABS</source><translation>Diagnóstico por PC del ABS hidráulico Halvane DURNO</translation></message>
    <message><source>     and the DURNO Hydraulic ABS ECU.</source><translation>     y la ECU del ABS hidráulico DURNO.</translation></message>
    <message><source>The attached unit is not a Hydraulic ECU.  Please use the proper software to diagnose the ECU.</source><translation>La unidad conectada no es una ECU hidráulica.  Utilice el software adecuado para diagnosticar la ECU.</translation></message>
    <message><source>Attached Unit Is Not A Hydraulic ECU</source><translation>La unidad conectada no es una ECU hidráulica</translation></message>
    <message><source>Unknown</source><translation>Desconocido</translation></message>
    <message><source>Controller Information</source><translation>Información de los controladores</translation></message>
    <message><source>Version #</source><translation>N.º de versión</translation></message>
    <message><source>Project #</source><translation>N.º de proyecto</translation></message>
    <message><source>Channel</source><translation>Canal</translation></message>
    <message><source>Safety</source><translation>Seguridad</translation></message>
    <message><source>Front Left</source><translation>Delantero izquierdo</translation></message>
    <message><source>Front Right</source><translation>Delantero derecho</translation></message>
    <message><source>Double click in this frame to view the faults.</source><translation>Haga doble clic en este marco para ver las fallas.</translation></message>
    <message><source>&amp;Actuate Outputs</source><translation>&amp;Accionar salidas</translation></message>
    <message><source>&amp;Send Hex Command</source><translation>Enviar comando &amp;hexadecimal</translation></message>
    <message><source>&amp;Utilization</source><translation>&amp;Carga del bus</translation></message>
    <message><source>Miscellaneous Output Activation Menu</source><translation>Activación de salidas diversas</translation></message>
    <message><source>End of &amp;Line</source><translation>Fin de &amp;línea</translation></message>
    <!-- Valves and outputs -->
    <message><source>Pump</source><translation>Bomba</translation></message>
    <message><source>Select Pump</source><translation>Elegir la bomba</translation></message>
    <message><source>Pump Relay</source><translation>Relé de la bomba</translation></message>
    <message><source>Select Pump Relay</source><translation>Elegir el relé de la bomba</translation></message>
    <message><source>Retarder Output</source><translation>Salida del retardador</translation></message>
    <message><source>Select Retarder On</source><translation>Elegir la activación del retardador</translation></message>
    <message><source>Select Retarder Off</source><translation>Elegir la desactivación del retardador</translation></message>
    <message><source>ABS Lamp On</source><translation>Luz del ABS encendida</translation></message>
    <message><source>Select ABS Lamp On</source><translation>Elegir el encendido de la luz del ABS</translation></message>
    <message><source>ABS Lamp Off</source><translation>Luz del ABS apagada</translation></message>
    <message><source>Select ABS Lamp Off</source><translation>Elegir el apagado de la luz del ABS</translation></message>
    <message><source>Valve Relay Off</source><translation>Relé de válvulas desactivado</translation></message>
    <message><source>Front Right Inlet</source><translation>Entrada delantera derecha</translation></message>
    <message><source>Select RF Inlet Valve</source><translation>Elegir la válvula de entrada delantera derecha</translation></message>
    <message><source>Front Right Inlet Valve</source><translation>Válvula de entrada delantera derecha</translation></message>
    <message><source>Front Right Outlet </source><translation>Salida delantera derecha</translation></message>
    <message><source>Select RF Outlet Valve</source><translation>Elegir la válvula de salida delantera derecha</translation></message>
    <message><source>Front Right Outlet Valve</source><translation>Válvula de salida delantera derecha</translation></message>
    <message><source>Front Left Inlet</source><translation>Entrada delantera izquierda</translation></message>
    <message><source>Select LF Inlet Valve</source><translation>Elegir la válvula de entrada delantera izquierda</translation></message>
    <message><source>Front Left Inlet Valve</source><translation>Válvula de entrada delantera izquierda</translation></message>
    <message><source>Front Left Outlet</source><translation>Salida delantera izquierda</translation></message>
    <message><source>Select LF Outlet Valve</source><translation>Elegir la válvula de salida delantera izquierda</translation></message>
    <message><source>Front Left Outlet Valve</source><translation>Válvula de salida delantera izquierda</translation></message>
    <message><source>Rear Right Inlet</source><translation>Entrada trasera derecha</translation></message>
    <message><source>Select RR Inlet Valve</source><translation>Elegir la válvula de entrada trasera derecha</translation></message>
    <message><source>Rear Right Inlet Valve</source><translation>Válvula de entrada trasera derecha</translation></message>
    <message><source>Rear Right Outlet</source><translation>Salida trasera derecha</translation></message>
    <message><source>Select RR Outlet Valve</source><translation>Elegir la válvula de salida trasera derecha</translation></message>
    <message><source>Rear Right Outlet Valve</source><translation>Válvula de salida trasera derecha</translation></message>
    <message><source>Rear Left Inlet</source><translation>Entrada trasera izquierda</translation></message>
    <message><source>Select LR Inlet Valve</source><translation>Elegir la válvula de entrada trasera izquierda</translation></message>
    <message><source>Rear Left Inlet Valve</source><translation>Válvula de entrada trasera izquierda</translation></message>
    <message><source>Rear Left Outlet</source><translation>Salida trasera izquierda</translation></message>
    <message><source>Select LR Outlet Valve</source><translation>Elegir la válvula de salida trasera izquierda</translation></message>
    <message><source>Rear Left Outlet Valve</source><translation>Válvula de salida trasera izquierda</translation></message>
    <!-- Bleeding -->
    <message><source>Hydraulic Bleed Procedure</source><translation>Purga del circuito hidráulico</translation></message>
    <message><source>Axle To Bleed</source><translation>Eje que se purgará</translation></message>
    <message><source>Bleed Procedure</source><translation>Procedimiento de purga</translation></message>
    <message><source>Turn engine off and ignition on.</source><translation>Apague el motor y conecte el encendido.</translation></message>
    <message><source>Push on brake pedal with maximum force and hold. </source><translation>Pise el pedal de freno con la máxima fuerza y manténgalo pisado. </translation></message>
    <message><source>Press OK when ready</source><translation>Pulse Aceptar cuando esté listo</translation></message>
    <message><source>Release Brake</source><translation>Soltar el freno</translation></message>
    <message><source>Release brake and hit OK when ready</source><translation>Suelte el freno y pulse Aceptar cuando esté listo</translation></message>
    <message><source>Bleeding front axle </source><translation>Purgando el eje delantero </translation></message>
    <message><source>Bleeding rear axle </source><translation>Purgando el eje trasero </translation></message>
    <message><source>Activating Pump...</source><translation>Activando la bomba...</translation></message>
    <message><source>The ECU has not confirmed the stop. Valves or pump may still be active.</source><translation>La ECU no ha confirmado la parada. Es posible que las válvulas o la bomba sigan activas.</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO ZORL Fault Report</source><translation>Informe de fallas ZORL Halvane DURNO</translation></message>
    <message><source>ECU Type Unknown</source><translation>Tipo de ECU desconocido</translation></message>
    <message><source>No help manual currently exists for this ZORL configuration.</source><translation>No existe un manual para esta configuración ZORL.</translation></message>
    <message><source>Left Front Sensor - Incorrect data</source><translation>Sensor delantero izquierdo - Datos incorrectos</translation></message>
    <message><source>Left Front Sensor - Tire mismatch</source><translation>Sensor delantero izquierdo - Neumáticos desiguales</translation></message>
    <message><source>Right Front Sensor - Incorrect data</source><translation>Sensor delantero derecho - Datos incorrectos</translation></message>
    <message><source>Right Front Sensor - Tire mismatch</source><translation>Sensor delantero derecho - Neumáticos desiguales</translation></message>
    <message><source>Left Rear Sensor - Incorrect data</source><translation>Sensor trasero izquierdo - Datos incorrectos</translation></message>
    <message><source>Left Rear Sensor - Tire mismatch</source><translation>Sensor trasero izquierdo - Neumáticos desiguales</translation></message>
    <message><source>Right Rear Sensor - Incorrect data</source><translation>Sensor trasero derecho - Datos incorrectos</translation></message>
    <message><source>Right Rear Sensor - Tire mismatch</source><translation>Sensor trasero derecho - Neumáticos desiguales</translation></message>
    <message><source>Supply Voltage - Voltage too high</source><translation>Voltaje de alimentación - Voltaje demasiado alto</translation></message>
    <message><source>Supply Voltage - Voltage too low</source><translation>Voltaje de alimentación - Voltaje demasiado bajo</translation></message>
    <message><source>Pump Motor Relay - Shorted to 12V</source><translation>Relé del motor de la bomba - Cortocircuito a 12 V</translation></message>
    <message><source>Pump Motor Relay - Open</source><translation>Relé del motor de la bomba - Circuito abierto</translation></message>
    <message><source>Pump Motor Relay - Shorted to Gnd</source><translation>Relé del motor de la bomba - Cortocircuito a tierra</translation></message>
    <message><source>Pump Motor Relay - Motor always on</source><translation>Relé del motor de la bomba - Motor siempre en marcha</translation></message>
    <message><source>Front Left Inlet Valve - Short to 12V</source><translation>Válvula de entrada delantera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Front Left Inlet Valve - Open</source><translation>Válvula de entrada delantera izquierda - Circuito abierto</translation></message>
    <message><source>Front Left Inlet Valve - Short to Gnd</source><translation>Válvula de entrada delantera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Front Right Inlet Valve - Short to 12V</source><translation>Válvula de entrada delantera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Front Right Inlet Valve - Open</source><translation>Válvula de entrada delantera derecha - Circuito abierto</translation></message>
    <message><source>Front Right Inlet Valve - Short to Gnd</source><translation>Válvula de entrada delantera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Rear Left Inlet Valve - Shorted to 12V</source><translation>Válvula de entrada trasera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Rear Left Inlet Valve - Open</source><translation>Válvula de entrada trasera izquierda - Circuito abierto</translation></message>
    <message><source>Rear Left Inlet Valve - Shorted to Gnd</source><translation>Válvula de entrada trasera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Rear Right Inlet Valve - Short to 12V</source><translation>Válvula de entrada trasera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Rear Right Inlet Valve - Open</source><translation>Válvula de entrada trasera derecha - Circuito abierto</translation></message>
    <message><source>Rear Right Inlet Valve - Short to Gnd</source><translation>Válvula de entrada trasera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Front Left Outlet Valve - Short to 12V</source><translation>Válvula de salida delantera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Front Left Outlet Valve - Open</source><translation>Válvula de salida delantera izquierda - Circuito abierto</translation></message>
    <message><source>Front Left Outlet Valve - Short to Gnd</source><translation>Válvula de salida delantera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Front Rt Outlet Valve - Short to 12V</source><translation>Válvula de salida delantera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Front Right Outlet Valve - Open</source><translation>Válvula de salida delantera derecha - Circuito abierto</translation></message>
    <message><source>Front Rt Outlet Valve - Short to Gnd</source><translation>Válvula de salida delantera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Rear Left Outlet Valve - Short to 12V</source><translation>Válvula de salida trasera izquierda - Cortocircuito a 12 V</translation></message>
    <message><source>Rear Left Outlet Valve - Open</source><translation>Válvula de salida trasera izquierda - Circuito abierto</translation></message>
    <message><source>Rear Left Outlet Valve - Short to Gnd</source><translation>Válvula de salida trasera izquierda - Cortocircuito a tierra</translation></message>
    <message><source>Rear Right Outlet Valve - Short to 12V</source><translation>Válvula de salida trasera derecha - Cortocircuito a 12 V</translation></message>
    <message><source>Rear Right Outlet Valve - Open</source><translation>Válvula de salida trasera derecha - Circuito abierto</translation></message>
    <message><source>Rear Right Outlet Valve - Short to Gnd</source><translation>Válvula de salida trasera derecha - Cortocircuito a tierra</translation></message>
    <message><source>Hydraulic Pump Motor Failure 1</source><translation>Falla 1 del motor de la bomba hidráulica</translation></message>
    <message><source>Hydraulic Pump Motor Failure 2</source><translation>Falla 2 del motor de la bomba hidráulica</translation></message>
    <message><source>Hydraulic Pump Motor Failure 3</source><translation>Falla 3 del motor de la bomba hidráulica</translation></message>
    <message><source>Power Supply - High voltage</source><translation>Alimentación - Voltaje alto</translation></message>
    <message><source>Power Supply - Low voltage</source><translation>Alimentación - Voltaje bajo</translation></message>
    <message><source>Ground reference missing</source><translation>Falta la referencia de tierra</translation></message>
    <message><source>Checksum Error - Tire parameter incorrect</source><translation>Error de suma de verificación - Parámetro de neumático incorrecto</translation></message>
    <message><source>Internal ECU Failure</source><translation>Falla interna de la ECU</translation></message>
    <!-- Repairs -->
    <message><source>Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push wheel sensor all the way to the tooth wheel.  Check sensor wiring and connectors for intermittent contact.</source><translation>La amplitud de la señal del sensor de rueda es demasiado baja.  Revise el juego del rodamiento y el alabeo de la rueda dentada.  Si es necesario, empuje el sensor hasta la rueda dentada.  Revise si el cableado y los conectores del sensor tienen un contacto intermitente.</translation></message>
    <message><source>Sensor measurement not correct.  Check the sensor wiring for broken wire, short to power, or short to ground.  Replace sensor if necessary.</source><translation>La medición del sensor no es correcta.  Revise si el cableado del sensor tiene un cable roto o un cortocircuito a positivo o a tierra.  Reemplace el sensor si es necesario.</translation></message>
    <message><source>Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the way to the tooth wheel.</source><translation>Pérdida temporal de la señal de velocidad de la rueda.  Revise si el cableado del sensor tiene un contacto intermitente.  Empuje el sensor hasta la rueda dentada.</translation></message>
    <message><source>Tire size and/or tooth wheel doesn't match.  All tooth wheels must have the same number of teeth.  Front and rear tire sizes must be within 14%.  Change the wrong tire and clear the fault memory.</source><translation>El tamaño del neumático y/o la rueda dentada no coincide.  Todas las ruedas dentadas deben tener el mismo número de dientes.  Los tamaños de los neumáticos delanteros y traseros no deben diferir más del 14 %.  Cambie el neumático incorrecto y borre la memoria de fallas.</translation></message>
    <message><source>The component output is shorted to battery supply.  Check the wiring.</source><translation>La salida del componente tiene un cortocircuito al positivo de la batería.  Revise el cableado.</translation></message>
    <message><source>The component output is not connected to a load. Check the wiring.</source><translation>La salida del componente no está conectada a una carga. Revise el cableado.</translation></message>
    <message><source>The component output is shorted to ground.  Check the wiring.</source><translation>La salida del componente tiene un cortocircuito a tierra.  Revise el cableado.</translation></message>
    <message><source>The ECU detects no load at the ABS lamp pin.  Check the wiring and the bulb.</source><translation>La ECU no detecta carga en el terminal de la luz del ABS.  Revise el cableado y la bombilla.</translation></message>
    <message><source>Check the pump relay and the wiring.</source><translation>Revise el relé de la bomba y el cableado.</translation></message>
    <message><source>Check the hydraulic pump and the pump wiring.</source><translation>Revise la bomba hidráulica y su cableado.</translation></message>
    <message><source>Supply voltage is too high. Check the alternator and battery. Check for faulty valve relay or wiring.</source><translation>El voltaje de alimentación es demasiado alto. Revise el alternador y la batería. Revise si el relé de válvulas o el cableado están defectuosos.</translation></message>
    <message><source>Supply voltage is too low. Check the supply wire and fuse. Check for faulty valve relay or wiring.</source><translation>El voltaje de alimentación es demasiado bajo. Revise el cable de alimentación y el fusible. Revise si el relé de válvulas o el cableado están defectuosos.</translation></message>
    <message><source>Power supply ground connection wire is broken or shorted to plus. Check wiring.</source><translation>El cable de tierra de la alimentación está roto o en cortocircuito a positivo. Revise el cableado.</translation></message>
    <message><source>Correct the tire parameter setting in the EEPROM.</source><translation>Corrija el parámetro de neumático en la EEPROM.</translation></message>
    <message><source>Clear the fault and cycle the ignition.  If fault repeats, call Halvane DURNO customer support.</source><translation>Borre la falla, desconecte y vuelva a conectar el encendido.  Si la falla se repite, llame al servicio al cliente de Halvane DURNO.</translation></message>
    <message><source>Check the supply wire and the fuse.</source><translation>Revise el cable de alimentación y el fusible.</translation></message>
</context>
</TS>
