/*
 * Shows one set bonus with its demand, its attributes and the team's progress. `showTip` keeps the
 * level and count in `progress`, and `fill` writes the labels from them.
 */
#include "emblems/setBonus/SetBonusPopup.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "items/bag/ItemManager.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int levelUnitText = 39, wornText = 1670;
constexpr std::uint32_t unreachedColor = 0xCCCCCC;

} // namespace

// The touch that opens it began elsewhere, so it never comes here.
void SetBonusPopup::init() {
    PopWindow::init();
    // Closes on the release and not on the press, wherever on the pop-up it falls.
    addTouchListener({this, [this](TouchEvent& event) {
                          if (TouchEventCheck::isRelease(event))
                              close();
                      }});
    setUp({.layout = std::string(kind.popupLayout), .layer = PopLayer::top, .centred = true});
}

void SetBonusPopup::showTip(int num, int showLevel) {
    // `fill` dereferences the same lookup without a test, so a level that the table lacks must
    // stop here.
    if (!kind.table().find(showLevel))
        return;
    // Set before `open`, because `fill` reads it.
    progress = {showLevel, num};
    open();
}

void SetBonusPopup::fill() {
    const SetBonus& bonus = *kind.table().find(progress.level);
    setTextureByName("_N_bitmap_icon", kind.icon(progress.level));
    setText("_N_label_title2", std::to_string(progress.level) + LanguageConfig::Get(levelUnitText));
    setText("_N_label_num_1",
            LanguageConfig::Get(wornText) + "(" + std::to_string(progress.num) + "/" + std::to_string(bonus.num) + ")");
    setText("_N_label_num_2", bonus.desc);
    // The attributes stay grey until the count is reached: 3 of 4 is grey, 4 of 4 green.
    pageControls::setColoured(*this, "_N_label_shuxing_2", ItemManager::get_attri_format_2(bonus.buf),
                              progress.num < bonus.num ? unreachedColor : Color::COLOR_GREEN);
}
