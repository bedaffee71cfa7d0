<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="es" sourcelanguage="en">
<context>
    <name>suite</name>
    <message><source>File</source><translation>Archivo</translation></message>
    <message><source>Halvane DURNO Tesmark PC Diagnostics</source><translation>Diagnóstico por PC Halvane DURNO Tesmark</translation></message>
    <message><source>PC Diagnostic Tools for Windows</source><translation>Herramientas de diagnóstico por PC para Windows</translation></message>
    <message><source>About Halvane DURNO Tesmark PC Diagnostics</source><translation>Acerca de Diagnóstico por PC Halvane DURNO Tesmark</translation></message>
    <message><source>System Setup</source><translation>Configuración del sistema</translation></message>
    <message><source>Select ECU</source><translation>Elegir la ECU</translation></message>
    <message><source>COM Port</source><translation>Puerto COM</translation></message>
    <message><source>Enter Password:</source><translation>Introduzca la contraseña:</translation></message>
    <message><source>System Information</source><translation>Información del sistema</translation></message>
    <message><source>Update Application</source><translation>Actualizar la aplicación</translation></message>
    <message><source>Tractor ABS</source><translation>ABS tractor</translation></message>
    <message><source>Trailer ABS</source><translation>ABS remolque</translation></message>
    <message><source>Hydraulic ABS</source><translation>ABS hidráulico</translation></message>
    <message><source>Trailer QRV</source><translation>QRV remolque</translation></message>
    <message><source>Radar</source><translation>Radar</translation></message>
    <message><source>Exit the program</source><translation>Salir del programa</translation></message>
    <message><source>Tractor ABS Diagnostics</source><translation>Diagnóstico ABS tractor</translation></message>
    <message><source>Trailer ABS Diagnostics</source><translation>Diagnóstico ABS remolque</translation></message>
    <message><source>Hydraulic ABS Diagnostics</source><translation>Diagnóstico ABS hidráulico</translation></message>
    <message><source>Tractor KIV Diagnostics</source><translation>Diagnóstico KIV tractor</translation></message>
    <message><source>Trailer KIV Diagnostics</source><translation>Diagnóstico KIV remolque</translation></message>
    <message><source>Bus SOVA Diagnostics</source><translation>Diagnóstico SOVA autobús</translation></message>
    <message><source>Sentora Zeder Diagnostics</source><translation>Diagnóstico Sentora Zeder</translation></message>
    <message><source>SOVA CAN 2 Diagnostics</source><translation>Diagnóstico SOVA CAN 2</translation></message>
    <message><source>Adapter</source><translation>Adaptador</translation></message>
    <message><source>Choose the adapter first.</source><translation>Elija primero el adaptador.</translation></message>
    <message><source>not chosen</source><translation>sin elegir</translation></message>
    <message><source>Not installed</source><translation>No instalado</translation></message>
    <message><source>Any vehicle</source><translation>Todos los vehículos</translation></message>
    <message><source>Truck and tractor</source><translation>Camión y tractor</translation></message>
    <message><source>Bus</source><translation>Autobús</translation></message>
    <message><source>Anti-lock brakes, traction and stability control</source><translation>Frenos antibloqueo, tracción y estabilidad</translation></message>
    <message><source>Anti-lock brakes</source><translation>Frenos antibloqueo</translation></message>
    <message><source>Hydraulic power brake and anti-lock brakes</source><translation>Freno hidráulico asistido y antibloqueo</translation></message>
    <message><source>Electronic levelling</source><translation>Nivelación electrónica</translation></message>
    <message><source>Air suspension</source><translation>Suspensión neumática</translation></message>
    <message><source>Air suspension on CAN</source><translation>Suspensión neumática en CAN</translation></message>
    <message><source>Electronic brakes with roll stability</source><translation>Frenos electrónicos con control antivuelco</translation></message>
    <message><source>Collision safety sensor</source><translation>Sensor anticolisión</translation></message>
    <message><source>Lists the ECUs that answer on the data link</source><translation>Lista las ECU que responden</translation></message>
    <message><source>Cannot locate the Tractor executable.</source><translation>No se encuentra el archivo del programa Tractor.</translation></message>
    <message><source>Tractor ABS system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Tractor ABS no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Tractor ABS system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema Tractor ABS.</translation></message>
    <message><source>Cannot locate the Trailer executable.</source><translation>No se encuentra el archivo del programa Trailer.</translation></message>
    <message><source>Trailer NKT system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Trailer NKT no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Trailer NKT system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema Trailer NKT.</translation></message>
    <message><source>Cannot locate the ZORL executable.</source><translation>No se encuentra el archivo del programa ZORL.</translation></message>
    <message><source>Hydraulic ABS system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Hydraulic ABS no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Hydraulic ABS system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema Hydraulic ABS.</translation></message>
    <message><source>Cannot locate the Tractor KIV executable.</source><translation>No se encuentra el archivo del programa Tractor KIV.</translation></message>
    <message><source>Tractor KIV system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Tractor KIV no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the KIV system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema KIV.</translation></message>
    <message><source>Cannot locate the Trailer KIV executable.</source><translation>No se encuentra el archivo del programa Trailer KIV.</translation></message>
    <message><source>Trailer KIV system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Trailer KIV no está instalado en su computadora.</translation></message>
    <message><source>Cannot locate the Bus SOVA executable.</source><translation>No se encuentra el archivo del programa Bus SOVA.</translation></message>
    <message><source>Bus SOVA system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema Bus SOVA no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the SOVA system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema SOVA.</translation></message>
    <message><source>Cannot locate the NKT Plus executable.</source><translation>No se encuentra el archivo del programa NKT Plus.</translation></message>
    <message><source>NKT Plus system diagnostics is not currently installed on your computer.</source><translation>El diagnóstico del sistema NKT Plus no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the NKT Plus system diagnostics.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el diagnóstico del sistema NKT Plus.</translation></message>
    <message><source>Cannot locate the Zeder executable.</source><translation>No se encuentra el archivo del programa Zeder.</translation></message>
    <message><source>The Zeder application is not currently installed on your computer.</source><translation>El programa Zeder no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Zeder application.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el programa Zeder.</translation></message>
    <message><source>Cannot locate the SOVA CAN 2 executable.</source><translation>No se encuentra el archivo del programa SOVA CAN 2.</translation></message>
    <message><source>The SOVA CAN 2 application is not currently installed on your computer.</source><translation>El programa SOVA CAN 2 no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the SOVA CAN 2 application.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el programa SOVA CAN 2.</translation></message>
    <message><source>Cannot locate the Vandrel executable.</source><translation>No se encuentra el archivo del programa Vandrel.</translation></message>
    <message><source>The Vandrel application is not currently installed on your computer.</source><translation>El programa Vandrel no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Vandrel application.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el programa Vandrel.</translation></message>
    <message><source>Cannot locate the System Information executable.</source><translation>No se encuentra el archivo del programa System Information.</translation></message>
    <message><source>The System Information application is not currently installed on your computer.</source><translation>El programa System Information no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the System Information application.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el programa System Information.</translation></message>
    <message><source>Cannot locate the Update Application executable.</source><translation>No se encuentra el archivo del programa Update Application.</translation></message>
    <message><source>The Update Application is not currently installed on your computer.</source><translation>El programa de actualización no está instalado en su computadora.</translation></message>
    <message><source>You must re-run the installation program to obtain the Update Application.</source><translation>Vuelva a ejecutar el programa de instalación para obtener el programa de actualización.</translation></message>
    <message><source>You must be connected to the Internet in order for this application to run.</source><translation>Este programa necesita una conexión a Internet.</translation></message>
    <message><source>Updating the application files will close the Halvane DURNO PC Diagnostics Application.</source><translation>La actualización cierra el programa Diagnóstico por PC Halvane DURNO.</translation></message>
    <message><source>Ok to Close?</source><translation>¿Cerrar ahora?</translation></message>
    <message><source>Update Halvane DURNO Diagnostics Files</source><translation>Actualizar los archivos de diagnóstico Halvane DURNO</translation></message>
    <message><source>Press 'Copy Files' to copy the most recent Halvane DURNO Electronics Diagnostics help, maintenance manuals and program files to your machine.</source><translation>Pulse «Copiar archivos» para copiar a su computadora la ayuda, los manuales de mantenimiento y los programas de diagnóstico Halvane DURNO más recientes.</translation></message>
    <message><source>Copy Files</source><translation>Copiar archivos</translation></message>
    <message><source>Attempting To Connect</source><translation>Conectando</translation></message>
    <message><source>Successfully Connected.</source><translation>Conectado.</translation></message>
    <message><source>Retrieving File Information</source><translation>Leyendo la lista de archivos</translation></message>
    <message><source>Transferring </source><translation>Transfiriendo </translation></message>
    <message><source>Your files are up to date.</source><translation>Sus archivos están actualizados.</translation></message>
    <message><source>Local files are up to date.</source><translation>Los archivos locales están actualizados.</translation></message>
    <message><source>Files Transferred Successfully!</source><translation>¡Archivos transferidos!</translation></message>
    <message><source>The directory on the server is empty!</source><translation>¡La carpeta del servidor está vacía!</translation></message>
    <message><source>A problem occurred obtaining the file information on the remote server.</source><translation>No se pudo leer la lista de archivos del servidor.</translation></message>
    <message><source>Files that could not be updated: %0:s</source><translation>Archivos sin actualizar: %0:s</translation></message>
    <message><source>These files could not be updated:</source><translation>No se pudieron actualizar estos archivos:</translation></message>
    <message><source>To set the suite up, run %0:s and start the launcher again.</source><translation>Para configurar la suite, ejecute %0:s y vuelva a abrir el iniciador.</translation></message>
    <message><source>The settings in %0:s can't be read.</source><translation>No se pueden leer los ajustes de %0:s.</translation></message>
    <message><source>Check the rights to this file. If it is damaged, delete it: adapter and language must then be chosen again, and the passwords of Bus SOVA are removed with it.</source><translation>Compruebe los permisos de este archivo. Si está dañado, elimínelo: habrá que volver a elegir el adaptador y el idioma, y con él se borran las contraseñas de Bus SOVA.</translation></message>
    <message><source>The suite is not set up in %0:s.</source><translation>La suite no está configurada en %0:s.</translation></message>
    <message><source>The server offers no encryption. PlainFTP=1 in HAL_DUR.INI allows that; login and files can then be read and changed on their way.</source><translation>El servidor no ofrece cifrado. PlainFTP=1 en HAL_DUR.INI lo permite; las credenciales y los archivos pueden entonces leerse y modificarse por el camino.</translation></message>
    <message><source>The server could not prove its name. If it has a certificate of its own, name that file as Certificate in HAL_DUR.INI.</source><translation>El servidor no ha podido demostrar su identidad. Si tiene un certificado propio, indique ese archivo en Certificate de HAL_DUR.INI.</translation></message>
    <message><source>The server lists too many files, or its folders lead in a circle. Nothing was updated.</source><translation>El servidor lista demasiados archivos o sus carpetas forman un bucle. No se ha actualizado nada.</translation></message>
    <message><source>&amp;Trailer ABS</source><translation>ABS re&amp;molque</translation></message>
    <message><source>&amp;Password</source><translation>Co&amp;ntraseña</translation></message>
</context>
</TS>
