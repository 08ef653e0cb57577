/*
 * Turns a finished fight into a letter and a short notice that share one title. The outcome is a
 * victory, a defeat, or the damage done to a boss who can be fought on, and it picks both the
 * title's end and the story's sentence. The winnings follow as one line each, gathered from the
 * rewards, the extra text, the experience, the risen levels and a boss that was found.
 */
#include "practice/rules/fightReport.h"

#include "battle/run/SceneType.h"
#include "net/records/notices.h"
#include "practice/game/Session.h"
#include "practice/heroTables.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/items.h"
#include "practice/rules/mail.h"
#include "tips/awards/awardRules.h"

namespace {

// An award type that isn't an item or a hero gets its name from this table, so a new one needs a
// row here before it can be put in a letter.
constexpr std::pair<int, const char*> currencies[] = {
    {AwardType::diamonds, "diamonds"},
    {AwardType::crystals, "crystals"},
    {AwardType::gold, "gold"},
    {AwardType::friendship, "friendship"},
    {AwardType::talent, "talent points"},
    {AwardType::fairyPoints, "fairy points"},
    {AwardType::guildBattlePoints, "guild points"},
    {AwardType::emblemPoints, "emblem points"},
    {AwardType::summonPoints, "summon points"},
    {AwardType::teamExperience, "team experience"},
    {AwardType::heroExperience, "hero experience"},
    {AwardType::wood, "wood"},
    {AwardType::contribution, "contribution"},
    {AwardType::arenaPoints, "arena points"},
};

std::string heroName(Session& session, Int16 cfgId) {
    return withNickname(heroTables::templateOf(cfgId.value)->name, session.state()["role"]["a_userName"].toText());
}

std::string nameOf(const Reward& reward) {
    if (reward.a_type.value == AwardType::item)
        return bag::row(reward.b_cfg.value).name;
    return std::ranges::find(currencies, reward.a_type.value, &std::pair<int, const char*>::first)->second;
}

// Each line begins with its own line break, so the pieces can be joined as they are: 50 gold gives
// "\n+50 gold". Heroes have no amount but one line each, so two of the same hero join in two
// lines.
std::string linesOf(Session& session, const Reward& reward) {
    if (reward.a_type.value != AwardType::hero)
        return reward.c_num > 0 ? "\n+" + std::to_string(reward.c_num) + ' ' + nameOf(reward) : "";
    std::string lines;
    for (int hero = 0; hero < reward.c_num; ++hero)
        lines += "\n" + heroName(session, reward.b_cfg) + " joins you";
    return lines;
}

// A trial's copy has the name of its boss, who would seem to be the one who has won or lost.
std::string nameOf(const CopyVo& copy) {
    return copy.type == SceneType::BOSS_TEST ? "Boss trial, " + copy.name : copy.name;
}

// The last that the heroes have met.
std::string opponentIn(const fight::Run& run) {
    const fight::Party& foe = run.outcomes.back().foe;
    return foe.matesName.empty() ? foe.name : foe.name + " and " + foe.matesName;
}

std::string winningsOf(Session& session, const LastFight& fight) {
    const Result& result = fight.result;
    Rewards rewards;
    gatherAwards(rewards, result.rewards);
    std::string lines;
    for (const Reward& reward : rewards)
        lines += linesOf(session, reward);
    if (!result.besides.empty())
        lines += "\n" + result.besides;
    if (result.experience > 0)
        lines += "\n+" + std::to_string(result.experience) + " hero experience";
    for (const SCMD2003YLLevUp& risen : result.levelUps)
        lines += "\n" + heroName(session, risen.a_mercCfgId) + " reaches level " + risen.c_levNext.toString();
    if (fight.told.m_bossId != 0)
        lines += "\nA boss, found on the way. It waits for you under \"Bosses\".";
    // The heading is put on only when there is something beneath it, so a fight that brought
    // nothing leaves the story alone.
    return lines.empty() ? lines : "\n\nWhat it has brought:" + lines;
}

} // namespace

void sendFightReport(Session& session, const LastFight& fight) {
    const fight::Run& run = fight.run(session);
    const std::string opponent = opponentIn(run), &bossPage = fight.result.bossPage;
    std::string outcome, story;
    if (fight.result.won) {
        outcome = "victory";
        story = "Your heroes have won against " + opponent + '.';
    } else if (bossPage.empty()) {
        outcome = "defeat";
        story = "Your heroes have lost against " + opponent + '.';
    } else {
        outcome = std::to_string(bossFights::damageOf(run)) + " damage";
        story = "Your heroes have wounded " + opponent + ". It waits for you under \"" + bossPage + "\".";
    }
    // A victory in the trial of a boss named X gives "Boss trial, X: victory", as the letter's
    // title and as the notice.
    const std::string title = nameOf(fight.plan.copy) + ": " + outcome;
    mail::send(session, title, story + winningsOf(session, fight), MailType::BATTLEINFO);
    session.send(4301, SCMD4301{.c_content = title});
}
