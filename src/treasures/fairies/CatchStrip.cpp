/*
 * Keeps the latest catches in a queue and copies them into a fixed row of cells. `attach` has to
 * run before `add`, because the number of cells is also the limit of the queue.
 */
#include "treasures/fairies/CatchStrip.h"

#include "treasures/cards/FairyCfgItem.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int cellCount = 12;

} // namespace

void CatchStrip::attach(BaseView& page, const Handler<const ItemCfg&>& tapped) {
    for (int number = 1; number <= cellCount; ++number) {
        const auto cell = cells.emplace_back(make<FairyCfgItem>());
        BaseView::replaceElement(cell, page.q("item_" + std::to_string(number)));
        cell->name = "catch" + std::to_string(number);
        // The handler refers to the cell itself and not to the local `cell`, which ends with each
        // pass; `cells` keeps the object alive.
        cell->addTouchListener({this, [tapped, &touched = *cell](TouchEvent& event) {
                                    if (touched._vo && TouchEventCheck::isRelease(event))
                                        tapped(*touched._vo);
                                }});
    }
}

void CatchStrip::add(const ItemCfg* caught) {
    // In a full strip the oldest makes room: the 13th catch moves 2 to 12 one cell down and takes
    // the last.
    if (catches.size() == cells.size())
        catches.pop_front();
    catches.push_back(caught);
    cells[catches.size() - 1]->fly();
    draw();
}

void CatchStrip::clear() {
    catches.clear();
    draw();
}

void CatchStrip::draw() {
    for (std::size_t index = 0; index < cells.size(); ++index) {
        cells[index]->setInfo(index < catches.size() ? catches[index] : nullptr);
        // An empty queue has size 0, which no index + 1 can equal, so nothing is ticked.
        cells[index]->setBlick(index + 1 == catches.size());
    }
}
