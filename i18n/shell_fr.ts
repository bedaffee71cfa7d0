<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>File</source><translation>Fichier</translation></message>
    <message><source>Halvane DURNO Tesmark PC Diagnostics</source><translation>Diagnostic PC Halvane DURNO Tesmark</translation></message>
    <message><source>PC Diagnostic Tools for Windows</source><translation>Outils de diagnostic PC pour Windows</translation></message>
    <message><source>About Halvane DURNO Tesmark PC Diagnostics</source><translation>À propos de Diagnostic PC Halvane DURNO Tesmark</translation></message>
    <message><source>System Setup</source><translation>Configuration du système</translation></message>
    <message><source>Select ECU</source><translation>Choisir le calculateur</translation></message>
    <message><source>COM Port</source><translation>Port COM</translation></message>
    <message><source>Enter Password:</source><translation>Entrez le mot de passe :</translation></message>
    <message><source>System Information</source><translation>Informations système</translation></message>
    <message><source>Update Application</source><translation>Mettre à jour l'application</translation></message>
    <message><source>Tractor ABS</source><translation>ABS tracteur</translation></message>
    <message><source>Trailer ABS</source><translation>ABS remorque</translation></message>
    <message><source>Hydraulic ABS</source><translation>ABS hydraulique</translation></message>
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
    <message><source>Update Halvane DURNO Diagnostics Files</source><translation>Mise à jour des fichiers de diagnostic Halvane DURNO</translation></message>
    <message><source>Press 'Copy Files' to copy the most recent Halvane DURNO Electronics Diagnostics help, maintenance manuals and program files to your machine.</source><translation>Appuyez sur « Copier les fichiers » pour copier sur votre ordinateur l'aide, les manuels d'entretien et les programmes de diagnostic Halvane DURNO les plus récents.</translation></message>
    <message><source>Copy Files</source><translation>Copier les fichiers</translation></message>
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
    <message><source>To set the suite up, run %0:s and start the launcher again.</source><translation>Pour configurer la suite, exécutez %0:s puis redémarrez le lanceur.</translation></message>
    <message><source>The settings in %0:s can't be read.</source><translation>Les réglages de %0:s ne peuvent pas être lus.</translation></message>
    <message><source>Check the rights to this file. If it is damaged, delete it: adapter and language must then be chosen again, and the passwords of Bus SOVA are removed with it.</source><translation>Vérifiez les droits d'accès à ce fichier. S'il est endommagé, supprimez-le : il faudra alors choisir de nouveau l'adaptateur et la langue, et les mots de passe de Bus SOVA sont supprimés avec lui.</translation></message>
    <message><source>The suite is not set up in %0:s.</source><translation>La suite n'est pas configurée dans %0:s.</translation></message>
    <message><source>The server offers no encryption. PlainFTP=1 in HAL_DUR.INI allows that; login and files can then be read and changed on their way.</source><translation>Le serveur ne propose pas de chiffrement. PlainFTP=1 dans HAL_DUR.INI l'autorise ; les identifiants et les fichiers peuvent alors être lus et modifiés en route.</translation></message>
    <message><source>The server could not prove its name. If it has a certificate of its own, name that file as Certificate in HAL_DUR.INI.</source><translation>Le serveur n'a pas pu prouver son identité. S'il a son propre certificat, indiquez ce fichier sous Certificate dans HAL_DUR.INI.</translation></message>
    <message><source>The server lists too many files, or its folders lead in a circle. Nothing was updated.</source><translation>Le serveur liste trop de fichiers, ou ses dossiers forment une boucle. Rien n'a été mis à jour.</translation></message>
    <message><source>&amp;Trailer ABS</source><translation>ABS re&amp;morque</translation></message>
</context>
</TS>
