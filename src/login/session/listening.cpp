/*
 * Routes one flag to the shared socket's add or remove call, for commands as well as for socket
 * events.
 */
#include "login/session/listening.h"

void setCommandListener(bool on, int cmd, const CommandHandler& handler) {
    CustomSocket& socket = CustomSocket::getInstance();
    // Removed even when adding, so repeated calls with true leave a single entry.
    socket.removeCmdListener(cmd, handler);
    if (on)
        socket.addCmdListener(cmd, handler);
}

void setSocketListener(bool on, std::string_view event, const EventHandler& handler) {
    CustomSocket& socket = CustomSocket::getInstance();
    if (on)
        socket.addEventListener(event, handler);
    else
        socket.removeEventListener(event, handler);
}
