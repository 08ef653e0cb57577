// A controller's hold on one content page. It answers the page's tab: takes the page from the pool or makes it, shows
// it, and hands it to the pool when it has left. A member of the controller, and all that most controllers need:
//
//     PageSlot<MailPage> page{PopKey::MAIL};
//     PageSlot<HomePage> home{PopKey::UI_MAIN_PAGE, {.life = PageLife::kept}};
//     PageSlot<RankPage> ranks{{PopKey::UI_RANK_FP, PopKey::UI_RANK_LV}}; // one page for both; it draws by its `key`
//
//     if (MailPage* open = page.get())
//         open->refresh();
#pragma once

#include "pages/ContentView.h"

// What becomes of a page that has left. In each case `OnGetFromPool` runs when it is asked for and `OnPutIntoPool`
// when it has left.
enum class PageLife {
    pooled,
    kept, // the slot keeps it for good
    anew, // it is disposed, and the next request makes another
};

struct PageOptions {
    PageLife life = PageLife::pooled;
    bool answersTab = true; // false: the controller listens to the tab itself and calls `show`
};

struct PageKeys : std::vector<int> {
    PageKeys(int key) : vector{key} {}
    PageKeys(std::initializer_list<int> keys) : vector(keys) {}
    PageKeys(std::vector<int> keys) : vector(std::move(keys)) {}
};

class PageSlotBase : public Owner {
public:
    // Without a key, under the one that the page has, or the slot's first. A page that is on show under another key
    // stays, takes the new key and comes into view again; one under the same key only asks the server again.
    void show(int key = 0);
    void dispose(); // the page that it holds, if any; the next request makes a new one

protected:
    using Obtain = Ref<ContentView> (*)(const Ref<ContentView>& pooled);

    PageSlotBase(PageKeys keys, PageOptions options, Obtain obtain);
    ContentView& takePage(int key);

    Ref<ContentView> page;

private:
    Ref<ContentView> takeFromPool() const;
    void onSplitCompleted();

    PageKeys keys;
    PageLife life;
    Obtain obtain;
    bool inUse = false; // between the two pool hooks
};

// `Page` may be only declared in the controller's header, if the slot is initialised in the source file.
template <class Page>
class PageSlot : public PageSlotBase {
public:
    explicit PageSlot(PageKeys keys, PageOptions options = {}) : PageSlotBase(std::move(keys), options, &reuseOrMake) {}

    Page* get() const { return static_cast<Page*>(page.get()); } // null unless it is asked for, on show or kept
    Page& take() { return static_cast<Page&>(takePage(0)); }     // to tell it something before `show`

private:
    static Ref<ContentView> reuseOrMake(const Ref<ContentView>& pooled) {
        if (dynamic_cast<Page*>(pooled.get()))
            return pooled;
        return make<Page>();
    }
};
