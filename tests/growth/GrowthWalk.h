// The base of the walks through the growth screens and the hero bag.
#pragma once

#include "Walk.h"
#include "core/tables/LanguageConfig.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

class GrowthWalk : public Walk {
protected:
    static ContentView& page() { return *MainContent::getInstance().currentPanel(); }

    void goTo(int key) {
        ShowContentEvent::sendForKey(key);
        await("the page", [&] { return page().key == key; });
        pass(300);
    }

    // Waits for it, and closes it.
    std::string takeTip() {
        await("a tip", [] { return TipsManager::current() != nullptr; });
        pass(100);
        const std::string words =
            dynamic_cast<BaseView&>(*TipsManager::current()).getClassChildren<TextField>().at(0)->text();
        TipsManager::hide();
        return words;
    }

    bool hasSent(int cmd) {
        game.settle();
        return std::ranges::count(game.commands(), cmd) > 0;
    }
};
