/*
 * Offers the heads of the player's heroes in a grid and stores a pick at once. Every pick, by tap
 * or by revert, goes through `pick`, which updates the settings and `AccountInfo` and then sends
 * `CHANGE` with the picture's path.
 */
#include "home/settings/HeadSelectPanel.h"

#include "boot/game/settings/SettingManager.h"
#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int hintText = 1438;
constexpr QVLayout grid{.ItemWidth = 90, .ItemHeight = 90, .PageSize = 15, .Col = 5, .RowSpace = 9, .ColSpace = 9};

// Heroes below level 1 are left out. Heroes can share a head, so repeats are dropped and the first
// one keeps its place: 7, 3, 7 becomes 7, 3.
std::vector<int> offeredHeads() {
    YLStartManager& roster = YLStartManager::getInstance();
    std::vector<MercBaseInfo> heroes = roster.getMercArr();
    std::erase_if(heroes, [](const MercBaseInfo& hero) { return hero.mercLv < 1; });

    std::vector<int> heads;
    for (const int head : roster.getMerInitValuesByKey("resId", heroes))
        if (std::ranges::find(heads, head) == heads.end())
            heads.push_back(head);
    return heads;
}

} // namespace

void HeadSelectPanel::init() {
    ModuleBaseView::init();
    list = make<HeadList>(grid);
    list->onSelect({this, &HeadSelectPanel::pick});
    // The cell class is loaded before the panel's own layout, because the cells are built from it
    // as soon as the list is filled.
    loadClass(HeadIcon::layoutFile, {this, [this] { setUiRPath("setting/settinghead.ui"); }});
}

void HeadSelectPanel::onInitView() {
    setText("_N_label_tstext", LanguageConfig::Get(hintText));
    replaceElement(list, q("_N_gridlist_xzqy"));
    updateHeadIcons();
}

void HeadSelectPanel::updateHeadIcons() {
    // Before the layout is there, a call does nothing; `onInitView` makes up for it.
    if (!skin())
        return;
    list->setItems(offeredHeads());
    setDefaultHeadIcon();
}

void HeadSelectPanel::setDefaultHeadIcon() {
    dispatchEventWith(CHANGE, heroPictures::head(SettingManager::getInstance().headId()));
}

// Before any pick `lastPick` is 0, so a revert still applies a nonzero initial head. A second
// revert in a row finds both equal and does nothing.
void HeadSelectPanel::revertBtnTouchHandler() {
    if (const Visit now = visit(); now.lastPick != now.initialHead)
        pick(now.initialHead);
}

HeadSelectPanel::Visit& HeadSelectPanel::visit() {
    if (!visit_)
        visit_ = Visit{.initialHead = SettingManager::getInstance().defaultHeadId(), .lastPick = 0};
    return *visit_;
}

void HeadSelectPanel::pick(const int& headId) {
    // Comes before the new head is stored, because the first call of `visit` reads the head to
    // return to.
    visit().lastPick = headId;
    SettingManager::getInstance().setHeadId(headId);
    AccountInfo::headIcon = headId;
    setDefaultHeadIcon();
}
