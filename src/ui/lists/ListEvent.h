// What a provider or a grid list tells with its events. A plain value: `event.data.get<ListEvent>()`.
#pragma once

#include "ui/lists/ListItem.h"

class DisplayObject;

struct ListEvent {
    static constexpr std::string_view ItemAdd = "ItemAdd";
    static constexpr std::string_view ItemRemove = "ItemRemove";
    static constexpr std::string_view ItemRemoveAll = "ItemRemoveAll";
    static constexpr std::string_view ItemDataChange = "ItemDataChange"; // one replaced, or all to be redrawn
    static constexpr std::string_view ItemInvalidata = "ItemInvalidata"; // one to be redrawn
    static constexpr std::string_view ItemSort = "ItemSort";
    static constexpr std::string_view ItemTouchCell = "ItemSelectCell"; // from a `Scroller`; bubbles
    static constexpr std::string_view ItemTouchDown = "ItemTouchDown";
    static constexpr std::string_view ItemTouchUp = "ItemTouchUp";
    static constexpr std::string_view ItemSelected = "ItemSelected";

    ListItems items;
    int index = -1;                         // of the first item, or of the tapped cell
    std::shared_ptr<DisplayObject> touched; // the tapped cell, or the child of it under the finger
};
