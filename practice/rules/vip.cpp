// VIP levels, their privileges and their gift packs.
#include "practice/rules/vip.h"

#include "engine/base/saturated.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/gifts.h"
#include "practice/sampleTables.h"
#include "vip/VipLevelVo.h"

namespace {

using namespace VIPTypeDefine;

// The index is the level and the value is the total of diamonds bought that it takes. The values
// have to rise, because vip::level searches them by halves, and the leading 0 gives level 0 to an
// account that has bought nothing.
constexpr int diamondsForLevel[] = {0, 60, 300, 1000, 2000, 5000, 10000, 20000, 40000, 70000, 100000, 150000, 200000};
// For these codes the standing shows today's uses; other codes are sent as UNCOUNTED. A privilege
// whose uses go through vip::countUse has to be listed here for the page to show them.
constexpr int countedDaily[] = {BUY_POWER_TYPE,
                                GOLD_PRAY_TYPE,
                                RECEIVE_POWER_TYPE,
                                BUY_BOSS_DUN_TIMES,
                                BUY_ROBBERY_TIMES_TYPE,
                                VIP_PRIVILEGE_COPY_GEM_RESET_TIMES,
                                VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES,
                                VIP_PRIVILEGE_FREE_ALCHEMY,
                                VIP_PRIVILEGE_YINGLING_UP,
                                VIP_PRIVILEGE_YINGLING_EXHANGE};

constexpr int firstPackPrice = 100, packPriceStep = 200, packWorthInPrices = 4;
constexpr int contactFormLevel = 6;

// Lies under the state key "vip". diamondsBought and raiseLevel reach the same number by the
// field's name in a string, so a new name for the field has to be carried over there.
struct Standing {
    int diamondsBought = 0;
    List<int> packsBought;
};
BOOST_DESCRIBE_STRUCT(Standing, (), (diamondsBought, packsBought))

int diamondsBought(Session& session) {
    return session.state()["vip"]["diamondsBought"].toInt();
}

// Null for a level that the table lacks. The loops over levels in sendPacks and vip::levelWithMore
// end on that null.
const VipLevelVo* rowOf(int level) {
    return sampleTables::find("LoadJIT/vip_level.xml", &VipLevelVo::id, level);
}

std::string counterOf(int privilege) {
    return "vipPrivilege" + std::to_string(privilege);
}

void sendStanding(Session& session) {
    const int level = vip::level(session);
    SCMD500 record{.a_vipLev = level, .b_hasCharge = diamondsBought(session)};
    // The row is used unchecked, so the table needs one for each level that vip::level can return,
    // level 0 included.
    for (SCMDVIPPrivilege& privilege : rowOf(level)->privilegesArr()) {
        const int code = privilege.a_type.value;
        privilege.c_gone =
            std::ranges::count(countedDaily, code) ? vip::usedToday(session, code) : SCMDVIPPrivilege::UNCOUNTED;
        record.d_curPrivilege.push_back(privilege);
    }
    // At the highest level there is no next row, and the fields for the next level keep their
    // defaults. With 450 bought the level is 2, and 1000 - 450 = 550 are still to go. Since level
    // + 1 is an index into diamondsForLevel, the table may not hold more levels than that array.
    if (const VipLevelVo* next = rowOf(level + 1)) {
        record.c_nextLevCharge = diamondsForLevel[level + 1] - record.b_hasCharge;
        for (const SCMDVIPPrivilege& privilege : next->privilegesArr())
            record.e_nextPrivilege.push_back({privilege.a_type, privilege.b_limit});
    }
    session.send(500, record);
}

int packPrice(int level) {
    // Level 1 costs 100 and level 3 costs 100 + 2 * 200 = 500, with a stated worth of four times
    // that, 2000.
    return firstPackPrice + (level - 1) * packPriceStep;
}

void sendPacks(Session& session, const Standing& standing) {
    SCMD501 record;
    // Packs of levels not yet reached are listed as on sale too; it is buyPack that checks the
    // player's level.
    for (int level = 1; const VipLevelVo* row = rowOf(level); ++level) {
        SCMDVIPAWARD pack{row->itemId, packPrice(level), packPrice(level) * packWorthInPrices, level,
                          std::ranges::count(standing.packsBought, level) > 0 ? SCMDVIPAWARD::BOUGHT
                                                                              : SCMDVIPAWARD::ON_SALE};
        for (const Reward& content : gifts::contentsOf(row->itemId))
            pack.e_pageGoods.push_back({content.b_cfg.value, content.c_num});
        record.a_awards.push_back(pack);
    }
    session.send(501, record);
}

const OnRecharged raiseLevel([](Session& session, int diamonds) {
    const int before = vip::level(session);
    // The sum is made in 64 bits and then limited, so a huge total cannot wrap round to a negative
    // one. The edit has to come before sendStanding and the comparisons below, as they work out
    // the level from the state.
    session.state().edit("vip").set("diamondsBought", saturated(std::int64_t{diamondsBought(session)} + diamonds));
    sendStanding(session);
    if (vip::level(session) > before)
        OnVipRaised::run(session);
    // Sent by the one payment that crosses the threshold: a rise from 5 to 7 sends it, one from 6
    // to 7 does not.
    if (before < contactFormLevel && vip::level(session) >= contactFormLevel)
        session.send(504, SCMD504{1});
});

const Rule askPacks(501, [](Session& session, const Request&) { sendPacks(session, Kept<Standing>(session, "vip")); });

const Rule buyPack(502, [](Session& session, const Request& request) {
    const int level = request.as<Int8>().value;
    Kept<Standing> standing(session, "vip");
    // The upper bound also guarantees a table row for the contents below, and the lower one shuts
    // out level 0, which has no pack.
    if (level < 1 || level > vip::level(session) || std::ranges::count(standing.packsBought, level) > 0)
        return session.refuse("This pack is not on sale for you.");
    // The percentage is taken in whole numbers: 500 at 80 percent comes to 400.
    if (!purse::pay(session, Currency::diamonds, packPrice(level) * activities::packPricePercent(session) / 100))
        return;
    standing.packsBought.push_back(level);
    gifts::give(session, gifts::contentsOf(rowOf(level)->itemId));
    sendPacks(session, standing);
});

const Rule askStanding(500, [](Session& session, const Request&) { sendStanding(session); });

} // namespace

int vip::level(Session& session) {
    // Finds the first threshold above the total and steps back one. With 300 bought that threshold
    // is 1000 at index 3, so the level is 2. From 200000 on there is none, and the end of the
    // array, 13, gives level 12.
    return static_cast<int>(std::ranges::upper_bound(diamondsForLevel, diamondsBought(session)) - diamondsForLevel) - 1;
}

int vip::limitAt(int level, int privilege) {
    const VipLevelVo* row = rowOf(level);
    return row ? row->limitOf(privilege) : 0;
}

int vip::limit(Session& session, int privilege) {
    return limitAt(level(session), privilege);
}

int vip::levelWithMore(Session& session, int privilege) {
    // Levels that leave the limit as it is are passed over, and the search ends at the first level
    // without a row.
    for (int higher = level(session) + 1; rowOf(higher); ++higher)
        if (limitAt(higher, privilege) > limit(session, privilege))
            return higher;
    return 0;
}

int vip::usedToday(Session& session, int privilege) {
    return daily::count(session, counterOf(privilege));
}

bool vip::hasUsesLeft(Session& session, int privilege) {
    const int allowed = limit(session, privilege);
    // The unlimited case has to be tested by itself, because its marker is negative and no count
    // is below it.
    return allowed == SCMDVIPPrivilege::UNCOUNTED || usedToday(session, privilege) < allowed;
}

int vip::usesLeft(Session& session, int privilege) {
    // More uses than the limit give 0 and not a negative number. An unlimited privilege would come
    // out as 0 too, so hasUsesLeft is the one to ask about those.
    return std::max(0, limit(session, privilege) - usedToday(session, privilege));
}

void vip::countUse(Session& session, int privilege, int times) {
    daily::add(session, counterOf(privilege), times);
}
