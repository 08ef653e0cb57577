/*
 * Draws the room from myRoom, roomEnemy and twoCdTime in heroHall(), with one update method for
 * each notification, and turns taps into HZCopyCtrl requests. It also writes to the model: the
 * room's difficulty and the enemy's theme are stored there, where the costumes of the foes are
 * looked up. Taking the page from the pool sets the team mode, and putting it back sends the exit.
 * The captain's button and the end of the countdown both lead to fight().
 */
#include "towers/hall/YingLingDianTwoView.h"

#include "core/assets/heroPictures.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "pages/MainPanelHistory.h"
#include "tips/warn.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/enemyCard.h"
#include "towers/hall/hallRules.h"

using namespace HallEvent;

namespace {

constexpr int themeText = 1698, removeText = 1897, inviteText = 1898, startText = 1899, readyText = 1900;
constexpr int leaveQuestion = 1901, captainOnlyText = 1902, aloneQuestion = 1903;
constexpr int captain = 0, member = 1;
constexpr std::size_t prizeSlots = 4;

void inviteOrRemove() {
    // The same test picks the caption in updateplayerInfo, so the two must change together.
    if (heroHall().playerAt(member))
        HZCopyCtrl::getInstance().toTiRen();
    else
        GameDispatcher::sendNotify(YLD_ZAOHUANG);
}

void refreshEnemy() {
    if (heroHall().myRoom && holdsOrWarns(heroHall().isCaptain(), captainOnlyText))
        HZCopyCtrl::getInstance().toFreshTwoMonster();
}

void leave() {
    // The exchange stands first so that the flag is cleared even without a room; in the other
    // order a stale invitation would send a later exit to the team hall.
    if (std::exchange<bool>(heroHall().isComeFromChat, false) || !heroHall().myRoom)
        hallRules::openTeamHall();
    else
        HZCopyCtrl::returnFromRoom();
}

} // namespace

void YingLingDianTwoView::init() {
    RoomPage::init();
    setUiRPath("ylhouse/ylhouse_room.ui");
}

void YingLingDianTwoView::onInitView() {
    bindTouchEvent("_N_btn_yaoqing", &inviteOrRemove);
    bindTouchEvent("_N_btn_renew", &refreshEnemy);
    bindTouchEvent("_N_btn_fight", {this, &YingLingDianTwoView::onMainButton});
    bindTouchEvent("_N_btn_back", {this, [this] { ask(leaveQuestion, &leave); }});
}

void YingLingDianTwoView::OnGetFromPool() {
    RoomPage::OnGetFromPool();
    heroHall().isInTwo = true;
    heroHall().selectOneOrTwo = YingLingDianMgr::TEAM;
}

void YingLingDianTwoView::OnPutIntoPool() {
    RoomPage::OnPutIntoPool();
    MainPanelHistory::deleteOpenHistory(PopKey::YLD_COPY); // going back to it would offer to build another room
    heroHall().isInTwo = false;
    HZCopyCtrl::getInstance().toExit();
}

void YingLingDianTwoView::listen(Listening& on) {
    on.notification(YLD_PLAYERINFO_CHANGE, {this, &YingLingDianTwoView::updateplayerInfo});
    on.notification(YLD_TWO_MONSTERINFO_CHANGE, {this, &YingLingDianTwoView::updateMonsterInfo});
    on.notification(YLD_UPDATE_TIME, {this, &YingLingDianTwoView::updateTime});
}

void YingLingDianTwoView::onActive() {
    // This goes before updateTime: with the second seat empty it sets twoCdTime to 0, and the
    // clock must start from that and not from an old end.
    updateplayerInfo();
    updateMonsterInfo();
    updateTime();
}

void YingLingDianTwoView::leaveForBackground() {
    HZCopyCtrl::returnFromRoom();
}

void YingLingDianTwoView::updateplayerInfo() {
    const SCMD4907Info *first = heroHall().playerAt(captain), *second = heroHall().playerAt(member);
    // Must stay ahead of the dereference of myRoom below. Without a captain the page keeps what it
    // shows.
    if (!first)
        return;
    // Stored before showStrength, which is given the difficulty from the model.
    heroHall().twoDifficultType = heroHall().myRoom->b_diffType.value;
    showPlayer(captain);
    showPlayer(member);
    setShown("_N_canvas_numbg2", second != nullptr);
    setText("_N_label_name", second ? LanguageConfig::phrase("{0}和{1}", first->b_playerName, second->b_playerName)
                                    : first->b_playerName);
    setShown("_N_btn_yaoqing", heroHall().isCaptain());
    setText("_N_btn_yaoqing", LanguageConfig::Get(second ? removeText : inviteText));
    setText("_N_btn_fight", LanguageConfig::Get(heroHall().isCaptain() ? startText : readyText));
    enemyCard::showStrength(*this, heroHall().getTwoShowMonsterByLevel(first->e_playerLv.value),
                            heroHall().twoDifficultType);
    // A countdown left running would call fight() at its end without putting aloneQuestion to a
    // captain who is now alone.
    if (!second)
        endCountdown();
}

// Seats count from 0 and widgets from 1: seat 0 fills "_N_bitmap_head1" and "_lv1". An empty seat
// is blanked, so a player who has left does not stay in sight.
void YingLingDianTwoView::showPlayer(int seat) {
    const SCMD4907Info* player = heroHall().playerAt(seat);
    const std::string place = std::to_string(seat + 1);
    bitmap("_N_bitmap_head" + place)->load(player ? heroPictures::headOfAnother(player->c_playerIcon.value) : "");
    setText("_lv" + place, player ? LanguageConfig::phrase("LV.{0}", player->e_playerLv.toString()) : "");
}

void YingLingDianTwoView::updateMonsterInfo() {
    const SCMD4905 record = heroHall().roomEnemy.value_or(SCMD4905());
    const YLDRandomMonsterVo* enemy = heroHall().getTwoMonsterVo();
    // Without an enemy the earlier theme is kept, not overwritten by that of the default record.
    if (heroHall().roomEnemy)
        heroHall().selectType = record.a_monsterTypeId.value;
    enemyCard::showTheme(*this, enemy);
    setText("_N_label_num", enemy ? LanguageConfig::substitute(themeText, enemy->typeName) : "");
    setText("_N_label_att", enemy ? hallRules::bonusText(*enemy, record.d_add) : "");

    for (std::size_t slot = 0; slot < prizeSlots; ++slot) {
        const std::string number = std::to_string(slot + 1);
        const std::string frame = "_N_canvas_bg_prize" + number, icon = "_N_canvas_prize" + number;
        // With 2 goods in the record, slots 0 and 1 are looked up and slots 2 and 3 are hidden. An
        // item without a table row hides its slot too, and goods past the fourth are not shown.
        const ItemCfg* item = slot < record.c_goodsArr.size()
                                  ? ItemManager::getInstance().get_cfg(record.c_goodsArr[slot].a_goodsId)
                                  : nullptr;
        setShown("prize" + number, item != nullptr);
        if (item)
            CardFrame(*this, {frame, icon}).showItem(*item);
    }
}

void YingLingDianTwoView::updateTime() {
    countdown.start(t("_N_label_time"), heroHall().twoCdTime, {this, &YingLingDianTwoView::fight});
}

// Clears the model's value as well as the clock, or the next updateTime would start from the old
// end again.
void YingLingDianTwoView::endCountdown() {
    heroHall().twoCdTime = 0;
    countdown.stop();
}

void YingLingDianTwoView::onMainButton() {
    if (!heroHall().playerAt(captain))
        return;
    // A member only reports that he is ready; starting is the captain's part.
    if (!heroHall().isCaptain())
        HZCopyCtrl::getInstance().toReady();
    else if (heroHall().playerAt(member))
        fight();
    else
        ask(aloneQuestion, {this, &YingLingDianTwoView::fight});
}

void YingLingDianTwoView::fight() {
    // Ended before the request, so that a tap during the countdown is not followed by a second
    // call when the time runs out.
    endCountdown();
    HZCopyCtrl::getInstance().toFight();
}
