// What a player asks the server for on a page, only to look at it. An answer that finds him on another page opens
// nothing there. Whoever sends the question holds one:
//
//     void look(int id) { question.ask(); _Socket.sendMessage(1540, Int32(id)); }
//     void onAnswer(const SCMD1540& answer) { if (!question.isTooLate()) show(answer); }
#pragma once

#include "pages/MainContent.h"

#include <optional>

class PageQuestion {
public:
    void ask() { askedOn = pageOnShow(); }
    bool isTooLate() const { return askedOn && *askedOn != pageOnShow(); }

private:
    static int pageOnShow() {
        const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
        return page ? page->key : 0;
    }

    std::optional<int> askedOn;
};
