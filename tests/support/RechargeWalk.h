// The steps of the walks through recharge, VIP and promotions, for a `Walk` or a `Screen`.
#pragma once

#include "Walk.h"
#include "core/config/ChannelFolders.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

#include <algorithm>

template <class Base>
class RechargeWalk : public Base {
protected:
    static constexpr int webPayChannel = 81;

    // The text of the alert at the back of the open list, or empty when none is open.
    static std::string question() { return Alert::openAlerts().empty() ? "" : Alert::openAlerts().back()->text(); }
    static int currentPage() { return MainContent::getInstance().currentPanel()->key; }

    void startWithDiamondsBought(int diamonds) {
        this->game.world.initialState.edit("vip").set("diamondsBought", diamonds);
    }
    void useChannel(int code) { ChannelFolders::PLATFORM_NAME = code; } // the adaptor is chosen at the start

    void open(int type, int tab = 0) {
        ShowContentEvent::send(type, tab);
        this->pass(500);
    }
    void openStorefront() { tapAndWait("_T_btn_add_diamond"); }
    void openVipScreen() { tapAndWait("_T_vip_bg"); }

    void tapAndWait(std::string_view name) {
        this->tap(name);
        this->pass(700);
    }

    // Waits for the parent first and then searches inside it alone, so a name that repeats in
    // several cells finds the one meant. The cast to a reference throws when the parent is not a
    // Sprite.
    Ref<DisplayObject> within(std::string_view parent, std::string_view name) {
        return dynamic_cast<Sprite&>(*this->waitFor(parent)).findByName(name);
    }
    std::string textWithin(std::string_view parent, std::string_view name) {
        return dynamic_cast<TextField&>(*within(parent, name)).text();
    }
    void tapWithin(std::string_view parent, std::string_view name) {
        this->tap(*within(parent, name));
        this->pass(700);
    }

    // The signal carries the text but no receiver, so the tap on the field has to come first.
    void type(std::string_view input, const std::string& typed) {
        this->tap(input);
        Application::getInstance().textTyped.send(typed);
    }

    // Closes the tip too. Empty without one.
    std::string takeWarning() {
        this->pass(200);
        // The text is copied before the tip is hidden, since afterwards there is no label left to
        // read.
        const std::string warning = TipsManager::current() ? this->textOf("_T_label_info") : "";
        TipsManager::hide();
        return warning;
    }

    // Button 0 pays and button 1 declines. Waiting for the alert first keeps `current()` from
    // being null in the tap.
    void answerPracticePayment(bool pays) {
        this->await("the practice payment", [] { return NativeAlert::current() != nullptr; });
        this->tap(NativeAlert::current()->button(pays ? 0 : 1));
        this->pass(300);
    }

    void choosePlatform(std::string_view key) {
        openStorefront();
        // Each drag moves the finger up by 160, until the entry shows with its origin at 760 or
        // higher. An entry at 900 needs one drag, which brings it to about 740. After four drags
        // the loop gives up, and the tap below still waits for the entry.
        for (int drags = 0; drags < 4 && (!this->isShown(key) || this->shown(key)->localToGlobal({}).y > 760);
             ++drags) {
            this->drag({200, 760}, {200, 600}, 30);
            this->pass(1500);
        }
        tapWithin(key, "_N_btn_choose");
    }
};
