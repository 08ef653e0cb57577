// The steps of a player on the guild's pages, for a `Walk` or a `Screen`.
#pragma once

#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/text/TextInput.h"
#include "guild/GuildManager.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/Session.h"
#include "practice/game/worldClock.h"
#include "support/HomeWalk.h"
#include "ui/modal/TipsManager.h"

// Takes a player through the guild's pages, partly by taps and typing, partly by records that the
// practice server's session sends of itself. Pages are opened by an event and not by a tap. Steps
// that open a page or send a record then let time pass, so that the next step finds the result in
// place. `changeMembership` starts from what `GuildManager` holds already, so the client must have
// received a membership before it is called.
template <class Base = Walk>
class GuildWalk : public HomeWalk<Base> {
protected:
    using Commands = std::vector<int>;

    static constexpr int isaura = 700003, maelis = 700005, briar = 700011, garrick = 700012, jory = 700016;

    static const std::string& words(int text) { return LanguageConfig::Get(text); }
    static GuildManager& guild() { return GuildManager::getInstance(); }

    void open(int panelKey) {
        ShowContentEvent::sendForKey(panelKey);
        this->pass(500);
    }

    void leadAndOpen(int panelKey) {
        this->login(Realm::veteran);
        open(PopKey::GUILD);
        // The guild's page comes first even when another is wanted, and is not opened twice when
        // it is the one wanted.
        if (panelKey != PopKey::GUILD)
            open(panelKey);
    }

    template <class Record>
    void push(int cmd, const Record& record) {
        this->game.session().send(cmd, record);
        this->pass(300);
    }

    void changeMembership(const std::function<void(SCMD1100&)>& change) {
        // This is a copy. The manager learns of the change only when the record comes back to it
        // as command 1100.
        SCMD1100 membership = guild().helpInfo().value();
        change(membership);
        push(1100, membership);
    }

    void type(std::string_view input, const std::string& text) {
        this->tap(input);
        // The tap comes first, as the text goes out through the application and names no field.
        // The cast throws std::bad_cast if the name belongs to something other than a `TextInput`.
        dynamic_cast<TextInput&>(*this->shown(input)).setText("");
        Application::getInstance().textTyped.send(text);
    }

    void closeTip(const std::string& text) {
        this->expectText("_T_label_info", text);
        TipsManager::hide();
    }

    // Those of the watched commands that have gone out since the last question.
    Commands sent(const Commands& watched) {
        this->pass(100);
        Commands commands = this->game.commands();
        // Order and repeats stay: of 1101, 106, 1101 with only 1101 watched, both 1101 are given.
        // The requests are then cleared whole, the unwatched ones too.
        std::erase_if(commands, [&](int cmd) { return std::ranges::count(watched, cmd) == 0; });
        this->game.requests.clear();
        return commands;
    }

    // The first label of the row of a battle's list that holds these words.
    Ref<TextField> lineWith(std::string_view list, std::string_view part) {
        for (const Ref<BaseView>& row : make<BaseView>()->getClassChildren<BaseView>(this->waitFor(list)))
            if (row->visible() && row->t("_N_txt1")->text().find(part) != std::string::npos)
                return row->t("_N_txt1");
        throw std::runtime_error("no line with " + std::string(part));
    }
};
