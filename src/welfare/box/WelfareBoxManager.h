// The parcels that the server keeps for the player until they are taken.
#pragma once

#include "net/records/welfare.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class WelfareBoxManager : public Model<WelfareBoxManager> {
public:
    std::vector<SCMD4100Info> getAward() const; // by id
    bool isEmpty() const { return parcels.empty(); }

    void setAward(const List<SCMD4100Info>& arrived, bool isAll = false); // or they join those that are there
    void takeAward(int id);
    void clearAllBox();

private:
    ForLogin<std::map<int, SCMD4100Info>> parcels;
};
