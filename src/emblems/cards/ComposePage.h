// The page on which like gems, or like runes, become the next one: once, as often as the bag allows, or all kinds up
// to a level. It only sends, and follows the bag. A feature derives its page from it and names its `Goods`.
#pragma once

#include "emblems/cards/GemItem.h"
#include "emblems/gems/GemMgr.h"
#include "items/bag/ItemManager.h"
#include "pages/ContentView.h"
#include "ui/lists/SimpleList.h"
#include "ui/widgets/FloatingMenu.h"

class ComposePage : public ContentView {
public:
    static constexpr int INPUT_SLOTS = 4;

    struct Goods {
        ForRole<int> GemMgr::*chosen;
        ItemList (ItemManager::*listed)();
        ItemList (ItemManager::*upToLevel)(int);
        ItemList (*sorted)(ItemList); // the grid's order, highest first; a batch goes the other way
        int inputs = INPUT_SLOTS;
        std::string_view topTip{}; // for one that can't be composed; the gems' own if empty
        int barGap = SimpleScroller::defaultBarGap;
    };

    void onActive() override;
    void onDeactive() override;

protected:
    explicit ComposePage(const Goods& goods) : goods(goods) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using GemCpList = SimpleList<ItemRef, GemItem>;

    void setUpSlots();
    void bindButtons();

    void updateAll();
    void updateGem();
    void showSlot(int number, const ItemCfg* item, bool isLocked, bool isLacking);
    void showTexts(const ItemCfg* item);
    const ItemCfg* chosen() const;
    const ItemCfg* product() const;

    void choose(const ItemRef& item);
    void compose(bool asOftenAsPossible);
    void composeUpTo(int level);

    const Goods goods;
    Ref<GemCpList> grid;
    FloatingMenu levelPanel;
    bool bagHasChanged = false; // a batch brings many pushes: they are drawn together, in the next frame
};
