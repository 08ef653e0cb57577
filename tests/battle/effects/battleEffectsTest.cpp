/*
 * Plays battle effects on the fight screen of a staged battle and compares what is shown with the
 * moment at which an effect reports its end. The fixture collects those reports in signals, and
 * the tests move the clock themselves, so a duration is measured from a call to the next report. A
 * battle has to be open before effects are called; units, clips, numbers and names are then read
 * back from the display tree. SkillBarTest adds a local game server and checks the orders that
 * taps send. One test needs no battle and looks for the files that the sample tables name.
 */
#include "battle/effects/BgText.h"
#include "battle/effects/BulletTrack.h"
#include "battle/effects/NumTxt.h"
#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/battlePictures.h"
#include "battle/screen/MinorScene.h"
#include "battle/screen/unitFaceRules.h"
#include "boot/game/settings/SettingManager.h"
#include "core/assets/heroPictures.h"
#include "core/display/EffectMovie.h"
#include "core/sound/SoundXMLDataProxy.h"
#include "heroes/skills/skillRows.h"
#include "net/CustomSocket.h"
#include "practice/game/GameServer.h"
#include "practice/sampleTables.h"
#include "support/RecordingGpu.h"
#include "support/StagedBattle.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "support/storedTables.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/joinHeroHall.h"

#include <gmock/gmock.h>

#include <numbers>

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using NumberStyle = CopyScreen::Fight::NumberStyle;

// Three heroes against three monsters. The second hero is a mage, who doesn't lunge.
class BattleEffectsTest : public UiTest {
protected:
    // Monsters' ids start at 101, and item() relies on that split. No unit has the id of nobody.
    static constexpr int knight = 1, mage = 2, healer = 3, ogre = 101, wolf = 102, nobody = 77;
    static constexpr int strike = 2, heavyBlow = 101, firebolt = 301, meteors = 303, poultice = 601, finale = 903;

    // Listening begins before a battle opens, so signals holds the ends in the order in which they
    // were sent.
    BattleEffectsTest() {
        for (const std::string_view name : {SceneEvent::END_A_ATTACK, SceneEvent::END_A_HIT, SceneEvent::END_A_AOYI})
            MinorDispatcher::getInstance().addEventListener(
                name, {this, [this](Event& event) { signals.push_back(event.type); }});
    }

    // A failed ASSERT returns from this function alone, so the calling test still runs on.
    void open(int heroes = 3) {
        staged.open(heroes);
        ASSERT_TRUE(passUntil([this] { return staged.isOpen(); }));
    }

    // The record puts the units in place; leaving the fight at once lets the tests call the
    // effects by themselves.
    void beginBattle() {
        open();
        staged.play(StagedBattle::against(3));
        fight().exitFight();
    }

    // To the frame, or -1 when none comes.
    Millis timeToNextSignal() {
        // The count is taken first, so a signal sent during the preceding call isn't mistaken for
        // the next one. The wait is limited to 4000 ms.
        const std::size_t before = signals.size();
        const Millis start = loop.now();
        return passUntil([&] { return signals.size() > before; }, 4000) ? loop.now() - start : -1;
    }

    static MinorScene& screen() { return MinorScene::getInstance(); }
    static CopyScreen::Fight& fight() { return screen().fight(); }
    static BattleConditionMgr& battle() { return BattleConditionMgr::getInstance(); }
    // Knight 1 gives "_N_mc_mercItem1" and ogre 101 gives "_N_mc_monItem1". The name belongs to a
    // place, so after a monster has moved up, the id of the former holder finds the newcomer.
    static Ref<Sprite> item(int id) {
        return screen().container(id < ogre ? "_N_mc_mercItem" + std::to_string(id)
                                            : "_N_mc_monItem" + std::to_string(id - 100));
    }
    static std::size_t clipsOn(int id) { return screen().getClassChildren<EffectMovie>(item(id)).size(); }
    // Bullets are sought on the whole screen, while clips are sought under the item of one unit.
    static std::size_t bullets() { return screen().getClassChildren<Bullet>().size(); }
    static bool isMarked(int id) { return screen().q("hitFilter", item(id))->visible(); }
    static void switchOff(std::string_view setting) { SettingManager::getInstance().changeSettingData(setting, -1); }

    static std::vector<std::string> names() {
        std::vector<std::string> texts;
        for (const Ref<BgText>& label : screen().getClassChildren<BgText>())
            texts.push_back(label->text());
        return texts;
    }

    // Reads the four places in order and joins the stems of the visible icons' files, so icons 3
    // and 5 give "35". Hidden places are skipped, and the result doesn't tell where a gap was.
    static std::string buffsOn(int id) {
        std::string digits;
        for (const char* place : {"1", "2", "3", "4"})
            if (const auto icon = screen().bitmap(std::string("_N_bitmapex_buff") + place, item(id)); icon->visible())
                digits += std::filesystem::path(icon->path()).stem();
        return digits;
    }

    StagedBattle staged;
    std::vector<std::string> signals;
};

// Allows a little more than one frame early and two frames late: 150 accepts 111 to 229. The -1 of
// timeToNextSignal() fails for all the times used here.
MATCHER_P(IsAbout, millis, "") {
    return arg > millis - 40 && arg < millis + 80; // frames come every 33 ms
}

TEST_F(BattleEffectsTest, AnAttackerLungesUnlessItIsAMage) {
    beginBattle();
    // The second figure is the direction in y: heroes lunge up the screen (-1), monsters down (1),
    // and the mage keeps its height.
    for (const auto& [attacker, way] : {std::pair{knight, -1}, {mage, 0}, {ogre, 1}}) {
        const double y = item(attacker)->y();
        fight().playAttackEffect(attacker, strike, {});
        frames();
        // The difference of the two comparisons is the sign of the movement; a smaller y gives 0 -
        // 1 = -1.
        EXPECT_EQ((item(attacker)->y() > y) - (item(attacker)->y() < y), way) << attacker;
        frames(2);
        EXPECT_GT(item(attacker)->scaleX(), 1.05);
        // Three frames, about 100 ms, have gone by, so the whole attack takes about 250 ms.
        EXPECT_THAT(timeToNextSignal(), IsAbout(150));
        // The comparison is exact because a lunge that left a remainder would shift the unit a bit
        // further with the next attack.
        EXPECT_EQ(item(attacker)->y(), y);
    }
}

TEST_F(BattleEffectsTest, BulletsFlyToTheOtherSideAndTheFirstToArriveEndsTheAttack) {
    beginBattle();
    // Five targets make two bullets: the one marked isFenDan, the knight on the mage's own side
    // and the unknown id get none.
    fight().playAttackEffect(mage, meteors, {{ogre}, {wolf}, {.hitId = 103, .isFenDan = true}, {knight}, {nobody}});
    EXPECT_EQ(bullets(), 2u);
    EXPECT_EQ(clipsOn(mage), 1u);
    EXPECT_THAT(names(), ElementsAre("Meteor Shower"));
    EXPECT_THAT(timeToNextSignal(), IsAbout(500));
    EXPECT_EQ(bullets(), 0u);
    // Had the second bullet survived the first arrival, its own arrival would add another signal
    // within this second.
    pass(1000);
    EXPECT_THAT(signals, ElementsAre("END_A_ATTACK"));
    EXPECT_EQ(clipsOn(mage), 0u);

    // Without skill clips the attack falls back to the 250 ms of a plain one, and the hit leaves
    // neither clip nor mark although it is a loss.
    switchOff("jn");
    fight().playAttackEffect(mage, meteors, {{ogre}});
    EXPECT_EQ(bullets() + clipsOn(mage), 0u);
    EXPECT_THAT(timeToNextSignal(), IsAbout(250));
    fight().playHitEffect(ogre, -5, meteors, false);
    EXPECT_FALSE(isMarked(ogre) || clipsOn(ogre) > 0);
}

TEST_F(BattleEffectsTest, ATrackTurnsItsBulletsAndReportsOnce) {
    const auto layer = stage.add<Sprite>();
    BulletTrack track;
    int arrivals = 0;
    // The bullets leave at 0, 300 and 600 ms and need 500 ms each. At 400 ms the first two are on
    // their way and the third is still hidden.
    track.start(*layer,
                {.effectId = 2, .from = {0, 0}, .to = {300, 0}, .seconds = 0.5, .bulletNum = 3, .interval = 0.3},
                {this, [&] { ++arrivals; }});
    pass(400);
    // A flight straight to the right needs a quarter turn, so the angle isn't simply that of the
    // path, which would be 0.
    EXPECT_DOUBLE_EQ(layer->getChildAt(0)->rotation(), std::numbers::pi / 2);
    EXPECT_TRUE(layer->getChildAt(1)->visible());
    EXPECT_FALSE(layer->getChildAt(2)->visible());
    // At 600 ms the first bullet has been there for 100 ms, and its arrival has cleared the others
    // from the layer too.
    pass(200);
    EXPECT_EQ(layer->numChildren(), 0);
    pass(1000);
    EXPECT_EQ(arrivals, 1);
}

TEST_F(BattleEffectsTest, ALossShakesItsTargetAndEveryHitEnds) {
    beginBattle();
    const double y = item(wolf)->y();
    fight().playAttackEffect(wolf, strike, {});
    frames(3);
    fight().playHitEffect(wolf, -5, strike, false); // in the middle of its lunge
    // The first hit cuts the lunge short and the second cuts the first hit short. What is cut
    // short still reports its end at once, or whoever counts the ends would wait for it in vain.
    fight().playHitEffect(wolf, -5, strike, true);
    EXPECT_THAT(signals, ElementsAre("END_A_ATTACK", "END_A_HIT"));
    frames();
    EXPECT_LT(item(wolf)->y(), y);
    EXPECT_EQ(item(wolf)->rotation(), 0);
    // One frame has passed already, so the shake lasts about 100 ms.
    EXPECT_THAT(timeToNextSignal(), IsAbout(70));
    // The unit returns to where it stood before the lunge, not to where the hits caught it.
    EXPECT_EQ(std::pair(item(wolf)->y(), item(wolf)->alpha()), std::pair(y, 1.0));
    // The signal comes with the end of the shake, but the mark stays as long as the hit's clip
    // plays.
    EXPECT_TRUE(isMarked(wolf));
    pass(700);
    EXPECT_FALSE(isMarked(wolf));

    fight().playHitEffect(wolf, -5, 9999, false); // no row, so no clip
    EXPECT_TRUE(isMarked(wolf));
    EXPECT_THAT(timeToNextSignal(), IsAbout(100));
    EXPECT_FALSE(isMarked(wolf));

    // Both are gains; the last argument, true for the mage, leaves out the clip.
    fight().playHitEffect(knight, 5, poultice, false);
    fight().playHitEffect(mage, 5, poultice, true);
    EXPECT_EQ(std::pair(clipsOn(knight), clipsOn(mage)), std::pair(1ul, 0ul));
    // One attack and five hits make six. No time passes after the two gains, so they report their
    // ends within the call.
    EXPECT_EQ(signals.size(), 6u);
}

TEST_F(BattleEffectsTest, WhatIsNotShownEndsAtOnce) {
    beginBattle();
    fight().playAttackEffect(nobody, strike, {});
    fight().playAttackEffect(knight, 9999, {});
    fight().playHitEffect(nobody, -5, strike, false);
    // From here on the battle runs at speed 6, at which attacks show neither bullets nor clips nor
    // names and end within the call.
    StepHandOut::multiple = 6;
    fight().playAttackEffect(ogre, firebolt, {{knight}});
    // A loss still gets its clip at this speed, but its end doesn't wait for it.
    fight().playHitEffect(knight, -5, firebolt, false);
    // A hit that changes nothing gets no clip but still reports its end.
    fight().playHitEffect(wolf, 0, firebolt, false);
    // The buff shows no name at this speed and adds nothing to the signals listed below.
    fight().playBuffEffect(wolf, 1, 1);
    EXPECT_THAT(signals,
                ElementsAre("END_A_ATTACK", "END_A_ATTACK", "END_A_HIT", "END_A_ATTACK", "END_A_HIT", "END_A_HIT"));
    EXPECT_EQ(bullets() + clipsOn(ogre) + clipsOn(wolf), 0u);
    EXPECT_EQ(clipsOn(knight), 1u);
    EXPECT_THAT(names(), IsEmpty());
}

TEST_F(BattleEffectsTest, AnUltimateDarkensTheScreenAtItsOwnSpeed) {
    beginBattle();
    StepHandOut::multiple = 6;
    const double y = item(mage)->y();
    fight().playAttackEffect(mage, finale, {{ogre}});
    pass(1000);
    // The ultimate sets the shared speed to 1 while it plays and has to give back the 6 that it
    // found.
    EXPECT_EQ(StepHandOut::multiple, 1);
    EXPECT_EQ(item(mage)->y(), y - 100);
    EXPECT_TRUE(isShown("_N_aoyi_role_pic") && isShown("ultimateName"));
    // A tap on the speed button mustn't change the borrowed speed, or the one given back would be
    // mixed up.
    tap(*screen().q("_N_bitmapex_accelerate"));
    EXPECT_EQ(StepHandOut::multiple, 1);

    // The phases last 400, 1375 and 250 ms, together 2025. Of these 1066 are gone, the 1000 passed
    // above and 66 for the tap, which leaves 959.
    EXPECT_THAT(timeToNextSignal(), IsAbout(400 + 1375 + 250 - 1066));
    EXPECT_EQ(StepHandOut::multiple, 6);
    EXPECT_FALSE(isShown("ultimateDarkness") || isShown("ultimateName"));
    // The attack has ended, but the hero is still raised, and the ultimate counts as playing until
    // it is back.
    EXPECT_TRUE(fight().playingAoyi());
    fight().playHitEffect(mage, 5, finale, false); // which brings the hero back at once
    EXPECT_THAT(signals, ElementsAre("END_A_ATTACK", "END_A_AOYI", "END_A_HIT"));
    EXPECT_FALSE(fight().playingAoyi());
    EXPECT_EQ(item(mage)->y(), y);
}

TEST_F(BattleEffectsTest, AnUltimateWithoutItsClipShowsOnlyItsName) {
    // An atlas without frames is stored before the battle opens, so there is no clip to play in
    // the first round; in the second the setting is off as well.
    putInStorage("Assets/Effects/Battle/Aoyi/all.xml", "<TextureAtlas/>");
    beginBattle();
    for (const bool isSwitchedOff : {false, true}) {
        if (isSwitchedOff)
            switchOff("ay");
        fight().playAttackEffect(ogre, finale, {{knight}});
        pass(1000);
        EXPECT_TRUE(isShown("ultimateName"));
        EXPECT_FALSE(isShown("ultimateDarkness"));
        // A fixed 1000 ms stands in for the clip's 1375, so 650 of 1650 ms remain.
        EXPECT_THAT(timeToNextSignal(), IsAbout(400 + 1000 + 250 - 1000));
        // No hit follows here, so the ultimate comes to its end by itself after another 150 ms.
        EXPECT_THAT(timeToNextSignal(), IsAbout(150));
        EXPECT_FALSE(fight().playingAoyi());
    }
}

TEST_F(BattleEffectsTest, ClearingTheCopyEndsEverythingWithoutASignal) {
    beginBattle();
    const double y = item(mage)->y();
    // One moment for each phase of the ultimate: 200 lies in the first 400 ms, 1000 in the clip,
    // which runs until 1775, and 1900 in the last 250.
    for (const Millis moment : {200, 1000, 1900}) {
        fight().playAttackEffect(mage, finale, {{ogre}});
        pass(moment);
        fight().playAttackEffect(wolf, firebolt, {{knight}});
        fight().playHitEffect(ogre, -5, strike, false);
        fight().playBloodEffect(ogre, -5, NumberStyle::plain);
        fight().playBuffEffect(knight, 1, 1);
        screen().clearCopy();
        // The ultimate had lowered the speed to 1; clearing has to restore it although the usual
        // end is never reached.
        EXPECT_EQ(StepHandOut::multiple, 2);
        EXPECT_FALSE(fight().playingAoyi() || isShown("ultimateDarkness") || isMarked(ogre));
        EXPECT_EQ(bullets() + clipsOn(ogre) + screen().getClassChildren<NumTxt>().size() + names().size(), 0u);
        EXPECT_EQ(buffsOn(knight), "");
        // Waits the full 4000 ms, longer than any of the effects, so a timer left behind would
        // show itself.
        EXPECT_EQ(timeToNextSignal(), -1) << moment;
        EXPECT_EQ(item(mage)->y(), y);
    }
}

TEST_F(BattleEffectsTest, NumbersAreSetInTheirDigitsAndGoAgain) {
    beginBattle();
    const struct {
        int value;
        NumberStyle style;
        std::vector<std::string> pictures;
    } cases[] = {
        {-125, NumberStyle::plain, {"fight_icon_-", "fight_icon_1", "fight_icon_2", "fight_icon_5"}},
        {40, NumberStyle::plain, {"fight_icon_+", "fight_icon_4g", "fight_icon_0g"}},
        {-7, NumberStyle::critical, {"fight_icon_bj", "fight_icon_-", "fight_icon_7"}},
        {-7, NumberStyle::dodged, {"wz_miss"}},
        {0, NumberStyle::plain, {"fight_icon_0"}},
    };
    for (const auto& c : cases) {
        fight().playBloodEffect(wolf, c.value, c.style);
        pass(100);
        // The reference keeps the number alive after it has left the screen, so its parent can
        // still be asked for at the end.
        const Ref<NumTxt> number = screen().getClassChildren<NumTxt>().at(0);
        std::vector<std::string> pictures;
        for (const Ref<BitmapEx>& picture : screen().getClassChildren<BitmapEx>(number))
            pictures.push_back(picture->texture() ? picture->textureName : "nothing");
        // A picture without a texture appears as "nothing", so a missing file shows up in the
        // comparison.
        EXPECT_EQ(pictures, c.pictures);
        EXPECT_DOUBLE_EQ(number->scaleX(), 1.4);
        EXPECT_NEAR(number->bounds().center().x, item(wolf)->x() + 60, 1);
        pass(620);
        EXPECT_EQ(number->parent(), nullptr);
    }
}

TEST_F(BattleEffectsTest, AUnitShowsItsLastFourBuffsUntilItFalls) {
    beginBattle();
    // The second 2 neither takes another place nor moves the first. The 5 finds all four places
    // taken and pushes out the oldest, 1, which leaves 2345.
    for (const int buff : {1, 2, 3, 2, 4, 5})
        fight().playBuffEffect(wolf, buff, buff);
    EXPECT_EQ(buffsOn(wolf), "2345");
    // A repeated buff is still announced, so six calls give six names.
    EXPECT_EQ(names().size(), 6u);
    // Buff 0 pushes out the 2, which leaves 3, 4, 5 and the empty one; without the 4 the visible
    // icons are 3 and 5.
    fight().playBuffEffect(wolf, 0, 0); // it has no icon, but takes a place
    fight().removeBuffEffect(wolf, 4);
    EXPECT_EQ(buffsOn(wolf), "35");

    battle().damage(ogre, -StagedBattle::fullHealth);
    staged.play(StagedBattle::against(0)); // the next round: the wolf moves up to the first item
    // The icons go along with the wolf to the first item, and none stay behind on the second.
    EXPECT_EQ(buffsOn(ogre) + "|" + buffsOn(wolf), "35|");

    fight().playBuffEffect(knight, 1, 1);
    battle().damage(knight, -StagedBattle::fullHealth);
    // The icons go when the bar is updated with the condition of a fallen unit.
    screen().items().updateMercBlood(*battle().getCondition(knight));
    EXPECT_EQ(buffsOn(knight), "");
}

TEST_F(BattleEffectsTest, TheAngerBarIsCappedAndPulsesWhileFull) {
    open();
    const auto bar = screen().q("_N_bitmapex_bot_1"), sign = screen().q("_N_bitmapex_max");
    // The label cuts off the fraction and may exceed the maximum, but the bar stops at its full
    // width of 612.
    fight().updateAnger(150.7, 100);
    pass(1000);
    EXPECT_EQ(textOf("_N_label_anger"), "150/100");
    EXPECT_EQ(bar->width(), 612);
    EXPECT_TRUE(sign->visible() && sign->alpha() < 0.7);

    fight().updateAnger(50, 100);
    // Half the anger gives half of 612. The sign must get its full alpha back, since the pulse may
    // have stopped at any value.
    pass(300);
    EXPECT_EQ(bar->width(), 306);
    EXPECT_TRUE(!sign->visible() && sign->alpha() == 1);
    // Zero of zero doesn't count as full.
    fight().updateAnger(0, 0);
    EXPECT_FALSE(sign->visible());
}

TEST_F(BattleEffectsTest, AWorldBossShowsNoAnger) {
    // The copies are replaced before the battle opens, so that it opens with this type.
    putCopies(R"([{"id":1, "type":6, "xmlId":1, "bgRes":1}])");
    open();
    fight().updateAnger(100, 100);
    EXPECT_FALSE(isShown("_N_bitmapex_bot_1") || isShown("_N_label_anger") || isShown("_N_bitmapex_max"));
}

TEST_F(BattleEffectsTest, TheHeroHallDressesItsMonsters) {
    putCopies(R"([{"id":1, "type":12, "xmlId":1, "bgRes":1}])");
    open();
    joinHeroHall();
    YingLingDianMgr& hall = YingLingDianMgr::getInstance();
    // The face depends on these choices in the hall, not on the monster's id alone.
    hall.selectType = 1;
    hall.selectOneOrTwo = 2;
    hall.twoDifficultType = 3;
    const UnitFace dressed = monsterFace({.cfgId = 6});
    EXPECT_EQ(std::tie(dressed.name, dressed.head, dressed.plateGrade),
              std::tuple("Ember Rival", heroPictures::fight(101), 5));
    // For this choice the head is left empty.
    hall.selectType = 9;
    EXPECT_EQ(monsterFace({.cfgId = 2}).head, "");
}

TEST_F(BattleEffectsTest, TheBusiestBattleNeedsAtMostSixtyDraws) {
    open(10);
    staged.playBusiest(StagedBattle::blizzard, 10);
    std::size_t draws = 0;
    int quads = 0;
    // The highest count of a single frame matters, so draws and quads are compared frame by frame.
    for (int frame = 0; frame < 200; ++frame) {
        frames();
        draws = std::max(draws, gpu().draws.size());
        quads = std::max(quads, gpu().quadCount());
    }
    // The two lower limits show that the battle was really busy; an empty screen would keep the
    // limit on draws as well.
    EXPECT_GE(signals.size(), 50u);
    EXPECT_GE(quads, 1500);
    EXPECT_LE(draws, 60u);
}

TEST(SamplePack, HasAllThatTheTablesOfABattleName) {
    const auto expectFile = [](const std::string& path) {
        EXPECT_TRUE(std::filesystem::exists(buildFolder() / "pack" / path)) << path;
    };
    const auto expectAll = [&](const battlePictures::Assets& assets) {
        for (const battlePictures::Asset& files : assets)
            std::ranges::for_each(files, expectFile);
    };
    // One made-up battle uses all skills and all monsters of the tables, so a single call collects
    // the pictures for all of them.
    SCMD2100 everything;
    for (const auto& skill : sampleTables::rows<BaseSkillMainVo>("BIN/LoadJIT/skillMain.xml")) {
        everything.c_actions.push_back({0, 0, skill.id, 0, {}, {}});
        EXPECT_TRUE(skill.cellEffect > 0 && skill.showId > 0) << skill.id;
        const MusicInfo* sound = SoundXMLDataProxy::getInstance().getMusicInfoById(skill.musicId);
        // Without a sound the path names the skill instead; no such file exists, so the failure
        // tells which row lacks it.
        expectFile("Assets/music/" + (sound ? sound->musicName : "of skill " + skill.skillName) + ".mp3");
        expectFile("Assets/SkillIcon/" + std::to_string(skill.icon) + ".png");
    }
    for (const auto& monster : sampleTables::rows<MonsterVo>("BIN/LoadJIT/copy_monster.xml"))
        everything.b_inits.push_back({0, 0, monster.id, 1, 0, 1, 1, 0, {}});
    for (const bool isNewMap : {true, false}) {
        expectAll(battlePictures::ofBattle(everything, isNewMap));
        expectAll(battlePictures::ofEveryRun(isNewMap));
    }
    for (const auto& copy : sampleTables::rows<CopyVo>("BIN/LoadJIT/minorFight_scene.xml")) {
        expectAll(battlePictures::ofRun(copy));
        expectFile("Assets/scene/xmlNew/" + std::to_string(copy.xmlId) + ".xml");
    }
    for (const auto& buff : sampleTables::rows<SkillBuffInfo>("LoadJIT/skill_buff.xml"))
        if (buff.id != 0)
            expectFile(battlePictures::buffIcon(buff.resId));
}

// The slots of every hero are strike, firebolt, poultice, meteors and the finale.
class SkillBarTest : public BattleEffectsTest {
protected:
    // The connection has to stand before the battle opens, and the full anger makes the fifth slot
    // free from the start.
    SkillBarTest() {
        game.setSilent(true);
        CustomSocket::getInstance().start("127.0.0.1", game.port());
        game.settle();
        open();
        fight().updateAnger(100, 100);
    }
    // The socket is a singleton and outlives the test, so it is closed here, before the member
    // game is destroyed.
    ~SkillBarTest() override { CustomSocket::getInstance().close(); }

    // Hero and skill, of all the 2101 that have left.
    std::vector<std::pair<int, int>> orders() {
        // Lets requests still under way arrive before they are counted.
        game.settle();
        std::vector<std::pair<int, int>> sent;
        for (const Request& request : game.requests)
            if (request.cmd == 2101)
                for (const CCMD2101Info& order : request.as<CCMD2101>().b_list)
                    sent.emplace_back(order.a_role_id, order.b_skill);
        return sent;
    }

    void pick(std::string_view slot) {
        tap(slot);
        // Gives the bar time to pass to the next hero; a tap that comes sooner is ignored.
        pass(200);
    }

    // Each slot's caption, and a minus where it is grey.
    static std::string slots() {
        // "+-2+++" means that the second slot is grey with a 2 on it and the other four are free
        // and without caption.
        std::string seen;
        for (const char* name : {"_skill1", "_skill2", "_skill3", "_skill4", "_skill5"}) {
            const auto slot = screen().q(name);
            seen += (screen().q("_icon", slot)->grey() ? "-" : "+") + screen().t("_cd", slot)->text();
        }
        return seen;
    }

    GameServer game;
    // Tests may change this record before they play it.
    SCMD2100 round = StagedBattle::against(1);
};

TEST_F(SkillBarTest, AsksEachLivingHeroAndGivesTheBigSkillsOnce) {
    round.l_skill_cd[0].c_cd2 = 2;
    // The mage falls before the round begins, so the turn has to pass from the knight straight to
    // the healer.
    battle().damage(mage, -StagedBattle::fullHealth);
    staged.play(round);
    EXPECT_EQ(item(knight)->y(), 772.55 - 125);
    EXPECT_EQ(slots(), "+-2+++");
    // This slot is on cooldown, so the tap does nothing and the knight still gets to choose
    // meteors.
    pick("_skill2");
    pick("_skill4");
    EXPECT_EQ(shown("turnArrow")->x(), item(healer)->x() + 10);
    // Cooldowns are the hero's own, so the second slot is free again. Meteors has been given away
    // this round and is barred for the healer.
    EXPECT_EQ(slots(), "+++-禁+");
    pick("_skill4");
    // Nothing leaves until the last living hero has an order.
    EXPECT_THAT(orders(), IsEmpty());
    pick("_skill5");
    // All have chosen by now, so this tap adds no order.
    pick("_skill1");
    EXPECT_THAT(orders(), ElementsAre(Pair(knight, meteors), Pair(healer, finale)));
    EXPECT_FALSE(isShown("turnArrow"));

    fight().exitFight();
    EXPECT_EQ(item(knight)->y(), 772.55);
    EXPECT_EQ(screen().q("_skill1")->y(), 961);
}

TEST_F(SkillBarTest, AngerThatComesLateFreesTheUltimate) {
    fight().updateAnger(99, 100);
    staged.play(round);
    EXPECT_EQ(slots(), "++++-");
    // The slots are updated within the round, without a new record.
    fight().updateAnger(100, 100);
    EXPECT_EQ(slots(), "+++++");
    pick("_skill5");
    EXPECT_EQ(slots(), "++++-") << "the team has one a round";
}

TEST_F(SkillBarTest, AsksForATapOnlyWhileATapPicks) {
    for (const char* turn : {"first", "second"}) {
        staged.play(round);
        EXPECT_TRUE(isShown("skillHint")) << turn;
        // Three picks complete the orders, and the hint goes with the last.
        for (int hero = 0; hero < 3; ++hero)
            pick("_skill1");
        EXPECT_FALSE(isShown("skillHint")) << "while the " << turn << " turn plays";
    }
    staged.play(round);
    tap("_N_bitmap_zd");
    EXPECT_FALSE(isShown("skillHint")) << "the heroes choose by themselves";
}

TEST_F(SkillBarTest, AHoldTellsOfTheSkillAndPicksNothing) {
    staged.play(round);
    press(*shown("_skill4"));
    // The description opens after a hold of between 150 and 250 ms.
    pass(150);
    EXPECT_FALSE(isShown("_N_bitmap_skill_info"));
    pass(100);
    EXPECT_EQ(textOf("_N_label_name"), "Meteor Shower");
    EXPECT_EQ(textOf("_N_label_huihe"), "Cooldown in rounds: 4");
    release();
    EXPECT_FALSE(isShown("_N_bitmap_skill_info"));
    pass(300);
    // Had letting go counted as a tap, the next hero would see meteors barred in the fourth slot.
    EXPECT_EQ(slots(), "+++++");
}

TEST_F(SkillBarTest, EachHeroGetsOneOrderHoweverFastThePlayerIs) {
    staged.play(round);
    tap("_skill1");
    // This comes before the bar has moved on and is ignored, or the mage would get firebolt.
    tap("_skill2");
    pass(200);
    tap("_skill3");
    // Automatic mode keeps the two orders already given and chooses for the healer alone.
    tap("_N_bitmap_zd");
    pass(1000);
    EXPECT_THAT(orders(), ElementsAre(Pair(knight, strike), Pair(mage, poultice), Pair(healer, finale)));
}

TEST_F(SkillBarTest, AutomaticModeTakesTheHighestFreeSlot) {
    staged.play(round);
    tap("_N_bitmap_zd");
    tap("_skill1");
    pass(1000);
    // The knight takes the ultimate, which the team has once a round. That leaves meteors for the
    // mage, and with meteors gone too the healer gets the third slot.
    EXPECT_THAT(orders(), ElementsAre(Pair(knight, finale), Pair(mage, meteors), Pair(healer, poultice)));
    EXPECT_TRUE(MinorController::getInstance()._isAutoHand);
}

TEST_F(SkillBarTest, AHeroWithoutAFreeSlotNeedsNoTap) {
    fight().updateAnger(99, 100);
    // Heroes without a cooldown entry show 99 on the first four slots; the fifth is grey because
    // the anger is one short.
    round.l_skill_cd.clear();
    staged.play(round);
    EXPECT_EQ(slots(), "-99-99-99-99-");
    pass(1000);
    // Skill 0 is the order of a hero who can't choose.
    EXPECT_THAT(orders(), ElementsAre(Pair(knight, 0), Pair(mage, 0), Pair(healer, 0)));
}
