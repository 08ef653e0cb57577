// The part of `WelfareManager` that asks the other features' models what the player can take.
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/saturated.h"
#include "items/alchemy/LianJiMgr.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "welfare/WelfareManager.h"
#include "welfare/WelfareXmlMgr.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/cardDraw/ContinueLoginRewardManager.h"
#include "welfare/centre/AchievementSource.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/signIn/LoginAwardDataMgr.h"

#include <algorithm>

namespace {

// The ids that notices carry in `WelfareNoticeVo::id`. They have to agree with the notice table:
// `getHDNum` counts 0 for an id it does not know, so a mismatch shows no badge and no error.
enum Activity {
    cardDraw = 7,
    upgradeTargets = 8,
    wishingPool = 9,
    signIn = 11,
    staminaGift = 12,
    levelAwardAndTargets = 13,
    achievements = 17,
    chargeAwards = 18,
    alchemy = 44,
};

constexpr int welfareBoard = 1;

int claimableTargets(const WelfareAwards& awards) {
    return static_cast<int>(std::ranges::count(awards.getSWCfgs(), AwardState::claimable, &WelfareCfg::state));
}

bool isClaimable(const WelfareAwardVo* award) {
    return award && award->getStatus == AwardState::claimable;
}

int freeAlchemyTries() {
    // Until the first answer there is no state, and the tries count as 0.
    const auto& state = LianJiMgr::getInstance().lianJiInfo.last();
    return state ? state->c_freeTimes.value : 0;
}

int awardsAsInviter(const SCMD107& invites) {
    // The comparison adds 1 or 0: three listed awards and a claimable one for inviting give 4.
    return static_cast<int>(invites.k_awardList.size()) + (invites.e_inviteAwardState.value == InviteState::claimable);
}

int awardsAsInvited(const SCMD107& invites) {
    return (invites.i_chongZhiAwardState.value == InviteState::claimable) +
           (invites.j_inviteCodeAwardState.value == InviteState::claimable);
}

} // namespace

WelfareManager::Notices WelfareManager::getFLNotices() const {
    Notices rows = WelfareXmlMgr::getInstance().getNotices();
    // The predicate names the rows to drop. The card draw's row stays while `isNotShow` returns
    // true and goes when it returns false, the reverse of what the name suggests. Erasing removes
    // pointers from this list, not the rows themselves.
    std::erase_if(rows, [](const WelfareNoticeVo* row) {
        return row->tabid != welfareBoard ||
               (row->id == cardDraw && !ContinueLoginRewardManager::getInstance().isNotShow());
    });
    return rows;
}

int WelfareManager::getHDNum(int id) const {
    switch (id) {
    case cardDraw: return ContinueLoginRewardManager::getInstance().getLeftTime();
    case upgradeTargets: return claimableTargets(*this);
    // Before the prices are known this counts 0; the recount in `onWishingPrices` corrects it.
    case wishingPool: return wishPrices.last() ? wishPrices.last()->c_run.value : 0;
    case signIn: return LoginAwardDataMgr::getInstance().claimableDays();
    case staminaGift: return hasStaminaGift();
    // A claimable fixed award and two claimable targets give 1 + 2 = 3.
    case levelAwardAndTargets: return isClaimable(getFixedAwardVo()) + claimableTargets(*this);
    case achievements: return AchievementSource::claimable();
    case Activity::chargeAwards: return static_cast<int>(std::ranges::count_if(getDynamicAwards(), isClaimable));
    case alchemy: return freeAlchemyTries();
    default: return 0;
    }
}

void WelfareManager::refreshHDTips() const {
    // Counted from nothing on every call, so it can run after any change, in any order. The sum is
    // 64 bits wide and narrowed only when sent: two counts of 2,000,000,000 reach the button as
    // the largest int instead of wrapping to a negative number.
    std::int64_t total = 0;
    const auto count = [&total](int tab, std::int64_t number, bool tabIsThere = true) {
        total += number;
        if (tabIsThere)
            GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                                       TabCount{ContentType::TYPE_6, tab, saturated(number)});
    };
    const auto sumOf = [this](const Notices& board) {
        std::int64_t sum = 0;
        for (const WelfareNoticeVo* notice : board)
            sum += getHDNum(notice->id);
        return sum;
    };
    // Empty until the invitations are known; both invitation counts are 0 until then.
    const auto& invites = InviteModel::getInstance().awardData;
    const bool invitationsAreOn = EntryMgr::getInstance().isOpenInvite();

    count(PopKey::UI_WELFARE_HD, sumOf(getHDNotices()));
    count(PopKey::UI_WELFARE_FL, sumOf(getFLNotices()));
    count(PopKey::INVITE_MY, invites ? awardsAsInviter(*invites) : 0, invitationsAreOn);
    count(PopKey::INVITE_OTHER, invites ? awardsAsInvited(*invites) : 0, invitationsAreOn);
    count(PopKey::ACTIVE_REWARD, ActiveRewardMgr::getInstance().getActiveCanGetNum());
    // Zero is still sent, so the tab is given a number. A real count here would enter `total` a
    // second time beside the board's.
    count(PopKey::ACHIEVEMENT_MAIN_PANEL, 0); // achievements count on the welfare board
    // Comes last, when every `count` above has added to `total`. A total below zero is sent as 0.
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                               ButtonMark{ContentType::TYPE_6, std::max(saturated(total), 0)});
}
