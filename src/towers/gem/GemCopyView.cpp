/*
 * Shows the present floor's terms and lets the player choose heroes in a row. A state that arrives
 * redraws the page or, if it isn't active yet, completes its data; `onActive` then draws it. What
 * is chosen lives in `GemCopyMgr`, so the page changes it there and has its cells drawn again. The
 * challenge and reset buttons go straight to `GemcopyCtrl`.
 */
#include "towers/gem/GemCopyView.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemcopyCtrl.h"
#include "towers/gem/gemTowerRules.h"

namespace {

constexpr std::pair<std::string_view, int> gemCaptions[] = {
    {"_N_caption_boss", 1327},   {"_N_caption_skill", 1328}, {"_N_caption_party", 1329}, {"_N_caption_prizes", 1013},
    {"_N_caption_choose", 1330}, {"_N_caption_cost", 216},   {"_N_btn_challenge", 1331}, {"_N_btn_reset", 357},
};
constexpr ListSetup heroRow{.grid = {.row = 1, .col = 5, .rowSide = 105, .colSide = 102, .colGap = 5},
                            .direction = ScrollDirection::horizontal,
                            .isTween = true,
                            .isShowScrollBar = false};

} // namespace

void GemCopyView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN_GEM_COPY_MAIN_BEFORE);
    setDataRequester({&GemcopyCtrl::getInstance(), &GemcopyCtrl::requestState});
    setUiRPath("copy/copy_gem.ui");
}

void GemCopyView::onInitView() {
    for (const auto& [controlName, text] : gemCaptions)
        setText(controlName, LanguageConfig::Get(text));
    prizes = make<ColorTxt>(t("_N_label_prizes").get());
    heroes = make<GCMercList>(heroRow, q("_N_heroes"));
    heroes->onSelect({this, &GemCopyView::toggle});
    bindTouchEvent("_N_btn_challenge", {&GemcopyCtrl::getInstance(), &GemcopyCtrl::challenge});
    bindTouchEvent("_N_btn_reset", {&GemcopyCtrl::getInstance(), &GemcopyCtrl::resetBount});
}

void GemCopyView::listen(Listening& on) {
    on.resumption({&GemcopyCtrl::getInstance(), &GemcopyCtrl::requestState});
}

void GemCopyView::extendUdate() {
    // `updateView` is left to `onActive` while the page isn't active, so the state is drawn once
    // it comes on show.
    if (isActive())
        updateView();
    else
        onDataCompleted();
}

void GemCopyView::onActive() {
    ContentView::onActive();
    updateView();
}

void GemCopyView::updateView() {
    // Comes before the row is filled, so that the cells find the automatic choice when they read
    // their marks.
    gemTower().chooseAllIfTheyFit();
    heroes->data().update(gemTower().mercArr(), &MercBaseInfo::mercId);

    const GemCopyVo* floor = gemTower().curGemCopyVo();
    // The row above is filled even without a floor; the rest needs the table's row and stays
    // hidden.
    setShown("floor", floor != nullptr);
    if (!floor)
        return;
    setText("_N_label_title", floor->description);
    setText("_N_label_skill", floor->bossSkill);
    prizes->setTxt(floor->awarddes);
    setText("_N_label_count", gemTowerRules::partyLine(*floor));
    setText("_N_label_rule", gemTowerRules::ruleLine(*floor));
    setText("_N_label_price", gemTowerRules::resetPrice(*floor));
    // Goes with `resetPrice`: while a free reset is left the price is a text, and the currencies
    // would make no sense beside it.
    setShown("currencies", gemTower().freeResetCount() <= 0);
    setText("_N_label_reset", gemTowerRules::resetLine(*floor));
    showBoss(floor->bossId);
}

void GemCopyView::showBoss(int monsterId) {
    const MonsterVo* boss = MSSceneManger::getInstance().getMonster(monsterId);
    // A monster that isn't found empties name, level and picture, so that the last boss doesn't
    // stay.
    setText("_N_label_boss", boss ? boss->name : "");
    setText("_N_label_level", boss ? "Lv." + std::to_string(boss->showLev) : "");
    bitmap("_N_bitmap_boss")->load(boss ? battlePictures::monsterHead(boss->headId) : "");
}

void GemCopyView::toggle(const MercBaseInfo& hero) {
    // `selectMerc` may refuse, for example a sixth hero where five may go. Its answer isn't
    // needed, since the cells read the outcome from the manager.
    if (gemTower().isSelected(hero.mercId))
        gemTower().unSelectedMerc(hero.mercId);
    else
        gemTower().selectMerc(hero.mercId);
    for (const Ref<GCMercCell>& cell : heroes->getCells())
        cell->refresh();
}
