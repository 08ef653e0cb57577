/*
 * Checks how a UI notification makes ModuleFactory load a module, register its controller and open
 * its view, and what remains after a load fails. The controller and the listeners of the fixture
 * write into one global list, so a test compares a single sequence that shows order as well as
 * content. A request is merely sent; the outcome comes later, while the test passes time or waits
 * for the busy indicator to stop. The last test covers the lookup of module ids and needs no
 * fixture.
 */
#include "ui/modules/ModuleFactory.h"

#include "core/files/FileLoader.h"
#include "core/notify/GameDispatcher.h"
#include "engine/modules/Modules.h"
#include "support/UiTest.h"
#include "support/probe.h"
#include "support/scratch.h"
#include "ui/modal/Loading.h"
#include "ui/modules/UIEvent2ModuleMap.h"
#include "ui/mvc/MGController.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

const std::string modulePath = "Assets/ModuleBin/MainViewShell.so";

std::vector<std::string> events;

struct MainView : MGController {
    // A null request is written as "-", which keeps an opening that the load itself caused apart
    // from one that carries a payload.
    void openView(const Event* request) override {
        events.push_back("open " + (request ? request->data.toText() : "-"));
    }
};

void enterMainView(ModuleRoot&) {
    // The controller is made on the first entry and never deleted, so the pointer handed to the
    // factory can't dangle.
    static MainView& controller = *new MainView;
    ModuleFactory::getInstance().SetModuleController(1111, &controller);
}

class ModuleLoading : public UiTest {
protected:
    ModuleLoading() {
        Loading::Init();
        loadAssets({"Assets/MainUI/loading.atf", "Assets/MainUI/loading.xml"});
        GameDispatcher::addNotify("evt_module_C_inited", {this, [](Event& event) {
                                                              const int id =
                                                                  event.data.get<ModuleFactory::Registered>().Id;
                                                              events.push_back("registered " + std::to_string(id));
                                                          }});
        // One handler serves both events; its entries begin with the event type, which tells
        // success from failure.
        const EventHandler note{this, [](Event& event) { events.push_back(event.type + " " + event.data.toText()); }};
        ModuleFactory::getInstance().addEventListener("evt_module_init_completed", note);
        FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, note);
    }

    static void request(Payload payload = "onLogin") {
        GameDispatcher::sendNotify("evt_show_ui_1111", std::move(payload));
    }

    const std::string completed = "evt_module_init_completed MainViewShell.so";
};

} // namespace

TEST_F(ModuleLoading, LoadsOnceAndThenOpensDirectly) {
    Modules::getInstance().linkIn("MainViewShell", &enterMainView);
    request();
    // Sent while the first load is running, so it must start no second load. Both early requests
    // end in one "open -", and the third, sent afterwards, arrives with its own payload as "open
    // onLogin".
    request();
    EXPECT_TRUE(Loading::isPlaying());
    pass(50);
    EXPECT_FALSE(Loading::isPlaying());
    request();
    pass(50);
    EXPECT_THAT(events, ElementsAre("registered 1111", completed, "open -", "open onLogin"));
}

TEST_F(ModuleLoading, CanLoadWithoutShowing) {
    Modules::getInstance().linkIn("MainViewShell", &enterMainView);
    request(ModuleFactory::Request{ModuleFactory::LOAD_TYPE_LOAD_ONLY});
    EXPECT_FALSE(Loading::isPlaying());
    pass(50);
    EXPECT_THAT(events, ElementsAre("registered 1111", completed));
}

TEST_F(ModuleLoading, AMissingOrChangedModuleNeverRunsAndAGoodOneMayFollow) {
    useEmptyInstallFolder();
    const Bytes good = signedProbe();
    Bytes changed = good;
    // Flipping one bit in the middle keeps the size, so nothing but the content can give the file
    // away.
    changed[changed.size() / 2] ^= 1;
    const auto load = [&] {
        // Clearing first lets each call return the events of its own attempt.
        events.clear();
        request();
        EXPECT_TRUE(passUntil([] { return !Loading::isPlaying(); }));
        return events;
    };

    EXPECT_THAT(load(), ElementsAre("LOAD_ERROR " + modulePath));
    putInStorage(modulePath, changed);
    EXPECT_THAT(load(), ElementsAre("LOAD_ERROR " + modulePath));
    EXPECT_FALSE(std::getenv("PROBE_LOADED"));

    putInStorage(modulePath, good);
    // A failed attempt must not block the id for later ones. No "registered" entry appears,
    // because the probe registers no controller.
    EXPECT_THAT(load(), ElementsAre(completed));
    EXPECT_TRUE(std::getenv("PROBE_ENTERED"));
}

TEST(UIEvent2ModuleMap, KnowsAModuleByItsNotificationOrItsWholeFileName) {
    EXPECT_EQ(UIEvent2ModuleMap::getModuleId("evt_show_ui_1111"), 1111);
    EXPECT_EQ(UIEvent2ModuleMap::getModuleId("MainViewShell.so"), 1111);
    // The name without its extension is no key, and 0 stands for "no module".
    EXPECT_EQ(UIEvent2ModuleMap::getModuleId("MainViewShell"), 0);
}
