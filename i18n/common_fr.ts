<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>OK</source><translation>OK</translation></message>
    <message><source>Cancel</source><translation>Annuler</translation></message>
    <message><source>Close</source><translation>Fermer</translation></message>
    <message><source>Yes</source><translation>Oui</translation></message>
    <message><source>No</source><translation>Non</translation></message>
    <message><source>Help</source><translation>Aide</translation></message>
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
    <message><source>Nothing found</source><translation>Aucun résultat</translation></message>
    <message><source>Language</source><translation>Langue</translation></message>
    <message><source>Native</source><translation>Langue d'origine</translation></message>
    <message><source>French</source><translation>Français</translation></message>
    <message><source>English</source><translation>Anglais</translation></message>
    <message><source>Spanish</source><translation>Espagnol</translation></message>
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
    <message><source>Trailer</source><translation>Remorque</translation></message>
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
    <message><source>Status</source><translation>État</translation></message>
    <message><source>The FTP information contained within \HAL_DUR.INI is either invalid or missing.</source><translation>Les données FTP de \HAL_DUR.INI sont absentes ou incorrectes.</translation></message>
    <message><source>Toolbar</source><translation>Barre d'outils</translation></message>
    <message><source>&amp;Display</source><translation>A&amp;ffichage</translation></message>
    <message><source>Serial Number</source><translation>N° de série</translation></message>
    <message><source>None</source><translation>Aucun</translation></message>
    <message><source>&amp;Update</source><translation>&amp;Actualiser</translation></message>
    <message><source>Value</source><translation>Valeur</translation></message>
    <message><source>Engine</source><translation>Moteur</translation></message>
    <message><source>Type</source><translation>Type</translation></message>
    <message><source>Password</source><translation>Mot de passe</translation></message>
    <message><source>Tractor KIV</source><translation>KIV tracteur</translation></message>
    <message><source>Trailer KIV</source><translation>KIV remorque</translation></message>
    <message><source>Bus SOVA</source><translation>SOVA bus</translation></message>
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
