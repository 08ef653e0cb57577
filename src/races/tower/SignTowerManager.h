// The boss tower: the player's floors and today's entries as the server last told them, and its two tables.
#pragma once

#include "core/tables/Table.h"
#include "net/records/bossTower.h"
#include "races/tower/SignTowerVo.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <map>

namespace SignTowerEventDefine {

constexpr std::string_view SIGNTOWER_LIST_CHANGE = "SIGNTOWER_LIST_CHANGE";
constexpr std::string_view SHOW_HASENTERTIMES_CHANGE = "SHOW_HASENTERTIMES_CHANGE";

// Each opens its window, or closes it.
constexpr std::string_view SHOW_DROP_GOODS = "SHOW_DROP_GOODS";
constexpr std::string_view SHOW_STAR_STATUS = "SHOW_STAR_STATUS";
constexpr std::string_view SHOW_TIPS_VIEW = "SHOW_TIPS_VIEW";

} // namespace SignTowerEventDefine

class SignTowerManager : public Model<SignTowerManager> {
public:
    static constexpr int GATE = 27;
    // On the model itself, after the tab's count: the adventure's button may need its mark.
    static constexpr std::string_view BADGE_COUNTED = "badge_counted";

    SignTowerManager();

    const List<SCMD5300Info>& signTowerList() const { return floors; } // the highest first
    void setSignTowerList(List<SCMD5300Info> all);
    void mergeFloors(const List<SCMD5300Info>& changed);

    Told<int> hasEnterTimes{SignTowerEventDefine::SHOW_HASENTERTIMES_CHANGE, 5301, CCMD5301{}}; // today's entries
    int freeEntriesLeft() const;                 // 0 until the server has told today's entries
    int badge() const;                           // the free entries, once the tower is open
    std::optional<int> priceOfNextEntry() const; // likewise none

    const SignTowerVo* getSignTowerById(int id) const; // null without a row
    int getPayBuyTime(int entry) const;                // 0 without a row

    ForRole<SCMD5300Info> showStarInfo; // the floor that the drop and star windows show

private:
    void tellBadge();

    ForRole<List<SCMD5300Info>> floors;
    Table<std::map<int, SignTowerVo>> floorTable;
    Table<std::map<int, SignTowerPayVo>> priceTable;
};
