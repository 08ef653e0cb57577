/*
 * Fills the strip with the mates in roster order and gives each empty slot the text that
 * `YLMateCtrl` has for it. Drawing and slot taps come from `TeamStrip`, which calls back into this
 * class for the seats, the picker mode and the slot texts.
 */
#include "heroes/cards/MainMate2.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"

#include <algorithm>

namespace {

constexpr int matesText = 1098;

} // namespace

void MainMate2::init() {
    TeamStrip::init();
    setUiRPath("main/main_mate2.ui");
}

void MainMate2::onInitView() {
    setText("_N_label_littlefriend", LanguageConfig::Get(matesText));
    bindTouchEvent("_btn", {this, &MainMate2::openLineUp});
    bindTouchEvent("back", {this, [this] { showOther(); }});
    // Draws the slots at once, and so already runs `seats` and `onSlotDrawn`.
    TeamStrip::onInitView();
}

TeamStrip::Seats MainMate2::seats() const {
    const std::vector<MercBaseInfo> mates = YLStartManager::getInstance().teamInOrder(MercBaseInfo::MATES);
    Seats seated;
    // Bounded by both sizes: three mates fill slots 1 to 3 and leave 4 and 5 empty, and a sixth
    // mate is not copied.
    std::copy_n(mates.begin(), std::min(mates.size(), seated.size()), seated.begin());
    return seated;
}

int MainMate2::pickerMode(int /*slot*/) const {
    return YLSelectInstance::MERC_SELECT_MATE;
}

void MainMate2::onSlotDrawn(int slot, bool isEmpty) {
    // A filled slot is given an empty text, which removes a lock text left from an earlier
    // drawing.
    t("_N_txt", q(slotName(slot)))->setText(isEmpty ? YLMateCtrl::getInstance().lockText(slot) : "");
}

void MainMate2::openLineUp() const {
    ShowContentEvent::send(ContentType::TYPE_YINGLING_MATE, PopKey::YINGLING_MATE);
}
