/*
 * Checks which hero the details manager shows when asked by id, by template or for another
 * player's hero. An accepted request replaces shown() and a refused one leaves it, so the steps
 * within a test build on one another.
 */
#include "heroes/detail/YLZiLiaoManager.h"

#include "heroes/HeroesTest.h"
#include "heroes/lineup/YLSeeOtherMgr.h"

namespace {

using namespace kinds;

struct ShownDetails : HeroesTest {
    ShownDetails() { listenTo({"merc_show_ziliao"}); }

    YLZiLiaoManager& details = YLZiLiaoManager::getInstance();
};

TEST_F(ShownDetails, MaterialsAndStrangersAreRefusedAndTheHeroBeforeStays) {
    // One hero for each way of being refused, and hero 1 as the one who must stay.
    own({{1, pip}, {2, tutor}, {3, understudy}, {4, storyBook}, {5, unknown}});
    details.setCurMecrId(1);
    const struct {
        int mercId, cfgId;
        std::string byId, byTemplate;
    } cases[] = {
        {2, tutor, text(19) + "3" + text(20), text(23) + "3" + text(24)},
        {3, understudy, text(21), text(25)},
        {4, storyBook, text(22), text(26)},
        {5, unknown, "", ""},
        {6, 0, "", ""},
    };
    for (const auto& c : cases) {
        details.setCurMecrId(c.mercId);
        EXPECT_EQ(takeWarning(), c.byId);
        details.show_cfg(c.cfgId);
        EXPECT_EQ(takeWarning(), c.byTemplate);
    }
    // The single notification is hero 1's; the refused requests announced nothing.
    EXPECT_THAT(heard, ElementsAre("merc_show_ziliao"));
    EXPECT_EQ(details.shown()->name, "Pip");
    EXPECT_FALSE(details.shown()->ex);

    // The refusal hangs on the cost in the table: with 500 there, the same id is accepted.
    const_cast<MercInitCfgVo*>(roster.getMercInitCfgVo(storyBook))->cost = 500;
    details.setCurMecrId(4);
    EXPECT_EQ(details.curMecrId(), 4);
}

TEST_F(ShownDetails, ATemplateShowsComputedOrGivenValues) {
    details.show_cfg(bramble);
    EXPECT_EQ(details.shown()->base.mercLv, 1);
    EXPECT_EQ(details.shown()->ex->h_att, 84);
    EXPECT_EQ(details.shown()->ex->s_aoyi_skill.value, roster.getSkillVoByMercId(bramble)->skill_aoyi);
    EXPECT_FALSE(details.shown()->isOwn);

    // Values and name given by the caller take precedence over the computed attack of 84 and the
    // template's name.
    details.show_cfg(bramble, 40, SCMD1501Info{.h_att = 7}, MercInitCfgVo{.name = "Champion"});
    EXPECT_EQ(details.shown()->ex->h_att, 7);
    EXPECT_EQ(details.shown()->name, "Champion");

    details.setCurMecrId(3);
    EXPECT_EQ(details.shown()->name, "Bramble");
    EXPECT_TRUE(details.shown()->isOwn);
}

TEST_F(ShownDetails, AnotherPlayersHeroIsNeverTakenForTheOwnOfThatId) {
    // Ids 1 and 2 exist on both sides, while 9 is the stranger's alone. Asking for 9 therefore
    // finds Old Tansy, but asking for 2 must find the player's Zephyr and not the stranger's Pip.
    YLSeeOtherMgr::getInstance().replaceAll({.a_mercList = {{1, ranger}, {2, pip}, {9, tansy}}, .f_name = "Maelis"});
    details.showOthersHero(1);
    EXPECT_EQ(details.shown()->name, "Ranger Maelis");
    EXPECT_FALSE(details.shown()->isOwn);
    details.setCurMecrId(9);
    EXPECT_EQ(details.shown()->name, "Old Tansy");

    details.setCurMecrId(2);
    EXPECT_EQ(details.shown()->name, "Zephyr");
    // The server's record names the hero on show, and the details have to let go of him.
    push(1502, SCMD1502{{{2}}});
    EXPECT_FALSE(details.shown());
}

} // namespace
