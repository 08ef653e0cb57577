/*
 * Stands a host view on the stage that carries the shared content area, then works it through
 * notifications as the game does. A request for a page goes out as an event, and the helpers let
 * frames pass until the content area reports that page as its current panel. Page and tabs are
 * read back from that singleton, so the fixture itself keeps just the host.
 */
#include "support/ContentTest.h"

#include "core/notify/GameDispatcher.h"
#include "pages/ContentHost.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/MainContentCtrl.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"

class ContentTest::Host : public ModuleBaseView, public ContentHost {
public:
    void setContentType(int type, int panelKey) override { MainContent::getInstance().setType(type, panelKey); }

protected:
    void init() override {
        ModuleBaseView::init();
        const auto background = add<BitmapEx>();
        background->setAutoSize(true);
        loadSingleAndFill(background, "Assets/singleTexture/jpg/mainBg.jpg");

        MainContent::getInstance().setY(129);
        addChild(share(&MainContent::getInstance()));
        ContentHost::provide(this);
        // Tab counts reach the tabs through this message, so without the listener a count sent by
        // a feature would change nothing here.
        GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                                  {this, [](Event& event) { MainContent::setTabCount(event.data.get<TabCount>()); }});
    }
};

ContentTest::ContentTest() : host(make<Host>()) {
    // Index 0 puts the host beneath whatever else is on the stage.
    stage.addChildAt(host, 0);
    // The result is dropped: the call is there so that the controller exists before a notification
    // is sent.
    MainContentCtrl::getInstance();
}

ContentTest::~ContentTest() = default;

Ref<ContentView> ContentTest::openPage(int type, int key) {
    ShowContentEvent::send(type, key);
    Ref<ContentView> page = waitForPage(key);
    frames(static_cast<int>(ContentPopDic::KEY_MAP_DIC().at(type).tabs.size())); // the tabs come one a frame
    return page;
}

Ref<ContentView> ContentTest::waitForPage(int key) {
    // The right key alone is not enough, as the panel can be current before its skin is there to
    // be tapped.
    if (!passUntil([&] { return pageOnShow() == key && MainContent::getInstance().skin(); }))
        throw std::runtime_error("the page " + std::to_string(key) + " did not come");
    return MainContent::getInstance().currentPanel();
}

int ContentTest::pageOnShow() const {
    const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
    return page ? page->key : 0;
}

void ContentTest::tapTab(int key) {
    tap(TabCell::nameOf(key));
}

std::vector<int> ContentTest::selectedTabs() const {
    std::vector<int> keys;
    for (const Ref<TabCell>& cell : MainContent::getInstance().getClassChildren<TabCell>())
        if (cell->selected())
            keys.push_back(cell->data()->key);
    return keys;
}
