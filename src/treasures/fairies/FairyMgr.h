// The fairies' tables, which are read at the first question, the state of the hunt, and what the fairy pages and the
// points shop remember. One for the run. What it remembers outlasts a logout, until another role logs in.
#pragma once

#include "items/bag/ItemBase.h"
#include "net/records/fairies.h"
#include "treasures/fairies/FairyInstance.h"
#include "treasures/fairies/fairyRows.h"
#include "ui/mvc/MGManager.h"

#include <deque>
#include <map>
#include <optional>

class FairyMgr : public Model<FairyMgr> {
public:
    FairyMgr();

    static std::int64_t getTypePoint(int type); // the balance; 0 for a type that is none of the six

    const FairyCostVo* getCostVo(int mode, int id); // null without a row
    const FairyAttriVo* getAttriVo(int id, int lv); // likewise
    std::vector<FairyAttriVo> getAttriVos(int id);  // by level
    int getMaxLv(int id);                           // 0 without rows

    // Both announce the change.
    void setResultArr(const List<SCMD4501Info>& results);
    void setEndPos(int position);

    // How many of an offer the shop is set to; 1 unless told otherwise.
    int getBuyNum(int id) const;
    void setBuyNum(int id, int num) { buyNums[id] = num; }
    void clearBuyNumDic() { buyNums.clear(); }

    std::deque<SCMD4501Info> resultArr; // those that the board has not shown yet
    int _endPos = 0;                    // of the next hunt; 0 until the server tells
    ItemRef _previewItem;
    std::vector<int> _eatItems; // the world ids of the chosen food, some of which may have left the bag

private:
    struct Tables {
        std::map<int, FairyCostVo> goldCosts, diamondCosts;
        std::map<int, std::map<int, FairyAttriVo>> levels; // by fairy, then by level
    };

    const Tables& tables();
    void forgetRole();

    std::optional<Tables> read;
    std::map<int, int> buyNums;
};
