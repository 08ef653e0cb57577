/*
 * Fills the advice with the captain's picture and name, a random tip and the shortcuts for the
 * player's level. `updateInfo` does the filling and can run again. A shortcut leads through
 * `follow`, which takes this view off and calls `closeResult` before the target is opened. The
 * switch changes only `isNotShow` in the shared manager, and its own mark.
 */
#include "stages/result/StrongAwakeView.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/CardFrame.h"
#include "pages/ShowContentEvent.h"
#include "stages/result/StrongAwakeManager.h"
#include "village/VillageInstance.h"

void StrongAwakeView::init() {
    ModuleBaseView::init();
    setUiRPath("strongAwake/tip_failing.ui");
}

void StrongAwakeView::onInitView() {
    // Made before `updateInfo`, which writes the tip into it.
    tip = make<ColorTxt>(t("_N_label_des").get());
    hide("_N_canvas_choose");
    bindTouchEvent("_N_canvas_choosebg", {this, &StrongAwakeView::toggle});
    updateInfo();
}

void StrongAwakeView::updateInfo() {
    YLStartManager& roster = YLStartManager::getInstance();
    const MercBaseInfo* captain = roster.getCaptainOROne();
    const MercInitCfgVo* hero = captain ? roster.getMercInitCfgVo(captain->mercCfgId) : nullptr;
    // Without a layout or a hero nothing is changed; `onInitView` calls again once the layout is
    // there.
    if (!skin() || !hero)
        return;
    CardFrame(*this, {"_N_canvas_tab", "_N_bitmap_head"}).showPicture(heroPictures::head(hero->resId), hero->star);
    setText("_N_label_name", hero->name);
    t("_N_label_name")->setColor(Color::StarColor(hero->star));

    int number = 0;
    // The first row goes to `_N_btn_1`, the second to `_N_btn_2`, and a row with no such button is
    // dropped. The link is copied into the handler because the list is gone after the loop.
    for (const StrongAwakeBtnVo& row : StrongAwakeManager::getInstance().getBtnsDepenByLevel()) {
        if (const auto button = b("_N_btn_" + std::to_string(++number))) {
            button->setText(row.btnLabel);
            bindTouchEvent(button->name, {this, [this, link = row.linkId] { follow(link); }});
        }
    }
    tip->setTxt(StrongAwakeManager::getInstance().getRandomTip().content);
}

void StrongAwakeView::follow(int linkId) {
    removeFromParent();
    closeResult();
    if (linkId == PopKey::VILLAGE_MAIN)
        GameDispatcher::sendNotify(VillageInstance::VILLAGE_VIEW_OPEN);
    else
        ShowContentEvent::sendForKey(linkId);
}

void StrongAwakeView::toggle() {
    bool& isOff = StrongAwakeManager::getInstance().isNotShow;
    isOff = !isOff;
    setShown("_N_canvas_choose", isOff);
}
