// A walk of the veteran over the pages of treasures, runes, fairies and awakening.
#pragma once

#include "Walk.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "ui/modal/Alert.h"

// The first open() logs the veteran in, so a fixture can open its page in SetUp. A test that calls
// login() itself should not use open() afterwards, which would log in again.
class WornThings : public Walk {
protected:
    void open(int type, int key) {
        if (!std::exchange(isLoggedIn, true))
            login(Realm::veteran);
        ShowContentEvent::send(type, key);
        // Right after the event the panel may be missing or still the old one, so the key decides.
        await("the page", [&] { return page() && page()->key == key; });
        pass(600);
    }

    // On the server, which pushes it.
    void change(int worldId, const std::function<void(SCMDItemBase&)>& edit) {
        // The edit works on a copy, which change() then hands to the server. An id that the bag
        // lacks throws at value().
        SCMDItemBase record = bag::find(game.session(), worldId).value();
        edit(record);
        bag::change(game.session(), record);
        pass(100);
    }

    // Taps the tip away at the end, so that it cannot be taken for the next one.
    void expectTip(const std::string& text) {
        expectText("_T_label_info", text);
        pass(500);
        tap("_T_label_info");
        pass(500);
    }
    void expectTip(int text) { expectTip(LanguageConfig::Get(text)); }

    void answer(int question, std::string_view button) {
        waitFor(button);
        EXPECT_EQ(Alert::openAlerts().back()->text(), LanguageConfig::Get(question));
        tap(button);
        pass(100);
    }

    // Requests that expectSent has already taken do not count, so this can tell whether another
    // followed.
    bool wasSent(int cmd) {
        pass(100);
        return std::ranges::count(game.commands(), cmd) > 0;
    }

    static const Ref<ContentView>& page() { return MainContent::getInstance().currentPanel(); }
    static ItemRef item(int worldId) { return ItemManager::getInstance().get_item_by_id(worldId); }
    static int owned(int cfgId) { return ItemManager::getInstance().get_num_by_cfg_id(cfgId); }
    static int diamonds() { return EconomyManager::getInstance().economy().diamond; }
    static std::uint32_t colorOf(std::string_view label) { return page()->t(label)->color(); }
    int fightPoint() { return heroes::lineUpOf(game.session()).fightPoint(); }

private:
    bool isLoggedIn = false;
};
