/*
 * Sets up the fixture that run and battle tests share: it stores tables, fixes the account, one
 * hero and the energy, and connects the client to a local server that is told to stay silent. A
 * test therefore plays the server itself, building records with walk, battleOf and blow and
 * sending them with push. What the client does in return is read through takeSent, takeTip, heard
 * and log.
 */
#include "battle/RunTest.h"

#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLStartManager.h"
#include "items/economy/EconomyManager.h"
#include "net/CustomSocket.h"
#include "support/storedTables.h"
#include "ui/modal/Loading.h"
#include "ui/modal/TipsManager.h"

namespace {

constexpr int pip = 102, tansy = 103; // hero templates

// The text goes into name because takeTip reads it there.
struct PlainTip : Sprite {
    void setData(const Payload& data) { name = data.empty() ? "" : "tip " + data.toText(); }
};

MinorController& controllerWithOwnTables() {
    std::string copies = R"([{"id":10000, "type":11}, {"id":10001, "type":11}, {"id":50, "type":1, "xmlId":404})";
    for (int type = 1; type <= 19; ++type)
        copies += R"(, {"power":6, "areaId":1, "weather":4, "roleStartX":1, "roleStartY":2, "id":)" +
                  std::to_string(type) + R"(, "type":)" + std::to_string(type) + "}";
    putCopies(copies + "]");
    putBinaryTable("copy_monster.cfg", R"([{"id":5, "name":"Wolf"}, {"id":6, "name":"Ogre", "bossTag":2}])");
    putBinaryTable("copy_monsterGroup.cfg", R"([{"id":70, "monsterList":"5,0,0"}, {"id":71, "monsterList":"5,0,6"}])");
    // Id 1 names group 404, which the group table above does not hold, beside group 71, which it
    // does.
    putBinaryTable("minorFight_specialMG.cfg", R"([{"id":1, "mgId":71, "x":2, "y":1}, {"id":1, "mgId":404},
        {"id":2, "mgId":70, "x":1, "y":1}, {"id":2, "mgId":71, "x":2, "y":1}])");
    putBinaryTable("minorFight_collection.cfg", R"([{"id":1, "id2":8, "resId":3, "x":1, "y":1},
        {"id":1, "id2":9, "resId":3, "x":2, "y":2}])");
    putBinaryTable("skillMain.cfg", R"([{"id":7, "skillName":"Slash"}])");
    putXmlTable("skill_buff.xml", R"(<item id="3" buffName="Poison" describe="hurts&#10;badly"/>)");
    return MinorController::getInstance();
}

} // namespace

// Members are initialised in the order of their declaration, so stages and battle, which follow
// run, are fetched after the tables are stored.
RunTest::RunTest() : run(controllerWithOwnTables()) {
    Log::writeLog = {this, [this](std::string_view line) { (log += line) += '\n'; }};
    Loading::Init();
    TipsManager::regist<PlainTip>("WarnTip");
    TipsManager::regist<PlainTip>("TextTip");
    AccountInfo::id = me;
    AccountInfo::level = 10;
    AccountInfo::creat_cfg = 1671; // whose role index is 1
    YLStartManager::getInstance().baseMercDic[hero] = {.mercId = hero, .mercCfgId = pip, .isChuZhan = 1, .pos = 1};
    setEnergy(100);

    // Silence comes before the connection, so that even the client's first request gets no answer.
    game.setSilent(true);
    CustomSocket::getInstance().start("127.0.0.1", game.port());
    game.settle();
}

RunTest::~RunTest() {
    // This body runs before the members are destroyed, so the socket is closed while game still
    // exists.
    CustomSocket::getInstance().close();
}

SCMD20000 RunTest::walk(int steps, List<SCMD20000Event> events) {
    SCMD20000 script;
    script.a_attenders = {{hero, pip, 100, 1, 100, 0, {}}, {secondHero, tansy, 100, 1, 100, 0, {}}};
    script.c_events = std::move(events);
    for (int step = 1; step <= steps; ++step)
        script.b_steps.push_back({step, {}, {{step, 1}}, 10 * step});
    return script;
}

SCMD2100 RunTest::battleOf(int id, List<SCMD2100Action> actions) {
    SCMD2100 record;
    record.a_battleId = id;
    record.b_inits = {{0, wolf, 5, 100, 0, 1, 100, 0, {}}};
    record.c_actions = std::move(actions);
    record.e_isWin = 1;
    record.f_names = {{me, "Rowan", 1}};
    record.i_type = SCMD2100::AUTO;
    record.k_next_turn = SCMD2100::NO_NEXT_TURN;
    return record;
}

SCMD2100Action RunTest::blow(int time, int attacker, int target, int change) {
    // Skill 7 is the Slash row that controllerWithOwnTables stores.
    return {time, attacker, 7, 0, {{target, change, 0, 0}}, {}};
}

void RunTest::enter(int copyId) {
    // A failed ASSERT leaves only this method, and the calling test goes on.
    ASSERT_TRUE(run.switchScene(copyId));
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    takeSent();
    screen.notes.clear();
}

void RunTest::push(int cmd, const Message& record) {
    game.session().send(cmd, record);
    game.settle();
}

std::vector<int> RunTest::takeSent() {
    // Settling first lets requests still under way be counted, and clearing afterwards makes the
    // next call return only newer ones.
    game.settle();
    const std::vector<int> commands = game.commands();
    game.requests.clear();
    return commands;
}

void RunTest::listenFor(std::string_view name) {
    // An event that is sent on both dispatchers is noted twice.
    const EventHandler note(this, [this](Event& event) {
        const std::string data = event.data.toText();
        heard.push_back(data.empty() ? event.type : event.type + " " + data);
    });
    GameDispatcher::addNotify(name, note);
    MinorDispatcher::getInstance().addEventListener(name, note);
}

std::string RunTest::takeTip() {
    // The reference is taken before hide, so that the name can still be read afterwards. An empty
    // result means no tip or one without data.
    const Ref<DisplayObject> tip = TipsManager::current();
    TipsManager::hide();
    return tip ? tip->name : "";
}

void RunTest::setEnergy(int amount) {
    EconomyManager::getInstance().setEconomy({.power = amount});
}

void RunTest::tick() {
    game.settle();
    UiTest::tick();
}
