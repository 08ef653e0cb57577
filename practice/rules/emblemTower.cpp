// The emblem tower: its floors, its resets and its champions, whose slots go back to their first holders each day.
#include "battle/run/SceneType.h"
#include "net/records/guildBattle.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/rules/towers.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

using towers::EmblemClimb;

namespace {

constexpr int towerFight = 4; // the result's fight type
constexpr int freeResets = VIPTypeDefine::VIP_PRIVILEGE_COPY_EMBLEM_RESET_TIMES;
constexpr int championScene = 16001, championCopyType = 16;
constexpr int championStrength = 250; // per cent
constexpr std::string_view exploring = "Your team is out exploring the vault.";

const std::vector<HZCopyVo>& floors() {
    return sampleTables::kept<HZCopyVo>("LoadJIT/emblem_copy.xml");
}

// Returns a copy, for reading only. Code that moves the climb on holds a Kept of its own, as
// reset, climbOn and takeSlot do.
EmblemClimb climbOf(Session& session) {
    return Kept<EmblemClimb>(session, "emblemTower");
}

// Who has cleared the tower stays on its last floor.
const HZCopyVo& standingOn(const EmblemClimb& climb) {
    // climbOn sets the floor to the cleared one's id plus 1, so after the last floor the number
    // has no row and this falls back to the last row.
    const HZCopyVo* floor = towers::emblemFloor(climb.floor);
    return floor ? *floor : floors().back();
}

int ownId(Session& session) {
    return session.state()["userId"].toInt();
}

const Rule askState(2800, [](Session& session, const Request&) { towers::tellEmblemTower(session, climbOf(session)); });

const Rule reset(2803, [](Session& session, const Request&) {
    Kept<EmblemClimb> climb(session, "emblemTower");
    // Refers to the table's row and not to the climb, so it stays valid while climb.floor changes
    // below.
    const HZCopyVo& floor = standingOn(climb);
    // A run that is out was settled for floors counted from the present one, and collecting it
    // sets the floor anew. A reset in between would be overwritten.
    if (!climb.exploration.empty())
        return session.refuse(exploring);
    // Free resets are used up before anything is charged. The floor changes only when one of the
    // two has gone through.
    if (vip::hasUsesLeft(session, freeResets))
        vip::countUse(session, freeResets);
    else if (!towers::payForReset(session, floor.resetCost))
        return;
    climb.floor = floor.resetId;
    towers::tellEmblemTower(session, climb);
});

// The floors

bool admitToFloor(Session& session, const CopyVo& copy) {
    // Asks for the floor's row directly and not through standingOn: once the tower is cleared
    // there is no row, and the last floor can't be fought again before a reset.
    const EmblemClimb climb = climbOf(session);
    const HZCopyVo* floor = towers::emblemFloor(climb.floor);
    if (!climb.exploration.empty())
        session.refuse(exploring);
    else if (!floor || floor->scendId != copy.id)
        session.refuse("You are not on that floor.");
    else
        return true;
    return false;
}

// Only a won fight counts. The points are added to the result's rewards, not to the purse, and the
// floor becomes the next id, which after the last floor names no row.
void climbOn(Session& session, const fight::Run&, Result& result) {
    if (!result.won)
        return;
    Kept<EmblemClimb> climb(session, "emblemTower");
    const HZCopyVo& floor = standingOn(climb);
    result.rewards.push_back({AwardType::emblemPoints, 0, floor.integral});
    climb.floor = floor.id + 1;
}

const runs::Kind floorFight(SceneType::HZCOPY, {.admit = admitToFloor, .decided = climbOn, .fightType = towerFight});

// Waits for the award because the answer carries the purse's emblem points, and climbOn has only
// listed the new ones in the result. Floors and duels share the fight type, so both end here.
const OnAwardPaid tellTheFloor([](Session& session, const Result& result) {
    if (result.fightType == towerFight)
        towers::tellEmblemTower(session, climbOf(session));
});

// The champions

const HZLeiZhuVo* slotInReach(Session& session) {
    // The floor's row names the slot that can be challenged from it. Null when the table has no
    // such slot, which every caller has to check.
    return sampleTables::find("LoadJIT/emble_leizhu.xml", &HZLeiZhuVo::id, standingOn(climbOf(session)).boss);
}

// Slot ids count from 1 and the holders from 0: slot 3 is at index 2.
int holderOf(Session& session, int slotId) {
    return climbOf(session).holders.at(slotId - 1);
}

// The player's own name and head come from the session's state, since the account itself is looked
// for before the cast. A holder found in neither place makes an empty slot, with 0 for its second
// value and its holder.
SCMD2804 slotRecord(Session& session, int slotId, int holder) {
    const Value& role = session.state()["role"];
    if (holder == ownId(session))
        return {slotId, 1, role["f_headIcon"].toInt(), role["a_userName"].toText(), holder};
    if (const cast::Player* player = cast::find(holder))
        return {slotId, 1, player->head, player->name, holder};
    return {slotId, 0, 0, "", 0};
}

// A slot that nobody known holds may be challenged too; planDuel then sets monsters in it. Only
// the player's own slot, or a floor without one, is refused.
bool mayChallenge(Session& session) {
    const HZLeiZhuVo* slot = slotInReach(session);
    if (slot && holderOf(session, slot->id) != ownId(session))
        return true;
    session.refuse("There is no champion for you to challenge here.");
    return false;
}

const Rule askSlots(2806, [](Session& session, const Request&) {
    const EmblemClimb climb = climbOf(session);
    SCMD2806 all;
    int slotId = 0;
    for (const int holder : climb.holders)
        all.a_leiZhuArr.push_back(slotRecord(session, ++slotId, holder));
    session.send(2806, all);
});

// Grants the scene before sending the client there. The duel's admit asks mayChallenge once more
// on entry, since the floor or the holder may have changed after this answer.
const Rule challenge(2805, [](Session& session, const Request&) {
    if (!mayChallenge(session))
        return;
    runs::grant(session, championScene);
    session.send(1148, SCMD1148{championScene, ""});
});

// Keeps the usual plan and replaces only the opponents: the holder's own party if the cast knows
// the holder, otherwise the slot's monsters, strengthened by championStrength.
fight::RunPlan planDuel(Session& session, const CopyVo& copy) {
    fight::RunPlan plan = runs::usualPlan(session, copy);
    if (const HZLeiZhuVo* slot = slotInReach(session)) {
        const cast::Player* player = cast::find(holderOf(session, slot->id));
        plan.opponents = {player ? fight::partyOf(*player)
                                 : fight::scaled(fight::monsterParty(slot->bossGroupId), championStrength)};
    }
    return plan;
}

// The slot is found again from the climb, which a duel doesn't move, as only climbOn raises the
// floor. Prizes with item id 0 are empty places in the row and are left out.
void takeSlot(Session& session, const fight::Run&, Result& result) {
    const HZLeiZhuVo* slot = slotInReach(session);
    if (!result.won || !slot)
        return;
    for (const HZLeiZhuVo::Prize prize : slot->prizes())
        if (prize.itemId != 0)
            result.rewards.push_back({AwardType::item, prize.itemId, prize.count});
    Kept<EmblemClimb> climb(session, "emblemTower");
    // The new holder is written before the end of the fight is told, so planDuel meets this
    // player's id from now on and mayChallenge refuses the same slot.
    climb.holders.at(slot->id - 1) = ownId(session);
    session.send(2804, slotRecord(session, slot->id, ownId(session)));
}

const runs::Kind duel(championCopyType, {.plan = planDuel,
                                         .admit = [](Session& session, const CopyVo&) { return mayChallenge(session); },
                                         .decided = takeSlot,
                                         .fightType = towerFight});

} // namespace

const HZCopyVo* towers::emblemFloor(int id) {
    return sampleTables::find("LoadJIT/emblem_copy.xml", &HZCopyVo::id, id);
}

// Takes the climb from its caller, so that a floor just changed there is the one told. The emblem
// points follow in a record of their own and are read from the purse, so rewards must be paid
// before this call.
void towers::tellEmblemTower(Session& session, const EmblemClimb& climb) {
    session.send(2800, SCMD2800{climb.floor, vip::usesLeft(session, freeResets), 0, ""});
    session.send(2801, SCMD2801{purse::amount(session, Currency::emblemPoints)});
}

// Charges a single currency and never splits the price, unlike purse::payCrystalsFirst: at a price
// of 50, someone with 40 crystals pays 50 diamonds. If neither suffices, the refusal is the one
// for diamonds.
bool towers::payForReset(Session& session, int price) {
    const bool crystalsSuffice = purse::amount(session, Currency::crystals) >= price;
    return purse::pay(session, crystalsSuffice ? Currency::crystals : Currency::diamonds, price);
}
