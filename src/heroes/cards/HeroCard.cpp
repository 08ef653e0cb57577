/*
 * Keeps what a card is to show until its layout stands, then draws it and from then on draws each
 * change at once. A hero passes through `showValues` and then `showLook`, a bare template through
 * `showLook` alone; subclasses add their own parts by overriding these two.
 */
#include "heroes/cards/HeroCard.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/HeroSet.h"

namespace {

constexpr double effectRate = 21;
constexpr std::string_view glowClip = "Assets/Ui/yingling/effect/yl_select.atf";
constexpr EffectSlot::Play glowing{.place = {47, 80}, .seconds = 60, .frameRate = effectRate};

} // namespace

void HeroCard::init() {
    ModuleBaseView::init();
    setUiRPath(layoutPath);
}

void HeroCard::onInitView() {
    if (givenKind)
        showLook(givenKind);
    else
        showHero();
}

void HeroCard::setInfo(const MercBaseInfo* hero) {
    shownHero = hero ? std::optional(*hero) : std::nullopt;
    if (skin())
        showHero();
}

void HeroCard::setCfgInfo(const MercInitCfgVo* kind) {
    // Only the pointer is kept, unlike the hero, which is copied, so the template must live at
    // least until the layout is built.
    givenKind = kind;
    if (skin())
        showLook(kind);
}

void HeroCard::setTips(bool on) {
    // Switching on starts no glow by itself; that waits for the next `showHero` without a hero.
    // Switching off takes effect at once.
    glowsWhenEmpty = on;
    if (!on)
        glow.stop();
}

void HeroCard::playEffect(std::string_view path, double x, double y, double seconds) {
    // An effect asked for before the layout is there is dropped, not played later.
    if (skin())
        effect.play(*container("_effect"), path,
                    {.place = {x, y}, .seconds = seconds, .frameRate = effectRate, .scale = {2, 2}});
}

void HeroCard::showHero() {
    // Emptying an already empty card lets a running glow go on instead of starting its minute
    // again.
    if (shownHero)
        glow.stop();
    else if (glowsWhenEmpty && !glow.isPlaying())
        glow.play(*container("_glow"), glowClip, glowing);
    showValues(shownHero ? &*shownHero : nullptr);
    showLook(shownHero ? templateOf(*shownHero) : nullptr);
}

void HeroCard::showLook(const MercInitCfgVo* kind) {
    // Without a template the frames take the style of grade 1, while the stars below get 0.
    const int grade = kind ? kind->star : 1;
    c("_tab")->setStyle(Color::StarHeadTab(grade));
    c("_N_canvas_costbg_1")->setStyle(Color::StarHeadTab(grade));
    c("_career_tab")->setStyle(Color::StarRankTab(grade));
    setText("_cost", kind ? std::to_string(kind->cost) : "");
    setShown("_head", kind != nullptr);
    bitmap("_head")->load(kind ? heroPictures::whole(kind->resId) : "");
    heroMarks::showStars(*this, kind ? kind->star : 0, heroMarks::Unlit::dark);
    heroMarks::showElite(*c("_N_canvas_jy"), kind ? kind->rank : 0);
    heroMarks::showClass(*c("_career"), kind ? kind->zhuanzhi : 0);
}
