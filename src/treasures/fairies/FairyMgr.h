// The fairies' tables, the state of the hunt, and what the fairy pages and the points shop remember.
#pragma once

#include "core/tables/Table.h"
#include "items/bag/ItemBase.h"
#include "net/records/fairies.h"
#include "treasures/fairies/FairyInstance.h"
#include "treasures/fairies/fairyRows.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <deque>
#include <map>

class FairyMgr : public Model<FairyMgr> {
public:
    FairyMgr();

    static std::int64_t getTypePoint(int type); // the balance; 0 for a type that is none of the six

    const FairyCostVo* getCostVo(int mode, int id) const; // null without a row
    const FairyAttriVo* getAttriVo(int id, int lv) const; // likewise
    std::vector<FairyAttriVo> getAttriVos(int id) const;  // by level
    int getMaxLv(int id) const;                           // 0 without rows

    void setResultArr(const List<SCMD4501Info>& results); // announces the change

    // How many of an offer the shop is set to; 1 unless told otherwise.
    int getBuyNum(int id) const;
    void setBuyNum(int id, int num) { buyNums[id] = num; }
    void clearBuyNumDic() { buyNums.clear(); }

    ForRole<std::deque<SCMD4501Info>> resultArr;                  // those that the board has not shown yet
    Told<int> _endPos{FairyInstance::FAIRY_GET_POS_CHANGE, 4500}; // of the next hunt, and with it its price
    ForRole<ItemRef> _previewItem;
    ForRole<std::vector<int>> _eatItems; // the world ids of the chosen food, some of which may have left the bag

private:
    struct Tables {
        std::map<int, FairyCostVo> goldCosts, diamondCosts;
        std::map<int, std::map<int, FairyAttriVo>> levels; // by fairy, then by level
    };

    static Tables readTables();

    Table<Tables> tables;
    ForRole<std::map<int, int>> buyNums;
};
