// Which hero the detail pop-up shows. Every way to open it leads through here and ends in "merc_show_ziliao".
// Material heroes are refused with a tip, unknown ones in silence; either way the hero before stays.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "net/records/heroes.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class HeroSet;

struct ShownHero {
    MercBaseInfo base;
    std::optional<SCMD1501Info> ex; // none until its extended record has come
    const MercInitCfgVo& kind;
    std::string name; // another player's main hero carries his name
    bool isOwn;       // a hero of the roster, opened by id: only such a one can be locked
};

class YLZiLiaoManager : public Model<YLZiLiaoManager> {
public:
    void setCurMecrId(int mercId);   // an own hero, or else one of the other player's
    void showOthersHero(int mercId); // one of the other player's, even when an own hero has that id

    // Level 0 is the template's first. `ex` replaces the computed values, and `nameTemplate` gives the name.
    void show_cfg(int cfgId, int lv = 0, const std::optional<SCMD1501Info>& ex = {},
                  const std::optional<MercInitCfgVo>& nameTemplate = {});
    void showCfginfo(const MercBaseInfo& base, const SCMD1501Info& ex,
                     const std::optional<MercInitCfgVo>& nameTemplate = {});

    int curMecrId() const { return mercId; } // the last one accepted by id
    std::optional<ShownHero> shown() const;  // as it is now; nothing once it has gone

private:
    void showHeroOf(const HeroSet& heroes, int id);

    const HeroSet* owner = nullptr; // null while a template is shown
    ForRole<int> mercId;
    ForRole<MercBaseInfo> _base;
    ForRole<SCMD1501Info> _ex;
    ForRole<std::optional<MercInitCfgVo>> _cfg;
};
