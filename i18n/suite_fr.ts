<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<!-- Texts are found by their English form; those without an entry stay English. -->
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>OK</source><translation>OK</translation></message>
    <message><source>Cancel</source><translation>Annuler</translation></message>
    <message><source>Close</source><translation>Fermer</translation></message>
    <message><source>Yes</source><translation>Oui</translation></message>
    <message><source>No</source><translation>Non</translation></message>
    <message><source>Help</source><translation>Aide</translation></message>
    <message><source>File</source><translation>Fichier</translation></message>
    <message><source>Open</source><translation>Ouvrir</translation></message>
    <message><source>Save</source><translation>Enregistrer</translation></message>
    <message><source>Save As</source><translation>Enregistrer sous</translation></message>
    <message><source>Select</source><translation>Choisir</translation></message>
    <message><source>Print</source><translation>Imprimer</translation></message>
    <message><source>Exit</source><translation>Quitter</translation></message>
    <message><source>About</source><translation>À propos</translation></message>
    <message><source>Details</source><translation>Détails</translation></message>
    <message><source>Contents</source><translation>Sommaire</translation></message>
    <message><source>Search</source><translation>Rechercher</translation></message>
    <message><source>Language</source><translation>Langue</translation></message>
    <message><source>Native</source><translation>Langue d'origine</translation></message>
    <message><source>French</source><translation>Français</translation></message>
    <message><source>English</source><translation>Anglais</translation></message>
    <message><source>Spanish</source><translation>Espagnol</translation></message>
    <message><source>Stop</source><translation>Arrêter</translation></message>
    <message><source>Start</source><translation>Démarrer</translation></message>
    <message><source>Warning</source><translation>Avertissement</translation></message>
    <message><source>Error</source><translation>Erreur</translation></message>
    <message><source>Information</source><translation>Information</translation></message>
    <message><source>Confirm</source><translation>Confirmation</translation></message>
    <message><source>Folder:</source><translation>Dossier :</translation></message>
    <message><source>File name:</source><translation>Nom du fichier :</translation></message>
    <message><source>Type:</source><translation>Type :</translation></message>
    <message><source>Text (*.txt)</source><translation>Texte (*.txt)</translation></message>
    <message><source>All Files (*.*)</source><translation>Tous les fichiers (*.*)</translation></message>
    <message><source>Version</source><translation>Version</translation></message>
    <message><source>N/A</source><translation>N/D</translation></message>
    <message><source>%0:s already exists. Do you want to replace it?</source><translation>%0:s existe déjà. Voulez-vous le remplacer ?</translation></message>
    <message><source>There is no printer. The report was saved as
%0:s</source><translation>Aucune imprimante n'est installée. Le rapport a été enregistré sous
%0:s</translation></message>
    <message><source>Halvane DURNO PC Diagnostics</source><translation>Diagnostic PC Halvane DURNO</translation></message>
    <message><source>The adapter's driver could not be loaded. Choose the adapter in the device settings of the start program.</source><translation>Le pilote de l'adaptateur n'a pas pu être chargé. Choisissez l'adaptateur dans les réglages du programme de départ.</translation></message>
    <message><source>Communications are not working, unable to connect to the data bus.</source><translation>La communication ne fonctionne pas, impossible de se connecter au bus de données.</translation></message>
    <message><source>RP1210A Error</source><translation>Erreur RP1210A</translation></message>
    <message><source>Number: </source><translation>Numéro : </translation></message>
    <message><source>Description: </source><translation>Description : </translation></message>
    <message><source>The file %0:s is missing.</source><translation>Le fichier %0:s est introuvable.</translation></message>
    <message><source>No viewer could open the file %0:s.</source><translation>Aucun programme n'a pu ouvrir le fichier %0:s.</translation></message>
    <message><source>Help!</source><translation>Aide</translation></message>
    <message><source>Please check cables and device!</source><translation>Veuillez vérifier les câbles et l'appareil !</translation></message>
    <message><source>Warning: This program is protected by copyright. It may not be copied or passed on without permission.</source><translation>Avertissement : Ce programme est protégé par le droit d'auteur. Il ne peut être copié ni transmis sans autorisation.</translation></message>
    <message><source>Halvane DURNO Tesmark PC Diagnostics</source><translation>Diagnostic PC Halvane DURNO Tesmark</translation></message>
    <message><source>PC Diagnostic Tools for Windows</source><translation>Outils de diagnostic PC pour Windows</translation></message>
    <message><source>About Halvane DURNO Tesmark PC Diagnostics</source><translation>À propos de Diagnostic PC Halvane DURNO Tesmark</translation></message>
    <message><source>System Setup</source><translation>Configuration du système</translation></message>
    <message><source>Select ECU</source><translation>Choisir le calculateur</translation></message>
    <message><source>COM Port</source><translation>Port COM</translation></message>
    <message><source>Password</source><translation>Mot de passe</translation></message>
    <message><source>Enter Password:</source><translation>Entrez le mot de passe :</translation></message>
    <message><source>Search For Help On...</source><translation>Rechercher dans l'aide...</translation></message>
    <message><source>System Information</source><translation>Informations système</translation></message>
    <message><source>Update Application</source><translation>Mettre à jour l'application</translation></message>
    <message><source>Tractor ABS</source><translation>ABS tracteur</translation></message>
    <message><source>Trailer ABS</source><translation>ABS remorque</translation></message>
    <message><source>Hydraulic ABS</source><translation>ABS hydraulique</translation></message>
    <message><source>Tractor KIV</source><translation>KIV tracteur</translation></message>
    <message><source>Trailer KIV</source><translation>KIV remorque</translation></message>
    <message><source>Bus SOVA</source><translation>SOVA bus</translation></message>
    <message><source>Trailer QRV</source><translation>QRV remorque</translation></message>
    <message><source>Radar</source><translation>Radar</translation></message>
    <message><source>Exit the program</source><translation>Quitter le programme</translation></message>
    <message><source>Tractor ABS Diagnostics</source><translation>Diagnostic ABS tracteur</translation></message>
    <message><source>Trailer ABS Diagnostics</source><translation>Diagnostic ABS remorque</translation></message>
    <message><source>Hydraulic ABS Diagnostics</source><translation>Diagnostic ABS hydraulique</translation></message>
    <message><source>Tractor KIV Diagnostics</source><translation>Diagnostic KIV tracteur</translation></message>
    <message><source>Trailer KIV Diagnostics</source><translation>Diagnostic KIV remorque</translation></message>
    <message><source>Bus SOVA Diagnostics</source><translation>Diagnostic SOVA bus</translation></message>
    <message><source>Sentora Zeder Diagnostics</source><translation>Diagnostic Sentora Zeder</translation></message>
    <message><source>SOVA CAN 2 Diagnostics</source><translation>Diagnostic SOVA CAN 2</translation></message>
    <message><source>Adapter</source><translation>Adaptateur</translation></message>
    <message><source>Choose the adapter first.</source><translation>Choisissez d'abord l'adaptateur.</translation></message>
    <message><source>not chosen</source><translation>non choisi</translation></message>
    <message><source>Not installed</source><translation>Non installé</translation></message>
    <message><source>Any vehicle</source><translation>Tous les véhicules</translation></message>
    <message><source>Truck and tractor</source><translation>Camion et tracteur</translation></message>
    <message><source>Trailer</source><translation>Remorque</translation></message>
    <message><source>Bus</source><translation>Autobus</translation></message>
    <message><source>Anti-lock brakes, traction and stability control</source><translation>Freinage antiblocage, traction et stabilité</translation></message>
    <message><source>Anti-lock brakes</source><translation>Freinage antiblocage</translation></message>
    <message><source>Hydraulic power brake and anti-lock brakes</source><translation>Freinage hydraulique assisté et antiblocage</translation></message>
    <message><source>Electronic levelling</source><translation>Correction d'assiette électronique</translation></message>
    <message><source>Air suspension</source><translation>Suspension pneumatique</translation></message>
    <message><source>Air suspension on CAN</source><translation>Suspension pneumatique sur CAN</translation></message>
    <message><source>Electronic brakes with roll stability</source><translation>Freinage électronique et antirenversement</translation></message>
    <message><source>Collision safety sensor</source><translation>Capteur anticollision</translation></message>
    <message><source>Lists the ECUs that answer on the data link</source><translation>Liste les calculateurs qui répondent</translation></message>
    <message><source>Cannot locate the Tractor executable.</source><translation>Le fichier du programme Tractor est introuvable.</translation></message>
    <message><source>Tractor ABS system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Tractor ABS n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Tractor ABS system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système Tractor ABS.</translation></message>
    <message><source>Cannot locate the Trailer executable.</source><translation>Le fichier du programme Trailer est introuvable.</translation></message>
    <message><source>Trailer NKT system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Trailer NKT n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Trailer NKT system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système Trailer NKT.</translation></message>
    <message><source>Cannot locate the ZORL executable.</source><translation>Le fichier du programme ZORL est introuvable.</translation></message>
    <message><source>Hydraulic ABS system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Hydraulic ABS n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Hydraulic ABS system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système Hydraulic ABS.</translation></message>
    <message><source>Cannot locate the Tractor KIV executable.</source><translation>Le fichier du programme Tractor KIV est introuvable.</translation></message>
    <message><source>Tractor KIV system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Tractor KIV n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the KIV system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système KIV.</translation></message>
    <message><source>Cannot locate the Trailer KIV executable.</source><translation>Le fichier du programme Trailer KIV est introuvable.</translation></message>
    <message><source>Trailer KIV system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Trailer KIV n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>Cannot locate the Bus SOVA executable.</source><translation>Le fichier du programme Bus SOVA est introuvable.</translation></message>
    <message><source>Bus SOVA system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système Bus SOVA n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the SOVA system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système SOVA.</translation></message>
    <message><source>Cannot locate the NKT Plus executable.</source><translation>Le fichier du programme NKT Plus est introuvable.</translation></message>
    <message><source>NKT Plus system diagnostics is not currently installed on your computer.</source><translation>Le diagnostic du système NKT Plus n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the NKT Plus system diagnostics.</source><translation>Relancez le programme d'installation pour obtenir le diagnostic du système NKT Plus.</translation></message>
    <message><source>Cannot locate the Zeder executable.</source><translation>Le fichier du programme Zeder est introuvable.</translation></message>
    <message><source>The Zeder application is not currently installed on your computer.</source><translation>Le programme Zeder n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Zeder application.</source><translation>Relancez le programme d'installation pour obtenir le programme Zeder.</translation></message>
    <message><source>Cannot locate the SOVA CAN 2 executable.</source><translation>Le fichier du programme SOVA CAN 2 est introuvable.</translation></message>
    <message><source>The SOVA CAN 2 application is not currently installed on your computer.</source><translation>Le programme SOVA CAN 2 n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the SOVA CAN 2 application.</source><translation>Relancez le programme d'installation pour obtenir le programme SOVA CAN 2.</translation></message>
    <message><source>Cannot locate the Vandrel executable.</source><translation>Le fichier du programme Vandrel est introuvable.</translation></message>
    <message><source>The Vandrel application is not currently installed on your computer.</source><translation>Le programme Vandrel n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Vandrel application.</source><translation>Relancez le programme d'installation pour obtenir le programme Vandrel.</translation></message>
    <message><source>Cannot locate the System Information executable.</source><translation>Le fichier du programme System Information est introuvable.</translation></message>
    <message><source>The System Information application is not currently installed on your computer.</source><translation>Le programme System Information n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the System Information application.</source><translation>Relancez le programme d'installation pour obtenir le programme System Information.</translation></message>
    <message><source>Cannot locate the Update Application executable.</source><translation>Le fichier du programme Update Application est introuvable.</translation></message>
    <message><source>The Update Application is not currently installed on your computer.</source><translation>Le programme de mise à jour n'est pas installé sur votre ordinateur.</translation></message>
    <message><source>You must re-run the installation program to obtain the Update Application.</source><translation>Relancez le programme d'installation pour obtenir le programme de mise à jour.</translation></message>
    <message><source>You must be connected to the Internet in order for this application to run.</source><translation>Ce programme a besoin d'une connexion à Internet.</translation></message>
    <message><source>Updating the application files will close the Halvane DURNO PC Diagnostics Application.</source><translation>La mise à jour ferme le programme Diagnostic PC Halvane DURNO.</translation></message>
    <message><source>Ok to Close?</source><translation>Fermer maintenant ?</translation></message>
    <message><source>Could not locate the Halvane DURNO Main executable.</source><translation>Le programme principal Halvane DURNO est introuvable.</translation></message>
    <message><source>Device Settings</source><translation>Réglages de l'adaptateur</translation></message>
    <message><source>Current Settings:</source><translation>Réglages actuels :</translation></message>
    <message><source>Vendor:</source><translation>Fabricant :</translation></message>
    <message><source>Protocol:</source><translation>Protocole :</translation></message>
    <message><source>Device:</source><translation>Appareil :</translation></message>
    <message><source>Device Settings Error</source><translation>Erreur des réglages de l'adaptateur</translation></message>
    <message><source>Verify that the program was installed correctly.</source><translation>Vérifiez que le programme est installé correctement.</translation></message>
    <message><source>Unable to read the COM port settings.</source><translation>Impossible de lire les réglages du port COM.</translation></message>
    <message><source>The device settings could not be saved.</source><translation>Les réglages de l'adaptateur n'ont pas pu être enregistrés.</translation></message>
    <message><source>Unidentified Vendor</source><translation>Fabricant inconnu</translation></message>
    <message><source>Update Halvane DURNO Diagnostics Files</source><translation>Mise à jour des fichiers de diagnostic Halvane DURNO</translation></message>
    <message><source>Press 'Copy Files' to copy the most recent Halvane DURNO Electronics Diagnostics help, maintenance manuals and program files to your machine.</source><translation>Appuyez sur « Copier les fichiers » pour copier sur votre ordinateur l'aide, les manuels d'entretien et les programmes de diagnostic Halvane DURNO les plus récents.</translation></message>
    <message><source>Copy Files</source><translation>Copier les fichiers</translation></message>
    <message><source>Status</source><translation>État</translation></message>
    <message><source>The FTP information contained within \HAL_DUR.INI is either invalid or missing.</source><translation>Les données FTP de \HAL_DUR.INI sont absentes ou incorrectes.</translation></message>
    <message><source>Attempting To Connect</source><translation>Connexion en cours</translation></message>
    <message><source>Successfully Connected.</source><translation>Connecté.</translation></message>
    <message><source>Retrieving File Information</source><translation>Lecture de la liste des fichiers</translation></message>
    <message><source>Transferring </source><translation>Transfert de </translation></message>
    <message><source>Your files are up to date.</source><translation>Vos fichiers sont à jour.</translation></message>
    <message><source>Local files are up to date.</source><translation>Les fichiers locaux sont à jour.</translation></message>
    <message><source>Files Transferred Successfully!</source><translation>Fichiers transférés !</translation></message>
    <message><source>The directory on the server is empty!</source><translation>Le dossier du serveur est vide !</translation></message>
    <message><source>A problem occurred obtaining the file information on the remote server.</source><translation>La liste des fichiers du serveur n'a pas pu être lue.</translation></message>
    <message><source>Files that could not be updated: %0:s</source><translation>Fichiers non mis à jour : %0:s</translation></message>
    <message><source>These files could not be updated:</source><translation>Ces fichiers n'ont pas pu être mis à jour :</translation></message>
</context>
<context>
    <name>QFileSystemModel</name>
    <message><source>Name</source><translation>Nom</translation></message>
    <message><source>Size</source><translation>Taille</translation></message>
    <message><source>Type</source><comment>All other platforms</comment><translation>Type</translation></message>
    <message><source>Date Modified</source><translation>Modifié le</translation></message>
    <message><source>Computer</source><translation>Ordinateur</translation></message>
</context>
<context>
    <name>QFileDialog</name>
    <message><source>Directories</source><translation>Dossiers</translation></message>
    <message><source>Back</source><translation>Précédent</translation></message>
    <message><source>Forward</source><translation>Suivant</translation></message>
    <message><source>Parent Directory</source><translation>Dossier parent</translation></message>
    <message><source>Create New Folder</source><translation>Nouveau dossier</translation></message>
    <message><source>List View</source><translation>Liste</translation></message>
    <message><source>Detail View</source><translation>Détails</translation></message>
</context>
</TS>
