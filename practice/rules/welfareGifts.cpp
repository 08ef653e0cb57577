// What the welfare centre gives away: stamina, the rewards of two codes, and diamonds at certain levels.
// Also today's timetable.
#include "net/records/notices.h"
#include "net/records/welfare.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "practice/rules/rewards.h"
#include "practice/rules/textSearch.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "welfare/gifts/TLCfg.h"
#include "welfare/levelReward/LevelRewardManager.h"

namespace {

constexpr int freeEnergy = 12; // the activity
constexpr int levelRewardSignal = 4900;

// By the full hour. There is always one of them.
constexpr struct {
    // Also the name of the daily counter, so a serving that is renamed during the day could be
    // taken again.
    std::string_view name;
    int from, to;
} servings[] = {{"breakfast", 0, 12}, {"lunch", 12, 18}, {"supper", 18, 24}};

std::string_view presentServing() {
    std::string_view present;
    // The last serving that has begun wins, so they have to stand in order of time. At 13:00
    // breakfast and lunch have both begun, and lunch remains. Breakfast begins at hour 0, which is
    // why the result is not empty.
    for (const auto& [name, from, to] : servings)
        if (worldClock::todayAt(from) <= worldClock::now())
            present = name;
    return present;
}

void sendStaminaGift(Session& session) {
    session.send(4012, SCMD4012{1, daily::count(session, presentServing())});
}

const Rule tellStaminaGift(4012, [](Session& session, const Request&) { sendStaminaGift(session); });

const Rule takeStaminaGift(4013, [](Session& session, const Request&) {
    const TLCfg* gift = sampleTables::find("LoadJIT/tili_take.xml", &TLCfg::lv, vip::level(session));
    // The row is checked first, so that the serving is not used up when the VIP level has no gift.
    // The limit of 1 holds for each serving by itself, so a player can take three a day.
    if (!gift || !daily::use(session, presentServing(), 1))
        return session.refuse("You have had this serving already.");
    purse::add(session, Currency::energy, gift->value);
    session.send(4013, SCMD4013{gift->value});
    sendStaminaGift(session);
});

// Breakfast begins with the day, so the day's own hook announces it; the hook below leaves it out
// by asking for from > 0, or it would be told twice.
const OnNewDay breakfast(sendStaminaGift);

const OnNewMinute lunchAndSupper([](Session& session) {
    // Both times are cut to whole minutes, so the hook may run at any second of the minute:
    // 12:00:37 still matches 12:00:00.
    for (const auto& [name, from, to] : servings)
        if (from > 0 && worldClock::now() / worldClock::minute == worldClock::todayAt(from) / worldClock::minute)
            sendStaminaGift(session);
});

// Kept in the account's state together with its rewards. redeemed is 0 or 1, and a redeemed code
// stays in the list, so that a second try gets its own refusal.
struct Code {
    int type = 0;
    std::string word;
    List<SCMD4011Info> rewards;
    int redeemed = 0;
};
BOOST_DESCRIBE_STRUCT(Code, (), (type, word, rewards, redeemed))

struct Codes {
    List<Code> known;
};
BOOST_DESCRIBE_STRUCT(Codes, (), (known))

void sendNewbieCard(Session& session, const Codes& codes) {
    // The card stays open while at least one newbie code is unredeemed.
    const bool isOpen = std::ranges::any_of(
        codes.known, [](const Code& code) { return code.type == GiftCodeType::newbie && !code.redeemed; });
    session.send(4010, SCMD4010{isOpen ? 1 : 0});
}

const Rule tellNewbieCard(4010, [](Session& session, const Request&) {
    sendNewbieCard(session, Kept<Codes>(session, "giftCodes"));
});

const Rule redeem(4011, [](Session& session, const Request& request) {
    const auto typed = request.as<CCMD4011>();
    Kept<Codes> codes(session, "giftCodes");
    const auto code =
        std::ranges::find_if(codes.known, [&](const Code& each) { return isCode(each.word, typed.b_str); });
    // The word is looked up first and its type compared afterwards, so a right word entered under
    // the wrong type is refused like an unknown one.
    if (code == codes.known.end() || code->type != typed.a_type.value)
        return session.refuse("There is no such code.");
    // Reads the old mark and sets the new one in a single step, before a reward is given.
    if (std::exchange(code->redeemed, 1))
        return session.refuse("You have redeemed this code already.");
    for (const SCMD4011Info& item : code->rewards)
        rewards::give(session, {{AwardType::item, item.a_cfg.value, item.b_num}});
    session.send(4011, SCMD4011{code->type, code->rewards});
    sendNewbieCard(session, codes);
});

const OnLevelsGained levelReward([](Session& session, int oldLevel, int newLevel) {
    // The old level is left out and the new one included. A rise from 9 to 12 pays the rows for
    // 10, 11 and 12, so a jump skips none, and the next rise, which starts from 12, does not pay
    // 12 again.
    for (const LevelRewardVo& row : sampleTables::kept<LevelRewardVo>("LoadJIT/level_reward.xml"))
        if (oldLevel < row.level && row.level <= newLevel) {
            purse::add(session, Currency::diamonds, row.rewardNum);
            session.send(9002, SCMD9002{levelRewardSignal, ""});
        }
});

const Rule timetable(4211, [](Session& session, const Request&) {
    SCMD4211 today;
    for (const auto& [name, from, to] : servings)
        today.a_infoList.push_back({freeEnergy, worldClock::todayAt(from), worldClock::todayAt(to)});
    session.send(4211, today);
});

} // namespace
