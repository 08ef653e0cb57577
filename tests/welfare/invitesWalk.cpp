/*
 * Walks through the two invite pages as a player would: tap or type, let the game settle, then
 * compare what is shown, tipped or sent. One page is tested for its milestones, rebate, gift
 * contents and sharing, the other for entering a code and claiming the two awards that follow.
 * Account, channel and invite data are shared state, so tables and channels are set up before the
 * page that needs them opens, and the steps within a test build on each other.
 */
#include "boot/channel/PlatformSDK.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/cards/RewardCard.h"
#include "practice/rules/vip.h"
#include "support/RacesWalk.h"
#include "support/RecordingChannel.h"
#include "support/storedTables.h"
#include "ui/modal/TipsManager.h"
#include "welfare/invites/InviteModel.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Invites : public RacesWalk<Walk> {
protected:
    // A slot that is not shown, or holds no RewardCard, is skipped. The result is therefore
    // shorter than four when a gift has fewer contents, as with 30000 and 150 below.
    std::vector<int> countsShown() {
        game.settle();
        std::vector<int> counts;
        for (const char* slot : {"item2_1", "item2_2", "item2_3", "item2_4"})
            if (const auto card = std::dynamic_pointer_cast<RewardCard>(findShown(slot)))
                counts.push_back(card->reward().c_num);
        return counts;
    }

    // Settles first, so that a claim caused by the tap just before is the one read. The tuple
    // holds award type, user id and award order.
    std::tuple<int, int, int> lastClaim() {
        game.settle();
        const auto claim = game.last(109).as<CCMD109>();
        return {claim.a_awardType.value, claim.b_userId.value, claim.c_awardOrder.value};
    }
};

TEST_F(Invites, MilestonesShowTheirStatesAndAreClaimed) {
    veteranOpens(PopKey::INVITE_MY);
    EXPECT_TRUE(showsIn("item_1", "_N_label_receive"));
    EXPECT_FALSE(showsIn("item_1", "_N_btn_get"));
    EXPECT_FALSE(showsIn("item_2", "_N_label_yq_num"));
    EXPECT_EQ(textIn("item_4", "_N_label_yq_num"), "10");
    expectText("_N_text_num_1", "5");
    expectText("_N_text_num_2", "2");
    expectText("_N_label_boxname", "Party Cake");

    tap(*part("item_2", "_N_btn_get"));
    // A milestone is claimed under the player's own id with its place as the order, here 2 for
    // item_2. The rebate further down sends another type, `jory` as the id and order 0.
    EXPECT_EQ(lastClaim(), std::tuple(12, AccountInfo::id, 2));
    closeRewards();
    EXPECT_TRUE(showsIn("item_2", "_N_label_receive"));
    EXPECT_TRUE(showsIn("item_2", "_N_canvas_choose"));

    tapAndWait("_N_btn_receive");
    tapIn("rebate700016", "getBtn");
    EXPECT_EQ(lastClaim(), std::tuple(11, jory, 0));
    closeRewards();
    EXPECT_FALSE(isShown("rebate700016"));
    tapAndWait("closeBtn");
    expectText("numTxt", "1");

    // The shop's return button must lead back to the page it was opened over.
    open(PopKey::SM_SHOP);
    tap("_M_btn_return");
    awaitPage(PopKey::INVITE_MY);
}

TEST_F(Invites, OnlyTheChosenGiftsContentsShowAndEachIsAskedOnce) {
    login();
    putXmlTable("fl_invitecode_new.xml", R"(<item id="1" invite_count="1" itemid="6470" item_count="3"/>
        <item id="2" invite_count="3" itemid="6471" item_count="1"/><item id="3" invite_count="5" itemid="6472" item_count="1"/>
        <item id="4" invite_count="9" itemid="6473" item_count="1"/>)");
    open(PopKey::INVITE_MY);
    EXPECT_THAT(countsShown(), ElementsAre(30000, 150));

    // This answer is for gift 6471, which is item_2 in the table above, while the first gift is
    // still chosen. The cards must not change until item_2 is tapped.
    push(1298, SCMD1298{List<SCMD1299Info>(5, {AwardType::hero, 105, 2}), 4, 6471});
    EXPECT_THAT(countsShown(), ElementsAre(30000, 150));
    tap("item_2");
    // Five contents were pushed, but countsShown looks at four slots only.
    EXPECT_THAT(countsShown(), ElementsAre(2, 2, 2, 2));
    tap("item_1");
    // Counts the whole test: choosing the second gift, already answered by the push, and going
    // back to the first must not add a request.
    EXPECT_EQ(timesSent(1298), 1);
}

TEST_F(Invites, ACodeOpensItsAwardAndThenTheRechargesAward) {
    login();
    open(PopKey::INVITE_OTHER);
    tap("sendBtn");
    EXPECT_EQ(answer("OK"), text(499));
    // Before a code is accepted, the recharge button gives only a tip and the award button cannot
    // be touched.
    tap("chongZhiBtn");
    EXPECT_EQ(takeTip(), text(500));
    EXPECT_FALSE(shown("lingQuBtn")->touchable);

    // The leading space makes this a different code: it is refused, and the same code without it
    // is accepted.
    type("codeInput", " CV700011");
    tap("sendBtn");
    EXPECT_EQ(takeTip(), "Nobody has that code.");
    type("codeInput", "CV700011");
    tap("sendBtn");
    expectText("lingQuBtn", text(505));
    tap("lingQuBtn");
    EXPECT_EQ(lastClaim(), std::tuple(22, AccountInfo::id, 0));
    closeRewards();
    expectText("lingQuBtn", text(506));

    tap("chongZhiBtn");
    awaitPage(PopKey::UI_WELFARE_CZ);
    // Runs the recharge directly on the session. Reopening the page then turns the same button
    // from a way to the recharge page into a claim, of type 21 where the code's own award was 22.
    OnRecharged::run(game.session(), 60);
    open(PopKey::INVITE_OTHER);
    expectText("chongZhiBtn", text(503));
    tap("chongZhiBtn");
    EXPECT_EQ(lastClaim(), std::tuple(21, AccountInfo::id, 0));
    expectText("chongZhiBtn", text(504));
}

TEST_F(Invites, AnotherRoleSeesItsOwnCode) {
    veteranOpens(PopKey::INVITE_MY);
    expectText("inviteTxt2", "CV30001");
    // Logging out must drop the first role's invite data. Otherwise the next login would still
    // show CV30001 and the rebate button.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.settle();
    login();
    open(PopKey::INVITE_MY);
    expectText("inviteTxt2", "CV10001");
    EXPECT_FALSE(isShown("_N_btn_receive"));
}

TEST_F(Invites, TwoChannelsShareTheCode) {
    // The channel is installed before the login screen is reached, because the login button is
    // awaited only after this channel has reported its login.
    RecordingChannel& channel = RecordingChannel::install();
    reachLoginScreen();
    waitFor("loginPrompt");
    channel.reportLogin();
    waitFor("_N_btn_loginbtn");
    login();
    open(PopKey::INVITE_MY);
    // Clears the recorded calls before each tap, so the copy returned holds only what this one tap
    // caused.
    const auto sharedOn = [&](int code) {
        PlatformSDK::PLATFORM_NAME = code;
        channel.calls.clear();
        tap("duanxinBtn");
        return channel.calls;
    };
    for (const int code : {17, 73})
        EXPECT_THAT(sharedOn(code),
                    ElementsAre("facebookShare " + text(1496) + " I play in realm 4, Raven Keep. " +
                                LanguageConfig::substitute(1498, "CV10001") + "   2001"));
    EXPECT_THAT(sharedOn(14), IsEmpty());
    // Has to stand before the tap on 43: channel 14 stays silent, while 43 shares nothing either
    // but shows a tip.
    EXPECT_FALSE(TipsManager::current());
    EXPECT_THAT(sharedOn(43), IsEmpty());
    EXPECT_EQ(takeTip(), text(508));
    // Channel 17 shared a moment ago, so the missing award data alone must stop it now.
    InviteModel::getInstance().awardData.reset();
    EXPECT_THAT(sharedOn(17), IsEmpty());
}

} // namespace
