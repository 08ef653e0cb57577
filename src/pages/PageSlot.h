// A controller's hold on one content page. It answers the page's tab: takes the page from the pool or makes it, shows
// it, and hands it to the pool when it has left. A member of the controller, and all that most controllers need:
//
//     PageSlot<MailPage> page{PopKey::MAIL};
//     PageSlot<HomePage> home{PopKey::UI_MAIN_PAGE, {.pooled = false}};
//
//     if (MailPage* open = page.get())
//         open->refresh();
#pragma once

#include "pages/ContentView.h"

struct PageOptions {
    bool pooled = true;     // false: the slot keeps its page for good
    bool answersTab = true; // false: the controller listens to the tab itself and calls `show`
};

class PageSlotBase : public Owner {
public:
    void show();
    void dispose(); // the page that it holds, if any; the next request makes a new one

protected:
    using Obtain = Ref<ContentView> (*)(const Ref<ContentView>& pooled);

    PageSlotBase(int key, PageOptions options, Obtain obtain);
    ContentView& takePage();

    Ref<ContentView> page;

private:
    void onSplitCompleted();

    int key;
    bool pooled;
    Obtain obtain;
};

// `Page` may be only declared in the controller's header, if the slot is initialised in the source file.
template <class Page>
class PageSlot : public PageSlotBase {
public:
    explicit PageSlot(int key, PageOptions options = {}) : PageSlotBase(key, options, &reuseOrMake) {}

    Page* get() const { return static_cast<Page*>(page.get()); } // null unless it is asked for, on show or kept
    Page& take() { return static_cast<Page&>(takePage()); }      // to tell it something before `show`

private:
    static Ref<ContentView> reuseOrMake(const Ref<ContentView>& pooled) {
        if (dynamic_cast<Page*>(pooled.get()))
            return pooled;
        return make<Page>();
    }
};
