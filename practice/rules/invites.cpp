// Invitations: the player's own code and its gifts, and the code that one of the cast sends him by mail.
#include "net/records/invites.h"

#include "practice/game/Rule.h"
#include "practice/rules/gifts.h"
#include "practice/rules/mail.h"
#include "practice/rules/textSearch.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "welfare/invites/inviteRows.h"

namespace {

constexpr std::string_view briarsCode = "CV700011";
// Two minutes, in milliseconds.
constexpr Millis timeToWrite = 120'000;

struct Invites {
    // A claim on record outweighs the count, so a milestone that has been paid never becomes
    // claimable again.
    int stateOf(const InviteMilestone& milestone) const {
        if (std::ranges::count(milestonesClaimed, milestone.id) > 0)
            return InviteState::claimed;
        return invited >= milestone.invite_count ? InviteState::claimable : InviteState::open;
    }

    int invited = 0;
    List<int> milestonesClaimed;
    List<SCMDAwardVo> rebates;
    int codeAward = 0, rechargeAward = 0; // each an `InviteState`
    bool hasHeardOfCode = false;
};
BOOST_DESCRIBE_STRUCT(Invites, (), (invited, milestonesClaimed, rebates, codeAward, rechargeAward, hasHeardOfCode))

const std::vector<InviteMilestone>& milestones() {
    return sampleTables::kept<InviteMilestone>("LoadJIT/fl_invitecode_new.xml");
}

std::string ownCode(Session& session) {
    return "CV" + std::to_string(session.state()["userId"].toInt());
}

void tell(Session& session, const Invites& invites) {
    // Takes the first milestone beyond the present count, which is the nearest one only while the
    // rows stand in ascending order of `invite_count`. With 3 invited and milestones at 2 and 5,
    // the client is told that 2 are missing; past the last milestone it is told 0.
    const auto next = std::ranges::find_if(
        milestones(), [&](const InviteMilestone& each) { return each.invite_count > invites.invited; });
    // The record has room for exactly four milestone states, and `at` throws if the table has
    // fewer rows.
    const auto state = [&](int index) { return invites.stateOf(milestones().at(index)); };
    session.send(107, SCMD107{ownCode(session), invites.invited, 0,
                              next != milestones().end() ? next->invite_count - invites.invited : 0, state(0), state(1),
                              state(2), state(3), invites.rechargeAward, invites.codeAward, invites.rebates});
}

void sendBriarsLetter(Session& session) {
    // Every 107 that arrives before the letter starts another timer. The flag is tested and set in
    // one step when a timer fires, so the first one sends the letter and the others do nothing.
    if (Kept<Invites> invites(session, "invites"); !std::exchange(invites.hasHeardOfCode, true))
        mail::send(session, "Briar invites you",
                   "Good to see you on the road! Tap “Gifts”, pull the tabs to the left as far as they go, tap “Code” "
                   "and enter mine: " +
                       std::string(briarsCode) + ". There is something in it for both of us.");
}

// Each gives what the claim pays: nothing when it is not due.
Rewards takeRebate(Invites& invites, Int32 userId) {
    const auto rebate = std::ranges::find(invites.rebates, userId, &SCMDAwardVo::a_userId);
    if (rebate == invites.rebates.end())
        return {};
    // Read before the erasure, which invalidates `rebate`. Erasing the entry is also what keeps it
    // from being paid twice.
    const int diamonds = rebate->c_diamondNum.value;
    invites.rebates.erase(rebate);
    return {{AwardType::diamonds, 0, diamonds}};
}

Rewards takeMilestone(Invites& invites, int id) {
    const auto milestone = std::ranges::find(milestones(), id, &InviteMilestone::id);
    if (milestone == milestones().end() || invites.stateOf(*milestone) != InviteState::claimable)
        return {};
    invites.milestonesClaimed.push_back(id);
    return gifts::contentsOf(milestone->itemid);
}

// `state` refers to the field of `Invites` that belongs to the award, so the claim is recorded
// there. `type` is both the client's award type and the key of the row that names the gift.
Rewards takeAward(int& state, int type) {
    if (state != InviteState::claimable)
        return {};
    state = InviteState::claimed;
    const InviteConfigVo& row = *sampleTables::find("LoadJIT/welfare_invite_code.xml", &InviteConfigVo::type, type);
    return {gifts::rewardFor(row.goodId, row.goodNum)};
}

// `b_userId` counts only for a rebate and `c_awardOrder` only for a milestone. A type that is not
// listed yields nothing, which `claim` answers with a refusal.
Rewards take(Invites& invites, const CCMD109& wish) {
    switch (const int type = wish.a_awardType.value) {
    case InviteAward::rebate: return takeRebate(invites, wish.b_userId);
    case InviteAward::milestone: return takeMilestone(invites, wish.c_awardOrder.value);
    case InviteAward::recharge: return takeAward(invites.rechargeAward, type);
    case InviteAward::code: return takeAward(invites.codeAward, type);
    default: return {};
    }
}

const Rule askState(107, [](Session& session, const Request&) {
    const Kept<Invites> invites(session, "invites");
    tell(session, invites);
    if (!invites.hasHeardOfCode)
        session.later(timeToWrite, {nullptr, [&session] { sendBriarsLetter(session); }});
});

const Rule enterCode(108, [](Session& session, const Request& request) {
    Kept<Invites> invites(session, "invites");
    const std::string code = request.as<CCMD108>().a_inviteCode;
    // Both later states, claimable and claimed, mean that a code was accepted, so an account can
    // profit from one code only. A wrong code leaves the state open for another try.
    if (invites.codeAward != InviteState::open)
        return session.refuse("You have entered a code already.");
    if (!isCode(briarsCode, code))
        return session.refuse(isCode(ownCode(session), code) ? "That is your own code." : "Nobody has that code.");
    invites.codeAward = InviteState::claimable;
    tell(session, invites);
});

const Rule claim(109, [](Session& session, const Request& request) {
    Kept<Invites> invites(session, "invites");
    // `take` marks the award as claimed while it works out the gifts, so `tell` below already
    // reports the new state.
    const Rewards due = take(invites, request.as<CCMD109>());
    if (due.empty())
        return session.refuse("There is nothing for you to claim.");
    gifts::give(session, due);
    tell(session, invites);
});

const OnRecharged openRechargeAward([](Session& session, int) {
    Kept<Invites> invites(session, "invites");
    // A recharge counts only after a code has been entered, whether or not that code's own gift
    // was claimed. Once the award has been opened, further recharges change nothing.
    if (invites.codeAward == InviteState::open || invites.rechargeAward != InviteState::open)
        return;
    invites.rechargeAward = InviteState::claimable;
    tell(session, invites);
});

} // namespace
