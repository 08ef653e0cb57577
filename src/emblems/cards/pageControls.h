// Small steps that the pages of emblems, gems, treasures and fairies all take on their controls.
#pragma once

#include "ui/view/BaseView.h"

struct ItemCfg;

namespace pageControls {

inline constexpr std::string_view lockPicture = "Assets/GoodsIcon/else/1.png";

struct Caption {
    std::string_view control;
    int text;
};
void setCaptions(BaseView& page, std::initializer_list<Caption> captions);

void setColoured(BaseView& page, std::string_view label, std::string_view text, std::uint32_t color);

// In the colour of the item's quality. Without an item the label is emptied.
void showName(BaseView& page, std::string_view label, const ItemCfg* item, const std::string& suffix = {});
void showDescription(BaseView& page, std::string_view label, const ItemCfg* item);

} // namespace pageControls
