// The player's heroes and the hero tables, each table read when first asked for. Table rows last for the whole run;
// a push may remove a hero, so screens keep hero ids. An unknown id gives null, and lists come by ascending hero id.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "heroes/roster/MercAttCfgVo.h"
#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "heroes/roster/MercTuPoCfgVo.h"
#include "net/records/heroes.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class YLStartManager : public MGManager {
public:
    static YLStartManager& getInstance();

    const MercBaseInfo* getBaseInfoByMercId(int mercId) const;
    const SCMD1501Info* getExInfoByMercId(int mercId) const;
    std::vector<MercBaseInfo> getMercArr() const;

    std::vector<MercBaseInfo> getTeamMember(int team) const; // 0: the battle team and the mates together
    int getTeamAvgLv(int team) const;
    int get_now_cost();                       // of the battle team
    int getLvLimit(const MercBaseInfo& hero); // 0 when the tables don't know the hero

    // One column of each hero's template, such as "resId". Heroes without a template are left out.
    std::vector<int> getMerInitValuesByKey(std::string_view key, const std::vector<MercBaseInfo>& heroes);
    std::vector<int> getMerInitValuesByKey(std::string_view key) { return getMerInitValuesByKey(key, getMercArr()); }

    int new_mun() const { return new_mun_; } // heroes not yet looked at
    void setNew_mun(int count);

    const MercInitCfgVo* getMercInitCfgVo(int mercCfgId);
    const MercAttCfgVo* getAttCfgByMercId(int mercCfgId);
    const std::vector<int>& getmainRoles() const { return mainRoles; } // the identities of the player's own hero
    const MercTuPoCfgVo* getTpVoByStar(int star);
    bool isBreakthroughMaterial(int mercCfgId);

    // A main hero's template keeps the nickname of its first fetch until one of these is called.
    void nameChange();
    void dispose() override;

    // Written by `YLStartController`.
    std::map<int, MercBaseInfo> baseMercDic;
    std::map<int, SCMD1501Info> exMercDic;
    bool init = false;      // extended records have arrived since the last `dispose`
    bool resetFlag = false; // from `dispose` until base records have been applied

private:
    YLStartManager();
    const std::map<int, MercTuPoCfgVo>& breakthroughRules();

    int new_mun_ = 0;
    std::vector<int> mainRoles;
    std::vector<int> mainTpRoles;
    std::optional<std::map<int, MercTuPoCfgVo>> breakthroughs;
    std::optional<ConfigDictionary<MercInitCfgVo>> templates;
    std::optional<ConfigDictionary<MercAttCfgVo>> attributes;
    std::map<int, std::string> tableNames; // of the templates that carry the nickname now
};
