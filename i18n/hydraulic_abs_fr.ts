<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Hydraulic ABS</source><translation>ABS hydraulique Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Hydraulic ABS</source><translation>Diagnostic par PC de l'ABS hydraulique Halvane DURNO</translation></message>
    <message><source>     and the DURNO Hydraulic ABS ECU.</source><translation>     et le calculateur ABS hydraulique DURNO.</translation></message>
    <message><source>The attached unit is not a Hydraulic ECU.  Please use the proper software to diagnose the ECU.</source><translation>L'appareil branché n'est pas un calculateur hydraulique.  Utilisez le logiciel qui convient à ce calculateur.</translation></message>
    <message><source>Attached Unit Is Not A Hydraulic ECU</source><translation>L'appareil branché n'est pas un calculateur hydraulique</translation></message>
    <message><source>Unknown</source><translation>Inconnu</translation></message>
    <message><source>Controller Information</source><translation>Informations sur les contrôleurs</translation></message>
    <message><source>Version #</source><translation>N° de version</translation></message>
    <message><source>Project #</source><translation>N° de projet</translation></message>
    <message><source>Channel</source><translation>Canal</translation></message>
    <message><source>Safety</source><translation>Sécurité</translation></message>
    <message><source>Front Left</source><translation>Avant gauche</translation></message>
    <message><source>Front Right</source><translation>Avant droit</translation></message>
    <message><source>Double click in this frame to view the faults.</source><translation>Double-cliquez dans ce cadre pour voir les défauts.</translation></message>
    <message><source>&amp;Actuate Outputs</source><translation>&amp;Actionner les sorties</translation></message>
    <message><source>&amp;Send Hex Command</source><translation>Envoyer une commande &amp;hexadécimale</translation></message>
    <message><source>&amp;Utilization</source><translation>&amp;Charge du bus</translation></message>
    <message><source>Miscellaneous Output Activation Menu</source><translation>Activation des sorties diverses</translation></message>
    <message><source>End of &amp;Line</source><translation>Fi&amp;n de chaîne</translation></message>
    <!-- Valves and outputs -->
    <message><source>Pump</source><translation>Pompe</translation></message>
    <message><source>Select Pump</source><translation>Choisir la pompe</translation></message>
    <message><source>Pump Relay</source><translation>Relais de pompe</translation></message>
    <message><source>Select Pump Relay</source><translation>Choisir le relais de pompe</translation></message>
    <message><source>Retarder Output</source><translation>Sortie ralentisseur</translation></message>
    <message><source>Select Retarder On</source><translation>Choisir l'activation du ralentisseur</translation></message>
    <message><source>Select Retarder Off</source><translation>Choisir la coupure du ralentisseur</translation></message>
    <message><source>ABS Lamp On</source><translation>Voyant ABS allumé</translation></message>
    <message><source>Select ABS Lamp On</source><translation>Choisir l'allumage du voyant ABS</translation></message>
    <message><source>ABS Lamp Off</source><translation>Voyant ABS éteint</translation></message>
    <message><source>Select ABS Lamp Off</source><translation>Choisir l'extinction du voyant ABS</translation></message>
    <message><source>Valve Relay Off</source><translation>Relais des électrovalves coupé</translation></message>
    <message><source>Front Right Inlet</source><translation>Admission avant droite</translation></message>
    <message><source>Select RF Inlet Valve</source><translation>Choisir l'électrovalve d'admission avant droite</translation></message>
    <message><source>Front Right Inlet Valve</source><translation>Électrovalve d'admission avant droite</translation></message>
    <message><source>Front Right Outlet </source><translation>Échappement avant droit</translation></message>
    <message><source>Select RF Outlet Valve</source><translation>Choisir l'électrovalve d'échappement avant droite</translation></message>
    <message><source>Front Right Outlet Valve</source><translation>Électrovalve d'échappement avant droite</translation></message>
    <message><source>Front Left Inlet</source><translation>Admission avant gauche</translation></message>
    <message><source>Select LF Inlet Valve</source><translation>Choisir l'électrovalve d'admission avant gauche</translation></message>
    <message><source>Front Left Inlet Valve</source><translation>Électrovalve d'admission avant gauche</translation></message>
    <message><source>Front Left Outlet</source><translation>Échappement avant gauche</translation></message>
    <message><source>Select LF Outlet Valve</source><translation>Choisir l'électrovalve d'échappement avant gauche</translation></message>
    <message><source>Front Left Outlet Valve</source><translation>Électrovalve d'échappement avant gauche</translation></message>
    <message><source>Rear Right Inlet</source><translation>Admission arrière droite</translation></message>
    <message><source>Select RR Inlet Valve</source><translation>Choisir l'électrovalve d'admission arrière droite</translation></message>
    <message><source>Rear Right Inlet Valve</source><translation>Électrovalve d'admission arrière droite</translation></message>
    <message><source>Rear Right Outlet</source><translation>Échappement arrière droit</translation></message>
    <message><source>Select RR Outlet Valve</source><translation>Choisir l'électrovalve d'échappement arrière droite</translation></message>
    <message><source>Rear Right Outlet Valve</source><translation>Électrovalve d'échappement arrière droite</translation></message>
    <message><source>Rear Left Inlet</source><translation>Admission arrière gauche</translation></message>
    <message><source>Select LR Inlet Valve</source><translation>Choisir l'électrovalve d'admission arrière gauche</translation></message>
    <message><source>Rear Left Inlet Valve</source><translation>Électrovalve d'admission arrière gauche</translation></message>
    <message><source>Rear Left Outlet</source><translation>Échappement arrière gauche</translation></message>
    <message><source>Select LR Outlet Valve</source><translation>Choisir l'électrovalve d'échappement arrière gauche</translation></message>
    <message><source>Rear Left Outlet Valve</source><translation>Électrovalve d'échappement arrière gauche</translation></message>
    <!-- Bleeding -->
    <message><source>Hydraulic Bleed Procedure</source><translation>Purge du circuit hydraulique</translation></message>
    <message><source>Axle To Bleed</source><translation>Essieu à purger</translation></message>
    <message><source>Bleed Procedure</source><translation>Procédure de purge</translation></message>
    <message><source>Turn engine off and ignition on.</source><translation>Arrêtez le moteur et mettez le contact.</translation></message>
    <message><source>Push on brake pedal with maximum force and hold. </source><translation>Appuyez de toute votre force sur la pédale de frein et maintenez-la. </translation></message>
    <message><source>Press OK when ready</source><translation>Appuyez sur OK quand vous êtes prêt</translation></message>
    <message><source>Release Brake</source><translation>Relâcher le frein</translation></message>
    <message><source>Release brake and hit OK when ready</source><translation>Relâchez le frein et appuyez sur OK quand vous êtes prêt</translation></message>
    <message><source>Bleeding front axle </source><translation>Purge de l'essieu avant </translation></message>
    <message><source>Bleeding rear axle </source><translation>Purge de l'essieu arrière </translation></message>
    <message><source>Activating Pump...</source><translation>Activation de la pompe...</translation></message>
    <message><source>The ECU has not confirmed the stop. Valves or pump may still be active.</source><translation>Le calculateur n'a pas confirmé l'arrêt. Les électrovalves ou la pompe sont peut-être encore actives.</translation></message>
    <!-- Faults -->
    <message><source>Halvane DURNO ZORL Fault Report</source><translation>Rapport de défauts ZORL Halvane DURNO</translation></message>
    <message><source>ECU Type Unknown</source><translation>Type de calculateur inconnu</translation></message>
    <message><source>No help manual currently exists for this ZORL configuration.</source><translation>Il n'existe pas de manuel pour cette configuration ZORL.</translation></message>
    <message><source>Left Front Sensor - Incorrect data</source><translation>Capteur avant gauche - Données incorrectes</translation></message>
    <message><source>Left Front Sensor - Tire mismatch</source><translation>Capteur avant gauche - Pneus non appariés</translation></message>
    <message><source>Right Front Sensor - Incorrect data</source><translation>Capteur avant droit - Données incorrectes</translation></message>
    <message><source>Right Front Sensor - Tire mismatch</source><translation>Capteur avant droit - Pneus non appariés</translation></message>
    <message><source>Left Rear Sensor - Incorrect data</source><translation>Capteur arrière gauche - Données incorrectes</translation></message>
    <message><source>Left Rear Sensor - Tire mismatch</source><translation>Capteur arrière gauche - Pneus non appariés</translation></message>
    <message><source>Right Rear Sensor - Incorrect data</source><translation>Capteur arrière droit - Données incorrectes</translation></message>
    <message><source>Right Rear Sensor - Tire mismatch</source><translation>Capteur arrière droit - Pneus non appariés</translation></message>
    <message><source>Supply Voltage - Voltage too high</source><translation>Tension d'alimentation - Tension trop élevée</translation></message>
    <message><source>Supply Voltage - Voltage too low</source><translation>Tension d'alimentation - Tension trop basse</translation></message>
    <message><source>Pump Motor Relay - Shorted to 12V</source><translation>Relais du moteur de pompe - Court-circuit au 12 V</translation></message>
    <message><source>Pump Motor Relay - Open</source><translation>Relais du moteur de pompe - Circuit ouvert</translation></message>
    <message><source>Pump Motor Relay - Shorted to Gnd</source><translation>Relais du moteur de pompe - Court-circuit à la masse</translation></message>
    <message><source>Pump Motor Relay - Motor always on</source><translation>Relais du moteur de pompe - Moteur toujours en marche</translation></message>
    <message><source>Front Left Inlet Valve - Short to 12V</source><translation>Électrovalve d'admission avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Front Left Inlet Valve - Open</source><translation>Électrovalve d'admission avant gauche - Circuit ouvert</translation></message>
    <message><source>Front Left Inlet Valve - Short to Gnd</source><translation>Électrovalve d'admission avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Front Right Inlet Valve - Short to 12V</source><translation>Électrovalve d'admission avant droite - Court-circuit au 12 V</translation></message>
    <message><source>Front Right Inlet Valve - Open</source><translation>Électrovalve d'admission avant droite - Circuit ouvert</translation></message>
    <message><source>Front Right Inlet Valve - Short to Gnd</source><translation>Électrovalve d'admission avant droite - Court-circuit à la masse</translation></message>
    <message><source>Rear Left Inlet Valve - Shorted to 12V</source><translation>Électrovalve d'admission arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Rear Left Inlet Valve - Open</source><translation>Électrovalve d'admission arrière gauche - Circuit ouvert</translation></message>
    <message><source>Rear Left Inlet Valve - Shorted to Gnd</source><translation>Électrovalve d'admission arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Rear Right Inlet Valve - Short to 12V</source><translation>Électrovalve d'admission arrière droite - Court-circuit au 12 V</translation></message>
    <message><source>Rear Right Inlet Valve - Open</source><translation>Électrovalve d'admission arrière droite - Circuit ouvert</translation></message>
    <message><source>Rear Right Inlet Valve - Short to Gnd</source><translation>Électrovalve d'admission arrière droite - Court-circuit à la masse</translation></message>
    <message><source>Front Left Outlet Valve - Short to 12V</source><translation>Électrovalve d'échappement avant gauche - Court-circuit au 12 V</translation></message>
    <message><source>Front Left Outlet Valve - Open</source><translation>Électrovalve d'échappement avant gauche - Circuit ouvert</translation></message>
    <message><source>Front Left Outlet Valve - Short to Gnd</source><translation>Électrovalve d'échappement avant gauche - Court-circuit à la masse</translation></message>
    <message><source>Front Rt Outlet Valve - Short to 12V</source><translation>Électrovalve d'échappement avant droite - Court-circuit au 12 V</translation></message>
    <message><source>Front Right Outlet Valve - Open</source><translation>Électrovalve d'échappement avant droite - Circuit ouvert</translation></message>
    <message><source>Front Rt Outlet Valve - Short to Gnd</source><translation>Électrovalve d'échappement avant droite - Court-circuit à la masse</translation></message>
    <message><source>Rear Left Outlet Valve - Short to 12V</source><translation>Électrovalve d'échappement arrière gauche - Court-circuit au 12 V</translation></message>
    <message><source>Rear Left Outlet Valve - Open</source><translation>Électrovalve d'échappement arrière gauche - Circuit ouvert</translation></message>
    <message><source>Rear Left Outlet Valve - Short to Gnd</source><translation>Électrovalve d'échappement arrière gauche - Court-circuit à la masse</translation></message>
    <message><source>Rear Right Outlet Valve - Short to 12V</source><translation>Électrovalve d'échappement arrière droite - Court-circuit au 12 V</translation></message>
    <message><source>Rear Right Outlet Valve - Open</source><translation>Électrovalve d'échappement arrière droite - Circuit ouvert</translation></message>
    <message><source>Rear Right Outlet Valve - Short to Gnd</source><translation>Électrovalve d'échappement arrière droite - Court-circuit à la masse</translation></message>
    <message><source>Hydraulic Pump Motor Failure 1</source><translation>Défaillance 1 du moteur de la pompe hydraulique</translation></message>
    <message><source>Hydraulic Pump Motor Failure 2</source><translation>Défaillance 2 du moteur de la pompe hydraulique</translation></message>
    <message><source>Hydraulic Pump Motor Failure 3</source><translation>Défaillance 3 du moteur de la pompe hydraulique</translation></message>
    <message><source>Power Supply - High voltage</source><translation>Alimentation - Tension élevée</translation></message>
    <message><source>Power Supply - Low voltage</source><translation>Alimentation - Tension basse</translation></message>
    <message><source>Ground reference missing</source><translation>Référence de masse absente</translation></message>
    <message><source>Checksum Error - Tire parameter incorrect</source><translation>Erreur de somme de contrôle - Paramètre de pneu incorrect</translation></message>
    <message><source>Internal ECU Failure</source><translation>Défaillance interne du calculateur</translation></message>
    <!-- Repairs -->
    <message><source>Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push wheel sensor all the way to the tooth wheel.  Check sensor wiring and connectors for intermittent contact.</source><translation>L'amplitude du signal du capteur de roue est trop faible.  Vérifiez le jeu du roulement et le voile de la roue dentée.  Au besoin, poussez le capteur jusqu'à la roue dentée.  Vérifiez si le câblage et les connecteurs du capteur présentent un contact intermittent.</translation></message>
    <message><source>Sensor measurement not correct.  Check the sensor wiring for broken wire, short to power, or short to ground.  Replace sensor if necessary.</source><translation>La mesure du capteur est incorrecte.  Recherchez dans le câblage du capteur un fil coupé ou un court-circuit au plus ou à la masse.  Remplacez le capteur au besoin.</translation></message>
    <message><source>Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the way to the tooth wheel.</source><translation>Perte temporaire du signal de vitesse de roue.  Vérifiez si le câblage du capteur présente un contact intermittent.  Poussez le capteur jusqu'à la roue dentée.</translation></message>
    <message><source>Tire size and/or tooth wheel doesn't match.  All tooth wheels must have the same number of teeth.  Front and rear tire sizes must be within 14%.  Change the wrong tire and clear the fault memory.</source><translation>La taille du pneu et/ou la roue dentée ne correspond pas.  Toutes les roues dentées doivent avoir le même nombre de dents.  Les tailles des pneus avant et arrière ne doivent pas différer de plus de 14 %.  Changez le pneu en cause et effacez la mémoire des défauts.</translation></message>
    <message><source>The component output is shorted to battery supply.  Check the wiring.</source><translation>La sortie du composant est en court-circuit au plus de la batterie.  Vérifiez le câblage.</translation></message>
    <message><source>The component output is not connected to a load. Check the wiring.</source><translation>La sortie du composant n'est reliée à aucune charge. Vérifiez le câblage.</translation></message>
    <message><source>The component output is shorted to ground.  Check the wiring.</source><translation>La sortie du composant est en court-circuit à la masse.  Vérifiez le câblage.</translation></message>
    <message><source>The ECU detects no load at the ABS lamp pin.  Check the wiring and the bulb.</source><translation>Le calculateur ne détecte aucune charge sur la broche du voyant ABS.  Vérifiez le câblage et l'ampoule.</translation></message>
    <message><source>Check the pump relay and the wiring.</source><translation>Vérifiez le relais de la pompe et le câblage.</translation></message>
    <message><source>Check the hydraulic pump and the pump wiring.</source><translation>Vérifiez la pompe hydraulique et son câblage.</translation></message>
    <message><source>Supply voltage is too high. Check the alternator and battery. Check for faulty valve relay or wiring.</source><translation>La tension d'alimentation est trop élevée. Vérifiez l'alternateur et la batterie. Vérifiez si le relais des électrovalves ou le câblage est défectueux.</translation></message>
    <message><source>Supply voltage is too low. Check the supply wire and fuse. Check for faulty valve relay or wiring.</source><translation>La tension d'alimentation est trop basse. Vérifiez le fil d'alimentation et le fusible. Vérifiez si le relais des électrovalves ou le câblage est défectueux.</translation></message>
    <message><source>Power supply ground connection wire is broken or shorted to plus. Check wiring.</source><translation>Le fil de masse de l'alimentation est coupé ou en court-circuit au plus. Vérifiez le câblage.</translation></message>
    <message><source>Correct the tire parameter setting in the EEPROM.</source><translation>Corrigez le paramètre de pneu dans l'EEPROM.</translation></message>
    <message><source>Clear the fault and cycle the ignition.  If fault repeats, call Halvane DURNO customer support.</source><translation>Effacez le défaut, coupez puis remettez le contact.  Si le défaut se répète, appelez le service client Halvane DURNO.</translation></message>
    <message><source>Check the supply wire and the fuse.</source><translation>Vérifiez le fil d'alimentation et le fusible.</translation></message>
</context>
</TS>
