<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Trailer QRV Diagnostics</source><translation>Diagnóstico QRV de remolque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer EBS</source><translation>Diagnóstico por PC del EBS de remolque Halvane DURNO</translation></message>
    <message><source>&amp;Diagnostics</source><translation>&amp;Diagnóstico</translation></message>
    <message><source>&amp;Display Faults</source><translation>&amp;Mostrar fallas</translation></message>
    <message><source>&amp;Restart ECU Communications</source><translation>&amp;Reiniciar la comunicación</translation></message>
    <message><source>&amp;Sign-off</source><translation>Apro&amp;bación</translation></message>
    <message><source>&amp;Begin Sign-off Procedure</source><translation>&amp;Iniciar el procedimiento de aprobación</translation></message>
    <message><source>&amp;Tests</source><translation>&amp;Pruebas</translation></message>
    <message><source>&amp;Pressure Test</source><translation>Prueba de &amp;presión</translation></message>
    <message><source>&amp;Redundancy Test</source><translation>Prueba de &amp;redundancia</translation></message>
    <message><source>&amp;Lamp Test</source><translation>Prueba del &amp;testigo</translation></message>
    <message><source>Suspension &amp;Calibration</source><translation>&amp;Calibración de la suspensión</translation></message>
    <message><source>Stop Light &amp;Activation</source><translation>&amp;Activación de las luces de freno</translation></message>
    <message><source>S&amp;ystem</source><translation>&amp;Sistema</translation></message>
    <message><source>Edit Parameters From &amp;ECU</source><translation>Editar los parámetros de la &amp;ECU</translation></message>
    <message><source>Edit Parameters From &amp;File</source><translation>Editar los parámetros de un &amp;archivo</translation></message>
    <message><source>&amp;Tools</source><translation>&amp;Herramientas</translation></message>
    <message><source>&amp;Reset ECU</source><translation>&amp;Restablecer la ECU</translation></message>
    <message><source>&amp;Display VXL Overview Data</source><translation>&amp;Mostrar el resumen VXL</translation></message>
    <message><source>&amp;Export VXL Data</source><translation>&amp;Exportar los datos VXL</translation></message>
    <message><source>&amp;Set Customer EOL Bit</source><translation>Ajustar el bit de &amp;fin de línea del cliente</translation></message>
    <message><source>Bus &amp;Monitor</source><translation>&amp;Monitor del bus</translation></message>
    <message><source>Enable &amp;Broadcast</source><translation>&amp;Activar la difusión</translation></message>
    <message><source>Exit Trailer EBS</source><translation>Salir del EBS de remolque</translation></message>
    <message><source>Test Lamp</source><translation>Probar el testigo</translation></message>
    <message><source>System Name</source><translation>Nombre del sistema</translation></message>
    <message><source>Software Version</source><translation>Versión del software</translation></message>
    <message><source>Diagnostic ID</source><translation>ID de diagnóstico</translation></message>
    <message><source>Odometer</source><translation>Odómetro</translation></message>
    <message><source>Trip Reading</source><translation>Odómetro parcial</translation></message>
    <message><source>Next Service</source><translation>Próximo servicio</translation></message>
    <message><source>Power</source><translation>Alimentación</translation></message>
    <message><source>Voltage</source><translation>Tensión</translation></message>
    <message><source>Source</source><translation>Fuente</translation></message>
    <message><source>Permanent</source><translation>Permanente</translation></message>
    <message><source>Stop Light</source><translation>Luces de freno</translation></message>
    <message><source>Air Pressures (psi)</source><translation>Presiones de aire (psi)</translation></message>
    <message><source>Service Brake Demand</source><translation>Demanda de frenado</translation></message>
    <message><source>Brake Side 1</source><translation>Freno lado 1</translation></message>
    <message><source>Brake Side 2</source><translation>Freno lado 2</translation></message>
    <message><source>Bellows - Main Axle</source><translation>Fuelles eje principal</translation></message>
    <message><source>Bellows - Steering Axle</source><translation>Fuelles eje direccional</translation></message>
    <message><source>Wheel Speed (mph)</source><translation>Velocidad de las ruedas (mph)</translation></message>
    <message><source>Security access failed.</source><translation>El acceso de seguridad ha fallado.</translation></message>
    <message><source>The ECU was not reset.</source><translation>La ECU no se ha restablecido.</translation></message>
    <message><source>Resetting the ECU...</source><translation>Restableciendo la ECU...</translation></message>
    <message><source>The broadcast could not be stopped.</source><translation>No se ha podido detener la difusión.</translation></message>
    <message><source>The broadcast could not be started.</source><translation>No se ha podido activar la difusión.</translation></message>
    <message><source>The stop lights may still be on.</source><translation>Es posible que las luces de freno sigan encendidas.</translation></message>
    <message><source>The wheels may still be braked.</source><translation>Es posible que las ruedas sigan frenadas.</translation></message>
    <!-- Tests -->
    <message><source>KORV Pressure Test</source><translation>Prueba de presión KORV</translation></message>
    <message><source>Control Pressure</source><translation>Presión de mando</translation></message>
    <message><source>Target Pressure</source><translation>Presión nominal</translation></message>
    <message><source>Actual Pressure</source><translation>Presión real</translation></message>
    <message><source>Supply Pressure</source><translation>Presión de alimentación</translation></message>
    <message><source>Demand Pressure</source><translation>Presión solicitada</translation></message>
    <message><source>Brake Pressure  Laden  Modulator H1</source><translation>Freno con carga, modulador H1</translation></message>
    <message><source>Brake Pressure  Laden  Modulator H2</source><translation>Freno con carga, modulador H2</translation></message>
    <message><source>Brake Pressure  Unladen  Modulator H1</source><translation>Freno sin carga, modulador H1</translation></message>
    <message><source>Brake Pressure  Unladen  Modulator H2</source><translation>Freno sin carga, modulador H2</translation></message>
    <message><source>Start the Pressure Test</source><translation>Iniciar la prueba de presión</translation></message>
    <message><source>This is not the trailer at which the test began. The test has ended.</source><translation>Este no es el remolque en el que comenzó la prueba. La prueba ha terminado.</translation></message>
    <message><source>No trailer EBS was identified. The test has ended.</source><translation>No se ha identificado ningún EBS de remolque. La prueba ha terminado.</translation></message>
    <message><source>The link to the ECU is lost. The test begins again when it is back.</source><translation>Se ha perdido el enlace con la ECU. La prueba empieza de nuevo cuando vuelva.</translation></message>
    <message><source>Redundancy Test</source><translation>Prueba de redundancia</translation></message>
    <message><source>Target</source><translation>Nominal</translation></message>
    <message><source>Actual</source><translation>Real</translation></message>
    <message><source>Pressure Modulator H1</source><translation>Modulador de presión H1</translation></message>
    <message><source>Pressure Modulator H2</source><translation>Modulador de presión H2</translation></message>
    <message><source>Start the Redundancy Test</source><translation>Iniciar la prueba de redundancia</translation></message>
    <message><source>Stop the Redundancy Test</source><translation>Detener la prueba de redundancia</translation></message>
    <message><source>Warning Lamp </source><translation>Testigo de aviso</translation></message>
    <message><source>Do You See The Warning Lamp Blinking ON and OFF?</source><translation>¿Ve parpadear la luz de advertencia?</translation></message>
    <message><source>NKT Plus Sensor Test</source><translation>Prueba de sensores NKT Plus</translation></message>
    <message><source>Supply Pressure (psi)</source><translation>Presión de alimentación (psi)</translation></message>
    <message><source>ECU Facing:</source><translation>Orientación de la ECU:</translation></message>
    <message><source>Order Expected</source><translation>Orden esperado</translation></message>
    <message><source>Order Seen</source><translation>Orden observado</translation></message>
    <message><source>  Max Speed (mph)</source><translation>  Velocidad máx. (mph)</translation></message>
    <message><source>Start Sensor Test</source><translation>Iniciar la prueba de sensores</translation></message>
    <message><source>Stop Sensor Test</source><translation>Detener la prueba de sensores</translation></message>
    <message><source>This test checks the correct assignment of the ABS sensors to the modulators. </source><translation>Esta prueba comprueba la asignación de los sensores ABS a los moduladores.</translation></message>
    <message><source>It requires that the wheels be spun in a predetermined order.  </source><translation>Hay que girar las ruedas en un orden determinado.</translation></message>
    <message><source>It is applicable to NKT Plus ECU's only.</source><translation>Solo se aplica a las ECU NKT Plus.</translation></message>
    <message><source> -Sensor Test-</source><translation> -Prueba de sensores-</translation></message>
    <message><source> Sensor Test Error!!!</source><translation> ¡¡¡Error en la prueba de sensores!!!</translation></message>
    <message><source>Spin Tire 1 as shown on the diagram...</source><translation>Gire la rueda 1 indicada en el esquema...</translation></message>
    <message><source>Now Spin Tire 2 as shown on the diagram...</source><translation>Gire ahora la rueda 2 indicada en el esquema...</translation></message>
    <message><source>Now Spin Tire 3 as shown on the diagram...</source><translation>Gire ahora la rueda 3 indicada en el esquema...</translation></message>
    <message><source>Now Spin Tire 4 as shown on the diagram...</source><translation>Gire ahora la rueda 4 indicada en el esquema...</translation></message>
    <message><source>The vehicle is not at a standstill! Click STOP to end testing.</source><translation>¡El vehículo no está parado! Pulse DETENER para terminar.</translation></message>
    <message><source>Secure the vehicle to prevent it from running off and release the hand brake.</source><translation>Asegure el vehículo para que no pueda rodar y suelte el freno de estacionamiento.</translation></message>
    <message><source>Sensor Test Warning</source><translation>Advertencia de la prueba de sensores</translation></message>
    <message><source>The ECU doesn't tell the wheel speeds. Wait, or click STOP to end testing.</source><translation>La ECU no transmite la velocidad de las ruedas. Espere, o pulse DETENER para terminar.</translation></message>
    <message><source>The ECU has not released this tire's brake. Wait, or click STOP to end testing.</source><translation>La ECU no ha soltado el freno de esta rueda. Espere, o pulse DETENER para terminar.</translation></message>
    <message><source>The sensors on the axles do not match the ABS system.</source><translation>Los sensores de los ejes no coinciden con el sistema ABS.</translation></message>
    <!-- Reports -->
    <message><source>Halvane DURNO QRV End-of-Line Report</source><translation>Informe de fin de línea QRV Halvane DURNO</translation></message>
    <message><source>Halvane DURNO QRV Fault Report</source><translation>Informe de fallas QRV Halvane DURNO</translation></message>
    <message><source>Halvane DURNO End-of-Line Report</source><translation>Informe de fin de línea Halvane DURNO</translation></message>
    <message><source>Manufacturer</source><translation>Fabricante</translation></message>
    <message><source>Trailer Type</source><translation>Tipo de remolque</translation></message>
    <message><source>ECU Orientation</source><translation>Sentido de montaje</translation></message>
    <message><source>Facing Rear</source><translation>Hacia atrás</translation></message>
    <message><source>Not Available</source><translation>No disponible</translation></message>
    <message><source>End-of-Line Test Results</source><translation>Resultados de las pruebas de fin de línea</translation></message>
    <message><source>End-of-Line Test Results:</source><translation>Resultados de las pruebas de fin de línea:</translation></message>
    <message><source>   Pressure Test   </source><translation>   Prueba de presión     </translation></message>
    <message><source>   Redundancy Test </source><translation>   Prueba de redundancia </translation></message>
    <message><source>   Sensor Test     </source><translation>   Prueba de sensores    </translation></message>
    <message><source>   Height Sensor CD</source><translation>   Sensor de altura CD   </translation></message>
    <message><source>   Lamp Test       </source><translation>   Prueba del testigo    </translation></message>
    <message><source>   Sensor</source><translation>   Sensor</translation></message>
    <message><source>Sensor</source><translation>Sensor</translation></message>
    <message><source>Max Speed (mph)</source><translation>Velocidad máx. (mph)</translation></message>
    <message><source>File saved successfully in %0:s</source><translation>Archivo guardado en %0:s</translation></message>
    <!-- Faults -->
    <message><source>Sensor c air gap too large</source><translation>Sensor c - entrehierro demasiado grande</translation></message>
    <message><source>Sensor c wheel speed diff.</source><translation>Sensor c - diferencia de velocidad</translation></message>
    <message><source>Sensor c short to 12V</source><translation>Sensor c - cortocircuito a 12V</translation></message>
    <message><source>Sensor c short to ground</source><translation>Sensor c - cortocircuito a masa</translation></message>
    <message><source>Sensor c open circuit</source><translation>Sensor c - circuito abierto</translation></message>
    <message><source>Sensor c open or short circuit</source><translation>Sensor c - circuito abierto o cortocircuito</translation></message>
    <message><source>Sensor c tone wheel defect</source><translation>Sensor c - rueda dentada defectuosa</translation></message>
    <message><source>Sensor c wheel slip</source><translation>Sensor c - deslizamiento de la rueda</translation></message>
    <message><source>Sensor c no speed</source><translation>Sensor c - sin velocidad</translation></message>
    <message><source>Sensor c erratic speed signal</source><translation>Sensor c - señal de velocidad errática</translation></message>
    <message><source>Sensor c chattering</source><translation>Sensor c - vibración</translation></message>
    <message><source>Sensor c bad device or component</source><translation>Sensor c - componente defectuoso</translation></message>
    <message><source>Sensor c wheel speed oscillating</source><translation>Sensor c - velocidad de rueda oscilante</translation></message>
    <message><source>Sensor d air gap too large</source><translation>Sensor d - entrehierro demasiado grande</translation></message>
    <message><source>Sensor d wheel speed diff.</source><translation>Sensor d - diferencia de velocidad</translation></message>
    <message><source>Sensor d short to 12V</source><translation>Sensor d - cortocircuito a 12V</translation></message>
    <message><source>Sensor d short to ground</source><translation>Sensor d - cortocircuito a masa</translation></message>
    <message><source>Sensor d open circuit</source><translation>Sensor d - circuito abierto</translation></message>
    <message><source>Sensor d open or short circuit</source><translation>Sensor d - circuito abierto o cortocircuito</translation></message>
    <message><source>Sensor d tone wheel defect</source><translation>Sensor d - rueda dentada defectuosa</translation></message>
    <message><source>Sensor d wheel slip</source><translation>Sensor d - deslizamiento de la rueda</translation></message>
    <message><source>Sensor d no speed</source><translation>Sensor d - sin velocidad</translation></message>
    <message><source>Sensor d erratic speed signal</source><translation>Sensor d - señal de velocidad errática</translation></message>
    <message><source>Sensor d chattering</source><translation>Sensor d - vibración</translation></message>
    <message><source>Sensor d bad device or component</source><translation>Sensor d - componente defectuoso</translation></message>
    <message><source>Sensor d wheel speed oscillating</source><translation>Sensor d - velocidad de rueda oscilante</translation></message>
    <message><source>Sensor e air gap too large</source><translation>Sensor e - entrehierro demasiado grande</translation></message>
    <message><source>Sensor e wheel speed diff.</source><translation>Sensor e - diferencia de velocidad</translation></message>
    <message><source>Sensor e short to 12V</source><translation>Sensor e - cortocircuito a 12V</translation></message>
    <message><source>Sensor e short to ground</source><translation>Sensor e - cortocircuito a masa</translation></message>
    <message><source>Sensor e open circuit</source><translation>Sensor e - circuito abierto</translation></message>
    <message><source>Sensor e open or short circuit</source><translation>Sensor e - circuito abierto o cortocircuito</translation></message>
    <message><source>Sensor e tone wheel defect</source><translation>Sensor e - rueda dentada defectuosa</translation></message>
    <message><source>Sensor e wheel slip</source><translation>Sensor e - deslizamiento de la rueda</translation></message>
    <message><source>Sensor e no speed</source><translation>Sensor e - sin velocidad</translation></message>
    <message><source>Sensor e erratic speed signal</source><translation>Sensor e - señal de velocidad errática</translation></message>
    <message><source>Sensor e chattering</source><translation>Sensor e - vibración</translation></message>
    <message><source>Sensor e bad device or component</source><translation>Sensor e - componente defectuoso</translation></message>
    <message><source>Sensor e wheel speed oscillating</source><translation>Sensor e - velocidad de rueda oscilante</translation></message>
    <message><source>Sensor e sensor not found</source><translation>Sensor e - sensor no encontrado</translation></message>
    <message><source>Sensor f air gap too large</source><translation>Sensor f - entrehierro demasiado grande</translation></message>
    <message><source>Sensor f wheel speed diff.</source><translation>Sensor f - diferencia de velocidad</translation></message>
    <message><source>Sensor f short to 12V</source><translation>Sensor f - cortocircuito a 12V</translation></message>
    <message><source>Sensor f short to ground</source><translation>Sensor f - cortocircuito a masa</translation></message>
    <message><source>Sensor f open circuit</source><translation>Sensor f - circuito abierto</translation></message>
    <message><source>Sensor f open or short circuit</source><translation>Sensor f - circuito abierto o cortocircuito</translation></message>
    <message><source>Sensor f tone wheel defect</source><translation>Sensor f - rueda dentada defectuosa</translation></message>
    <message><source>Sensor f wheel slip</source><translation>Sensor f - deslizamiento de la rueda</translation></message>
    <message><source>Sensor f no speed</source><translation>Sensor f - sin velocidad</translation></message>
    <message><source>Sensor f erratic speed signal</source><translation>Sensor f - señal de velocidad errática</translation></message>
    <message><source>Sensor f chattering</source><translation>Sensor f - vibración</translation></message>
    <message><source>Sensor f bad device or component</source><translation>Sensor f - componente defectuoso</translation></message>
    <message><source>Sensor f wheel speed oscillating</source><translation>Sensor f - velocidad de rueda oscilante</translation></message>
    <message><source>Sensor f sensor not found</source><translation>Sensor f - sensor no encontrado</translation></message>
    <message><source>ABS relay valve - short to 12V</source><translation>Válvula relé ABS - cortocircuito a 12V</translation></message>
    <message><source>ABS relay valve - short to ground</source><translation>Válvula relé ABS - cortocircuito a masa</translation></message>
    <message><source>ABS relay valve - open circuit</source><translation>Válvula relé ABS - circuito abierto</translation></message>
    <message><source>ABS relay valve - short to 12V or grnd</source><translation>Válvula relé ABS - cortocircuito a 12V o a masa</translation></message>
    <message><source>H2 modulator - short to 12V</source><translation>Modulador H2 - cortocircuito a 12V</translation></message>
    <message><source>H2 modulator - short to ground</source><translation>Modulador H2 - cortocircuito a masa</translation></message>
    <message><source>H2 modulator - open circuit</source><translation>Modulador H2 - circuito abierto</translation></message>
    <message><source>H2 modulator - short to 12V or grnd</source><translation>Modulador H2 - cortocircuito a 12V o a masa</translation></message>
    <message><source>H2 modulator - circuit failure</source><translation>Modulador H2 - falla del circuito</translation></message>
    <message><source>H1 modulator - short to 12V</source><translation>Modulador H1 - cortocircuito a 12V</translation></message>
    <message><source>H1 modulator - short to ground</source><translation>Modulador H1 - cortocircuito a masa</translation></message>
    <message><source>H1 modulator - open circuit</source><translation>Modulador H1 - circuito abierto</translation></message>
    <message><source>H1 modulator - short to 12V or grnd</source><translation>Modulador H1 - cortocircuito a 12V o a masa</translation></message>
    <message><source>H1 modulator - circuit failure</source><translation>Modulador H1 - falla del circuito</translation></message>
    <message><source>EBS relay/Redundancy - short to 12V</source><translation>Relé EBS/redundancia - cortocircuito a 12V</translation></message>
    <message><source>EBS relay/Redundancy - short to ground</source><translation>Relé EBS/redundancia - cortocircuito a masa</translation></message>
    <message><source>EBS relay/Redundancy - open circuit</source><translation>Relé EBS/redundancia - circuito abierto</translation></message>
    <message><source>EBS relay/Redundancy - short to 12V or grnd</source><translation>Relé EBS/redundancia - cortocircuito a 12V o a masa</translation></message>
    <message><source>EBS relay/Pressure sensor - short to 12V</source><translation>Relé EBS/sensor de presión - cortocircuito a 12V</translation></message>
    <message><source>EBS relay/Pressure sensor - short to ground</source><translation>Relé EBS/sensor de presión - cortocircuito a masa</translation></message>
    <message><source>EBS relay/Pressure sensor - defective valve or cable</source><translation>Relé EBS/sensor de presión - válvula o cable defectuoso</translation></message>
    <message><source>EBS relay/Pressure sensor - pressure differential</source><translation>Relé EBS/sensor de presión - diferencia de presión</translation></message>
    <message><source>EBS relay/Pressure sensor - residual pressure</source><translation>Relé EBS/sensor de presión - presión residual</translation></message>
    <message><source>Trailer modulator/Redundancy - short to 12V</source><translation>Modulador del remolque/redundancia - cortocircuito a 12V</translation></message>
    <message><source>Trailer modulator/Redundancy - short to ground</source><translation>Modulador del remolque/redundancia - cortocircuito a masa</translation></message>
    <message><source>Trailer modulator/Redundancy - open circuit</source><translation>Modulador del remolque/redundancia - circuito abierto</translation></message>
    <message><source>Trailer modulator/Redundancy - short to 12V or grnd</source><translation>Modulador del remolque/redundancia - cortocircuito a 12V o a masa</translation></message>
    <message><source>Trailer modulator/Redundancy - circuit failure</source><translation>Modulador del remolque/redundancia - falla del circuito</translation></message>
    <message><source>Pressure sensor - pressure deviation</source><translation>Sensor de presión - desviación de presión</translation></message>
    <message><source>Pressure sensor - short to 12V</source><translation>Sensor de presión - cortocircuito a 12V</translation></message>
    <message><source>Pressure sensor - short to ground</source><translation>Sensor de presión - cortocircuito a masa</translation></message>
    <message><source>Pressure sensor - residual pressure</source><translation>Sensor de presión - presión residual</translation></message>
    <message><source>Pressure sensor - pressure differential</source><translation>Sensor de presión - diferencia de presión</translation></message>
    <message><source>Axle load sensor - irregular data</source><translation>Sensor de carga del eje - datos irregulares</translation></message>
    <message><source>Axle load sensor - short to 12V</source><translation>Sensor de carga del eje - cortocircuito a 12V</translation></message>
    <message><source>Axle load sensor - short to ground</source><translation>Sensor de carga del eje - cortocircuito a masa</translation></message>
    <message><source>Axle load sensor - open circuit</source><translation>Sensor de carga del eje - circuito abierto</translation></message>
    <message><source>Axle load sensor - pressure too low</source><translation>Sensor de carga del eje - presión demasiado baja</translation></message>
    <message><source>Axle load sensor - not calibrated</source><translation>Sensor de carga del eje - sin calibrar</translation></message>
    <message><source>Wear sensor - short to 12V</source><translation>Sensor de desgaste - cortocircuito a 12V</translation></message>
    <message><source>Wear sensor - worn brake lining</source><translation>Sensor de desgaste - forro de freno desgastado</translation></message>
    <message><source>Redundant braking - ABS still active</source><translation>Frenado redundante - ABS todavía activo</translation></message>
    <message><source>Pneumatic control line - residual pressure</source><translation>Línea de mando neumática - presión residual</translation></message>
    <message><source>Internal pressure sensor - value too high</source><translation>Sensor de presión interno - valor demasiado alto</translation></message>
    <message><source>Internal pressure sensor - value too low</source><translation>Sensor de presión interno - valor demasiado bajo</translation></message>
    <message><source>Internal pressure sensor - short to 12V</source><translation>Sensor de presión interno - cortocircuito a 12V</translation></message>
    <message><source>Internal pressure sensor - short to ground</source><translation>Sensor de presión interno - cortocircuito a masa</translation></message>
    <message><source>Internal pressure sensor - open circuit</source><translation>Sensor de presión interno - circuito abierto</translation></message>
    <message><source>Internal pressure sensor - defective cable</source><translation>Sensor de presión interno - cable defectuoso</translation></message>
    <message><source>Internal pressure sensor - fault when driving</source><translation>Sensor de presión interno - falla durante la marcha</translation></message>
    <message><source>External pressure sensor - value too high</source><translation>Sensor de presión externo - valor demasiado alto</translation></message>
    <message><source>External pressure sensor - value too low</source><translation>Sensor de presión externo - valor demasiado bajo</translation></message>
    <message><source>External pressure sensor - short to 12V</source><translation>Sensor de presión externo - cortocircuito a 12V</translation></message>
    <message><source>External pressure sensor - short to ground</source><translation>Sensor de presión externo - cortocircuito a masa</translation></message>
    <message><source>External pressure sensor - open circuit</source><translation>Sensor de presión externo - circuito abierto</translation></message>
    <message><source>External pressure sensor - defective cable</source><translation>Sensor de presión externo - cable defectuoso</translation></message>
    <message><source>External pressure sensor - fault when driving</source><translation>Sensor de presión externo - falla durante la marcha</translation></message>
    <message><source>Lateral acceleration sensor - value too high</source><translation>Sensor de aceleración lateral - valor demasiado alto</translation></message>
    <message><source>Lateral acceleration sensor - value too low</source><translation>Sensor de aceleración lateral - valor demasiado bajo</translation></message>
    <message><source>Lateral acceleration sensor - irregular data</source><translation>Sensor de aceleración lateral - datos irregulares</translation></message>
    <message><source>Lateral acceleration sensor - bad signal</source><translation>Sensor de aceleración lateral - señal incorrecta</translation></message>
    <message><source>Lateral acceleration sensor - fault when driving</source><translation>Sensor de aceleración lateral - falla durante la marcha</translation></message>
    <message><source>Slider status - short to 12V</source><translation>Estado del tren deslizante - cortocircuito a 12V</translation></message>
    <message><source>Slot GIO In/Out - short to 12V</source><translation>Conector GIO entrada/salida - cortocircuito a 12V</translation></message>
    <message><source>Slot GIO In/Out - short to ground</source><translation>Conector GIO entrada/salida - cortocircuito a masa</translation></message>
    <message><source>Slot GIO In/Out - parameter not set</source><translation>Conector GIO entrada/salida - sin parametrizar</translation></message>
    <message><source>GIO analog - short to 12V</source><translation>GIO analógico - cortocircuito a 12V</translation></message>
    <message><source>GIO analog - short to ground</source><translation>GIO analógico - cortocircuito a masa</translation></message>
    <message><source>GIO analog - open circuit</source><translation>GIO analógico - circuito abierto</translation></message>
    <message><source>GIO digital - short to 12V</source><translation>GIO digital - cortocircuito a 12V</translation></message>
    <message><source>GIO digital - short to ground</source><translation>GIO digital - cortocircuito a masa</translation></message>
    <message><source>GIO digital - open circuit</source><translation>GIO digital - circuito abierto</translation></message>
    <message><source>GIO Slot 5 - short to 12V</source><translation>Conector GIO 5 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 5 - short to ground</source><translation>Conector GIO 5 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 5 - parameter not set</source><translation>Conector GIO 5 - sin parametrizar</translation></message>
    <message><source>GIO Slot 4 - short to 12V</source><translation>Conector GIO 4 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 4 - short to ground</source><translation>Conector GIO 4 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 4 - parameter not set</source><translation>Conector GIO 4 - sin parametrizar</translation></message>
    <message><source>GIO Slot 3 - short to 12V</source><translation>Conector GIO 3 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 3 - short to ground</source><translation>Conector GIO 3 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 3 - parameter not set</source><translation>Conector GIO 3 - sin parametrizar</translation></message>
    <message><source>GIO Slot 2 - short to 12V</source><translation>Conector GIO 2 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 2 - short to ground</source><translation>Conector GIO 2 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 2 - parameter not set</source><translation>Conector GIO 2 - sin parametrizar</translation></message>
    <message><source>GIO Slot 1 - short to 12V</source><translation>Conector GIO 1 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 1 - short to ground</source><translation>Conector GIO 1 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 1 - parameter not set</source><translation>Conector GIO 1 - sin parametrizar</translation></message>
    <message><source>GIO Slot 6 - short to 12V</source><translation>Conector GIO 6 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 6 - short to ground</source><translation>Conector GIO 6 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 6 - parameter not set</source><translation>Conector GIO 6 - sin parametrizar</translation></message>
    <message><source>GIO Slot 7 - short to 12V</source><translation>Conector GIO 7 - cortocircuito a 12V</translation></message>
    <message><source>GIO Slot 7 - short to ground</source><translation>Conector GIO 7 - cortocircuito a masa</translation></message>
    <message><source>GIO Slot 7 - parameter not set</source><translation>Conector GIO 7 - sin parametrizar</translation></message>
    <message><source>ABS Sensor - Memory bit</source><translation>Sensor ABS - bit de memoria</translation></message>
    <message><source>Slot subsystem - short to 12V</source><translation>Conector de subsistemas - cortocircuito a 12V</translation></message>
    <message><source>Slot subsystem - short to ground</source><translation>Conector de subsistemas - cortocircuito a masa</translation></message>
    <message><source>Slot subsystem - parameter not set</source><translation>Conector de subsistemas - sin parametrizar</translation></message>
    <message><source>Tension button - defective cable</source><translation>Pulsador de tensado - cable defectuoso</translation></message>
    <message><source>Forced lowering button - digital</source><translation>Pulsador de descenso forzado - entrada/salida digital</translation></message>
    <message><source>Relaxation button - digital</source><translation>Pulsador de distensión - entrada/salida digital</translation></message>
    <message><source>Diagnostic socket - digital</source><translation>Toma de diagnóstico - entrada/salida digital</translation></message>
    <message><source>Telematics - digital</source><translation>Telemática - entrada/salida digital</translation></message>
    <message><source>ZOLK - digital</source><translation>ZOLK - entrada/salida digital</translation></message>
    <message><source>SOVA control unit - bad connection</source><translation>Unidad de mando SOVA - mala conexión</translation></message>
    <message><source>SOVA control unit - defective cable</source><translation>Unidad de mando SOVA - cable defectuoso</translation></message>
    <message><source>Axle load sensor c-d - defective cable</source><translation>Sensor de carga del eje c-d - cable defectuoso</translation></message>
    <message><source>Axle load sensor c-d - pressure too low</source><translation>Sensor de carga del eje c-d - presión demasiado baja</translation></message>
    <message><source>Axle load sensor e-f - defective cable</source><translation>Sensor de carga del eje e-f - cable defectuoso</translation></message>
    <message><source>Axle load sensor e-f - pressure too low</source><translation>Sensor de carga del eje e-f - presión demasiado baja</translation></message>
    <message><source>Distance sensor axle c-d - data is irregular</source><translation>Sensor de recorrido eje c-d - datos irregulares</translation></message>
    <message><source>Distance sensor axle c-d - short to 12V detected</source><translation>Sensor de recorrido eje c-d - cortocircuito a 12V detectado</translation></message>
    <message><source>Distance sensor axle c-d - short to ground detected</source><translation>Sensor de recorrido eje c-d - cortocircuito a masa detectado</translation></message>
    <message><source>Distance sensor axle c-d - defective cable</source><translation>Sensor de recorrido eje c-d - cable defectuoso</translation></message>
    <message><source>Distance sensor axle c-d - value too small</source><translation>Sensor de recorrido eje c-d - valor demasiado pequeño</translation></message>
    <message><source>Distance sensor axle c-d - not calibrated</source><translation>Sensor de recorrido eje c-d - sin calibrar</translation></message>
    <message><source>Distance sensor axle e-f - data is irregular</source><translation>Sensor de recorrido eje e-f - datos irregulares</translation></message>
    <message><source>Distance sensor axle e-f - short to 12V</source><translation>Sensor de recorrido eje e-f - cortocircuito a 12V</translation></message>
    <message><source>Distance sensor axle e-f - short to ground</source><translation>Sensor de recorrido eje e-f - cortocircuito a masa</translation></message>
    <message><source>Distance sensor axle e-f - defective cable</source><translation>Sensor de recorrido eje e-f - cable defectuoso</translation></message>
    <message><source>Distance sensor axle e-f - value too small</source><translation>Sensor de recorrido eje e-f - valor demasiado pequeño</translation></message>
    <message><source>Distance sensor axle e-f - not calibrated</source><translation>Sensor de recorrido eje e-f - sin calibrar</translation></message>
    <message><source>Freely programmable function 3</source><translation>Función de libre programación 3</translation></message>
    <message><source>Freely programmable function 2</source><translation>Función de libre programación 2</translation></message>
    <message><source>Freely programmable function 1</source><translation>Función de libre programación 1</translation></message>
    <message><source>Unloading level switch - short to 12V</source><translation>Interruptor del nivel de descarga - cortocircuito a 12V</translation></message>
    <message><source>Speed signal output - short to 12V</source><translation>Salida de señal de velocidad - cortocircuito a 12V</translation></message>
    <message><source>Speed signal output - short to ground</source><translation>Salida de señal de velocidad - cortocircuito a masa</translation></message>
    <message><source>Speed signal output - open circuit</source><translation>Salida de señal de velocidad - circuito abierto</translation></message>
    <message><source>Distance sensor e-f - incorrect data</source><translation>Sensor de recorrido e-f - datos incorrectos</translation></message>
    <message><source>Distance sensor e-f - short to 12V</source><translation>Sensor de recorrido e-f - cortocircuito a 12V</translation></message>
    <message><source>Distance sensor e-f - short to ground</source><translation>Sensor de recorrido e-f - cortocircuito a masa</translation></message>
    <message><source>Distance sensor e-f - open circuit</source><translation>Sensor de recorrido e-f - circuito abierto</translation></message>
    <message><source>Distance sensor c-d - incorrect data</source><translation>Sensor de recorrido c-d - datos incorrectos</translation></message>
    <message><source>Distance sensor c-d - short to 12V</source><translation>Sensor de recorrido c-d - cortocircuito a 12V</translation></message>
    <message><source>Distance sensor c-d - short to ground</source><translation>Sensor de recorrido c-d - cortocircuito a masa</translation></message>
    <message><source>Distance sensor c-d - open circuit</source><translation>Sensor de recorrido c-d - circuito abierto</translation></message>
    <message><source>SOVA valve - short to 12V</source><translation>Válvula SOVA - cortocircuito a 12V</translation></message>
    <message><source>SOVA valve - short to ground</source><translation>Válvula SOVA - cortocircuito a masa</translation></message>
    <message><source>SOVA valve - open circuit</source><translation>Válvula SOVA - circuito abierto</translation></message>
    <message><source>Steady positive voltage 2 - short to 12V</source><translation>Positivo permanente 2 - cortocircuito a 12V</translation></message>
    <message><source>Steady positive voltage 2 - short to ground</source><translation>Positivo permanente 2 - cortocircuito a masa</translation></message>
    <message><source>Steady positive voltage 2 - open circuit</source><translation>Positivo permanente 2 - circuito abierto</translation></message>
    <message><source>Steady pos. voltage 1 - short to 12V</source><translation>Positivo permanente 1 - cortocircuito a 12V</translation></message>
    <message><source>Steady pos. voltage 1 - short to grnd</source><translation>Positivo permanente 1 - cortocircuito a masa</translation></message>
    <message><source>Steady pos. voltage 1 - open circuit</source><translation>Positivo permanente 1 - circuito abierto</translation></message>
    <message><source>QRV active signal - short to 12V</source><translation>Señal QRV activo - cortocircuito a 12V</translation></message>
    <message><source>QRV active signal - short to ground</source><translation>Señal QRV activo - cortocircuito a masa</translation></message>
    <message><source>QRV active signal - open circuit</source><translation>Señal QRV activo - circuito abierto</translation></message>
    <message><source>ABS active signal - short to 12V</source><translation>Señal ABS activo - cortocircuito a 12V</translation></message>
    <message><source>ABS active signal - short to ground</source><translation>Señal ABS activo - cortocircuito a masa</translation></message>
    <message><source>ABS active signal - open circuit</source><translation>Señal ABS activo - circuito abierto</translation></message>
    <message><source>Road finisher brake - short to 12V</source><translation>Freno de asfaltadora - cortocircuito a 12V</translation></message>
    <message><source>Speed switch 2 - short to 12V</source><translation>Interruptor de velocidad 2 - cortocircuito a 12V</translation></message>
    <message><source>Speed switch 2 - short to ground</source><translation>Interruptor de velocidad 2 - cortocircuito a masa</translation></message>
    <message><source>Speed switch 2 - open circuit</source><translation>Interruptor de velocidad 2 - circuito abierto</translation></message>
    <message><source>Speed switch 1 - short to 12V</source><translation>Interruptor de velocidad 1 - cortocircuito a 12V</translation></message>
    <message><source>Speed switch 1 - short to ground</source><translation>Interruptor de velocidad 1 - cortocircuito a masa</translation></message>
    <message><source>Speed switch 1 - open circuit</source><translation>Interruptor de velocidad 1 - circuito abierto</translation></message>
    <message><source>Residual pressure valve - short to 12V</source><translation>Válvula de presión residual - cortocircuito a 12V</translation></message>
    <message><source>Residual pressure valve - short to ground</source><translation>Válvula de presión residual - cortocircuito a masa</translation></message>
    <message><source>Residual pressure valve - open circuit</source><translation>Válvula de presión residual - circuito abierto</translation></message>
    <message><source>Lift axle valve 2 - short to 12V</source><translation>Válvula de eje elevable 2 - cortocircuito a 12V</translation></message>
    <message><source>Lift axle valve 2 - short to ground</source><translation>Válvula de eje elevable 2 - cortocircuito a masa</translation></message>
    <message><source>Lift axle valve 2 - open circuit</source><translation>Válvula de eje elevable 2 - circuito abierto</translation></message>
    <message><source>Lift axle valve 1 - short to 12V</source><translation>Válvula de eje elevable 1 - cortocircuito a 12V</translation></message>
    <message><source>Lift axle valve 1 - short to ground</source><translation>Válvula de eje elevable 1 - cortocircuito a masa</translation></message>
    <message><source>Lift axle valve 1 - open circuit</source><translation>Válvula de eje elevable 1 - circuito abierto</translation></message>
    <message><source>Supply pressure sensor - value too high</source><translation>Sensor de presión de alimentación - valor demasiado alto</translation></message>
    <message><source>Supply pressure sensor - value too low</source><translation>Sensor de presión de alimentación - valor demasiado bajo</translation></message>
    <message><source>Supply pressure sensor - short to 12V</source><translation>Sensor de presión de alimentación - cortocircuito a 12V</translation></message>
    <message><source>Supply pressure sensor - short to ground</source><translation>Sensor de presión de alimentación - cortocircuito a masa</translation></message>
    <message><source>Supply pressure sensor - err while driving</source><translation>Sensor de presión de alimentación - error durante la marcha</translation></message>
    <message><source>KIV - short to 12V</source><translation>KIV - cortocircuito a 12V</translation></message>
    <message><source>KIV - short to ground</source><translation>KIV - cortocircuito a masa</translation></message>
    <message><source>KIV - open circuit</source><translation>KIV - circuito abierto</translation></message>
    <message><source>SOVA - short to 12V</source><translation>SOVA - cortocircuito a 12V</translation></message>
    <message><source>SOVA - short to ground</source><translation>SOVA - cortocircuito a masa</translation></message>
    <message><source>SOVA - open circuit</source><translation>SOVA - circuito abierto</translation></message>
    <message><source>SOVA - communications interrupted</source><translation>SOVA - comunicación interrumpida</translation></message>
    <message><source>SOVA calibration - incorrect data</source><translation>Calibración SOVA - datos incorrectos</translation></message>
    <message><source>GIO/SOVA - irregular data</source><translation>GIO/SOVA - datos irregulares</translation></message>
    <message><source>GIO/SOVA - short to 12V</source><translation>GIO/SOVA - cortocircuito a 12V</translation></message>
    <message><source>GIO/SOVA - short to ground</source><translation>GIO/SOVA - cortocircuito a masa</translation></message>
    <message><source>GIO/SOVA - open circuit</source><translation>GIO/SOVA - circuito abierto</translation></message>
    <message><source>GIO/SOVA - missing parameters</source><translation>GIO/SOVA - faltan parámetros</translation></message>
    <message><source>J2497 data link - irregular data</source><translation>Enlace de datos J2497 - datos irregulares</translation></message>
    <message><source>J2497 data link - residual pressure</source><translation>Enlace de datos J2497 - presión residual</translation></message>
    <message><source>J1708 data link - irregular data</source><translation>Enlace de datos J1708 - datos irregulares</translation></message>
    <message><source>J1708 data link - residual pressure</source><translation>Enlace de datos J1708 - presión residual</translation></message>
    <message><source>Trailer data link - interference in data reception</source><translation>Enlace de datos del remolque - interferencias en la recepción</translation></message>
    <message><source>Trailer data link - bad or swapped cable</source><translation>Enlace de datos del remolque - cable defectuoso o invertido</translation></message>
    <message><source>Power supply - value too low</source><translation>Alimentación eléctrica - valor demasiado bajo</translation></message>
    <message><source>Power supply - stop light power</source><translation>Alimentación eléctrica - alimentación por luces de freno</translation></message>
    <message><source>Power supply - value too high</source><translation>Alimentación eléctrica - valor demasiado alto</translation></message>
    <message><source>Power supply - short to ground</source><translation>Alimentación eléctrica - cortocircuito a masa</translation></message>
    <message><source>Power supply - circuit interrupt</source><translation>Alimentación eléctrica - circuito interrumpido</translation></message>
    <message><source>Power supply - undervoltage</source><translation>Alimentación eléctrica - subtensión</translation></message>
    <message><source>Parameter setting - irregular data</source><translation>Parametrización - datos irregulares</translation></message>
    <message><source>Parameter setting - checksum error</source><translation>Parametrización - error de suma de comprobación</translation></message>
    <message><source>Parameter setting - start-up not run</source><translation>Parametrización - puesta en servicio no realizada</translation></message>
    <message><source>Trailer modulator - short to 12V</source><translation>Modulador del remolque - cortocircuito a 12V</translation></message>
    <message><source>Trailer modulator - short to Ground</source><translation>Modulador del remolque - cortocircuito a masa</translation></message>
    <message><source>Trailer modulator - service needed</source><translation>Modulador del remolque - requiere mantenimiento</translation></message>
    <message><source>Trailer modulator - defective</source><translation>Modulador del remolque - defectuoso</translation></message>
    <message><source>System error</source><translation>Error del sistema</translation></message>
    <!-- Repair texts -->
    <message><source>Pressure measurement value too high. Check for kinked line.  Compare pressure gauge reading with PC Diagnostic value of the pressure sensor.</source><translation>Presión medida demasiado alta. Compruebe que no haya tuberías dobladas. Compare la lectura del manómetro con el valor del sensor en el diagnóstico por PC.</translation></message>
    <message><source>Pressure measurement value too low. Check for kinked line or blocked filter.  Compare pressure gauge reading with PC Diagnostic value of the pressure sensor.</source><translation>Presión medida demasiado baja. Compruebe que no haya tuberías dobladas ni filtros obstruidos. Compare la lectura del manómetro con el valor del sensor en el diagnóstico por PC.</translation></message>
    <message><source>The pressure in the support bellows of the air suspension is too low when driving.</source><translation>La presión de los fuelles de la suspensión neumática es demasiado baja durante la marcha.</translation></message>
    <message><source>Deviation between the pneumatic control pressure and control pressure via CAN. Was the yellow coupling head connected the whole time? Check the towing vehicle.</source><translation>Desviación entre la presión de mando neumática y la transmitida por CAN. ¿Estuvo conectada todo el tiempo la cabeza de acoplamiento amarilla? Revise el vehículo tractor.</translation></message>
    <message><source>Open or short circuit is detected.  Cable or speed sensor is defective.</source><translation>Se ha detectado un circuito abierto o un cortocircuito. El cable o el sensor de velocidad está defectuoso.</translation></message>
    <message><source>Switch ignition off for 5 seconds.</source><translation>Quite el contacto durante 5 segundos.</translation></message>
    <message><source>Push sensor into holding block for zero gap to tooth wheel.  Check tone ring for damaged teeth.  Check for excessive wheel bearing play.</source><translation>Empuje el sensor en su soporte hasta que toque la rueda dentada. Compruebe que la corona no tenga dientes dañados. Compruebe que el juego del rodamiento no sea excesivo.</translation></message>
    <message><source>Impermissible modulator position.  Check the installation position.  Calibrate the installation position after changing the modulator angle.</source><translation>Posición del modulador no admisible. Compruebe la posición de montaje. Calíbrela después de cambiar el ángulo del modulador.</translation></message>
    <message><source>A component for which there are no parameter settings was detected at slot GIO In/Out.</source><translation>Se ha detectado un componente sin parametrizar en el conector GIO entrada/salida.</translation></message>
    <message><source>Speed difference between axles c-d and e-f too high.  Check whether the number of tone wheel teeth and tire diameter are correct.</source><translation>Diferencia de velocidad excesiva entre los ejes c-d y e-f. Compruebe el número de dientes de las ruedas dentadas y el diámetro de los neumáticos.</translation></message>
    <message><source>Calibrate the distance sensor.</source><translation>Calibre el sensor de recorrido.</translation></message>
    <message><source>There is a fault in the freely programmable function.</source><translation>Hay una falla en la función de libre programación.</translation></message>
    <message><source>Check cable for pinch/cut and check connectors.</source><translation>Compruebe que el cable no esté aplastado ni cortado y revise los conectores.</translation></message>
    <message><source>Turn ignition off for 5 seconds.</source><translation>Quite el contacto durante 5 segundos.</translation></message>
    <message><source>The wear sensor or the cable between the modulator and the wear sensor is faulty.</source><translation>El sensor de desgaste o su cable hacia el modulador está defectuoso.</translation></message>
    <message><source>At least one brake lining is worn.  Check linings and wear sensors and replace if necessary. It is also possible that the cable is not connected or is defective.</source><translation>Al menos un forro de freno está desgastado. Revise los forros y los sensores de desgaste y sustitúyalos si es necesario. También es posible que el cable esté desconectado o defectuoso.</translation></message>
    <message><source>Braking with redundancy pressure - ABS still active.</source><translation>Frenado con presión de redundancia - ABS todavía activo.</translation></message>
    <message><source>Pressure differential &gt; 30 psi between pressure sensors in the EBS RV and the modulator during the standstill function. Is a line kinked?  If the pneumatic system is OK, fit a new pressure sensor.</source><translation>Diferencia de presión &gt; 30 psi en parado entre los sensores de la válvula relé EBS y del modulador. ¿Hay alguna tubería doblada? Si el sistema neumático está bien, sustituya el sensor de presión.</translation></message>
    <message><source>Call Halvane DURNO for customer support and return authorization number if problem persists.</source><translation>Si el problema persiste, llame al servicio de atención al cliente de Halvane DURNO y pida un número de autorización de devolución.</translation></message>
    <message><source>Vehicle has not been put into operation.  Please run initial start-up routine.</source><translation>El vehículo no se ha puesto en servicio. Realice la puesta en servicio inicial.</translation></message>
    <message><source>Residual pressure &gt; 7 psi at connection 2 of the EBS relay valve during motion with brakes released.</source><translation>Presión residual &gt; 7 psi en la conexión 2 de la válvula relé EBS, en marcha con los frenos sueltos.</translation></message>
    <message><source>Pressure deviation between connections 2.1 and 2.2 of the modulator &gt; 0.5 bar during braking. Is there a pressure leak through the leaking brondel brake actuator? Is the exhaust iced up? Fault condition: Pressure difference in EBS regulation right/left &gt; .</source><translation>Desviación de presión &gt; 0,5 bar al frenar entre las conexiones 2.1 y 2.2 del modulador. ¿Tiene fugas el actuador de freno brondel? ¿Está helado el escape? Condición de la falla: diferencia de presión derecha/izquierda excesiva en la regulación EBS.</translation></message>
    <message><source>Residual pressure &gt; 15 psi in the line to the brake cylinder.  If this fault can be ruled out: fit a new modulator.</source><translation>Presión residual &gt; 15 psi en la tubería del cilindro de freno. Si se puede descartar esta falla, sustituya el modulador.</translation></message>
    <message><source>Pressure differential &gt; 2 bar between the two brake pressure sensors in the modulator during the standstill function.  Is there a severe leak on a brake cylinder? If the pneumatic system is OK, fit a new modulator.</source><translation>Diferencia de presión &gt; 2 bar en parado entre los dos sensores de presión de frenado del modulador. ¿Hay una fuga importante en un cilindro de freno? Si el sistema neumático está bien, sustituya el modulador.</translation></message>
    <message><source>Residual pressure &gt; 7 psi at connection 2.1 or 2.2 of the modulator during motion with brakes released.</source><translation>Presión residual &gt; 7 psi en la conexión 2.1 o 2.2 del modulador, en marcha con los frenos sueltos.</translation></message>
    <message><source>No axle load transmitted from the ECU.</source><translation>La ECU no transmite ninguna carga de eje.</translation></message>
    <message><source>The pole wheel is eccentric.  Check the concentricity of the pole wheel and replace, if necessary.</source><translation>La rueda dentada está descentrada. Compruebe su concentricidad y sustitúyala si es necesario.</translation></message>
    <message><source>Forward</source><translation>Delante</translation></message>
</context>
</TS>
