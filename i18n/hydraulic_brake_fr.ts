<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Communications are OK between the PC and adapter,</source><translation>La communication entre le PC et l'adaptateur fonctionne,</translation></message>
    <message><source>  but the DURNO Hydraulic Power Brake ECU was not found.  </source><translation>  mais le calculateur du frein hydraulique assisté DURNO est introuvable.  </translation></message>
    <message><source>Please check the connection and make sure the cable is properly connected.  Click the "Restart" button to try again.</source><translation>Vérifiez la connexion et assurez-vous que le câble est bien branché.  Cliquez sur « Redémarrer » pour réessayer.</translation></message>
    <message><source>&amp;Counters</source><translation>&amp;Compteurs</translation></message>
    <message><source>&amp;Air Gap Size</source><translation>&amp;Entrefer</translation></message>
    <message><source>&amp;Pre-Charge Pressure</source><translation>&amp;Pression de précharge</translation></message>
    <message><source>&amp;Miscellaneous Outputs</source><translation>&amp;Sorties diverses</translation></message>
    <message><source>&amp;Actuate Parking Brake</source><translation>Actionner le &amp;frein de stationnement</translation></message>
    <message><source>&amp;Parameters</source><translation>&amp;Paramètres</translation></message>
    <message><source>&amp;Read Parameters</source><translation>&amp;Lire les paramètres</translation></message>
    <message><source>&amp;Write Parameters</source><translation>Écrire les &amp;paramètres</translation></message>
    <message><source>Refresh &amp;Parameters</source><translation>&amp;Actualiser les paramètres</translation></message>
    <message><source>&amp;Configurable Parameters</source><translation>Paramètres &amp;configurables</translation></message>
    <message><source>EO&amp;L</source><translation>Fi&amp;n de chaîne</translation></message>
    <message><source>&amp;Drain Reservoir</source><translation>&amp;Vidanger le réservoir</translation></message>
    <message><source>Deplete &amp;Accumulators</source><translation>Décharger les &amp;accumulateurs</translation></message>
    <message><source>Clear EOL Bit On Replacement ECU</source><translation>Effacer le bit de fin de chaîne du calculateur de rechange</translation></message>
    <message><source>Save EE&amp;PROM Data</source><translation>Enregistrer les données EE&amp;PROM</translation></message>
    <message><source>Display &amp;RAM Data</source><translation>Afficher les données &amp;RAM</translation></message>
    <message><source>&amp;Enable Broadcast</source><translation>&amp;Activer la diffusion</translation></message>
    <message><source>&amp;Disable Broadcast</source><translation>&amp;Désactiver la diffusion</translation></message>
    <message><source>Request &amp;Component ID</source><translation>Demander l'identification du &amp;composant</translation></message>
    <message><source>&amp;Hardware Settings</source><translation>Configuration &amp;matérielle</translation></message>
    <message><source>&amp;System Check Status</source><translation>État du contrôle du &amp;système</translation></message>
    <message><source>Enable Retarder Disable Rela&amp;y</source><translation>Activer le re&amp;lais de coupure du ralentisseur</translation></message>
    <message><source>Miscellaneous Outputs Menu</source><translation>Activation des sorties diverses</translation></message>
    <message><source>PB Travel Switch</source><translation>Course du frein de stat.</translation></message>
    <message><source>Learned Component</source><translation>Composant mémorisé</translation></message>
    <message><source>Secondary Brake</source><translation>Frein de secours</translation></message>
    <message><source>Brake Fluid</source><translation>Liquide de frein</translation></message>
    <message><source>Parking Brake</source><translation>Frein de stationnement</translation></message>
    <message><source>Foot Brake</source><translation>Pédale de frein</translation></message>
    <message><source>Brake</source><translation>Frein</translation></message>
    <message><source>Ignition</source><translation>Contact</translation></message>
    <message><source>Pressure (psi)</source><translation>Pression (psi)</translation></message>
    <message><source>Front Axle</source><translation>Essieu avant</translation></message>
    <message><source>Rear Axle</source><translation>Essieu arrière</translation></message>
    <message><source>Released</source><translation>Desserré</translation></message>
    <message><source>Applied</source><translation>Serré</translation></message>
    <message><source>Center</source><translation>Milieu</translation></message>
    <message><source>OK </source><translation>Correct</translation></message>
    <message><source>Low</source><translation>Bas</translation></message>
    <message><source>Out of range</source><translation>Hors plage</translation></message>
    <message><source>Warning!</source><translation>Avertissement !</translation></message>
    <message><source>Warning: Block the wheels to prevent the vehicle from moving prior to maintaining the parking brake system or its components.  </source><translation>Avertissement : calez les roues pour immobiliser le véhicule avant toute intervention sur le frein de stationnement ou ses composants.  </translation></message>
    <message><source>Do not work under a vehicle which is not properly blocked.  </source><translation>Ne travaillez pas sous un véhicule qui n'est pas correctement calé.  </translation></message>
    <message><source>Failure to follow this warning could result in property damage, personal injury or death.</source><translation>Le non-respect de cet avertissement peut entraîner des dégâts matériels, des blessures ou la mort.</translation></message>
    <message><source>Drain Reservoir</source><translation>Vidange du réservoir</translation></message>
    <message><source>Error Draining Reservoir.</source><translation>Erreur lors de la vidange du réservoir.</translation></message>
    <message><source>Drain Reservoir Command Sent.</source><translation>La commande de vidange du réservoir a été envoyée.</translation></message>
    <message><source>Drain Accumulators</source><translation>Décharge des accumulateurs</translation></message>
    <message><source>Unidentified Fault</source><translation>Défaut non identifié</translation></message>
    <!-- Parameter file -->
    <message><source>Download Parameter Set</source><translation>Chargement du jeu de paramètres</translation></message>
    <message><source>VIN #</source><translation>N° VIN</translation></message>
    <message><source>&amp;Download</source><translation>&amp;Charger</translation></message>
    <message><source>Could not locate the Halvane DURNO ABS Parameter file.</source><translation>Le fichier de paramètres ABS Halvane DURNO est introuvable.</translation></message>
    <message><source>The parameter file does not contain enough bytes of data.</source><translation>Le fichier de paramètres ne contient pas assez d'octets de données.</translation></message>
    <message><source>The parameter file contains too many bytes of data.</source><translation>Le fichier de paramètres contient trop d'octets de données.</translation></message>
    <message><source>Error accessing the Halvane DURNO ABS Parameter file.</source><translation>Erreur d'accès au fichier de paramètres ABS Halvane DURNO.</translation></message>
    <!-- Valves, lamps and outputs -->
    <message><source>Valve Status</source><translation>État des électrovalves</translation></message>
    <message><source>Inlet</source><translation>Admission</translation></message>
    <message><source>Outlet</source><translation>Échappement</translation></message>
    <message><source>Decrease/Hold of the %0:s ABS Valve Pressure</source><translation>Baisse/maintien de la pression, modulateur ABS : %0:s</translation></message>
    <message><source>Increase/Hold of the %0:s ABS Valve Pressure</source><translation>Montée/maintien de la pression, modulateur ABS : %0:s</translation></message>
    <message><source>Test ABS Lamp</source><translation>Tester le voyant ABS</translation></message>
    <message><source>Test ATC Lamp</source><translation>Tester le voyant ATC</translation></message>
    <message><source>Test Brake Lamp</source><translation>Tester le voyant de frein</translation></message>
    <message><source>Turn Brake Lamp Off</source><translation>Éteindre le voyant de frein</translation></message>
    <message><source>Turn Brake lamp on/off</source><translation>Allumer/éteindre le voyant de frein</translation></message>
    <message><source>Brake lamp on/off indicator</source><translation>Indicateur du voyant de frein</translation></message>
    <message><source>Actuate Miscellaneous Output</source><translation>Activation des sorties diverses</translation></message>
    <message><source>Output Selection</source><translation>Choix de la sortie</translation></message>
    <message><source>Select component to activate</source><translation>Choisissez le composant à activer</translation></message>
    <message><source>Status of component activation</source><translation>État de l'activation du composant</translation></message>
    <message><source>Activate selected component</source><translation>Activer le composant choisi</translation></message>
    <message><source>ABS Lamp</source><translation>Voyant ABS</translation></message>
    <message><source>ABS Warning Lamp</source><translation>Voyant d'avertissement ABS</translation></message>
    <message><source>Select ABS Warning Lamp</source><translation>Choisir le voyant d'avertissement ABS</translation></message>
    <message><source>ATC Lamp</source><translation>Voyant ATC</translation></message>
    <message><source>Traction Control Lamp</source><translation>Voyant d'antipatinage</translation></message>
    <message><source>Select Traction Control Lamp</source><translation>Choisir le voyant d'antipatinage</translation></message>
    <message><source>Brake Warning Lamp</source><translation>Voyant de frein</translation></message>
    <message><source>Select Brake Warning Lamp</source><translation>Choisir le voyant de frein</translation></message>
    <message><source>Pump Front</source><translation>Pompe avant</translation></message>
    <message><source>Select Pump Front</source><translation>Choisir la pompe avant</translation></message>
    <message><source>Pump Rear</source><translation>Pompe arrière</translation></message>
    <message><source>Select Pump Rear</source><translation>Choisir la pompe arrière</translation></message>
    <message><source>Buzzer</source><translation>Vibreur</translation></message>
    <message><source>Select Buzzer</source><translation>Choisir le vibreur</translation></message>
    <message><source>Supply Valve</source><translation>Électrovalve d'alimentation</translation></message>
    <message><source>Select Supply Valve</source><translation>Choisir l'électrovalve d'alimentation</translation></message>
    <message><source>Cut-Off Valve</source><translation>Électrovalve de coupure</translation></message>
    <message><source>Select Cut-Off Valve</source><translation>Choisir l'électrovalve de coupure</translation></message>
    <message><source>Parking Brake Failure Lamp</source><translation>Voyant de défaut du frein de stationnement</translation></message>
    <message><source>Select Parking Brake Failure Lamp</source><translation>Choisir le voyant de défaut du frein de stationnement</translation></message>
    <message><source>Brake Light Relay</source><translation>Relais des feux stop</translation></message>
    <message><source>Select Brake Light Relay</source><translation>Choisir le relais des feux stop</translation></message>
    <!-- Counters -->
    <message><source>JEXU Counters</source><translation>Compteurs JEXU</translation></message>
    <message><source>Pump Motor Hours</source><translation>Heures du moteur de pompe</translation></message>
    <message><source>Clear Hours (&amp;Front)</source><translation>Effacer les heures (a&amp;vant)</translation></message>
    <message><source>Clear Hours (&amp;Rear)</source><translation>Effacer les heures (a&amp;rrière)</translation></message>
    <message><source>Brake Event Counters</source><translation>Compteurs de freinages</translation></message>
    <message><source>Decel &lt; 0.2 g</source><translation>Décél. &lt; 0,2 g</translation></message>
    <message><source>Decel  0.2 g - 0.5 g</source><translation>Décél.  0,2 g - 0,5 g</translation></message>
    <message><source>Decel &gt; 0.5 g</source><translation>Décél. &gt; 0,5 g</translation></message>
    <message><source>Clear &amp;Counters</source><translation>Effacer les &amp;compteurs</translation></message>
    <message><source>Miscellaneous Counters</source><translation>Compteurs divers</translation></message>
    <message><source>Parking Brake Events</source><translation>Serrages du frein de stationnement</translation></message>
    <message><source>ABS Events</source><translation>Interventions ABS</translation></message>
    <message><source>ATC Events</source><translation>Interventions ATC</translation></message>
    <message><source>Ignition Cycles</source><translation>Mises du contact</translation></message>
    <message><source>Clear &amp;Parking Brake Events</source><translation>Effacer les &amp;serrages</translation></message>
    <message><source>Clear &amp;ABS Events</source><translation>Effacer les interventions &amp;ABS</translation></message>
    <message><source>Clear A&amp;TC Events</source><translation>Effacer les interventions A&amp;TC</translation></message>
    <message><source>Clear &amp;Ignition Cycles</source><translation>Effacer les m&amp;ises du contact</translation></message>
    <message><source>ABS Warning Lamp Related Counters</source><translation>Compteurs liés au voyant ABS</translation></message>
    <message><source>Low Voltage</source><translation>Sous-tension</translation></message>
    <message><source>Over Voltage</source><translation>Surtension</translation></message>
    <message><source>Low Pressure</source><translation>Pression basse</translation></message>
    <message><source>Low Brake Fluid</source><translation>Liquide de frein bas</translation></message>
    <message><source>Clear &amp;Warning Lamp Related Counters</source><translation>Effacer les compteurs &amp;liés au voyant</translation></message>
    <message><source>Note: Clearing fault codes will clear these counters.</source><translation>Note : effacer les défauts efface aussi ces compteurs.</translation></message>
    <message><source>Operating Time (hours)</source><translation>Temps de fonctionnement (heures)</translation></message>
    <message><source>Unable to clear counter.</source><translation>Impossible d'effacer le compteur.</translation></message>
    <message><source>Clear Error</source><translation>Erreur d'effacement</translation></message>
    <!-- Faults -->
    <message><source>Left Front Sensor - Broken wire</source><translation>Capteur avant gauche - Fil coupé</translation></message>
    <message><source>Left Front Sensor - Damaged tooth wheel</source><translation>Capteur avant gauche - Roue dentée endommagée</translation></message>
    <message><source>Left Front Sensor - Low sensor amplitude</source><translation>Capteur avant gauche - Amplitude du signal trop faible</translation></message>
    <message><source>Left Front Sensor - Abnormal change of period</source><translation>Capteur avant gauche - Variation de période anormale</translation></message>
    <message><source>Left Front Sensor - Brake chatter</source><translation>Capteur avant gauche - Broutement du frein</translation></message>
    <message><source>Left Front Sensor - Tire combination</source><translation>Capteur avant gauche - Combinaison de pneus</translation></message>
    <message><source>Right Front Sensor - Broken wire</source><translation>Capteur avant droit - Fil coupé</translation></message>
    <message><source>Right Front Sensor - Damaged tooth wheel</source><translation>Capteur avant droit - Roue dentée endommagée</translation></message>
    <message><source>Right Front Sensor - Low sensor amplitude</source><translation>Capteur avant droit - Amplitude du signal trop faible</translation></message>
    <message><source>Right Front Sensor - Abnormal change of period</source><translation>Capteur avant droit - Variation de période anormale</translation></message>
    <message><source>Right Front Sensor - Brake chatter</source><translation>Capteur avant droit - Broutement du frein</translation></message>
    <message><source>Right Front Sensor - Tire combination</source><translation>Capteur avant droit - Combinaison de pneus</translation></message>
    <message><source>Left Rear Sensor - Broken wire</source><translation>Capteur arrière gauche - Fil coupé</translation></message>
    <message><source>Left Rear Sensor - Damaged tooth wheel</source><translation>Capteur arrière gauche - Roue dentée endommagée</translation></message>
    <message><source>Left Rear Sensor - Low sensor amplitude</source><translation>Capteur arrière gauche - Amplitude du signal trop faible</translation></message>
    <message><source>Left Rear Sensor - Abnormal change of period</source><translation>Capteur arrière gauche - Variation de période anormale</translation></message>
    <message><source>Left Rear Sensor - Brake chatter</source><translation>Capteur arrière gauche - Broutement du frein</translation></message>
    <message><source>Left Rear Sensor - Tire combination</source><translation>Capteur arrière gauche - Combinaison de pneus</translation></message>
    <message><source>Right Rear Sensor - Broken wire</source><translation>Capteur arrière droit - Fil coupé</translation></message>
    <message><source>Right Rear Sensor - Damaged tooth wheel</source><translation>Capteur arrière droit - Roue dentée endommagée</translation></message>
    <message><source>Right Rear Sensor - Low sensor amplitude</source><translation>Capteur arrière droit - Amplitude du signal trop faible</translation></message>
    <message><source>Right Rear Sensor - Abnormal change of period</source><translation>Capteur arrière droit - Variation de période anormale</translation></message>
    <message><source>Right Rear Sensor - Brake chatter</source><translation>Capteur arrière droit - Broutement du frein</translation></message>
    <message><source>Right Rear Sensor - Tire combination</source><translation>Capteur arrière droit - Combinaison de pneus</translation></message>
    <message><source>Retarder Relay - Shorted to 12V</source><translation>Relais de ralentisseur - Court-circuit au 12 V</translation></message>
    <message><source>Retarder Relay - Open</source><translation>Relais de ralentisseur - Circuit ouvert</translation></message>
    <message><source>Retarder Relay - Shorted to Gnd</source><translation>Relais de ralentisseur - Court-circuit à la masse</translation></message>
    <message><source>ATC Valve Normally Closed - Short to 12V</source><translation>Électrovalve ATC normalement fermée - Court-circuit au 12 V</translation></message>
    <message><source>ATC Valve Normally Closed - Open</source><translation>Électrovalve ATC normalement fermée - Circuit ouvert</translation></message>
    <message><source>ATC Valve Normally Closed - Short to Gnd</source><translation>Électrovalve ATC normalement fermée - Court-circuit à la masse</translation></message>
    <message><source>ATC Valve Normally Open - Shorted to 12V</source><translation>Électrovalve ATC normalement ouverte - Court-circuit au 12 V</translation></message>
    <message><source>ATC Valve Normally Open - Open</source><translation>Électrovalve ATC normalement ouverte - Circuit ouvert</translation></message>
    <message><source>ATC Valve Normally Open - Shorted to Gnd</source><translation>Électrovalve ATC normalement ouverte - Court-circuit à la masse</translation></message>
    <message><source>ABS Warning Light - Open</source><translation>Voyant ABS - Circuit ouvert</translation></message>
    <message><source>Internal Valve Relay - Can't switch off</source><translation>Relais interne des électrovalves - Coupure impossible</translation></message>
    <message><source>Internal Valve Relay - Can't switch on</source><translation>Relais interne des électrovalves - Enclenchement impossible</translation></message>
    <message><source>Inlet Valve Front Left - Shorted to 12V</source><translation>Électrovalve d'admission avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Inlet Valve Front Left - Open</source><translation>Électrovalve d'admission avant gauche - Circuit ouvert</translation></message>
    <message><source>Inlet Valve Front Left - Shorted to Gnd</source><translation>Électrovalve d'admission avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Inlet Valve Front Right - Shorted to 12V</source><translation>Électrovalve d'admission avant droite - Court-circuit au 12 V</translation></message>
    <message><source>Inlet Valve Front Right - Open</source><translation>Électrovalve d'admission avant droite - Circuit ouvert</translation></message>
    <message><source>Inlet Valve Front Right - Shorted to Gnd</source><translation>Électrovalve d'admission avant droite - Court-circuit à la masse</translation></message>
    <message><source>Inlet Valve Rear Left - Shorted to 12V</source><translation>Électrovalve d'admission arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Inlet Valve Rear Left - Open</source><translation>Électrovalve d'admission arrière gauche - Circuit ouvert</translation></message>
    <message><source>Inlet Valve Rear Left - Shorted to Gnd</source><translation>Électrovalve d'admission arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Inlet Valve Rear Right - Shorted to 12V</source><translation>Électrovalve d'admission arrière droite - Court-circuit au 12 V</translation></message>
    <message><source>Inlet Valve Rear Right - Open</source><translation>Électrovalve d'admission arrière droite - Circuit ouvert</translation></message>
    <message><source>Inlet Valve Rear Right - Shorted to Gnd</source><translation>Électrovalve d'admission arrière droite - Court-circuit à la masse</translation></message>
    <message><source>Outlet Valve Front Left - Shorted to 12V</source><translation>Électrovalve d'échappement avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Outlet Valve Front Left - Open</source><translation>Électrovalve d'échappement avant gauche - Circuit ouvert</translation></message>
    <message><source>Outlet Valve Front Left - Shorted to Gnd</source><translation>Électrovalve d'échappement avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Outlet Valve Front Right - Shorted to 12V</source><translation>Électrovalve d'échappement avant droite - Court-circuit au 12 V</translation></message>
    <message><source>Outlet Valve Front Right - Open</source><translation>Électrovalve d'échappement avant droite - Circuit ouvert</translation></message>
    <message><source>Outlet Valve Front Right - Shorted to Gnd</source><translation>Électrovalve d'échappement avant droite - Court-circuit à la masse</translation></message>
    <message><source>Outlet Valve Rear Left - Shorted to 12V</source><translation>Électrovalve d'échappement arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Outlet Valve Rear Left - Open</source><translation>Électrovalve d'échappement arrière gauche - Circuit ouvert</translation></message>
    <message><source>Outlet Valve Rear Left - Shorted to Gnd</source><translation>Électrovalve d'échappement arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Outlet Valve Rear Right - Shorted to 12V</source><translation>Électrovalve d'échappement arrière droite - Court-circuit au 12 V</translation></message>
    <message><source>Outlet Valve Rear Right - Open</source><translation>Électrovalve d'échappement arrière droite - Circuit ouvert</translation></message>
    <message><source>Outlet Valve Rear Right - Shorted to Gnd</source><translation>Électrovalve d'échappement arrière droite - Court-circuit à la masse</translation></message>
    <message><source>Pump Motor - Voltage too low</source><translation>Moteur de pompe - Tension trop basse</translation></message>
    <message><source>Pump Motor - Voltage too high</source><translation>Moteur de pompe - Tension trop haute</translation></message>
    <message><source>Pump Motor - Supply voltage missing</source><translation>Moteur de pompe - Tension d'alimentation absente</translation></message>
    <message><source>Pump Motor - Does not turn</source><translation>Moteur de pompe - Ne tourne pas</translation></message>
    <message><source>Pump Motor - Does not switch on/off</source><translation>Moteur de pompe - Ne démarre pas ou ne s'arrête pas</translation></message>
    <message><source>Foot Brake Switch - Shorted to 12V</source><translation>Contacteur de la pédale de frein - Court-circuit au 12 V</translation></message>
    <message><source>Foot Brake Switch - Shorted to Gnd</source><translation>Contacteur de la pédale de frein - Court-circuit à la masse</translation></message>
    <message><source>Elec. Press. Cntrl Front - Temp. too high</source><translation>Régul. électr. de pression avant - Température trop élevée</translation></message>
    <message><source>Elec. Press. Cntrl Front - Pump monitor voltage high</source><translation>Régul. électr. de pression avant - Tension de contrôle de la pompe haute</translation></message>
    <message><source>Elec. Press. Cntrl Front - Pump monitor voltage low</source><translation>Régul. électr. de pression avant - Tension de contrôle de la pompe basse</translation></message>
    <message><source>Elec. Press. Cntrl Front - Missing pump monitor voltage</source><translation>Régul. électr. de pression avant - Tension de contrôle de la pompe absente</translation></message>
    <message><source>Elec. Press. Cntrl Front - Master cylinder brake circuit</source><translation>Régul. électr. de pression avant - Circuit du maître-cylindre</translation></message>
    <message><source>Elec. Press. Cntrl Front - Accum. precharge level too low</source><translation>Régul. électr. de pression avant - Précharge de l'accumulateur trop basse</translation></message>
    <message><source>Elec. Press. Cntrl Front - Leakage too high</source><translation>Régul. électr. de pression avant - Fuite trop importante</translation></message>
    <message><source>Elec. Press. Cntrl Front - Low pressure gradient</source><translation>Régul. électr. de pression avant - Gradient de pression faible</translation></message>
    <message><source>Accum. Press. Sensor Front - Shorted to 12V</source><translation>Capteur de pression accu. avant - Court-circuit au 12 V</translation></message>
    <message><source>Accum. Press. Sensor Front - Shorted to Gnd</source><translation>Capteur de pression accu. avant - Court-circuit à la masse</translation></message>
    <message><source>Accum. Press. Sensor Front - High pressure gradient</source><translation>Capteur de pression accu. avant - Gradient de pression élevé</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Temp. too high</source><translation>Régul. électr. de pression arrière - Température trop élevée</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Pump monitor voltage high</source><translation>Régul. électr. de pression arrière - Tension de contrôle de la pompe haute</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Pump monitor voltage low</source><translation>Régul. électr. de pression arrière - Tension de contrôle de la pompe basse</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Missing pump motor voltage</source><translation>Régul. électr. de pression arrière - Tension du moteur de pompe absente</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Master cylinder brake circuit</source><translation>Régul. électr. de pression arrière - Circuit du maître-cylindre</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Accum. precharge level too low</source><translation>Régul. électr. de pression arrière - Précharge de l'accumulateur trop basse</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Leakage too high</source><translation>Régul. électr. de pression arrière - Fuite trop importante</translation></message>
    <message><source>Elec. Press. Cntrl Rear - Low pressure gradient</source><translation>Régul. électr. de pression arrière - Gradient de pression faible</translation></message>
    <message><source>Park Brake - Travel switch output implausible</source><translation>Frein de stationnement - Signal du contacteur de course non plausible</translation></message>
    <message><source>Park Brake - Could not be released</source><translation>Frein de stationnement - Desserrage impossible</translation></message>
    <message><source>Park Brake - SAHR overtravel detected</source><translation>Frein de stationnement - Course excessive du SAHR</translation></message>
    <message><source>Accum. Press. Sensor Rear - Shorted to 12V</source><translation>Capteur de pression accu. arrière - Court-circuit au 12 V</translation></message>
    <message><source>Accum. Press. Sensor Rear - Shorted to Gnd</source><translation>Capteur de pression accu. arrière - Court-circuit à la masse</translation></message>
    <message><source>Accum. Press. Sensor Rear - High pressure gradient</source><translation>Capteur de pression accu. arrière - Gradient de pression élevé</translation></message>
    <message><source>Parking Brake Switch - Out of range</source><translation>Contacteur du frein de stationnement - Hors plage</translation></message>
    <message><source>Parking Brake Switch - Shorted to Gnd</source><translation>Contacteur du frein de stationnement - Court-circuit à la masse</translation></message>
    <message><source>Parking Brake Switch - Long term supervision</source><translation>Contacteur du frein de stationnement - Surveillance de longue durée</translation></message>
    <message><source>ECU Ground Connection</source><translation>Connexion de masse du calculateur</translation></message>
    <message><source>Brake Light Signal - Shorted to 12V</source><translation>Signal des feux stop - Court-circuit au 12 V</translation></message>
    <message><source>Brake Light Signal - Open</source><translation>Signal des feux stop - Circuit ouvert</translation></message>
    <message><source>Brake Light Signal - Shorted to Gnd</source><translation>Signal des feux stop - Court-circuit à la masse</translation></message>
    <message><source>Brake Warning Light - Open</source><translation>Voyant de frein - Circuit ouvert</translation></message>
    <message><source>No Ignition Voltage</source><translation>Tension de contact absente</translation></message>
    <message><source>Buzzer - Open</source><translation>Vibreur - Circuit ouvert</translation></message>
    <message><source>J1939 Communication - ATC switch (ECB1)</source><translation>Communication J1939 - Interrupteur ATC (ECB1)</translation></message>
    <message><source>J1939 Communication - Bus error</source><translation>Communication J1939 - Erreur du bus</translation></message>
    <message><source>J1939 Communication - Message time out</source><translation>Communication J1939 - Délai du message dépassé</translation></message>
    <message><source>J1939 Communication - Internal error</source><translation>Communication J1939 - Erreur interne</translation></message>
    <message><source>PB Supply Valve - Shorted to 12V</source><translation>Électrovalve d'alimentation du frein de stat. - Court-circuit au 12 V</translation></message>
    <message><source>PB Supply Valve - Open circuit</source><translation>Électrovalve d'alimentation du frein de stat. - Circuit ouvert</translation></message>
    <message><source>PB Supply Valve - Shorted to Gnd</source><translation>Électrovalve d'alimentation du frein de stat. - Court-circuit à la masse</translation></message>
    <message><source>PB Cut-off Valve - Shorted to 12V</source><translation>Électrovalve de coupure du frein de stat. - Court-circuit au 12 V</translation></message>
    <message><source>PB Cut-off Valve - Open circuit</source><translation>Électrovalve de coupure du frein de stat. - Circuit ouvert</translation></message>
    <message><source>PB Cut-off Valve - Shorted to Gnd</source><translation>Électrovalve de coupure du frein de stat. - Court-circuit à la masse</translation></message>
    <message><source>Foot Brake Switch - Out of range</source><translation>Contacteur de la pédale de frein - Hors plage</translation></message>
    <message><source>Foot Brake Switch - Long term supervision</source><translation>Contacteur de la pédale de frein - Surveillance de longue durée</translation></message>
    <message><source>J1939 Communication - Message time-out</source><translation>Communication J1939 - Délai du message dépassé</translation></message>
    <message><source>Supply voltage too high</source><translation>Tension d'alimentation trop haute</translation></message>
    <message><source>Supply voltage too low</source><translation>Tension d'alimentation trop basse</translation></message>
    <message><source>Inlet Valve - Actuation time not plausible</source><translation>Électrovalve d'admission - Durée d'activation non plausible</translation></message>
    <message><source>Main Controller, Safety Controller</source><translation>Contrôleur principal, contrôleur de sécurité</translation></message>
    <!-- Repair texts -->
    <message><source>Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.</source><translation>L'amplitude du signal du capteur de roue est trop faible.  Vérifiez le jeu du roulement et le voile de la roue dentée.  Supprimez la cause de l'augmentation de l'entrefer, puis renfoncez le capteur.  Vérifiez que la roue dentée n'est pas endommagée (dents manquantes, corrosion).  Remplacez la roue dentée si nécessaire.</translation></message>
    <message><source>The wheel sizes or the number of tone ring teeth are different.</source><translation>Les tailles des roues ou les nombres de dents des roues dentées sont différents.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>L'amplitude du signal du capteur de roue est trop faible.  Vérifiez le jeu du roulement et le voile de la roue dentée.  Supprimez la cause de l'augmentation de l'entrefer, puis renfoncez le capteur.  Vérifiez que la roue dentée n'est pas endommagée (dents manquantes, corrosion).  Remplacez la roue dentée si nécessaire.  Recherchez un faux contact dans le câblage et les connecteurs du capteur.  Remplacez le capteur et/ou son câblage si nécessaire.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the tooth wheel for damage (missing teeth, corrosion). Replace the tooth wheel if necessary.</source><translation>Vérifiez que la roue dentée n'est pas endommagée (dents manquantes, corrosion). Remplacez la roue dentée si nécessaire.</translation></message>
    <message><source>Check the sensor wiring and connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the sensor and/or sensor wiring if necessary.</source><translation>Recherchez un faux contact dans le câblage et les connecteurs du capteur.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez le capteur et/ou son câblage si nécessaire.</translation></message>
    <message><source>The amplitude of the wheel sensor signal is too low.  Check the bearing play and tooth wheel run out.  Check for an extremely large airgap.  Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary.</source><translation>L'amplitude du signal du capteur de roue est trop faible.  Vérifiez le jeu du roulement et le voile de la roue dentée.  Vérifiez que l'entrefer n'est pas beaucoup trop grand.  Supprimez la cause de l'augmentation de l'entrefer, puis renfoncez le capteur.  Vérifiez que la roue dentée n'est pas endommagée (dents manquantes, corrosion).  Remplacez la roue dentée si nécessaire.  Recherchez un faux contact dans le câblage et les connecteurs du capteur.  Remplacez le capteur et/ou son câblage si nécessaire.</translation></message>
    <message><source>Check the foundation brakes.  Condition may occur even without system failure.</source><translation>Vérifiez les freins de roue.  Cet état peut apparaître même sans défaillance du système.</translation></message>
    <message><source>Remove the ECU and check the pressure sensor connections.  Clean and remove connectors according to the workshop manual.  In case of visual damage on the ECU side, change the ECU, otherwise change the HCU.</source><translation>Déposez le calculateur et vérifiez les connexions du capteur de pression.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  En cas de dommage visible côté calculateur, remplacez le calculateur, sinon le bloc hydraulique (HCU).</translation></message>
    <message><source>The parking brake pressure supply valve is shorted to battery.  Check the wiring and the connectors for a short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>L'électrovalve d'alimentation du frein de stationnement est en court-circuit au plus batterie.  Recherchez un court-circuit dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure supply valve circuit is open.  Check the wiring and the connectors for an open circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if broken.  If fault repeats, call Halvane DURNO customer support.</source><translation>Le circuit de l'électrovalve d'alimentation du frein de stationnement est ouvert.  Recherchez une coupure dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez la bobine si nécessaire.  Vérifiez le fusible du moteur de pompe de l'essieu avant et remplacez-le s'il est défectueux.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure supply valve is shorted to ground.  Check the wiring and the connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if blown.  If fault repeats, call Halvane DURNO customer support.</source><translation>L'électrovalve d'alimentation du frein de stationnement est en court-circuit à la masse.  Recherchez un faux contact dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez la bobine si nécessaire.  Vérifiez le fusible du moteur de pompe de l'essieu avant et remplacez-le s'il est grillé.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve is shorted to battery.  Check the wiring and the connectors for a short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer support.</source><translation>L'électrovalve de coupure du frein de stationnement est en court-circuit au plus batterie.  Recherchez un court-circuit dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve circuit is open.  Check the wiring and the connectors for an open circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if broken.  If fault repeats, call Halvane DURNO customer support.</source><translation>Le circuit de l'électrovalve de coupure du frein de stationnement est ouvert.  Recherchez une coupure dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez la bobine si nécessaire.  Vérifiez le fusible du moteur de pompe de l'essieu arrière et remplacez-le s'il est défectueux.  Si le défaut revient, appelez le service clients Halvane DURNO.</translation></message>
    <message><source>The parking brake pressure cut-off valve is shorted to ground.  Check the wiring and the connectors for intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if blown.  If further failure occurs, replace the ECU.</source><translation>L'électrovalve de coupure du frein de stationnement est en court-circuit à la masse.  Recherchez un faux contact dans le câblage et les connecteurs.  Commencez au capteur et remontez vers le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez la bobine si nécessaire.  Vérifiez le fusible du moteur de pompe de l'essieu arrière et remplacez-le s'il est grillé.  Si la défaillance se reproduit, remplacez le calculateur.</translation></message>
    <message><source>Check the front axle pump motor circuit for external leakage.  Observe the frequency of the pump motor operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor operation is significantly less than it was prior to actuating the parking brake valve, change the supply valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and remove connectors according to the workshop manual.</source><translation>Recherchez une fuite externe dans le circuit de la pompe de l'essieu avant.  Observez à quelle fréquence le moteur de pompe se met en marche.  Avec Tesmark, actionnez le frein de stationnement pendant environ 3 minutes.  Si le moteur de pompe se met en marche nettement moins souvent qu'avant l'actionnement de la valve du frein de stationnement, remplacez l'électrovalve d'alimentation.  Sinon, remplacez la valve relais et le système de pompe.  Si le problème persiste, remplacez le bloc hydraulique (HCU).  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the rear axle pump motor circuit for external leakage.  Observe the frequency of the pump motor operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor operation is significantly less than it was prior to actuating the parking brake valve, change the supply valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and remove connectors according to the workshop manual.</source><translation>Recherchez une fuite externe dans le circuit de la pompe de l'essieu arrière.  Observez à quelle fréquence le moteur de pompe se met en marche.  Avec Tesmark, actionnez le frein de stationnement pendant environ 3 minutes.  Si le moteur de pompe se met en marche nettement moins souvent qu'avant l'actionnement de la valve du frein de stationnement, remplacez l'électrovalve d'alimentation.  Sinon, remplacez la valve relais et le système de pompe.  Si le problème persiste, remplacez le bloc hydraulique (HCU).  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the corresponding pump motor fuse and wiring.  Replace fuse or repair broken wire.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le fusible et le câblage du moteur de pompe concerné.  Remplacez le fusible ou réparez le fil coupé.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the corresponding pump motor. If the pump motor doesn't run, replace the HCU.  If the pump motor runs continuously, replace the ECU.</source><translation>Vérifiez le moteur de pompe concerné. Si le moteur de pompe ne tourne pas, remplacez le bloc hydraulique (HCU).  Si le moteur de pompe tourne en permanence, remplacez le calculateur.</translation></message>
    <message><source>1) Check the system voltage using Tesmark.  2) Check the accumulator precharge level of the corresponding circuit using Tesmark.  Replace the accumulator if necessary.  3) Check the hose and pipes between the master cylinder reservoir and the HCU reservoir for any flow restrictions.  4) Run the system without the filler cap.  Replace the filler cap if the failure disappears.  5) Bleed the system according to the bleed procedure.  5) Replace the respective pump.  6) Replace the HCU reservoir.  7) Clean and remove connectors according to the workshop manual.</source><translation>1) Vérifiez la tension du système avec Tesmark.  2) Vérifiez avec Tesmark la précharge de l'accumulateur du circuit concerné.  Remplacez l'accumulateur si nécessaire.  3) Vérifiez que rien ne gêne l'écoulement dans le flexible et les tuyaux entre le réservoir du maître-cylindre et celui du bloc hydraulique (HCU).  4) Faites fonctionner le système sans le bouchon de remplissage.  Remplacez le bouchon de remplissage si la défaillance disparaît.  5) Purgez le système selon la procédure de purge.  5) Remplacez la pompe concernée.  6) Remplacez le réservoir du bloc hydraulique (HCU).  7) Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the pump motor current draw of the corresponding circuit.  Current should be less than 30 A.  If the current is greater than 30 A, replace the HCU.  If the current is less than 30 A, replace the ECU.  Clean and remove connectors according to the workshop manual.</source><translation>Mesurez le courant absorbé par le moteur de pompe du circuit concerné.  Le courant doit être inférieur à 30 A.  Si le courant est supérieur à 30 A, remplacez le bloc hydraulique (HCU).  Si le courant est inférieur à 30 A, remplacez le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the accumulator precharge level of the corresponding circuit by using the special diagnostic service in Tesmark (Display, Pre-Charge Pressure).  Replace the accumulator if necessary.</source><translation>Vérifiez la précharge de l'accumulateur du circuit concerné avec la fonction de diagnostic de Tesmark (Affichage, Pression de précharge).  Remplacez l'accumulateur si nécessaire.</translation></message>
    <message><source>Check the J1939 bus.  The resistance between CAN_H and CAN_L should be 60 ohms (valid range: 54 - 66 ohms).  If the measured resistance is 120 ohms, one of the two terminating resistors is missing.  If it is 40 ohms, three terminating resistors have been installed - one must be removed.</source><translation>Vérifiez le bus J1939.  La résistance entre CAN_H et CAN_L doit être de 60 ohms (plage admise : 54 à 66 ohms).  Si la résistance mesurée est de 120 ohms, l'une des deux résistances de terminaison manque.  Si elle est de 40 ohms, trois résistances de terminaison sont montées : il faut en retirer une.</translation></message>
    <message><source>One of the messages required by JEXU has not been seen on the J1939 bus.  This message could be from the engine ECU, the transmission ECU or a retarder ECU.  Check these ECU's for proper connection to the CAN_H and CAN_L lines and for proper programming to transmit these messages.</source><translation>Un des messages dont le JEXU a besoin n'a pas été vu sur le bus J1939.  Ce message peut venir du calculateur du moteur, de la boîte de vitesses ou d'un ralentisseur.  Vérifiez que ces calculateurs sont bien reliés aux lignes CAN_H et CAN_L et programmés pour émettre ces messages.</translation></message>
    <message><source>Check the switch wiring and connectors.  Replace the foot brake switch if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le câblage et les connecteurs du contacteur.  Remplacez le contacteur de la pédale de frein si nécessaire.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the pump motor wiring and connectors.  Replace the pump motor if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le câblage et les connecteurs du moteur de pompe.  Remplacez le moteur de pompe si nécessaire.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the switch wiring and connectors.  Replace the park brake switch if necessary.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le câblage et les connecteurs du contacteur.  Remplacez le contacteur du frein de stationnement si nécessaire.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the valve supply voltage fuse and wiring.  If the fuse is OK, replace the ECU.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le fusible et le câblage de l'alimentation des électrovalves.  Si le fusible est bon, remplacez le calculateur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the wiring and connectors of the reference ground at the chassis and the ECU  Check chassis connections for corrosion and tightness.  Clean and remove connectors according to the workshop manual.</source><translation>Vérifiez le câblage et les connecteurs de la masse de référence au châssis et au calculateur.  Vérifiez que les connexions au châssis sont serrées et sans corrosion.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.</translation></message>
    <message><source>Check the alternator and the battery.</source><translation>Vérifiez l'alternateur et la batterie.</translation></message>
    <message><source>No ignition voltage was seen even though the engine speed was higher than 300 rpm for more than 5 seconds.  Check the ignition fuse of the brake ECU and the wiring.</source><translation>Aucune tension de contact n'a été détectée alors que le moteur a tourné à plus de 300 tr/min pendant plus de 5 secondes.  Vérifiez le fusible de contact du calculateur de freinage et le câblage.</translation></message>
    <message><source>Check the wiring and connections of the ABS warning lamp relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.</source><translation>Vérifiez le câblage et les connexions du relais du voyant ABS.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez le relais si nécessaire.</translation></message>
    <message><source>Check the wiring and connections of the brake warning lamp relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.</source><translation>Vérifiez le câblage et les connexions du relais du voyant de frein.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez le relais si nécessaire.</translation></message>
    <message><source>Check the wiring and connections of the buzzer relay.  Clean and remove connectors according to the workshop manual.  Replace the buzzer relay if necessary.</source><translation>Vérifiez le câblage et les connexions du relais du vibreur.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez le relais du vibreur si nécessaire.</translation></message>
    <message><source>Check the wiring and the connections of the relay.  Clean and remove connectors according to the workshop manual.  Replace the relay if necessary.  If further failure occurs, replace the ECU.</source><translation>Vérifiez le câblage et les connexions du relais.  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Remplacez le relais si nécessaire.  Si la défaillance se reproduit, remplacez le calculateur.</translation></message>
    <message><source>Check the wiring and the connections of the Brake Light Signal (BLS).  Clean and remove connectors according to the workshop manual.  If further failure occurs, replace the ECU.</source><translation>Vérifiez le câblage et les connexions du signal des feux stop (BLS).  Nettoyez et débranchez les connecteurs selon le manuel d'atelier.  Si la défaillance se reproduit, remplacez le calculateur.</translation></message>
    <message><source>Check the SAHR for correct mechanical functionality.  Check the brake lining for overtravel.  Check for correct functionality of the travel switch.  Check the pressure level in the SAHR by releasing fluid via the bleeding screw.  Change supply valve if front axle pump runs continuously.  Change cutoff valve if front axle pump doesn't run or stops after max. 10 sec.  If components are replaced, clean &amp; remove connectors according to manual.</source><translation>Vérifiez le bon fonctionnement mécanique du cylindre à ressort (SAHR).  Vérifiez que la garniture de frein n'a pas une course excessive.  Vérifiez le bon fonctionnement du contacteur de course.  Vérifiez la pression dans le SAHR en laissant sortir du liquide par la vis de purge.  Remplacez l'électrovalve d'alimentation si la pompe de l'essieu avant tourne en permanence.  Remplacez l'électrovalve de coupure si la pompe de l'essieu avant ne tourne pas ou s'arrête après 10 s au plus.  Si des composants sont remplacés, nettoyez et débranchez les connecteurs selon le manuel.</translation></message>
    <message><source>Check the SAHR for correct mechanical functionality.  Check if the travel switch is always in the applied position.  Check the SAHR chamber &amp; related piping for leakage.  Check the pressure level in the SAHR at released position by releasing fluid via the bleeding screw. Change supply valve if front axle pump doesn't run continuously during this operation. If components are replaced, clean &amp; remove connectors according to manual.</source><translation>Vérifiez le bon fonctionnement mécanique du cylindre à ressort (SAHR).  Vérifiez si le contacteur de course reste toujours en position serrée.  Recherchez une fuite à la chambre du SAHR et à ses conduites.  Vérifiez la pression dans le SAHR en position desserrée en laissant sortir du liquide par la vis de purge. Remplacez l'électrovalve d'alimentation si la pompe de l'essieu avant ne tourne pas en permanence pendant cette opération. Si des composants sont remplacés, nettoyez et débranchez les connecteurs selon le manuel.</translation></message>
    <message><source>Check the actuation cable between the SAHR and the drive line brake.  Check the SAHR brake lining.  Check parking brake adjustment.</source><translation>Vérifiez le câble de commande entre le cylindre à ressort (SAHR) et le frein de transmission.  Vérifiez la garniture de frein du SAHR.  Vérifiez le réglage du frein de stationnement.</translation></message>
    <message><source>Check the Relay Valve of the corresponding circuit.  Check the brake lines between the Master Cylinder and the Relay Valve of the corresponding circuit.  Change relay valve in case of brake force differences between the two circuits.  Bleed the Master Cylinder circuits.  Check brake performance on the dynamometer if possible.  Plug the ports of the Master Cylinder and check for increased pedal travel.  Change Master Cylinder if increased pedal travel.  Clean &amp; remove connectors according to manual.</source><translation>Vérifiez la valve relais du circuit concerné.  Vérifiez les conduites de frein entre le maître-cylindre et la valve relais du circuit concerné.  Remplacez la valve relais si la force de freinage diffère entre les deux circuits.  Purgez les circuits du maître-cylindre.  Si possible, vérifiez l'efficacité du freinage sur un banc.  Obturez les orifices du maître-cylindre et vérifiez si la course de la pédale est trop longue.  Remplacez le maître-cylindre si la course de la pédale est trop longue.  Nettoyez et débranchez les connecteurs selon le manuel.</translation></message>
</context>
</TS>
