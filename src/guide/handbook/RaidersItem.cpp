/*
 * Fills a row by the control names that its data carries, so that one class serves pages with
 * different layouts.
 */
#include "guide/handbook/RaidersItem.h"

#include "core/color/ColorTxt.h"
#include "ui/view/TouchEventCheck.h"

void RaidersItem::onInitView() {
    addTouchListener({this, [this](TouchEvent& event) {
                          // A cell may be touched while it holds no row, hence the first test.
                          if (data() && TouchEventCheck::isRelease(event))
                              data()->onTap();
                      }});
    ItemCell::onInitView();
}

void RaidersItem::showItem(const RaidersRow& row) {
    name = "row" + std::to_string(row.id);
    for (const auto& [label, text] : row.texts)
        setText(label, text);
    for (const auto& [label, markup] : row.markups) {
        // Empty at a label's first use. Later rows in the same cell find the block there and only
        // change its text.
        Ref<ColorTxt>& block = blocks[label];
        if (!block)
            block = make<ColorTxt>(t(label).get(), 0);
        block->setTxt(markup);
    }
    for (const auto& [holder, path] : row.pictures)
        bitmap(holder)->load(path);
    for (const auto& [controlName, isShown] : row.shown)
        setShown(controlName, isShown);
}
