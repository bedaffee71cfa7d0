<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <!-- Main window -->
    <message><source>Halvane DURNO Trailer ABS Diagnostics</source><translation>Diagnostic ABS remorque Halvane DURNO</translation></message>
    <message><source>PC Diagnostics for Halvane DURNO Trailer ABS</source><translation>Diagnostic par PC de l'ABS remorque Halvane DURNO</translation></message>
    <message><source>&amp;Valves / Lamp</source><translation>Électro&amp;valves / voyant</translation></message>
    <message><source>Sensor &amp;Orientation Test</source><translation>Test d'&amp;orientation des capteurs</translation></message>
    <message><source>Sensor Orientation Test For &amp;Lift Axle</source><translation>Test d'orientation des capteurs avec essieu re&amp;levable</translation></message>
    <message><source>Service Information</source><translation>Informations d'entretien</translation></message>
    <message><source>Tire Calibration</source><translation>Étalonnage des pneus</translation></message>
    <message><source>&amp;Reconfigure</source><translation>&amp;Reconfigurer</translation></message>
    <message><source>Notebook</source><translation>Carnet</translation></message>
    <message><source>Lift Axle</source><translation>Essieu relevable</translation></message>
    <message><source>Plant Location/OEM</source><translation>Usine/constructeur</translation></message>
    <message><source>&amp;Download GIO Parameters</source><translation>Télé&amp;charger les paramètres GIO</translation></message>
    <message><source>&amp;Code 15 Fix</source><translation>&amp;Correction du code 15</translation></message>
    <message><source>&amp;Search For Help On...</source><translation>&amp;Rechercher dans l'aide...</translation></message>
    <message><source>Exit Trailer ABS</source><translation>Quitter l'ABS remorque</translation></message>
    <message><source>Test Lamp\Valves</source><translation>Tester le voyant et les valves</translation></message>
    <message><source>View the Notebook</source><translation>Afficher le carnet</translation></message>
    <message><source>Software Revision</source><translation>Version du logiciel</translation></message>
    <message><source>Current Miles</source><translation>Milles parcourus</translation></message>
    <message><source>Service Miles</source><translation>Milles d'entretien</translation></message>
    <message><source>Revs/Mile</source><translation>Tours/mille</translation></message>
    <message><source>Primary</source><translation>Principale</translation></message>
    <message><source>Secondary</source><translation>Secondaire</translation></message>
    <message><source>Internal</source><translation>Interne</translation></message>
    <message><source>Wheel Sensor Speed (RPM)</source><translation>Vitesse des capteurs de roue (tr/min)</translation></message>
    <message><source>YE1 Wheel Speed in RPM</source><translation>Vitesse de la roue YE1 en tr/min</translation></message>
    <message><source>YE2 Wheel Speed in RPM</source><translation>Vitesse de la roue YE2 en tr/min</translation></message>
    <message><source>BU1 Wheel Speed in RPM</source><translation>Vitesse de la roue BU1 en tr/min</translation></message>
    <message><source>BU2 Wheel Speed in RPM</source><translation>Vitesse de la roue BU2 en tr/min</translation></message>
    <message><source>No help manual currently exists for this Trailer configuration.</source><translation>Il n'existe pas encore de manuel pour cette configuration de remorque.</translation></message>
    <!-- Valves and lamp -->
    <message><source>Test Status</source><translation>État du test</translation></message>
    <message><source>&amp;Test</source><translation>&amp;Tester</translation></message>
    <message><source>&amp;Activate</source><translation>&amp;Activer</translation></message>
    <message><source>Select Valve to Activate</source><translation>Valve à activer</translation></message>
    <message><source>Yellow</source><translation>Jaune</translation></message>
    <message><source>Blue</source><translation>Bleue</translation></message>
    <message><source>Red</source><translation>Rouge</translation></message>
    <message><source>All Valves</source><translation>Toutes les valves</translation></message>
    <message><source>Test Yellow NKT Valve</source><translation>Tester la valve NKT jaune</translation></message>
    <message><source>Test Blue NKT Valve</source><translation>Tester la valve NKT bleue</translation></message>
    <message><source>Test Red NKT Valve</source><translation>Tester la valve NKT rouge</translation></message>
    <message><source>Test All NKT Valves</source><translation>Tester toutes les valves NKT</translation></message>
    <message><source>Activate the Selected Valve(s)</source><translation>Activer les valves choisies</translation></message>
    <message><source>Yellow NKT Valve</source><translation>valve NKT jaune</translation></message>
    <message><source>Blue NKT Valve</source><translation>valve NKT bleue</translation></message>
    <message><source>Red NKT Valve</source><translation>valve NKT rouge</translation></message>
    <message><source>Decreasing</source><translation>Baisse de pression :</translation></message>
    <message><source>Holding</source><translation>Maintien de pression :</translation></message>
    <message><source>Activating Warning Lamp ON and OFF.</source><translation>Allumage et extinction du voyant d'alerte.</translation></message>
    <!-- Sensor tests -->
    <message><source>Sensor Test</source><translation>Test des capteurs</translation></message>
    <message><source>Max RPM</source><translation>Tr/min maxi</translation></message>
    <message><source>Order</source><translation>Ordre</translation></message>
    <message><source>Start the Sensor Test</source><translation>Démarrer le test des capteurs</translation></message>
    <message><source>Stop the Sensor Test</source><translation>Arrêter le test des capteurs</translation></message>
    <message><source>NKT II Sensor Orientation Test</source><translation>Test d'orientation des capteurs NKT II</translation></message>
    <message><source>NKT II Sensor Orientation Test - 4S/2M Axle Control</source><translation>Test d'orientation des capteurs NKT II - régulation par essieu 4S/2M</translation></message>
    <message><source>NKT II Sensor Orientation Test For Lift Axle</source><translation>Test d'orientation des capteurs NKT II avec essieu relevable</translation></message>
    <message><source>Sensors Facing</source><translation>Côté des capteurs</translation></message>
    <message><source>Lift Axle Position</source><translation>Position de l'essieu relevable</translation></message>
    <message><source>Start Sensor Orientation Test</source><translation>Démarrer le test d'orientation des capteurs</translation></message>
    <message><source>Stop Sensor Orientation Test</source><translation>Arrêter le test d'orientation des capteurs</translation></message>
    <message><source>Warning Message: This test demands that the wheels be spun in a predetermined order </source><translation>Avertissement : pour ce test, les roues doivent être tournées dans un ordre donné </translation></message>
    <message><source>and that the ECU mounting orientation is entered by the operator.  </source><translation>et l'opérateur doit indiquer le sens de montage du calculateur.  </translation></message>
    <message><source>It is applicable to the following NKT2 configurations only:</source><translation>Il ne s'applique qu'aux configurations NKT2 suivantes :</translation></message>
    <message><source> -Sensor Orientation Test-</source><translation> -Test d'orientation des capteurs-</translation></message>
    <message><source> -Sensor Orientation Test 4S/2M Axle Control-</source><translation> -Test d'orientation des capteurs, régulation par essieu 4S/2M-</translation></message>
    <message><source> -Sensor Orientation Test - 4S/2M Axle Control-</source><translation> -Test d'orientation des capteurs, régulation par essieu 4S/2M-</translation></message>
    <message><source>Spin tire number 1 as shown on the diagram... </source><translation>Faites tourner la roue numéro 1 du schéma... </translation></message>
    <message><source>Now Spin Tire number 2 as shown on the diagram...</source><translation>Faites maintenant tourner la roue numéro 2 du schéma...</translation></message>
    <message><source>Now Spin Tire number 3 as shown on the diagram...</source><translation>Faites maintenant tourner la roue numéro 3 du schéma...</translation></message>
    <message><source>Now Spin Tire number 4 as shown on the diagram...</source><translation>Faites maintenant tourner la roue numéro 4 du schéma...</translation></message>
    <message><source>Waiting until all wheels stand. Please stop any wheel that still turns.</source><translation>En attente de l'arrêt de toutes les roues. Arrêtez toute roue qui tourne encore.</translation></message>
    <message><source>Two wheels began to turn at the same time. Click STOP and repeat the test, one wheel at a time.</source><translation>Deux roues ont commencé à tourner en même temps. Cliquez sur ARRÊTER et recommencez le test, une roue à la fois.</translation></message>
    <message><source>This ECU is not listed with this configuration. The test cannot confirm its sensor orientation.</source><translation>Ce calculateur ne figure pas dans la liste avec cette configuration. Le test ne peut pas confirmer l'orientation de ses capteurs.</translation></message>
    <message><source>Caution: This test is only used under special application.  Please see the installation guide regarding Axle Control Mode.  Continue?</source><translation>Attention : ce test ne sert qu'à des applications particulières.  Consultez le guide d'installation au sujet de la régulation par essieu.  Continuer ?</translation></message>
    <!-- Reports -->
    <message><source>Report Information</source><translation>Informations du rapport</translation></message>
    <message><source>Enter Report Information</source><translation>Saisissez les informations du rapport</translation></message>
    <message><source>Employee:</source><translation>Employé :</translation></message>
    <message><source>Plant Location:</source><translation>Usine :</translation></message>
    <message><source>OEM:</source><translation>Constructeur :</translation></message>
    <message><source>Select the path to store the file:</source><translation>Choisissez le dossier du fichier :</translation></message>
    <message><source>&amp;Browse...</source><translation>&amp;Parcourir...</translation></message>
    <message><source>Settings</source><translation>Réglages</translation></message>
    <message><source>Plant Location</source><translation>Usine</translation></message>
    <message><source>OEM</source><translation>Constructeur</translation></message>
    <message><source>Save current settings</source><translation>Enregistrer les réglages actuels</translation></message>
    <message><source>Plant Location and OEM have been saved</source><translation>L'usine et le constructeur ont été enregistrés</translation></message>
    <message><source>Plant Location and OEM could not be saved.</source><translation>L'usine et le constructeur n'ont pas pu être enregistrés.</translation></message>
    <message><source>File saved successfully.</source><translation>Le fichier a été enregistré.</translation></message>
    <message><source>An error occurred printing the faults</source><translation>Une erreur est survenue à l'impression des défauts</translation></message>
    <message><source>Time :</source><translation>Heure :</translation></message>
    <message><source>Time</source><translation>Heure</translation></message>
    <message><source>Employee Information</source><translation>Employé</translation></message>
    <message><source>ABS System Configuration</source><translation>Configuration du système ABS</translation></message>
    <message><source>Sensor Test Results</source><translation>Résultats du test des capteurs</translation></message>
    <message><source>    Sensor Orientation : </source><translation>    Orientation des capteurs : </translation></message>
    <message><source> Facing Rear</source><translation> vers l'arrière</translation></message>
    <message><source>Valve Tests Performed</source><translation>Tests de valves effectués</translation></message>
    <message><source>Status (Tested / Not Tested / NA)</source><translation>État (testée / non testée / N/D)</translation></message>
    <message><source>Tested</source><translation>Testée</translation></message>
    <message><source>Not Tested</source><translation>Non testée</translation></message>
    <message><source>Error During Test</source><translation>Erreur pendant le test</translation></message>
    <message><source>Error during Test</source><translation>Erreur pendant le test</translation></message>
    <!-- Notebook -->
    <message><source>Notebook Form</source><translation>Formulaire du carnet</translation></message>
    <message><source>O.E.M.</source><translation>Constructeur</translation></message>
    <message><source>Month/day/year</source><translation>Mois/jour/année</translation></message>
    <message><source>Fleet Trailer #</source><translation>N° de parc</translation></message>
    <message><source>Model</source><translation>Modèle</translation></message>
    <message><source>Axle Type</source><translation>Type d'essieu</translation></message>
    <message><source>Brake Type</source><translation>Type de frein</translation></message>
    <message><source>Suspension Type</source><translation>Type de suspension</translation></message>
    <message><source>Seal #</source><translation>N° de joint</translation></message>
    <message><source>Bearing #</source><translation>N° de roulement</translation></message>
    <message><source>Hub Model #</source><translation>N° de modèle de moyeu</translation></message>
    <message><source>Hub Model</source><translation>Modèle de moyeu</translation></message>
    <message><source>Inspector</source><translation>Contrôleur</translation></message>
    <message><source>Service Information:</source><translation>Informations d'entretien :</translation></message>
    <message><source>Read</source><translation>Lire</translation></message>
    <message><source>Write</source><translation>Écrire</translation></message>
    <message><source>Read the notebook from ECU memory</source><translation>Lire le carnet dans la mémoire du calculateur</translation></message>
    <message><source>Commit the notebook to ECU memory</source><translation>Écrire le carnet dans la mémoire du calculateur</translation></message>
    <message><source>Reading Notebook Data</source><translation>Lecture du carnet</translation></message>
    <message><source>Writing Notebook Data</source><translation>Écriture du carnet</translation></message>
    <message><source>Error reading the notebook size.</source><translation>Erreur de lecture de la taille du carnet.</translation></message>
    <message><source>Please try again.</source><translation>Veuillez réessayer.</translation></message>
    <message><source>Invalid Date</source><translation>Date incorrecte</translation></message>
    <message><source>The production date is invalid.</source><translation>La date de production est incorrecte.</translation></message>
    <message><source>Please enter a new date.</source><translation>Saisissez une autre date.</translation></message>
    <message><source>Overwrite?</source><translation>Remplacer ?</translation></message>
    <message><source>Previous notebook data will be lost.</source><translation>Les anciennes données du carnet seront perdues.</translation></message>
    <message><source>Overwrite existing notebook data?</source><translation>Remplacer les données du carnet ?</translation></message>
    <message><source>Data has not been saved! Do you still wish to exit the Notebook?</source><translation>Les données n'ont pas été enregistrées ! Voulez-vous quand même quitter le carnet ?</translation></message>
    <message><source>Error Writing</source><translation>Erreur d'écriture</translation></message>
    <message><source>The ECU notebook data contains invalid characters for this notebook form.</source><translation>Le carnet du calculateur contient des caractères que ce formulaire n'accepte pas.</translation></message>
    <message><source>Please re-enter the data and then select Write.</source><translation>Saisissez de nouveau les données, puis choisissez Écrire.</translation></message>
    <message><source>The notebook was not written completely. Please write it again.</source><translation>Le carnet n'a pas été écrit en entier. Écrivez-le de nouveau.</translation></message>
    <message><source>Halvane DURNO ABS Notebook Settings</source><translation>Données du carnet ABS Halvane DURNO</translation></message>
    <message><source>Notebook Settings</source><translation>Données du carnet</translation></message>
    <message><source>Successfully sent the Notebook Settings to the printer.</source><translation>Les données du carnet ont été envoyées à l'imprimante.</translation></message>
    <message><source>An error occurred printing the notebook.</source><translation>Une erreur est survenue à l'impression du carnet.</translation></message>
    <!-- Tires and service distance -->
    <message><source>Change Calibration</source><translation>Modifier l'étalonnage</translation></message>
    <message><source>Revs Per Mile:</source><translation>Tours par mille :</translation></message>
    <message><source>Number of Tone Ring Teeth:</source><translation>Nombre de dents de la roue dentée :</translation></message>
    <message><source>Front Axle:</source><translation>Essieu avant :</translation></message>
    <message><source>Rear Axle:</source><translation>Essieu arrière :</translation></message>
    <message><source>Revolutions per mile</source><translation>Tours par mille</translation></message>
    <message><source>Commit the Revs / Mile value</source><translation>Écrire les tours par mille</translation></message>
    <message><source>Invalid Entry</source><translation>Saisie incorrecte</translation></message>
    <message><source>Invalid entry</source><translation>Saisie incorrecte</translation></message>
    <message><source>You must enter a valid number</source><translation>Vous devez saisir un nombre valide</translation></message>
    <message><source>Only 4S/2M and 4S/3M applications may have different front and rear tire sizes. Ensure that tire sizes match.</source><translation>Seules les configurations 4S/2M et 4S/3M admettent des pneus de tailles différentes à l'avant et à l'arrière. Veillez à ce que les tailles soient égales.</translation></message>
    <message><source>Tire Sizes Must Match for Application</source><translation>Les tailles des pneus doivent être égales</translation></message>
    <message><source>The difference between the front and rear tire sizes is currently %0:s% and should be less than 6.5%.</source><translation>L'écart entre les pneus avant et arrière est de %0:s % et doit rester inférieur à 6.5 %.</translation></message>
    <message><source>Tire Size Difference Too Large</source><translation>Écart de taille des pneus trop grand</translation></message>
    <message><source>You must enter a number greater than or equal to 393 and less than or equal to 670.</source><translation>Vous devez saisir un nombre de 393 à 670.</translation></message>
    <message><source>Entry Out of Range</source><translation>Valeur hors limites</translation></message>
    <message><source>Unable to write the tire size.</source><translation>Impossible d'écrire la taille des pneus.</translation></message>
    <message><source>Change Service Odometer</source><translation>Modifier le compteur d'entretien</translation></message>
    <message><source>Current:</source><translation>Actuel :</translation></message>
    <message><source>Service:</source><translation>Entretien :</translation></message>
    <message><source>Units</source><translation>Unités</translation></message>
    <message><source>miles</source><translation>milles</translation></message>
    <message><source>Next service value</source><translation>Distance du prochain entretien</translation></message>
    <message><source>Display service value in miles</source><translation>Afficher la distance d'entretien en milles</translation></message>
    <message><source>Display service value in kilometers</source><translation>Afficher la distance d'entretien en kilomètres</translation></message>
    <message><source>Commit service value</source><translation>Écrire la distance d'entretien</translation></message>
    <message><source>Please enter a valid number.</source><translation>Saisissez un nombre valide.</translation></message>
    <message><source>Please enter a valid number greater than zero.</source><translation>Saisissez un nombre valide supérieur à zéro.</translation></message>
    <message><source>Please enter a valid number greater than zero and less than 429,496,730 km.</source><translation>Saisissez un nombre valide supérieur à zéro et inférieur à 429,496,730 km.</translation></message>
    <message><source>Please enter a valid number greater than zero and less than 266,933,952 miles.</source><translation>Saisissez un nombre valide supérieur à zéro et inférieur à 266,933,952 milles.</translation></message>
    <message><source>Unable to write the service distance.</source><translation>Impossible d'écrire la distance d'entretien.</translation></message>
    <message><source>This test was opened for another ECU. Please open it again.</source><translation>Ce test a été ouvert pour un autre calculateur. Veuillez l'ouvrir de nouveau.</translation></message>
    <message><source>Another ECU is connected now. Nothing was written, and its values are read anew.</source><translation>Un autre calculateur est maintenant connecté. Rien n'a été écrit, et ses valeurs sont relues.</translation></message>
    <!-- Configuration, lift axle and download -->
    <message><source>Reconfigure ECU</source><translation>Reconfigurer le calculateur</translation></message>
    <message><source>Reconfigure NKTII ECU</source><translation>Reconfigurer le calculateur NKTII</translation></message>
    <message><source>Change Configuration</source><translation>Modifier la configuration</translation></message>
    <message><source>Previous:</source><translation>Précédente :</translation></message>
    <message><source>Actual:</source><translation>Actuelle :</translation></message>
    <message><source>&amp;Accept</source><translation>&amp;Accepter</translation></message>
    <message><source>Reconfiguration failed</source><translation>Échec de la reconfiguration</translation></message>
    <message><source>Please clear other faults before reconfiguring.</source><translation>Effacez les autres défauts avant de reconfigurer.</translation></message>
    <message><source>Reconfiguration Unnecessary</source><translation>Reconfiguration inutile</translation></message>
    <message><source>Actual and previous configurations are the same.</source><translation>La configuration actuelle est la même que la précédente.</translation></message>
    <message><source>Success</source><translation>Réussite</translation></message>
    <message><source>The reconfiguration was successful.</source><translation>La reconfiguration a réussi.</translation></message>
    <message><source>Failed</source><translation>Échec</translation></message>
    <message><source>Unable to write the new configuration.</source><translation>Impossible d'écrire la nouvelle configuration.</translation></message>
    <message><source>Lift Axle Status</source><translation>État de l'essieu relevable</translation></message>
    <message><source>C&amp;hange</source><translation>&amp;Modifier</translation></message>
    <message><source>Trailer I/O Parameter Download</source><translation>Téléchargement des paramètres d'E/S de la remorque</translation></message>
    <message><source>File to Download:</source><translation>Fichier à télécharger :</translation></message>
    <message><source>Active Faults:</source><translation>Défauts actifs :</translation></message>
    <message><source>Download failed.</source><translation>Le téléchargement a échoué.</translation></message>
    <message><source>Parameters that the ECU has refused: %0:s. All others are written.</source><translation>Paramètres refusés par le calculateur : %0:s. Tous les autres sont écrits.</translation></message>
    <!-- Faults -->
    <message><source>Sensor BU1 air gap too large</source><translation>Capteur BU1 - entrefer trop grand</translation></message>
    <message><source>Sensor BU1 wheel speed diff.</source><translation>Capteur BU1 - écart de vitesse de roue</translation></message>
    <message><source>Sensor BU1 short circuit to 12V</source><translation>Capteur BU1 - court-circuit au 12 V</translation></message>
    <message><source>Sensor BU1 short circuit to ground</source><translation>Capteur BU1 - court-circuit à la masse</translation></message>
    <message><source>Sensor BU1 open circuit</source><translation>Capteur BU1 - circuit ouvert</translation></message>
    <message><source>Sensor BU1 open or short circuit</source><translation>Capteur BU1 - coupure ou court-circuit</translation></message>
    <message><source>Sensor BU1 tone wheel defect</source><translation>Capteur BU1 - roue dentée défectueuse</translation></message>
    <message><source>Sensor BU1 wheel slip failure</source><translation>Capteur BU1 - défaut de glissement</translation></message>
    <message><source>Sensor BU1 no speed</source><translation>Capteur BU1 - pas de vitesse</translation></message>
    <message><source>Sensor BU1 erratic speed signal</source><translation>Capteur BU1 - signal irrégulier</translation></message>
    <message><source>Sensor BU1 chattering</source><translation>Capteur BU1 - broutement</translation></message>
    <message><source>Sensor BU1 bad device or component</source><translation>Capteur BU1 - composant défectueux</translation></message>
    <message><source>Sensor BU1 wheel speed oscillating</source><translation>Capteur BU1 - vitesse oscillante</translation></message>
    <message><source>Sensor YE1 air gap too large</source><translation>Capteur YE1 - entrefer trop grand</translation></message>
    <message><source>Sensor YE1 wheel speed diff.</source><translation>Capteur YE1 - écart de vitesse de roue</translation></message>
    <message><source>Sensor YE1 short circuit to 12V</source><translation>Capteur YE1 - court-circuit au 12 V</translation></message>
    <message><source>Sensor YE1 short circuit to ground</source><translation>Capteur YE1 - court-circuit à la masse</translation></message>
    <message><source>Sensor YE1 open circuit</source><translation>Capteur YE1 - circuit ouvert</translation></message>
    <message><source>Sensor YE1 open or short circuit</source><translation>Capteur YE1 - coupure ou court-circuit</translation></message>
    <message><source>Sensor YE1 tone wheel defect</source><translation>Capteur YE1 - roue dentée défectueuse</translation></message>
    <message><source>Sensor YE1 wheel slip failure</source><translation>Capteur YE1 - défaut de glissement</translation></message>
    <message><source>Sensor YE1 no speed</source><translation>Capteur YE1 - pas de vitesse</translation></message>
    <message><source>Sensor YE1 erratic speed signal</source><translation>Capteur YE1 - signal irrégulier</translation></message>
    <message><source>Sensor YE1 chattering</source><translation>Capteur YE1 - broutement</translation></message>
    <message><source>Sensor YE1 bad device or component</source><translation>Capteur YE1 - composant défectueux</translation></message>
    <message><source>Sensor YE1 wheel speed oscillating</source><translation>Capteur YE1 - vitesse oscillante</translation></message>
    <message><source>Sensor BU2 air gap too large</source><translation>Capteur BU2 - entrefer trop grand</translation></message>
    <message><source>Sensor BU2 wheel speed diff.</source><translation>Capteur BU2 - écart de vitesse de roue</translation></message>
    <message><source>Sensor BU2 short circuit to 12V</source><translation>Capteur BU2 - court-circuit au 12 V</translation></message>
    <message><source>Sensor BU2 short circuit to ground</source><translation>Capteur BU2 - court-circuit à la masse</translation></message>
    <message><source>Sensor BU2 open circuit</source><translation>Capteur BU2 - circuit ouvert</translation></message>
    <message><source>Sensor BU2 open or short circuit</source><translation>Capteur BU2 - coupure ou court-circuit</translation></message>
    <message><source>Sensor BU2 tone wheel defect</source><translation>Capteur BU2 - roue dentée défectueuse</translation></message>
    <message><source>Sensor BU2 wheel slip failure</source><translation>Capteur BU2 - défaut de glissement</translation></message>
    <message><source>Sensor BU2 no speed</source><translation>Capteur BU2 - pas de vitesse</translation></message>
    <message><source>Sensor BU2 erratic speed signal</source><translation>Capteur BU2 - signal irrégulier</translation></message>
    <message><source>Sensor BU2 chattering</source><translation>Capteur BU2 - broutement</translation></message>
    <message><source>Sensor BU2 bad device or component</source><translation>Capteur BU2 - composant défectueux</translation></message>
    <message><source>Sensor BU2 wheel speed oscillating</source><translation>Capteur BU2 - vitesse oscillante</translation></message>
    <message><source>Sensor BU2 sensor not found</source><translation>Capteur BU2 - introuvable</translation></message>
    <message><source>Sensor YE2 air gap too large</source><translation>Capteur YE2 - entrefer trop grand</translation></message>
    <message><source>Sensor YE2 wheel speed diff.</source><translation>Capteur YE2 - écart de vitesse de roue</translation></message>
    <message><source>Sensor YE2 short circuit to 12V</source><translation>Capteur YE2 - court-circuit au 12 V</translation></message>
    <message><source>Sensor YE2 short circuit to ground</source><translation>Capteur YE2 - court-circuit à la masse</translation></message>
    <message><source>Sensor YE2 open circuit</source><translation>Capteur YE2 - circuit ouvert</translation></message>
    <message><source>Sensor YE2 open or short circuit</source><translation>Capteur YE2 - coupure ou court-circuit</translation></message>
    <message><source>Sensor YE2 tone wheel defect</source><translation>Capteur YE2 - roue dentée défectueuse</translation></message>
    <message><source>Sensor YE2 wheel slip failure</source><translation>Capteur YE2 - défaut de glissement</translation></message>
    <message><source>Sensor YE2 no speed</source><translation>Capteur YE2 - pas de vitesse</translation></message>
    <message><source>Sensor YE2 erratic speed signal</source><translation>Capteur YE2 - signal irrégulier</translation></message>
    <message><source>Sensor YE2 chattering</source><translation>Capteur YE2 - broutement</translation></message>
    <message><source>Sensor YE2 bad device or component</source><translation>Capteur YE2 - composant défectueux</translation></message>
    <message><source>Sensor YE2 wheel speed oscillating</source><translation>Capteur YE2 - vitesse oscillante</translation></message>
    <message><source>Sensor YE2 sensor not found</source><translation>Capteur YE2 - introuvable</translation></message>
    <message><source>Ext. modulator RED short to 12V detected</source><translation>Modulateur ext. ROUGE - court-circuit au 12 V</translation></message>
    <message><source>Ext. modulator RED short to ground detected</source><translation>Modulateur ext. ROUGE - court-circuit à la masse</translation></message>
    <message><source>Ext. modulator RED open circuit detected</source><translation>Modulateur ext. ROUGE - circuit ouvert</translation></message>
    <message><source>Ext. modulator RED circuit failure</source><translation>Modulateur ext. ROUGE - défaut de circuit</translation></message>
    <message><source>Ext. modulator RED not found</source><translation>Modulateur ext. ROUGE - introuvable</translation></message>
    <message><source>BLUE modulator - short to 12V detected</source><translation>Modulateur BLEU - court-circuit au 12 V</translation></message>
    <message><source>BLUE modulator - short to ground detected</source><translation>Modulateur BLEU - court-circuit à la masse</translation></message>
    <message><source>BLUE modulator - open circuit detected</source><translation>Modulateur BLEU - circuit ouvert</translation></message>
    <message><source>BLUE modulator - circuit failure</source><translation>Modulateur BLEU - défaut de circuit</translation></message>
    <message><source>ECU/Valve (Yellow) - short to 12V detected</source><translation>Calculateur/valve (jaune) - court-circuit au 12 V</translation></message>
    <message><source>ECU/Valve (Yellow) - short to Ground detected</source><translation>Calculateur/valve (jaune) - court-circuit à la masse</translation></message>
    <message><source>ECU/Valve (Yellow) - open circuit detected</source><translation>Calculateur/valve (jaune) - circuit ouvert</translation></message>
    <message><source>ECU/Valve (Yellow) - circuit failure</source><translation>Calculateur/valve (jaune) - défaut de circuit</translation></message>
    <message><source>Internal solenoid - short to 12V detected</source><translation>Solénoïde interne - court-circuit au 12 V</translation></message>
    <message><source>Internal solenoid - short to Ground detected</source><translation>Solénoïde interne - court-circuit à la masse</translation></message>
    <message><source>Internal solenoid - open circuit detected</source><translation>Solénoïde interne - circuit ouvert</translation></message>
    <message><source>GIO D1 - Short Circuit to Battery</source><translation>GIO D1 - court-circuit à la batterie</translation></message>
    <message><source>GIO D1 - Short Circuit to Ground</source><translation>GIO D1 - court-circuit à la masse</translation></message>
    <message><source>GIO D1 - Cable Break</source><translation>GIO D1 - câble coupé</translation></message>
    <message><source>GIO D2 - Short Circuit to Battery</source><translation>GIO D2 - court-circuit à la batterie</translation></message>
    <message><source>GIO D2 - Short Circuit to Ground</source><translation>GIO D2 - court-circuit à la masse</translation></message>
    <message><source>GIO D2 - Cable Break</source><translation>GIO D2 - câble coupé</translation></message>
    <message><source>GIO D3 - Short Circuit to Battery</source><translation>GIO D3 - court-circuit à la batterie</translation></message>
    <message><source>GIO D3 - Short Circuit to Ground</source><translation>GIO D3 - court-circuit à la masse</translation></message>
    <message><source>GIO D3 - Cable Break</source><translation>GIO D3 - câble coupé</translation></message>
    <message><source>GIO D4 - Short Circuit to Battery</source><translation>GIO D4 - court-circuit à la batterie</translation></message>
    <message><source>GIO D4 - Short Circuit to Ground</source><translation>GIO D4 - court-circuit à la masse</translation></message>
    <message><source>GIO D4 - Cable Break</source><translation>GIO D4 - câble coupé</translation></message>
    <message><source>GIO D5 - Short Circuit to Battery</source><translation>GIO D5 - court-circuit à la batterie</translation></message>
    <message><source>GIO D5 - Short Circuit to Ground</source><translation>GIO D5 - court-circuit à la masse</translation></message>
    <message><source>GIO D5 - Cable Break</source><translation>GIO D5 - câble coupé</translation></message>
    <message><source>GIO A1 - Short Circuit to Battery</source><translation>GIO A1 - court-circuit à la batterie</translation></message>
    <message><source>GIO A1 - Short Circuit to Ground</source><translation>GIO A1 - court-circuit à la masse</translation></message>
    <message><source>GIO A1 - Cable Break</source><translation>GIO A1 - câble coupé</translation></message>
    <message><source>GIO A2 - Short Circuit to Battery</source><translation>GIO A2 - court-circuit à la batterie</translation></message>
    <message><source>GIO A2 - Short Circuit to Ground</source><translation>GIO A2 - court-circuit à la masse</translation></message>
    <message><source>GIO A2 - Cable Break</source><translation>GIO A2 - câble coupé</translation></message>
    <message><source>GIO Channel 1 - Logic Failure</source><translation>Canal GIO 1 - défaut logique</translation></message>
    <message><source>GIO Channel 2 - Logic Failure</source><translation>Canal GIO 2 - défaut logique</translation></message>
    <message><source>GIO Channel 3 - Logic Failure</source><translation>Canal GIO 3 - défaut logique</translation></message>
    <message><source>GIO Channel 4 - Logic Failure</source><translation>Canal GIO 4 - défaut logique</translation></message>
    <message><source>GIO Channel 5 - Logic Failure</source><translation>Canal GIO 5 - défaut logique</translation></message>
    <message><source>GIO Channel 6 - Logic Failure</source><translation>Canal GIO 6 - défaut logique</translation></message>
    <message><source>GIO Channel 7 - Logic Failure</source><translation>Canal GIO 7 - défaut logique</translation></message>
    <message><source>GIO Channel 8 - Logic Failure</source><translation>Canal GIO 8 - défaut logique</translation></message>
    <message><source>Unexpected system configuration detected</source><translation>Configuration inattendue du système</translation></message>
    <message><source>Power supply overvoltage detected</source><translation>Surtension d'alimentation</translation></message>
    <message><source>Power supply low voltage detected</source><translation>Sous-tension d'alimentation</translation></message>
    <message><source>Power supply low current detected</source><translation>Courant d'alimentation trop faible</translation></message>
    <message><source>ECU Valve assembly - internal fault</source><translation>Bloc calculateur-valve - défaut interne</translation></message>
    <message><source>Electromagnetic Interference detected</source><translation>Perturbation électromagnétique</translation></message>
    <message><source>ECU/Valve assembly - internal fault detected</source><translation>Bloc calculateur/valve - défaut interne</translation></message>
    <message><source>GIO Sensor Power Supply - Value Out of Range</source><translation>Alimentation des capteurs GIO - hors limites</translation></message>
    <message><source>GIO Sensor Power Supply - Not On</source><translation>Alimentation des capteurs GIO - coupée</translation></message>
    <message><source>J2497 Broadcast Breakdown</source><translation>Interruption de l'émission J2497</translation></message>
    <message><source>J2497 Failure</source><translation>Défaut J2497</translation></message>
    <message><source>J1708 Failure</source><translation>Défaut J1708</translation></message>
    <message><source>ECU Power Supply Low Voltage</source><translation>Alimentation du calculateur - sous-tension</translation></message>
    <message><source>ECU Power Supply High Voltage</source><translation>Alimentation du calculateur - surtension</translation></message>
    <message><source>Intermittent Stop Light Power</source><translation>Alimentation intermittente par le feu stop</translation></message>
    <message><source>ECU Power Supply Internal Fault</source><translation>Alimentation du calculateur - défaut interne</translation></message>
    <message><source>Intermittent Contact to Power</source><translation>Faux contact de l'alimentation</translation></message>
    <message><source>ECU Power Supply Impedance Failure</source><translation>Alimentation du calculateur - défaut d'impédance</translation></message>
    <message><source>Unexpected system detected</source><translation>Système inattendu détecté</translation></message>
    <message><source>ECU Calibration Parameter Failure</source><translation>Étalonnage - paramètre erroné</translation></message>
    <message><source>ECU Calibration Memory Internal Fault</source><translation>Étalonnage - défaut interne de mémoire</translation></message>
    <message><source>ECU Calibration GIO D4/D5 Parm. Failure</source><translation>Étalonnage - paramètre GIO D4/D5 erroné</translation></message>
    <message><source>ECU Calibration EOL Test Invalid</source><translation>Étalonnage - test de fin de chaîne non valide</translation></message>
    <message><source>ECU Internal Fault</source><translation>Défaut interne du calculateur</translation></message>
    <!-- Repair instructions -->
    <message><source>Open or short circuit is detected. Check sensor wiring/connectors. Resistance of sensor should be 500-2000 ohms. Replace sensor if necessary.</source><translation>Circuit ouvert ou court-circuit. Vérifiez le câblage et les connecteurs du capteur. Sa résistance doit être de 500 à 2000 ohms. Remplacez le capteur si nécessaire.</translation></message>
    <message><source>Push sensor into holding block for zero gap to tooth wheel. Rotate corresponding wheel and verify at least 0.2 volts AC at sensor terminals.  Check tone ring for damaged teeth.</source><translation>Enfoncez le capteur dans son support jusqu'au contact de la roue dentée. Faites tourner la roue et vérifiez qu'il y a au moins 0.2 V alternatif aux bornes du capteur.  Vérifiez que la roue dentée n'a pas de dents abîmées.</translation></message>
    <message><source>Check for loose sensor connectors on ECU and extension cables. Be sure sensor has zero gap to tooth wheel. Check tone ring for damaged teeth.</source><translation>Vérifiez le serrage des connecteurs du capteur sur le calculateur et les rallonges. Le capteur doit toucher la roue dentée. Vérifiez que la roue dentée n'a pas de dents abîmées.</translation></message>
    <message><source>Check external valve cable for pinch/cut and check connectors.</source><translation>Vérifiez que le câble de la valve externe n'est ni pincé ni coupé, et contrôlez les connecteurs.</translation></message>
    <message><source>For Trevin ECU's, check external valve cable for pinch/cut and check connectors.  For Enhanced Trevin, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Calculateurs Trevin : vérifiez que le câble de la valve externe n'est ni pincé ni coupé, et contrôlez les connecteurs.  Enhanced Trevin : appelez l'assistance de Halvane DURNO pour obtenir une aide technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>9.5 to 14.0 volts DC required to proceed.  Be sure to use a filtered power supply or battery.  DO NOT USE A BATTERY CHARGER!</source><translation>Une tension de 9.5 à 14.0 V continus est nécessaire. Utilisez une alimentation filtrée ou une batterie. N'UTILISEZ PAS DE CHARGEUR DE BATTERIE !</translation></message>
    <message><source>9.5 to 14.0 volts DC required to proceed. Be sure to use a filtered power supply or battery. DO NOT USE A BATTERY CHARGER!</source><translation>Une tension de 9.5 à 14.0 V continus est nécessaire. Utilisez une alimentation filtrée ou une batterie. N'UTILISEZ PAS DE CHARGEUR DE BATTERIE !</translation></message>
    <message><source>Does power supply have an adequate current rating? Check that all power and ground connections are solid. 9.5 to 14.0 volts DC required at ECU.</source><translation>L'alimentation fournit-elle assez de courant ? Vérifiez que toutes les connexions d'alimentation et de masse sont bonnes. Le calculateur doit recevoir de 9.5 à 14.0 V continus.</translation></message>
    <message><source>Call Halvane DURNO for customer support and return authorization number.</source><translation>Appelez Halvane DURNO pour obtenir de l'aide et un numéro d'autorisation de retour.</translation></message>
    <message><source>GIO cable broken.  Call Halvane DURNO for customer support.</source><translation>Câble GIO coupé.  Appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>GIO logic failure.  Download the GIO parameter settings again and restart the ECU.  If fault persists, call Halvane DURNO for customer support.</source><translation>Défaut logique GIO.  Téléchargez de nouveau les paramètres GIO et redémarrez le calculateur.  Si le défaut persiste, appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>The GIO sensor power supply voltage is either too high or too low.  Call Halvane DURNO for customer support.</source><translation>La tension d'alimentation des capteurs GIO est trop haute ou trop basse.  Appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>The GIO sensor power supply is not on.  Call Halvane DURNO for customer support.</source><translation>L'alimentation des capteurs GIO est coupée.  Appelez l'assistance de Halvane DURNO.</translation></message>
    <message><source>Erase faults using menu option, power down, power up. If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim number.</source><translation>Effacez les défauts par le menu, coupez l'alimentation, puis rétablissez-la. Si le défaut revient, appelez l'assistance de Halvane DURNO pour obtenir une aide technique et un numéro d'autorisation de retour.</translation></message>
    <message><source>Date :</source><translation>Date :</translation></message>
    <message><source>Date</source><translation>Date</translation></message>
    <message><source>Page</source><translation>Page</translation></message>
    <message><source>Valve</source><translation>Valve</translation></message>
    <message><source>Mode</source><translation>Mode</translation></message>
</context>
</TS>
