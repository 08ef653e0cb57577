/*
 * Checks the login's web requests against the practice web server: the server list with its cache,
 * the account it is asked for under, and the log of the steps up to the first role. The fixture
 * listens for the list's change, and a fetch counts as finished when that notification or a tip
 * arrives. Two further groups need no server: the texts for a server's load, and the test that
 * tells a JSON list from another reply.
 */
#include "login/WebRequest.h"

#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/config/ServerList.h"
#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "engine/system/Device.h"
#include "login/LoginController.h"
#include "login/LoginProxy.h"
#include "login/jsonLists.h"
#include "login/session/SessionTest.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre, testing::Pair, testing::SizeIs, testing::UnorderedElementsAre;

namespace {

class LoginWeb : public SessionTest {
protected:
    LoginWeb() { listenFor("Event_Server_List_Change"); }

    // `heard` is cleared first, as an older notification would end the wait at once. A failed
    // assertion here leaves this helper but not the test that called it.
    void fetchList() {
        heard.clear();
        web.requestNotic(1);
        ASSERT_TRUE(turnUntil([&] { return !heard.empty() || TipsManager::current(); }));
    }

    std::vector<int> listedIds() const {
        std::vector<int> ids;
        for (const ServerEntry& entry : proxy.getList())
            ids.push_back(entry.id);
        return ids;
    }

    WebRequest& web = WebRequest::getInstance();
    LoginProxy& proxy = LoginProxy::getInstance();
};

// Servers are listed from the highest id down, with 2003 and 2001 after the ordinary ones. The
// bare 7 is dropped, the second entry with id 5 wins, the text "80" is read as a port and "none"
// becomes 0.
TEST_F(LoginWeb, ListsTheServersAndCachesThemWithAllTheirKeys) {
    server.web.replace(WebServices::serverListPath, R"([{"id": 5, "name": "first"}, {"id": "12", "port": "80"}, 7,
        {"id": 2001, "extra": [1]}, {"id": 2003}, {"id": 5, "name": "second", "port": "none"}])");
    fetchList();
    EXPECT_THAT(listedIds(), ElementsAre(12, 5, 2003, 2001));
    EXPECT_EQ(proxy.newestServerVo()->port, 80);
    EXPECT_EQ(proxy.getServer(5)->name, "second");
    EXPECT_EQ(proxy.getServer(5)->port, 0);
    EXPECT_EQ(proxy.getServer(6), nullptr);

    // Emptying the list forces it to come from the cache. That holds the five objects as they were
    // sent, the doubled id 5 and unknown keys such as `extra` included.
    ServerList::list.clear();
    LoginController::getServerList();
    ASSERT_THAT(ServerList::list, SizeIs(5));
    EXPECT_EQ(ServerList::list[2]["extra"].toJson(), "[1]");

    // A damaged cache file must not wipe the list in memory.
    FileUtil::quietSave(asBytes("damaged"), GetPath::SDCardPath("server_list.data"));
    LoginController::getServerList();
    EXPECT_THAT(ServerList::list, SizeIs(5));

    // Id 2000 already lies outside the ordinary servers, so a list with nothing else has no newest
    // one.
    proxy.setServerListConfig({::Value(::Value::Object{{"id", 2000}})});
    EXPECT_EQ(proxy.newestServerVo(), nullptr);
}

TEST_F(LoginWeb, AFailureShowsATipAndKeepsTheList) {
    fetchList();
    server.web.failOnce(WebServices::serverListPath);
    fetchList();
    EXPECT_EQ(takeTip(), text(1119));
    EXPECT_THAT(listedIds(), ElementsAre(5, 4, 3, 2, 1, 2001));
}

// Channels 26 and 43 send the user name, where the space and the ampersand must survive the query.
// Channel 17 sends the suid up to its first bar, so "a|b|c" becomes "a"; a suid without a bar goes
// out whole.
TEST_F(LoginWeb, AsksForTheListUnderTheChannelsAccount) {
    AccountInfo::userName = "ann & co";
    const struct {
        int channel;
        const char *suid, *account;
    } cases[] = {{26, "a|b", "ann & co"}, {43, "a|b", "ann & co"}, {17, "a|b|c", "a"}, {73, "whole", "whole"}};
    for (const auto& c : cases) {
        ChannelFolders::PLATFORM_NAME = c.channel;
        AccountInfo::suid = c.suid;
        fetchList();
        EXPECT_THAT(server.web.requests().back().query,
                    ElementsAre(Pair("account", c.account), Pair("appid", buildSettings::appId),
                                Pair("appver", buildSettings::appVersion)));
    }
}

TEST_F(LoginWeb, LogsEveryStepUpToTheFirstRole) {
    ConfigManager::logUrl = server.web.address("");
    ConfigManager::OSType = OS_ANDROID;
    Device::getInstance().description = "Linux 4";
    Device::getInstance().info = {"9", "brand", "model", "1080*1920", "A&B", "device", "WIFI"};
    const auto logged = [&] { return server.web.requests(WebServices::stepLogPath); };
    // The first log request fails, and the last check shows that the player gets no tip for it.
    server.web.failOnce(WebServices::stepLogPath);
    // Set before the sign-in, so that the account starts without a role.
    game.world.initialState.set("hasRole", false);

    web.sendRecord(WebRequest::GameLoaded);
    signIn();
    enter();
    login.logout();
    // The account now has a role, so this play() logs step 4 where the earlier enter() logged 3.
    // The play() after the next logout must add nothing.
    game.world.stateOf("4/practice-session").set("hasRole", true);
    play();
    ASSERT_TRUE(turnUntil([&] { return logged().size() == 5; }));
    login.logout();
    play();

    Notes steps;
    for (const WebRequestSeen& request : logged())
        steps.push_back(request.query.at("step"));
    // Compared in any order, because separate web requests needn't arrive in the order they were
    // sent.
    EXPECT_THAT(steps, UnorderedElementsAre("1", "2", "3", "2", "4"));
    // This request was made before any login, so the role is 0 and the account name comes from the
    // device's information.
    EXPECT_THAT(logged().front().query,
                UnorderedElementsAre(Pair("role_id", "0"), Pair("account_name", "device"), testing::Key("step"),
                                     Pair("os", "Linux 4"), Pair("os_version", "9"), Pair("device", "brand"),
                                     Pair("device_type", "model"), Pair("screen", "1080*1920"), Pair("mno", "A&B"),
                                     Pair("nm", "WIFI")));
    EXPECT_EQ(takeTip(), "");
}

// Values outside 0 to 2, here 3 and -1, share one text.
TEST(LoginProxy, NamesTheLoadOfAServer) {
    for (const auto& [state, id] : {std::pair{0, 1121}, {1, 1122}, {2, 1123}, {3, 1124}, {-1, 1124}})
        EXPECT_EQ(LoginProxy::getInstance().getState(state), text(id)) << state;
}

// Elements that aren't objects are dropped, and an object's members count as a list in the order
// written, so "b" stays before "a". An `error` key makes it no list, even when its value is an
// object.
TEST(JsonLists, TellsAListFromOtherReplies) {
    const std::pair<const char*, const char*> cases[] = {
        {R"([{"id": 2}, null, "x", {"id": 1}])", R"([{"id":2},{"id":1}])"},
        {R"({"b": {"id": 2}, "count": 2, "a": {"id": 1}})", R"([{"id":2},{"id":1}])"},
        {"[]", "[]"},
        {"{}", "[]"},
        {"null", "none"},
        {"404", "none"},
        {R"({"error": "busy"})", "none"},
        {R"({"error": {"code": 5}})", "none"},
        {"<html>", "none"},
    };
    for (const auto& [json, expected] : cases) {
        const auto list = listedObjects(json);
        EXPECT_EQ(list ? ::Value(*list).toJson() : "none", expected) << json;
    }
    for (const ::Value& filler : {::Value(::Value::Object{}), ::Value(::Value::Array{}), ::Value(0)}) {
        // Asks whether there is a list at all, not whether it has entries: 10,000 zeros give an
        // empty list, which still counts. With 300,000 elements the reply is refused whatever they
        // are.
        EXPECT_TRUE(listedObjects(::Value(::Value::Array(10'000, filler)).toJson()));
        EXPECT_FALSE(listedObjects(::Value(::Value::Array(300'000, filler)).toJson())) << filler.toJson();
    }
}

} // namespace
