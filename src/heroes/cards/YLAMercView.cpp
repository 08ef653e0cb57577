/*
 * Draws a hero's portrait and keeps its picture standing in one corner, though the pictures may
 * differ in size. The corner is measured once from the layout, and every load calls
 * `standPictureInCorner` when it is done. A hero set before the layout is there waits for
 * `onInitView`.
 */
#include "heroes/cards/YLAMercView.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/HeroSet.h"

namespace {

constexpr std::string_view pictureName = "_N_bitmap_head";
constexpr std::string_view flashClip = "Assets/Ui/yingling/effect/hc2.atf";
constexpr EffectSlot::Play flashing{.place = {15, 10}, .seconds = 1.2, .frameRate = 21, .scale = {1, 1.2}};

} // namespace

void YLAMercView::init() {
    ModuleBaseView::init();
    setUiRPath("yingling/yingling_jinjie_mer.ui");
}

void YLAMercView::onInitView() {
    BitmapEx& picture = *bitmap(pictureName);
    // Measured before auto size is switched on and a picture is loaded, while the control still
    // has the layout's size.
    corner = {picture.x() + picture.width(), picture.y() + picture.height()};
    picture.setAutoSize(true);
    draw();
}

void YLAMercView::setInfo(const MercBaseInfo* hero) {
    shownHero = hero ? std::optional(*hero) : std::nullopt;
    if (skin())
        draw();
}

void YLAMercView::PlayEffect() {
    if (skin())
        flash.play(*skin(), flashClip, flashing);
}

void YLAMercView::draw() {
    const MercInitCfgVo* kind = shownHero ? templateOf(*shownHero) : nullptr;
    // Level 3 with an `_exAdvance` of 1 shows the badges of 4. `_exAdvance` is read only here, so
    // it has to be set before `setInfo` to be seen.
    const int advance = kind ? shownHero->advanLv + _exAdvance : 1;
    setText("_name", kind ? kind->name : "");
    setText("_N_label_lv", kind ? "Lv." + std::to_string(shownHero->mercLv) : "");
    heroMarks::showClass(*c("_N_canvas_car"), kind ? kind->zhuanzhi : 0);
    c("_N_bitmap_kuang")->setStyle(Color::StarHeadTab(kind ? kind->star : 1));
    c("_up")->setStyle(Color::getAdvanUp(advance));
    c("_down")->setStyle(Color::getAdvanDown(advance));
    setShown(pictureName, kind != nullptr);
    bitmap(pictureName)->load(kind ? heroPictures::fight(kind->resId) : "", {this, &YLAMercView::standPictureInCorner});
}

void YLAMercView::standPictureInCorner() {
    BitmapEx& picture = *bitmap(pictureName);
    // With the corner at 160, 180, a picture of 100 x 120 is placed at 60, 60.
    picture.setPosition(corner.x - picture.width(), corner.y - picture.height());
}
