// The hero model. Each table is read when it is first asked for; an id that a table lacks gives null.
// The one instance lives for the whole run, and so do the rows that it hands out.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "heroes/MercAttCfgVo.h"
#include "heroes/MercInitCfgVo.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class YLStartManager : public MGManager {
public:
    static YLStartManager& getInstance();

    const MercInitCfgVo* getMercInitCfgVo(int mercCfgId);
    const MercAttCfgVo* getAttCfgByMercId(int mercCfgId);
    const std::vector<int>& getmainRoles() const { return mainRoles; } // the identities of the player's own hero

    // A main hero's template keeps the nickname of its first fetch until one of these is called.
    void nameChange();
    void dispose() override;

private:
    YLStartManager();

    std::vector<int> mainRoles;
    std::optional<ConfigDictionary<MercInitCfgVo>> templates;
    std::optional<ConfigDictionary<MercAttCfgVo>> attributes;
    std::map<int, std::string> tableNames; // of the templates that carry the nickname now
};
