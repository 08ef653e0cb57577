// The steps of a player in the lobbies and rooms of the team battles and the hero hall, for a `Walk` or a `Screen`.
#pragma once

#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/text/TextInput.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "support/StageWalk.h"
#include "ui/modal/TipsManager.h"

template <class Base>
class RoomWalk : public StageWalk<Base> {
protected:
    void tapAndWait(std::string_view name) { // and waits for the answer, or the window
        this->tap(name);
        this->pass(500);
    }

    void push(int cmd, const Message& record) {
        this->game.session().send(cmd, record);
        this->pass(300);
    }

    void type(std::string_view words) { dynamic_cast<TextInput&>(*this->waitFor("wordInput")).setText(words); }

    std::string takeWarning() { // empty without one
        this->pass(200);
        const std::string warning = TipsManager::current() ? this->textOf("_T_label_info") : "";
        TipsManager::hide();
        return warning;
    }

    void pressJoin(int roomId) {
        this->tap(*dynamic_cast<BaseView&>(*this->waitFor("room" + std::to_string(roomId))).q("_N_btn_join"));
        this->pass(500);
    }

    void inviteAndAwaitTheGuest(std::string_view inviteButton, std::string_view removeText) {
        tapAndWait(inviteButton);
        tapAndWait("_N_btn_fs");
        this->pass(3000);
        this->expectText(inviteButton, removeText);
    }

    void watchAndConfirm() {
        this->awaitResult(180'000);
        this->pass(300);
        tapAndWait("_L_btn_close_1");
        this->pass(1000);
    }

    void visitTheBackground() {
        Application::getInstance().setActive(false);
        this->pass(500);
        Application::getInstance().setActive(true);
        this->pass(3000);
    }
};
