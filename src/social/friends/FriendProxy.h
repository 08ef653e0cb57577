// The player's friends and blocked players, the last search, and whom he has picked for a gift.
// It drives the count on the friends' tab.
#pragma once

#include "guild/board/WaitingGifts.h"
#include "net/records/friends.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

namespace FriendType {

constexpr int FRIEND_TYPE_ALL = 0, FRIEND_TYPE_FRIEND = 1, FRIEND_TYPE_BLACK = 2;

} // namespace FriendType

namespace FriendMessage {

constexpr std::string_view updateFriendList = "updateFriendList";
constexpr std::string_view updateSearchList = "updateSearchList";
constexpr std::string_view updateReturnBtnType = "updateReturnBtnType";

// Each with the role id.
constexpr std::string_view addFriend = "addFriend";
constexpr std::string_view moveToBlack = "moveToBlack";
constexpr std::string_view delFriend = "delFriend";
constexpr std::string_view updateJiaoHu = "updateJiaoHu";
constexpr std::string_view gaveTiLi = "gaveTiLi";

} // namespace FriendMessage

class FriendProxy : public Model<FriendProxy>, public WaitingGifts {
public:
    FriendProxy() { provide(this); }

    const SCMDFriendVo* getFriendVo(int id) const;
    std::vector<SCMDFriendVo> getTypeList(int type) const;
    int checkLingqu() const; // the friends whose gift waits

    const SCMDSearchInfo* getSearchInfo(int id) const;
    const std::vector<SCMDSearchInfo>& getSearchList() const { return found; }

    // Each announces itself, whether or not an entry has matched.
    void updateList(const SCMD1800& record);
    void moveToBlack(const SCMD1802& record);
    void delFriend(const SCMD1803& record);
    void updateSearchList(const SCMD1804& record);
    void addFriend(const SCMDFriendVo& record);
    void updateJiaoHu(const SCMD1806& record);
    void updataGaveTiLiState(const SCMD1807& record);
    void updateGetTiliState(const SCMD1808& record);
    void updatePowerStatusList(const SCMD1809& record);

    // A shop sets its flag before it opens the picker, and buys for the first of the picked role ids.
    ForRole<bool> iscomFromMarket, iscomFromSmShop;
    ForRole<std::vector<int>> selectFriendArr;

private:
    bool hasWaitingGift() const override { return checkLingqu() > 0; }
    void announceGifts() const;

    ForLogin<std::vector<SCMDFriendVo>> entries;
    ForLogin<std::vector<SCMDSearchInfo>> found;
};
