/*
 * Draws a hero's picture, name, level and stars, and takes mercId 0 as the sign of an empty card,
 * which gets the _add mark instead.
 */
#include "growth/levels/YLCard.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/HeroSet.h"

void YLCard::playEffect(std::string_view path) {
    // Stopped before the check, so a card that has become empty doesn't go on with an earlier
    // clip.
    effect.stop();
    if (data() && data()->mercId != 0)
        effect.play(*this, path, {.place = {3, 11}, .seconds = 0.7, .frameRate = 21});
}

void YLCard::onInitView() {
    portrait = CardFrame(*this, {"_tab", "_head"});
    ItemCell::onInitView();
}

void YLCard::showItem(const MercBaseInfo& hero) {
    const bool isEmpty = hero.mercId == 0;
    const MercInitCfgVo* kind = isEmpty ? nullptr : templateOf(hero);
    // A hero without a template gets the plain grade and no stars, but still shows its level.
    const int grade = kind ? kind->star : CardFrame::plainGrade;
    name = isEmpty ? "noFood" : "food" + std::to_string(hero.mercId);
    portrait.showPicture(kind ? heroPictures::head(kind->resId) : "", grade);
    setText("_name", kind ? kind->name : "");
    t("_name")->setColor(Color::StarColor(grade));
    setText("_lv", isEmpty ? "" : "Lv." + std::to_string(hero.mercLv));
    setShown("_add", isEmpty);
    setStar(kind ? kind->star : 0);
}

void YLCard::setStar(int star) {
    constexpr int marks = 5;
    // Grades above five light all five marks.
    heroMarks::showStars(*this, std::min(star, marks), heroMarks::Unlit::hidden);
}
