/*
 * Draws a hero's head, level and marks into the controls named by a `Look`, so that one drawing
 * routine serves several layouts. A hero set before the layout is there is only stored, and
 * `onInitView` draws it. Each drawing sets the marks anew, for an empty cell too.
 */
#include "heroes/cards/EquipMer.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/growthRing.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/HeroSet.h"

#include <algorithm>

const EquipMer::Look EquipMer::plainLook{"item/item_equip_mer.ui", {"_tab", "_head", "_lv_bg", "_lv"}, "_jy", "_gou"};

void EquipMer::init() {
    ModuleBaseView::init();
    setUiRPath(look.layout);
}

void EquipMer::onInitView() {
    card = GradeFrame(*this, look.card);
    draw();
}

void EquipMer::setInfo(std::optional<MercBaseInfo> hero, bool isNew) {
    _vo = hero;
    isForecast = isNew;
    if (skin())
        draw();
}

void EquipMer::PlayEffect(int type) {
    playGrowthRing(ring, *this, type == SUCCESS_RING);
}

void EquipMer::draw() {
    // An id of 0 counts as an empty cell, just like no hero, and so does a hero without a
    // template.
    const MercInitCfgVo* kind = _vo && _vo->mercId != 0 ? templateOf(*_vo) : nullptr;
    name = "hero" + std::to_string(_vo ? _vo->mercId : 0);
    heroMarks::showElite(*c(look.elite), kind ? kind->rank : 0);
    if (!look.tick.empty())
        setShown(look.tick, kind && isChosen());
    if (!look.career.empty()) {
        heroMarks::showClass(*c(look.career), kind ? kind->zhuanzhi : 0);
        // Reads the visibility that `showClass` has just set, so it has to follow that call.
        setShown(look.careerGround, q(look.career)->visible());
    }
    if (!kind) {
        card.hideBadge();
        return card.showPicture({}, GradeFrame::plainGrade);
    }
    card.showPicture(heroPictures::head(kind->resId), kind->star);
    card.showLevel(_vo->mercLv);
    t(look.card.badgeText)->setColor(isForecast ? Color::COLOR_GREEN : Color::COLOR_WHITE);
}

bool EquipMer::isChosen() const {
    // Mode 0 ends the test before the manager is asked. `_vo` must hold a hero here, which `draw`
    // ensures by testing `kind` first.
    return selection != 0 &&
           std::ranges::count(YLSelectManager::getInstance().getSelections(selection), _vo->mercId) > 0;
}
