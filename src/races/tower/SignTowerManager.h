// The boss tower: the player's floors and today's entries as the server last told them, and its two tables.
// One for the run; it forgets the records when another role logs in.
#pragma once

#include "net/records/bossTower.h"
#include "races/tower/SignTowerVo.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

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

    SignTowerManager();
    void dispose() override;

    const List<SCMD5300Info>& signTowerList() const { return floors; } // the highest first
    void setSignTowerList(List<SCMD5300Info> all);
    void mergeFloors(const List<SCMD5300Info>& changed);

    void setHasEnterTimes(int used);
    int freeEntriesLeft() const;
    int badge() const; // the free entries, once the tower is open
    int priceOfNextEntry() { return getPayBuyTime(hasEnterTimes + 1); }

    const SignTowerVo* getSignTowerById(int id); // null without a row
    int getPayBuyTime(int entry);                // 0 without a row

    SCMD5300Info showStarInfo; // the floor that the drop and star windows show

private:
    void tellBadge() const; // to the adventure's button and tab

    List<SCMD5300Info> floors;
    int hasEnterTimes = 0;
    std::optional<std::map<int, SignTowerVo>> floorTable;
    std::optional<std::map<int, SignTowerPayVo>> priceTable;
};
