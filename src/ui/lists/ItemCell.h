// A list cell from a layout file that keeps its item and draws it as soon as its controls stand. Its list holds it.
// `View` is `BaseView`, or `SimpleListCell` for a cell that starts only after a moment in view.
//
//     class LetterCell : public ItemCell<Ref<Letter>> {
//     public:
//         LetterCell() : ItemCell("mail/cell.ui") {}
//     private:
//         void showItem(const Ref<Letter>& letter) override { t("_N_label_title")->setText(letter->title); }
//     };
#pragma once

#include "ui/view/BaseView.h"

template <class Item, class View = BaseView>
class ItemCell : public View {
public:
    const std::optional<Item>& data() const { return item; }
    void setData(const Item& value) {
        item = value;
        refresh();
    }

    // Draws the item again. Does nothing without one, or before the controls stand.
    void refresh() {
        if (ready && item)
            showItem(Item(*item));
    }

protected:
    explicit ItemCell(std::string_view layoutPath) : layoutPath(layoutPath) {}

    void init() override {
        View::init();
        this->setUiRPath(layoutPath);
    }

    // An override makes its bindings, then calls this.
    void onInitView() override {
        ready = true;
        refresh();
    }

    // Completely: the cell may have shown another item before.
    virtual void showItem(const Item& shown) = 0;

private:
    std::string layoutPath;
    std::optional<Item> item;
    bool ready = false;
};
