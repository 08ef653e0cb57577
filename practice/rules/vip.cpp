// VIP levels and their privileges.
#include "practice/rules/vip.h"

#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/sampleTables.h"
#include "recharge/vip/VipLevelVo.h"

namespace {

using namespace VIPTypeDefine;

constexpr int diamondsForLevel[] = {0, 60, 300, 1000, 2000, 5000, 10000, 20000, 40000, 70000, 100000, 150000, 200000};
constexpr int countedDaily[] = {BUY_POWER_TYPE,
                                GOLD_PRAY_TYPE,
                                RECEIVE_POWER_TYPE,
                                BUY_BOSS_DUN_TIMES,
                                BUY_ROBBERY_TIMES_TYPE,
                                VIP_PRIVILEGE_COPY_GEM_RESET_TIMES,
                                VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES};

int diamondsBought(Session& session) {
    return session.state()["vip"]["diamondsBought"].toInt();
}

const VipLevelVo* rowOf(int level) {
    return sampleTables::find("LoadJIT/vip_level.xml", &VipLevelVo::id, level);
}

std::string counterOf(int privilege) {
    return "vipPrivilege" + std::to_string(privilege);
}

void sendStanding(Session& session) {
    const int level = vip::level(session);
    SCMD500 record{.a_vipLev = level, .b_hasCharge = diamondsBought(session)};
    for (SCMDVIPPrivilege& privilege : rowOf(level)->privilegesArr()) {
        const int code = privilege.a_type.value;
        privilege.c_gone =
            std::ranges::count(countedDaily, code) ? vip::usedToday(session, code) : SCMDVIPPrivilege::UNCOUNTED;
        record.d_curPrivilege.push_back(privilege);
    }
    if (const VipLevelVo* next = rowOf(level + 1)) {
        record.c_nextLevCharge = diamondsForLevel[level + 1] - record.b_hasCharge;
        for (const SCMDVIPPrivilege& privilege : next->privilegesArr())
            record.e_nextPrivilege.push_back({privilege.a_type, privilege.b_limit});
    }
    session.send(500, record);
}

const Rule askStanding(500, [](Session& session, const Request&) { sendStanding(session); });

} // namespace

int vip::level(Session& session) {
    return static_cast<int>(std::ranges::upper_bound(diamondsForLevel, diamondsBought(session)) - diamondsForLevel) - 1;
}

int vip::limitAt(int level, int privilege) {
    const VipLevelVo* row = rowOf(level);
    return row ? row->limitOf(privilege) : 0;
}

int vip::limit(Session& session, int privilege) {
    return limitAt(level(session), privilege);
}

int vip::usedToday(Session& session, int privilege) {
    return daily::count(session, counterOf(privilege));
}

bool vip::hasUsesLeft(Session& session, int privilege) {
    const int allowed = limit(session, privilege);
    return allowed == SCMDVIPPrivilege::UNCOUNTED || usedToday(session, privilege) < allowed;
}

void vip::countUse(Session& session, int privilege, int times) {
    daily::add(session, counterOf(privilege), times);
}
