/*
 * Passes what the server sends about summons on to `YLZhaoHuanManager`, which keeps it and tells
 * the pages. The controller holds the page slots and stores no summon data itself. Its listeners
 * are set up in the constructor, before `InitServerData` can ask for anything.
 */
#include "summon/draw/YLZhaoHuanController.h"

#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/roster/YLStartController.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/ZhaoHuanFreeView.h"
#include "summon/draw/ZhaoHuanResultView.h"
#include "summon/draw/ZhaoHuanView.h"
#include "treasures/cards/FairyChangeView.h"

namespace {

void onResult(const SCMD1514& result) {
    SLOG::INFO("召唤成功");
    // The result is stored before the page is called up, so the page finds it when it opens. An
    // unwanted result is still stored, but no page opens for it.
    YLZhaoHuanManager::getInstance().setZHResultCmd(result);
    if (YLStartController::getInstance().summonResult.isWanted())
        ShowContentEvent::send(ContentType::ZH_RESULT);
}

void onLuck(const SCMD1527& luck) {
    YLZhaoHuanManager::getInstance().SetLucky(luck.a_Current.value, luck.b_Max.value);
}

} // namespace

// The result page's key is not that of its tab.
YLZhaoHuanController::YLZhaoHuanController()
    : paidPage(PopKey::YINGLING_ZHAOHUAN), freePage(PopKey::YINGLING_ZHAOHUAN_FREE),
      resultPage(PopKey::YINGLING_ZHAOHUAN_RESULT, {.answersTab = false}), pointsShop(PopKey::YINGLING_ZH_CHANGE) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::YINGLING_ZH_RESULT), {this, [this] { resultPage.show(); }});

    YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    _Socket.addCmdListener(1514, &onResult);
    _Socket.addCmdListener(1526, {&summons, &YLZhaoHuanManager::SetRemainTime});
    _Socket.addCmdListener(1527, &onLuck);
    _Socket.addCmdListener(1528, {&summons, &YLZhaoHuanManager::setZhaoHuanFreeList});
}

void YLZhaoHuanController::InitServerData() {
    // The numbers of free summons left are not asked for here but by `requestFreeTimes`, which the
    // free page calls.
    send(1526);
    send(1527);
}

void YLZhaoHuanController::disposeViewResource() {
    paidPage.dispose();
    resultPage.dispose();
}
