<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Tractor KIV</source><translation>KIV de tractor Halvane DURNO</translation></message>
    <message><source>Halvane DURNO Trailer KIV</source><translation>KIV de remolque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Tractor KIV</source><translation>Diagnóstico por PC del KIV de tractor Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer KIV</source><translation>Diagnóstico por PC del KIV de remolque Halvane DURNO</translation></message>
    <message><source>&amp;Components</source><translation>&amp;Componentes</translation></message>
    <message><source>&amp;Raise / Lower</source><translation>&amp;Subir / Bajar</translation></message>
    <message><source>&amp;Calibrate Height Sensors</source><translation>&amp;Calibrar los sensores de altura</translation></message>
    <message><source>Calibrate Pressure &amp;Sensor</source><translation>Calibrar el &amp;sensor de presión</translation></message>
    <message><source>&amp;Axle Load Curve</source><translation>Curva de c&amp;arga del eje</translation></message>
    <message><source>Axles With &amp;Traction</source><translation>Ejes con &amp;tracción</translation></message>
    <message><source>Lift/Tag Axle &amp;Without Traction</source><translation>Eje &amp;elevable/auxiliar sin tracción</translation></message>
    <message><source>KIV &amp;Help</source><translation>Ayuda de &amp;KIV</translation></message>
    <message><source>Raise or Lower</source><translation>Subir o bajar</translation></message>
    <message><source>Operating Mode</source><translation>Modo de funcionamiento</translation></message>
    <message><source>KIV Height</source><translation>Altura KIV</translation></message>
    <message><source>Valves</source><translation>Válvulas</translation></message>
    <message><source>Main</source><translation>Principal</translation></message>
    <message><source>Bellow</source><translation>Fuelle</translation></message>
    <message><source>Tag Axle</source><translation>Eje auxiliar</translation></message>
    <message><source>Height (cnts)</source><translation>Altura (puntos)</translation></message>
    <message><source>Raising</source><translation>Subida</translation></message>
    <message><source>Lowering</source><translation>Bajada</translation></message>
    <message><source>Calibration Values</source><translation>Valores de calibración</translation></message>
    <message><source>Normal</source><translation>Normal</translation></message>
    <message><source>High</source><translation>Alto</translation></message>
    <message><source>Stop </source><translation>Parada</translation></message>
    <message><source>Manual Lowering</source><translation>Bajada manual</translation></message>
    <message><source>Manual Raising</source><translation>Subida manual</translation></message>
    <message><source>Not Defined</source><translation>No definido</translation></message>
    <message><source>Automatic Lowering</source><translation>Bajada automática</translation></message>
    <message><source>Automatic Raising</source><translation>Subida automática</translation></message>
    <message><source>At Ride Height</source><translation>A la altura de marcha</translation></message>
    <message><source>Above Ride Height</source><translation>Sobre la altura de marcha</translation></message>
    <message><source>Below Ride Height</source><translation>Bajo la altura de marcha</translation></message>
    <message><source>Activated</source><translation>Activado</translation></message>
    <message><source>Deactivated</source><translation>Desactivado</translation></message>
    <message><source>No Action</source><translation>Sin acción</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO KIV Fault Report</source><translation>Informe de fallas KIV Halvane DURNO</translation></message>
    <message><source>Level Sensor - Shorted to 12V</source><translation>Sensor de altura - Cortocircuito a 12V</translation></message>
    <message><source>Level Sensor - Open</source><translation>Sensor de altura - Circuito abierto</translation></message>
    <message><source>Level Sensor - Shorted to Gnd</source><translation>Sensor de altura - Cortocircuito a tierra</translation></message>
    <message><source>Pressure Sensor - Shorted to 12V</source><translation>Sensor de presión - Cortocircuito a 12V</translation></message>
    <message><source>Pressure Sensor - Open</source><translation>Sensor de presión - Circuito abierto</translation></message>
    <message><source>Pressure Sensor - Shorted to Gnd</source><translation>Sensor de presión - Cortocircuito a tierra</translation></message>
    <message><source>Speed Signal - Abnormal Update Rate</source><translation>Señal de velocidad - Frecuencia de actualización anómala</translation></message>
    <message><source>ECU Specific Data - Checksum Error</source><translation>Datos de la ECU - Error de suma de control</translation></message>
    <message><source>Parameter Data - Checksum Error</source><translation>Parámetros - Error de suma de control</translation></message>
    <message><source>Level Sensor Cal. Data - Checksum Error</source><translation>Calibración de altura - Error de suma de control</translation></message>
    <message><source>Pressure Sensor Cal. Data - Checksum Error</source><translation>Calibración de presión - Error de suma de control</translation></message>
    <message><source>Max Axle Load Data - Checksum Error</source><translation>Carga máx. del eje - Error de suma de control</translation></message>
    <message><source>Replace ECU.</source><translation>Sustituya la ECU.</translation></message>
    <message><source>The speed signal has an abnormal update rate.  Check the connection to the SAE lines.</source><translation>La señal de velocidad llega con una frecuencia anómala.  Revise la conexión a las líneas SAE.</translation></message>
    <message><source>DC voltage detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Se ha detectado tensión continua en el sensor.  Revise su cableado.  Sustituya el sensor o el cable si es necesario.</translation></message>
    <message><source>Open circuit is detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Se ha detectado un circuito abierto en el sensor.  Revise su cableado.  Sustituya el sensor o el cable si es necesario.</translation></message>
    <message><source>Short circuit to ground detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Se ha detectado un cortocircuito a tierra en el sensor.  Revise su cableado.  Sustituya el sensor o el cable si es necesario.</translation></message>
    <message><source>Enter the correct checksum values using the diagnostic tool.</source><translation>Introduzca las sumas de control correctas con la herramienta de diagnóstico.</translation></message>
    <!-- Moving and calibrating -->
    <message><source>&amp;Raise</source><translation>S&amp;ubir</translation></message>
    <message><source>&amp;Lower</source><translation>&amp;Bajar</translation></message>
    <message><source>&amp;Stop</source><translation>&amp;Detener</translation></message>
    <message><source>Cali&amp;brate</source><translation>Cal&amp;ibrar</translation></message>
    <message><source>Height (cnts.)</source><translation>Altura (puntos)</translation></message>
    <message><source>Raise suspension</source><translation>Subir la suspensión</translation></message>
    <message><source>Lower suspension</source><translation>Bajar la suspensión</translation></message>
    <message><source>Stop raise/lower</source><translation>Detener la subida o la bajada</translation></message>
    <message><source>Calibrate current level</source><translation>Calibrar el nivel actual</translation></message>
    <message><source>Calibrate KIV</source><translation>Calibrar el KIV</translation></message>
    <message><source>High Level :</source><translation>Nivel alto:</translation></message>
    <message><source>Normal Level :</source><translation>Nivel normal:</translation></message>
    <message><source>Low Level :</source><translation>Nivel bajo:</translation></message>
    <message><source>Calibrate Pressure Sensor</source><translation>Calibrar el sensor de presión</translation></message>
    <message><source>The bellows must be fully exhasted.</source><translation>Los fuelles deben estar completamente vacíos.</translation></message>
    <message><source>If not, lower the suspension and then select the Calibrate button</source><translation>Si no lo están, baje la suspensión y después pulse Calibrar</translation></message>
    <message><source>Calibration complete.</source><translation>Calibración terminada.</translation></message>
    <message><source>Calibration failed.</source><translation>La calibración ha fallado.</translation></message>
</context>
</TS>
