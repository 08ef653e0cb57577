// Steps that the walks through the shops, the timed rankings, the invitations and the boss tower share.
#pragma once

#include "Walk.h"
#include "core/display/PopKey.h"
#include "practice/game/Session.h"
#include "ui/modal/Alert.h"

template <class Base>
class RacesWalk : public Base {
protected:
    static constexpr int jory = 700016; // everybody's friend

    void veteranOpens(int key) {
        this->login(Realm::veteran);
        this->open(key);
    }

    std::string textIn(std::string_view parent, std::string_view label) {
        return dynamic_cast<TextField&>(*part(parent, label)).text();
    }
    bool showsIn(std::string_view parent, std::string_view name) { return part(parent, name)->visible(); }
    Ref<DisplayObject> part(std::string_view parent, std::string_view name) {
        return dynamic_cast<Sprite&>(*this->waitFor(parent)).findByName(name);
    }

    // Gives the words of the open question.
    std::string answer(std::string_view button) {
        this->waitFor(button);
        std::string question = Alert::openAlerts().back()->text();
        this->tapAndWait(button);
        return question;
    }

    // From the friend picker to its question.
    void pickJory() {
        this->awaitPage(PopKey::FRIEND_MAIN_PANEL_SPECIAL);
        this->tapIn("friend700016", "_N_canvas_gou_bg");
        this->tap("_M_btn_return");
    }
    std::string giveToJory() { // gives the words of that question
        pickJory();
        return answer("OK");
    }

    void closeRewards() {
        this->pass(1000);
        this->tap("_btn");
        this->pass(600);
    }

    void forgetRequests() {
        this->game.settle();
        this->game.requests.clear();
    }
};
