/*
 * Puts a hero's grade, rank, class and team onto canvases that the caller's layout already has.
 * Each function sets visibility afresh on every call, so a reused view keeps no sign from the hero
 * before.
 */
#include "heroes/cards/heroMarks.h"

#include "core/color/Color.h"
#include "core/stage/Global.h"
#include "heroes/roster/MercBaseInfo.h"

namespace {

constexpr int starSlots = 5;

} // namespace

void heroMarks::showStars(BaseView& view, int grade, Unlit unlit, AnyControl parent, std::string_view prefix) {
    // Grade 7 gives `lit` 2: slots 1 and 2 are moons, 3 to 5 unlit. Grade 5 still gives five
    // stars.
    const bool moons = grade > starSlots;
    const int lit = moons ? grade - starSlots : grade;
    for (int slot = 1; slot <= starSlots; ++slot) {
        Canvas& star = *view.c(std::string(prefix) + std::to_string(slot), parent);
        star.setStyle(slot > lit ? Color::darkStar() : moons ? Color::moon() : Color::star());
        star.setVisible(slot <= lit || unlit == Unlit::dark);
    }
}

void heroMarks::showElite(Canvas& mark, int rank) {
    mark.setVisible(rank > 0);
    if (mark.visible())
        mark.setStyle(Color::rankStytle(rank));
}

void heroMarks::showClass(Canvas& icon, int zhuanzhi) {
    // The upper bound guards the array access below; a class number beyond the icons hides the
    // canvas, as 0 does.
    icon.setVisible(zhuanzhi > 0 && zhuanzhi < std::ssize(Global::CAREER_ICON));
    if (icon.visible())
        icon.setStyle(Global::CAREER_ICON[zhuanzhi]);
}

void heroMarks::showTeam(BaseView& view, int team) {
    constexpr std::string_view badge = "_N_bitmapex_team";
    view.setShown(badge, team > MercBaseInfo::BENCH);
    if (team > MercBaseInfo::BENCH)
        view.setTextureByName(badge, team == MercBaseInfo::MATES ? "little_icon_xhb" : "YL_icon_czz");
}
