<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>Start</source><translation>Démarrer</translation></message>
    <!-- Main window -->
    <message><source>Halvane DURNO ABS Diagnostics</source><translation>Diagnostic ABS Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Tractor ABS</source><translation>Diagnostic par PC de l'ABS tracteur Halvane DURNO</translation></message>
    <message><source>Tractor &amp;ECU</source><translation>&amp;Calculateur tracteur</translation></message>
    <message><source>&amp;Faults</source><translation>&amp;Défauts</translation></message>
    <message><source>&amp;Wheel Speed</source><translation>&amp;Vitesse des roues</translation></message>
    <message><source>&amp;Memorized Data</source><translation>Données &amp;mémorisées</translation></message>
    <message><source>&amp;Tire Size</source><translation>&amp;Taille des pneus</translation></message>
    <message><source>&amp;RSC Data</source><translation>Données &amp;RSC</translation></message>
    <message><source>&amp;ESC Data</source><translation>Données &amp;ESC</translation></message>
    <message><source>&amp;Component ID</source><translation>&amp;Identification du composant</translation></message>
    <message><source>&amp;Component Tests</source><translation>&amp;Test des composants</translation></message>
    <message><source>&amp;Valves</source><translation>Électro&amp;valves</translation></message>
    <message><source>&amp;Trailer Brake Valve</source><translation>Électrovalve de frein de &amp;remorque</translation></message>
    <message><source>The trailer brake valve may still be active.</source><translation>L'électrovalve de frein de remorque est peut-être encore active.</translation></message>
    <message><source>N6.1 T&amp;railer Brake Valve</source><translation>Électrovalve de &amp;frein de remorque N6.1</translation></message>
    <message><source>N6.1 T&amp;BV With ABS Valve</source><translation>Électrovalve de frein de remorque N6.1 avec modulateur A&amp;BS</translation></message>
    <message><source>&amp;Lamps </source><translation>V&amp;oyants</translation></message>
    <message><source>&amp;Engine Data Link</source><translation>Liaison de données &amp;moteur</translation></message>
    <message><source>&amp;Pressure Sensor</source><translation>&amp;Capteur de pression</translation></message>
    <message><source>&amp;Hill Start Aid</source><translation>&amp;Aide au démarrage en côte</translation></message>
    <message><source>Reset &amp;Memorized</source><translation>Effacer les composants mémor&amp;isés</translation></message>
    <message><source>E&amp;SC Menu</source><translation>Menu E&amp;SC</translation></message>
    <message><source>&amp;End of Line</source><translation>&amp;Fin de chaîne</translation></message>
    <message><source>&amp;Utility</source><translation>&amp;Utilitaires</translation></message>
    <message><source>N6.2 Decel Control &amp;Update</source><translation>Mise à &amp;jour du contrôle de décélération N6.2</translation></message>
    <message><source>N6.2 RSC Frame Update</source><translation>Mise à jour RSC châssis N6.2</translation></message>
    <message><source>Enable &amp;RSA and HBED (N6.1)</source><translation>Activer &amp;RSA et HBED (N6.1)</translation></message>
    <message><source>&amp;Enable PLC Gateway</source><translation>&amp;Activer la passerelle PLC</translation></message>
    <message><source>&amp;Disable PLC Gateway</source><translation>&amp;Désactiver la passerelle PLC</translation></message>
    <message><source>&amp;Activate Aux Outputs</source><translation>Activer les &amp;sorties auxiliaires</translation></message>
    <message><source>&amp;TPM Enable</source><translation>Activer le &amp;TPM</translation></message>
    <message><source>Enable ES&amp;C Trailer Brake</source><translation>Activer le frein de remorque ES&amp;C</translation></message>
    <message><source>N62 RSC Disable</source><translation>Désactiver le RSC N62</translation></message>
    <message><source>HSA Pressure Sensor</source><translation>Capteur de pression HSA</translation></message>
    <message><source>ESC Disable</source><translation>Désactiver l'ESC</translation></message>
    <message><source>&amp;RSA/RSC Menu</source><translation>Menu &amp;RSA/RSC</translation></message>
    <message><source>&amp;Display RSA/RSC Counters</source><translation>&amp;Afficher les compteurs RSA/RSC</translation></message>
    <message><source>&amp;Edit RSA/RSC Parameters</source><translation>&amp;Modifier les paramètres RSA/RSC</translation></message>
    <message><source>Exit Diagnostics</source><translation>Quitter le diagnostic</translation></message>
    <message><source>Restart the ECU</source><translation>Redémarrer le calculateur</translation></message>
    <message><source>View ECU faults</source><translation>Afficher les défauts du calculateur</translation></message>
    <message><source>View the speed graph</source><translation>Afficher le graphique des vitesses</translation></message>
    <message><source>Valve Activation Menu</source><translation>Activation des électrovalves</translation></message>
    <message><source>Lamp Activation Menu</source><translation>Activation des voyants</translation></message>
    <message><source>Relay Activation Menu</source><translation>Activation du relais</translation></message>
    <message><source>Datalink Activation Menu</source><translation>Activation de la liaison de données</translation></message>
    <message><source>ECU Information</source><translation>Informations du calculateur</translation></message>
    <message><source>ECU Type</source><translation>Type de calculateur</translation></message>
    <message><source>Part Number</source><translation>N° de pièce</translation></message>
    <message><source>Software Rev.</source><translation>Rév. logiciel</translation></message>
    <message><source>Manufacture Date</source><translation>Date de fabrication</translation></message>
    <message><source>Faults</source><translation>Défauts</translation></message>
    <message><source>Existing</source><translation>Actifs</translation></message>
    <message><source>Double click to view the faults.</source><translation>Double-cliquez pour afficher les défauts.</translation></message>
    <message><source>Road Speed</source><translation>Vitesse du véhicule</translation></message>
    <message><source>(mph)</source><translation>(mi/h)</translation></message>
    <message><source>Voltages</source><translation>Tensions</translation></message>
    <message><source>Battery</source><translation>Batterie</translation></message>
    <message><source>Diagonal 1</source><translation>Diagonale 1</translation></message>
    <message><source>Diagonal 2</source><translation>Diagonale 2</translation></message>
    <message><source>Learned Components</source><translation>Composants mémorisés</translation></message>
    <message><source>ATC Valve</source><translation>Électrovalve ATC</translation></message>
    <message><source>Retarder Relay</source><translation>Relais de ralentisseur</translation></message>
    <message><source>Indicates components the ECU has seen at least once before.</source><translation>Composants que le calculateur a déjà détectés au moins une fois.</translation></message>
    <message><source>Control Status</source><translation>État des commandes</translation></message>
    <message><source>ABS Brake</source><translation>Frein ABS</translation></message>
    <message><source>ABS Retarder</source><translation>Ralentisseur ABS</translation></message>
    <message><source>ATC Brake</source><translation>Frein ATC</translation></message>
    <message><source>ATC Engine</source><translation>Moteur ATC</translation></message>
    <message><source>Switches</source><translation>Interrupteurs</translation></message>
    <message><source>Lamps</source><translation>Voyants</translation></message>
    <message><source>Trailer Warning Lamp Status</source><translation>État du voyant d'avertissement de la remorque</translation></message>
    <message><source>Left Front</source><translation>Avant gauche</translation></message>
    <message><source>Right Front</source><translation>Avant droit</translation></message>
    <message><source>Left 2nd</source><translation>2e essieu gauche</translation></message>
    <message><source>Right 2nd</source><translation>2e essieu droit</translation></message>
    <message><source>Left 3rd</source><translation>3e essieu gauche</translation></message>
    <message><source>Right 3rd</source><translation>3e essieu droit</translation></message>
    <message><source> On</source><translation> Marche</translation></message>
    <message><source>C Version</source><translation>Version C</translation></message>
    <message><source>Version C ECU - Use ProLink or Blink Code</source><translation>Calculateur version C - Utilisez ProLink ou le code clignotant</translation></message>
    <message><source>ATC N/A</source><translation>ATC N/D</translation></message>
    <message><source>ATC Disabled</source><translation>ATC désactivé</translation></message>
    <message><source>ATC Enabled</source><translation>ATC activé</translation></message>
    <!-- Connection -->
    <message><source>Communications are only partially functioning.</source><translation>La communication ne fonctionne que partiellement.</translation></message>
    <message><source>Please check your connections between the PC</source><translation>Vérifiez les connexions entre le PC</translation></message>
    <message><source>     and the DURNO Tractor ABS ECU.</source><translation>     et le calculateur ABS tracteur DURNO.</translation></message>
    <!-- Fault window and reports -->
    <message><source>No help manual currently exists for this Tractor configuration.</source><translation>Il n'existe pas de manuel pour cette configuration de tracteur.</translation></message>
    <message><source>Missing Help File</source><translation>Fichier d'aide introuvable</translation></message>
    <message><source>Part Number   : </source><translation>N° de pièce   : </translation></message>
    <message><source>Serial Number : </source><translation>N° de série   : </translation></message>
    <message><source>ECU Revision  : </source><translation>Rév. logiciel : </translation></message>
    <message><source>Manufacture Date  : </source><translation>Date fabrication  : </translation></message>
    <message><source>ABS System Config : </source><translation>Configuration ABS : </translation></message>
    <!-- Component tests -->
    <message><source>Left Front </source><translation>Avant gauche</translation></message>
    <message><source>Right 2nd Axle</source><translation>2e essieu droit</translation></message>
    <message><source>Left 2nd Axle</source><translation>2e essieu gauche</translation></message>
    <message><source>Right 3rd Axle</source><translation>3e essieu droit</translation></message>
    <message><source>Left 3rd Axle</source><translation>3e essieu gauche</translation></message>
    <message><source>All ABS Valves</source><translation>Tous les modulateurs ABS</translation></message>
    <message><source>Select RF ABS Valve</source><translation>Choisir le modulateur ABS avant droit</translation></message>
    <message><source>Select LF ABS Valve</source><translation>Choisir le modulateur ABS avant gauche</translation></message>
    <message><source>Select RR ABS Valve</source><translation>Choisir le modulateur ABS arrière droit</translation></message>
    <message><source>Select LR ABS Valve</source><translation>Choisir le modulateur ABS arrière gauche</translation></message>
    <message><source>Select Right 3rd ABS Valve</source><translation>Choisir le modulateur ABS du 3e essieu droit</translation></message>
    <message><source>Select Left 3rd ABS Valve</source><translation>Choisir le modulateur ABS du 3e essieu gauche</translation></message>
    <message><source>Select all ABS valves (RF,LF,RR,LR)</source><translation>Choisir tous les modulateurs ABS (AVD, AVG, ARD, ARG)</translation></message>
    <message><source>Select ATC Valve</source><translation>Choisir l'électrovalve ATC</translation></message>
    <message><source>Front Axle Dif.</source><translation>Diff. essieu avant</translation></message>
    <message><source>Select the Front Axle Dif. Valve</source><translation>Choisir l'électrovalve diff. de l'essieu avant</translation></message>
    <message><source>Pressure Build-Up Time</source><translation>Temps de montée en pression</translation></message>
    <message><source>Decreasing the %0:s ABS Valve Pressure</source><translation>Baisse de la pression, modulateur ABS : %0:s</translation></message>
    <message><source>Holding the %0:s ABS Valve Pressure</source><translation>Maintien de la pression, modulateur ABS : %0:s</translation></message>
    <message><source>Increasing the ATC Valve Pressure</source><translation>Montée de la pression de l'électrovalve ATC</translation></message>
    <message><source>Holding the ATC Valve Pressure</source><translation>Maintien de la pression de l'électrovalve ATC</translation></message>
    <message><source>Increase/Hold of the %0:s </source><translation>Montée/maintien : %0:s </translation></message>
    <message><source>Decrease/Hold of the %0:s </source><translation>Baisse/maintien : %0:s </translation></message>
    <message><source>TBV And ABS Valve</source><translation>électrovalve de frein de remorque et modulateur ABS</translation></message>
    <message><source>Lamp Test</source><translation>Test des voyants</translation></message>
    <message><source>Turn ABS Lamp On</source><translation>Allumer le voyant ABS</translation></message>
    <message><source>Turn ABS Lamp Off</source><translation>Éteindre le voyant ABS</translation></message>
    <message><source>Turn ABS lamp on/off</source><translation>Allumer/éteindre le voyant ABS</translation></message>
    <message><source>ABS lamp on/off indicator</source><translation>Indicateur du voyant ABS</translation></message>
    <message><source>Turn ATC Lamp On</source><translation>Allumer le voyant ATC</translation></message>
    <message><source>Turn ATC Lamp Off</source><translation>Éteindre le voyant ATC</translation></message>
    <message><source>Turn ATC lamp on/off</source><translation>Allumer/éteindre le voyant ATC</translation></message>
    <message><source>ATC lamp on/off indicator</source><translation>Indicateur du voyant ATC</translation></message>
    <message><source>Turn TW Lamp On</source><translation>Allumer le voyant de remorque</translation></message>
    <message><source>Turn TW Lamp Off</source><translation>Éteindre le voyant de remorque</translation></message>
    <message><source>Turn TW lamp on/off</source><translation>Allumer/éteindre le voyant de remorque</translation></message>
    <message><source>TW lamp on/off indicator</source><translation>Indicateur du voyant de remorque</translation></message>
    <message><source>Hill Start Aid Test</source><translation>Test de l'aide au démarrage en côte</translation></message>
    <message><source>Turn HSA Lamp On</source><translation>Allumer le voyant HSA</translation></message>
    <message><source>Turn HSA Lamp Off</source><translation>Éteindre le voyant HSA</translation></message>
    <message><source>Hill Start Lamp</source><translation>Voyant de démarrage en côte</translation></message>
    <message><source>Hill Start Switch</source><translation>Interrupteur de démarrage en côte</translation></message>
    <message><source>Activate Auxiliary Outputs</source><translation>Activer les sorties auxiliaires</translation></message>
    <message><source>Turn Aux 1 On</source><translation>Activer la sortie aux. 1</translation></message>
    <message><source>Turn Aux 1 Off</source><translation>Désactiver la sortie aux. 1</translation></message>
    <message><source>Turn Aux 1 output on/off</source><translation>Activer/désactiver la sortie aux. 1</translation></message>
    <message><source>Aux 1 on/off indicator</source><translation>Indicateur de la sortie aux. 1</translation></message>
    <message><source>Turn Aux 2 On</source><translation>Activer la sortie aux. 2</translation></message>
    <message><source>Turn Aux 2 Off</source><translation>Désactiver la sortie aux. 2</translation></message>
    <message><source>Turn Aux 2 output on/off</source><translation>Activer/désactiver la sortie aux. 2</translation></message>
    <message><source>Aux 2 on/off indicator</source><translation>Indicateur de la sortie aux. 2</translation></message>
    <!-- Memorized components -->
    <message><source>Memorized Components</source><translation>Composants mémorisés</translation></message>
    <message><source>Over 7 KPH Detected</source><translation>Plus de 7 km/h détectés</translation></message>
    <message><source>Engine Data Link</source><translation>Liaison de données moteur</translation></message>
    <message><source>Driveline Retarder</source><translation>Ralentisseur de transmission</translation></message>
    <message><source>Engine Retarder</source><translation>Ralentisseur moteur</translation></message>
    <message><source>Exhaust Retarder</source><translation>Ralentisseur sur échappement</translation></message>
    <message><source>RSC Trailer Valve</source><translation>Électrovalve de remorque RSC</translation></message>
    <message><source>Front Axle - Dif. Valve</source><translation>Électrovalve diff. essieu avant</translation></message>
    <message><source>Trailer Warning Lamp</source><translation>Voyant d'avertissement de remorque</translation></message>
    <!-- Stability control reports -->
    <message><source>Halvane DURNO ESC Data Report</source><translation>Rapport de données ESC Halvane DURNO</translation></message>
    <message><source>HALVANE DURNO ESC DATA REPORT</source><translation>RAPPORT DE DONNÉES ESC HALVANE DURNO</translation></message>
    <message><source>Halvane DURNO ESC End of Line Report</source><translation>Rapport ESC de fin de chaîne Halvane DURNO</translation></message>
    <message><source>Successfully sent the ESC information to the printer.</source><translation>Les données ESC ont été envoyées à l'imprimante.</translation></message>
    <message><source>An error occurred printing the ESC data:  </source><translation>Les données ESC n'ont pas pu être imprimées.</translation></message>
    <message><source>The ESC data could not be read from this vehicle. Nothing has been saved or printed.</source><translation>Les données ESC de ce véhicule n'ont pas pu être lues. Rien n'a été enregistré ni imprimé.</translation></message>
    <message><source>Serial Number:</source><translation>N° de série :</translation></message>
    <message><source>Part Number:</source><translation>N° de pièce :</translation></message>
    <message><source>Date / Time:</source><translation>Date / heure :</translation></message>
    <message><source>Wheelbase:</source><translation>Empattement :</translation></message>
    <message><source>Steering Angle Offset:</source><translation>Décalage du volant :</translation></message>
    <message><source>Lateral Acceleration Offset:</source><translation>Décalage accél. latérale :</translation></message>
    <message><source>Left</source><translation>Gauche</translation></message>
    <message><source>Right</source><translation>Droite</translation></message>
    <message><source>Max Steering Angle:</source><translation>Angle de volant max. :</translation></message>
    <message><source>Curves Needed:</source><translation>Virages requis :</translation></message>
    <message><source>Curve Counter, All:</source><translation>Compteur de virages :</translation></message>
    <message><source>Steering Ratio Curve:</source><translation>Courbe de rapport :</translation></message>
    <message><source>EEPROM Data:</source><translation>Données EEPROM :</translation></message>
    <message><source>Part Number :   </source><translation>N° de pièce   : </translation></message>
    <message><source>Date / Time :   </source><translation>Date / heure  : </translation></message>
    <message><source>Wheelbase :             </source><translation>Empattement          :  </translation></message>
    <message><source>Steering Angle Offset : </source><translation>Décalage du volant   :  </translation></message>
    <message><source>Lateral Accel. Offset : </source><translation>Décalage accél. lat. :  </translation></message>
    <message><source>Steering Ratio Left:</source><translation>Rapport dir. gauche :</translation></message>
    <message><source>Steering Ratio Right:</source><translation>Rapport dir. droite :</translation></message>
    <message><source>Comments:</source><translation>Commentaires :</translation></message>
    <message><source>Steering Ration Left :  </source><translation>Rapport dir. gauche  :  </translation></message>
    <message><source>Steering Ration Right : </source><translation>Rapport dir. droite  :  </translation></message>
    <message><source>Comments :  </source><translation>Commentaires :  </translation></message>
    <!-- Faults -->
    <message><source>Left Front Sensor - Air gap too large</source><translation>Capteur avant gauche - Entrefer trop grand</translation></message>
    <message><source>Left Front Sensor - Incorrect tire</source><translation>Capteur avant gauche - Pneu incorrect</translation></message>
    <message><source>Left Front Sensor - Shorted to 12V</source><translation>Capteur avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left Front Sensor - Shorted to Gnd</source><translation>Capteur avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Left Front Sensor - Open</source><translation>Capteur avant gauche - Circuit ouvert</translation></message>
    <message><source>Left Front Sensor - Shorted</source><translation>Capteur avant gauche - Court-circuit</translation></message>
    <message><source>Left Front Sensor - Wrong tooth wheel</source><translation>Capteur avant gauche - Roue dentée incorrecte</translation></message>
    <message><source>Left Front Sensor - Slip</source><translation>Capteur avant gauche - Glissement</translation></message>
    <message><source>Left Front Sensor - Wires mismatched</source><translation>Capteur avant gauche - Fils intervertis</translation></message>
    <message><source>Left Front Sensor - Speed drop out</source><translation>Capteur avant gauche - Perte du signal de vitesse</translation></message>
    <message><source>Left Front Sensor - Abnormal speed</source><translation>Capteur avant gauche - Vitesse anormale</translation></message>
    <message><source>Left Front Sensor - Frequency high</source><translation>Capteur avant gauche - Fréquence trop élevée</translation></message>
    <message><source>Left Front Sensor - Brake performance</source><translation>Capteur avant gauche - Efficacité de freinage</translation></message>
    <message><source>Right Front Sensor - Air gap too large</source><translation>Capteur avant droit - Entrefer trop grand</translation></message>
    <message><source>Right Front Sensor - Incorrect tire</source><translation>Capteur avant droit - Pneu incorrect</translation></message>
    <message><source>Right Front Sensor - Shorted to 12V</source><translation>Capteur avant droit - Court-circuit au 12 V</translation></message>
    <message><source>Right Front Sensor - Shorted to Gnd</source><translation>Capteur avant droit - Court-circuit à la masse</translation></message>
    <message><source>Right Front Sensor - Open</source><translation>Capteur avant droit - Circuit ouvert</translation></message>
    <message><source>Right Front Sensor - Shorted</source><translation>Capteur avant droit - Court-circuit</translation></message>
    <message><source>Right Front Sensor - Wrong tooth wheel</source><translation>Capteur avant droit - Roue dentée incorrecte</translation></message>
    <message><source>Right Front Sensor - Slip</source><translation>Capteur avant droit - Glissement</translation></message>
    <message><source>Right Front Sensor - Wires mismatched</source><translation>Capteur avant droit - Fils intervertis</translation></message>
    <message><source>Right Front Sensor - Speed drop out</source><translation>Capteur avant droit - Perte du signal de vitesse</translation></message>
    <message><source>Right Front Sensor - Abnormal speed</source><translation>Capteur avant droit - Vitesse anormale</translation></message>
    <message><source>Right Front Sensor - Frequency high</source><translation>Capteur avant droit - Fréquence trop élevée</translation></message>
    <message><source>Left Rear Sensor - Air gap too large</source><translation>Capteur arrière gauche - Entrefer trop grand</translation></message>
    <message><source>Left Rear Sensor - Incorrect tire</source><translation>Capteur arrière gauche - Pneu incorrect</translation></message>
    <message><source>Left Rear Sensor - Shorted to 12V</source><translation>Capteur arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left Rear Sensor - Shorted to Gnd</source><translation>Capteur arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Left Rear Sensor - Open</source><translation>Capteur arrière gauche - Circuit ouvert</translation></message>
    <message><source>Left Rear Sensor - Shorted</source><translation>Capteur arrière gauche - Court-circuit</translation></message>
    <message><source>Left Rear Sensor - Wrong tooth wheel</source><translation>Capteur arrière gauche - Roue dentée incorrecte</translation></message>
    <message><source>Left Rear Sensor - Slip</source><translation>Capteur arrière gauche - Glissement</translation></message>
    <message><source>Left Rear Sensor - Wires mismatched</source><translation>Capteur arrière gauche - Fils intervertis</translation></message>
    <message><source>Left Rear Sensor - Speed drop out</source><translation>Capteur arrière gauche - Perte du signal de vitesse</translation></message>
    <message><source>Left Rear Sensor - Abnormal speed</source><translation>Capteur arrière gauche - Vitesse anormale</translation></message>
    <message><source>Left Rear Sensor - Frequency high</source><translation>Capteur arrière gauche - Fréquence trop élevée</translation></message>
    <message><source>Left Rear Sensor - Brake performance</source><translation>Capteur arrière gauche - Efficacité de freinage</translation></message>
    <message><source>Right Rear Sensor - Air gap too large</source><translation>Capteur arrière droit - Entrefer trop grand</translation></message>
    <message><source>Right Rear Sensor - Incorrect tire</source><translation>Capteur arrière droit - Pneu incorrect</translation></message>
    <message><source>Right Rear Sensor - Shorted to 12V</source><translation>Capteur arrière droit - Court-circuit au 12 V</translation></message>
    <message><source>Right Rear Sensor - Shorted to Gnd</source><translation>Capteur arrière droit - Court-circuit à la masse</translation></message>
    <message><source>Right Rear Sensor - Open</source><translation>Capteur arrière droit - Circuit ouvert</translation></message>
    <message><source>Right Rear Sensor - Shorted</source><translation>Capteur arrière droit - Court-circuit</translation></message>
    <message><source>Right Rear Sensor - Wrong tooth wheel</source><translation>Capteur arrière droit - Roue dentée incorrecte</translation></message>
    <message><source>Right Rear Sensor - Slip</source><translation>Capteur arrière droit - Glissement</translation></message>
    <message><source>Right Rear Sensor - Wires mismatched</source><translation>Capteur arrière droit - Fils intervertis</translation></message>
    <message><source>Right Rear Sensor - Speed drop out</source><translation>Capteur arrière droit - Perte du signal de vitesse</translation></message>
    <message><source>Right Rear Sensor - Abnormal speed</source><translation>Capteur arrière droit - Vitesse anormale</translation></message>
    <message><source>Right Rear Sensor - Frequency high</source><translation>Capteur arrière droit - Fréquence trop élevée</translation></message>
    <message><source>Left 3rd Sensor - Air gap too large</source><translation>Capteur du 3e essieu gauche - Entrefer trop grand</translation></message>
    <message><source>Left 3rd Sensor - Incorrect tire</source><translation>Capteur du 3e essieu gauche - Pneu incorrect</translation></message>
    <message><source>Left 3rd Sensor - Shorted to 12V</source><translation>Capteur du 3e essieu gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left 3rd Sensor - Shorted to Gnd</source><translation>Capteur du 3e essieu gauche - Court-circuit à la masse</translation></message>
    <message><source>Left 3rd Sensor - Open</source><translation>Capteur du 3e essieu gauche - Circuit ouvert</translation></message>
    <message><source>Left 3rd Sensor - Shorted</source><translation>Capteur du 3e essieu gauche - Court-circuit</translation></message>
    <message><source>Left 3rd Sensor - Wrong tooth wheel</source><translation>Capteur du 3e essieu gauche - Roue dentée incorrecte</translation></message>
    <message><source>Left 3rd Sensor - Slip</source><translation>Capteur du 3e essieu gauche - Glissement</translation></message>
    <message><source>Left 3rd Sensor - Wires mismatched</source><translation>Capteur du 3e essieu gauche - Fils intervertis</translation></message>
    <message><source>Left 3rd Sensor - Speed drop out</source><translation>Capteur du 3e essieu gauche - Perte du signal de vitesse</translation></message>
    <message><source>Left 3rd Sensor - Abnormal speed</source><translation>Capteur du 3e essieu gauche - Vitesse anormale</translation></message>
    <message><source>Left 3rd Sensor - Frequency high</source><translation>Capteur du 3e essieu gauche - Fréquence trop élevée</translation></message>
    <message><source>Right 3rd Sensor - Air gap too large</source><translation>Capteur du 3e essieu droit - Entrefer trop grand</translation></message>
    <message><source>Right 3rd Sensor - Incorrect tire</source><translation>Capteur du 3e essieu droit - Pneu incorrect</translation></message>
    <message><source>Right 3rd Sensor - Shorted to 12V</source><translation>Capteur du 3e essieu droit - Court-circuit au 12 V</translation></message>
    <message><source>Right 3rd Sensor - Shorted to Gnd</source><translation>Capteur du 3e essieu droit - Court-circuit à la masse</translation></message>
    <message><source>Right 3rd Sensor - Open</source><translation>Capteur du 3e essieu droit - Circuit ouvert</translation></message>
    <message><source>Right 3rd Sensor - Shorted</source><translation>Capteur du 3e essieu droit - Court-circuit</translation></message>
    <message><source>Right 3rd Sensor - Wrong tooth wheel</source><translation>Capteur du 3e essieu droit - Roue dentée incorrecte</translation></message>
    <message><source>Right 3rd Sensor - Slip</source><translation>Capteur du 3e essieu droit - Glissement</translation></message>
    <message><source>Right 3rd Sensor - Wires mismatched</source><translation>Capteur du 3e essieu droit - Fils intervertis</translation></message>
    <message><source>Right 3rd Sensor - Speed drop out</source><translation>Capteur du 3e essieu droit - Perte du signal de vitesse</translation></message>
    <message><source>Right 3rd Sensor - Abnormal speed</source><translation>Capteur du 3e essieu droit - Vitesse anormale</translation></message>
    <message><source>Right 3rd Sensor - Frequency high</source><translation>Capteur du 3e essieu droit - Fréquence trop élevée</translation></message>
    <message><source>Left Front ABS Valve - Open circuit</source><translation>Modulateur ABS avant gauche - Circuit ouvert</translation></message>
    <message><source>Left Front ABS Valve - Shorted to 12V</source><translation>Modulateur ABS avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left Front ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Right Front ABS Valve - Open circuit</source><translation>Modulateur ABS avant droit - Circuit ouvert</translation></message>
    <message><source>Right Front ABS Valve - Shorted to 12V</source><translation>Modulateur ABS avant droit - Court-circuit au 12 V</translation></message>
    <message><source>Right Front ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS avant droit - Court-circuit à la masse</translation></message>
    <message><source>Left Rear ABS Valve - Open circuit</source><translation>Modulateur ABS arrière gauche - Circuit ouvert</translation></message>
    <message><source>Left Rear ABS Valve - Shorted to 12V</source><translation>Modulateur ABS arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left Rear ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Right Rear ABS Valve - Open circuit</source><translation>Modulateur ABS arrière droit - Circuit ouvert</translation></message>
    <message><source>Right Rear ABS Valve - Shorted to 12V</source><translation>Modulateur ABS arrière droit - Court-circuit au 12 V</translation></message>
    <message><source>Right Rear ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS arrière droit - Court-circuit à la masse</translation></message>
    <message><source>Left 3rd ABS Valve - Open circuit</source><translation>Modulateur ABS du 3e essieu gauche - Circuit ouvert</translation></message>
    <message><source>Left 3rd ABS Valve - Shorted to 12V</source><translation>Modulateur ABS du 3e essieu gauche - Court-circuit au 12 V</translation></message>
    <message><source>Left 3rd ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS du 3e essieu gauche - Court-circuit à la masse</translation></message>
    <message><source>Right 3rd ABS Valve - Open circuit</source><translation>Modulateur ABS du 3e essieu droit - Circuit ouvert</translation></message>
    <message><source>Right 3rd ABS Valve - Shorted to 12V</source><translation>Modulateur ABS du 3e essieu droit - Court-circuit au 12 V</translation></message>
    <message><source>Right 3rd ABS Valve - Shorted to Gnd</source><translation>Modulateur ABS du 3e essieu droit - Court-circuit à la masse</translation></message>
    <message><source>Retarder - Shorted to 12V</source><translation>Ralentisseur - Court-circuit au 12 V</translation></message>
    <message><source>Retarder - Open</source><translation>Ralentisseur - Circuit ouvert</translation></message>
    <message><source>Retarder - Shorted to Gnd</source><translation>Ralentisseur - Court-circuit à la masse</translation></message>
    <message><source>Supply Voltage - Shorted to 12V</source><translation>Tension d'alimentation - Court-circuit au 12 V</translation></message>
    <message><source>Supply Voltage - Low voltage / open</source><translation>Tension d'alimentation - Tension trop basse / circuit ouvert</translation></message>
    <message><source>Supply Voltage - Open (ECU Gnd or WL Gnd)</source><translation>Tension d'alimentation - Circuit ouvert (masse calculateur ou voyant)</translation></message>
    <message><source>Supply Voltage - Shorted to Gnd</source><translation>Tension d'alimentation - Court-circuit à la masse</translation></message>
    <message><source>Supply Voltage - Valve Relay</source><translation>Tension d'alimentation - Relais des électrovalves</translation></message>
    <message><source>Ignition Voltage - Shorted to 12V</source><translation>Tension de contact - Court-circuit au 12 V</translation></message>
    <message><source>Ignition Voltage - Low voltage / open</source><translation>Tension de contact - Tension trop basse / circuit ouvert</translation></message>
    <message><source>Ignition Voltage - Open (ECU Gnd or WL Gnd)</source><translation>Tension de contact - Circuit ouvert (masse calculateur ou voyant)</translation></message>
    <message><source>Ignition Voltage - Shorted to Gnd</source><translation>Tension de contact - Court-circuit à la masse</translation></message>
    <message><source>Ignition Voltage - Valve Relay</source><translation>Tension de contact - Relais des électrovalves</translation></message>
    <message><source>BLS/Pressure Sensor - Shorted to 12V</source><translation>Contacteur stop (BLS)/capteur de pression - Court-circuit au 12 V</translation></message>
    <message><source>BLS/Pressure Sensor - Open or Shorted to Gnd</source><translation>Contacteur stop (BLS)/capteur de pression - Ouvert ou à la masse</translation></message>
    <message><source>BLS/Pressure Sensor - Open or Short to Gnd</source><translation>Contacteur stop (BLS)/capteur de pression - Ouvert ou à la masse</translation></message>
    <message><source>CAN BLS - Signal Faulty</source><translation>Contacteur stop (BLS) sur CAN - Signal défectueux</translation></message>
    <message><source>ATC Valve - Shorted to 12V</source><translation>Électrovalve ATC - Court-circuit au 12 V</translation></message>
    <message><source>ATC Valve - Open</source><translation>Électrovalve ATC - Circuit ouvert</translation></message>
    <message><source>ATC Valve - Shorted to Gnd</source><translation>Électrovalve ATC - Court-circuit à la masse</translation></message>
    <message><source>Front Axle Brake Valve - Shorted to 12V</source><translation>Électrovalve de frein de l'essieu avant - Court-circuit au 12 V</translation></message>
    <message><source>Front Axle Brake Valve - Open</source><translation>Électrovalve de frein de l'essieu avant - Circuit ouvert</translation></message>
    <message><source>Front Axle Brake Valve - Shorted to Gnd</source><translation>Électrovalve de frein de l'essieu avant - Court-circuit à la masse</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Shorted to 12V</source><translation>Électrovalve de frein de remorque (RSC) - Court-circuit au 12 V</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Open</source><translation>Électrovalve de frein de remorque (RSC) - Circuit ouvert</translation></message>
    <message><source>Trailer Brake Valve (RSC) - Shorted to Gnd</source><translation>Électrovalve de frein de remorque (RSC) - Court-circuit à la masse</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Short to 12V</source><translation>Aux1/Aux2/modulateur RSC - Court-circuit au 12 V</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Open</source><translation>Aux1/Aux2/modulateur RSC - Circuit ouvert</translation></message>
    <message><source>Aux1/Aux2/RSC Modulator - Short to Gnd</source><translation>Aux1/Aux2/modulateur RSC - Court-circuit à la masse</translation></message>
    <message><source>SAS and ESC Module - Shorted to 12V</source><translation>SAS et module ESC - Court-circuit au 12 V</translation></message>
    <message><source>SAS and ESC Module - Open</source><translation>SAS et module ESC - Circuit ouvert</translation></message>
    <message><source>SAS and ESC Module - Shorted to Gnd</source><translation>SAS et module ESC - Court-circuit à la masse</translation></message>
    <message><source>ABS - Complete Shut-off</source><translation>ABS - Arrêt complet</translation></message>
    <message><source>Warning Light - Open</source><translation>Voyant d'avertissement - Circuit ouvert</translation></message>
    <message><source>Tire Pressure Monitor</source><translation>Surveillance de la pression des pneus</translation></message>
    <message><source>ESC - Initialization Not Complete</source><translation>ESC - Initialisation non terminée</translation></message>
    <message><source>ESC - Datalink</source><translation>ESC - Liaison de données</translation></message>
    <message><source>ESC - CAN Datalink</source><translation>ESC - Liaison de données CAN</translation></message>
    <message><source>ESC - Internal Fault</source><translation>ESC - Défaut interne</translation></message>
    <message><source>ESC - Unit Not Initialized</source><translation>ESC - Module non initialisé</translation></message>
    <message><source>ESC - Unit Mounted Incorrectly</source><translation>ESC - Module mal monté</translation></message>
    <message><source>SAS - Offset Out Of Tolerance</source><translation>SAS - Décalage hors tolérance</translation></message>
    <message><source>SAS - Not Plausible</source><translation>SAS - Signal non plausible</translation></message>
    <message><source>SAS - Steering Ratio Fault</source><translation>SAS - Défaut du rapport de direction</translation></message>
    <message><source>SAS - Calibration Fault</source><translation>SAS - Défaut d'étalonnage</translation></message>
    <message><source>SAS - Communication Fault</source><translation>SAS - Défaut de communication</translation></message>
    <message><source>SAS - Sensor Defective</source><translation>SAS - Capteur défectueux</translation></message>
    <message><source>SAS - Unit New Sensor Installed</source><translation>SAS - Nouveau capteur installé</translation></message>
    <message><source>SAS - Internal Fault</source><translation>SAS - Défaut interne</translation></message>
    <message><source>HSA - Hill Start Aid Failure</source><translation>HSA - Défaillance de l'aide au démarrage en côte</translation></message>
    <message><source>SAE 1939 - VSC1 Plausibility</source><translation>SAE 1939 - Plausibilité VSC1</translation></message>
    <message><source>SAE 1939 - Open</source><translation>SAE 1939 - Circuit ouvert</translation></message>
    <message><source>SAE 1939 - Grounded</source><translation>SAE 1939 - Court-circuit à la masse</translation></message>
    <message><source>SAE 1939 - ERC1 Timeout</source><translation>SAE 1939 - Délai ERC1 dépassé</translation></message>
    <message><source>SAE 1939 - Engine Retarder</source><translation>SAE 1939 - Ralentisseur moteur</translation></message>
    <message><source>SAE 1939 - EEC1 Time-out</source><translation>SAE 1939 - Délai EEC1 dépassé</translation></message>
    <message><source>SAE 1939 - XBR Timeout</source><translation>SAE 1939 - Délai XBR dépassé</translation></message>
    <message><source>SAE 1939 - Internal error</source><translation>SAE 1939 - Erreur interne</translation></message>
    <message><source>SAE 1939 - XBR Checksum/Counter</source><translation>SAE 1939 - Somme de contrôle/compteur XBR</translation></message>
    <message><source>SAE 1939 - ESC1 Timeout</source><translation>SAE 1939 - Délai ESC1 dépassé</translation></message>
    <message><source>CAN - Plausibility</source><translation>CAN - Plausibilité</translation></message>
    <message><source>CAN - Open</source><translation>CAN - Circuit ouvert</translation></message>
    <message><source>CAN - Grounded</source><translation>CAN - Court-circuit à la masse</translation></message>
    <message><source>CAN - Time-out</source><translation>CAN - Délai dépassé</translation></message>
    <message><source>CAN - Internal error</source><translation>CAN - Erreur interne</translation></message>
    <message><source>SAE J1922 - Open</source><translation>SAE J1922 - Circuit ouvert</translation></message>
    <message><source>SAE J1922 - Grounded</source><translation>SAE J1922 - Court-circuit à la masse</translation></message>
    <message><source>SAE J1922 - Bus not free</source><translation>SAE J1922 - Bus occupé</translation></message>
    <message><source>Overvoltage Diagonal 1 or 2</source><translation>Surtension diagonale 1 ou 2</translation></message>
    <message><source>ATC Configuration</source><translation>Configuration ATC</translation></message>
    <message><source>EBL or Wheel Parameter wrong</source><translation>Paramètre EBL ou de roue incorrect</translation></message>
    <message><source>EEPROM - Checksum error</source><translation>EEPROM - Erreur de somme de contrôle</translation></message>
    <message><source>ABS Configuration</source><translation>Configuration ABS</translation></message>
    <message><source>ESC Parameter Wrong</source><translation>Paramètre ESC incorrect</translation></message>
    <message><source>Internal error</source><translation>Erreur interne</translation></message>
    <message><source>ABS/ATC no loads connected</source><translation>ABS/ATC - Aucune charge raccordée</translation></message>
    <message><source>Excessive slip / dynotester</source><translation>Glissement excessif / banc à rouleaux</translation></message>
    <message><source>ABS valve activation time</source><translation>Temps d'activation du modulateur ABS</translation></message>
    <message><source>Measured acceleration out of range</source><translation>Accélération mesurée hors plage</translation></message>
    <message><source>Measured acceleration not plausible</source><translation>Accélération mesurée non plausible</translation></message>
    <!-- Repair instructions -->
    <message><source>Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push wheel sensor all the way to the tooth wheel.</source><translation>L'amplitude du signal du capteur de roue est trop faible.  Vérifiez le jeu du roulement et le voile de la roue dentée.  Si nécessaire, poussez le capteur de roue jusqu'à la roue dentée.</translation></message>
    <message><source>Tire size and/or tooth wheel doesn't match.  Teeth are different.  Front and rear tire sizes must be within 14%.</source><translation>La taille des pneus et/ou la roue dentée ne correspond pas.  Le nombre de dents est différent.  L'écart de taille entre pneus avant et arrière ne doit pas dépasser 14 %.</translation></message>
    <message><source>DC voltage detected on sensor wires.  Check wheel sensor cable for damage.</source><translation>Tension continue détectée sur les fils du capteur.  Vérifiez si le câble du capteur de roue est endommagé.</translation></message>
    <message><source>Short circuit to ground detected.  Check wheel sensor wiring.  Replace sensor or cable if necessary.</source><translation>Court-circuit à la masse détecté.  Vérifiez le câblage du capteur de roue.  Remplacez le capteur ou le câble si nécessaire.</translation></message>
    <message><source>Open circuit is detected.  Check sensor wiring.  Resistance of sensor should be 700 - 3000 ohms.  Replace sensor if necessary.</source><translation>Circuit ouvert détecté.  Vérifiez le câblage du capteur.  La résistance du capteur doit être de 700 à 3000 ohms.  Remplacez le capteur si nécessaire.</translation></message>
    <message><source>Short circuit between sensor wires has been detected.  Check sensor wiring.  Resistance should be 700 - 3000 ohmns.  Replace sensor if necessary.</source><translation>Court-circuit détecté entre les fils du capteur.  Vérifiez le câblage du capteur.  La résistance doit être de 700 à 3000 ohms.  Remplacez le capteur si nécessaire.</translation></message>
    <message><source>Cyclic pulse drop out detected. Check tooth wheel for damaged or missing teeth. Replace tooth wheel if damaged.</source><translation>Perte cyclique d'impulsions détectée. Vérifiez si des dents de la roue dentée sont endommagées ou manquantes. Remplacez la roue dentée si elle est endommagée.</translation></message>
    <message><source>Adjust airgap.  Other possible reason: gear engaged at slippery conditions. 16 sec. slip condition.</source><translation>Réglez l'entrefer.  Autre cause possible : rapport engagé sur sol glissant. Glissement pendant 16 s.</translation></message>
    <message><source>Sensor wires of two sensors detected tied together.  Check with ohm meter for low reading between sensors.  Correct harness.</source><translation>Les fils de deux capteurs sont reliés entre eux.  Vérifiez à l'ohmmètre si la résistance entre les capteurs est faible.  Corrigez le faisceau.</translation></message>
    <message><source>Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the way to the tooth wheel.  Check amplitudes of sensor signals.</source><translation>Perte temporaire du signal de vitesse de roue.  Vérifiez si le câblage du capteur présente un contact intermittent.  Poussez le capteur jusqu'à la roue dentée.  Vérifiez l'amplitude des signaux des capteurs.</translation></message>
    <message><source>Check sensor wiring and connectors for intermittent contact.  Check tooth wheel for damages.  Read out amplitudes of sensor and compare with required values.</source><translation>Vérifiez si le câblage et les connecteurs du capteur présentent un contact intermittent.  Vérifiez si la roue dentée est endommagée.  Relevez l'amplitude du capteur et comparez-la aux valeurs requises.</translation></message>
    <message><source>Frequency of tooth wheel pulses abnormally high.  Check sensor wiring and connectors for intermittent contact. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Fréquence des impulsions de la roue dentée anormalement élevée.  Vérifiez si le câblage et les connecteurs du capteur présentent un contact intermittent. Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>The inlet and outlet wire or common wire are permanently or temporarily interrupted.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>Le fil d'admission et d'échappement ou le fil commun est coupé en permanence ou par moments.  La résistance entre chaque bobine et la masse doit être de 4 à 8 ohms.</translation></message>
    <message><source>Inlet or outlet are short-circuited to battery supply or to another modulator wire.  Check cable.</source><translation>Le fil d'admission ou d'échappement est en court-circuit avec l'alimentation de la batterie ou avec un autre fil du modulateur.  Vérifiez le câble.</translation></message>
    <message><source>Inlet or outlet wire is broken.  Check modulator wires and connector.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>Le fil d'admission ou d'échappement est coupé.  Vérifiez les fils et le connecteur du modulateur.  La résistance entre chaque bobine et la masse doit être de 4 à 8 ohms.</translation></message>
    <message><source>Inlet or outlet wire is shorted to ground.  Check modulator wires and connector.  The resistance across each solenoid coil and ground should be 4-8 ohms.</source><translation>Le fil d'admission ou d'échappement est en court-circuit à la masse.  Vérifiez les fils et le connecteur du modulateur.  La résistance entre chaque bobine et la masse doit être de 4 à 8 ohms.</translation></message>
    <message><source>Check wire.  Output is shorted to battery supply.</source><translation>Vérifiez le fil.  La sortie est en court-circuit avec l'alimentation de la batterie.</translation></message>
    <message><source>Check wire.  Output wire is interrupted.</source><translation>Vérifiez le fil.  Le fil de sortie est coupé.</translation></message>
    <message><source>Check wire.  Output pin is shorted to ground.</source><translation>Vérifiez le fil.  La broche de sortie est en court-circuit à la masse.</translation></message>
    <message><source>Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is shorted to the battery supply.</source><translation>Vérifiez les fils des modulateurs avant droit, arrière gauche et 3e essieu gauche et de l'électrovalve ATC.  Un des fils communs des modulateurs est en court-circuit avec l'alimentation de la batterie.</translation></message>
    <message><source>Check supply wire and fuse.  Supply voltage is temporarily too low.  Warning lamp on as long as voltage is too low.</source><translation>Vérifiez le fil d'alimentation et le fusible.  La tension d'alimentation est trop basse par moments.  Le voyant d'avertissement reste allumé tant que la tension est trop basse.</translation></message>
    <message><source>Check wire at pin 12 of supply plug.  Wire is not connected.  BASIC: Check pins 4,9 of supply plug.  Connection to central GND open too high resistance.</source><translation>Vérifiez le fil à la broche 12 de la fiche d'alimentation.  Le fil n'est pas raccordé.  BASE : Vérifiez les broches 4 et 9 de la fiche d'alimentation.  La liaison à la masse centrale est ouverte ou sa résistance est trop élevée.</translation></message>
    <message><source>Internal relay does not open power line. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Le relais interne ne coupe pas la ligne d'alimentation. Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is shorted to ground.</source><translation>Vérifiez les fils des modulateurs avant droit, arrière gauche et 3e essieu gauche et de l'électrovalve ATC.  Un des fils communs des modulateurs est en court-circuit à la masse.</translation></message>
    <message><source>Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is shorted to the battery supply.</source><translation>Vérifiez les fils des modulateurs avant gauche, arrière droit et 3e essieu droit et de l'électrovalve ATC.  Un des fils communs des modulateurs est en court-circuit avec l'alimentation de la batterie.</translation></message>
    <message><source>Supply voltage is temporarily too low.  Check supply wire and fuse.  Warning lamp will stay on as long as voltage is too low.</source><translation>La tension d'alimentation est trop basse par moments.  Vérifiez le fil d'alimentation et le fusible.  Le voyant d'avertissement reste allumé tant que la tension est trop basse.</translation></message>
    <message><source>Check wire at pin 11 of supply plug.  Wire is not connected or resistance is too high.</source><translation>Vérifiez le fil à la broche 11 de la fiche d'alimentation.  Le fil n'est pas raccordé ou la résistance est trop élevée.</translation></message>
    <message><source>Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is shorted to ground.</source><translation>Vérifiez les fils des modulateurs avant gauche, arrière droit et 3e essieu droit et de l'électrovalve ATC.  Un des fils communs des modulateurs est en court-circuit à la masse.</translation></message>
    <message><source>Brake performance monitor condition exceeded.  Check brakes of all wheels.</source><translation>Limite de la surveillance de l'efficacité de freinage dépassée.  Vérifiez les freins de toutes les roues.</translation></message>
    <message><source>Brake permanently activated or input shorted to battery.  Check wire and pressure transducer.</source><translation>Frein actionné en permanence ou entrée en court-circuit avec la batterie.  Vérifiez le fil et le capteur de pression.</translation></message>
    <message><source>Brake input open or shorted to ground.  Check wire and pressure transducer.</source><translation>Entrée de frein ouverte ou en court-circuit à la masse.  Vérifiez le fil et le capteur de pression.</translation></message>
    <message><source>Change of wheel circumference detected.  Check and correct the tire pressure.</source><translation>Variation de la circonférence de roue détectée.  Vérifiez et corrigez la pression des pneus.</translation></message>
    <message><source>The ESC is not initialized.  Please complete the initialization process.</source><translation>L'ESC n'est pas initialisé.  Terminez l'initialisation.</translation></message>
    <message><source>Data communication fault with the ESC module.  Check wire.</source><translation>Défaut de communication avec le module ESC.  Vérifiez le fil.</translation></message>
    <message><source>Data communication fault with the ESC module.  Check the harness between the ABS ECU and the ESC module.</source><translation>Défaut de communication avec le module ESC.  Vérifiez le faisceau entre le calculateur ABS et le module ESC.</translation></message>
    <message><source>Internal ESC fault.  If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Défaut interne de l'ESC.  Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>The ESC mounting is not in accordance with the specification.  Check the mounting of the ESC module.</source><translation>Le montage de l'ESC n'est pas conforme aux spécifications.  Vérifiez le montage du module ESC.</translation></message>
    <message><source>ECU detects no load at ABS lamp pin.  Check wiring and bulb.  Does the blink code switch stay on longer than 16 sec ?</source><translation>Le calculateur ne détecte aucune charge à la broche du voyant ABS.  Vérifiez le câblage et l'ampoule.  L'interrupteur du code clignotant reste-t-il fermé plus de 16 s ?</translation></message>
    <message><source>Check speedometer calibration and/or tire size.</source><translation>Vérifiez l'étalonnage du compteur de vitesse et/ou la taille des pneus.</translation></message>
    <message><source>One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are not connected.  Check the wiring.</source><translation>Un des fils CAN_H/CAN_L de la liaison de données SAE J1939, ou les deux, ne sont pas raccordés.  Vérifiez le câblage.</translation></message>
    <message><source>One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are shorted to ground.  Check the wiring.</source><translation>Un des fils CAN_H/CAN_L de la liaison de données SAE J1939, ou les deux, sont en court-circuit à la masse.  Vérifiez le câblage.</translation></message>
    <message><source>Not receiving the engine data message or one of the other ECUs is sending messages incorrectly.  Check the engine and transmission ECU's.</source><translation>Le message de données du moteur n'est pas reçu, ou un autre calculateur envoie des messages incorrects.  Vérifiez les calculateurs du moteur et de la transmission.</translation></message>
    <message><source>If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>The J1922 A or B line was detected open.  Check wiring.</source><translation>Ligne J1922 A ou B ouverte.  Vérifiez le câblage.</translation></message>
    <message><source>The J1922 A or B line was detected shorted to ground.  Check wiring.</source><translation>Ligne J1922 A ou B en court-circuit à la masse.  Vérifiez le câblage.</translation></message>
    <message><source>The J1922 Bus is too busy - ABS cannot access it.  Check other ECUs.</source><translation>Le bus J1922 est trop chargé - l'ABS ne peut pas y accéder.  Vérifiez les autres calculateurs.</translation></message>
    <message><source>Supply voltage too high for more than 5 seconds.  Check alternator and battery.</source><translation>Tension d'alimentation trop élevée pendant plus de 5 secondes.  Vérifiez l'alternateur et la batterie.</translation></message>
    <message><source>ATC valve detected without engine datalink.  Must have SAE J1922 or J1939 for ATC operation.</source><translation>Électrovalve ATC détectée sans liaison de données moteur.  L'ATC a besoin de SAE J1922 ou J1939 pour fonctionner.</translation></message>
    <message><source>Wrong ECU for parts on this truck.</source><translation>Ce calculateur ne convient pas aux pièces de ce camion.</translation></message>
    <message><source>Check that the wheel parameter is correct.  Check that the number of valves and sensors is correctly identified.  Check that the parameter that disables the EBL is not set.</source><translation>Vérifiez que le paramètre de roue est correct.  Vérifiez que le nombre d'électrovalves et de capteurs est bien reconnu.  Vérifiez que le paramètre qui désactive l'EBL n'est pas activé.</translation></message>
    <message><source>Check parameter setting.  Was a diagnostic device disconnected during active diagnosis?</source><translation>Vérifiez le réglage des paramètres.  Un appareil de diagnostic a-t-il été débranché pendant un diagnostic actif ?</translation></message>
    <message><source>Turn ignition off and then back on. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Coupez puis remettez le contact. Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>No modulator valves detected.  Fault not memorized.  Normal for EOL testing of single cabin.</source><translation>Aucun modulateur détecté.  Défaut non mémorisé.  Normal au test de fin de chaîne d'une cabine seule.</translation></message>
    <message><source>Check air gaps.  One axle was much faster than the other.</source><translation>Vérifiez les entrefers.  Un essieu tournait beaucoup plus vite que l'autre.</translation></message>
    <message><source>Control via modulator was too long.  After a delay, time function is normal.</source><translation>La commande par le modulateur a duré trop longtemps.  Après un délai, le fonctionnement redevient normal.</translation></message>
    <message><source>Retarder output pin is not connected to a load.  Load was once detected or SAE engine message is missing, but was once received.</source><translation>La broche de sortie du ralentisseur n'est raccordée à aucune charge.  Une charge a déjà été détectée, ou le message SAE du moteur manque alors qu'il a déjà été reçu.</translation></message>
    <message><source>Retarder message is incorrect and may cause instability.  Check retarder and its wiring.</source><translation>Le message du ralentisseur est incorrect et peut causer une instabilité.  Vérifiez le ralentisseur et son câblage.</translation></message>
    <message><source>Ensure ECU is mounted level.  Check parameter settings.  If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Assurez-vous que le calculateur est monté à l'horizontale.  Vérifiez le réglage des paramètres.  Si le défaut se répète, appelez le service client Halvane DURNO pour une assistance technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>Check wire, connectors and sensor/switch.</source><translation>Vérifiez le fil, les connecteurs et le capteur/contacteur.</translation></message>
    <message><source>Check wire, connectors and sensor/switch.  Check if parameter setting matches ECU.</source><translation>Vérifiez le fil, les connecteurs et le capteur/contacteur.  Vérifiez si le réglage des paramètres correspond au calculateur.</translation></message>
    <message><source>Check the Brake Light Switch (installation, wire, connector).  Only relevant for ABS systems without Pressure Sensor installed and with BLS over CAN bus.</source><translation>Vérifiez le contacteur stop (montage, fil, connecteur).  Ne concerne que les systèmes ABS sans capteur de pression et avec contacteur stop (BLS) sur bus CAN.</translation></message>
    <message><source>The monitored pressure supply circuit level is low compared to a pressure level threshold.  The pressure protection valve is active.  Check pressure circuit line, possibly open.</source><translation>La pression du circuit d'alimentation surveillé est inférieure au seuil.  La valve de protection est active.  Vérifiez la conduite du circuit de pression, peut-être ouverte.</translation></message>
    <message><source>The ESC offset is out of tolerance.  Check the installation of the ESC module.</source><translation>Le décalage de l'ESC est hors tolérance.  Vérifiez le montage du module ESC.</translation></message>
    <message><source>Replace the Steering Angle Sensor and run through the ESC initialization process again.</source><translation>Remplacez le capteur d'angle de volant et recommencez l'initialisation de l'ESC.</translation></message>
    <message><source>Check that the number of valves and sensors is correctly identified.</source><translation>Vérifiez que le nombre d'électrovalves et de capteurs est bien reconnu.</translation></message>
    <message><source>Check the ESC specific parameter settings of the ABS ECU.</source><translation>Vérifiez le réglage des paramètres ESC du calculateur ABS.</translation></message>
    <message><source>Check the mounting of the ESC module and the SAS.  Check the parameter setting.</source><translation>Vérifiez le montage du module ESC et du SAS.  Vérifiez le réglage des paramètres.</translation></message>
    <message><source>Check the mounting.  Repeat ECU initialization process.  Check the parameter setting.</source><translation>Vérifiez le montage.  Recommencez l'initialisation du calculateur.  Vérifiez le réglage des paramètres.</translation></message>
    <message><source>Follow SAS calibration process again.</source><translation>Recommencez l'étalonnage du SAS.</translation></message>
    <message><source>Check installation of SAS and steering.</source><translation>Vérifiez le montage du SAS et de la direction.</translation></message>
    <message><source>Check external ECU or its wires.</source><translation>Vérifiez le calculateur externe ou ses fils.</translation></message>
    <message><source>Check installation of tag axle and steering axle sensor.  Set parameter (i.e. type of tag axle, type of steering angle sensing, or locking speed) if necessary.</source><translation>Vérifiez le montage de l'essieu traîné et du capteur de l'essieu directeur.  Réglez si nécessaire le paramètre (type d'essieu traîné, type de mesure de l'angle de braquage ou vitesse de verrouillage).</translation></message>
</context>
</TS>
