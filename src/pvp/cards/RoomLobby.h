// The base of a page that lists rooms as `Row`s, below a box that searches them by their captains' names.
// Its layout has the fragment "room-lobby".
#pragma once

#include "pages/ContentView.h"
#include "pvp/cards/RoomRow.h"
#include "pvp/cards/WordInput.h"
#include "pvp/roomRules.h"
#include "ui/virtual/QVList.h"

template <class Row>
class RoomLobby : public ContentView {
protected:
    static constexpr int searchHintText = 1894;

    // An override of these calls them first.
    void askServer() override { hide("nothing"); }
    void onInitView() override {
        constexpr std::size_t longestName = 8;
        list =
            make<QVList<RoomEntry, Row>>(QVLayout{.ItemWidth = 595, .ItemHeight = 115, .PageSize = 3, .RowSpace = 9});
        replaceElement(list, q("_N_bitmap_room"));
        input = WordInput::over(*t("_N_label_input"), searchHintText, longestName);
        bindTouchEvent("_N_btn_search", {this, [this] { search(input->take()); }});
    }

    virtual void search(const std::string& partOfName) = 0; // empty when nothing was typed

    // `Row::entryOf` reads them.
    void showRooms(const auto& rooms) {
        std::vector<RoomEntry> entries;
        std::ranges::transform(rooms, std::back_inserter(entries), &Row::entryOf);
        setShown("nothing", entries.empty());
        list->setItems(std::move(entries), &RoomEntry::id);
    }

    void showFound(auto rooms) {
        roomRules::sortNewestFirst(rooms);
        list->scroller().ScrollToTop();
        showRooms(rooms);
    }

private:
    Ref<QVList<RoomEntry, Row>> list;
    Ref<WordInput> input;
};
