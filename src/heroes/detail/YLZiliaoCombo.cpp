/*
 * Lists the combos of the shown hero in rows of two cards, rebuilt from the tables at each update.
 */
#include "heroes/detail/YLZiliaoCombo.h"

#include "heroes/detail/YLZiLiaoManager.h"

namespace {

constexpr Point listPlace{46, 85};
constexpr ListSetup twoCards{.grid = {.row = 2, .rowSide = 356, .colSide = 586, .rowGap = 30},
                             .isTween = true,
                             .isShowScrollBar = false,
                             .barGap = 10};

} // namespace

void YLZiliaoCombo::init() {
    Sprite::init();
    list = add<YLZiliaoComboList>(twoCards);
    list->setPosition(listPlace.x, listPlace.y);
}

void YLZiliaoCombo::updateInfo() {
    const std::optional<ShownHero> hero = YLZiLiaoManager::getInstance().shown();
    if (!hero)
        return;
    // `exchange` stores the new id and returns the old one. The list jumps to its start only for
    // another main id, so a refresh of the same hero, or another grade of it, keeps the reader's
    // place.
    if (std::exchange(mainId, hero->kind.mainId) != hero->kind.mainId)
        list->moveToTop(true);
    list->data().update(comboCardRules::combosOf(hero->kind));
}
