// The titles that the top places of four rankings carry: their table, the player's own, and who holds which.
// Entries without a row are left out of every text.
#pragma once

#include "core/color/colorMarkup.h"
#include "core/tables/Table.h"
#include "net/records/titles.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

namespace TitleEvent {

constexpr std::string_view TITLE_MY_CHANGE = "TITLE_MY_CHANGE";
constexpr std::string_view TITLE_RANK_CHANGE = "TITLE_RANK_CHANGE";

} // namespace TitleEvent

// A row of "title.xml".
struct TitleInfoVo {
    enum Ranking : int { POWER = 1, ROBBING, HEROES, GUILDS };

    std::string bonusText() const; // empty for a guild's title

    int id = 0, titleType = 0, titleId = 0;
    std::string titleName;
    int minRank = 0, maxRank = 0;
    std::string attrType;
    int attrValue = 0;  // in percent
    int titleColor = 0; // a grade
    std::string desc;   // the ranking's name
};
BOOST_DESCRIBE_STRUCT(TitleInfoVo, (),
                      (id, titleType, titleId, titleName, minRank, maxRank, attrType, attrValue, titleColor, desc))

class TitleMgr : public Model<TitleMgr> {
public:
    static constexpr int firstSharedPlace = 4, lastPlace = 10; // these places share one title

    TitleMgr();

    void setOwnTitles(const SCMD4800& record);
    void setHolders(const SCMD4803& record);

    const TitleInfoVo* getTitleBuyTypeAndId(int type, int id) const;
    const TitleInfoVo* titleOf(const SCMD4803Info& holder) const;

    std::vector<TextSegment> getMyTitle() const; // all but the last followed by "· "
    std::vector<TextSegment> getMyAttrs();       // their bonuses; it leaves the own titles ordered by ranking

    std::vector<SCMD4803Info> getShowItemInfos() const;                // places 1 to 4 of every ranking
    std::vector<SCMD4803Info> getTourToTenTitleByType(int type) const; // places 4 to 10 of one

    // Each is followed by "· ". Of the hero ranking's titles a player shows only his first.
    std::vector<TextSegment> getPlayerTitleById(int accountId) const { return titlesHeldBy(accountId, false); }
    std::vector<TextSegment> getPlayerTitleByFamilyId(int familyId) const { return titlesHeldBy(familyId, true); }

private:
    std::vector<TextSegment> titlesHeldBy(int holderId, bool isGuild) const;

    Table<std::map<std::pair<int, int>, TitleInfoVo>> titleDic; // by ranking and title
    ForRole<std::vector<SCMD4800Info>> own;
    ForRole<std::vector<SCMD4803Info>> holders;
};
