/*
 * Draws one copy as a flag at the place its row gives, with looks chosen by flagRules from the row
 * and the player's progress. A tap makes the copy the selected one in the stage model and asks for
 * its info page. playOpening lays a clip over the flag, at the request of the page.
 */
#include "stages/map/CopyFlagItem.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/StageRequests.h"
#include "core/color/Color.h"
#include "core/display/EffectMovie.h"
#include "stages/map/flagRules.h"

namespace {

struct Clip {
    std::string_view path;
    Point offset; // from the flag
};

constexpr Clip opening{"Assets/Ui/minorFight/effect/newNormalCopyOpen.atf", {-16, -39}};
constexpr Clip hiddenOpening{"Assets/Ui/minorFight/effect/newHideCopyOpen.png", {-23.5, -33}};
constexpr std::string_view flagControl = "_N_bitmapex_copy_flagitemicon";

} // namespace

void CopyFlagItem::onInitView() {
    bindTouchEvent("_N_canvas_hitArea", {this, &CopyFlagItem::openInfo});
    ItemCell::onInitView();
}

void CopyFlagItem::showItem(const CopyVo* const& copy) {
    const CopyProgress made = stageModel().progressOf(copy->id);
    name = "copy" + std::to_string(copy->id);
    setPosition(copy->x, copy->y);
    setText("_N_label_copy_flagitemname", copy->name);
    setTextureByName(flagControl, flagRules::flagOf(*copy, made));

    const auto rate = t("_N_label_copy_flagitemrate");
    rate->setText(flagRules::rateText(*copy, made));
    // Green goes with the text for a copy not yet searched, which flagRules gives at the same rate
    // of 0.
    rate->setColor(made.searchRate == 0 ? Color::COLOR_GREEN : Color::COLOR_WHITE);
    // rateText may be empty, and the ground of the label would then stand there bare.
    setShown("_N_canvas_rate", !rate->text().empty());

    const std::string_view crown = flagRules::crownOf(*copy);
    setShown("_N_bitmapex_hg", !crown.empty());
    if (!crown.empty())
        setTextureByName("_N_bitmapex_hg", crown);
}

void CopyFlagItem::playOpening() {
    // The clip is placed by a control of the layout and chosen by the copy's progress, so both
    // must be there.
    if (!skin() || !data())
        return;
    const CopyProgress made = stageModel().progressOf((*data())->id);
    const Clip& clip = flagRules::hasHiddenPartToSearch(made) ? hiddenOpening : opening;
    const Ref<EffectMovie> movie = add<EffectMovie>();
    movie->name = "opening";
    movie->touchable = false;
    // The offset is added to the icon's own place: an icon at 40, 50 puts the usual opening at 24,
    // 11.
    movie->setPosition(q(flagControl)->x() + clip.offset.x, q(flagControl)->y() + clip.offset.y);
    movie->ResetAndPlay(clip.path);
    // The movie takes itself off the flag when the clip has played, so repeated openings do not
    // pile up.
    movie->addEventListener(EffectMovie::EVENT_COMPLETE,
                            {movie.get(), [played = movie.get()] { played->removeFromParent(true); }});
}

void CopyFlagItem::openInfo() {
    // Set before the request, as the info page is asked for without naming the copy. A flag
    // without data stores null.
    MSSceneManger::getInstance().copyVo = data().value_or(nullptr);
    StageRequests::openCopyInfoUI();
}
