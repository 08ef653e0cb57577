/*
 * Plays the client's part in fights against a practice server in the same process, with both on a
 * manual clock. Requests go out through the socket, the server is settled, and its answers reach
 * the listeners that the constructor has registered. They take `battle` from entered to scripted,
 * and a result empties it. Each settle() also looks into the server's session, which fills `begun`
 * with what was started, while `told` counts the results that were heard or read in letters.
 */
#include "support/FightClient.h"

#include "battle/run/SceneType.h"
#include "battle/run/StepEventInfo.h"
#include "battle/run/copyRules.h"
#include "engine/files/files.h"
#include "net/records/arena.h"
#include "net/records/guildBattle.h"
#include "net/records/heroHall.h"
#include "net/records/heroes.h"
#include "net/records/login.h"
#include "net/records/mail.h"
#include "net/records/notices.h"
#include "net/records/rob.h"
#include "net/records/towers.h"
#include "practice/game/GameServer.h"
#include "practice/game/WorldFile.h"
#include "practice/game/worldClock.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/gifts.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "support/scratch.h"
#include "tips/awards/awardRules.h"
#include "towers/emblem/HZCopyVo.h"

#include <algorithm>
#include <utility>

namespace {

// As a delay, the first is 1,000,000 seconds, about eleven and a half days of the manual clock.
constexpr Millis never = 1'000'000'000, timeToWatch = 5000;
constexpr int heroesInTheTeam = 5, mostRounds = 30;
constexpr int teamBattle = 19; // a copy type
constexpr int plunder = 4001, worldBoss = 16006, guildBoss = 16013;

int typeOf(int scene) {
    return stageTables::copy(scene)->type;
}

const std::vector<HZCopyVo>& emblemFloors() {
    return sampleTables::kept<HZCopyVo>("LoadJIT/emblem_copy.xml");
}

bool isBattle(const SCMD20000Event& event) {
    return event.b_type.value == StepEventInfo::TYPE_BATTLE || event.b_type.value == StepEventInfo::TYPE_HAND_BATTLE;
}

int goldOf(const fight::Loot& loot) {
    int gold = loot.gold;
    // Gifts count by the gold inside them: two gifts with 500 gold each add 1000 to the loot's own
    // gold.
    for (const auto& [item, count] : loot.goods)
        for (const Reward& content : gifts::contentsOf(item))
            gold += content.a_type.value == AwardType::gold ? content.c_num * count : 0;
    return gold;
}

// Predicts what a finished run pays, under the names that owned() uses. `won` is a factor, so a
// lost fight keeps its names with amounts of 0.
Winnings prizeOf(const fight::Run& run) {
    constexpr int damageForACoin = 10;
    switch (run.plan.copy.type) {
    case SceneType::ARENA: return {{"gold", 2000 * run.won}, {"arena points", 52 * run.won}};
    case SceneType::PVP: return {{"gold", 2300 * run.won}};
    case SceneType::YING_LING_DIAN: return {{"wins in the hall", run.won}};
    case SceneType::RUNE: return {{"prizes of the boss tower", 1 * run.won}};
    // Paid by damage, not by victory: a lost run with 1,230 damage is still worth 123 gold.
    case SceneType::BOSS_ATTACK:
    case SceneType::WORLD_BOSS: return {{"gold", bossFights::damageOf(run) / damageForACoin}};
    // Even an empty prize makes an entry in `begun`, so the fight itself is still counted.
    case SceneType::GUILD_BOSS: return {};
    case SceneType::GUILD_BATTLE: return {{"gold", 1000 * run.won}};
    case SceneType::MYS: return {{"gold", 20'000 * run.won}};
    case teamBattle: return {{"gold", 5000 * run.won}};
    default: return {{"gold", goldOf(run.loot)}};
    }
}

} // namespace

FightClient::FightClient(GameServer& game, ManualClock& clock) : game(game), clock(clock) {
    // The listeners have to be there before logOutAndIn(), which opens the link and settles the
    // server at once.
    socket.addEventListener(CustomSocket::CONNECT, {this, &FightClient::onConnect});
    socket.addCmdListener(100, {this, &FightClient::onLoginReply});
    socket.addCmdListener(101, {this, &FightClient::onRole});
    listenToFights();
    listenToResults();
    logOutAndIn();
    // This answer sets the floor from which emblem points are counted; onEmblemFloor() adds
    // nothing while it is still 0.
    ask(2800);
}

FightClient::~FightClient() {
    closeTheLink();
}

void FightClient::listenToFights() {
    socket.addCmdListener(1148, {this, [this](const SCMD1148& push) { enter(push.a_scene); }});
    socket.addCmdListener(1157, {this, [this](const SCMD1157& fight) { enter(fight.a_copyId.value); }});
    // The number of the report is needed later, to ask how the plunder went.
    socket.addCmdListener(1902, {this, [this](const SCMD1902& fight) {
                                     report = fight.b_reportId;
                                     enter(fight.a_sceneId.value);
                                 }});
    socket.addCmdListener(2204, {this, [this](const SCMD2204& fight) { enter(fight.a_sceneId.value); }});
    socket.addCmdListener(2301, {this, [this](const SCMD2301& fight) { enter(fight.a_mapId); }});
    socket.addCmdListener(2402, {this, [this](const SCMD2402& fight) { enter(fight.a_copyId); }});
    socket.addCmdListener(5105, {this, [this](const SCMD5105& fight) { enter(fight.a_sceneId.value); }});

    socket.addCmdListener(2000, {this, &FightClient::onScript});
    socket.addCmdListener(2100, {this, [this](const SCMD2100& record) {
                                     if (battle && record.i_type.value == SCMD2100::HAND)
                                         battle->turn = record.k_next_turn.value;
                                 }});
    // Frees a battle that still has no script. If it stayed, every later fight would be turned
    // away by the checks of `battle`.
    socket.addCmdListener(9002, {this, [this](const SCMD9002&) {
                                     if (battle && battle->end == 0)
                                         battle.reset();
                                 }});
    socket.addCmdListener(2207, {this, [this](const SCMD2207& list) { bosses = list.a_recordList; }});
    socket.addCmdListener(2300, {this, [this](const SCMD2300& tower) {
                                     usedUp.clear();
                                     for (const SCMD2300Merc& hero : tower.c_paichu)
                                         usedUp.insert(hero.a_mercId);
                                 }});
}

void FightClient::listenToResults() {
    socket.addCmdListener(2003, {this, &FightClient::onCommonResult});
    // The question may come from askHowItWent() and again from leave(). The first answer sets
    // `report` to 0, so a second one counts nothing.
    socket.addCmdListener(1903, {this, [this](const SCMD1903&) {
                                     if (std::exchange(report, 0) != 0) // asked for twice
                                         onResult(plunder);
                                 }});
    socket.addCmdListener(2403, {this, [this](const SCMD2403&) { onResult(worldBoss); }});
    socket.addCmdListener(1158, {this, [this](const SCMD1158&) { onResult(guildBoss); }});
    socket.addCmdListener(2800, {this, [this](const SCMD2800& tower) { onEmblemFloor(tower.a_towerId); }});
    socket.addCmdListener(2015, {this, [this](const SCMD2015& run) { exploration = run.a_list; }});
}

// Lets the server work, then compares notes with its session, which is read only after the login
// and while a link is open.
void FightClient::settle() {
    game.settle();
    if (isPlaying && game.linkCount() > 0) {
        noteWhatHasBegun();
        readReports();
    }
    // The flag is cleared before asking because ask() comes back here; otherwise the two would
    // call each other without end.
    if (std::exchange(isReading, false))
        ask(2500);
}

// Entered again without a further price, a fight keeps the number of its first battle. Should its player give no more
// orders, it ends by itself.
void FightClient::noteWhatHasBegun() {
    const fight::Run* last = runs::last(game.session());
    if (!last)
        return;
    // A copy is played out, so that finding the prize doesn't give orders in the server's own
    // record of the run.
    fight::Run run = *last;
    run.playOut();
    const auto first = std::ranges::find_if(run.script.c_events, isBattle);
    // This runs at every settle() for the same last run. The scene and the battle's number are its
    // key, so it is overwritten and not counted again.
    if (first != run.script.c_events.end())
        begun[run.plan.copy.id][static_cast<int>(first->c_key)] = prizeOf(run);
}

// Moves the clock in steps, one second during a battle and 30 otherwise, and settles after each:
// pass(70) without a battle makes steps of 30, 30 and 10.
void FightClient::pass(int seconds) {
    const Millis until = clock.now() + seconds * Millis{1000};
    while (clock.now() < until) {
        const Millis next = std::min<Millis>(until, clock.now() + (battle ? 1000 : 30'000));
        // A step stops at the end of a watched battle, so the question goes out at that moment. It
        // then marks the battle as over, which makes needsNoOrders() false and keeps the next step
        // from asking again.
        clock.advance((needsNoOrders() ? std::min(next, battle->end) : next) - clock.now());
        if (needsNoOrders() && clock.now() >= battle->end)
            askHowItWent();
        settle();
    }
}

// The client then closes its link, and shows what it has shown before when it comes back.
void FightClient::putThePhoneAway(int seconds) {
    closeTheLink();
    clock.advance(seconds * Millis{1000});
    // Time away isn't time watched: with 2 seconds left before a minute's absence, 2 are left
    // after it. An end of 0 must stay, as it means that no script has come.
    if (battle && battle->end != 0)
        battle->end += seconds * Millis{1000};
    bringTheLinkBack();
}

// After so long the client begins with a login.
void FightClient::sleep() {
    closeTheLink();
    // Hour 32 of today is eight o'clock tomorrow morning.
    clock.setWallTime(Millis{1000} * worldClock::todayAt(24 + 8));
    logOutAndIn();
}

// Settles before it returns, so an answer that isn't delayed has already changed the fields.
// Several methods below ask and then read such a field in the next line.
void FightClient::ask(int cmd, const Message& body) {
    socket.sendMessage(cmd, body);
    settle();
}

void FightClient::logOutAndIn() {
    closeTheLink();
    battle.reset();
    award = report = 0;
    // Has to be false before the link is back, as onConnect() chooses by it between a new login
    // and a reconnection.
    isPlaying = false;
    bringTheLinkBack();
}

// Answers are delayed for each kind of loss, and ofRequests also silences the server. The change
// of servers for ofTheServer waits until bringTheLinkBack().
void FightClient::beginToLose(Loss what) {
    loss = what;
    game.setSilent(what == Loss::ofRequests);
    game.setDelay(never);
}

void FightClient::closeTheLink() {
    socket.close();
    // Only the server is settled here. The client's settle() could send a request over the link
    // that has just been closed.
    game.settle();
}

void FightClient::bringTheLinkBack() {
    closeTheLink();
    game.setSilent(false);
    game.setDelay(0);
    // The loss is forgotten whatever its kind was. A server is replaced while no link is open,
    // before the socket starts again.
    if (std::exchange(loss, std::nullopt) == Loss::ofTheServer)
        endTheServer();
    socket.start("127.0.0.1", game.port());
    settle();
}

// Another one takes its place, which knows what this one has written.
void FightClient::endTheServer() {
    const std::string path = scratchFolder() / "restless.json";
    const Handler<const std::string&> report(this, [this](const std::string& text) { oddReports.push_back(text); });
    // A file from an earlier call must not be there when the first WorldFile opens this path.
    files::remove(path);
    // The accounts are kept aside while the first WorldFile is constructed, and are back in the
    // world before its scope ends.
    auto accounts = std::exchange(game.world.accounts, {});
    {
        const WorldFile file(game.world, path, report);
        game.world.accounts = std::move(accounts);
    }
    // Accounts and memories are emptied, so whatever `next` finds of them has to come from the
    // file.
    game.world.accounts.clear();
    game.world.memories.clear();
    const WorldFile next(game.world, path, report);
}

void FightClient::onConnect() {
    // Only a new login empties this list. A reconnection keeps it, as its unanswered requests have
    // to come back.
    if (!isPlaying)
        socket.clearHungerList();
    socket.sendMessage(
        100, CCMD100{.b_serverId = static_cast<int>(Realm::veteran), .e_ReConnect = isPlaying, .f_uid = "tester"});
}

void FightClient::onLoginReply() {
    // A new login goes on to ask for the role and continues in onRole(). A reconnection has its
    // role already and only refreshes a few things.
    if (!isPlaying) {
        socket.sendAnyway(101, CCMD101{});
        return;
    }
    for (const int question : {2500, 5400, 5100})
        socket.sendMessage(question);
    socket.sendMessage(2206, Int8(0));
    socket.resume(); // asks for an echo behind all that
}

// The questions of a login that the rules of fights may hear, in their order.
void FightClient::onRole() {
    // Set here and not at the first reply, so a link that breaks between the two begins a new
    // login.
    isPlaying = true;
    for (const int question : {5400, 2015, 2500})
        socket.sendMessage(question);
    socket.sendMessage(2206, Int8(0));
    socket.sendMessage(2202, Int8(0));
    for (const int question : {9011, 5100, 4900, 4901, 4917, 4915, 5301})
        socket.sendMessage(question);
}

// All ways into a fight end here. The first scene wins: while a battle is on show, a push for
// another is ignored.
void FightClient::enter(int scene) {
    if (battle)
        return;
    // The battle has to exist before its script arrives, since onScript() ignores a script without
    // one.
    battle = Battle{scene};
    socket.sendMessage(2002, Int16(scene));
    if (copyRule(typeOf(scene)).asksForScript)
        socket.sendMessage(2000, CCMD20000{scene, 1});
}

// Its answer leads there. While a battle is on show, there is nothing to tap for another.
void FightClient::askForAFight(int cmd, const Message& body) {
    if (!battle)
        ask(cmd, body);
}

void FightClient::enterStage(int scene) {
    enter(scene);
    settle();
}

void FightClient::enterAndTurnBack(int scene) {
    // onScript() drops the battle while this is false. That covers only the settle() inside
    // enterStage(): a script delayed beyond it is watched as usual.
    isPatient = false;
    enterStage(scene);
    isPatient = true;
}

void FightClient::enterEmblemTower() {
    if (battle)
        return;
    // Brings emblemFloor up to date through onEmblemFloor() before the floor's scene is looked up.
    ask(2800);
    const auto floor = std::ranges::find(emblemFloors(), emblemFloor, &HZCopyVo::id);
    if (floor != emblemFloors().end())
        enter(floor->scendId);
    else
        socket.sendMessage(2803); // he has come to the top, and begins again
    settle();
}

void FightClient::enterGemTower() {
    if (battle)
        return;
    ask(2300);
    // Takes the first hero who isn't used up: with 1 and 2 used it is 3. The search stops at 5,
    // who is sent without a look at the set.
    int hero = 1;
    while (hero < heroesInTheTeam && usedUp.contains(hero))
        ++hero;
    ask(2301, CCMD2301{{hero}});
}

void FightClient::attackFoundBoss() {
    if (battle)
        return;
    ask(2207, Int8(0));
    // A boss that was beaten or has run out of time may still be in the list, so both are checked.
    const auto isAlive = [](const SCMD2207Node& each) { return each.c_power > 0 && each.e_time > worldClock::now(); };
    const auto found = std::ranges::find_if(bosses, isAlive);
    if (found == bosses.end())
        return;
    // Kept for askHowItWent(), which has to name the boss again.
    boss = found->a_bossId;
    ask(2204, boss);
}

void FightClient::hunt() {
    if (battle)
        return;
    ask(5401, Int8(1)); // refused while the guardian of the last map lives
    ask(5402);
}

// Rivals are sent to whoever is in the hall.
void FightClient::fightForTheGuild() {
    // With a battle already on show nothing is sent at all: this asks nothing, the wait ends at
    // once and the hall isn't left.
    askForAFight(1140, Int8(HallState::entered));
    awaitAFight();
    if (!battle)
        ask(1140, Int8(HallState::left));
}

void FightClient::fightInATeam() {
    askForAFight(5501, {});
    askForAFight(5507, {});
    awaitAFight();
}

// A computer captain's. The fight is sent when its countdown is over, whatever the player does by then.
void FightClient::getReadyInAHallRoom() {
    constexpr int room = 4103;
    if (battle)
        return;
    ask(4910);
    ask(4907, CCMD4907{room});
    ask(4911);
}

// Gives up after 25 seconds without a fight, so callers have to look at `battle` afterwards.
void FightClient::awaitAFight() {
    for (int seconds = 0; !battle && seconds < 25; ++seconds)
        pass(1);
}

void FightClient::onScript(const SCMD20000& script) {
    if (!isPatient)
        battle.reset();
    // A script counts only for a battle that waits for one. A second copy would otherwise start
    // the watching time anew.
    if (!battle || battle->end != 0)
        return;
    battle->end = clock.now() + timeToWatch;
    // Battles without orders are asked for at once. One by hand is only remembered, which makes
    // needsNoOrders() false, so pass() won't end it; seeTheEnd() has to play its rounds.
    for (const SCMD20000Event& event : script.c_events)
        if (event.b_type.value == StepEventInfo::TYPE_BATTLE)
            socket.sendMessage(2100, CCMD2100{SCMD2100::AUTO, static_cast<int>(event.c_key), 0});
        else if (event.b_type.value == StepEventInfo::TYPE_HAND_BATTLE)
            battle->handFight = static_cast<int>(event.c_key);
}

void FightClient::fightARound() {
    if (!battle || battle->handFight == 0 || battle->turn == SCMD2100::NO_NEXT_TURN)
        return;
    // Turn 0 means that no round has been heard of yet, so the fight is opened first; after that
    // each call gives one round's orders.
    if (battle->turn == 0)
        ask(2100, CCMD2100{SCMD2100::HAND, battle->handFight, 0});
    else
        ask(2101, CCMD2101{battle->handFight, {}});
}

void FightClient::seeTheEnd() {
    if (needsNoOrders())
        return pass(static_cast<int>(battle->end - clock.now()) / 1000);
    // Each round must move the turn on. If it stays the same, no answer has come, as on a link
    // that is being lost, and the loop stops; mostRounds limits a fight that doesn't end.
    for (int round = 0; battle && battle->handFight != 0 && !battle->isOver && round < mostRounds; ++round) {
        const int before = battle->turn;
        fightARound();
        if (battle->turn == SCMD2100::NO_NEXT_TURN)
            askHowItWent();
        else if (battle->turn == before)
            return;
        pass(3);
    }
}

// Needs a battle on show. Each type has its own question, and the listeners for the results empty
// `battle` when the answer comes; a fight of type MYS has none and is dropped here.
void FightClient::askHowItWent() {
    battle->isOver = true;
    const int scene = battle->scene;
    switch (typeOf(scene)) {
    case SceneType::PVP: socket.sendAnyway(1903, report); break;
    case SceneType::BOSS_ATTACK: socket.sendAnyway(2205, Int32(boss)); break;
    case SceneType::WORLD_BOSS: socket.sendAnyway(2403, Int32(1)); break;
    case SceneType::GUILD_BOSS: socket.sendAnyway(1158, Int32(1)); break;
    case SceneType::MYS: battle.reset(); break;
    default: socket.sendMessage(2003, CCMD2003{scene});
    }
}

void FightClient::takeAward() {
    // Emptied as it is read, so one result is taken once; 0 means that there is nothing to take.
    if (const int copy = std::exchange(award, 0))
        ask(2004, Int16(copy));
}

// Back home the client asks by itself how a plunder went.
void FightClient::leave() {
    // The battle is gone before anything is asked, so answers that arrive meanwhile find none on
    // show.
    const std::optional<Battle> left = std::exchange(battle, std::nullopt);
    if (!left)
        return;
    // A result would have emptied `battle`, so one that is over and still here got no answer.
    // While a link is being lost that is natural and isn't noted.
    if (left->isOver && !loss)
        unanswered.push_back(stageTables::copy(left->scene)->name);
    // The script has come but the end wasn't seen: the player walks out of a running fight.
    if (left->end != 0 && !left->isOver)
        ask(2202, Int8(0));
    if (typeOf(left->scene) == SceneType::PVP && report != 0)
        ask(1903, report);
}

void FightClient::explore() {
    if (battle)
        return;
    ask(2800);
    if (exploration.empty())
        return ask(2016, Int8(ExploreOrder::start));
    // The end of the last floor decides for the whole exploration; before it, nothing is taken.
    if (exploration.back().d_end_time > static_cast<std::uint32_t>(worldClock::now()))
        return;
    for (const SCMD2015Info& floor : exploration)
        besides["gold"] += floor.c_gold;
    ask(2017);
}

void FightClient::sweep() {
    // The gold of a sweep is counted when its answer is heard, so with a lost answer `besides`
    // would fall short of the purse.
    if (!battle && !loss)
        ask(2009, CCMD2009{24, 0, 1});
}

void FightClient::changeTheTeam() {
    constexpr int hero = 5;
    if (battle)
        return;
    // Flipped without waiting for an answer: one call takes the hero out, the next puts him back.
    teamIsWhole = !teamIsWhole;
    ask(1515, CCMD1515{hero, teamIsWhole});
}

void FightClient::onResult(int scene) {
    battle.reset();
    // The next settle() sees this and sends the request that follows a result.
    isReading = true;
    ++told[scene];
}

void FightClient::onCommonResult(const SCMD2003& result) {
    award = result.n_awardCopyId.value;
    // A sweep comes with the same record but had no battle, so its gold goes to `besides` and
    // `told` stays as it is.
    if (result.a_fightType.value == SCMD2003::SWEEP)
        besides["gold"] += static_cast<int>(result.e_gold);
    else
        onResult(award);
}

// Counts the battle letters that have come since the last call. With 7 as the last one known and
// 9, 8, 7 in the box, it reads 9 and 8, stops at 7 and remembers 9.
void FightClient::readReports() {
    constexpr std::string_view beforeATrialsBoss = "Boss trial, ";
    const Value::Array& letters = game.session().state()["mail"]["letters"].array(); // the newest first
    for (const Value& letter : letters) {
        // The first call has no last letter yet, so it reads none and only remembers where to
        // begin.
        if (lastLetter == 0 || letter["a_id"].toInt() <= lastLetter)
            break;
        if (letter["c_type"].toInt() != MailType::BATTLEINFO)
            continue;
        const std::string title = letter["d_title"].toText();
        const std::size_t name = title.starts_with(beforeATrialsBoss) ? beforeATrialsBoss.size() : 0;
        // The stage's name ends at the colon. In "Boss trial, Keep: won" it begins at 12 and the
        // colon is at 16, which leaves the 4 letters of "Keep".
        const auto scene =
            std::ranges::find(stageTables::copies(), title.substr(name, title.find(':') - name), &CopyVo::name);
        scene != stageTables::copies().end() ? void(++told[scene->id]) : oddReports.push_back(title);
    }
    // The larger number is kept, so the mark doesn't go back if the newest letter is deleted.
    lastLetter = std::max(lastLetter, letters.front()["a_id"].toInt());
}

// Each floor pays once, however it was cleared.
void FightClient::onEmblemFloor(int floor) {
    if (emblemFloor != 0)
        for (const HZCopyVo& row : emblemFloors())
            besides["emblem points"] += row.id >= emblemFloor && row.id < floor ? row.integral : 0;
    emblemFloor = floor;
}

Winnings FightClient::owned() const {
    Session& session = game.session();
    const Value& purse = session.state()["currencies"];
    const auto count = [&session](std::initializer_list<int> items) {
        int sum = 0;
        for (const int item : items)
            sum += bag::count(session, item);
        return sum;
    };
    // The names are those of prizeOf() and `besides`, so the amounts can be compared. Wins in the
    // hall are worked out from items: 6 of 5061 and 6 of 5062 make 3 + 2 = 5.
    return {{"gold", purse["b_gold"].toInt()},
            {"arena points", purse["k_arena_point"].toInt()},
            {"emblem points", purse["h_emblem_point"].toInt()},
            {"wins in the hall", count({5061}) / 2 + count({5062}) / 3}, // alone and in a room
            {"prizes of the boss tower", count({9002, 9012, 9022, 7593})}};
}
