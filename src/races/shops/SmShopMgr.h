// The mystery shop's offers, and the new one that a stage result shows: the one on show, or else the next.
#pragma once

#include "net/records/mysteryShop.h"
#include "races/shops/SmShopVO.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

namespace SmShopEvent {

constexpr std::string_view SM_SHOP_GOODS_CHANGE = "SM_SHOP_GOODS_CHANGE";
constexpr std::string_view SM_SHOP_ICON_SHOW = "SM_SHOP_ICON_SHOW"; // the number of offers
constexpr std::string_view REFRESH_SMSHOP = "REFRESH_SMSHOP";       // what a stage result shows of them has changed

} // namespace SmShopEvent

class SmShopMgr : public Model<SmShopMgr> {
public:
    const std::vector<SmShopVO>& goods() const { return offers; }
    void setGoods(const List<SCMD1231GoodsInfo>& listed); // they are sorted by slot
    void refreshGoods(const SCMD1234& replacement);       // it takes the old one's place

    const std::optional<SmShopVO>& showVo() const { return shown; }
    void setShowVo(const SCMD1233Info* pushed); // null for none
    void refreshSetShowVo(const SCMD1234& replacement);

    void forgetNewOffers();

    ForRole<int> newSmGoodNum;         // of the last push, until a stage result has closed
    ForRole<int> buyForFriendGoodsId;  // the slot that is being given to a friend
    ForRole<std::string> friendTipStr; // the question before a gift, up to the friend's name

private:
    void announceList() const;

    ForRole<std::vector<SmShopVO>> offers;
    ForRole<std::optional<SmShopVO>> shown;
};
