/*
 * Brings a staged battle to one moment and stops there. The walks open the copy screen through
 * StagedBattle, play a record of their own making or call the fight's effects directly, and then
 * pass a set number of milliseconds. open() sets the settling time to nought, so TearDown() looks
 * at that very frame. Where the moment follows a hit, awaitTheHits() finds it first and the
 * milliseconds count from there.
 */
#include "battle/effects/BgText.h"
#include "battle/run/CopyScreen.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/screen/MinorScene.h"
#include "core/config/AccountInfo.h"
#include "screens/Screen.h"
#include "support/StagedBattle.h"
#include "ui/view/nameSearch.h"

// Moments of a battle. None of them lasts, so each walk ends in the frame that it is named after.
class BattleMoment : public Screen {
protected:
    static constexpr int hero = StagedBattle::firstHero, monster = StagedBattle::firstMonster;

    // Takes a number of heroes and hides the inherited open(), which takes a panel's key.
    void open(int heroes) {
        timeToSettle = 0;
        login();
        staged.open(heroes);
        await("the copy screen", [this] { return staged.isOpen(); });
    }

    void awaitTheHits() {
        // The listener is still registered when this method returns, so it shares the flag instead
        // of pointing at a local one. It hears only of attacks that end after it was added, so
        // call this right after play().
        const auto landed = std::make_shared<bool>();
        MinorDispatcher::getInstance().addEventListener(SceneEvent::END_A_ATTACK, {this, [landed] { *landed = true; }});
        await("the end of the attack", [&] { return *landed; });
    }

    // The hint is checked before and after, to show that it comes from the full anger and the
    // record played here.
    void openSkillBar() {
        open(8);
        EXPECT_FALSE(isShown("skillHint"));
        CopyScreen::get().fight().updateAnger(100, 100);
        SCMD2100 record = StagedBattle::against(3);
        record.l_skill_cd[0] = {hero, 0, 0, 2, 4};
        record.h_auras = {{AccountInfo::id, hero, 11}};
        staged.play(record);
        // The auras come with the record, so this follows play().
        CopyScreen::get().items().updateAuras();
        pass(500);
        EXPECT_TRUE(isShown("skillHint"));
    }

    static std::vector<Ref<BgText>> names() { return MinorScene::getInstance().getClassChildren<BgText>(); }

    // Of as many heroes and as many monsters.
    void nameSkillsOf(int fighters) {
        // With ten fighters the five skills come round twice: place 7 takes index 2, which is 402.
        constexpr std::array skills{102, 202, 402, 602, 303};
        CopyScreen::Fight& fight = CopyScreen::get().fight();
        fight.exitFight();
        for (const int first : {hero, monster})
            for (int place = 0; place < fighters; ++place)
                fight.playAttackEffect(first + place, skills.at(place % skills.size()), {});
        pass(400);
        EXPECT_EQ(std::ssize(names()), 2 * fighters);
    }

    StagedBattle staged;
};

TEST_F(BattleMoment, battleBullets) {
    open(5);
    staged.play(StagedBattle::against(5, {StagedBattle::volley(hero + 1, 303, monster, 5, -316)}));
    pass(570);
}

// No skill hits like this: each fighter shows another kind.
TEST_F(BattleMoment, battleHits) {
    open(5);
    staged.play(StagedBattle::against(5));
    CopyScreen::Fight& fight = CopyScreen::get().fight();
    fight.exitFight();
    using NumberStyle = CopyScreen::Fight::NumberStyle;
    // Ten hits for ten fighters, so no two effects share a target. A gain is positive, as the 240
    // of the first hero, and a dodge changes nothing.
    const struct {
        int target, skill, change;
        NumberStyle style = NumberStyle::plain;
    } hits[] = {{monster, 101, -1284, NumberStyle::critical},
                {monster + 1, 201, -316},
                {monster + 2, 301, -95},
                {monster + 3, 401, -470},
                {monster + 4, 501, -58},
                {hero, 601, 240},
                {hero + 1, 701, 87},
                {hero + 2, 801, -163},
                {hero + 3, 2, -209},
                {hero + 4, 2, 0, NumberStyle::dodged}};
    for (const auto& hit : hits) {
        fight.playHitEffect(hit.target, hit.change, hit.skill, false);
        fight.playBloodEffect(hit.target, hit.change, hit.style);
    }
    pass(270);
}

TEST_F(BattleMoment, battleNames) {
    open(5);
    staged.play(StagedBattle::against(5));
    nameSkillsOf(5);
    constexpr int plainlyNamed = 101;
    for (const int fighter : {hero, monster})
        CopyScreen::get().fight().playAttackEffect(fighter, plainlyNamed, {});
    pass(300);
    // Ten names from nameSkillsOf(5), and one more for the first fighter of each side.
    ASSERT_EQ(names().size(), 12u);
    for (const Ref<BgText>& name : names()) {
        const Rect place = name->getBounds(&stage);
        EXPECT_TRUE(place.x >= 0 && place.right() <= 640) << name->text();
        // A box intersects itself, so the name is left out of its own comparison.
        EXPECT_TRUE(std::ranges::none_of(names(), [&](const Ref<BgText>& other) {
            return other != name && other->getBounds(&stage).intersects(place);
        })) << name->text();
    }
}

TEST_F(BattleMoment, battleAllNames) {
    open(10);
    SCMD2100 record = StagedBattle::against(10);
    record.h_auras = {{AccountInfo::id, hero, 11}, {0, monster, 11}};
    staged.play(record);
    CopyScreen::get().items().updateAuras();
    nameSkillsOf(10);
    const auto inSight = findNamedLike(MinorScene::getInstance(), "^_N_(buff1|buff21|canvas_tab)$");
    // Ten names on each of the two sides, and one aura for each side's first fighter. Were nothing
    // found, the loop below would pass without checking anything.
    EXPECT_EQ(inSight.size(), 22u); // the first auras, and the fighters' own names
    for (const Ref<DisplayObject>& part : inSight)
        for (const Ref<BgText>& name : names())
            EXPECT_FALSE(name->getBounds(&stage).intersects(part->getBounds(&stage))) << part->name << name->text();
}

TEST_F(BattleMoment, battleBusiest) {
    open(10);
    staged.playBusiest(StagedBattle::blizzard, 2);
    awaitTheHits();
    pass(170);
}

TEST_F(BattleMoment, battleUltimate) {
    open(5);
    staged.play(StagedBattle::against(5, {StagedBattle::volley(hero + 1, 903, monster, 5, -1180)}));
    pass(1400);
}

TEST_F(BattleMoment, battleUltimateLands) {
    open(5);
    const SCMD2100Action finale = StagedBattle::volley(hero + 1, 903, monster, 5, -1180);
    // With the blow sent twice, the fight still has an attack to come when the first one has
    // ended.
    staged.play(StagedBattle::against(5, {finale, finale}));
    awaitTheHits();
    pass(270);
}

TEST_F(BattleMoment, battleOvertime) {
    open(5);
    SCMD2100 lost = StagedBattle::against(2, {StagedBattle::volley(hero, 2, monster, 1, -90)});
    // Tells the screen that no turn follows; the walk then waits for "OK".
    lost.k_next_turn = SCMD2100::NO_NEXT_TURN;
    staged.play(lost);
    waitFor("OK");
    pass(500);
}

TEST_F(BattleMoment, battleSkillBar) {
    openSkillBar();
}

TEST_F(BattleMoment, battleSkillInfo) {
    openSkillBar();
    // Pressed and not tapped: the info is looked at while the finger is still down.
    press(*shown("_skill4"));
    pass(250);
    EXPECT_TRUE(isShown("_N_bitmap_skill_info"));
}
