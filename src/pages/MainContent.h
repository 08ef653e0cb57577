// The content area of the main screen, 640 x 719: one page at a time, below a title band, a bar of tabs and the return
// button. There is one for the run; the HUD puts it at y 129 of the stage. A type without tabs, such as that of a
// promotion that is over, leaves the screen as it is.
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

    int type() const { return type_; } // -1 before the first
    const Ref<ContentView>& currentPanel() const { return currentPanel_; }

    void setType(int type, int panelKey = -1); // -1: the type's default tab
    void changePanel(const Ref<ContentView>& panel);
    void closePanel();       // no page takes its place
    void markPageOnScreen(); // for a feature that refuses to open the page of its tab
    void turnBack();
    void updateTabMsgNum(int type, int index);
    void activeCurrentPanel(); // for the HUD, when its textures are back

    void addChildAt(Ref<DisplayObject> child, int index) override; // a page is put in its place and clipped

protected:
    void init() override;
    void onInitView() override;

private:
    void recordSwitch(int type, int panelKey) const;
    void switchType(int type, const ContentRow& row);
    void showTitle();
    void fillTabBar();
    void showPagingHint();
    void onTabSelected(const Event& event);
    void openTab(int key);
    void markTab(std::optional<int> key);
    void revealMarkedTab();

    void enter(const Ref<ContentView>& page);
    void onPageEntered();
    void placePage(ContentView& page) const;
    void applyPageSettings();
    void showBackground();
    void onReturnButton();

    Ref<ContentView> currentPanel_;
    std::vector<Ref<TabEntry>> tabs; // as they stood when the type came on screen
    Ref<TabList> tabBar;
    Control<BitmapEx> pageBackground;
    double headHeight = 119;
    int type_ = -1;
    int titleImage = 0;
    bool returning = false;
};
