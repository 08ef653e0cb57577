/*
 * Sends activity records to a logged-in client and reads back what the activity registry, the
 * ContentPopDic tab lists and the main page make of them. Records 4200, 4201 and 4202 travel
 * through the session, while the test of the clock puts its notices straight into the registry.
 * What comes out depends on the rows of the stored tables and on the server time, so each test
 * logs in before it checks anything.
 */
#include "welfare/WelfareManager.h"

#include "Walk.h"
#include "core/time/TimeMgr.h"
#include "net/records/welfare.h"
#include "pages/ContentPopDic.h"
#include "support/storedTables.h"
#include "welfare/WelfareXmlMgr.h"
#include "welfare/activityRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Activities : public Walk {
protected:
    template <class Record>
    void push(int cmd, const Record& record) {
        game.session().send(cmd, record);
        frames(2);
    }
    static SCMD42Activity activity(int id, int endTime, int prepareTime = 0) {
        return {Int16(id), endTime, Int8(1), Int8(0), prepareTime};
    }

    WelfareManager& registry = WelfareManager::getInstance();
};

TEST_F(Activities, TheServerReplacesAddsAndRemovesThem) {
    login();
    // The largest 32-bit int, so that these activities end far beyond the client's present time.
    constexpr int ahead = 2'147'483'647;
    push(4200, SCMD4200{{activity(34, ahead), activity(43, ahead), activity(48, ahead), activity(49, ahead),
                         activity(50, ahead)}});
    EXPECT_THAT(registry.getHDOpenType(), ElementsAre(34, 43, 48, 49, 50));
    EXPECT_EQ(ContentPopDic::getTypeArr(37)->defaultKey, 100);
    EXPECT_EQ(ContentPopDic::getTypeArr(47)->tabs.size(), 4u);

    push(4201, activity(47, -1));
    push(4201, activity(34, 0));
    push(4201, activity(999, 0));
    // 34 came again and keeps its first place, while the new 47 joins at the end.
    EXPECT_THAT(registry.getHDOpenType(), ElementsAre(34, 43, 48, 49, 50, 47)) << "each once, and none without a row";
    EXPECT_EQ(registry.getMainpageHD().size(), 2u);
    EXPECT_THAT(ContentPopDic::getTypeArr(37)->tabs, IsEmpty());

    push(4202, SCMD4202{Int16(34)});
    push(4202, SCMD4202{Int16(32)});
    EXPECT_THAT(registry.getHDOpenType(), ElementsAre(43, 48, 49, 50, 47));
    EXPECT_EQ(textOf("_N_label_small"), "The great race!");

    push(4200, SCMD4200{});
    EXPECT_THAT(registry.getHDOpenType(), IsEmpty());
    EXPECT_FALSE(isShown("_N_bitmap_hdicon"));
}

TEST_F(Activities, TheirTablesMayNameTheRowsAnyhow) {
    putXmlTable("welfare_jl.xml", R"(<award id="1" progress="7"/>)");
    login();
    EXPECT_TRUE(WelfareXmlMgr::getInstance().getAwardVo(1, 7));
}

TEST_F(Activities, GoByTheServersClock) {
    constexpr std::uint32_t now = 2'000'000'000;
    // A start equal to now is not yet running but already opens the race, an end equal to now is
    // over for all three, and an end of 0 leaves the notices listed with neither rule met.
    const struct {
        std::uint32_t start, end;
        bool running, raceOpen, listed;
    } cases[] = {
        {now - 1, now + 1, true, true, true},
        {now, now + 1, false, true, true},
        {now - 1, now, false, false, false},
        {now - 1, 0, false, false, true}, // without an end
    };
    login();
    // The clock takes milliseconds. The factor is a double because 2,000,000,000 times 1000 does
    // not fit into 32 bits.
    TimeMgr::getInstance().setServerTime(now * 1000.0);
    for (const auto& c : cases) {
        SCOPED_TRACE(std::to_string(c.start) + " to " + std::to_string(c.end));
        // addHDNotice takes the end before the start, the reverse of the order in the cases.
        for (const int id : {34, 43})
            registry.addHDNotice(id, c.end, c.start);
        EXPECT_EQ(activityRules::isHasDiamondActivity(), c.running);
        EXPECT_EQ(activityRules::isHasChongBangActivity(), c.raceOpen);
        EXPECT_EQ(registry.getMainpageHD().size(), c.listed ? 2u : 0u);
    }
}

} // namespace
