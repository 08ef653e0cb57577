// Star-up: which template a hero turns into, from which level, and for what.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/StarUpSource.h"
#include "net/records/heroes.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

// A row of "yl_compose.xml".
struct MercCpVo {
    int id = 0;
    int mer1 = 0, mer2 = 0; // the template before and after
    int lv = 0;
    int stuff_id = 0; // the group of materials
};
BOOST_DESCRIBE_STRUCT(MercCpVo, (), (id, mer1, mer2, lv, stuff_id))

// A row of "merc_upstar_stuff.xml".
struct MerCpStuffVo {
    static constexpr int ITEM = 1; // every other type is a hero template

    int id = 0, num = 0, type = 0;
};

class YLCPManager : public Model<YLCPManager>, public StarUpSource {
public:
    YLCPManager();

    const MercCpVo* get_compose_cfg(int cfgId) const;          // the first row that starts from the template, or null
    std::vector<MerCpStuffVo> get_compose_stuff(int id) const; // in the order of the file

    bool checkCp(const MercBaseInfo& hero) const { return get_compose_cfg(hero.mercCfgId) != nullptr; }
    bool checkCanCp(const MercBaseInfo& hero) const; // every owned hero counts as material here, free or not

    // As that of `HeroFormulas`, with the leader skill and the ultimate kept.
    SCMD1501Info getAfterAttri(const SCMD1501Info& cmd, int lv1, int lv2, int mer1, int mer2);
    std::string get_des(int type, int id); // where a material is found; empty when the table doesn't say

    int MER_ID() const { return MER_ID_; }
    void setMER_ID(int mercId);

    ForRole<int> CP_RESULT; // of the last star-up; 1 is success

private:
    std::optional<int> neededLevel(const MercBaseInfo& hero) const override;
    bool hasAllFor(const MercBaseInfo& hero) const override { return checkCanCp(hero); }
    void keepResult(int result) override { CP_RESULT = result; }

    ForRole<int> MER_ID_;
    Table<std::vector<MercCpVo>> steps;
    Table<std::map<int, std::vector<MerCpStuffVo>>> materials;
};
