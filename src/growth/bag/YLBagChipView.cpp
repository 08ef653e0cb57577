/*
 * Lists the rows of fragments held, describes the chosen one, and composes it or shows its hero.
 * The choice is a pointer into the getStuff1() table, kept in YLCailiaoMgr and not in the page.
 * Entry ids are places in that table: entryOf() turns a row into its place, and choose() turns the
 * place back into a row.
 */
#include "growth/bag/YLBagChipView.h"

#include "core/tables/LanguageConfig.h"
#include "growth/materials/composing.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/materials/YLCailiaoMgr.h"
#include "items/materials/fragmentRules.h"

#include <algorithm>

namespace {

// Returns a reference to the manager's pointer, so that assigning to the result changes the
// choice.
const MercStuff1Vo*& shownRow() {
    return YLCailiaoMgr::getInstance()._curChip;
}

const MercInitCfgVo* heroOf(const MercStuff1Vo& row) {
    return YLStartManager::getInstance().getMercInitCfgVo(row.merc_id);
}

std::string nameOf(const MercStuff1Vo& row) {
    return heroOf(row) ? heroOf(row)->name : "";
}

BagEntry entryOf(const MercStuff1Vo& row) {
    // The row must be an element of the table itself, not a copy: the fourth element gives 3.
    const auto place = static_cast<int>(&row - YLCailiaoMgr::getInstance().getStuff1().data());
    const FragmentStock stock = fragmentRules::stockOf(row);
    BagEntry entry = BagEntry::ofHero(place, heroOf(row));
    entry.badge = stock.text();
    entry.badgeColor = stock.color();
    return entry;
}

void compose() {
    if (shownRow())
        composing::request(*shownRow());
}

void showItsHero() {
    if (shownRow())
        YLZiLiaoManager::getInstance().show_cfg(shownRow()->merc_id);
}

} // namespace

void YLBagChipView::onInitView() {
    bindToDescribed("_N_btn_compose", {this, [] { compose(); }});
    bindToDescribed("_N_btn_detail", {this, [] { showItsHero(); }});
}

std::vector<BagEntry> YLBagChipView::listEntries() {
    const fragmentRules::Rows rows = fragmentRules::held();
    // Takes the first row held, in the order before sorting. With none held the choice stays, so
    // describe() can still show it.
    if (!rows.empty() && std::ranges::count(rows, shownRow()) == 0)
        shownRow() = rows.front();
    std::vector<BagEntry> entries;
    for (const MercStuff1Vo* row : fragmentRules::sorted(rows)) {
        BagEntry& entry = entries.emplace_back(entryOf(*row));
        entry.caption = nameOf(*row);
        // Compares addresses, which works because both point into the same table.
        entry.isTicked = row == shownRow();
    }
    return entries;
}

std::optional<BagPage::Description> YLBagChipView::describe() const {
    if (!shownRow())
        return std::nullopt;
    const MercStuff1Vo& row = *shownRow();
    const BagEntry entry = entryOf(row);
    return Description{entry, nameOf(row), Color::StarColor(entry.grade), row.des,
                       LanguageConfig::phrase("集齐{0}个可合成", fragmentRules::stockOf(row).needed)};
}

void YLBagChipView::choose(int place) {
    shownRow() = &YLCailiaoMgr::getInstance().getStuff1().at(place);
}
