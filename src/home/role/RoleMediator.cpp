/*
 * Listens for the role upgrade event and turns it into a `LevelRise` for the level-up panel,
 * queued through `News`. A level with its own reward stops the panel.
 */
#include "home/role/RoleMediator.h"

#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/role/UpgradeView.h"
#include "tips/News.h"
#include "welfare/levelReward/LevelRewardManager.h"

namespace {

// A null entry and an entry for another level both count as no reward: asked for 12 and given the
// entry for 15, this returns false.
bool hasRewardAt(int level) {
    const LevelRewardVo* next = LevelRewardManager::getInstance().getLevelRewardVo(level);
    return next && next->level == level;
}

} // namespace

void RoleMediator::onRegist() {
    UpgradeView::getInstance();
    GameDispatcher::addNotify(MGEvents::Event_Role_Upgrade, {this, &RoleMediator::onUpgrade});
}

void RoleMediator::onRemove() {
    GameDispatcher::removeNotify(MGEvents::Event_Role_Upgrade, {this, &RoleMediator::onUpgrade});
}

void RoleMediator::onUpgrade(Event& event) {
    const auto& rise = event.data.get<RoleUpgrade>();
    // An account's first read tells the server which head was chosen on this device.
    SettingManager::getInstance().headId();
    // This return comes after the head has been read, so that the read happens on levels with a
    // reward too.
    if (hasRewardAt(rise.newLevel))
        return;
    UpgradeView& view = UpgradeView::getInstance();
    const LevelRise told{std::string(AccountInfo::nickName), rise.oldLevel, rise.newLevel};
    // The values are captured by copy, since `rise` refers into the event and must not be needed
    // when the panel's turn comes. The data is set before the view opens.
    News::getInstance().tell({&view,
                              [&view, told] {
                                  view.setData(told);
                                  view.show();
                              }},
                             &view);
}
