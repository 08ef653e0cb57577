/*
 * Fills a server cell with the server's name and the wording `LoginProxy` has for its online
 * state.
 */
#include "login/screens/servers/LoginCellRender.h"

void LoginCellRender::onInitView() {
    t("_N_label_fwqnametext1")->setFontName(gameFontName);
    for (const char* label : {"_N_label_fwqnametext1", "_N_label_fwqzttext1"}) {
        // The labels take no touches themselves, so they don't become the target of a tap.
        t(label)->touchable = false;
        t(label)->setText(" ");
    }
    ItemCell::onInitView();
}

void LoginCellRender::showItem(const ServerEntry& server) {
    setText("_N_label_fwqnametext1", server.name);
    setText("_N_label_fwqzttext1", LoginProxy::getInstance().getState(server.online_state));
}
