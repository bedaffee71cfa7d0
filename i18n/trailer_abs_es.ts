<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Trailer ABS Diagnostics</source><translation>Diagnóstico del ABS de remolque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer ABS</source><translation>Diagnóstico por PC del ABS de remolque Halvane DURNO</translation></message>
    <message><source>&amp;Valves / Lamp</source><translation>&amp;Válvulas / luz</translation></message>
    <message><source>Sensor &amp;Orientation Test</source><translation>Prueba de &amp;orientación de sensores</translation></message>
    <message><source>Sensor Orientation Test For &amp;Lift Axle</source><translation>Prueba de orientación de sensores con eje e&amp;levable</translation></message>
    <message><source>Service Information</source><translation>Información de servicio</translation></message>
    <message><source>Tire Calibration</source><translation>Calibración de neumáticos</translation></message>
    <message><source>&amp;Reconfigure</source><translation>&amp;Reconfigurar</translation></message>
    <message><source>Notebook</source><translation>Libreta</translation></message>
    <message><source>Lift Axle</source><translation>Eje elevable</translation></message>
    <message><source>&amp;Lift Axle</source><translation>&amp;Eje elevable</translation></message>
    <message><source>Plant Location/OEM</source><translation>Planta/fabricante</translation></message>
    <message><source>&amp;Download GIO Parameters</source><translation>&amp;Descargar parámetros GIO</translation></message>
    <message><source>&amp;Code 15 Fix</source><translation>&amp;Corrección del código 15</translation></message>
    <message><source>Exit Trailer ABS</source><translation>Salir del ABS de remolque</translation></message>
    <message><source>Test Lamp\Valves</source><translation>Probar la luz y las válvulas</translation></message>
    <message><source>View the Notebook</source><translation>Ver la libreta</translation></message>
    <message><source>Software Revision</source><translation>Versión del software</translation></message>
    <message><source>Current Miles</source><translation>Millas recorridas</translation></message>
    <message><source>Service Miles</source><translation>Millas de servicio</translation></message>
    <message><source>Revs/Mile</source><translation>Vueltas/milla</translation></message>
    <message><source>Primary</source><translation>Primario</translation></message>
    <message><source>Secondary</source><translation>Secundario</translation></message>
    <message><source>Internal</source><translation>Interno</translation></message>
    <message><source>Wheel Sensor Speed (RPM)</source><translation>Velocidad de los sensores de rueda (RPM)</translation></message>
    <message><source>YE1 Wheel Speed in RPM</source><translation>Velocidad de la rueda YE1 en RPM</translation></message>
    <message><source>YE2 Wheel Speed in RPM</source><translation>Velocidad de la rueda YE2 en RPM</translation></message>
    <message><source>BU1 Wheel Speed in RPM</source><translation>Velocidad de la rueda BU1 en RPM</translation></message>
    <message><source>BU2 Wheel Speed in RPM</source><translation>Velocidad de la rueda BU2 en RPM</translation></message>
    <message><source>No help manual currently exists for this Trailer configuration.</source><translation>Todavía no existe un manual para esta configuración de remolque.</translation></message>
    <!-- Valves and lamp -->
    <message><source>Test Status</source><translation>Estado de la prueba</translation></message>
    <message><source>&amp;Test</source><translation>&amp;Probar</translation></message>
    <message><source>&amp;Activate</source><translation>&amp;Activar</translation></message>
    <message><source>Select Valve to Activate</source><translation>Válvula que se activará</translation></message>
    <message><source>Yellow</source><translation>Amarilla</translation></message>
    <message><source>Blue</source><translation>Azul</translation></message>
    <message><source>Red</source><translation>Roja</translation></message>
    <message><source>All Valves</source><translation>Todas las válvulas</translation></message>
    <message><source>Test Yellow NKT Valve</source><translation>Probar la válvula NKT amarilla</translation></message>
    <message><source>Test Blue NKT Valve</source><translation>Probar la válvula NKT azul</translation></message>
    <message><source>Test Red NKT Valve</source><translation>Probar la válvula NKT roja</translation></message>
    <message><source>Test All NKT Valves</source><translation>Probar todas las válvulas NKT</translation></message>
    <message><source>Activate the Selected Valve(s)</source><translation>Activar las válvulas elegidas</translation></message>
    <message><source>Yellow NKT Valve</source><translation>válvula NKT amarilla</translation></message>
    <message><source>Blue NKT Valve</source><translation>válvula NKT azul</translation></message>
    <message><source>Red NKT Valve</source><translation>válvula NKT roja</translation></message>
    <message><source>Decreasing</source><translation>Bajando la presión:</translation></message>
    <message><source>Holding</source><translation>Manteniendo la presión:</translation></message>
    <message><source>Activating Warning Lamp ON and OFF.</source><translation>Encendiendo y apagando la luz de advertencia.</translation></message>
    <!-- Sensor tests -->
    <message><source>Sensor Test</source><translation>Prueba de sensores</translation></message>
    <message><source>Max RPM</source><translation>RPM máx.</translation></message>
    <message><source>Order</source><translation>Orden</translation></message>
    <message><source>Start the Sensor Test</source><translation>Iniciar la prueba de sensores</translation></message>
    <message><source>Stop the Sensor Test</source><translation>Detener la prueba de sensores</translation></message>
    <message><source>NKT II Sensor Orientation Test</source><translation>Prueba de orientación de sensores NKT II</translation></message>
    <message><source>NKT II Sensor Orientation Test - 4S/2M Axle Control</source><translation>Prueba de orientación de sensores NKT II - control por eje 4S/2M</translation></message>
    <message><source>NKT II Sensor Orientation Test For Lift Axle</source><translation>Prueba de orientación de sensores NKT II con eje elevable</translation></message>
    <message><source>Sensors Facing</source><translation>Lado de los sensores</translation></message>
    <message><source>Lift Axle Position</source><translation>Posición del eje elevable</translation></message>
    <message><source>Start Sensor Orientation Test</source><translation>Iniciar la prueba de orientación de sensores</translation></message>
    <message><source>Stop Sensor Orientation Test</source><translation>Detener la prueba de orientación de sensores</translation></message>
    <message><source>Warning Message: This test demands that the wheels be spun in a predetermined order </source><translation>Advertencia: esta prueba exige girar las ruedas en un orden determinado </translation></message>
    <message><source>and that the ECU mounting orientation is entered by the operator.  </source><translation>y que el operador indique la orientación de montaje de la ECU.  </translation></message>
    <message><source>It is applicable to the following NKT2 configurations only:</source><translation>Solo se aplica a las siguientes configuraciones NKT2:</translation></message>
    <message><source> -Sensor Orientation Test-</source><translation> -Prueba de orientación de sensores-</translation></message>
    <message><source> -Sensor Orientation Test 4S/2M Axle Control-</source><translation> -Prueba de orientación de sensores, control por eje 4S/2M-</translation></message>
    <message><source> -Sensor Orientation Test - 4S/2M Axle Control-</source><translation> -Prueba de orientación de sensores, control por eje 4S/2M-</translation></message>
    <message><source>Spin tire number 1 as shown on the diagram... </source><translation>Gire la rueda número 1 del diagrama... </translation></message>
    <message><source>Now Spin Tire number 2 as shown on the diagram...</source><translation>Ahora gire la rueda número 2 del diagrama...</translation></message>
    <message><source>Now Spin Tire number 3 as shown on the diagram...</source><translation>Ahora gire la rueda número 3 del diagrama...</translation></message>
    <message><source>Now Spin Tire number 4 as shown on the diagram...</source><translation>Ahora gire la rueda número 4 del diagrama...</translation></message>
    <message><source>Waiting until all wheels stand. Please stop any wheel that still turns.</source><translation>Esperando a que se detengan todas las ruedas. Detenga toda rueda que siga girando.</translation></message>
    <message><source>Two wheels began to turn at the same time. Click STOP and repeat the test, one wheel at a time.</source><translation>Dos ruedas empezaron a girar al mismo tiempo. Haga clic en DETENER y repita la prueba, una rueda a la vez.</translation></message>
    <message><source>This ECU is not listed with this configuration. The test cannot confirm its sensor orientation.</source><translation>Esta ECU no figura en la lista con esta configuración. La prueba no puede confirmar la orientación de sus sensores.</translation></message>
    <message><source>Caution: This test is only used under special application.  Please see the installation guide regarding Axle Control Mode.  Continue?</source><translation>Precaución: esta prueba solo se usa en aplicaciones especiales.  Consulte la guía de instalación sobre el modo de control por eje.  ¿Continuar?</translation></message>
    <!-- Reports -->
    <message><source>Report Information</source><translation>Información del informe</translation></message>
    <message><source>Enter Report Information</source><translation>Introduzca la información del informe</translation></message>
    <message><source>Employee:</source><translation>Empleado:</translation></message>
    <message><source>Plant Location:</source><translation>Planta:</translation></message>
    <message><source>OEM:</source><translation>Fabricante:</translation></message>
    <message><source>Select the path to store the file:</source><translation>Elija la carpeta del archivo:</translation></message>
    <message><source>&amp;Browse...</source><translation>&amp;Examinar...</translation></message>
    <message><source>Settings</source><translation>Ajustes</translation></message>
    <message><source>Plant Location</source><translation>Planta</translation></message>
    <message><source>OEM</source><translation>Fabricante</translation></message>
    <message><source>Save current settings</source><translation>Guardar los ajustes actuales</translation></message>
    <message><source>Plant Location and OEM have been saved</source><translation>Se guardaron la planta y el fabricante</translation></message>
    <message><source>Plant Location and OEM could not be saved.</source><translation>No se pudieron guardar la planta y el fabricante.</translation></message>
    <message><source>File saved successfully.</source><translation>El archivo se guardó correctamente.</translation></message>
    <message><source>An error occurred printing the faults</source><translation>Se produjo un error al imprimir las fallas</translation></message>
    <message><source>Date :</source><translation>Fecha:</translation></message>
    <message><source>Time :</source><translation>Hora :</translation></message>
    <message><source>Date</source><translation>Fecha</translation></message>
    <message><source>Time</source><translation>Hora</translation></message>
    <message><source>Page</source><translation>Página</translation></message>
    <message><source>Employee Information</source><translation>Empleado</translation></message>
    <message><source>ABS System Configuration</source><translation>Configuración del sistema ABS</translation></message>
    <message><source>Sensor Test Results</source><translation>Resultados de la prueba de sensores</translation></message>
    <message><source>    Sensor Orientation : </source><translation>    Orientación de los sensores: </translation></message>
    <message><source> Facing Rear</source><translation> hacia atrás</translation></message>
    <message><source>Valve Tests Performed</source><translation>Pruebas de válvulas realizadas</translation></message>
    <message><source>Valve</source><translation>Válvula</translation></message>
    <message><source>Status (Tested / Not Tested / NA)</source><translation>Estado (probada / no probada / N/D)</translation></message>
    <message><source>Tested</source><translation>Probada</translation></message>
    <message><source>Not Tested</source><translation>No probada</translation></message>
    <message><source>Error During Test</source><translation>Error durante la prueba</translation></message>
    <message><source>Error during Test</source><translation>Error durante la prueba</translation></message>
    <!-- Notebook -->
    <message><source>Notebook Form</source><translation>Formulario de la libreta</translation></message>
    <message><source>O.E.M.</source><translation>Fabricante</translation></message>
    <message><source>Month/day/year</source><translation>Mes/día/año</translation></message>
    <message><source>Fleet Trailer #</source><translation>N.º de flota</translation></message>
    <message><source>Model</source><translation>Modelo</translation></message>
    <message><source>Axle Type</source><translation>Tipo de eje</translation></message>
    <message><source>Brake Type</source><translation>Tipo de freno</translation></message>
    <message><source>Suspension Type</source><translation>Tipo de suspensión</translation></message>
    <message><source>Seal #</source><translation>N.º de retén</translation></message>
    <message><source>Bearing #</source><translation>N.º de rodamiento</translation></message>
    <message><source>Hub Model #</source><translation>N.º de modelo de maza</translation></message>
    <message><source>Hub Model</source><translation>Modelo de maza</translation></message>
    <message><source>Service Information:</source><translation>Información de servicio:</translation></message>
    <message><source>Read</source><translation>Leer</translation></message>
    <message><source>Write</source><translation>Escribir</translation></message>
    <message><source>Read the notebook from ECU memory</source><translation>Leer la libreta de la memoria de la ECU</translation></message>
    <message><source>Commit the notebook to ECU memory</source><translation>Escribir la libreta en la memoria de la ECU</translation></message>
    <message><source>Reading Notebook Data</source><translation>Leyendo la libreta</translation></message>
    <message><source>Writing Notebook Data</source><translation>Escribiendo la libreta</translation></message>
    <message><source>Error reading the notebook size.</source><translation>Error al leer el tamaño de la libreta.</translation></message>
    <message><source>Please try again.</source><translation>Inténtelo de nuevo.</translation></message>
    <message><source>Invalid Date</source><translation>Fecha no válida</translation></message>
    <message><source>The production date is invalid.</source><translation>La fecha de producción no es válida.</translation></message>
    <message><source>Please enter a new date.</source><translation>Introduzca otra fecha.</translation></message>
    <message><source>Overwrite?</source><translation>¿Sobrescribir?</translation></message>
    <message><source>Previous notebook data will be lost.</source><translation>Se perderán los datos anteriores de la libreta.</translation></message>
    <message><source>Overwrite existing notebook data?</source><translation>¿Sobrescribir los datos de la libreta?</translation></message>
    <message><source>Data has not been saved! Do you still wish to exit the Notebook?</source><translation>¡Los datos no se han guardado! ¿Desea salir de la libreta de todos modos?</translation></message>
    <message><source>Error Writing</source><translation>Error de escritura</translation></message>
    <message><source>The ECU notebook data contains invalid characters for this notebook form.</source><translation>La libreta de la ECU contiene caracteres no válidos para este formulario.</translation></message>
    <message><source>Please re-enter the data and then select Write.</source><translation>Vuelva a introducir los datos y elija Escribir.</translation></message>
    <message><source>The notebook was not written completely. Please write it again.</source><translation>La libreta no se escribió por completo. Escríbala de nuevo.</translation></message>
    <message><source>Halvane DURNO ABS Notebook Settings</source><translation>Datos de la libreta del ABS Halvane DURNO</translation></message>
    <message><source>Notebook Settings</source><translation>Datos de la libreta</translation></message>
    <message><source>Successfully sent the Notebook Settings to the printer.</source><translation>Los datos de la libreta se enviaron a la impresora.</translation></message>
    <message><source>An error occurred printing the notebook.</source><translation>Se produjo un error al imprimir la libreta.</translation></message>
    <!-- Tires and service distance -->
    <message><source>Change Calibration</source><translation>Cambiar la calibración</translation></message>
    <message><source>Revs Per Mile:</source><translation>Vueltas por milla:</translation></message>
    <message><source>Number of Tone Ring Teeth:</source><translation>Número de dientes de la rueda dentada:</translation></message>
    <message><source>Front Axle:</source><translation>Eje delantero:</translation></message>
    <message><source>Rear Axle:</source><translation>Eje trasero:</translation></message>
    <message><source>Revolutions per mile</source><translation>Vueltas por milla</translation></message>
    <message><source>Commit the Revs / Mile value</source><translation>Escribir las vueltas por milla</translation></message>
    <message><source>Invalid Entry</source><translation>Entrada no válida</translation></message>
    <message><source>Invalid entry</source><translation>Entrada no válida</translation></message>
    <message><source>You must enter a valid number</source><translation>Debe introducir un número válido</translation></message>
    <message><source>Only 4S/2M and 4S/3M applications may have different front and rear tire sizes. Ensure that tire sizes match.</source><translation>Solo las configuraciones 4S/2M y 4S/3M admiten neumáticos delanteros y traseros de distinto tamaño. Asegúrese de que los tamaños coincidan.</translation></message>
    <message><source>Tire Sizes Must Match for Application</source><translation>Los tamaños de los neumáticos deben coincidir</translation></message>
    <message><source>The difference between the front and rear tire sizes is currently %0:s% and should be less than 6.5%.</source><translation>La diferencia entre los neumáticos delanteros y traseros es del %0:s % y debe ser inferior al 6.5 %.</translation></message>
    <message><source>Tire Size Difference Too Large</source><translation>Diferencia de tamaño de neumáticos excesiva</translation></message>
    <message><source>You must enter a number greater than or equal to 393 and less than or equal to 670.</source><translation>Debe introducir un número de 393 a 670.</translation></message>
    <message><source>Entry Out of Range</source><translation>Valor fuera de rango</translation></message>
    <message><source>Unable to write the tire size.</source><translation>No se puede escribir el tamaño de los neumáticos.</translation></message>
    <message><source>Change Service Odometer</source><translation>Cambiar el odómetro de servicio</translation></message>
    <message><source>Current:</source><translation>Actual:</translation></message>
    <message><source>Service:</source><translation>Servicio:</translation></message>
    <message><source>Units</source><translation>Unidades</translation></message>
    <message><source>miles</source><translation>millas</translation></message>
    <message><source>Next service value</source><translation>Distancia del próximo servicio</translation></message>
    <message><source>Display service value in miles</source><translation>Mostrar la distancia de servicio en millas</translation></message>
    <message><source>Display service value in kilometers</source><translation>Mostrar la distancia de servicio en kilómetros</translation></message>
    <message><source>Commit service value</source><translation>Escribir la distancia de servicio</translation></message>
    <message><source>Please enter a valid number.</source><translation>Introduzca un número válido.</translation></message>
    <message><source>Please enter a valid number greater than zero.</source><translation>Introduzca un número válido mayor que cero.</translation></message>
    <message><source>Please enter a valid number greater than zero and less than 429,496,730 km.</source><translation>Introduzca un número válido mayor que cero y menor que 429,496,730 km.</translation></message>
    <message><source>Please enter a valid number greater than zero and less than 266,933,952 miles.</source><translation>Introduzca un número válido mayor que cero y menor que 266,933,952 millas.</translation></message>
    <message><source>Unable to write the service distance.</source><translation>No se puede escribir la distancia de servicio.</translation></message>
    <message><source>This test was opened for another ECU. Please open it again.</source><translation>Esta prueba se abrió para otra ECU. Ábrala de nuevo.</translation></message>
    <message><source>Another ECU is connected now. Nothing was written, and its values are read anew.</source><translation>Ahora hay otra ECU conectada. No se escribió nada y sus valores se leen de nuevo.</translation></message>
    <!-- Configuration, lift axle and download -->
    <message><source>Reconfigure ECU</source><translation>Reconfigurar la ECU</translation></message>
    <message><source>Reconfigure NKTII ECU</source><translation>Reconfigurar la ECU NKTII</translation></message>
    <message><source>Change Configuration</source><translation>Cambiar la configuración</translation></message>
    <message><source>Previous:</source><translation>Anterior:</translation></message>
    <message><source>&amp;Accept</source><translation>&amp;Aceptar</translation></message>
    <message><source>Mode</source><translation>Modo</translation></message>
    <message><source>Reconfiguration failed</source><translation>Error de reconfiguración</translation></message>
    <message><source>Please clear other faults before reconfiguring.</source><translation>Borre las demás fallas antes de reconfigurar.</translation></message>
    <message><source>Reconfiguration Unnecessary</source><translation>Reconfiguración innecesaria</translation></message>
    <message><source>Actual and previous configurations are the same.</source><translation>La configuración actual es igual a la anterior.</translation></message>
    <message><source>Success</source><translation>Correcto</translation></message>
    <message><source>The reconfiguration was successful.</source><translation>La reconfiguración se realizó correctamente.</translation></message>
    <message><source>Failed</source><translation>Error</translation></message>
    <message><source>Unable to write the new configuration.</source><translation>No se puede escribir la nueva configuración.</translation></message>
    <message><source>Lift Axle Status</source><translation>Estado del eje elevable</translation></message>
    <message><source>C&amp;hange</source><translation>Ca&amp;mbiar</translation></message>
    <message><source>Trailer I/O Parameter Download</source><translation>Descarga de parámetros de E/S del remolque</translation></message>
    <message><source>File to Download:</source><translation>Archivo que se descargará:</translation></message>
    <message><source>Active Faults:</source><translation>Fallas activas:</translation></message>
    <message><source>Download failed.</source><translation>La descarga falló.</translation></message>
    <message><source>Parameters that the ECU has refused: %0:s. All others are written.</source><translation>Parámetros rechazados por la ECU: %0:s. Todos los demás están escritos.</translation></message>
    <!-- Faults -->
    <message><source>Sensor BU1 air gap too large</source><translation>Sensor BU1 - entrehierro demasiado grande</translation></message>
    <message><source>Sensor BU1 wheel speed diff.</source><translation>Sensor BU1 - diferencia de velocidad</translation></message>
    <message><source>Sensor BU1 short circuit to 12V</source><translation>Sensor BU1 - cortocircuito a 12 V</translation></message>
    <message><source>Sensor BU1 short circuit to ground</source><translation>Sensor BU1 - cortocircuito a tierra</translation></message>
    <message><source>Sensor BU1 open circuit</source><translation>Sensor BU1 - circuito abierto</translation></message>
    <message><source>Sensor BU1 open or short circuit</source><translation>Sensor BU1 - abierto o en cortocircuito</translation></message>
    <message><source>Sensor BU1 tone wheel defect</source><translation>Sensor BU1 - rueda dentada defectuosa</translation></message>
    <message><source>Sensor BU1 wheel slip failure</source><translation>Sensor BU1 - falla de deslizamiento</translation></message>
    <message><source>Sensor BU1 no speed</source><translation>Sensor BU1 - sin velocidad</translation></message>
    <message><source>Sensor BU1 erratic speed signal</source><translation>Sensor BU1 - señal irregular</translation></message>
    <message><source>Sensor BU1 chattering</source><translation>Sensor BU1 - vibración</translation></message>
    <message><source>Sensor BU1 bad device or component</source><translation>Sensor BU1 - componente defectuoso</translation></message>
    <message><source>Sensor BU1 wheel speed oscillating</source><translation>Sensor BU1 - velocidad oscilante</translation></message>
    <message><source>Sensor YE1 air gap too large</source><translation>Sensor YE1 - entrehierro demasiado grande</translation></message>
    <message><source>Sensor YE1 wheel speed diff.</source><translation>Sensor YE1 - diferencia de velocidad</translation></message>
    <message><source>Sensor YE1 short circuit to 12V</source><translation>Sensor YE1 - cortocircuito a 12 V</translation></message>
    <message><source>Sensor YE1 short circuit to ground</source><translation>Sensor YE1 - cortocircuito a tierra</translation></message>
    <message><source>Sensor YE1 open circuit</source><translation>Sensor YE1 - circuito abierto</translation></message>
    <message><source>Sensor YE1 open or short circuit</source><translation>Sensor YE1 - abierto o en cortocircuito</translation></message>
    <message><source>Sensor YE1 tone wheel defect</source><translation>Sensor YE1 - rueda dentada defectuosa</translation></message>
    <message><source>Sensor YE1 wheel slip failure</source><translation>Sensor YE1 - falla de deslizamiento</translation></message>
    <message><source>Sensor YE1 no speed</source><translation>Sensor YE1 - sin velocidad</translation></message>
    <message><source>Sensor YE1 erratic speed signal</source><translation>Sensor YE1 - señal irregular</translation></message>
    <message><source>Sensor YE1 chattering</source><translation>Sensor YE1 - vibración</translation></message>
    <message><source>Sensor YE1 bad device or component</source><translation>Sensor YE1 - componente defectuoso</translation></message>
    <message><source>Sensor YE1 wheel speed oscillating</source><translation>Sensor YE1 - velocidad oscilante</translation></message>
    <message><source>Sensor BU2 air gap too large</source><translation>Sensor BU2 - entrehierro demasiado grande</translation></message>
    <message><source>Sensor BU2 wheel speed diff.</source><translation>Sensor BU2 - diferencia de velocidad</translation></message>
    <message><source>Sensor BU2 short circuit to 12V</source><translation>Sensor BU2 - cortocircuito a 12 V</translation></message>
    <message><source>Sensor BU2 short circuit to ground</source><translation>Sensor BU2 - cortocircuito a tierra</translation></message>
    <message><source>Sensor BU2 open circuit</source><translation>Sensor BU2 - circuito abierto</translation></message>
    <message><source>Sensor BU2 open or short circuit</source><translation>Sensor BU2 - abierto o en cortocircuito</translation></message>
    <message><source>Sensor BU2 tone wheel defect</source><translation>Sensor BU2 - rueda dentada defectuosa</translation></message>
    <message><source>Sensor BU2 wheel slip failure</source><translation>Sensor BU2 - falla de deslizamiento</translation></message>
    <message><source>Sensor BU2 no speed</source><translation>Sensor BU2 - sin velocidad</translation></message>
    <message><source>Sensor BU2 erratic speed signal</source><translation>Sensor BU2 - señal irregular</translation></message>
    <message><source>Sensor BU2 chattering</source><translation>Sensor BU2 - vibración</translation></message>
    <message><source>Sensor BU2 bad device or component</source><translation>Sensor BU2 - componente defectuoso</translation></message>
    <message><source>Sensor BU2 wheel speed oscillating</source><translation>Sensor BU2 - velocidad oscilante</translation></message>
    <message><source>Sensor BU2 sensor not found</source><translation>Sensor BU2 - no encontrado</translation></message>
    <message><source>Sensor YE2 air gap too large</source><translation>Sensor YE2 - entrehierro demasiado grande</translation></message>
    <message><source>Sensor YE2 wheel speed diff.</source><translation>Sensor YE2 - diferencia de velocidad</translation></message>
    <message><source>Sensor YE2 short circuit to 12V</source><translation>Sensor YE2 - cortocircuito a 12 V</translation></message>
    <message><source>Sensor YE2 short circuit to ground</source><translation>Sensor YE2 - cortocircuito a tierra</translation></message>
    <message><source>Sensor YE2 open circuit</source><translation>Sensor YE2 - circuito abierto</translation></message>
    <message><source>Sensor YE2 open or short circuit</source><translation>Sensor YE2 - abierto o en cortocircuito</translation></message>
    <message><source>Sensor YE2 tone wheel defect</source><translation>Sensor YE2 - rueda dentada defectuosa</translation></message>
    <message><source>Sensor YE2 wheel slip failure</source><translation>Sensor YE2 - falla de deslizamiento</translation></message>
    <message><source>Sensor YE2 no speed</source><translation>Sensor YE2 - sin velocidad</translation></message>
    <message><source>Sensor YE2 erratic speed signal</source><translation>Sensor YE2 - señal irregular</translation></message>
    <message><source>Sensor YE2 chattering</source><translation>Sensor YE2 - vibración</translation></message>
    <message><source>Sensor YE2 bad device or component</source><translation>Sensor YE2 - componente defectuoso</translation></message>
    <message><source>Sensor YE2 wheel speed oscillating</source><translation>Sensor YE2 - velocidad oscilante</translation></message>
    <message><source>Sensor YE2 sensor not found</source><translation>Sensor YE2 - no encontrado</translation></message>
    <message><source>Ext. modulator RED short to 12V detected</source><translation>Modulador ext. ROJO - cortocircuito a 12 V</translation></message>
    <message><source>Ext. modulator RED short to ground detected</source><translation>Modulador ext. ROJO - cortocircuito a tierra</translation></message>
    <message><source>Ext. modulator RED open circuit detected</source><translation>Modulador ext. ROJO - circuito abierto</translation></message>
    <message><source>Ext. modulator RED circuit failure</source><translation>Modulador ext. ROJO - falla de circuito</translation></message>
    <message><source>Ext. modulator RED not found</source><translation>Modulador ext. ROJO - no encontrado</translation></message>
    <message><source>BLUE modulator - short to 12V detected</source><translation>Modulador AZUL - cortocircuito a 12 V</translation></message>
    <message><source>BLUE modulator - short to ground detected</source><translation>Modulador AZUL - cortocircuito a tierra</translation></message>
    <message><source>BLUE modulator - open circuit detected</source><translation>Modulador AZUL - circuito abierto</translation></message>
    <message><source>BLUE modulator - circuit failure</source><translation>Modulador AZUL - falla de circuito</translation></message>
    <message><source>ECU/Valve (Yellow) - short to 12V detected</source><translation>ECU/válvula (amarilla) - cortocircuito a 12 V</translation></message>
    <message><source>ECU/Valve (Yellow) - short to Ground detected</source><translation>ECU/válvula (amarilla) - cortocircuito a tierra</translation></message>
    <message><source>ECU/Valve (Yellow) - open circuit detected</source><translation>ECU/válvula (amarilla) - circuito abierto</translation></message>
    <message><source>ECU/Valve (Yellow) - circuit failure</source><translation>ECU/válvula (amarilla) - falla de circuito</translation></message>
    <message><source>Internal solenoid - short to 12V detected</source><translation>Solenoide interno - cortocircuito a 12 V</translation></message>
    <message><source>Internal solenoid - short to Ground detected</source><translation>Solenoide interno - cortocircuito a tierra</translation></message>
    <message><source>Internal solenoid - open circuit detected</source><translation>Solenoide interno - circuito abierto</translation></message>
    <message><source>GIO D1 - Short Circuit to Battery</source><translation>GIO D1 - cortocircuito a batería</translation></message>
    <message><source>GIO D1 - Short Circuit to Ground</source><translation>GIO D1 - cortocircuito a tierra</translation></message>
    <message><source>GIO D1 - Cable Break</source><translation>GIO D1 - cable cortado</translation></message>
    <message><source>GIO D2 - Short Circuit to Battery</source><translation>GIO D2 - cortocircuito a batería</translation></message>
    <message><source>GIO D2 - Short Circuit to Ground</source><translation>GIO D2 - cortocircuito a tierra</translation></message>
    <message><source>GIO D2 - Cable Break</source><translation>GIO D2 - cable cortado</translation></message>
    <message><source>GIO D3 - Short Circuit to Battery</source><translation>GIO D3 - cortocircuito a batería</translation></message>
    <message><source>GIO D3 - Short Circuit to Ground</source><translation>GIO D3 - cortocircuito a tierra</translation></message>
    <message><source>GIO D3 - Cable Break</source><translation>GIO D3 - cable cortado</translation></message>
    <message><source>GIO D4 - Short Circuit to Battery</source><translation>GIO D4 - cortocircuito a batería</translation></message>
    <message><source>GIO D4 - Short Circuit to Ground</source><translation>GIO D4 - cortocircuito a tierra</translation></message>
    <message><source>GIO D4 - Cable Break</source><translation>GIO D4 - cable cortado</translation></message>
    <message><source>GIO D5 - Short Circuit to Battery</source><translation>GIO D5 - cortocircuito a batería</translation></message>
    <message><source>GIO D5 - Short Circuit to Ground</source><translation>GIO D5 - cortocircuito a tierra</translation></message>
    <message><source>GIO D5 - Cable Break</source><translation>GIO D5 - cable cortado</translation></message>
    <message><source>GIO A1 - Short Circuit to Battery</source><translation>GIO A1 - cortocircuito a batería</translation></message>
    <message><source>GIO A1 - Short Circuit to Ground</source><translation>GIO A1 - cortocircuito a tierra</translation></message>
    <message><source>GIO A1 - Cable Break</source><translation>GIO A1 - cable cortado</translation></message>
    <message><source>GIO A2 - Short Circuit to Battery</source><translation>GIO A2 - cortocircuito a batería</translation></message>
    <message><source>GIO A2 - Short Circuit to Ground</source><translation>GIO A2 - cortocircuito a tierra</translation></message>
    <message><source>GIO A2 - Cable Break</source><translation>GIO A2 - cable cortado</translation></message>
    <message><source>GIO Channel 1 - Logic Failure</source><translation>Canal GIO 1 - falla lógica</translation></message>
    <message><source>GIO Channel 2 - Logic Failure</source><translation>Canal GIO 2 - falla lógica</translation></message>
    <message><source>GIO Channel 3 - Logic Failure</source><translation>Canal GIO 3 - falla lógica</translation></message>
    <message><source>GIO Channel 4 - Logic Failure</source><translation>Canal GIO 4 - falla lógica</translation></message>
    <message><source>GIO Channel 5 - Logic Failure</source><translation>Canal GIO 5 - falla lógica</translation></message>
    <message><source>GIO Channel 6 - Logic Failure</source><translation>Canal GIO 6 - falla lógica</translation></message>
    <message><source>GIO Channel 7 - Logic Failure</source><translation>Canal GIO 7 - falla lógica</translation></message>
    <message><source>GIO Channel 8 - Logic Failure</source><translation>Canal GIO 8 - falla lógica</translation></message>
    <message><source>Unexpected system configuration detected</source><translation>Configuración inesperada del sistema</translation></message>
    <message><source>Power supply overvoltage detected</source><translation>Sobrevoltaje de alimentación</translation></message>
    <message><source>Power supply low voltage detected</source><translation>Voltaje de alimentación bajo</translation></message>
    <message><source>Power supply low current detected</source><translation>Corriente de alimentación baja</translation></message>
    <message><source>ECU Valve assembly - internal fault</source><translation>Conjunto ECU-válvula - falla interna</translation></message>
    <message><source>Electromagnetic Interference detected</source><translation>Interferencia electromagnética</translation></message>
    <message><source>ECU/Valve assembly - internal fault detected</source><translation>Conjunto ECU/válvula - falla interna</translation></message>
    <message><source>GIO Sensor Power Supply - Value Out of Range</source><translation>Alimentación de sensores GIO - fuera de rango</translation></message>
    <message><source>GIO Sensor Power Supply - Not On</source><translation>Alimentación de sensores GIO - apagada</translation></message>
    <message><source>J2497 Broadcast Breakdown</source><translation>Interrupción de la emisión J2497</translation></message>
    <message><source>J2497 Failure</source><translation>Falla de J2497</translation></message>
    <message><source>J1708 Failure</source><translation>Falla de J1708</translation></message>
    <message><source>ECU Power Supply Low Voltage</source><translation>Alimentación de la ECU - voltaje bajo</translation></message>
    <message><source>ECU Power Supply High Voltage</source><translation>Alimentación de la ECU - voltaje alto</translation></message>
    <message><source>Intermittent Stop Light Power</source><translation>Alimentación intermitente por la luz de freno</translation></message>
    <message><source>ECU Power Supply Internal Fault</source><translation>Alimentación de la ECU - falla interna</translation></message>
    <message><source>Intermittent Contact to Power</source><translation>Contacto intermitente de la alimentación</translation></message>
    <message><source>ECU Power Supply Impedance Failure</source><translation>Alimentación de la ECU - falla de impedancia</translation></message>
    <message><source>Unexpected system detected</source><translation>Sistema inesperado detectado</translation></message>
    <message><source>ECU Calibration Parameter Failure</source><translation>Calibración - parámetro erróneo</translation></message>
    <message><source>ECU Calibration Memory Internal Fault</source><translation>Calibración - falla interna de memoria</translation></message>
    <message><source>ECU Calibration GIO D4/D5 Parm. Failure</source><translation>Calibración - parámetro GIO D4/D5 erróneo</translation></message>
    <message><source>ECU Calibration EOL Test Invalid</source><translation>Calibración - prueba de fin de línea no válida</translation></message>
    <message><source>ECU Internal Fault</source><translation>Falla interna de la ECU</translation></message>
    <!-- Repair instructions -->
    <message><source>Open or short circuit is detected. Check sensor wiring/connectors. Resistance of sensor should be 500-2000 ohms. Replace sensor if necessary.</source><translation>Circuito abierto o cortocircuito. Revise el cableado y los conectores del sensor. Su resistencia debe ser de 500 a 2000 ohmios. Cambie el sensor si es necesario.</translation></message>
    <message><source>Push sensor into holding block for zero gap to tooth wheel. Rotate corresponding wheel and verify at least 0.2 volts AC at sensor terminals.  Check tone ring for damaged teeth.</source><translation>Empuje el sensor en su soporte hasta que toque la rueda dentada. Gire la rueda y compruebe que haya al menos 0.2 V de corriente alterna en los terminales del sensor.  Revise si la rueda dentada tiene dientes dañados.</translation></message>
    <message><source>Check for loose sensor connectors on ECU and extension cables. Be sure sensor has zero gap to tooth wheel. Check tone ring for damaged teeth.</source><translation>Revise si hay conectores del sensor flojos en la ECU y en los cables de extensión. El sensor debe tocar la rueda dentada. Revise si la rueda dentada tiene dientes dañados.</translation></message>
    <message><source>Check external valve cable for pinch/cut and check connectors.</source><translation>Revise si el cable de la válvula externa está pellizcado o cortado, y revise los conectores.</translation></message>
    <message><source>For Trevin ECU's, check external valve cable for pinch/cut and check connectors.  For Enhanced Trevin, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>ECU Trevin: revise si el cable de la válvula externa está pellizcado o cortado, y revise los conectores.  Enhanced Trevin: llame al servicio de asistencia de Halvane DURNO para obtener ayuda técnica y un número de autorización de devolución.</translation></message>
    <message><source>9.5 to 14.0 volts DC required to proceed.  Be sure to use a filtered power supply or battery.  DO NOT USE A BATTERY CHARGER!</source><translation>Se necesitan de 9.5 a 14.0 V de corriente continua. Use una fuente filtrada o una batería. ¡NO USE UN CARGADOR DE BATERÍAS!</translation></message>
    <message><source>9.5 to 14.0 volts DC required to proceed. Be sure to use a filtered power supply or battery. DO NOT USE A BATTERY CHARGER!</source><translation>Se necesitan de 9.5 a 14.0 V de corriente continua. Use una fuente filtrada o una batería. ¡NO USE UN CARGADOR DE BATERÍAS!</translation></message>
    <message><source>Does power supply have an adequate current rating? Check that all power and ground connections are solid. 9.5 to 14.0 volts DC required at ECU.</source><translation>¿Suministra la fuente suficiente corriente? Compruebe que todas las conexiones de alimentación y de tierra estén firmes. La ECU debe recibir de 9.5 a 14.0 V de corriente continua.</translation></message>
    <message><source>Call Halvane DURNO for customer support and return authorization number.</source><translation>Llame a Halvane DURNO para obtener asistencia y un número de autorización de devolución.</translation></message>
    <message><source>GIO cable broken.  Call Halvane DURNO for customer support.</source><translation>Cable GIO cortado.  Llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>GIO logic failure.  Download the GIO parameter settings again and restart the ECU.  If fault persists, call Halvane DURNO for customer support.</source><translation>Falla lógica de GIO.  Descargue de nuevo los parámetros GIO y reinicie la ECU.  Si la falla persiste, llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>The GIO sensor power supply voltage is either too high or too low.  Call Halvane DURNO for customer support.</source><translation>El voltaje de alimentación de los sensores GIO es demasiado alto o demasiado bajo.  Llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>The GIO sensor power supply is not on.  Call Halvane DURNO for customer support.</source><translation>La alimentación de los sensores GIO está apagada.  Llame al servicio de asistencia de Halvane DURNO.</translation></message>
    <message><source>Erase faults using menu option, power down, power up. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Borre las fallas con el menú, corte la alimentación y vuelva a conectarla. Si la falla se repite, llame al servicio de asistencia de Halvane DURNO para obtener ayuda técnica y un número de autorización de devolución.</translation></message>
    <message><source>Inspector</source><translation>Inspector</translation></message>
    <message><source>Actual:</source><translation>Actual:</translation></message>
</context>
</TS>
