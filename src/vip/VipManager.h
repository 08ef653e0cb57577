// The player's VIP standing and gift packs as the server last sent them, and the table of what each level allows.
// Until a login's first record the level is 0 and no privilege is known.
#pragma once

#include "core/tables/Table.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"
#include "vip/VIPTypeDefine.h"
#include "vip/VipLevelVo.h"

#include <map>
#include <optional>

struct VIPPrivilege {
    bool canUse = true; // false for one of the next level
    int type = 0;
    int limit = 0; // -1: granted without a count
    int gone = 0;
};

class VipManager : public Controller<VipManager> {
public:
    VipManager();

    void requstVipInfo(); // the packs too, unless they are known
    void renewVipInfo();  // whatever is known
    void buyPack(int level) { send(502, Int8{level}); }
    void reqSaveHighVIPInfo(std::string_view qq, std::string_view tel);

    bool hasInit() const { return standing.has_value(); }
    int vipLev() const { return standing ? standing->a_vipLev.value : 0; }
    int hasCharge() const { return standing ? standing->b_hasCharge : 0; }
    int nextLevCharge() const { return standing ? standing->c_nextLevCharge : 0; }

    // Nothing before the first record. A code that a record lacks keeps its last values, or has zeros.
    std::optional<VIPPrivilege> getCurPrivilegeByType(int type) const;
    std::optional<VIPPrivilege> getNextPrivilegeByType(int type) const;
    std::optional<int> privilegeLimit(int type) const; // the current level's
    int getHasGoneByYpe(int type) const;

    const List<SCMDVIPAWARD>& nextVipAwards() const { return packs; }
    std::vector<SCMDVIPAWARD> unBuyVipAwards() const;
    const SCMDVIPAWARD* getVipAwardsById(int level) const;  // until the next list comes
    std::vector<const VipLevelVo*> getVipLevelsArr() const; // the levels from 1 on whose pack is on sale

    const VipLevelVo* getVipLevelById(int level) const; // null outside the table
    std::string getVipTitleStr(int level) const;
    int getDailyAwardPower() const;
    int getMaxPowerLimit() const;

    // A level above the highest counts as the highest.
    int getYLExchangeNumById(int level) const;
    int getTalentNumById(int level) const;
    const VipLevelVo* getNextVipVo(int level) const; // the first higher one that allows more trainings, or null

    void onStanding(const SCMD500& record);

private:
    using Privileges = std::map<int, VIPPrivilege>;

    void onPacks(const SCMD501& record);
    void onContactPrompt();
    std::optional<VIPPrivilege> lookUp(const Privileges& privileges, int type) const;
    int tableLimit(int level, int type) const;

    ForLogin<std::optional<SCMD500>> standing;
    ForLogin<Privileges> currentPrivileges, nextPrivileges;
    ForLogin<List<SCMDVIPAWARD>> packs;
    Table<std::vector<VipLevelVo>> levels;
};
