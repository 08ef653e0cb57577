// A pop-up of a boss page: a title, one list and a back button. The raid's controller keeps it.
#pragma once

#include "core/tables/LanguageConfig.h"
#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

// Subclasses may fill this by position with the key, layout and title alone, so the order of the
// fields matters. The list then shows five rows of 115.
struct RaidListSetup {
    int key = 0;
    const char* layout;
    int titleText;
    int rowsInView = 5, rowHeight = 115;
};

// A subclass supplies only its cell type, its shape and `rows`. `onInitView` has to run before
// `fill`, since it creates the list that `fill` updates.
template <class Item, class Cell>
class RaidListWindow : public PopWindow {
protected:
    explicit RaidListWindow(const RaidListSetup& shape) : shape(shape) {}

    virtual std::vector<Item> rows() const = 0;

    void init() override {
        constexpr int backText = 1483;
        PopWindow::init();
        setUp({.key = shape.key,
               .layout = shape.layout,
               .veil = Veil::night,
               .closeButton = "_N_backBtn",
               .closeText = backText});
    }

    void onInitView() override {
        setText("_N_label_title", LanguageConfig::Get(shape.titleText));
        GridArgs grid{.colSide = 570, .rowGap = 10};
        grid.row = shape.rowsInView;
        grid.rowSide = shape.rowHeight;
        list = make<SimpleList<Item, Cell>>(ListSetup{.grid = grid, .barGap = 4}, q("_N_container"));
    }

    void fill() override {
        // Fetched once, so that the "nothing" notice and the list are drawn from the same rows.
        const std::vector<Item> items = rows();
        setShown("nothing", items.empty());
        list->data().update(items);
    }

private:
    RaidListSetup shape;
    Ref<SimpleList<Item, Cell>> list;
};
