<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>OK</source><translation>Aceptar</translation></message>
    <message><source>Cancel</source><translation>Cancelar</translation></message>
    <message><source>Close</source><translation>Cerrar</translation></message>
    <message><source>Yes</source><translation>Sí</translation></message>
    <message><source>No</source><translation>No</translation></message>
    <message><source>Help</source><translation>Ayuda</translation></message>
    <message><source>Open</source><translation>Abrir</translation></message>
    <message><source>Save</source><translation>Guardar</translation></message>
    <message><source>Save As</source><translation>Guardar como</translation></message>
    <message><source>Select</source><translation>Elegir</translation></message>
    <message><source>Print</source><translation>Imprimir</translation></message>
    <message><source>Exit</source><translation>Salir</translation></message>
    <message><source>About</source><translation>Acerca de</translation></message>
    <message><source>Details</source><translation>Detalles</translation></message>
    <message><source>Contents</source><translation>Contenido</translation></message>
    <message><source>Search</source><translation>Buscar</translation></message>
    <message><source>Nothing found</source><translation>Sin resultados</translation></message>
    <message><source>Language</source><translation>Idioma</translation></message>
    <message><source>Native</source><translation>Idioma original</translation></message>
    <message><source>French</source><translation>Francés</translation></message>
    <message><source>English</source><translation>Inglés</translation></message>
    <message><source>Spanish</source><translation>Español</translation></message>
    <message><source>Warning</source><translation>Advertencia</translation></message>
    <message><source>Error</source><translation>Error</translation></message>
    <message><source>Information</source><translation>Información</translation></message>
    <message><source>Confirm</source><translation>Confirmar</translation></message>
    <message><source>Folder:</source><translation>Carpeta:</translation></message>
    <message><source>File name:</source><translation>Nombre de archivo:</translation></message>
    <message><source>Type:</source><translation>Tipo:</translation></message>
    <message><source>Text (*.txt)</source><translation>Texto (*.txt)</translation></message>
    <message><source>All Files (*.*)</source><translation>Todos los archivos (*.*)</translation></message>
    <message><source>Version</source><translation>Versión</translation></message>
    <message><source>N/A</source><translation>N/D</translation></message>
    <message><source>%0:s already exists. Do you want to replace it?</source><translation>%0:s ya existe. ¿Desea reemplazarlo?</translation></message>
    <message><source>There is no printer. The report was saved as
%0:s</source><translation>No hay ninguna impresora. El informe se guardó como
%0:s</translation></message>
    <message><source>Halvane DURNO PC Diagnostics</source><translation>Diagnóstico PC Halvane DURNO</translation></message>
    <message><source>The adapter's driver could not be loaded. Choose the adapter in the device settings of the start program.</source><translation>No se pudo cargar el controlador del adaptador. Elija el adaptador en los ajustes del programa de inicio.</translation></message>
    <message><source>Communications are not working, unable to connect to the data bus.</source><translation>La comunicación no funciona, no es posible conectarse al bus de datos.</translation></message>
    <message><source>RP1210A Error</source><translation>Error RP1210A</translation></message>
    <message><source>Number: </source><translation>Número: </translation></message>
    <message><source>Description: </source><translation>Descripción: </translation></message>
    <message><source>The file %0:s is missing.</source><translation>Falta el archivo %0:s.</translation></message>
    <message><source>No viewer could open the file %0:s.</source><translation>Ningún programa pudo abrir el archivo %0:s.</translation></message>
    <message><source>Help!</source><translation>Ayuda</translation></message>
    <message><source>Please check cables and device!</source><translation>¡Compruebe los cables y el dispositivo!</translation></message>
    <message><source>Warning: This program is protected by copyright. It may not be copied or passed on without permission.</source><translation>Advertencia: Este programa está protegido por derechos de autor. No se puede copiar ni ceder sin permiso.</translation></message>
    <message><source>Trailer</source><translation>Remolque</translation></message>
    <message><source>Could not locate the Halvane DURNO Main executable.</source><translation>No se encuentra el programa principal Halvane DURNO.</translation></message>
    <message><source>Device Settings</source><translation>Ajustes del dispositivo</translation></message>
    <message><source>Current Settings:</source><translation>Ajustes actuales:</translation></message>
    <message><source>Vendor:</source><translation>Fabricante:</translation></message>
    <message><source>Protocol:</source><translation>Protocolo:</translation></message>
    <message><source>Device:</source><translation>Dispositivo:</translation></message>
    <message><source>Device Settings Error</source><translation>Error de los ajustes del dispositivo</translation></message>
    <message><source>Verify that the program was installed correctly.</source><translation>Compruebe que el programa esté bien instalado.</translation></message>
    <message><source>Unable to read the COM port settings.</source><translation>No se pueden leer los ajustes del puerto COM.</translation></message>
    <message><source>The device settings could not be saved.</source><translation>No se pudieron guardar los ajustes del dispositivo.</translation></message>
    <message><source>Unidentified Vendor</source><translation>Fabricante desconocido</translation></message>
    <message><source>Status</source><translation>Estado</translation></message>
    <message><source>The FTP information contained within \HAL_DUR.INI is either invalid or missing.</source><translation>Los datos FTP de \HAL_DUR.INI faltan o no son válidos.</translation></message>
    <message><source>Toolbar</source><translation>Barra de herramientas</translation></message>
    <message><source>&amp;Display</source><translation>&amp;Ver</translation></message>
    <message><source>Serial Number</source><translation>N.º de serie</translation></message>
    <message><source>None</source><translation>Ninguna</translation></message>
    <message><source>&amp;Update</source><translation>&amp;Actualizar</translation></message>
    <message><source>Description</source><translation>Descripción</translation></message>
    <message><source>Value</source><translation>Valor</translation></message>
    <message><source>Engine</source><translation>Motor</translation></message>
    <message><source>Password</source><translation>Contraseña</translation></message>
    <message><source>Tractor KIV</source><translation>KIV tractor</translation></message>
    <message><source>Trailer KIV</source><translation>KIV remolque</translation></message>
    <message><source>Bus SOVA</source><translation>SOVA autobús</translation></message>
</context>
<context>
    <name>QFileSystemModel</name>
    <message><source>Name</source><translation>Nombre</translation></message>
    <message><source>Size</source><translation>Tamaño</translation></message>
    <message><source>Type</source><comment>All other platforms</comment><translation>Tipo</translation></message>
    <message><source>Date Modified</source><translation>Modificado</translation></message>
    <message><source>Computer</source><translation>Equipo</translation></message>
</context>
<context>
    <name>QFileDialog</name>
    <message><source>Directories</source><translation>Carpetas</translation></message>
    <message><source>Back</source><translation>Atrás</translation></message>
    <message><source>Forward</source><translation>Adelante</translation></message>
    <message><source>Parent Directory</source><translation>Carpeta superior</translation></message>
    <message><source>Create New Folder</source><translation>Nueva carpeta</translation></message>
    <message><source>List View</source><translation>Lista</translation></message>
    <message><source>Detail View</source><translation>Detalles</translation></message>
</context>
</TS>
