/*
 * Lists the free kinds and asks for a summon when one is touched. While the page is active it has
 * the manager announce the free times every second, and each announcement sets the items again.
 * The numbers left come from the server, by way of `askServer`.
 */
#include "summon/draw/ZhaoHuanFreeView.h"

#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/draw/YLZhaoHuanController.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/summonRules.h"
#include "tips/warn.h"

namespace {

constexpr int freeBackground = 91;
constexpr int noRoomForFreeText = 28, usedUpText = 1358;
constexpr QVLayout freeRows{.ItemWidth = 584, .ItemHeight = 122, .PageSize = 4, .RowSpace = 0};
constexpr Point listPlace{28, 20};

void summonForFree(const MercZhaoHuanCfgVo* kind) {
    // Room is checked before the number left, so with both lacking only the warning about room
    // appears.
    if (!summonRules::hasRoomOrWarns(noRoomForFreeText))
        return;
    if (summonRules::isUsedUp(*kind))
        return warn(usedUpText);
    // A kind whose `times` is 0 passes 0 in place of a number left.
    YLStartController::getInstance().zhaoHuanFree(
        kind, kind->times > 0 ? YLZhaoHuanManager::getInstance().freeLeft(kind->type) : 0);
}

} // namespace

void ZhaoHuanFreeView::init() {
    ContentView::init();
    setBackgroundKey(freeBackground);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The list is built in code, so the class of its cell is all that must load before `initView`.
    loadClass({ZhaoHuanFreeItem::LAYOUT}, {this, &ZhaoHuanFreeView::initView});
}

void ZhaoHuanFreeView::onInitView() {
    list = add<YLZhaoHuanFreeList>(freeRows);
    list->setPosition(listPlace.x, listPlace.y);
    list->onSelect(&summonForFree);
}

void ZhaoHuanFreeView::listen(Listening& on) {
    for (const auto change : {YLZhaoHuanManager::FREE_LIST_CHANGE, YLZhaoHuanManager::FREE_REMAIN_CHANGE})
        on.event(YLZhaoHuanManager::getInstance(), change, {this, &ZhaoHuanFreeView::updateList});
}

void ZhaoHuanFreeView::onActive() {
    ContentView::onActive();
    YLZhaoHuanManager::getInstance().IsNotifyRemainChg = true;
    // Draws at once, without waiting up to a second for the next tick.
    updateList();
}

void ZhaoHuanFreeView::askServer() {
    YLZhaoHuanController::getInstance().requestFreeTimes();
}

void ZhaoHuanFreeView::onDeactive() {
    // The manager outlives the page and would go on announcing every second.
    YLZhaoHuanManager::getInstance().IsNotifyRemainChg = false;
    ContentView::onDeactive();
}

void ZhaoHuanFreeView::updateList() {
    list->setItems(YLStartManager::getInstance().getZhVoArray(true));
}
