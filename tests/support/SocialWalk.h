// Steps that the walks through friends, mail, chat, rankings and the trading post share.
#pragma once

#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "ui/modal/TipsManager.h"
#include "ui/windows/PopEffectCtr.h"

#include <algorithm>

template <class Base>
class SocialWalk : public Base {
protected:
    void open(int key) {
        ShowContentEvent::sendForKey(key);
        awaitPage(key);
    }

    void awaitPage(int key) {
        const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
        this->await("page " + std::to_string(key), [&] { return page && page->key == key; });
        this->pass(500);
    }

    void push(int cmd, const Message& record) {
        this->game.session().send(cmd, record);
        this->game.settle();
    }

    int timesSent(int cmd) {
        this->game.settle();
        return static_cast<int>(std::ranges::count(this->game.commands(), cmd));
    }

    void type(std::string_view input, std::string_view text) {
        this->tap(input);
        dynamic_cast<TextInput&>(*this->shown(input)).setText(text);
    }

    // A tap that opens or closes a window, with the time for its fade.
    void tapAndWait(std::string_view name) {
        this->tap(name);
        this->pass(200);
        this->await("the fade's end", [] { return !PopEffectCtr::currentPopCon(); });
        this->pass(100);
    }

    BaseView& cell(std::string_view name) { return dynamic_cast<BaseView&>(*this->waitFor(name)); }
    void tapIn(std::string_view cellName, std::string_view control) { this->tap(*cell(cellName).q(control)); }

    // What follows the prefix in the names of the cells that a list has built, from the top.
    std::vector<int> rowsNamed(const std::string& prefix) {
        std::vector<Ref<DisplayObject>> cells =
            MainContent::getInstance().getDisplayObjectLike("^" + prefix + "[0-9]+$");
        std::erase_if(cells, [](const auto& one) { return !one->parent()->visible(); });
        std::ranges::sort(cells, {}, [](const auto& one) { return one->y(); });
        std::vector<int> numbers;
        for (const Ref<DisplayObject>& one : cells)
            numbers.push_back(std::stoi(one->name.substr(prefix.size())));
        return numbers;
    }

    // Gives the text of the warning that shows, and closes it.
    std::string takeTip() {
        this->await("a tip", [] { return TipsManager::current() != nullptr; });
        this->pass(300);
        std::string text =
            dynamic_cast<BaseView&>(*TipsManager::current()).template getClassChildren<TextField>().at(0)->text();
        this->tap(Point{20, 940});
        return text;
    }

    static const std::string& text(int id) { return LanguageConfig::Get(id); }
};
