/*
 * Lets the player pick one of the difficulties and go on, either to the enemy page for a single
 * run or to a new room for a pair. `selectOneOrTwo`, set before this page opens, decides which
 * prizes are listed, whether the cover can show and where the next button leads. The choice lives
 * in two places: the settings keep it for the next opening, and the manager's `difficuleType`
 * hands it to the pages and requests that follow.
 */
#include "towers/hall/YingLingDianCopyView.h"

#include "boot/game/settings/SettingManager.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/HasFinishedMark.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/hallRules.h"

namespace {

constexpr int chosenText = 1699;
constexpr int withoutAStoredChoice = 2;
constexpr int prizeBackground = 16;

void goOn() {
    YingLingDianMgr& hall = YingLingDianMgr::getInstance();
    if (hall.selectOneOrTwo == YingLingDianMgr::SINGLE)
        return ShowContentEvent::send(ContentType::TYPE_GEM_COPY_ENNEMY, PopKey::YLD_COPY_ENEMY);
    // The old room goes before the room's page opens, so that the page does not start with the
    // seats and enemy of the last one. The request to build comes last, with the page already
    // called for.
    hall.forgetRoom();
    ShowContentEvent::send(ContentType::TYPE_GEM_COPY_ENNEMY_TWO, PopKey::YLD_COPY_ENEMY_TWO);
    HZCopyCtrl::getInstance().toBuildRoom(hall.difficuleType);
}

} // namespace

void YingLingDianCopyView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("ylhouse/ylhouse_prize.ui");
}

void YingLingDianCopyView::onInitView() {
    // The columns are built in rising order because `onActive` finds the list of a difficulty at
    // its number minus one: difficulty 3 is at index 2.
    for (int difficulty = 1; difficulty <= hallRules::difficulties; ++difficulty)
        buildColumn(difficulty);
    choiceLine = make<ColorTxt>(t("_N_label_choose").get());
    finishedMark = add<HasFinishedMark>();
    bindTouchEvent("_N_btn_next", &goOn);
    const int stored = SettingManager::getInstance().getSettingValue(SettingDefine::HALL_DIFFICULTY);
    // `showChoice` is used and not `choose`, so the fallback is not written to the settings. With
    // 0 stored, difficulty 2 is ticked while the setting stays 0.
    showChoice(stored > 0 ? stored : withoutAStoredChoice);
}

void YingLingDianCopyView::buildColumn(int difficulty) {
    const std::string number = std::to_string(difficulty);
    prizeLists.push_back(make<YLGoodsList>(QVLayout{
        .ItemWidth = YLGoodsItem::cellWidth, .ItemHeight = YLGoodsItem::cellHeight, .PageSize = 3, .RowSpace = 0}));
    replaceElement(prizeLists.back(), q("prize_list" + number));
    bitmap("_N_canvas_prizebg_" + number)->load(std::string(BG_DIR) + std::to_string(prizeBackground) + ".png");

    const std::string heading = "_N_bitmap_rank" + number;
    // The row is used without a check, so hallRules must have one for each number from 1 to
    // `difficulties`.
    setText(heading, LanguageConfig::Get(hallRules::difficulty(difficulty)->nameText));
    t(heading)->setColor(hallRules::difficulty(difficulty)->color);
    bindTouchEvent({heading, "_N_click_" + number}, {this, [this, difficulty] { choose(difficulty); }});
}

void YingLingDianCopyView::listen(Listening& on) {
    // The prizes and the runs left come from the server and may arrive after the page has opened;
    // the notification then fills the page again.
    on.notification(HallEvent::YLD_TIME_CHANGE, {this, &YingLingDianCopyView::onActive});
}

void YingLingDianCopyView::onActive() {
    const YingLingDianMgr& hall = YingLingDianMgr::getInstance();
    const bool isSingle = hall.selectOneOrTwo == YingLingDianMgr::SINGLE;
    for (int difficulty = 1; difficulty <= hallRules::difficulties; ++difficulty)
        prizeLists[difficulty - 1]->setItems(isSingle ? hall.getGoodsArrByType(difficulty)
                                                      : hall.getTwoGoodsArrByType(difficulty),
                                             &SCMD4901GoodsInfo::a_goodsId);
    // The cover depends on the single runs alone. A pair can still go on with `leftTime` at 0.
    finishedMark->setVisible(isSingle && hall.leftTime <= 0);
}

void YingLingDianCopyView::choose(int difficulty) {
    SettingManager::getInstance().changeSettingData(SettingDefine::HALL_DIFFICULTY, difficulty);
    showChoice(difficulty);
}

void YingLingDianCopyView::showChoice(int difficulty) {
    // Written here, so that the stored choice at the opening reaches the manager as well as a tap
    // does.
    YingLingDianMgr::getInstance().difficuleType = difficulty;
    const hallRules::Difficulty* chosen = hallRules::difficulty(difficulty);
    if (!chosen)
        return;
    // Goes through the columns to clear the old tick too: for difficulty 2 the marks 1 and 3 go
    // off and 2 goes on.
    for (int column = 1; column <= hallRules::difficulties; ++column)
        setShown("_N_canvas_gou" + std::to_string(column), column == difficulty);
    choiceLine->setTxtArr({{LanguageConfig::Get(chosenText)}, {LanguageConfig::Get(chosen->nameText), chosen->color}});
}
