<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Bus SOVA</source><translation>Halvane DURNO SOVA autobús</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Bus SOVA</source><translation>Diagnóstico por PC del SOVA de autobús Halvane DURNO</translation></message>
    <message><source>     and the DURNO SOVA ECU.</source><translation>     y la ECU SOVA DURNO.</translation></message>
    <message><source>SOVA &amp;ECU</source><translation>&amp;ECU SOVA</translation></message>
    <message><source>&amp;Calibration Values</source><translation>Valores de &amp;calibración</translation></message>
    <message><source>&amp;Raise/Lower</source><translation>&amp;Subir/bajar</translation></message>
    <message><source>&amp;Activate Outputs</source><translation>&amp;Activar salidas</translation></message>
    <message><source>Cali&amp;bration</source><translation>Cali&amp;bración</translation></message>
    <message><source>&amp;Display Calibration Values</source><translation>&amp;Mostrar valores de calibración</translation></message>
    <message><source>&amp;Calibrate Vehicle</source><translation>&amp;Calibrar el vehículo</translation></message>
    <message><source>&amp;Key In Calibration Values</source><translation>&amp;Introducir valores de calibración</translation></message>
    <message><source>&amp;Edit ECU Parameters</source><translation>&amp;Editar parámetros de la ECU</translation></message>
    <message><source>Edit Parameters On &amp;Hard Drive</source><translation>Editar parámetros en el disco &amp;duro</translation></message>
    <message><source>&amp;Download From Hard Drive To ECU</source><translation>&amp;Transferir del disco duro a la ECU</translation></message>
    <message><source>SOVA &amp;Help</source><translation>Ayuda de &amp;SOVA</translation></message>
    <message><source>Activate the SOVA Outputs</source><translation>Activar las salidas SOVA</translation></message>
    <message><source>Raise/Lower the Vehicle</source><translation>Subir/bajar el vehículo</translation></message>
    <message><source>Remote Switches</source><translation>Interruptores de mando</translation></message>
    <message><source>Low Ride</source><translation>Nivel bajo</translation></message>
    <message><source>High Ride</source><translation>Nivel alto</translation></message>
    <message><source>Recover</source><translation>Recuperar nivel</translation></message>
    <message><source>Automatic Kneeling</source><translation>Arrodillamiento automático</translation></message>
    <message><source>Manual Kneeling</source><translation>Arrodillamiento manual</translation></message>
    <message><source>Input Status</source><translation>Estado de las entradas</translation></message>
    <message><source>Wheelchair Lift Unstowed</source><translation>Elevador de silla desplegado</translation></message>
    <message><source>Park Brake Applied</source><translation>Freno de estacionamiento aplicado</translation></message>
    <message><source>Door Open</source><translation>Puerta abierta</translation></message>
    <message><source>Transmission In Neutral</source><translation>Transmisión en punto muerto</translation></message>
    <message><source>Service Brake Applied</source><translation>Freno de servicio aplicado</translation></message>
    <message><source>Shipping Level</source><translation>Nivel de transporte</translation></message>
    <message><source>Distance Sensors</source><translation>Sensores de altura</translation></message>
    <message><source>Valve Relay</source><translation>Relé de válvulas</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO SOVA Fault Report</source><translation>Informe de fallas SOVA Halvane DURNO</translation></message>
    <message><source>ECU Type : </source><translation>Tipo de ECU : </translation></message>
    <message><source>Front Axle Valve - Open</source><translation>Válvula eje delantero - Circuito abierto</translation></message>
    <message><source>Front Axle Valve - Grounded</source><translation>Válvula eje delantero - A masa</translation></message>
    <message><source>Rear Right Valve - Open</source><translation>Válvula trasera der. - Circuito abierto</translation></message>
    <message><source>Rear Right Valve - Grounded</source><translation>Válvula trasera der. - A masa</translation></message>
    <message><source>Rear Left Valve - Open</source><translation>Válvula trasera izq. - Circuito abierto</translation></message>
    <message><source>Rear Left Valve - Grounded</source><translation>Válvula trasera izq. - A masa</translation></message>
    <message><source>3/2 Valve - Open</source><translation>Válvula 3/2 - Circuito abierto</translation></message>
    <message><source>3/2 Valve - Grounded</source><translation>Válvula 3/2 - A masa</translation></message>
    <message><source>Front Dist. Sensor - Open</source><translation>Sensor de altura delantero - Circuito abierto</translation></message>
    <message><source>Front Dist. Sensor - Grounded</source><translation>Sensor de altura delantero - A masa</translation></message>
    <message><source>Rear Right Dist. Sensor - Open</source><translation>Sensor de altura trasero der. - Circuito abierto</translation></message>
    <message><source>Rear Right Dist. Sensor - Grounded</source><translation>Sensor de altura trasero der. - A masa</translation></message>
    <message><source>Rear Left Dist. Sensor - Open</source><translation>Sensor de altura trasero izq. - Circuito abierto</translation></message>
    <message><source>Rear Left Dist. Sensor - Grounded</source><translation>Sensor de altura trasero izq. - A masa</translation></message>
    <message><source>Aux. Tank Control - Open</source><translation>Control del depósito aux. - Circuito abierto</translation></message>
    <message><source>Aux. Tank Control - Grounded</source><translation>Control del depósito aux. - A masa</translation></message>
    <message><source>Exterior Sounder - Open</source><translation>Avisador exterior - Circuito abierto</translation></message>
    <message><source>Exterior Sounder - Grounded</source><translation>Avisador exterior - A masa</translation></message>
    <message><source>Wheel Chair Lift Inhibit - Open</source><translation>Bloqueo del elevador - Circuito abierto</translation></message>
    <message><source>Wheel Chair Lift Inhibit - Grounded</source><translation>Bloqueo del elevador - A masa</translation></message>
    <message><source>Output Dash Sounder - Open</source><translation>Avisador del tablero - Circuito abierto</translation></message>
    <message><source>Output Dash Sounder - Grounded</source><translation>Avisador del tablero - A masa</translation></message>
    <message><source>Missing Road Speed</source><translation>Falta la velocidad del vehículo</translation></message>
    <message><source>Internal Valve Relay</source><translation>Relé interno de válvulas</translation></message>
    <message><source>Parameter - Erratic Data</source><translation>Parámetros - Datos erráticos</translation></message>
    <message><source>Sensor Cal. Data - Erratic Data</source><translation>Calibración de sensores - Datos erráticos</translation></message>
    <message><source>Sensor Data - Out of Calibration</source><translation>Datos de sensores - Fuera de calibración</translation></message>
    <message><source>DURNO Data - Erratic Data</source><translation>Datos DURNO - Datos erráticos</translation></message>
    <message><source>DURNO Data - Bad ECU</source><translation>Datos DURNO - ECU defectuosa</translation></message>
    <message><source>Reconfigure the SOVA ECU before proceeding with diagnostics.</source><translation>Reconfigure la ECU SOVA antes de continuar con el diagnóstico.</translation></message>
    <message><source>Reconfigure the SOVA system.</source><translation>Reconfigure el sistema SOVA.</translation></message>
    <message><source>Replace the ECU and then reconfigure and recalibrate the system.</source><translation>Sustituya la ECU y después reconfigure y recalibre el sistema.</translation></message>
    <message><source>Failure in the SOVA wiring or in the SOVA ECU.  Check the voltage between pins 9 &amp; 27 and 1 &amp; 27 for 24V.  Unknown voltage on an output valve or faulty relay.  Error will clear automatically.</source><translation>Falla en el cableado SOVA o en la ECU SOVA.  Compruebe que haya 24 V entre los pines 9 y 27 y entre 1 y 27.  Tensión desconocida en una válvula de salida o relé defectuoso.  El error se borra automáticamente.</translation></message>
    <message><source>Check the SAE data bus connecting cables and repair if necessary.</source><translation>Revise los cables del bus de datos SAE y repárelos si es necesario.</translation></message>
    <message><source>Check rear right distance sensor, connecting cable and connector for damage.  Resistance between pins 8 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Compruebe que el sensor de altura trasero derecho, su cable y su conector no estén dañados.  La resistencia entre los pines 8 y 27 debe ser de 120 ohmios (de 110 a 130 ohmios).</translation></message>
    <message><source>Check rear left distance sensor, connecting cable and connector for damage.  Resistance between pins 25 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Compruebe que el sensor de altura trasero izquierdo, su cable y su conector no estén dañados.  La resistencia entre los pines 25 y 27 debe ser de 120 ohmios (de 110 a 130 ohmios).</translation></message>
    <message><source>Check front axle distance sensor, connecting cable and connector for damage.  Resistance between pins 26 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Compruebe que el sensor de altura del eje delantero, su cable y su conector no estén dañados.  La resistencia entre los pines 26 y 27 debe ser de 120 ohmios (de 110 a 130 ohmios).</translation></message>
    <message><source>Check the central 3/2 valve, connecting cable and connector for damage.  Resistance between pins 15 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Compruebe que la válvula central 3/2, su cable y su conector no estén dañados.  La resistencia entre los pines 15 y 27 debe ser de 75 ohmios (de 70 a 80 ohmios).</translation></message>
    <message><source>Check the rear left valve, connecting cable and connector for damage.  Resistance between pins 13 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Compruebe que la válvula trasera izquierda, su cable y su conector no estén dañados.  La resistencia entre los pines 13 y 27 debe ser de 75 ohmios (de 70 a 80 ohmios).</translation></message>
    <message><source>Check the rear right valve, connecting cable and connector for damage.  Resistance between pins 31 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Compruebe que la válvula trasera derecha, su cable y su conector no estén dañados.  La resistencia entre los pines 31 y 27 debe ser de 75 ohmios (de 70 a 80 ohmios).</translation></message>
    <message><source>Check the front axle valve, connecting cable and connector for damage.  Resistance between pins 30 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Compruebe que la válvula del eje delantero, su cable y su conector no estén dañados.  La resistencia entre los pines 30 y 27 debe ser de 75 ohmios (de 70 a 80 ohmios).</translation></message>
    <message><source>Check the exterior sounder, connecting cable and connector for damage.  Check resistance between pins 12 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Compruebe que el avisador exterior, su cable y su conector no estén dañados.  Compruebe la resistencia entre los pines 12 y 27.  Para la medición, consulte los esquemas de cableado del vehículo.</translation></message>
    <message><source>Check the auxiliary tank control, connecting cable and connector for damage.  Check resistance between pins 29 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Compruebe que el control del depósito auxiliar, su cable y su conector no estén dañados.  Compruebe la resistencia entre los pines 29 y 27.  Para la medición, consulte los esquemas de cableado del vehículo.</translation></message>
    <message><source>Check the output dash sounder, connecting cable and connector for damage.  Check resistance between pins 11 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Compruebe que el avisador del tablero, su cable y su conector no estén dañados.  Compruebe la resistencia entre los pines 11 y 27.  Para la medición, consulte los esquemas de cableado del vehículo.</translation></message>
    <message><source>Check the wheel chair lift, connecting cable and connector for damage.  Check resistance between pins 32 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Compruebe que el elevador de silla de ruedas, su cable y su conector no estén dañados.  Compruebe la resistencia entre los pines 32 y 27.  Para la medición, consulte los esquemas de cableado del vehículo.</translation></message>
    <!-- Raise and lower -->
    <message><source>Calibrate</source><translation>Calibrar</translation></message>
    <message><source>Raise (Alt + Up Arrow)</source><translation>Subir (Alt + flecha arriba)</translation></message>
    <message><source>Lower (Alt + Down Arrow)</source><translation>Bajar (Alt + flecha abajo)</translation></message>
    <message><source>Stop Raise/Lower (Alt + S) or (Alt + Left Arrow)</source><translation>Detener el movimiento (Alt + S) o (Alt + flecha izquierda)</translation></message>
    <message><source>&amp;Front Axle</source><translation>Eje delantero (&amp;F)</translation></message>
    <message><source>Rear &amp;Left</source><translation>Trasero izquierdo (&amp;L)</translation></message>
    <message><source>Rear &amp;Right</source><translation>Trasero derecho (&amp;R)</translation></message>
    <message><source>Check/Uncheck Front Axle (Alt + F)</source><translation>Marcar/desmarcar el eje delantero (Alt + F)</translation></message>
    <message><source>Check/Uncheck Rear Left Axle (Alt + L)</source><translation>Marcar/desmarcar el lado trasero izquierdo (Alt + L)</translation></message>
    <message><source>Check/Uncheck Rear Right Axle (Alt + R)</source><translation>Marcar/desmarcar el lado trasero derecho (Alt + R)</translation></message>
    <message><source>Select axle to Raise/Lower</source><translation>Seleccione el eje que desea subir/bajar</translation></message>
    <message><source>Calibrate the current level</source><translation>Calibrar el nivel actual</translation></message>
    <!-- Outputs and lamps -->
    <message><source>Actuate Lamps</source><translation>Accionar testigos</translation></message>
    <message><source>Lamp Selection</source><translation>Selección de testigo</translation></message>
    <message><source>Select lamp to activate</source><translation>Seleccione el testigo que desea activar</translation></message>
    <message><source>Status of lamp activation</source><translation>Estado de la activación del testigo</translation></message>
    <message><source>Activate selected lamp</source><translation>Activar el testigo seleccionado</translation></message>
    <message><source>Activating </source><translation>Accionando: </translation></message>
    <message><source>Turning </source><translation>Conmutando: </translation></message>
    <message><source>To turn the High Ride lamp on, check this box and then hit Send.</source><translation>Para encender el testigo de nivel alto, marque esta casilla y pulse Enviar.</translation></message>
    <message><source>Exterior Sounder</source><translation>Avisador exterior</translation></message>
    <message><source>Exterior Sounder On</source><translation>Avisador exterior activado</translation></message>
    <message><source>Exterior Sounder Off</source><translation>Avisador exterior desactivado</translation></message>
    <message><source>Turn Exterior Sounder On</source><translation>Activar el avisador exterior</translation></message>
    <message><source>Turn Exterior Sounder Off</source><translation>Desactivar el avisador exterior</translation></message>
    <message><source>Dash Sounder</source><translation>Avisador del tablero</translation></message>
    <message><source>Dash Sounder On</source><translation>Avisador del tablero activado</translation></message>
    <message><source>Dash Sounder Off</source><translation>Avisador del tablero desactivado</translation></message>
    <message><source>Turn Dash Sounder On</source><translation>Activar el avisador del tablero</translation></message>
    <message><source>Turn Dash Sounder Off</source><translation>Desactivar el avisador del tablero</translation></message>
    <message><source>Auxiliary Tank Control</source><translation>Control del depósito auxiliar</translation></message>
    <message><source>Auxiliary Tank Control On</source><translation>Control del depósito auxiliar activado</translation></message>
    <message><source>Auxiliary Tank Control Off</source><translation>Control del depósito auxiliar desactivado</translation></message>
    <message><source>Turn Auxiliary Tank Control On</source><translation>Activar el control del depósito auxiliar</translation></message>
    <message><source>Turn Auxiliary Tank Control Off</source><translation>Desactivar el control del depósito auxiliar</translation></message>
    <message><source>Wheel Chair Lift Inhibit</source><translation>Bloqueo del elevador</translation></message>
    <message><source>Wheel Chair Lift Inhibit On</source><translation>Bloqueo del elevador activado</translation></message>
    <message><source>Wheel Chair Lift Inhibit Off</source><translation>Bloqueo del elevador desactivado</translation></message>
    <message><source>Turn Wheel Chair Lift Inhibit On</source><translation>Activar el bloqueo del elevador</translation></message>
    <message><source>Turn Wheel Chair Lift Inhibit Off</source><translation>Desactivar el bloqueo del elevador</translation></message>
    <message><source>3/2 Valve</source><translation>Válvula 3/2</translation></message>
    <message><source>3/2 Valve On</source><translation>Válvula 3/2 activada</translation></message>
    <message><source>3/2 Valve Off</source><translation>Válvula 3/2 desactivada</translation></message>
    <message><source>Turn 3/2 Valve On</source><translation>Activar la válvula 3/2</translation></message>
    <message><source>Turn 3/2 Valve Off</source><translation>Desactivar la válvula 3/2</translation></message>
    <message><source>High Ride Lamp On</source><translation>Testigo de nivel alto encendido</translation></message>
    <message><source>High Ride Lamp Off</source><translation>Testigo de nivel alto apagado</translation></message>
    <message><source>Turn High Ride Lamp Off</source><translation>Apagar el testigo de nivel alto</translation></message>
    <message><source>Low Ride Lamp On</source><translation>Testigo de nivel bajo encendido</translation></message>
    <message><source>Low Ride Lamp Off</source><translation>Testigo de nivel bajo apagado</translation></message>
    <message><source>Turn Low Ride Lamp Off</source><translation>Apagar el testigo de nivel bajo</translation></message>
    <message><source>Turn Low Ride Lamp On</source><translation>Encender el testigo de nivel bajo</translation></message>
    <message><source>Kneeling Lamp On</source><translation>Testigo de arrodillamiento encendido</translation></message>
    <message><source>Kneeling Lamp Off</source><translation>Testigo de arrodillamiento apagado</translation></message>
    <message><source>Turn Kneeling Lamp Off</source><translation>Apagar el testigo de arrodillamiento</translation></message>
    <message><source>Turn Kneeling Lamp On</source><translation>Encender el testigo de arrodillamiento</translation></message>
    <message><source>Ride Fault Lamp On</source><translation>Testigo de falla de suspensión encendido</translation></message>
    <message><source>Ride Fault Lamp Off</source><translation>Testigo de falla de suspensión apagado</translation></message>
    <message><source>Turn Ride Fault Lamp Off</source><translation>Apagar el testigo de falla de suspensión</translation></message>
    <message><source>Turn Ride Fault Lamp On</source><translation>Encender el testigo de falla de suspensión</translation></message>
    <!-- Parameters -->
    <message><source>Page 1</source><translation>Página 1</translation></message>
    <message><source>Page 2</source><translation>Página 2</translation></message>
    <message><source>Page 3</source><translation>Página 3</translation></message>
    <message><source>Page 4</source><translation>Página 4</translation></message>
    <message><source>SOVA Parameters</source><translation>Parámetros SOVA</translation></message>
    <message><source>&amp;Save to File</source><translation>&amp;Guardar en archivo</translation></message>
    <message><source>&amp;Write to ECU</source><translation>&amp;Escribir en la ECU</translation></message>
    <message><source>Both</source><translation>Ambos</translation></message>
    <message><source>Parameter</source><translation>Parámetro</translation></message>
    <message><source>Automatic</source><translation>Automático</translation></message>
    <message><source>Valve State Upon Implausibility</source><translation>Estado de las válvulas ante valores no plausibles</translation></message>
    <message><source>Front/Rear Axle Air-Suspended</source><translation>Eje delantero/trasero con suspensión neumática</translation></message>
    <message><source>Auto Detection of Devices at Pins 11, 12, 29,32</source><translation>Detección automática de dispositivos en los pines 11, 12, 29, 32</translation></message>
    <message><source>Level Adjustment at Rear During Kneeling</source><translation>Ajuste del nivel trasero durante el arrodillamiento</translation></message>
    <message><source>Number of Distance Sensors at Rear</source><translation>Número de sensores de altura traseros</translation></message>
    <message><source>Location of Distance Sensors at Rear</source><translation>Ubicación de los sensores de altura traseros</translation></message>
    <message><source>Number of Calibration Levels</source><translation>Número de niveles de calibración</translation></message>
    <message><source>Detection of Devices</source><translation>Detección de dispositivos</translation></message>
    <message><source>Exterior Sounder at Pin 12</source><translation>Avisador exterior en el pin 12</translation></message>
    <message><source>Auxiliary Tank Control at Pin 29</source><translation>Control del depósito auxiliar en el pin 29</translation></message>
    <message><source>Dash Sounder at Pin 11</source><translation>Avisador del tablero en el pin 11</translation></message>
    <message><source>Wheel Chair Lift Inhibit at Pin 32</source><translation>Bloqueo del elevador en el pin 32</translation></message>
    <message><source>Failure Monitoring of Exterior Sounder</source><translation>Supervisión de fallas del avisador exterior</translation></message>
    <message><source>Failure Monitoring of Auxiliary Tank Control</source><translation>Supervisión de fallas del control del depósito auxiliar</translation></message>
    <message><source>Failure Monitoring of Dash Sounder</source><translation>Supervisión de fallas del avisador del tablero</translation></message>
    <message><source>Failure Monitoring of Wheel Chair Lift</source><translation>Supervisión de fallas del elevador</translation></message>
    <message><source>Failure Monitoring of Road Speed PID</source><translation>Supervisión de fallas del PID de velocidad</translation></message>
    <message><source>Automatic Broadcasting of Faults</source><translation>Difusión automática de fallas</translation></message>
    <message><source>Indicate Current Level While Kneeling</source><translation>Indicar el nivel actual durante el arrodillamiento</translation></message>
    <message><source>Ignore Door Position During Recover From Kneel</source><translation>Ignorar la posición de las puertas al recuperar el nivel</translation></message>
    <message><source>Difference Between Shipping and Normal Levels, Front</source><translation>Diferencia entre nivel de transporte y normal, delante</translation></message>
    <message><source>Difference Between Shipping and Normal Levels, Rear</source><translation>Diferencia entre nivel de transporte y normal, detrás</translation></message>
    <message><source>Plausibility Limit During Lowering at Front</source><translation>Límite de plausibilidad al bajar, delante</translation></message>
    <message><source>Plausibility Limit During Lowering at Rear</source><translation>Límite de plausibilidad al bajar, detrás</translation></message>
    <message><source>Tolerance for Nominal Level at Front</source><translation>Tolerancia del nivel nominal, delante</translation></message>
    <message><source>Tolerance for Nominal Level at Rear</source><translation>Tolerancia del nivel nominal, detrás</translation></message>
    <message><source>Allowable Left/Right Deviation Within Nominal Levels</source><translation>Desviación izq./der. admisible dentro de los niveles nominales</translation></message>
    <message><source>Allowable Left/Right Deviation Beyond Nominal Levels</source><translation>Desviación izq./der. admisible fuera de los niveles nominales</translation></message>
    <message><source>Allowable Front/Rear Deviation During Raising</source><translation>Desviación delante/detrás admisible al subir</translation></message>
    <message><source>Allowable Front/Rear Deviation During Lowering</source><translation>Desviación delante/detrás admisible al bajar</translation></message>
    <message><source>Difference Between Normal and Kneeling Level, Front</source><translation>Diferencia entre nivel normal y arrodillado, delante</translation></message>
    <message><source>Kneeling Offset</source><translation>Compensación de arrodillamiento</translation></message>
    <message><source>Allowable Level Increase 7 Seconds After Starting, Rear</source><translation>Aumento de nivel admisible 7 segundos tras arrancar, detrás</translation></message>
    <message><source>Speed Up To Which Height Changes are Possible</source><translation>Velocidad hasta la que se puede cambiar la altura</translation></message>
    <message><source>Control Delay at Standstill</source><translation>Retardo de regulación en parado</translation></message>
    <message><source>Control Delay at Driving</source><translation>Retardo de regulación en marcha</translation></message>
    <message><source>Buffer Recognition Time</source><translation>Tiempo de detección del tope</translation></message>
    <message><source>Wheel Chair Lift Inhibit Limit</source><translation>Límite de bloqueo del elevador</translation></message>
    <message><source>Vehicle Speed at Which Dash Sounder is Activated</source><translation>Velocidad a la que se activa el avisador del tablero</translation></message>
    <message><source>Delay of Plausibility Check after Ignition On</source><translation>Retardo del control de plausibilidad tras dar el contacto</translation></message>
    <message><source>Speed at Which Normal Level is Automatically Adjusted</source><translation>Velocidad de ajuste automático al nivel normal</translation></message>
    <message><source>Time Period for Plausibility Check</source><translation>Periodo del control de plausibilidad</translation></message>
    <message><source>Max Lift/Lower Speed for Auto Level, Door Open</source><translation>Velocidad máx. de subida/bajada automática, puerta abierta</translation></message>
    <message><source>Tolerance Band Around Nominal Level, Door Open</source><translation>Banda de tolerancia del nivel nominal, puerta abierta</translation></message>
    <message><source>Low Time of PWM Signal</source><translation>Tiempo en nivel bajo de la señal PWM</translation></message>
    <message><source>Period of PWM Signal</source><translation>Periodo de la señal PWM</translation></message>
    <message><source>Period for Valve Pulsation</source><translation>Periodo de pulsación de las válvulas</translation></message>
    <message><source>Halvane DURNO SOVA Parameter Report</source><translation>Informe de parámetros SOVA Halvane DURNO</translation></message>
    <message><source>Parameter # </source><translation>Parámetro n.º </translation></message>
    <message><source>Calibration Data: </source><translation>Datos de calibración: </translation></message>
    <message><source>Normal Level I</source><translation>Nivel normal I</translation></message>
    <message><source>High Ride Level</source><translation>Nivel alto</translation></message>
    <message><source>Low Ride Level</source><translation>Nivel bajo</translation></message>
    <message><source>Difference Left/Right</source><translation>Diferencia izquierda/derecha</translation></message>
    <message><source>Successfully sent the parameter information to the printer.</source><translation>Los parámetros se han enviado a la impresora.</translation></message>
    <message><source>An error occurred printing the parameters:  </source><translation>Se produjo un error al imprimir los parámetros:  </translation></message>
    <message><source>The ECU holds other values than those that were read. The window now shows the new ones.</source><translation>La ECU contiene valores distintos de los que se leyeron. La ventana muestra ahora los nuevos.</translation></message>
    <message><source>Nothing has been written.</source><translation>No se ha escrito nada.</translation></message>
    <message><source>The parameter file %0:s is too short or cannot be read.</source><translation>El archivo de parámetros %0:s es demasiado corto o no se puede leer.</translation></message>
    <message><source>The parameter file %0:s has a wrong checksum. It was not downloaded.</source><translation>La suma de comprobación del archivo de parámetros %0:s es incorrecta. No se ha transferido.</translation></message>
    <message><source>The parameter file %0:s has a wrong checksum. Check all its values.</source><translation>La suma de comprobación del archivo de parámetros %0:s es incorrecta. Revise todos sus valores.</translation></message>
    <message><source>The parameters in the ECU have a wrong checksum. Check all their values.</source><translation>La suma de comprobación de los parámetros de la ECU es incorrecta. Revise todos sus valores.</translation></message>
    <!-- Password -->
    <message><source>Enter Password</source><translation>Introducir contraseña</translation></message>
    <message><source>Customer ID</source><translation>Número de cliente</translation></message>
    <message><source>The parameter value cannot exceed 255.</source><translation>El valor del parámetro no puede ser mayor que 255.</translation></message>
    <message><source>The parameter value cannot be negative.</source><translation>El valor del parámetro no puede ser negativo.</translation></message>
    <message><source>Value too large</source><translation>Valor demasiado grande</translation></message>
    <message><source>Value too small</source><translation>Valor demasiado pequeño</translation></message>
    <message><source>Calibrate NORMAL Level           </source><translation>Calibrate NORMAL Level           </translation></message>
</context>
</TS>
