/*
 * Checks what the VIP manager asks for, keeps and announces. The tests push server records and
 * compare the events heard, or call for the state and compare the commands sent. The manager is a
 * singleton that outlives a test, so the fixture begins a login to empty it.
 */
#include "vip/VipManager.h"

#include "core/config/ChannelFolders.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "support/PracticeTest.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct VipState : PracticeTest {
    VipState() {
        connectTo(Realm::level18);
        game.settle();
        // The listeners are added after this, so nothing from the connection ends up in heard.
        beginLogin(); // the new link has asked for it
        for (const std::string_view name :
             {MGEvents::EVENT_VIP_CHANGE, MGEvents::EVENT_VIP_LEV_CHANGE, MGEvents::EVENT_VIP_MEMBER_RECORD})
            GameDispatcher::addNotify(name, {this, [this](Event& event) { heard.push_back(event.type); }});
    }

    std::vector<std::string> push(int cmd, const Message& record) {
        game.session().send(cmd, record);
        game.settle();
        // Handing the list over empties it, so each push reports its own events.
        return std::exchange(heard, {});
    }

    std::vector<int> ask() {
        game.requests.clear();
        vip.requstVipInfo();
        game.settle();
        return game.commands();
    }

    VipManager& vip = VipManager::getInstance();
    std::vector<std::string> heard;
};

TEST_F(VipState, AsksForThePacksOnlyWhileItHoldsNone) {
    EXPECT_THAT(ask(), ElementsAre(500, 501));
    EXPECT_THAT(ask(), ElementsAre(500));
    // An empty answer counts as holding none, so the packs are asked for again.
    push(501, SCMD501{});
    EXPECT_THAT(ask(), ElementsAre(500, 501));
    beginLogin();
    EXPECT_THAT(ask(), ElementsAre(500, 501));
}

TEST_F(VipState, APrivilegeKeepsItsLastValuesUntilTheNextLogin) {
    EXPECT_EQ(vip.vipLev(), 0);
    EXPECT_FALSE(vip.getCurPrivilegeByType(5));

    // Type 5 comes twice, and the later entry, 180, wins.
    push(500, SCMD500{.d_curPrivilege = {{5, 170, 1}, {5, 180, 2}}, .e_nextPrivilege = {{5, 190}}});
    EXPECT_EQ(vip.privilegeLimit(5), 180);
    EXPECT_EQ(vip.getHasGoneByYpe(5), 1);
    EXPECT_EQ(vip.getNextPrivilegeByType(5)->limit, 190);
    EXPECT_FALSE(vip.getNextPrivilegeByType(5)->canUse);

    // A record that names no privileges leaves the old ones standing; a login removes them.
    push(500, SCMD500{});
    EXPECT_EQ(vip.privilegeLimit(5), 180);
    beginLogin();
    push(500, SCMD500{});
    EXPECT_EQ(vip.privilegeLimit(5), 0);
}

TEST_F(VipState, OnlyARiseSinceTheLoginIsANewLevel) {
    EXPECT_THAT(push(500, SCMD500{5}), ElementsAre("evt_vip_change"));
    EXPECT_THAT(push(500, SCMD500{5}), IsEmpty());
    EXPECT_THAT(push(500, SCMD500{6}), ElementsAre("evt_vip_change", "evt_vip_lev_change"));
    beginLogin();
    // The rise from 6 to 8 spans a login, so there is no earlier level to compare with.
    EXPECT_THAT(push(500, SCMD500{8}), ElementsAre("evt_vip_change"));
}

TEST_F(VipState, TheTableSaysWhatALevelAllows) {
    push(500, SCMD500{5});
    EXPECT_EQ(vip.getDailyAwardPower(), 130);
    EXPECT_EQ(vip.getMaxPowerLimit(), 200);
    EXPECT_EQ(vip.getTalentNumById(5), 2);
    EXPECT_EQ(vip.getYLExchangeNumById(5), 2);
    // A level past the table's end still gets an allowance, while a negative one gets 0.
    EXPECT_EQ(vip.getTalentNumById(15), 3);
    EXPECT_EQ(vip.getTalentNumById(-1), 0);

    std::vector<int> codes;
    for (const SCMDVIPPrivilege& privilege : vip.getVipLevelById(1)->privilegesArr())
        codes.push_back(privilege.a_type.value);
    // The order is the table's own: 10 comes before 4, and 11 before 6.
    EXPECT_THAT(codes, ElementsAre(1, 2, 10, 4, 5, 11, 6, 8, 9, 12, 13, 14, 15, 16, 17, 18, 19));

    push(501, SCMD501{{{.d_lev = 0, .e_hasBuy = 1}, {.d_lev = 2, .e_hasBuy = 2}, {.d_lev = 3, .e_hasBuy = 1}}});
    // Level 0 and the pack with e_hasBuy 2 are left out of this list, though two packs still count
    // as unbought.
    EXPECT_THAT(vip.getVipLevelsArr(), ElementsAre(vip.getVipLevelById(3)));
    EXPECT_EQ(vip.unBuyVipAwards().size(), 2u);
}

TEST_F(VipState, OverseasChannelsHaveNoContactForm) {
    for (const int channel : {17, 26, 43, 73, 81, 82, 83}) {
        // The record is handled according to the channel set at that moment, so this comes before
        // the push. Of these channels, 26 and 82 still announce it.
        ChannelFolders::PLATFORM_NAME = channel;
        EXPECT_EQ(push(504, SCMD504{}).size(), channel == 26 || channel == 82 ? 1u : 0u) << channel;
    }
}

} // namespace
