/*
 * Takes a gift from the tap in a shop to the point where its receiver is known. `begin` stores the
 * question and the id with the manager of the shop concerned and opens the friend picker. After
 * the player's OK the shop's controller calls `receiverOf`, which rebuilds the question and
 * compares it with the one agreed to.
 */
#include "races/shops/friendGifts.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "items/market/MarketMgr.h"
#include "pages/ShowContentEvent.h"
#include "races/shops/SmShopMgr.h"
#include "tips/warn.h"
#include "vip/VipManager.h"

namespace {

constexpr int payText = 393, forText = 394, toFriendText = 1919, paidText = 1920;
constexpr int leastVipLevel = 210; // a system value

// Used by both `begin` and `receiverOf`, since their texts must match to the letter. The friend's
// name is not part of it.
std::string questionUpToFriend(std::int64_t price, const std::string& name) {
    return friendGifts::questionUpTo(price, name) + LanguageConfig::Get(toFriendText);
}

} // namespace

bool friendGifts::areAllowed() {
    // The least level itself is enough.
    return VipManager::getInstance().vipLev() >= EntryMgr::getInstance().getSysInt(leastVipLevel);
}

void friendGifts::begin(FriendGiftSource::Shop shop, int id, std::int64_t price, const std::string& name) {
    FriendGiftSource::begin(shop);
    const std::string question = questionUpToFriend(price, name);
    if (shop == FriendGiftSource::Shop::market) {
        MarketMgr::getInstance().sendFriendTipStr = question;
        MarketMgr::getInstance().buyGoodId = id;
    } else {
        SmShopMgr::getInstance().friendTipStr = question;
        SmShopMgr::getInstance().buyForFriendGoodsId = id;
    }
    ShowContentEvent::send(ContentType::TYPE_BUY_FOR_FRIEND, PopKey::FRIEND_MAIN_PANEL_SPECIAL);
}

std::optional<int> friendGifts::receiverOf(std::int64_t price, const std::string& name) {
    const std::optional<FriendGiftSource::Gift> gift = FriendGiftSource::find();
    // Agreed at 80 and now priced at 100, the two texts differ and the result is empty. It is also
    // empty if no gift is found or no friend is set in it.
    return gift && gift->question == questionUpToFriend(price, name) ? gift->friendId : std::nullopt;
}

void friendGifts::tellPaid(int diamonds) {
    warn(LanguageConfig::substitute(paidText, diamonds));
}

std::string friendGifts::questionUpTo(std::int64_t price, const std::string& name) {
    return LanguageConfig::Get(payText) + std::to_string(price) + LanguageConfig::Get(forText) + name;
}
