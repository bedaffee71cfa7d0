<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>Stop</source><translation>Detener</translation></message>
    <message><source>St&amp;art</source><translation>&amp;Iniciar</translation></message>
    <!-- Main window -->
    <message><source>&amp;Restart</source><translation>&amp;Reiniciar</translation></message>
    <message><source>&amp;Relay</source><translation>R&amp;elé</translation></message>
    <message><source>&amp;Disable ATC</source><translation>De&amp;sactivar el ATC</translation></message>
    <message><source>Enable &amp;ATC</source><translation>Ac&amp;tivar el ATC</translation></message>
    <message><source>&amp;Bus Monitor</source><translation>Monitor del &amp;bus</translation></message>
    <message><source>Sa&amp;ve EEPROM Data</source><translation>&amp;Guardar los datos de la EEPROM</translation></message>
    <message><source>&amp;Save EEPROM Data</source><translation>&amp;Guardar los datos de la EEPROM</translation></message>
    <message><source>ABS &amp;Help</source><translation>Ayuda A&amp;BS</translation></message>
    <message><source>Enable ATC</source><translation>Activar el ATC</translation></message>
    <message><source>Disable ATC</source><translation>Desactivar el ATC</translation></message>
    <message><source>ABS Help</source><translation>Ayuda ABS</translation></message>
    <message><source>Data Link</source><translation>Enlace de datos</translation></message>
    <message><source>Stored</source><translation>En memoria</translation></message>
    <message><source>Wheel Sensor</source><translation>Sensor de rueda</translation></message>
    <message><source>Position of 3rd axle could vary depending on configuration.</source><translation>La posición del 3.er eje puede variar según la configuración.</translation></message>
    <message><source>Errors of the link to the ECU</source><translation>Errores de la conexión con la ECU</translation></message>
    <message><source>Off</source><translation>Apagado</translation></message>
    <message><source>On</source><translation>Encendido</translation></message>
    <message><source>Active</source><translation>Activo</translation></message>
    <message><source>Not Active</source><translation>Inactivo</translation></message>
    <message><source>Cab (12V)</source><translation>Cabina (12V)</translation></message>
    <message><source>Frame (12V)</source><translation>Chasis (12V)</translation></message>
    <message><source>Cab (24V)</source><translation>Cabina (24V)</translation></message>
    <message><source>Frame (24V)</source><translation>Chasis (24V)</translation></message>
    <message><source>Basic (12V)</source><translation>Básica (12V)</translation></message>
    <message><source>Basic (24V)</source><translation>Básica (24V)</translation></message>
    <!-- Connection -->
    <message><source>Successful connection was attained but has since been lost.</source><translation>La conexión se estableció, pero se perdió.</translation></message>
    <message><source>Please check connection between the PC and ECU.</source><translation>Compruebe la conexión entre la computadora y la ECU.</translation></message>
    <message><source>Check Cable Connection &amp; Restart ECU!</source><translation>¡Compruebe el cable y reinicie la ECU!</translation></message>
    <message><source>LOST A MESSAGE!!!</source><translation>¡¡¡SE PERDIÓ UN MENSAJE!!!</translation></message>
    <message><source>Error:  </source><translation>Error:  </translation></message>
    <message><source>RP1210A Error: </source><translation>Error RP1210A: </translation></message>
    <message><source>ERROR: Unable to connect to the device</source><translation>ERROR: No es posible conectarse al dispositivo</translation></message>
    <message><source>No vehicle adapter is chosen. Please choose one in the main program.</source><translation>No se eligió ningún adaptador. Elija uno en el programa principal.</translation></message>
    <message><source>The protocol J1939 is chosen. Choose J1708 under Device Settings in the main program.</source><translation>Está elegido el protocolo J1939. Elija J1708 en los Ajustes del dispositivo del programa principal.</translation></message>
    <message><source>No communications between the vehicle and PC detected.&#13;&#13;
Please check your connection.</source><translation>No hay comunicación entre el vehículo y la computadora.  Compruebe la conexión.</translation></message>
    <message><source>The error number does not have a corresponding description.</source><translation>Este número de error no tiene descripción.</translation></message>
    <message><source>Help Not Available At This Time</source><translation>La ayuda no está disponible por el momento.</translation></message>
    <message><source>Critical Error!!</source><translation>¡¡Error crítico!!</translation></message>
    <message><source>The suspension may still be moving.</source><translation>Es posible que la suspensión siga en movimiento.</translation></message>
    <message><source>The ECU's broadcasts may still be switched off. Turn the ignition off and on again.</source><translation>Es posible que la difusión de la ECU siga desactivada. Quite el contacto y vuelva a darlo.</translation></message>
    <message><source>The link to the ECU was lost, and the same ECU is not known to be connected now. Nothing has been saved or printed.</source><translation>Se perdió el enlace con la ECU y no consta que esté conectada la misma ECU. No se ha guardado ni impreso nada.</translation></message>
    <message><source>Password Failed</source><translation>Contraseña rechazada</translation></message>
    <message><source>Learned components reset OK</source><translation>Componentes memorizados borrados</translation></message>
    <message><source>Unable to reset learned components</source><translation>No se pudieron borrar los componentes memorizados</translation></message>
    <!-- Fault window and reports -->
    <message><source>Fault Information</source><translation>Información de fallas</translation></message>
    <message><source>Num</source><translation>N.º</translation></message>
    <message><source>Fault Name</source><translation>Falla</translation></message>
    <message><source>Type</source><translation>Tipo</translation></message>
    <message><source>Times</source><translation>Veces</translation></message>
    <message><source>ACTIVE</source><translation>ACTIVO</translation></message>
    <message><source>Inactive</source><translation>Inactivo</translation></message>
    <message><source>&amp;Clear Faults</source><translation>&amp;Borrar las fallas</translation></message>
    <message><source>Faults:</source><translation>Fallas:</translation></message>
    <message><source>Repair Instructions:</source><translation>Instrucciones de reparación:</translation></message>
    <message><source>Repair instruction not available for the current fault.</source><translation>No hay instrucciones de reparación para esta falla.</translation></message>
    <message><source>Opens the repair documents (Ctrl+Enter)</source><translation>Abre los documentos de reparación (Ctrl+Intro)</translation></message>
    <message><source>An error occurred clearing the faults:  </source><translation>No se pudieron borrar las fallas.</translation></message>
    <message><source>The ECU has not confirmed it.</source><translation>La ECU no lo ha confirmado.</translation></message>
    <message><source>No ECU that this program knows is connected.</source><translation>No está conectada ninguna ECU que este programa conozca.</translation></message>
    <message><source>Reading the faults...</source><translation>Leyendo las fallas...</translation></message>
    <message><source>The faults could not be read.</source><translation>No se pudieron leer las fallas.</translation></message>
    <message><source>The description is not available</source><translation>Descripción no disponible</translation></message>
    <message><source>Halvane DURNO ABS Fault Report</source><translation>Informe de fallas ABS Halvane DURNO</translation></message>
    <message><source>Successfully sent the fault information to the printer.</source><translation>Las fallas se enviaron a la impresora.</translation></message>
    <message><source>An error occurred printing the faults:  </source><translation>No se pudieron imprimir las fallas.</translation></message>
    <message><source>The printer has not taken it, or the PDF file could not be written.</source><translation>La impresora no lo ha aceptado o no se pudo escribir el archivo PDF.</translation></message>
    <message><source>An error occurred while saving</source><translation>No se pudo guardar</translation></message>
    <message><source>No Existing Faults</source><translation>Sin fallas</translation></message>
    <message><source>No Faults To Print</source><translation>No hay fallas para imprimir</translation></message>
    <message><source>Fault</source><translation>Falla</translation></message>
    <message><source>Fault #</source><translation>Falla #</translation></message>
    <message><source>Count</source><translation>Veces</translation></message>
    <message><source>Date:</source><translation>Fecha:</translation></message>
    <message><source>Time:</source><translation>Hora:</translation></message>
    <message><source>Page:</source><translation>Página:</translation></message>
    <message><source>VIN  : </source><translation>VIN   : </translation></message>
    <message><source>Date : </source><translation>Fecha : </translation></message>
    <message><source>Time : </source><translation>Hora  : </translation></message>
    <!-- Bus monitor -->
    <message><source>Bus Monitor</source><translation>Monitor del bus</translation></message>
    <message><source>Bus Monitor:</source><translation>Monitor del bus:</translation></message>
    <message><source>&amp;Options</source><translation>&amp;Opciones</translation></message>
    <message><source>Options</source><translation>Opciones</translation></message>
    <message><source>St&amp;art Record</source><translation>&amp;Iniciar grabación</translation></message>
    <message><source>St&amp;op Record</source><translation>&amp;Detener grabación</translation></message>
    <message><source>The recording could not be started.</source><translation>No se pudo iniciar la grabación.</translation></message>
    <message><source>Display Options</source><translation>Opciones de visualización</translation></message>
    <message><source>Idle Time</source><translation>Tiempo de reposo</translation></message>
    <message><source>Time Stamp</source><translation>Marca de tiempo</translation></message>
    <message><source>Data Log File Information</source><translation>Archivo de registro</translation></message>
    <message><source>Save &amp;As...</source><translation>Guardar &amp;como...</translation></message>
    <message><source>Comments to be stored at the beginning of the file:</source><translation>Comentarios para el comienzo del archivo:</translation></message>
    <message><source>Data Recorder</source><translation>Registrador</translation></message>
    <message><source>Set Display Options for the Monitor</source><translation>Ajustar la visualización del monitor</translation></message>
    <message><source>Set Options for Data Recorder</source><translation>Ajustar el registrador</translation></message>
    <message><source>Apply</source><translation>Aplicar</translation></message>
    <!-- Wheel speed graph -->
    <message><source>Wheel Speed Bar Graph</source><translation>Gráfico de velocidad de las ruedas</translation></message>
    <message><source>Display wheel speed in RPM</source><translation>Mostrar la velocidad de las ruedas en RPM</translation></message>
    <message><source>Display wheel speed in MPH</source><translation>Mostrar la velocidad de las ruedas en MPH</translation></message>
    <message><source>Graphic display of wheel speed</source><translation>Gráfico de la velocidad de las ruedas</translation></message>
    <message><source>Modify display and alarm parameters</source><translation>Modificar la visualización y las alarmas</translation></message>
    <message><source>FL</source><translation>DI</translation></message>
    <message><source>FR</source><translation>DD</translation></message>
    <message><source>RL</source><translation>TI</translation></message>
    <message><source>RR</source><translation>TD</translation></message>
    <message><source>3L</source><translation>3I</translation></message>
    <message><source>3R</source><translation>3D</translation></message>
    <message><source>Look</source><translation>Aspecto</translation></message>
    <message><source>Set Options for Appearence</source><translation>Ajustar el aspecto</translation></message>
    <message><source>Scale</source><translation>Escala</translation></message>
    <message><source>From</source><translation>Desde</translation></message>
    <message><source>To</source><translation>Hasta</translation></message>
    <message><source>Alarms</source><translation>Alarmas</translation></message>
    <message><source>Set Preferences for Alarms</source><translation>Ajustar las alarmas</translation></message>
    <message><source>Enable Alarm Messages</source><translation>Activar los mensajes de alarma</translation></message>
    <message><source>Enable Alarm Marks</source><translation>Activar las marcas de alarma</translation></message>
    <message><source>Message</source><translation>Mensaje</translation></message>
    <message><source>High Alarm</source><translation>Alarma alta</translation></message>
    <message><source>Low Alarm</source><translation>Alarma baja</translation></message>
    <message><source>Setpoint</source><translation>Valor de consigna</translation></message>
    <message><source>The minimum scale value can not be greater than or equal %0:s to the maximum scale value. Reverting back to the previous values.</source><translation>El mínimo de la escala debe ser menor %0:s que el máximo. Se restablecen los valores anteriores.</translation></message>
    <!-- Component tests -->
    <message><source>&amp;Send</source><translation>&amp;Enviar</translation></message>
    <message><source>Sto&amp;p</source><translation>&amp;Detener</translation></message>
    <message><source>Close form</source><translation>Cerrar la ventana</translation></message>
    <message><source>Complete</source><translation>Terminado</translation></message>
    <message><source>Valve Activation </source><translation>Activación de válvulas</translation></message>
    <message><source>Valve Selection</source><translation>Selección de la válvula</translation></message>
    <message><source>Select valve to activate</source><translation>Elija la válvula que desea activar</translation></message>
    <message><source>Status of valve activation</source><translation>Estado de la activación</translation></message>
    <message><source>Activate selected valve</source><translation>Activar la válvula elegida</translation></message>
    <message><source>Cannot activate valves when vehicle is moving.</source><translation>No se pueden activar las válvulas con el vehículo en movimiento.</translation></message>
    <message><source>Cannot activate valves: the vehicle's speed could not be read.</source><translation>No se pueden activar las válvulas: no se pudo leer la velocidad del vehículo.</translation></message>
    <message><source>Road Speed Error</source><translation>Error de velocidad del vehículo</translation></message>
    <message><source>Activate Relay</source><translation>Activar el relé</translation></message>
    <message><source>Relay</source><translation>Relé</translation></message>
    <message><source>Turn Retarder Relay On</source><translation>Activar el relé del retardador</translation></message>
    <message><source>Turn Retarder Relay Off</source><translation>Desactivar el relé del retardador</translation></message>
    <message><source>Turn retarder relay on/off</source><translation>Activar/desactivar el relé del retardador</translation></message>
    <message><source>Retarder relay on/off indicator</source><translation>Indicador del relé del retardador</translation></message>
    <message><source>Select Destination</source><translation>Elegir el destino</translation></message>
    <message><source>Retarder</source><translation>Retardador</translation></message>
    <message><source>Select engine data link</source><translation>Elegir el enlace de datos del motor</translation></message>
    <message><source>Select retarder data link</source><translation>Elegir el enlace de datos del retardador</translation></message>
    <message><source>Send datalink command</source><translation>Enviar el comando por el enlace de datos</translation></message>
    <message><source>Stop sending data link command</source><translation>Dejar de enviar el comando</translation></message>
    <message><source>Change Not Complete</source><translation>Cambio incompleto</translation></message>
    <message><source>The ECU that answers now is another one.</source><translation>La ECU que responde ahora es otra.</translation></message>
    <message><source>The link was lost, and the change is not complete.
Connect the same ECU again and switch it on: it then gets its old parameters back.</source><translation>Se perdió el enlace y el cambio está incompleto.
Vuelva a conectar la misma ECU y enciéndala: recuperará sus parámetros anteriores.</translation></message>
    <message><source>Give Up</source><translation>Abandonar</translation></message>
    <message><source>The change is not complete: the ECU may be left with wrong parameters.
Give up anyway?</source><translation>El cambio está incompleto: la ECU puede quedar con parámetros erróneos.
¿Abandonar de todos modos?</translation></message>
    <message><source>The ECU password failed.</source><translation>La contraseña de la ECU fue rechazada.</translation></message>
    <message><source>Error Updating Parameters</source><translation>Error al actualizar los parámetros</translation></message>
    <message><source>Unable to read the ECU parameters.</source><translation>No se pueden leer los parámetros de la ECU.</translation></message>
    <message><source>Read Error</source><translation>Error de lectura</translation></message>
    <message><source>Unable to validate the ECU parameters.  Please try again.</source><translation>No se pueden validar los parámetros de la ECU.  Inténtelo de nuevo.</translation></message>
    <message><source>Validation Error</source><translation>Error de validación</translation></message>
    <message><source>The old parameters could not be restored.</source><translation>No se pudieron restablecer los parámetros anteriores.</translation></message>
    <message><source>Activating</source><translation>Activando</translation></message>
    <message><source>Search For Help On...</source><translation>Buscar en la ayuda...</translation></message>
    <message><source>Start Datalog Only</source><translation>Iniciar solo el registro</translation></message>
    <message><source>Stop Datalog Only</source><translation>Detener solo el registro</translation></message>
    <message><source>Message Center:</source><translation>Mensajes:</translation></message>
    <message><source>(No Description Available)</source><translation>(No hay descripción disponible)</translation></message>
    <message><source>No Faults Detected - System OK</source><translation>No se detectaron fallas - Sistema correcto</translation></message>
    <message><source>Monitor</source><translation>Monitor</translation></message>
    <message><source>General</source><translation>General</translation></message>
    <message><source>Horizontal</source><translation>Horizontal</translation></message>
    <message><source>Vertical</source><translation>Vertical</translation></message>
    <message><source>Check Cable Connection</source><translation>Revise la conexión del cable</translation></message>
    <message><source>&amp;Parameters</source><translation>Pa&amp;rámetros</translation></message>
    <message><source>Save &amp;EEPROM Data</source><translation>Guardar datos de la &amp;EEPROM</translation></message>
    <message><source>Calibrate the Vehicle</source><translation>Calibrar el vehículo</translation></message>
    <message><source>Front</source><translation>Delantero</translation></message>
    <message><source>Rear Left</source><translation>Trasero izquierdo</translation></message>
    <message><source>Rear Right</source><translation>Trasero derecho</translation></message>
    <message><source>Supply</source><translation>Alimentación</translation></message>
    <message><source>Raise / Lower</source><translation>Subir / bajar</translation></message>
    <message><source>Raise/Lower</source><translation>Subir/bajar</translation></message>
    <message><source>Actuate Miscellaneous Output</source><translation>Accionar salidas diversas</translation></message>
    <message><source>Output Selection</source><translation>Selección de salida</translation></message>
    <message><source>Select component to activate</source><translation>Seleccione el componente que desea activar</translation></message>
    <message><source>Status of component activation</source><translation>Estado de la activación del componente</translation></message>
    <message><source>Activate selected component</source><translation>Activar el componente seleccionado</translation></message>
    <message><source>Rear</source><translation>Trasero</translation></message>
    <message><source>&amp;Bleed Procedure</source><translation>Procedimiento de &amp;purga</translation></message>
    <message><source>Select Retarder Relay</source><translation>Elegir el relé del retardador</translation></message>
    <message><source>About PC Diagnostics</source><translation>Acerca del diagnóstico por PC</translation></message>
    <message><source>Please check the connection and make sure the cable is properly connected.  Click the "Restart" button to try again.</source><translation>Revise la conexión y asegúrese de que el cable esté bien conectado.  Haga clic en el botón "Reiniciar" para intentarlo de nuevo.</translation></message>
    <message><source>Ignition</source><translation>Encendido</translation></message>
    <message><source>ABS Lamp</source><translation>Luz del ABS</translation></message>
    <message><source>Learned Component</source><translation>Componente memorizado</translation></message>
    <message><source>ABS Warning Lamp</source><translation>Luz de advertencia del ABS</translation></message>
    <message><source>Check the alternator and the battery.</source><translation>Revise el alternador y la batería.</translation></message>
    <message><source>&amp;Disable Broadcast</source><translation>&amp;Desactivar la difusión</translation></message>
    <message><source>Pressure (psi)</source><translation>Presión (psi)</translation></message>
    <message><source>Low</source><translation>Bajo</translation></message>
    <message><source>Unidentified Fault</source><translation>Falla no identificada</translation></message>
    <message><source>&amp;Download</source><translation>Car&amp;gar</translation></message>
    <message><source>Trailer &amp;ECU</source><translation>ECU del &amp;remolque</translation></message>
    <message><source>&amp;Modify</source><translation>&amp;Modificar</translation></message>
    <message><source>Sensors</source><translation>Sensores</translation></message>
    <message><source>Status:</source><translation>Estado:</translation></message>
    <message><source>     and the DURNO Trailer ABS ECU.</source><translation>     y la ECU del ABS de remolque DURNO.</translation></message>
    <message><source>Please check to make sure the device drivers and libraries are correctly installed.</source><translation>Compruebe que los controladores y las bibliotecas del dispositivo estén bien instalados.</translation></message>
    <message><source>&amp;Sensor Test</source><translation>Prueba de &amp;sensores</translation></message>
    <message><source>&amp;About PC Diagnostics...</source><translation>&amp;Acerca del diagnóstico por PC...</translation></message>
    <message><source>Print Fault and Sensor\Valve Test Information</source><translation>Imprimir las fallas y las pruebas de sensores y válvulas</translation></message>
    <message><source>Save Fault and Sensor\Valve Test Information</source><translation>Guardar las fallas y las pruebas de sensores y válvulas</translation></message>
    <message><source>Restart the Trailer Diagnostics</source><translation>Reiniciar el diagnóstico del remolque</translation></message>
    <message><source>View the Faults</source><translation>Ver las fallas</translation></message>
    <message><source>Test the Sensors</source><translation>Probar los sensores</translation></message>
    <message><source>Close this form</source><translation>Cerrar esta ventana</translation></message>
    <message><source>Close the form</source><translation>Cerrar la ventana</translation></message>
    <message><source>Close the Form</source><translation>Cerrar la ventana</translation></message>
    <message><source>Test Warning Lamp</source><translation>Prueba de la luz de advertencia</translation></message>
    <message><source>Warning Lamp</source><translation>Luz de advertencia</translation></message>
    <message><source>Status of the Valve Activation</source><translation>Estado de la activación de las válvulas</translation></message>
    <message><source>Warning Lamp ON/OFF Indicator</source><translation>Indicador de luz de advertencia encendida/apagada</translation></message>
    <message><source>Test the Warning Lamp</source><translation>Probar la luz de advertencia</translation></message>
    <message><source>Click START to begin test or CLOSE to exit.</source><translation>Haga clic en INICIAR para comenzar la prueba o en CERRAR para salir.</translation></message>
    <message><source>All Sensors tested, Click STOP to end testing.</source><translation>Se probaron todos los sensores. Haga clic en DETENER para terminar.</translation></message>
    <message><source>Sensor Order does NOT match configuration! Click STOP to end testing.</source><translation>¡El orden de los sensores NO coincide con la configuración! Haga clic en DETENER para terminar.</translation></message>
    <message><source>Successfully sent the fault and test information to the printer.</source><translation>Las fallas y las pruebas se enviaron a la impresora.</translation></message>
    <message><source>ABS System Config</source><translation>Config. del sistema ABS</translation></message>
    <message><source>ECU Revision</source><translation>Versión de la ECU</translation></message>
    <message><source>Date of Manufacture</source><translation>Fecha de fabricación</translation></message>
    <message><source>Facing Front</source><translation>hacia adelante</translation></message>
    <message><source>Not Applicable</source><translation>No aplicable</translation></message>
    <message><source>Production Date</source><translation>Fecha de producción</translation></message>
    <message><source>Accept the new configuration</source><translation>Aceptar la nueva configuración</translation></message>
    <message><source>GIO shorted to battery.  Call Halvane DURNO for customer support.</source><translation>GIO en cortocircuito a batería.  Llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>GIO shorted to ground.  Call Halvane DURNO for customer support.</source><translation>GIO en cortocircuito a tierra.  Llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>System configuration error detected. An external valve or two sensors are not being detected. Connect them or reconfigure ECU using reconfigure option from menu.</source><translation>Error de configuración del sistema. No se detectan una válvula externa o dos sensores. Conéctelos o reconfigure la ECU con la opción Reconfigurar del menú.</translation></message>
</context>
</TS>
