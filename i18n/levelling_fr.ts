<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Tractor KIV</source><translation>KIV tracteur Halvane DURNO</translation></message>
    <message><source>Halvane DURNO Trailer KIV</source><translation>KIV remorque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Tractor KIV</source><translation>Diagnostic par PC du KIV tracteur Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer KIV</source><translation>Diagnostic par PC du KIV remorque Halvane DURNO</translation></message>
    <message><source>&amp;Components</source><translation>C&amp;omposants</translation></message>
    <message><source>&amp;Raise / Lower</source><translation>&amp;Lever / Abaisser</translation></message>
    <message><source>&amp;Calibrate Height Sensors</source><translation>&amp;Calibrer les capteurs de hauteur</translation></message>
    <message><source>Calibrate Pressure &amp;Sensor</source><translation>Calibrer le capteur de pre&amp;ssion</translation></message>
    <message><source>&amp;Axle Load Curve</source><translation>Courbe de ch&amp;arge à l'essieu</translation></message>
    <message><source>Axles With &amp;Traction</source><translation>Essieux mo&amp;teurs</translation></message>
    <message><source>Lift/Tag Axle &amp;Without Traction</source><translation>Essieu &amp;relevable/traîné non moteur</translation></message>
    <message><source>KIV &amp;Help</source><translation>Aide &amp;KIV</translation></message>
    <message><source>Raise or Lower</source><translation>Lever ou abaisser</translation></message>
    <message><source>Operating Mode</source><translation>Mode de fonctionnement</translation></message>
    <message><source>KIV Height</source><translation>Hauteur KIV</translation></message>
    <message><source>Valves</source><translation>Électrovalves</translation></message>
    <message><source>Main</source><translation>Principale</translation></message>
    <message><source>Bellow</source><translation>Coussin</translation></message>
    <message><source>Tag Axle</source><translation>Essieu traîné</translation></message>
    <message><source>Height (cnts)</source><translation>Hauteur (points)</translation></message>
    <message><source>Raising</source><translation>Montée</translation></message>
    <message><source>Lowering</source><translation>Descente</translation></message>
    <message><source>Calibration Values</source><translation>Valeurs de calibrage</translation></message>
    <message><source>Normal</source><translation>Normal</translation></message>
    <message><source>High</source><translation>Haut</translation></message>
    <message><source>Stop </source><translation>Arrêt</translation></message>
    <message><source>Manual Lowering</source><translation>Descente manuelle</translation></message>
    <message><source>Manual Raising</source><translation>Montée manuelle</translation></message>
    <message><source>Not Defined</source><translation>Non défini</translation></message>
    <message><source>Automatic Lowering</source><translation>Descente automatique</translation></message>
    <message><source>Automatic Raising</source><translation>Montée automatique</translation></message>
    <message><source>At Ride Height</source><translation>Au niveau de route</translation></message>
    <message><source>Above Ride Height</source><translation>Au-dessus du niveau</translation></message>
    <message><source>Below Ride Height</source><translation>Au-dessous du niveau</translation></message>
    <message><source>Activated</source><translation>Activé</translation></message>
    <message><source>Deactivated</source><translation>Désactivé</translation></message>
    <message><source>No Action</source><translation>Aucune action</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO KIV Fault Report</source><translation>Rapport de défauts KIV Halvane DURNO</translation></message>
    <message><source>Level Sensor - Shorted to 12V</source><translation>Capteur de hauteur - Court-circuit au 12V</translation></message>
    <message><source>Level Sensor - Open</source><translation>Capteur de hauteur - Circuit ouvert</translation></message>
    <message><source>Level Sensor - Shorted to Gnd</source><translation>Capteur de hauteur - Court-circuit à la masse</translation></message>
    <message><source>Pressure Sensor - Shorted to 12V</source><translation>Capteur de pression - Court-circuit au 12V</translation></message>
    <message><source>Pressure Sensor - Open</source><translation>Capteur de pression - Circuit ouvert</translation></message>
    <message><source>Pressure Sensor - Shorted to Gnd</source><translation>Capteur de pression - Court-circuit à la masse</translation></message>
    <message><source>Speed Signal - Abnormal Update Rate</source><translation>Signal de vitesse - Cadence anormale</translation></message>
    <message><source>ECU Specific Data - Checksum Error</source><translation>Données du calculateur - Erreur de somme de contrôle</translation></message>
    <message><source>Parameter Data - Checksum Error</source><translation>Paramètres - Erreur de somme de contrôle</translation></message>
    <message><source>Level Sensor Cal. Data - Checksum Error</source><translation>Calibrage de hauteur - Erreur de somme de contrôle</translation></message>
    <message><source>Pressure Sensor Cal. Data - Checksum Error</source><translation>Calibrage de pression - Erreur de somme de contrôle</translation></message>
    <message><source>Max Axle Load Data - Checksum Error</source><translation>Charge max. à l'essieu - Erreur de somme de contrôle</translation></message>
    <message><source>Replace ECU.</source><translation>Remplacez le calculateur.</translation></message>
    <message><source>The speed signal has an abnormal update rate.  Check the connection to the SAE lines.</source><translation>Le signal de vitesse arrive à une cadence anormale.  Vérifiez le raccordement aux lignes SAE.</translation></message>
    <message><source>DC voltage detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Tension continue détectée sur le capteur.  Vérifiez son câblage.  Remplacez au besoin le capteur ou le câble.</translation></message>
    <message><source>Open circuit is detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Circuit ouvert détecté sur le capteur.  Vérifiez son câblage.  Remplacez au besoin le capteur ou le câble.</translation></message>
    <message><source>Short circuit to ground detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.</source><translation>Court-circuit à la masse détecté sur le capteur.  Vérifiez son câblage.  Remplacez au besoin le capteur ou le câble.</translation></message>
    <message><source>Enter the correct checksum values using the diagnostic tool.</source><translation>Enregistrez les sommes de contrôle correctes avec l'outil de diagnostic.</translation></message>
    <!-- Moving and calibrating -->
    <message><source>&amp;Raise</source><translation>&amp;Lever</translation></message>
    <message><source>&amp;Lower</source><translation>A&amp;baisser</translation></message>
    <message><source>&amp;Stop</source><translation>A&amp;rrêter</translation></message>
    <message><source>Cali&amp;brate</source><translation>Cal&amp;ibrer</translation></message>
    <message><source>Height (cnts.)</source><translation>Hauteur (points)</translation></message>
    <message><source>Raise suspension</source><translation>Lever la suspension</translation></message>
    <message><source>Lower suspension</source><translation>Abaisser la suspension</translation></message>
    <message><source>Stop raise/lower</source><translation>Arrêter la montée ou la descente</translation></message>
    <message><source>Calibrate current level</source><translation>Calibrer le niveau actuel</translation></message>
    <message><source>Calibrate KIV</source><translation>Calibrer le KIV</translation></message>
    <message><source>High Level :</source><translation>Niveau haut :</translation></message>
    <message><source>Normal Level :</source><translation>Niveau normal :</translation></message>
    <message><source>Low Level :</source><translation>Niveau bas :</translation></message>
    <message><source>Calibrate Pressure Sensor</source><translation>Calibrer le capteur de pression</translation></message>
    <message><source>The bellows must be fully exhasted.</source><translation>Les coussins doivent être entièrement purgés.</translation></message>
    <message><source>If not, lower the suspension and then select the Calibrate button</source><translation>Sinon, abaissez la suspension, puis cliquez sur Calibrer</translation></message>
    <message><source>Calibration complete.</source><translation>Calibrage terminé.</translation></message>
    <message><source>Calibration failed.</source><translation>Le calibrage a échoué.</translation></message>
</context>
</TS>
