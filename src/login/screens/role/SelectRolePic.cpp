/*
 * Draws a hero's card from its config row and plays a looping or ending effect behind it on
 * request. `init` asks for the layout, `onInitView` then fills it from the stored row, and
 * `playEffect` and `OnCircleEffEnd` share the one `effect` reference.
 */
#include "login/screens/role/SelectRolePic.h"

#include "core/display/EffectMovie.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLStartManager.h"

namespace {

constexpr double effectFrameRate = 21, effectSeconds = 88;
constexpr Point effectCenter{40, 44};

std::string wholeText(double number) {
    return std::to_string(toInt32(number));
}

} // namespace

void SelectRolePic::init() {
    ModuleBaseView::init();
    setUiRPath(layoutFile);
}

void SelectRolePic::dispose() {
    OnCircleEffEnd();
    ModuleBaseView::dispose();
}

// Until there is a skin the area is an empty rectangle, not an absent one.
std::optional<Rect> SelectRolePic::hitArea() const {
    return skin() ? skin()->bounds() : Rect();
}

void SelectRolePic::setInfo(const SelectRoleCfg& shown) {
    // Without a skin the call changes nothing, not even `row`.
    if (!skin())
        return;
    row = shown;
    loadSingleAndFill("_N_pic", "Assets/GoodsIcon/login/" + std::to_string(row.id) + ".png");
    const MercAttCfgVo* hero = YLStartManager::getInstance().getAttCfgByMercId(row.cfg);
    // Base value and factor are added before the conversion, so their fractions count together. An
    // unknown hero gets blanks.
    setText("_N_atk", hero ? wholeText(hero->attValue + hero->attFactor) : "");
    setText("_N_def", hero ? wholeText(hero->defValue + hero->defFactor) : "");
    setText("_N_hp", hero ? wholeText(hero->hpValue + hero->hpFactor) : "");
}

void SelectRolePic::playEffect() {
    // Ends an effect still playing, so that a card has one at most.
    OnCircleEffEnd();
    effect = make<EffectMovie>();
    effect->name = "chosenEffect";
    effect->FrameRate = effectFrameRate;
    effect->IsCenterPivot = true;
    effect->setPosition(effectCenter.x, effectCenter.y);
    // Index 0 puts the effect behind the card's other children.
    addChildAt(effect, 0);
    effect->ResetAndPlay("Assets/Ui/login/effect/frame.atf", effectSeconds, true);
    effect->addEventListener(EffectMovie::EVENT_COMPLETE, {this, &SelectRolePic::OnCircleEffEnd});
}

void SelectRolePic::OnCircleEffEnd() {
    // The member is emptied before the removal, so a further call finds nothing to remove.
    if (effect)
        std::exchange(effect, nullptr)->removeFromParent(true);
}
