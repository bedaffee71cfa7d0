<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Trailer QRV Diagnostics</source><translation>Diagnostic QRV remorque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer EBS</source><translation>Diagnostic par PC de l'EBS remorque Halvane DURNO</translation></message>
    <message><source>&amp;Diagnostics</source><translation>&amp;Diagnostic</translation></message>
    <message><source>&amp;Display Faults</source><translation>&amp;Afficher les défauts</translation></message>
    <message><source>&amp;Restart ECU Communications</source><translation>&amp;Redémarrer la communication</translation></message>
    <message><source>&amp;Sign-off</source><translation>&amp;Réception</translation></message>
    <message><source>&amp;Begin Sign-off Procedure</source><translation>&amp;Commencer la procédure de réception</translation></message>
    <message><source>&amp;Tests</source><translation>&amp;Tests</translation></message>
    <message><source>&amp;Pressure Test</source><translation>Test de &amp;pression</translation></message>
    <message><source>&amp;Redundancy Test</source><translation>Test de &amp;redondance</translation></message>
    <message><source>&amp;Lamp Test</source><translation>Test du &amp;voyant</translation></message>
    <message><source>Suspension &amp;Calibration</source><translation>Étalonnage de la &amp;suspension</translation></message>
    <message><source>Stop Light &amp;Activation</source><translation>&amp;Activation des feux stop</translation></message>
    <message><source>S&amp;ystem</source><translation>S&amp;ystème</translation></message>
    <message><source>Edit Parameters From &amp;ECU</source><translation>Modifier les paramètres du &amp;calculateur</translation></message>
    <message><source>Edit Parameters From &amp;File</source><translation>Modifier les paramètres d'un &amp;fichier</translation></message>
    <message><source>&amp;Tools</source><translation>&amp;Outils</translation></message>
    <message><source>&amp;Reset ECU</source><translation>&amp;Réinitialiser le calculateur</translation></message>
    <message><source>&amp;Display VXL Overview Data</source><translation>&amp;Afficher le résumé VXL</translation></message>
    <message><source>&amp;Export VXL Data</source><translation>&amp;Exporter les données VXL</translation></message>
    <message><source>&amp;Set Customer EOL Bit</source><translation>Régler le bit de &amp;fin de ligne du client</translation></message>
    <message><source>Bus &amp;Monitor</source><translation>&amp;Moniteur du bus</translation></message>
    <message><source>Enable &amp;Broadcast</source><translation>&amp;Activer la diffusion</translation></message>
    <message><source>Exit Trailer EBS</source><translation>Quitter l'EBS remorque</translation></message>
    <message><source>Test Lamp</source><translation>Tester le voyant</translation></message>
    <message><source>System Name</source><translation>Nom du système</translation></message>
    <message><source>Software Version</source><translation>Version du logiciel</translation></message>
    <message><source>Diagnostic ID</source><translation>ID de diagnostic</translation></message>
    <message><source>Configuration</source><translation>Configuration</translation></message>
    <message><source>Odometer</source><translation>Compteur</translation></message>
    <message><source>Trip Reading</source><translation>Compteur journalier</translation></message>
    <message><source>Next Service</source><translation>Prochain entretien</translation></message>
    <message><source>Power</source><translation>Alimentation</translation></message>
    <message><source>Voltage</source><translation>Tension</translation></message>
    <message><source>Source</source><translation>Source</translation></message>
    <message><source>Permanent</source><translation>Permanente</translation></message>
    <message><source>Stop Light</source><translation>Feux stop</translation></message>
    <message><source>Air Pressures (psi)</source><translation>Pressions d'air (psi)</translation></message>
    <message><source>Service Brake Demand</source><translation>Demande de freinage</translation></message>
    <message><source>Brake Side 1</source><translation>Frein côté 1</translation></message>
    <message><source>Brake Side 2</source><translation>Frein côté 2</translation></message>
    <message><source>Bellows - Main Axle</source><translation>Coussins ess. principal</translation></message>
    <message><source>Bellows - Steering Axle</source><translation>Coussins ess. directeur</translation></message>
    <message><source>Wheel Speed (mph)</source><translation>Vitesse des roues (mi/h)</translation></message>
    <message><source>Security access failed.</source><translation>L'accès sécurisé a échoué.</translation></message>
    <message><source>The ECU was not reset.</source><translation>Le calculateur n'a pas été réinitialisé.</translation></message>
    <message><source>Resetting the ECU...</source><translation>Réinitialisation du calculateur...</translation></message>
    <message><source>The broadcast could not be stopped.</source><translation>La diffusion n'a pas pu être arrêtée.</translation></message>
    <message><source>The broadcast could not be started.</source><translation>La diffusion n'a pas pu être activée.</translation></message>
    <message><source>The stop lights may still be on.</source><translation>Les feux stop sont peut-être encore allumés.</translation></message>
    <message><source>The wheels may still be braked.</source><translation>Les roues sont peut-être encore freinées.</translation></message>
    <!-- Tests -->
    <message><source>KORV Pressure Test</source><translation>Test de pression KORV</translation></message>
    <message><source>Control Pressure</source><translation>Pression de commande</translation></message>
    <message><source>Target Pressure</source><translation>Pression de consigne</translation></message>
    <message><source>Actual Pressure</source><translation>Pression réelle</translation></message>
    <message><source>Supply Pressure</source><translation>Pression d'alimentation</translation></message>
    <message><source>Demand Pressure</source><translation>Pression demandée</translation></message>
    <message><source>Brake Pressure  Laden  Modulator H1</source><translation>Frein en charge, modulateur H1</translation></message>
    <message><source>Brake Pressure  Laden  Modulator H2</source><translation>Frein en charge, modulateur H2</translation></message>
    <message><source>Brake Pressure  Unladen  Modulator H1</source><translation>Frein à vide, modulateur H1</translation></message>
    <message><source>Brake Pressure  Unladen  Modulator H2</source><translation>Frein à vide, modulateur H2</translation></message>
    <message><source>Start the Pressure Test</source><translation>Démarrer le test de pression</translation></message>
    <message><source>This is not the trailer at which the test began. The test has ended.</source><translation>Ce n'est pas la remorque sur laquelle le test a commencé. Le test est terminé.</translation></message>
    <message><source>No trailer EBS was identified. The test has ended.</source><translation>Aucun EBS de remorque n'a été identifié. Le test est terminé.</translation></message>
    <message><source>The link to the ECU is lost. The test begins again when it is back.</source><translation>La liaison avec le calculateur est perdue. Le test recommence dès son retour.</translation></message>
    <message><source>Redundancy Test</source><translation>Test de redondance</translation></message>
    <message><source>Target</source><translation>Consigne</translation></message>
    <message><source>Actual</source><translation>Réelle</translation></message>
    <message><source>Pressure Modulator H1</source><translation>Modulateur de pression H1</translation></message>
    <message><source>Pressure Modulator H2</source><translation>Modulateur de pression H2</translation></message>
    <message><source>Start the Redundancy Test</source><translation>Démarrer le test de redondance</translation></message>
    <message><source>Stop the Redundancy Test</source><translation>Arrêter le test de redondance</translation></message>
    <message><source>Warning Lamp </source><translation>Voyant d'alerte</translation></message>
    <message><source>Do You See The Warning Lamp Blinking ON and OFF?</source><translation>Voyez-vous clignoter le voyant d'alerte ?</translation></message>
    <message><source>NKT Plus Sensor Test</source><translation>Test des capteurs NKT Plus</translation></message>
    <message><source>Supply Pressure (psi)</source><translation>Pression d'alimentation (psi)</translation></message>
    <message><source>ECU Facing:</source><translation>Orientation du calculateur :</translation></message>
    <message><source>Order Expected</source><translation>Ordre attendu</translation></message>
    <message><source>Order Seen</source><translation>Ordre constaté</translation></message>
    <message><source>  Max Speed (mph)</source><translation>  Vitesse max. (mi/h)</translation></message>
    <message><source>Start Sensor Test</source><translation>Démarrer le test des capteurs</translation></message>
    <message><source>Stop Sensor Test</source><translation>Arrêter le test des capteurs</translation></message>
    <message><source>This test checks the correct assignment of the ABS sensors to the modulators. </source><translation>Ce test vérifie l'affectation des capteurs ABS aux modulateurs.</translation></message>
    <message><source>It requires that the wheels be spun in a predetermined order.  </source><translation>Il faut faire tourner les roues dans un ordre défini.</translation></message>
    <message><source>It is applicable to NKT Plus ECU's only.</source><translation>Il ne s'applique qu'aux calculateurs NKT Plus.</translation></message>
    <message><source> -Sensor Test-</source><translation> -Test des capteurs-</translation></message>
    <message><source> Sensor Test Error!!!</source><translation> Erreur du test des capteurs !!!</translation></message>
    <message><source>Spin Tire 1 as shown on the diagram...</source><translation>Faites tourner la roue 1 indiquée sur le schéma...</translation></message>
    <message><source>Now Spin Tire 2 as shown on the diagram...</source><translation>Faites maintenant tourner la roue 2 indiquée sur le schéma...</translation></message>
    <message><source>Now Spin Tire 3 as shown on the diagram...</source><translation>Faites maintenant tourner la roue 3 indiquée sur le schéma...</translation></message>
    <message><source>Now Spin Tire 4 as shown on the diagram...</source><translation>Faites maintenant tourner la roue 4 indiquée sur le schéma...</translation></message>
    <message><source>The vehicle is not at a standstill! Click STOP to end testing.</source><translation>Le véhicule n'est pas à l'arrêt ! Cliquez sur ARRÊTER pour terminer.</translation></message>
    <message><source>Secure the vehicle to prevent it from running off and release the hand brake.</source><translation>Calez le véhicule pour qu'il ne puisse pas rouler, puis desserrez le frein de stationnement.</translation></message>
    <message><source>Sensor Test Warning</source><translation>Avertissement du test des capteurs</translation></message>
    <message><source>The ECU doesn't tell the wheel speeds. Wait, or click STOP to end testing.</source><translation>Le calculateur ne transmet pas la vitesse des roues. Attendez, ou cliquez sur ARRÊTER pour terminer.</translation></message>
    <message><source>The ECU has not released this tire's brake. Wait, or click STOP to end testing.</source><translation>Le calculateur n'a pas desserré le frein de cette roue. Attendez, ou cliquez sur ARRÊTER pour terminer.</translation></message>
    <message><source>The sensors on the axles do not match the ABS system.</source><translation>Les capteurs des essieux ne correspondent pas au système ABS.</translation></message>
    <!-- Reports -->
    <message><source>Halvane DURNO QRV End-of-Line Report</source><translation>Rapport de fin de ligne QRV Halvane DURNO</translation></message>
    <message><source>Halvane DURNO QRV Fault Report</source><translation>Rapport de défauts QRV Halvane DURNO</translation></message>
    <message><source>Halvane DURNO End-of-Line Report</source><translation>Rapport de fin de ligne Halvane DURNO</translation></message>
    <message><source>Manufacturer</source><translation>Constructeur</translation></message>
    <message><source>Trailer Type</source><translation>Type de remorque</translation></message>
    <message><source>ECU Orientation</source><translation>Sens de montage</translation></message>
    <message><source>Facing Rear</source><translation>Vers l'arrière</translation></message>
    <message><source>Not Available</source><translation>Non disponible</translation></message>
    <message><source>Description</source><translation>Description</translation></message>
    <message><source>End-of-Line Test Results</source><translation>Résultats des tests de fin de ligne</translation></message>
    <message><source>End-of-Line Test Results:</source><translation>Résultats des tests de fin de ligne :</translation></message>
    <message><source>   Pressure Test   </source><translation>   Test de pression      </translation></message>
    <message><source>   Redundancy Test </source><translation>   Test de redondance    </translation></message>
    <message><source>   Sensor Test     </source><translation>   Test des capteurs     </translation></message>
    <message><source>   Height Sensor CD</source><translation>   Capteur de hauteur CD </translation></message>
    <message><source>   Lamp Test       </source><translation>   Test du voyant        </translation></message>
    <message><source>   Sensor</source><translation>   Capteur</translation></message>
    <message><source>Max Speed (mph)</source><translation>Vitesse max. (mi/h)</translation></message>
    <message><source>File saved successfully in %0:s</source><translation>Fichier enregistré sous %0:s</translation></message>
    <!-- Faults -->
    <message><source>Sensor c air gap too large</source><translation>Capteur c - entrefer trop grand</translation></message>
    <message><source>Sensor c wheel speed diff.</source><translation>Capteur c - écart de vitesse de roue</translation></message>
    <message><source>Sensor c short to 12V</source><translation>Capteur c - court-circuit au 12V</translation></message>
    <message><source>Sensor c short to ground</source><translation>Capteur c - court-circuit à la masse</translation></message>
    <message><source>Sensor c open circuit</source><translation>Capteur c - circuit ouvert</translation></message>
    <message><source>Sensor c open or short circuit</source><translation>Capteur c - circuit ouvert ou court-circuit</translation></message>
    <message><source>Sensor c tone wheel defect</source><translation>Capteur c - roue dentée défectueuse</translation></message>
    <message><source>Sensor c wheel slip</source><translation>Capteur c - glissement de la roue</translation></message>
    <message><source>Sensor c no speed</source><translation>Capteur c - pas de vitesse</translation></message>
    <message><source>Sensor c erratic speed signal</source><translation>Capteur c - signal de vitesse erratique</translation></message>
    <message><source>Sensor c chattering</source><translation>Capteur c - broutement</translation></message>
    <message><source>Sensor c bad device or component</source><translation>Capteur c - composant défectueux</translation></message>
    <message><source>Sensor c wheel speed oscillating</source><translation>Capteur c - vitesse de roue oscillante</translation></message>
    <message><source>Sensor d air gap too large</source><translation>Capteur d - entrefer trop grand</translation></message>
    <message><source>Sensor d wheel speed diff.</source><translation>Capteur d - écart de vitesse de roue</translation></message>
    <message><source>Sensor d short to 12V</source><translation>Capteur d - court-circuit au 12V</translation></message>
    <message><source>Sensor d short to ground</source><translation>Capteur d - court-circuit à la masse</translation></message>
    <message><source>Sensor d open circuit</source><translation>Capteur d - circuit ouvert</translation></message>
    <message><source>Sensor d open or short circuit</source><translation>Capteur d - circuit ouvert ou court-circuit</translation></message>
    <message><source>Sensor d tone wheel defect</source><translation>Capteur d - roue dentée défectueuse</translation></message>
    <message><source>Sensor d wheel slip</source><translation>Capteur d - glissement de la roue</translation></message>
    <message><source>Sensor d no speed</source><translation>Capteur d - pas de vitesse</translation></message>
    <message><source>Sensor d erratic speed signal</source><translation>Capteur d - signal de vitesse erratique</translation></message>
    <message><source>Sensor d chattering</source><translation>Capteur d - broutement</translation></message>
    <message><source>Sensor d bad device or component</source><translation>Capteur d - composant défectueux</translation></message>
    <message><source>Sensor d wheel speed oscillating</source><translation>Capteur d - vitesse de roue oscillante</translation></message>
    <message><source>Sensor e air gap too large</source><translation>Capteur e - entrefer trop grand</translation></message>
    <message><source>Sensor e wheel speed diff.</source><translation>Capteur e - écart de vitesse de roue</translation></message>
    <message><source>Sensor e short to 12V</source><translation>Capteur e - court-circuit au 12V</translation></message>
    <message><source>Sensor e short to ground</source><translation>Capteur e - court-circuit à la masse</translation></message>
    <message><source>Sensor e open circuit</source><translation>Capteur e - circuit ouvert</translation></message>
    <message><source>Sensor e open or short circuit</source><translation>Capteur e - circuit ouvert ou court-circuit</translation></message>
    <message><source>Sensor e tone wheel defect</source><translation>Capteur e - roue dentée défectueuse</translation></message>
    <message><source>Sensor e wheel slip</source><translation>Capteur e - glissement de la roue</translation></message>
    <message><source>Sensor e no speed</source><translation>Capteur e - pas de vitesse</translation></message>
    <message><source>Sensor e erratic speed signal</source><translation>Capteur e - signal de vitesse erratique</translation></message>
    <message><source>Sensor e chattering</source><translation>Capteur e - broutement</translation></message>
    <message><source>Sensor e bad device or component</source><translation>Capteur e - composant défectueux</translation></message>
    <message><source>Sensor e wheel speed oscillating</source><translation>Capteur e - vitesse de roue oscillante</translation></message>
    <message><source>Sensor e sensor not found</source><translation>Capteur e - capteur introuvable</translation></message>
    <message><source>Sensor f air gap too large</source><translation>Capteur f - entrefer trop grand</translation></message>
    <message><source>Sensor f wheel speed diff.</source><translation>Capteur f - écart de vitesse de roue</translation></message>
    <message><source>Sensor f short to 12V</source><translation>Capteur f - court-circuit au 12V</translation></message>
    <message><source>Sensor f short to ground</source><translation>Capteur f - court-circuit à la masse</translation></message>
    <message><source>Sensor f open circuit</source><translation>Capteur f - circuit ouvert</translation></message>
    <message><source>Sensor f open or short circuit</source><translation>Capteur f - circuit ouvert ou court-circuit</translation></message>
    <message><source>Sensor f tone wheel defect</source><translation>Capteur f - roue dentée défectueuse</translation></message>
    <message><source>Sensor f wheel slip</source><translation>Capteur f - glissement de la roue</translation></message>
    <message><source>Sensor f no speed</source><translation>Capteur f - pas de vitesse</translation></message>
    <message><source>Sensor f erratic speed signal</source><translation>Capteur f - signal de vitesse erratique</translation></message>
    <message><source>Sensor f chattering</source><translation>Capteur f - broutement</translation></message>
    <message><source>Sensor f bad device or component</source><translation>Capteur f - composant défectueux</translation></message>
    <message><source>Sensor f wheel speed oscillating</source><translation>Capteur f - vitesse de roue oscillante</translation></message>
    <message><source>Sensor f sensor not found</source><translation>Capteur f - capteur introuvable</translation></message>
    <message><source>ABS relay valve - short to 12V</source><translation>Valve relais ABS - court-circuit au 12V</translation></message>
    <message><source>ABS relay valve - short to ground</source><translation>Valve relais ABS - court-circuit à la masse</translation></message>
    <message><source>ABS relay valve - open circuit</source><translation>Valve relais ABS - circuit ouvert</translation></message>
    <message><source>ABS relay valve - short to 12V or grnd</source><translation>Valve relais ABS - court-circuit au 12V ou à la masse</translation></message>
    <message><source>H2 modulator - short to 12V</source><translation>Modulateur H2 - court-circuit au 12V</translation></message>
    <message><source>H2 modulator - short to ground</source><translation>Modulateur H2 - court-circuit à la masse</translation></message>
    <message><source>H2 modulator - open circuit</source><translation>Modulateur H2 - circuit ouvert</translation></message>
    <message><source>H2 modulator - short to 12V or grnd</source><translation>Modulateur H2 - court-circuit au 12V ou à la masse</translation></message>
    <message><source>H2 modulator - circuit failure</source><translation>Modulateur H2 - circuit défaillant</translation></message>
    <message><source>H1 modulator - short to 12V</source><translation>Modulateur H1 - court-circuit au 12V</translation></message>
    <message><source>H1 modulator - short to ground</source><translation>Modulateur H1 - court-circuit à la masse</translation></message>
    <message><source>H1 modulator - open circuit</source><translation>Modulateur H1 - circuit ouvert</translation></message>
    <message><source>H1 modulator - short to 12V or grnd</source><translation>Modulateur H1 - court-circuit au 12V ou à la masse</translation></message>
    <message><source>H1 modulator - circuit failure</source><translation>Modulateur H1 - circuit défaillant</translation></message>
    <message><source>EBS relay/Redundancy - short to 12V</source><translation>Relais EBS/redondance - court-circuit au 12V</translation></message>
    <message><source>EBS relay/Redundancy - short to ground</source><translation>Relais EBS/redondance - court-circuit à la masse</translation></message>
    <message><source>EBS relay/Redundancy - open circuit</source><translation>Relais EBS/redondance - circuit ouvert</translation></message>
    <message><source>EBS relay/Redundancy - short to 12V or grnd</source><translation>Relais EBS/redondance - court-circuit au 12V ou à la masse</translation></message>
    <message><source>EBS relay/Pressure sensor - short to 12V</source><translation>Relais EBS/capteur de pression - court-circuit au 12V</translation></message>
    <message><source>EBS relay/Pressure sensor - short to ground</source><translation>Relais EBS/capteur de pression - court-circuit à la masse</translation></message>
    <message><source>EBS relay/Pressure sensor - defective valve or cable</source><translation>Relais EBS/capteur de pression - valve ou câble défectueux</translation></message>
    <message><source>EBS relay/Pressure sensor - pressure differential</source><translation>Relais EBS/capteur de pression - différence de pression</translation></message>
    <message><source>EBS relay/Pressure sensor - residual pressure</source><translation>Relais EBS/capteur de pression - pression résiduelle</translation></message>
    <message><source>Trailer modulator/Redundancy - short to 12V</source><translation>Modulateur de remorque/redondance - court-circuit au 12V</translation></message>
    <message><source>Trailer modulator/Redundancy - short to ground</source><translation>Modulateur de remorque/redondance - court-circuit à la masse</translation></message>
    <message><source>Trailer modulator/Redundancy - open circuit</source><translation>Modulateur de remorque/redondance - circuit ouvert</translation></message>
    <message><source>Trailer modulator/Redundancy - short to 12V or grnd</source><translation>Modulateur de remorque/redondance - court-circuit au 12V ou à la masse</translation></message>
    <message><source>Trailer modulator/Redundancy - circuit failure</source><translation>Modulateur de remorque/redondance - circuit défaillant</translation></message>
    <message><source>Pressure sensor - pressure deviation</source><translation>Capteur de pression - écart de pression</translation></message>
    <message><source>Pressure sensor - short to 12V</source><translation>Capteur de pression - court-circuit au 12V</translation></message>
    <message><source>Pressure sensor - short to ground</source><translation>Capteur de pression - court-circuit à la masse</translation></message>
    <message><source>Pressure sensor - residual pressure</source><translation>Capteur de pression - pression résiduelle</translation></message>
    <message><source>Pressure sensor - pressure differential</source><translation>Capteur de pression - différence de pression</translation></message>
    <message><source>Axle load sensor - irregular data</source><translation>Capteur de charge d'essieu - données irrégulières</translation></message>
    <message><source>Axle load sensor - short to 12V</source><translation>Capteur de charge d'essieu - court-circuit au 12V</translation></message>
    <message><source>Axle load sensor - short to ground</source><translation>Capteur de charge d'essieu - court-circuit à la masse</translation></message>
    <message><source>Axle load sensor - open circuit</source><translation>Capteur de charge d'essieu - circuit ouvert</translation></message>
    <message><source>Axle load sensor - pressure too low</source><translation>Capteur de charge d'essieu - pression trop basse</translation></message>
    <message><source>Axle load sensor - not calibrated</source><translation>Capteur de charge d'essieu - non étalonné</translation></message>
    <message><source>Wear sensor - short to 12V</source><translation>Capteur d'usure - court-circuit au 12V</translation></message>
    <message><source>Wear sensor - worn brake lining</source><translation>Capteur d'usure - garniture de frein usée</translation></message>
    <message><source>Redundant braking - ABS still active</source><translation>Freinage redondant - ABS toujours actif</translation></message>
    <message><source>Pneumatic control line - residual pressure</source><translation>Conduite de commande pneumatique - pression résiduelle</translation></message>
    <message><source>Internal pressure sensor - value too high</source><translation>Capteur de pression interne - valeur trop élevée</translation></message>
    <message><source>Internal pressure sensor - value too low</source><translation>Capteur de pression interne - valeur trop basse</translation></message>
    <message><source>Internal pressure sensor - short to 12V</source><translation>Capteur de pression interne - court-circuit au 12V</translation></message>
    <message><source>Internal pressure sensor - short to ground</source><translation>Capteur de pression interne - court-circuit à la masse</translation></message>
    <message><source>Internal pressure sensor - open circuit</source><translation>Capteur de pression interne - circuit ouvert</translation></message>
    <message><source>Internal pressure sensor - defective cable</source><translation>Capteur de pression interne - câble défectueux</translation></message>
    <message><source>Internal pressure sensor - fault when driving</source><translation>Capteur de pression interne - défaut en roulant</translation></message>
    <message><source>External pressure sensor - value too high</source><translation>Capteur de pression externe - valeur trop élevée</translation></message>
    <message><source>External pressure sensor - value too low</source><translation>Capteur de pression externe - valeur trop basse</translation></message>
    <message><source>External pressure sensor - short to 12V</source><translation>Capteur de pression externe - court-circuit au 12V</translation></message>
    <message><source>External pressure sensor - short to ground</source><translation>Capteur de pression externe - court-circuit à la masse</translation></message>
    <message><source>External pressure sensor - open circuit</source><translation>Capteur de pression externe - circuit ouvert</translation></message>
    <message><source>External pressure sensor - defective cable</source><translation>Capteur de pression externe - câble défectueux</translation></message>
    <message><source>External pressure sensor - fault when driving</source><translation>Capteur de pression externe - défaut en roulant</translation></message>
    <message><source>Lateral acceleration sensor - value too high</source><translation>Capteur d'accélération latérale - valeur trop élevée</translation></message>
    <message><source>Lateral acceleration sensor - value too low</source><translation>Capteur d'accélération latérale - valeur trop basse</translation></message>
    <message><source>Lateral acceleration sensor - irregular data</source><translation>Capteur d'accélération latérale - données irrégulières</translation></message>
    <message><source>Lateral acceleration sensor - bad signal</source><translation>Capteur d'accélération latérale - signal incorrect</translation></message>
    <message><source>Lateral acceleration sensor - fault when driving</source><translation>Capteur d'accélération latérale - défaut en roulant</translation></message>
    <message><source>Slider status - short to 12V</source><translation>État du train coulissant - court-circuit au 12V</translation></message>
    <message><source>Slot GIO In/Out - short to 12V</source><translation>Prise GIO entrée/sortie - court-circuit au 12V</translation></message>
    <message><source>Slot GIO In/Out - short to ground</source><translation>Prise GIO entrée/sortie - court-circuit à la masse</translation></message>
    <message><source>Slot GIO In/Out - parameter not set</source><translation>Prise GIO entrée/sortie - non paramétrée</translation></message>
    <message><source>GIO analog - short to 12V</source><translation>GIO analogique - court-circuit au 12V</translation></message>
    <message><source>GIO analog - short to ground</source><translation>GIO analogique - court-circuit à la masse</translation></message>
    <message><source>GIO analog - open circuit</source><translation>GIO analogique - circuit ouvert</translation></message>
    <message><source>GIO digital - short to 12V</source><translation>GIO numérique - court-circuit au 12V</translation></message>
    <message><source>GIO digital - short to ground</source><translation>GIO numérique - court-circuit à la masse</translation></message>
    <message><source>GIO digital - open circuit</source><translation>GIO numérique - circuit ouvert</translation></message>
    <message><source>GIO Slot 5 - short to 12V</source><translation>Prise GIO 5 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 5 - short to ground</source><translation>Prise GIO 5 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 5 - parameter not set</source><translation>Prise GIO 5 - non paramétrée</translation></message>
    <message><source>GIO Slot 4 - short to 12V</source><translation>Prise GIO 4 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 4 - short to ground</source><translation>Prise GIO 4 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 4 - parameter not set</source><translation>Prise GIO 4 - non paramétrée</translation></message>
    <message><source>GIO Slot 3 - short to 12V</source><translation>Prise GIO 3 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 3 - short to ground</source><translation>Prise GIO 3 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 3 - parameter not set</source><translation>Prise GIO 3 - non paramétrée</translation></message>
    <message><source>GIO Slot 2 - short to 12V</source><translation>Prise GIO 2 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 2 - short to ground</source><translation>Prise GIO 2 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 2 - parameter not set</source><translation>Prise GIO 2 - non paramétrée</translation></message>
    <message><source>GIO Slot 1 - short to 12V</source><translation>Prise GIO 1 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 1 - short to ground</source><translation>Prise GIO 1 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 1 - parameter not set</source><translation>Prise GIO 1 - non paramétrée</translation></message>
    <message><source>GIO Slot 6 - short to 12V</source><translation>Prise GIO 6 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 6 - short to ground</source><translation>Prise GIO 6 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 6 - parameter not set</source><translation>Prise GIO 6 - non paramétrée</translation></message>
    <message><source>GIO Slot 7 - short to 12V</source><translation>Prise GIO 7 - court-circuit au 12V</translation></message>
    <message><source>GIO Slot 7 - short to ground</source><translation>Prise GIO 7 - court-circuit à la masse</translation></message>
    <message><source>GIO Slot 7 - parameter not set</source><translation>Prise GIO 7 - non paramétrée</translation></message>
    <message><source>ABS Sensor - Memory bit</source><translation>Capteur ABS - bit de mémoire</translation></message>
    <message><source>Slot subsystem - short to 12V</source><translation>Prise des sous-systèmes - court-circuit au 12V</translation></message>
    <message><source>Slot subsystem - short to ground</source><translation>Prise des sous-systèmes - court-circuit à la masse</translation></message>
    <message><source>Slot subsystem - parameter not set</source><translation>Prise des sous-systèmes - non paramétrée</translation></message>
    <message><source>Tension button - defective cable</source><translation>Bouton de serrage - câble défectueux</translation></message>
    <message><source>Forced lowering button - digital</source><translation>Bouton d'abaissement forcé - entrée/sortie numérique</translation></message>
    <message><source>Relaxation button - digital</source><translation>Bouton de détente - entrée/sortie numérique</translation></message>
    <message><source>Diagnostic socket - digital</source><translation>Prise de diagnostic - entrée/sortie numérique</translation></message>
    <message><source>Telematics - digital</source><translation>Télématique - entrée/sortie numérique</translation></message>
    <message><source>ZOLK - digital</source><translation>ZOLK - entrée/sortie numérique</translation></message>
    <message><source>SOVA control unit - bad connection</source><translation>Boîtier de commande SOVA - mauvaise connexion</translation></message>
    <message><source>SOVA control unit - defective cable</source><translation>Boîtier de commande SOVA - câble défectueux</translation></message>
    <message><source>Axle load sensor c-d - defective cable</source><translation>Capteur de charge d'essieu c-d - câble défectueux</translation></message>
    <message><source>Axle load sensor c-d - pressure too low</source><translation>Capteur de charge d'essieu c-d - pression trop basse</translation></message>
    <message><source>Axle load sensor e-f - defective cable</source><translation>Capteur de charge d'essieu e-f - câble défectueux</translation></message>
    <message><source>Axle load sensor e-f - pressure too low</source><translation>Capteur de charge d'essieu e-f - pression trop basse</translation></message>
    <message><source>Distance sensor axle c-d - data is irregular</source><translation>Capteur de course essieu c-d - données irrégulières</translation></message>
    <message><source>Distance sensor axle c-d - short to 12V detected</source><translation>Capteur de course essieu c-d - court-circuit au 12V détecté</translation></message>
    <message><source>Distance sensor axle c-d - short to ground detected</source><translation>Capteur de course essieu c-d - court-circuit à la masse détecté</translation></message>
    <message><source>Distance sensor axle c-d - defective cable</source><translation>Capteur de course essieu c-d - câble défectueux</translation></message>
    <message><source>Distance sensor axle c-d - value too small</source><translation>Capteur de course essieu c-d - valeur trop petite</translation></message>
    <message><source>Distance sensor axle c-d - not calibrated</source><translation>Capteur de course essieu c-d - non étalonné</translation></message>
    <message><source>Distance sensor axle e-f - data is irregular</source><translation>Capteur de course essieu e-f - données irrégulières</translation></message>
    <message><source>Distance sensor axle e-f - short to 12V</source><translation>Capteur de course essieu e-f - court-circuit au 12V</translation></message>
    <message><source>Distance sensor axle e-f - short to ground</source><translation>Capteur de course essieu e-f - court-circuit à la masse</translation></message>
    <message><source>Distance sensor axle e-f - defective cable</source><translation>Capteur de course essieu e-f - câble défectueux</translation></message>
    <message><source>Distance sensor axle e-f - value too small</source><translation>Capteur de course essieu e-f - valeur trop petite</translation></message>
    <message><source>Distance sensor axle e-f - not calibrated</source><translation>Capteur de course essieu e-f - non étalonné</translation></message>
    <message><source>Freely programmable function 3</source><translation>Fonction librement programmable 3</translation></message>
    <message><source>Freely programmable function 2</source><translation>Fonction librement programmable 2</translation></message>
    <message><source>Freely programmable function 1</source><translation>Fonction librement programmable 1</translation></message>
    <message><source>Unloading level switch - short to 12V</source><translation>Contacteur du niveau de déchargement - court-circuit au 12V</translation></message>
    <message><source>Speed signal output - short to 12V</source><translation>Sortie du signal de vitesse - court-circuit au 12V</translation></message>
    <message><source>Speed signal output - short to ground</source><translation>Sortie du signal de vitesse - court-circuit à la masse</translation></message>
    <message><source>Speed signal output - open circuit</source><translation>Sortie du signal de vitesse - circuit ouvert</translation></message>
    <message><source>Distance sensor e-f - incorrect data</source><translation>Capteur de course e-f - données incorrectes</translation></message>
    <message><source>Distance sensor e-f - short to 12V</source><translation>Capteur de course e-f - court-circuit au 12V</translation></message>
    <message><source>Distance sensor e-f - short to ground</source><translation>Capteur de course e-f - court-circuit à la masse</translation></message>
    <message><source>Distance sensor e-f - open circuit</source><translation>Capteur de course e-f - circuit ouvert</translation></message>
    <message><source>Distance sensor c-d - incorrect data</source><translation>Capteur de course c-d - données incorrectes</translation></message>
    <message><source>Distance sensor c-d - short to 12V</source><translation>Capteur de course c-d - court-circuit au 12V</translation></message>
    <message><source>Distance sensor c-d - short to ground</source><translation>Capteur de course c-d - court-circuit à la masse</translation></message>
    <message><source>Distance sensor c-d - open circuit</source><translation>Capteur de course c-d - circuit ouvert</translation></message>
    <message><source>SOVA valve - short to 12V</source><translation>Valve SOVA - court-circuit au 12V</translation></message>
    <message><source>SOVA valve - short to ground</source><translation>Valve SOVA - court-circuit à la masse</translation></message>
    <message><source>SOVA valve - open circuit</source><translation>Valve SOVA - circuit ouvert</translation></message>
    <message><source>Steady positive voltage 2 - short to 12V</source><translation>Plus permanent 2 - court-circuit au 12V</translation></message>
    <message><source>Steady positive voltage 2 - short to ground</source><translation>Plus permanent 2 - court-circuit à la masse</translation></message>
    <message><source>Steady positive voltage 2 - open circuit</source><translation>Plus permanent 2 - circuit ouvert</translation></message>
    <message><source>Steady pos. voltage 1 - short to 12V</source><translation>Plus permanent 1 - court-circuit au 12V</translation></message>
    <message><source>Steady pos. voltage 1 - short to grnd</source><translation>Plus permanent 1 - court-circuit à la masse</translation></message>
    <message><source>Steady pos. voltage 1 - open circuit</source><translation>Plus permanent 1 - circuit ouvert</translation></message>
    <message><source>QRV active signal - short to 12V</source><translation>Signal QRV actif - court-circuit au 12V</translation></message>
    <message><source>QRV active signal - short to ground</source><translation>Signal QRV actif - court-circuit à la masse</translation></message>
    <message><source>QRV active signal - open circuit</source><translation>Signal QRV actif - circuit ouvert</translation></message>
    <message><source>ABS active signal - short to 12V</source><translation>Signal ABS actif - court-circuit au 12V</translation></message>
    <message><source>ABS active signal - short to ground</source><translation>Signal ABS actif - court-circuit à la masse</translation></message>
    <message><source>ABS active signal - open circuit</source><translation>Signal ABS actif - circuit ouvert</translation></message>
    <message><source>Road finisher brake - short to 12V</source><translation>Frein de finisseur - court-circuit au 12V</translation></message>
    <message><source>Speed switch 2 - short to 12V</source><translation>Contacteur de vitesse 2 - court-circuit au 12V</translation></message>
    <message><source>Speed switch 2 - short to ground</source><translation>Contacteur de vitesse 2 - court-circuit à la masse</translation></message>
    <message><source>Speed switch 2 - open circuit</source><translation>Contacteur de vitesse 2 - circuit ouvert</translation></message>
    <message><source>Speed switch 1 - short to 12V</source><translation>Contacteur de vitesse 1 - court-circuit au 12V</translation></message>
    <message><source>Speed switch 1 - short to ground</source><translation>Contacteur de vitesse 1 - court-circuit à la masse</translation></message>
    <message><source>Speed switch 1 - open circuit</source><translation>Contacteur de vitesse 1 - circuit ouvert</translation></message>
    <message><source>Residual pressure valve - short to 12V</source><translation>Valve de pression résiduelle - court-circuit au 12V</translation></message>
    <message><source>Residual pressure valve - short to ground</source><translation>Valve de pression résiduelle - court-circuit à la masse</translation></message>
    <message><source>Residual pressure valve - open circuit</source><translation>Valve de pression résiduelle - circuit ouvert</translation></message>
    <message><source>Lift axle valve 2 - short to 12V</source><translation>Valve d'essieu relevable 2 - court-circuit au 12V</translation></message>
    <message><source>Lift axle valve 2 - short to ground</source><translation>Valve d'essieu relevable 2 - court-circuit à la masse</translation></message>
    <message><source>Lift axle valve 2 - open circuit</source><translation>Valve d'essieu relevable 2 - circuit ouvert</translation></message>
    <message><source>Lift axle valve 1 - short to 12V</source><translation>Valve d'essieu relevable 1 - court-circuit au 12V</translation></message>
    <message><source>Lift axle valve 1 - short to ground</source><translation>Valve d'essieu relevable 1 - court-circuit à la masse</translation></message>
    <message><source>Lift axle valve 1 - open circuit</source><translation>Valve d'essieu relevable 1 - circuit ouvert</translation></message>
    <message><source>Supply pressure sensor - value too high</source><translation>Capteur de pression d'alimentation - valeur trop élevée</translation></message>
    <message><source>Supply pressure sensor - value too low</source><translation>Capteur de pression d'alimentation - valeur trop basse</translation></message>
    <message><source>Supply pressure sensor - short to 12V</source><translation>Capteur de pression d'alimentation - court-circuit au 12V</translation></message>
    <message><source>Supply pressure sensor - short to ground</source><translation>Capteur de pression d'alimentation - court-circuit à la masse</translation></message>
    <message><source>Supply pressure sensor - err while driving</source><translation>Capteur de pression d'alimentation - erreur en roulant</translation></message>
    <message><source>KIV - short to 12V</source><translation>KIV - court-circuit au 12V</translation></message>
    <message><source>KIV - short to ground</source><translation>KIV - court-circuit à la masse</translation></message>
    <message><source>KIV - open circuit</source><translation>KIV - circuit ouvert</translation></message>
    <message><source>SOVA - short to 12V</source><translation>SOVA - court-circuit au 12V</translation></message>
    <message><source>SOVA - short to ground</source><translation>SOVA - court-circuit à la masse</translation></message>
    <message><source>SOVA - open circuit</source><translation>SOVA - circuit ouvert</translation></message>
    <message><source>SOVA - communications interrupted</source><translation>SOVA - communication interrompue</translation></message>
    <message><source>SOVA calibration - incorrect data</source><translation>Étalonnage SOVA - données incorrectes</translation></message>
    <message><source>GIO/SOVA - irregular data</source><translation>GIO/SOVA - données irrégulières</translation></message>
    <message><source>GIO/SOVA - short to 12V</source><translation>GIO/SOVA - court-circuit au 12V</translation></message>
    <message><source>GIO/SOVA - short to ground</source><translation>GIO/SOVA - court-circuit à la masse</translation></message>
    <message><source>GIO/SOVA - open circuit</source><translation>GIO/SOVA - circuit ouvert</translation></message>
    <message><source>GIO/SOVA - missing parameters</source><translation>GIO/SOVA - paramètres manquants</translation></message>
    <message><source>J2497 data link - irregular data</source><translation>Liaison de données J2497 - données irrégulières</translation></message>
    <message><source>J2497 data link - residual pressure</source><translation>Liaison de données J2497 - pression résiduelle</translation></message>
    <message><source>J1708 data link - irregular data</source><translation>Liaison de données J1708 - données irrégulières</translation></message>
    <message><source>J1708 data link - residual pressure</source><translation>Liaison de données J1708 - pression résiduelle</translation></message>
    <message><source>Trailer data link - interference in data reception</source><translation>Liaison de données de la remorque - réception des données perturbée</translation></message>
    <message><source>Trailer data link - bad or swapped cable</source><translation>Liaison de données de la remorque - câble défectueux ou interverti</translation></message>
    <message><source>Power supply - value too low</source><translation>Alimentation électrique - valeur trop basse</translation></message>
    <message><source>Power supply - stop light power</source><translation>Alimentation électrique - alimentation par les feux stop</translation></message>
    <message><source>Power supply - value too high</source><translation>Alimentation électrique - valeur trop élevée</translation></message>
    <message><source>Power supply - short to ground</source><translation>Alimentation électrique - court-circuit à la masse</translation></message>
    <message><source>Power supply - circuit interrupt</source><translation>Alimentation électrique - circuit interrompu</translation></message>
    <message><source>Power supply - undervoltage</source><translation>Alimentation électrique - sous-tension</translation></message>
    <message><source>Parameter setting - irregular data</source><translation>Paramétrage - données irrégulières</translation></message>
    <message><source>Parameter setting - checksum error</source><translation>Paramétrage - erreur de somme de contrôle</translation></message>
    <message><source>Parameter setting - start-up not run</source><translation>Paramétrage - mise en service non effectuée</translation></message>
    <message><source>Trailer modulator - short to 12V</source><translation>Modulateur de remorque - court-circuit au 12V</translation></message>
    <message><source>Trailer modulator - short to Ground</source><translation>Modulateur de remorque - court-circuit à la masse</translation></message>
    <message><source>Trailer modulator - service needed</source><translation>Modulateur de remorque - entretien nécessaire</translation></message>
    <message><source>Trailer modulator - defective</source><translation>Modulateur de remorque - défectueux</translation></message>
    <message><source>System error</source><translation>Erreur du système</translation></message>
    <!-- Repair texts -->
    <message><source>Pressure measurement value too high. Check for kinked line.  Compare pressure gauge reading with PC Diagnostic value of the pressure sensor.</source><translation>Pression mesurée trop élevée. Vérifiez qu'aucune conduite n'est pliée. Comparez la pression lue au manomètre avec la valeur du capteur affichée par le diagnostic PC.</translation></message>
    <message><source>Pressure measurement value too low. Check for kinked line or blocked filter.  Compare pressure gauge reading with PC Diagnostic value of the pressure sensor.</source><translation>Pression mesurée trop basse. Vérifiez qu'aucune conduite n'est pliée et que le filtre n'est pas bouché. Comparez la pression lue au manomètre avec la valeur du capteur affichée par le diagnostic PC.</translation></message>
    <message><source>The pressure in the support bellows of the air suspension is too low when driving.</source><translation>La pression des coussins de la suspension pneumatique est trop basse en roulant.</translation></message>
    <message><source>Deviation between the pneumatic control pressure and control pressure via CAN. Was the yellow coupling head connected the whole time? Check the towing vehicle.</source><translation>Écart entre la pression de commande pneumatique et celle transmise par CAN. La tête d'accouplement jaune est-elle toujours restée branchée ? Contrôlez le véhicule tracteur.</translation></message>
    <message><source>Open or short circuit is detected.  Cable or speed sensor is defective.</source><translation>Circuit ouvert ou court-circuit détecté. Le câble ou le capteur de vitesse est défectueux.</translation></message>
    <message><source>Switch ignition off for 5 seconds.</source><translation>Coupez le contact pendant 5 secondes.</translation></message>
    <message><source>Push sensor into holding block for zero gap to tooth wheel.  Check tone ring for damaged teeth.  Check for excessive wheel bearing play.</source><translation>Enfoncez le capteur dans son support jusqu'au contact de la roue dentée. Vérifiez que la couronne n'a pas de dents abîmées. Vérifiez que le jeu du roulement n'est pas excessif.</translation></message>
    <message><source>Impermissible modulator position.  Check the installation position.  Calibrate the installation position after changing the modulator angle.</source><translation>Position du modulateur non admise. Vérifiez la position de montage. Étalonnez-la après avoir modifié l'angle du modulateur.</translation></message>
    <message><source>A component for which there are no parameter settings was detected at slot GIO In/Out.</source><translation>Un composant non paramétré a été détecté sur la prise GIO entrée/sortie.</translation></message>
    <message><source>Speed difference between axles c-d and e-f too high.  Check whether the number of tone wheel teeth and tire diameter are correct.</source><translation>Écart de vitesse trop grand entre les essieux c-d et e-f. Vérifiez le nombre de dents des roues dentées et le diamètre des pneus.</translation></message>
    <message><source>Calibrate the distance sensor.</source><translation>Étalonnez le capteur de course.</translation></message>
    <message><source>There is a fault in the freely programmable function.</source><translation>La fonction librement programmable présente un défaut.</translation></message>
    <message><source>Check cable for pinch/cut and check connectors.</source><translation>Vérifiez que le câble n'est ni pincé ni coupé, et contrôlez les connecteurs.</translation></message>
    <message><source>Turn ignition off for 5 seconds.</source><translation>Coupez le contact pendant 5 secondes.</translation></message>
    <message><source>The wear sensor or the cable between the modulator and the wear sensor is faulty.</source><translation>Le capteur d'usure ou son câble vers le modulateur est défectueux.</translation></message>
    <message><source>At least one brake lining is worn.  Check linings and wear sensors and replace if necessary. It is also possible that the cable is not connected or is defective.</source><translation>Au moins une garniture de frein est usée. Contrôlez les garnitures et les capteurs d'usure, et remplacez-les si nécessaire. Le câble peut aussi être débranché ou défectueux.</translation></message>
    <message><source>Braking with redundancy pressure - ABS still active.</source><translation>Freinage avec la pression de redondance - ABS toujours actif.</translation></message>
    <message><source>Pressure differential &gt; 30 psi between pressure sensors in the EBS RV and the modulator during the standstill function. Is a line kinked?  If the pneumatic system is OK, fit a new pressure sensor.</source><translation>Différence de pression &gt; 30 psi à l'arrêt entre les capteurs de la valve relais EBS et du modulateur. Une conduite est-elle pliée ? Si le circuit pneumatique est en ordre, remplacez le capteur de pression.</translation></message>
    <message><source>Call Halvane DURNO for customer support and return authorization number if problem persists.</source><translation>Si le problème persiste, appelez le service clients Halvane DURNO et demandez un numéro d'autorisation de retour.</translation></message>
    <message><source>Vehicle has not been put into operation.  Please run initial start-up routine.</source><translation>Le véhicule n'a pas été mis en service. Effectuez la procédure de première mise en service.</translation></message>
    <message><source>Residual pressure &gt; 7 psi at connection 2 of the EBS relay valve during motion with brakes released.</source><translation>Pression résiduelle &gt; 7 psi à l'orifice 2 de la valve relais EBS, en roulant freins desserrés.</translation></message>
    <message><source>Pressure deviation between connections 2.1 and 2.2 of the modulator &gt; 0.5 bar during braking. Is there a pressure leak through the leaking brondel brake actuator? Is the exhaust iced up? Fault condition: Pressure difference in EBS regulation right/left &gt; .</source><translation>Écart de pression &gt; 0,5 bar au freinage entre les orifices 2.1 et 2.2 du modulateur. Le cylindre de frein brondel fuit-il ? L'échappement est-il givré ? Condition du défaut : différence de pression droite/gauche trop grande dans la régulation EBS.</translation></message>
    <message><source>Residual pressure &gt; 15 psi in the line to the brake cylinder.  If this fault can be ruled out: fit a new modulator.</source><translation>Pression résiduelle &gt; 15 psi dans la conduite du cylindre de frein. Si ce défaut peut être exclu, remplacez le modulateur.</translation></message>
    <message><source>Pressure differential &gt; 2 bar between the two brake pressure sensors in the modulator during the standstill function.  Is there a severe leak on a brake cylinder? If the pneumatic system is OK, fit a new modulator.</source><translation>Différence de pression &gt; 2 bar à l'arrêt entre les deux capteurs de pression de freinage du modulateur. Un cylindre de frein fuit-il fortement ? Si le circuit pneumatique est en ordre, remplacez le modulateur.</translation></message>
    <message><source>Residual pressure &gt; 7 psi at connection 2.1 or 2.2 of the modulator during motion with brakes released.</source><translation>Pression résiduelle &gt; 7 psi à l'orifice 2.1 ou 2.2 du modulateur, en roulant freins desserrés.</translation></message>
    <message><source>No axle load transmitted from the ECU.</source><translation>Le calculateur ne transmet aucune charge d'essieu.</translation></message>
    <message><source>The pole wheel is eccentric.  Check the concentricity of the pole wheel and replace, if necessary.</source><translation>La roue dentée est excentrée. Vérifiez sa concentricité et remplacez-la si nécessaire.</translation></message>
    <message><source>Forward</source><translation>Avant</translation></message>
</context>
</TS>
