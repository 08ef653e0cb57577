// The content area of the main screen, 640 x 719: one page at a time, below a title band, a bar of tabs and the return
// button. There is one for the run; the HUD puts it at y 129 of the stage.
// It alone knows which page stands and which tab is lit. Nothing changes until a page asks to be shown: a type without
// tabs, such as that of a promotion that is over, or a feature that refuses its tab, leaves the screen as it is. The
// page that was asked for last is the one that comes.
#pragma once

#include "pages/ContentView.h"

class TabList;
struct ContentRow;
struct TabCount;
struct TabEntry;

class MainContent : public ModuleBaseView {
public:
    static constexpr std::string_view GEM_COPY_RETURN = "evtGemcopyReturnBtn";
    static constexpr std::string_view BUY_FOR_FRIEND_ENSURE = "BUY_FOR_FRIEND_ENSURE";
    static constexpr std::string_view BUY_FOR_FRIEND_ENSURE_SMSHOP = "BUY_FOR_FRIEND_ENSURE_SMSHOP";

    static MainContent& getInstance(); // `share(&MainContent::getInstance())` to add it to a parent
    static void disposeStatic();
    static bool lock() { return ContentView::contentLock(); }

    // The answer to "MAIN_TAB_MSG_CHANGE": the count stays with the tab, and shows at once if the tab does.
    static void setTabCount(const TabCount& count);

    // What decides which tabs the type has is told anew. A bar whose lit tab is gone stays until its page is left.
    static void renewTabs(int type);

    int type() const { return bar.type; } // -1 before the first
    const Ref<ContentView>& currentPanel() const { return currentPanel_; }

    void setType(int type, int panelKey = -1); // a key that is none of its tabs opens the default one
    void expect(const Ref<ContentView>& page); // it asks to be shown: what was on its way stays away
    void changePanel(const Ref<ContentView>& panel);
    void closePanel(); // no page takes its place
    void turnBack();   // to the last place that still opens
    void updateTabMsgNum(int type, int index);
    void activeCurrentPanel(); // for the HUD, when its textures are back

    void addChildAt(Ref<DisplayObject> child, int index) override; // a page is put in its place and clipped

protected:
    void init() override;
    void onInitView() override;

private:
    // A tab among those beside it. The page that it opened stands below them, whatever its own key is.
    struct Place {
        int type = -1;
        int tab = 0;
        std::vector<Ref<TabEntry>> tabs{}; // as they were when it was opened
        int titleImage = 0;
    };

    void open(Place place);
    void showBarOf(const Place& place);
    void arrive();
    void dropExpected();
    void showTitle();
    void fillTabBar();
    void showPagingHint();
    void turnTabs(int pages);
    void onTabSelected(const Event& event);
    void markTab();
    void revealMarkedTab();

    void enter(const Ref<ContentView>& page);
    void onPageEntered();
    void placePage(ContentView& page) const;
    void applyPageSettings();
    void showBackground();
    void onReturnButton();

    Ref<ContentView> currentPanel_;
    Place standing;                // where the current page is
    WeakRef<ContentView> expected; // on its way
    Place bar;                     // on the screen: where the page that was asked for last belongs
    std::optional<Place> opening;  // while its feature is asked for the page
    Ref<TabList> tabBar;
    Control<BitmapEx> pageBackground;
    double headHeight = 119;
    bool returning = false;
};
