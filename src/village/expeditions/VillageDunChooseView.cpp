/*
 * Shows the dungeon selected in village()._curDun and lets the player change its crew, finish its
 * run or claim its awards. The selection is shared state: taps and drawing look the record up by
 * it each time instead of keeping a pointer. A tap on a hero or the button goes to VillageCtrl and
 * redraws nothing itself; DUN_INFO_CHANGE does that. onOpen builds the candidates and fill merely
 * passes them on, so stepping to another dungeon has to run onOpen before refresh.
 */
#include "village/expeditions/VillageDunChooseView.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "summon/codex/Tujian2Mgr.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

using namespace expeditionRules;
using namespace villageDisplay;

namespace {

constexpr int capReachedText = 1722, pausedText = 1725, crewFullText = 1726;
constexpr double goodsRaise = 5;

const SCMD5000Info* chosenExpedition() {
    return village().getDunInfoById(village()._curDun);
}

ExpeditionState stateNow(const SCMD5000Info& expedition) {
    return stateOf(expedition, TimeMgr::getInstance().serverTimeSec());
}

// Ids without a template are skipped, so the result can be shorter than the ids and its places
// need not match theirs.
Heroes templatesOf(const std::vector<int>& ids) {
    Heroes heroes;
    for (const int id : ids)
        if (const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(id))
            heroes.push_back(hero);
    return heroes;
}

void onHeroTap(const MercInitCfgVo* const& hero) {
    const std::vector<int> crew = village().getCurDunRoles();
    // Recalling is tested first, so neither limit can block it. When the crew and the village are
    // both full, the player reads the crew's text.
    if (std::ranges::count(crew, hero->id) > 0)
        VillageCtrl::getInstance().sub_miner(hero->id);
    else if (std::ssize(crew) >= villageRules::crewSize)
        warn(crewFullText);
    else if (village().getCurMinerNum() >= village()._miner_num)
        warn(capReachedText);
    else
        VillageCtrl::getInstance().add_miner(hero->id);
}

// A collector may have paid this run meanwhile, and begun the next.
void askToFinish(int id, int price) {
    askDiamondPrice(price, {nullptr, [id, price] {
                                // The question may stay open for a while, so the run is looked up
                                // again by id and priced anew. If 10 was agreed and 8 is due now,
                                // it goes through; if a new run costs 50, nothing is sent.
                                const SCMD5000Info* expedition = village().getDunInfoById(id);
                                if (expedition && village().calDunSpeedCost(expedition->c_end_time) <= price)
                                    VillageCtrl::getInstance().dunSpeed(id);
                            }});
}

void onSpeedTap() {
    const SCMD5000Info* expedition = chosenExpedition();
    if (!expedition)
        return;
    const int id = expedition->a_id.value;
    // A paused run matches neither branch, and nor does one that has ended without its awards
    // being there yet; the tap then does nothing.
    if (const ExpeditionState state = stateNow(*expedition); state == ExpeditionState::awardsWaiting)
        VillageCtrl::getInstance().takeAward(id);
    else if (state == ExpeditionState::running)
        askToFinish(id, village().calDunSpeedCost(expedition->c_end_time));
}

} // namespace

void VillageDunChooseView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VILLAGE_DUN_CHOOSE_YL,
           .layout = "village/village_choose_yl.ui",
           .classes = {std::string(VillageDunChooseItem::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "_N_btn_close"});
}

void VillageDunChooseView::onInitView() {
    bitmap("_N_canvas_mainbg")->load(pathOf(Backdrop::board));
    bitmap("_N_canvas_listtab")->load(pathOf(Backdrop::list));
    goods = make<ColorTxt>(t("_N_goods").get());
    goods->setY(goods->y() - goodsRaise);
    list = make<VillageDunChooseList>(
        QVLayout{.ItemWidth = 595, .ItemHeight = 121, .PageSize = 5, .RowSpace = 0, .TopSpace = 0, .BottomSpace = 0});
    list->onSelect(&onHeroTap);
    replaceElement(list, q("_list"));
    bindTouchEvent("_N_btn_speed", &onSpeedTap);
    bindTouchEvent("_N_btn_up", {this, [this] { stepTo(previousDungeon(village().getDunInfo(), village()._curDun)); }});
    bindTouchEvent("_N_btn_down", {this, [this] { stepTo(nextDungeon(village().getDunInfo(), village()._curDun)); }});
}

void VillageDunChooseView::listen(Listening& on) {
    on.notification(VillageInstance::DUN_INFO_CHANGE, {this, &VillageDunChooseView::refresh});
    // The tick redraws the run alone and leaves the list untouched. It rests once showRun has
    // found no end time to count to.
    on.every(refreshInterval, {this, [this] {
                                   if (countsDown)
                                       showRun();
                               }});
}

void VillageDunChooseView::onOpen() {
    // Built here and not in fill, so that a refresh after a hero is sent or recalled does not move
    // the rows under the player's finger.
    candidates = expeditionRules::candidates(templatesOf(Tujian2Mgr::getInstance()._hasArr),
                                             templatesOf(village().getCurDunRoles()), templatesOf(village()._useRoles));
    list->scroller().ScrollToTop();
}

void VillageDunChooseView::stepTo(int dungeonId) {
    // The selection has to change first, because both calls below work from it.
    village()._curDun = dungeonId;
    onOpen();
    refresh();
}

void VillageDunChooseView::fill() {
    // The selected record may be missing at a refresh. Past this check the dungeon's table row is
    // used without a test, so a recorded dungeon must have one.
    if (!chosenExpedition())
        return close();
    showYield(*village().getDunCfg(village()._curDun));
    showCrew();
    showRun();
    list->setItems(candidates);
    setShown("nothing", candidates.empty());
}

void VillageDunChooseView::showYield(const VillageDunCfg& dungeon) {
    setText("_N_label_dgname", dungeon.title());
    setText("_N_wood", std::to_string(dungeon.wood));
    std::vector<TextSegment> names;
    for (const int id : dungeon.items)
        if (const ItemCfg* item = ItemManager::getInstance().get_cfg(id))
            names.push_back({item->name + " ", Color::StarColor(item->quality)});
    goods->setTxtArr(names);
}

void VillageDunChooseView::showCrew() {
    const Heroes crew = templatesOf(village().getCurDunRoles());
    // Goes through all the places and not just the crew, so that a place left by a recalled hero
    // is written too.
    for (int place = 0; place < villageRules::crewSize; ++place)
        bitmap("_N_bitmap_headicon" + std::to_string(place + 1))
            ->load(place < std::ssize(crew) ? heroPictures::head(crew[place]->resId) : "");
}

void VillageDunChooseView::showRun() {
    // Settling comes before the lookup, so no record pointer is held across a call that may change
    // the records.
    VillageCtrl::getInstance().settleExpeditions();
    const SCMD5000Info* expedition = chosenExpedition();
    if (!expedition)
        return;
    const ExpeditionState state = stateNow(*expedition);
    // A run that has ended but is not settled still counts as having a timer, so the ticks go on
    // and settleExpeditions is called again.
    countsDown = hasTimer(*expedition);
    const bool runs = state == ExpeditionState::running;
    const bool done = state == ExpeditionState::awardsWaiting || state == ExpeditionState::ended;
    const std::string idleText = done ? LanguageConfig::phrase("探索完成") : LanguageConfig::Get(pausedText);
    setText("_N_time", runs ? TimeUtil::getTimeStr(expedition->c_end_time) : idleText);
    // Outside a running state there is no price to show, and nullopt says so.
    showSpeedPrice(*this, runs ? std::optional(village().calDunSpeedCost(expedition->c_end_time)) : std::nullopt);
    showButton(*b("_N_btn_speed"), done ? "领取奖励" : "马上完成", runs || done);
}
