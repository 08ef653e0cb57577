// The world chat's link to the server; it shows the page. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class ChatWorldView;

class ChatWorldCtrl : public Controller<ChatWorldCtrl> {
public:
    ChatWorldCtrl();

    void req_chats() { send(4400); }
    void open_world_chat(bool isOpen) { send(4403, Int8(isOpen ? 1 : 0)); } // whether the page is shown

    // On the desktop, "ow:TYPE KEY" is not sent but opens that content page on that tab.
    void send_chat(const std::string& content);

private:
    PageSlot<ChatWorldView> page;
};
