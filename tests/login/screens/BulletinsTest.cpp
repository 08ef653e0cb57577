/*
 * Drives the bulletin panel with taps and simulated time, and checks the list, the texts, the
 * scroll bar and the web pages. The tests hand notices as JSON to the LoginProxy singleton, and an
 * open panel has to take them up as well as one shown later. Web pages go to a recording view that
 * writes into a log held by the fixture, so that loads and visibility can still be read after the
 * view is gone.
 */
#include "core/config/ChannelFolders.h"
#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "login/LoginProxy.h"
#include "login/cards/EnterNoticeItem.h"
#include "login/cards/EnterNoticePanel.h"
#include "support/UiTest.h"
#include "ui/scroll/SimpleScrollBar.h"
#include "ui/scroll/TextScrollPanel.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct PageLog {
    std::vector<std::string> loads;
    Rect viewport;
    bool shown = false;
};

// Whoever calls the maker owns the view and may destroy it without hiding it first, so the
// destructor counts as hiding too.
struct RecordingWebView : WebView {
    explicit RecordingWebView(PageLog& log) : log(log) {}
    ~RecordingWebView() override { log.shown = false; }
    void load(std::string_view address) override { log.loads.emplace_back(address); }
    void setViewport(const Rect& devicePixels) override { log.viewport = devicePixels; }
    void setShown(bool shown) override { log.shown = shown; }

    PageLog& log;
};

class Bulletins : public UiTest {
protected:
    ~Bulletins() override { panel->Hide(); }

    // The notice on top comes first and the others follow by rising id, so 3, 9, 2 is shown as 9,
    // 2, 3. Row 2 is thus the harvest notice, and row 1 has neither content nor link.
    static void arrive(std::string_view json = R"([
        {"id": 3, "is_top": 0, "title": "Harvest week", "content": "Every stage gives twice the gold until Sunday.", "link": "https://news.invalid/3"},
        {"id": 9, "is_top": 1, "title": "Welcome", "content": "The curtain is up.", "link": "file:///secret"},
        {"id": 2, "is_top": 0, "title": "Mended"}])") {
        LoginProxy::getInstance().setEnterGameNotice(Value::fromJson(json).value().array());
    }

    std::vector<std::string> titles() {
        pass(400);
        std::vector<std::string> all;
        for (const auto& cell : panel->getClassChildren<EnterNoticeItem>())
            all.push_back(cell->t("_txtTitle")->text());
        return all;
    }

    void open(int row) {
        pass(400);
        tap(*panel->getClassChildren<EnterNoticeItem>().at(row));
    }
    std::string content() const { return panel->getClassChildren<TextScrollPanel>().at(0)->text(); }

    // Declared before the panel and so destroyed after it: a view that the panel still holds
    // writes here from its destructor.
    PageLog page;
    Ref<EnterNoticePanel> panel = make<EnterNoticePanel>();
};

TEST_F(Bulletins, ATitleOpensItsTextAndBackReturnsToTheList) {
    panel->Show();
    panel->Show();
    EXPECT_THAT(titles(), ElementsAre());
    arrive();
    EXPECT_THAT(titles(), ElementsAre("Welcome", "Mended", "Harvest week"));

    open(2);
    EXPECT_EQ(textOf("_txtTitle"), "Harvest week");
    EXPECT_THAT(content(), testing::StartsWith("Every stage"));
    EXPECT_FALSE(isShown("_btnConfirm"));
    tap("_btnHide");
    open(1);
    EXPECT_EQ(content(), "");

    arrive(R"([{"id": 1, "title": "Later"}])");
    panel->Show();
    EXPECT_THAT(titles(), ElementsAre("Later"));
    EXPECT_EQ(textOf("_txtTitle"), "Mended") << "the open bulletin stays in front";
}

TEST_F(Bulletins, FillTheListAndShowABarWhenThereAreMore) {
    panel->Show();
    // Ten notices fit. From the eleventh on a bar appears, and thirty still build just eleven
    // cells.
    for (const auto& [count, built, bar] : {std::tuple{10, 10u, false}, {11, 11u, true}, {30, 11u, true}}) {
        std::string json;
        for (int id = 0; id < count; ++id)
            json += (id == 0 ? "[" : ",") + (R"({"title": "News", "id": )" + std::to_string(id) + "}");
        arrive(json + "]");
        pass(400);
        EXPECT_EQ(titles().size(), built);
        const auto bars = panel->getClassChildren<SimpleScrollBar>();
        EXPECT_EQ(!bars.empty() && bars.front()->visible(), bar) << count;
    }
}

TEST_F(Bulletins, ClosingKeepsThePanelAndDisposingBuildsItAnew) {
    panel->Show();
    const Ref<DisplayObject> closeButton = waitFor("_btnConfirm");
    EXPECT_TRUE(stage.hitTest({2, 2})->isWithin(panel.get())) << "nothing below can be touched";
    tap("_btnConfirm");
    EXPECT_FALSE(panel->stage());

    arrive();
    panel->Show();
    // The same object proves that the button merely closed the panel. Hide disposes of it, and as
    // closeButton keeps the old button alive, the new one can't have the same address.
    EXPECT_EQ(shown("_btnConfirm"), closeButton);
    EXPECT_EQ(titles().size(), 3u);

    panel->Hide();
    panel->Show();
    EXPECT_NE(waitFor("_btnConfirm"), closeButton);
    EXPECT_EQ(titles().size(), 3u);
}

TEST_F(Bulletins, OverseasShowsWebPagesAndNoOtherAddress) {
    ChannelFolders::PLATFORM_NAME = 81;
    StageProxy::UIScaleRate = 2;
    arrive();
    panel->Show();
    open(2); // on a system without a web view
    tap("_btnHide");

    WebView::maker = [this] { return std::make_unique<RecordingWebView>(page); };
    // Row 2 has a web address, row 0 a file address and row 1 none, so only row 2 may bring up the
    // view, with a fresh load each time.
    for (const int row : {2, 2, 0, 1}) {
        open(row);
        EXPECT_EQ(page.shown, row == 2) << row;
        tap("_btnHide");
        EXPECT_FALSE(page.shown);
    }
    EXPECT_THAT(page.loads, ElementsAre("https://news.invalid/3", "https://news.invalid/3"));
    EXPECT_EQ(page.viewport, (Rect{2 * 73, 2 * 218, 2 * 494, 2 * 582}));
}

} // namespace
