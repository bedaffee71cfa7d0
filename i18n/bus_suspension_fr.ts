<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Bus SOVA</source><translation>Halvane DURNO SOVA autobus</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Bus SOVA</source><translation>Diagnostic par PC du SOVA autobus Halvane DURNO</translation></message>
    <message><source>     and the DURNO SOVA ECU.</source><translation>     et le calculateur SOVA DURNO.</translation></message>
    <message><source>SOVA &amp;ECU</source><translation>&amp;Calculateur SOVA</translation></message>
    <message><source>&amp;Calibration Values</source><translation>Valeurs de &amp;calibrage</translation></message>
    <message><source>&amp;Raise/Lower</source><translation>&amp;Lever/Abaisser</translation></message>
    <message><source>&amp;Activate Outputs</source><translation>&amp;Activer les sorties</translation></message>
    <message><source>Cali&amp;bration</source><translation>Cali&amp;brage</translation></message>
    <message><source>&amp;Display Calibration Values</source><translation>&amp;Afficher les valeurs de calibrage</translation></message>
    <message><source>&amp;Calibrate Vehicle</source><translation>&amp;Calibrer le véhicule</translation></message>
    <message><source>&amp;Key In Calibration Values</source><translation>&amp;Saisir les valeurs de calibrage</translation></message>
    <message><source>&amp;Edit ECU Parameters</source><translation>&amp;Modifier les paramètres du calculateur</translation></message>
    <message><source>Edit Parameters On &amp;Hard Drive</source><translation>Modifier les paramètres sur le &amp;disque dur</translation></message>
    <message><source>&amp;Download From Hard Drive To ECU</source><translation>&amp;Télécharger du disque dur vers le calculateur</translation></message>
    <message><source>SOVA &amp;Help</source><translation>&amp;Aide SOVA</translation></message>
    <message><source>Activate the SOVA Outputs</source><translation>Activer les sorties SOVA</translation></message>
    <message><source>Raise/Lower the Vehicle</source><translation>Lever/abaisser le véhicule</translation></message>
    <message><source>Remote Switches</source><translation>Interrupteurs de commande</translation></message>
    <message><source>Low Ride</source><translation>Niveau bas</translation></message>
    <message><source>High Ride</source><translation>Niveau haut</translation></message>
    <message><source>Recover</source><translation>Retour au niveau</translation></message>
    <message><source>Automatic Kneeling</source><translation>Agenouillement automatique</translation></message>
    <message><source>Manual Kneeling</source><translation>Agenouillement manuel</translation></message>
    <message><source>Input Status</source><translation>État des entrées</translation></message>
    <message><source>Wheelchair Lift Unstowed</source><translation>Élévateur de fauteuil déployé</translation></message>
    <message><source>Park Brake Applied</source><translation>Frein de stationnement serré</translation></message>
    <message><source>Door Open</source><translation>Porte ouverte</translation></message>
    <message><source>Transmission In Neutral</source><translation>Boîte au point mort</translation></message>
    <message><source>Service Brake Applied</source><translation>Frein de service serré</translation></message>
    <message><source>Shipping Level</source><translation>Niveau de transport</translation></message>
    <message><source>Distance Sensors</source><translation>Capteurs de hauteur</translation></message>
    <message><source>Valve Relay</source><translation>Relais des valves</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO SOVA Fault Report</source><translation>Rapport de défauts SOVA Halvane DURNO</translation></message>
    <message><source>ECU Type : </source><translation>Type de calculateur : </translation></message>
    <message><source>Front Axle Valve - Open</source><translation>Valve d'essieu avant - Circuit ouvert</translation></message>
    <message><source>Front Axle Valve - Grounded</source><translation>Valve d'essieu avant - À la masse</translation></message>
    <message><source>Rear Right Valve - Open</source><translation>Valve arrière droite - Circuit ouvert</translation></message>
    <message><source>Rear Right Valve - Grounded</source><translation>Valve arrière droite - À la masse</translation></message>
    <message><source>Rear Left Valve - Open</source><translation>Valve arrière gauche - Circuit ouvert</translation></message>
    <message><source>Rear Left Valve - Grounded</source><translation>Valve arrière gauche - À la masse</translation></message>
    <message><source>3/2 Valve - Open</source><translation>Valve 3/2 - Circuit ouvert</translation></message>
    <message><source>3/2 Valve - Grounded</source><translation>Valve 3/2 - À la masse</translation></message>
    <message><source>Front Dist. Sensor - Open</source><translation>Capteur de hauteur avant - Circuit ouvert</translation></message>
    <message><source>Front Dist. Sensor - Grounded</source><translation>Capteur de hauteur avant - À la masse</translation></message>
    <message><source>Rear Right Dist. Sensor - Open</source><translation>Capteur de hauteur arrière droit - Circuit ouvert</translation></message>
    <message><source>Rear Right Dist. Sensor - Grounded</source><translation>Capteur de hauteur arrière droit - À la masse</translation></message>
    <message><source>Rear Left Dist. Sensor - Open</source><translation>Capteur de hauteur arrière gauche - Circuit ouvert</translation></message>
    <message><source>Rear Left Dist. Sensor - Grounded</source><translation>Capteur de hauteur arrière gauche - À la masse</translation></message>
    <message><source>Aux. Tank Control - Open</source><translation>Commande du réservoir aux. - Circuit ouvert</translation></message>
    <message><source>Aux. Tank Control - Grounded</source><translation>Commande du réservoir aux. - À la masse</translation></message>
    <message><source>Exterior Sounder - Open</source><translation>Avertisseur extérieur - Circuit ouvert</translation></message>
    <message><source>Exterior Sounder - Grounded</source><translation>Avertisseur extérieur - À la masse</translation></message>
    <message><source>Wheel Chair Lift Inhibit - Open</source><translation>Blocage de l'élévateur - Circuit ouvert</translation></message>
    <message><source>Wheel Chair Lift Inhibit - Grounded</source><translation>Blocage de l'élévateur - À la masse</translation></message>
    <message><source>Output Dash Sounder - Open</source><translation>Avertisseur du tableau de bord - Circuit ouvert</translation></message>
    <message><source>Output Dash Sounder - Grounded</source><translation>Avertisseur du tableau de bord - À la masse</translation></message>
    <message><source>Missing Road Speed</source><translation>Vitesse du véhicule absente</translation></message>
    <message><source>Internal Valve Relay</source><translation>Relais interne des valves</translation></message>
    <message><source>Parameter - Erratic Data</source><translation>Paramètres - Données incohérentes</translation></message>
    <message><source>Sensor Cal. Data - Erratic Data</source><translation>Calibrage des capteurs - Données incohérentes</translation></message>
    <message><source>Sensor Data - Out of Calibration</source><translation>Données des capteurs - Hors calibrage</translation></message>
    <message><source>DURNO Data - Erratic Data</source><translation>Données DURNO - Données incohérentes</translation></message>
    <message><source>DURNO Data - Bad ECU</source><translation>Données DURNO - Calculateur défectueux</translation></message>
    <message><source>Reconfigure the SOVA ECU before proceeding with diagnostics.</source><translation>Reconfigurez le calculateur SOVA avant de poursuivre le diagnostic.</translation></message>
    <message><source>Reconfigure the SOVA system.</source><translation>Reconfigurez le système SOVA.</translation></message>
    <message><source>Replace the ECU and then reconfigure and recalibrate the system.</source><translation>Remplacez le calculateur, puis reconfigurez et recalibrez le système.</translation></message>
    <message><source>Failure in the SOVA wiring or in the SOVA ECU.  Check the voltage between pins 9 &amp; 27 and 1 &amp; 27 for 24V.  Unknown voltage on an output valve or faulty relay.  Error will clear automatically.</source><translation>Défaut du câblage SOVA ou du calculateur SOVA.  Vérifiez la présence de 24 V entre les broches 9 et 27 et entre 1 et 27.  Tension inconnue sur une valve de sortie ou relais défectueux.  Le défaut s'efface automatiquement.</translation></message>
    <message><source>Check the SAE data bus connecting cables and repair if necessary.</source><translation>Contrôlez les câbles du bus de données SAE et réparez-les si nécessaire.</translation></message>
    <message><source>Check rear right distance sensor, connecting cable and connector for damage.  Resistance between pins 8 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Vérifiez que le capteur de hauteur arrière droit, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 8 et 27 doit être de 120 ohms (de 110 à 130 ohms).</translation></message>
    <message><source>Check rear left distance sensor, connecting cable and connector for damage.  Resistance between pins 25 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Vérifiez que le capteur de hauteur arrière gauche, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 25 et 27 doit être de 120 ohms (de 110 à 130 ohms).</translation></message>
    <message><source>Check front axle distance sensor, connecting cable and connector for damage.  Resistance between pins 26 &amp; 27 must be 120 ohms (range 110-130 ohms).</source><translation>Vérifiez que le capteur de hauteur de l'essieu avant, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 26 et 27 doit être de 120 ohms (de 110 à 130 ohms).</translation></message>
    <message><source>Check the central 3/2 valve, connecting cable and connector for damage.  Resistance between pins 15 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Vérifiez que la valve centrale 3/2, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 15 et 27 doit être de 75 ohms (de 70 à 80 ohms).</translation></message>
    <message><source>Check the rear left valve, connecting cable and connector for damage.  Resistance between pins 13 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Vérifiez que la valve arrière gauche, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 13 et 27 doit être de 75 ohms (de 70 à 80 ohms).</translation></message>
    <message><source>Check the rear right valve, connecting cable and connector for damage.  Resistance between pins 31 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Vérifiez que la valve arrière droite, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 31 et 27 doit être de 75 ohms (de 70 à 80 ohms).</translation></message>
    <message><source>Check the front axle valve, connecting cable and connector for damage.  Resistance between pins 30 &amp; 27 must be 75 ohms (range 70-80 ohms).</source><translation>Vérifiez que la valve de l'essieu avant, son câble et son connecteur ne sont pas endommagés.  La résistance entre les broches 30 et 27 doit être de 75 ohms (de 70 à 80 ohms).</translation></message>
    <message><source>Check the exterior sounder, connecting cable and connector for damage.  Check resistance between pins 12 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Vérifiez que l'avertisseur extérieur, son câble et son connecteur ne sont pas endommagés.  Contrôlez la résistance entre les broches 12 et 27.  Pour la mesure, consultez les schémas de câblage du véhicule.</translation></message>
    <message><source>Check the auxiliary tank control, connecting cable and connector for damage.  Check resistance between pins 29 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Vérifiez que la commande du réservoir auxiliaire, son câble et son connecteur ne sont pas endommagés.  Contrôlez la résistance entre les broches 29 et 27.  Pour la mesure, consultez les schémas de câblage du véhicule.</translation></message>
    <message><source>Check the output dash sounder, connecting cable and connector for damage.  Check resistance between pins 11 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Vérifiez que l'avertisseur du tableau de bord, son câble et son connecteur ne sont pas endommagés.  Contrôlez la résistance entre les broches 11 et 27.  Pour la mesure, consultez les schémas de câblage du véhicule.</translation></message>
    <message><source>Check the wheel chair lift, connecting cable and connector for damage.  Check resistance between pins 32 &amp; 27.  See vehicle wiring diagrams for resistance measurement.</source><translation>Vérifiez que l'élévateur de fauteuil roulant, son câble et son connecteur ne sont pas endommagés.  Contrôlez la résistance entre les broches 32 et 27.  Pour la mesure, consultez les schémas de câblage du véhicule.</translation></message>
    <!-- Raise and lower -->
    <message><source>Calibrate</source><translation>Calibrer</translation></message>
    <message><source>Raise (Alt + Up Arrow)</source><translation>Lever (Alt + flèche haut)</translation></message>
    <message><source>Lower (Alt + Down Arrow)</source><translation>Abaisser (Alt + flèche bas)</translation></message>
    <message><source>Stop Raise/Lower (Alt + S) or (Alt + Left Arrow)</source><translation>Arrêter le mouvement (Alt + S) ou (Alt + flèche gauche)</translation></message>
    <message><source>&amp;Front Axle</source><translation>Essieu avant (&amp;F)</translation></message>
    <message><source>Rear &amp;Left</source><translation>Arrière gauche (&amp;L)</translation></message>
    <message><source>Rear &amp;Right</source><translation>Arrière droit (&amp;R)</translation></message>
    <message><source>Check/Uncheck Front Axle (Alt + F)</source><translation>Cocher/décocher l'essieu avant (Alt + F)</translation></message>
    <message><source>Check/Uncheck Rear Left Axle (Alt + L)</source><translation>Cocher/décocher l'arrière gauche (Alt + L)</translation></message>
    <message><source>Check/Uncheck Rear Right Axle (Alt + R)</source><translation>Cocher/décocher l'arrière droit (Alt + R)</translation></message>
    <message><source>Select axle to Raise/Lower</source><translation>Choisir l'essieu à monter/descendre</translation></message>
    <message><source>Calibrate the current level</source><translation>Calibrer le niveau actuel</translation></message>
    <!-- Outputs and lamps -->
    <message><source>Actuate Lamps</source><translation>Commander les témoins</translation></message>
    <message><source>Lamp Selection</source><translation>Choix du témoin</translation></message>
    <message><source>Select lamp to activate</source><translation>Choisir le témoin à activer</translation></message>
    <message><source>Status of lamp activation</source><translation>État de l'activation du témoin</translation></message>
    <message><source>Activate selected lamp</source><translation>Activer le témoin choisi</translation></message>
    <message><source>Activating </source><translation>Commande : </translation></message>
    <message><source>Turning </source><translation>Commutation : </translation></message>
    <message><source>To turn the High Ride lamp on, check this box and then hit Send.</source><translation>Pour allumer le témoin de niveau haut, cochez cette case, puis appuyez sur Envoyer.</translation></message>
    <message><source>Exterior Sounder</source><translation>Avertisseur extérieur</translation></message>
    <message><source>Exterior Sounder On</source><translation>Avertisseur extérieur activé</translation></message>
    <message><source>Exterior Sounder Off</source><translation>Avertisseur extérieur désactivé</translation></message>
    <message><source>Turn Exterior Sounder On</source><translation>Activer l'avertisseur extérieur</translation></message>
    <message><source>Turn Exterior Sounder Off</source><translation>Désactiver l'avertisseur extérieur</translation></message>
    <message><source>Dash Sounder</source><translation>Avertisseur du tableau de bord</translation></message>
    <message><source>Dash Sounder On</source><translation>Avertisseur du tableau de bord activé</translation></message>
    <message><source>Dash Sounder Off</source><translation>Avertisseur du tableau de bord désactivé</translation></message>
    <message><source>Turn Dash Sounder On</source><translation>Activer l'avertisseur du tableau de bord</translation></message>
    <message><source>Turn Dash Sounder Off</source><translation>Désactiver l'avertisseur du tableau de bord</translation></message>
    <message><source>Auxiliary Tank Control</source><translation>Commande du réservoir auxiliaire</translation></message>
    <message><source>Auxiliary Tank Control On</source><translation>Commande du réservoir auxiliaire activée</translation></message>
    <message><source>Auxiliary Tank Control Off</source><translation>Commande du réservoir auxiliaire désactivée</translation></message>
    <message><source>Turn Auxiliary Tank Control On</source><translation>Activer la commande du réservoir auxiliaire</translation></message>
    <message><source>Turn Auxiliary Tank Control Off</source><translation>Désactiver la commande du réservoir auxiliaire</translation></message>
    <message><source>Wheel Chair Lift Inhibit</source><translation>Blocage de l'élévateur</translation></message>
    <message><source>Wheel Chair Lift Inhibit On</source><translation>Blocage de l'élévateur activé</translation></message>
    <message><source>Wheel Chair Lift Inhibit Off</source><translation>Blocage de l'élévateur désactivé</translation></message>
    <message><source>Turn Wheel Chair Lift Inhibit On</source><translation>Activer le blocage de l'élévateur</translation></message>
    <message><source>Turn Wheel Chair Lift Inhibit Off</source><translation>Désactiver le blocage de l'élévateur</translation></message>
    <message><source>3/2 Valve</source><translation>Valve 3/2</translation></message>
    <message><source>3/2 Valve On</source><translation>Valve 3/2 activée</translation></message>
    <message><source>3/2 Valve Off</source><translation>Valve 3/2 désactivée</translation></message>
    <message><source>Turn 3/2 Valve On</source><translation>Activer la valve 3/2</translation></message>
    <message><source>Turn 3/2 Valve Off</source><translation>Désactiver la valve 3/2</translation></message>
    <message><source>High Ride Lamp On</source><translation>Témoin de niveau haut allumé</translation></message>
    <message><source>High Ride Lamp Off</source><translation>Témoin de niveau haut éteint</translation></message>
    <message><source>Turn High Ride Lamp Off</source><translation>Éteindre le témoin de niveau haut</translation></message>
    <message><source>Low Ride Lamp On</source><translation>Témoin de niveau bas allumé</translation></message>
    <message><source>Low Ride Lamp Off</source><translation>Témoin de niveau bas éteint</translation></message>
    <message><source>Turn Low Ride Lamp Off</source><translation>Éteindre le témoin de niveau bas</translation></message>
    <message><source>Turn Low Ride Lamp On</source><translation>Allumer le témoin de niveau bas</translation></message>
    <message><source>Kneeling Lamp On</source><translation>Témoin d'agenouillement allumé</translation></message>
    <message><source>Kneeling Lamp Off</source><translation>Témoin d'agenouillement éteint</translation></message>
    <message><source>Turn Kneeling Lamp Off</source><translation>Éteindre le témoin d'agenouillement</translation></message>
    <message><source>Turn Kneeling Lamp On</source><translation>Allumer le témoin d'agenouillement</translation></message>
    <message><source>Ride Fault Lamp On</source><translation>Témoin de défaut de suspension allumé</translation></message>
    <message><source>Ride Fault Lamp Off</source><translation>Témoin de défaut de suspension éteint</translation></message>
    <message><source>Turn Ride Fault Lamp Off</source><translation>Éteindre le témoin de défaut de suspension</translation></message>
    <message><source>Turn Ride Fault Lamp On</source><translation>Allumer le témoin de défaut de suspension</translation></message>
    <!-- Parameters -->
    <message><source>Page 1</source><translation>Page 1</translation></message>
    <message><source>Page 2</source><translation>Page 2</translation></message>
    <message><source>Page 3</source><translation>Page 3</translation></message>
    <message><source>Page 4</source><translation>Page 4</translation></message>
    <message><source>SOVA Parameters</source><translation>Paramètres SOVA</translation></message>
    <message><source>&amp;Save to File</source><translation>&amp;Enregistrer dans le fichier</translation></message>
    <message><source>&amp;Write to ECU</source><translation>Éc&amp;rire dans le calculateur</translation></message>
    <message><source>Both</source><translation>Les deux</translation></message>
    <message><source>Parameter</source><translation>Paramètre</translation></message>
    <message><source>Automatic</source><translation>Automatique</translation></message>
    <message><source>Valve State Upon Implausibility</source><translation>État des valves en cas d'invraisemblance</translation></message>
    <message><source>Front/Rear Axle Air-Suspended</source><translation>Essieu avant/arrière à suspension pneumatique</translation></message>
    <message><source>Auto Detection of Devices at Pins 11, 12, 29,32</source><translation>Détection automatique des équipements aux broches 11, 12, 29, 32</translation></message>
    <message><source>Level Adjustment at Rear During Kneeling</source><translation>Réglage du niveau arrière pendant l'agenouillement</translation></message>
    <message><source>Number of Distance Sensors at Rear</source><translation>Nombre de capteurs de hauteur à l'arrière</translation></message>
    <message><source>Location of Distance Sensors at Rear</source><translation>Emplacement des capteurs de hauteur à l'arrière</translation></message>
    <message><source>Number of Calibration Levels</source><translation>Nombre de niveaux de calibrage</translation></message>
    <message><source>Detection of Devices</source><translation>Détection des équipements</translation></message>
    <message><source>Exterior Sounder at Pin 12</source><translation>Avertisseur extérieur à la broche 12</translation></message>
    <message><source>Auxiliary Tank Control at Pin 29</source><translation>Commande du réservoir auxiliaire à la broche 29</translation></message>
    <message><source>Dash Sounder at Pin 11</source><translation>Avertisseur du tableau de bord à la broche 11</translation></message>
    <message><source>Wheel Chair Lift Inhibit at Pin 32</source><translation>Blocage de l'élévateur à la broche 32</translation></message>
    <message><source>Failure Monitoring of Exterior Sounder</source><translation>Surveillance des défauts de l'avertisseur extérieur</translation></message>
    <message><source>Failure Monitoring of Auxiliary Tank Control</source><translation>Surveillance des défauts de la commande du réservoir auxiliaire</translation></message>
    <message><source>Failure Monitoring of Dash Sounder</source><translation>Surveillance des défauts de l'avertisseur du tableau de bord</translation></message>
    <message><source>Failure Monitoring of Wheel Chair Lift</source><translation>Surveillance des défauts de l'élévateur</translation></message>
    <message><source>Failure Monitoring of Road Speed PID</source><translation>Surveillance des défauts du PID de vitesse</translation></message>
    <message><source>Automatic Broadcasting of Faults</source><translation>Diffusion automatique des défauts</translation></message>
    <message><source>Indicate Current Level While Kneeling</source><translation>Indiquer le niveau actuel pendant l'agenouillement</translation></message>
    <message><source>Ignore Door Position During Recover From Kneel</source><translation>Ignorer la position des portes au retour de l'agenouillement</translation></message>
    <message><source>Difference Between Shipping and Normal Levels, Front</source><translation>Écart entre niveaux de transport et normal, avant</translation></message>
    <message><source>Difference Between Shipping and Normal Levels, Rear</source><translation>Écart entre niveaux de transport et normal, arrière</translation></message>
    <message><source>Plausibility Limit During Lowering at Front</source><translation>Limite de vraisemblance à la descente, avant</translation></message>
    <message><source>Plausibility Limit During Lowering at Rear</source><translation>Limite de vraisemblance à la descente, arrière</translation></message>
    <message><source>Tolerance for Nominal Level at Front</source><translation>Tolérance du niveau de consigne, avant</translation></message>
    <message><source>Tolerance for Nominal Level at Rear</source><translation>Tolérance du niveau de consigne, arrière</translation></message>
    <message><source>Allowable Left/Right Deviation Within Nominal Levels</source><translation>Écart gauche/droite admis dans les niveaux de consigne</translation></message>
    <message><source>Allowable Left/Right Deviation Beyond Nominal Levels</source><translation>Écart gauche/droite admis hors des niveaux de consigne</translation></message>
    <message><source>Allowable Front/Rear Deviation During Raising</source><translation>Écart avant/arrière admis à la montée</translation></message>
    <message><source>Allowable Front/Rear Deviation During Lowering</source><translation>Écart avant/arrière admis à la descente</translation></message>
    <message><source>Difference Between Normal and Kneeling Level, Front</source><translation>Écart entre niveaux normal et agenouillé, avant</translation></message>
    <message><source>Kneeling Offset</source><translation>Décalage d'agenouillement</translation></message>
    <message><source>Allowable Level Increase 7 Seconds After Starting, Rear</source><translation>Hausse de niveau admise 7 secondes après le départ, arrière</translation></message>
    <message><source>Speed Up To Which Height Changes are Possible</source><translation>Vitesse jusqu'à laquelle la hauteur peut être modifiée</translation></message>
    <message><source>Control Delay at Standstill</source><translation>Délai de régulation à l'arrêt</translation></message>
    <message><source>Control Delay at Driving</source><translation>Délai de régulation en marche</translation></message>
    <message><source>Buffer Recognition Time</source><translation>Temps de détection de la butée</translation></message>
    <message><source>Wheel Chair Lift Inhibit Limit</source><translation>Limite de blocage de l'élévateur</translation></message>
    <message><source>Vehicle Speed at Which Dash Sounder is Activated</source><translation>Vitesse d'activation de l'avertisseur du tableau de bord</translation></message>
    <message><source>Delay of Plausibility Check after Ignition On</source><translation>Délai du contrôle de vraisemblance après mise du contact</translation></message>
    <message><source>Speed at Which Normal Level is Automatically Adjusted</source><translation>Vitesse de retour automatique au niveau normal</translation></message>
    <message><source>Time Period for Plausibility Check</source><translation>Durée du contrôle de vraisemblance</translation></message>
    <message><source>Max Lift/Lower Speed for Auto Level, Door Open</source><translation>Vitesse max. de montée/descente automatique, porte ouverte</translation></message>
    <message><source>Tolerance Band Around Nominal Level, Door Open</source><translation>Plage de tolérance du niveau de consigne, porte ouverte</translation></message>
    <message><source>Low Time of PWM Signal</source><translation>Durée à l'état bas du signal PWM</translation></message>
    <message><source>Period of PWM Signal</source><translation>Période du signal PWM</translation></message>
    <message><source>Period for Valve Pulsation</source><translation>Période de pulsation des valves</translation></message>
    <message><source>Halvane DURNO SOVA Parameter Report</source><translation>Rapport de paramètres SOVA Halvane DURNO</translation></message>
    <message><source>Parameter # </source><translation>Paramètre n° </translation></message>
    <message><source>Calibration Data: </source><translation>Données de calibrage : </translation></message>
    <message><source>Normal Level I</source><translation>Niveau normal I</translation></message>
    <message><source>High Ride Level</source><translation>Niveau haut</translation></message>
    <message><source>Low Ride Level</source><translation>Niveau bas</translation></message>
    <message><source>Difference Left/Right</source><translation>Écart gauche/droite</translation></message>
    <message><source>Successfully sent the parameter information to the printer.</source><translation>Les paramètres ont été envoyés à l'imprimante.</translation></message>
    <message><source>An error occurred printing the parameters:  </source><translation>Une erreur s'est produite à l'impression des paramètres :  </translation></message>
    <message><source>The ECU holds other values than those that were read. The window now shows the new ones.</source><translation>Le calculateur contient d'autres valeurs que celles qui avaient été lues. La fenêtre affiche maintenant les nouvelles.</translation></message>
    <message><source>Nothing has been written.</source><translation>Rien n'a été écrit.</translation></message>
    <message><source>The parameter file %0:s is too short or cannot be read.</source><translation>Le fichier de paramètres %0:s est trop court ou illisible.</translation></message>
    <message><source>The parameter file %0:s has a wrong checksum. It was not downloaded.</source><translation>La somme de contrôle du fichier de paramètres %0:s est fausse. Il n'a pas été téléchargé.</translation></message>
    <message><source>The parameter file %0:s has a wrong checksum. Check all its values.</source><translation>La somme de contrôle du fichier de paramètres %0:s est fausse. Vérifiez toutes ses valeurs.</translation></message>
    <message><source>The parameters in the ECU have a wrong checksum. Check all their values.</source><translation>La somme de contrôle des paramètres du calculateur est fausse. Vérifiez toutes leurs valeurs.</translation></message>
    <!-- Password -->
    <message><source>Enter Password</source><translation>Saisir le mot de passe</translation></message>
    <message><source>Customer ID</source><translation>Numéro de client</translation></message>
    <message><source>The parameter value cannot exceed 255.</source><translation>La valeur du paramètre ne peut pas dépasser 255.</translation></message>
    <message><source>The parameter value cannot be negative.</source><translation>La valeur du paramètre ne peut pas être négative.</translation></message>
    <message><source>Value too large</source><translation>Valeur trop grande</translation></message>
    <message><source>Value too small</source><translation>Valeur trop petite</translation></message>
    <message><source>Calibrate NORMAL Level           </source><translation>Calibrate NORMAL Level           </translation></message>
</context>
</TS>
