<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>Stop</source><translation>Arrêter</translation></message>
    <message><source>St&amp;art</source><translation>&amp;Démarrer</translation></message>
    <!-- Main window -->
    <message><source>&amp;Restart</source><translation>&amp;Redémarrer</translation></message>
    <message><source>&amp;Relay</source><translation>Re&amp;lais</translation></message>
    <message><source>&amp;Disable ATC</source><translation>&amp;Désactiver l'ATC</translation></message>
    <message><source>Enable &amp;ATC</source><translation>Ac&amp;tiver l'ATC</translation></message>
    <message><source>&amp;Bus Monitor</source><translation>Moniteur du &amp;bus</translation></message>
    <message><source>Sa&amp;ve EEPROM Data</source><translation>&amp;Enregistrer les données EEPROM</translation></message>
    <message><source>&amp;Save EEPROM Data</source><translation>&amp;Enregistrer les données EEPROM</translation></message>
    <message><source>ABS &amp;Help</source><translation>Aide A&amp;BS</translation></message>
    <message><source>Enable ATC</source><translation>Activer l'ATC</translation></message>
    <message><source>Disable ATC</source><translation>Désactiver l'ATC</translation></message>
    <message><source>ABS Help</source><translation>Aide ABS</translation></message>
    <message><source>Data Link</source><translation>Liaison de données</translation></message>
    <message><source>Stored</source><translation>En mémoire</translation></message>
    <message><source>Wheel Sensor</source><translation>Capteur de roue</translation></message>
    <message><source>RPM</source><translation>tr/min</translation></message>
    <message><source>MPH</source><translation>mi/h</translation></message>
    <message><source>Position of 3rd axle could vary depending on configuration.</source><translation>La position du 3e essieu peut varier selon la configuration.</translation></message>
    <message><source>Errors of the link to the ECU</source><translation>Erreurs de la liaison avec le calculateur</translation></message>
    <message><source>Off</source><translation>Arrêt</translation></message>
    <message><source>On</source><translation>Marche</translation></message>
    <message><source>Active</source><translation>Actif</translation></message>
    <message><source>Not Active</source><translation>Inactif</translation></message>
    <message><source>Cab (12V)</source><translation>Cabine (12V)</translation></message>
    <message><source>Frame (12V)</source><translation>Châssis (12V)</translation></message>
    <message><source>Cab (24V)</source><translation>Cabine (24V)</translation></message>
    <message><source>Frame (24V)</source><translation>Châssis (24V)</translation></message>
    <message><source>Basic (12V)</source><translation>Base (12V)</translation></message>
    <message><source>Basic (24V)</source><translation>Base (24V)</translation></message>
    <!-- Connection -->
    <message><source>Successful connection was attained but has since been lost.</source><translation>La connexion a été établie, puis perdue.</translation></message>
    <message><source>Please check connection between the PC and ECU.</source><translation>Vérifiez la connexion entre le PC et le calculateur.</translation></message>
    <message><source>Check Cable Connection &amp; Restart ECU!</source><translation>Vérifiez le câble et redémarrez le calculateur !</translation></message>
    <message><source>LOST A MESSAGE!!!</source><translation>MESSAGE PERDU !!!</translation></message>
    <message><source>Error:  </source><translation>Erreur :  </translation></message>
    <message><source>RP1210A Error: </source><translation>Erreur RP1210A : </translation></message>
    <message><source>ERROR: Unable to connect to the device</source><translation>ERREUR : Connexion à l'appareil impossible</translation></message>
    <message><source>No vehicle adapter is chosen. Please choose one in the main program.</source><translation>Aucun adaptateur n'est choisi. Choisissez-en un dans le programme principal.</translation></message>
    <message><source>The protocol J1939 is chosen. Choose J1708 under Device Settings in the main program.</source><translation>Le protocole J1939 est choisi. Choisissez J1708 dans les Réglages de l'adaptateur du programme principal.</translation></message>
    <message><source>No communications between the vehicle and PC detected.&#13;&#13;
Please check your connection.</source><translation>Aucune communication entre le véhicule et le PC.  Vérifiez la connexion.</translation></message>
    <message><source>The error number does not have a corresponding description.</source><translation>Ce numéro d'erreur n'a pas de description.</translation></message>
    <message><source>Help Not Available At This Time</source><translation>L'aide n'est pas disponible pour le moment.</translation></message>
    <message><source>Critical Error!!</source><translation>Erreur critique !!</translation></message>
    <message><source>The suspension may still be moving.</source><translation>La suspension est peut-être encore en mouvement.</translation></message>
    <message><source>The ECU's broadcasts may still be switched off. Turn the ignition off and on again.</source><translation>La diffusion du calculateur est peut-être encore désactivée. Coupez le contact, puis remettez-le.</translation></message>
    <message><source>The link to the ECU was lost, and the same ECU is not known to be connected now. Nothing has been saved or printed.</source><translation>La liaison avec le calculateur a été perdue, et il n'est pas certain que le même calculateur soit branché. Rien n'a été enregistré ni imprimé.</translation></message>
    <message><source>Password Failed</source><translation>Mot de passe refusé</translation></message>
    <message><source>Learned components reset OK</source><translation>Composants mémorisés effacés</translation></message>
    <message><source>Unable to reset learned components</source><translation>Impossible d'effacer les composants mémorisés</translation></message>
    <!-- Fault window and reports -->
    <message><source>Fault Information</source><translation>Informations sur les défauts</translation></message>
    <message><source>Num</source><translation>N°</translation></message>
    <message><source>Fault Name</source><translation>Défaut</translation></message>
    <message><source>Times</source><translation>Nombre</translation></message>
    <message><source>ACTIVE</source><translation>ACTIF</translation></message>
    <message><source>Inactive</source><translation>Inactif</translation></message>
    <message><source>&amp;Clear Faults</source><translation>E&amp;ffacer les défauts</translation></message>
    <message><source>Faults:</source><translation>Défauts :</translation></message>
    <message><source>Repair Instructions:</source><translation>Instructions de réparation :</translation></message>
    <message><source>Repair instruction not available for the current fault.</source><translation>Aucune instruction de réparation pour ce défaut.</translation></message>
    <message><source>Opens the repair documents (Ctrl+Enter)</source><translation>Ouvre les documents de réparation (Ctrl+Entrée)</translation></message>
    <message><source>An error occurred clearing the faults:  </source><translation>Les défauts n'ont pas pu être effacés.</translation></message>
    <message><source>The ECU has not confirmed it.</source><translation>Le calculateur ne l'a pas confirmé.</translation></message>
    <message><source>No ECU that this program knows is connected.</source><translation>Aucun calculateur connu de ce programme n'est branché.</translation></message>
    <message><source>Reading the faults...</source><translation>Lecture des défauts...</translation></message>
    <message><source>The faults could not be read.</source><translation>Les défauts n'ont pas pu être lus.</translation></message>
    <message><source>The description is not available</source><translation>Description non disponible</translation></message>
    <message><source>Halvane DURNO ABS Fault Report</source><translation>Rapport de défauts ABS Halvane DURNO</translation></message>
    <message><source>Successfully sent the fault information to the printer.</source><translation>Les défauts ont été envoyés à l'imprimante.</translation></message>
    <message><source>An error occurred printing the faults:  </source><translation>Les défauts n'ont pas pu être imprimés.</translation></message>
    <message><source>The printer has not taken it, or the PDF file could not be written.</source><translation>L'imprimante ne l'a pas accepté, ou le fichier PDF n'a pas pu être écrit.</translation></message>
    <message><source>An error occurred while saving</source><translation>L'enregistrement a échoué</translation></message>
    <message><source>No Existing Faults</source><translation>Aucun défaut</translation></message>
    <message><source>No Faults To Print</source><translation>Aucun défaut à imprimer</translation></message>
    <message><source>Fault</source><translation>Défaut</translation></message>
    <message><source>Fault #</source><translation>Défaut</translation></message>
    <message><source>Count</source><translation>Nombre</translation></message>
    <message><source>VIN:</source><translation>VIN :</translation></message>
    <message><source>Date:</source><translation>Date :</translation></message>
    <message><source>Time:</source><translation>Heure :</translation></message>
    <message><source>Page:</source><translation>Page :</translation></message>
    <message><source>VIN  : </source><translation>VIN   : </translation></message>
    <message><source>Date : </source><translation>Date  : </translation></message>
    <message><source>Time : </source><translation>Heure : </translation></message>
    <!-- Bus monitor -->
    <message><source>Bus Monitor</source><translation>Moniteur du bus</translation></message>
    <message><source>Bus Monitor:</source><translation>Moniteur du bus :</translation></message>
    <message><source>&amp;Options</source><translation>&amp;Options</translation></message>
    <message><source>St&amp;art Record</source><translation>&amp;Démarrer l'enregistrement</translation></message>
    <message><source>St&amp;op Record</source><translation>&amp;Arrêter l'enregistrement</translation></message>
    <message><source>The recording could not be started.</source><translation>L'enregistrement n'a pas pu démarrer.</translation></message>
    <message><source>Display Options</source><translation>Options d'affichage</translation></message>
    <message><source>Idle Time</source><translation>Temps de repos</translation></message>
    <message><source>Time Stamp</source><translation>Horodatage</translation></message>
    <message><source>Data Log File Information</source><translation>Fichier d'enregistrement</translation></message>
    <message><source>Save &amp;As...</source><translation>Enregistrer &amp;sous...</translation></message>
    <message><source>Comments to be stored at the beginning of the file:</source><translation>Commentaires à placer au début du fichier :</translation></message>
    <message><source>Monitor</source><translation>Moniteur</translation></message>
    <message><source>Data Recorder</source><translation>Enregistreur</translation></message>
    <message><source>Set Display Options for the Monitor</source><translation>Régler l'affichage du moniteur</translation></message>
    <message><source>Set Options for Data Recorder</source><translation>Régler l'enregistreur</translation></message>
    <message><source>Apply</source><translation>Appliquer</translation></message>
    <!-- Wheel speed graph -->
    <message><source>Wheel Speed Bar Graph</source><translation>Graphique des vitesses de roue</translation></message>
    <message><source>Display wheel speed in RPM</source><translation>Afficher la vitesse des roues en tr/min</translation></message>
    <message><source>Display wheel speed in MPH</source><translation>Afficher la vitesse des roues en mi/h</translation></message>
    <message><source>Graphic display of wheel speed</source><translation>Affichage graphique de la vitesse des roues</translation></message>
    <message><source>Modify display and alarm parameters</source><translation>Modifier l'affichage et les alarmes</translation></message>
    <message><source>FL</source><translation>AVG</translation></message>
    <message><source>FR</source><translation>AVD</translation></message>
    <message><source>RL</source><translation>ARG</translation></message>
    <message><source>RR</source><translation>ARD</translation></message>
    <message><source>3L</source><translation>3G</translation></message>
    <message><source>3R</source><translation>3D</translation></message>
    <message><source>Look</source><translation>Aspect</translation></message>
    <message><source>Set Options for Appearence</source><translation>Régler l'aspect</translation></message>
    <message><source>General</source><translation>Général</translation></message>
    <message><source>Scale</source><translation>Échelle</translation></message>
    <message><source>From</source><translation>De</translation></message>
    <message><source>To</source><translation>À</translation></message>
    <message><source>Alarms</source><translation>Alarmes</translation></message>
    <message><source>Set Preferences for Alarms</source><translation>Régler les alarmes</translation></message>
    <message><source>Enable Alarm Messages</source><translation>Activer les messages d'alarme</translation></message>
    <message><source>Enable Alarm Marks</source><translation>Activer les repères d'alarme</translation></message>
    <message><source>High Alarm</source><translation>Alarme haute</translation></message>
    <message><source>Low Alarm</source><translation>Alarme basse</translation></message>
    <message><source>Setpoint</source><translation>Consigne</translation></message>
    <message><source>The minimum scale value can not be greater than or equal %0:s to the maximum scale value. Reverting back to the previous values.</source><translation>Le minimum de l'échelle doit être inférieur %0:s au maximum. Les valeurs précédentes sont rétablies.</translation></message>
    <!-- Component tests -->
    <message><source>&amp;Send</source><translation>En&amp;voyer</translation></message>
    <message><source>Sto&amp;p</source><translation>&amp;Arrêter</translation></message>
    <message><source>Close form</source><translation>Fermer la fenêtre</translation></message>
    <message><source>Complete</source><translation>Terminé</translation></message>
    <message><source>Valve Activation </source><translation>Activation des électrovalves</translation></message>
    <message><source>Valve Selection</source><translation>Choix de l'électrovalve</translation></message>
    <message><source>Select valve to activate</source><translation>Choisissez l'électrovalve à activer</translation></message>
    <message><source>Status of valve activation</source><translation>État de l'activation</translation></message>
    <message><source>Activate selected valve</source><translation>Activer l'électrovalve choisie</translation></message>
    <message><source>Cannot activate valves when vehicle is moving.</source><translation>Impossible d'activer les électrovalves quand le véhicule roule.</translation></message>
    <message><source>Cannot activate valves: the vehicle's speed could not be read.</source><translation>Impossible d'activer les électrovalves : la vitesse du véhicule n'a pas pu être lue.</translation></message>
    <message><source>Road Speed Error</source><translation>Erreur de vitesse du véhicule</translation></message>
    <message><source>Activate Relay</source><translation>Activer le relais</translation></message>
    <message><source>Relay</source><translation>Relais</translation></message>
    <message><source>Turn Retarder Relay On</source><translation>Activer le relais de ralentisseur</translation></message>
    <message><source>Turn Retarder Relay Off</source><translation>Désactiver le relais de ralentisseur</translation></message>
    <message><source>Turn retarder relay on/off</source><translation>Activer/désactiver le relais de ralentisseur</translation></message>
    <message><source>Retarder relay on/off indicator</source><translation>Indicateur du relais de ralentisseur</translation></message>
    <message><source>Select Destination</source><translation>Choisir la destination</translation></message>
    <message><source>Retarder</source><translation>Ralentisseur</translation></message>
    <message><source>Select engine data link</source><translation>Choisir la liaison de données du moteur</translation></message>
    <message><source>Select retarder data link</source><translation>Choisir la liaison de données du ralentisseur</translation></message>
    <message><source>Send datalink command</source><translation>Envoyer la commande sur la liaison de données</translation></message>
    <message><source>Stop sending data link command</source><translation>Arrêter l'envoi de la commande</translation></message>
    <message><source>Change Not Complete</source><translation>Modification incomplète</translation></message>
    <message><source>The ECU that answers now is another one.</source><translation>Le calculateur qui répond maintenant n'est pas le même.</translation></message>
    <message><source>The link was lost, and the change is not complete.
Connect the same ECU again and switch it on: it then gets its old parameters back.</source><translation>La liaison a été perdue et la modification est incomplète.
Rebranchez le même calculateur et mettez le contact : il retrouvera ses anciens paramètres.</translation></message>
    <message><source>Give Up</source><translation>Abandonner</translation></message>
    <message><source>The change is not complete: the ECU may be left with wrong parameters.
Give up anyway?</source><translation>La modification est incomplète : le calculateur peut garder des paramètres erronés.
Abandonner quand même ?</translation></message>
    <message><source>The ECU password failed.</source><translation>Le mot de passe du calculateur a été refusé.</translation></message>
    <message><source>Error Updating Parameters</source><translation>Erreur de mise à jour des paramètres</translation></message>
    <message><source>Unable to read the ECU parameters.</source><translation>Impossible de lire les paramètres du calculateur.</translation></message>
    <message><source>Read Error</source><translation>Erreur de lecture</translation></message>
    <message><source>Unable to validate the ECU parameters.  Please try again.</source><translation>Impossible de valider les paramètres du calculateur.  Veuillez réessayer.</translation></message>
    <message><source>Validation Error</source><translation>Erreur de validation</translation></message>
    <message><source>The old parameters could not be restored.</source><translation>Les anciens paramètres n'ont pas pu être rétablis.</translation></message>
    <message><source>Activating</source><translation>Activation :</translation></message>
    <message><source>Search For Help On...</source><translation>Rechercher dans l'aide...</translation></message>
    <message><source>Start Datalog Only</source><translation>Démarrer l'enregistrement seul</translation></message>
    <message><source>Stop Datalog Only</source><translation>Arrêter l'enregistrement seul</translation></message>
    <message><source>Message Center:</source><translation>Messages :</translation></message>
    <message><source>(No Description Available)</source><translation>(Aucune description disponible)</translation></message>
    <message><source>No Faults Detected - System OK</source><translation>Aucun défaut détecté - Système en ordre</translation></message>
    <message><source>Options</source><translation>Options</translation></message>
    <message><source>Message</source><translation>Message</translation></message>
    <message><source>Horizontal</source><translation>Horizontal</translation></message>
    <message><source>Vertical</source><translation>Vertical</translation></message>
    <message><source>Check Cable Connection</source><translation>Vérifiez le branchement du câble</translation></message>
    <message><source>&amp;Parameters</source><translation>&amp;Paramètres</translation></message>
    <message><source>Save &amp;EEPROM Data</source><translation>Enregistrer les données &amp;EEPROM</translation></message>
    <message><source>Calibrate the Vehicle</source><translation>Calibrer le véhicule</translation></message>
    <message><source>Front</source><translation>Avant</translation></message>
    <message><source>Rear Left</source><translation>Arrière gauche</translation></message>
    <message><source>Rear Right</source><translation>Arrière droit</translation></message>
    <message><source>Supply</source><translation>Alimentation</translation></message>
    <message><source>Raise / Lower</source><translation>Lever / Abaisser</translation></message>
    <message><source>Raise/Lower</source><translation>Lever/Abaisser</translation></message>
    <message><source>Actuate Miscellaneous Output</source><translation>Commander les sorties diverses</translation></message>
    <message><source>Output Selection</source><translation>Choix de la sortie</translation></message>
    <message><source>Select component to activate</source><translation>Choisir le composant à activer</translation></message>
    <message><source>Status of component activation</source><translation>État de l'activation du composant</translation></message>
    <message><source>Activate selected component</source><translation>Activer le composant choisi</translation></message>
    <message><source>Rear</source><translation>Arrière</translation></message>
    <message><source>&amp;Bleed Procedure</source><translation>Procédure de &amp;purge</translation></message>
    <message><source>Select Retarder Relay</source><translation>Choisir le relais de ralentisseur</translation></message>
    <message><source>About PC Diagnostics</source><translation>À propos du diagnostic par PC</translation></message>
    <message><source>Please check the connection and make sure the cable is properly connected.  Click the "Restart" button to try again.</source><translation>Vérifiez la liaison et assurez-vous que le câble est bien branché.  Cliquez sur le bouton « Redémarrer » pour réessayer.</translation></message>
    <message><source>Ignition</source><translation>Contact</translation></message>
    <message><source>ABS Lamp</source><translation>Voyant ABS</translation></message>
    <message><source>Learned Component</source><translation>Composant mémorisé</translation></message>
    <message><source>ABS Warning Lamp</source><translation>Voyant d'avertissement ABS</translation></message>
    <message><source>Check the alternator and the battery.</source><translation>Vérifiez l'alternateur et la batterie.</translation></message>
    <message><source>&amp;Disable Broadcast</source><translation>&amp;Désactiver la diffusion</translation></message>
    <message><source>Pressure (psi)</source><translation>Pression (psi)</translation></message>
    <message><source>Low</source><translation>Bas</translation></message>
    <message><source>Unidentified Fault</source><translation>Défaut non identifié</translation></message>
    <message><source>&amp;Download</source><translation>C&amp;harger</translation></message>
    <message><source>Trailer &amp;ECU</source><translation>&amp;Calculateur remorque</translation></message>
    <message><source>&amp;Modify</source><translation>&amp;Modifier</translation></message>
    <message><source>Sensors</source><translation>Capteurs</translation></message>
    <message><source>Status:</source><translation>État :</translation></message>
    <message><source>     and the DURNO Trailer ABS ECU.</source><translation>     et le calculateur ABS remorque DURNO.</translation></message>
    <message><source>Please check to make sure the device drivers and libraries are correctly installed.</source><translation>Vérifiez que les pilotes et les bibliothèques de l'appareil sont bien installés.</translation></message>
    <message><source>&amp;Sensor Test</source><translation>Test des &amp;capteurs</translation></message>
    <message><source>&amp;About PC Diagnostics...</source><translation>À &amp;propos du diagnostic par PC...</translation></message>
    <message><source>Print Fault and Sensor\Valve Test Information</source><translation>Imprimer les défauts et les tests des capteurs et des valves</translation></message>
    <message><source>Save Fault and Sensor\Valve Test Information</source><translation>Enregistrer les défauts et les tests des capteurs et des valves</translation></message>
    <message><source>Restart the Trailer Diagnostics</source><translation>Redémarrer le diagnostic de la remorque</translation></message>
    <message><source>View the Faults</source><translation>Afficher les défauts</translation></message>
    <message><source>Test the Sensors</source><translation>Tester les capteurs</translation></message>
    <message><source>Close this form</source><translation>Fermer cette fenêtre</translation></message>
    <message><source>Close the form</source><translation>Fermer la fenêtre</translation></message>
    <message><source>Close the Form</source><translation>Fermer la fenêtre</translation></message>
    <message><source>Test Warning Lamp</source><translation>Test du voyant d'alerte</translation></message>
    <message><source>Warning Lamp</source><translation>Voyant d'alerte</translation></message>
    <message><source>Status of the Valve Activation</source><translation>État de l'activation des valves</translation></message>
    <message><source>Warning Lamp ON/OFF Indicator</source><translation>Témoin du voyant d'alerte allumé/éteint</translation></message>
    <message><source>Test the Warning Lamp</source><translation>Tester le voyant d'alerte</translation></message>
    <message><source>Click START to begin test or CLOSE to exit.</source><translation>Cliquez sur DÉMARRER pour commencer le test ou sur FERMER pour quitter.</translation></message>
    <message><source>All Sensors tested, Click STOP to end testing.</source><translation>Tous les capteurs sont testés. Cliquez sur ARRÊTER pour terminer.</translation></message>
    <message><source>Sensor Order does NOT match configuration! Click STOP to end testing.</source><translation>L'ordre des capteurs NE correspond PAS à la configuration ! Cliquez sur ARRÊTER pour terminer.</translation></message>
    <message><source>Successfully sent the fault and test information to the printer.</source><translation>Les défauts et les tests ont été envoyés à l'imprimante.</translation></message>
    <message><source>ABS System Config</source><translation>Config. du système ABS</translation></message>
    <message><source>ECU Revision</source><translation>Version du calculateur</translation></message>
    <message><source>Date of Manufacture</source><translation>Date de fabrication</translation></message>
    <message><source>Facing Front</source><translation>vers l'avant</translation></message>
    <message><source>Not Applicable</source><translation>Sans objet</translation></message>
    <message><source>Sensor</source><translation>Capteur</translation></message>
    <message><source>Production Date</source><translation>Date de production</translation></message>
    <message><source>Accept the new configuration</source><translation>Accepter la nouvelle configuration</translation></message>
    <message><source>GIO shorted to battery.  Call Halvane DURNO for customer support.</source><translation>GIO en court-circuit à la batterie.  Appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>GIO shorted to ground.  Call Halvane DURNO for customer support.</source><translation>GIO en court-circuit à la masse.  Appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>System configuration error detected. An external valve or two sensors are not being detected. Connect them or reconfigure ECU using reconfigure option from menu.</source><translation>Erreur de configuration du système. Une valve externe ou deux capteurs ne sont pas détectés. Branchez-les ou reconfigurez le calculateur avec la commande Reconfigurer du menu.</translation></message>
</context>
</TS>
