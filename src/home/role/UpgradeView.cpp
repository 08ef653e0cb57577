/*
 * Wraps the one `UpgradeTip` in a pop-up window, keeps it centred and plays an effect over it.
 * `setData` passes the values on and centres the panel; opening then starts the effect and turns
 * off the guide's interaction, and closing undoes both. The panel's `confirmed` signal leads to
 * `close`.
 */
#include "home/role/UpgradeView.h"

#include "core/display/EffectMovie.h"
#include "engine/base/singleton.h"
#include "guide/tutorial/SingleGuide.h"
#include "home/role/UpgradeTip.h"
#include "ui/view/centring.h"

namespace {

constexpr std::string_view effectPath = "Assets/Effects/ui/levelUp/sjktx.atf";
constexpr Point effectPlace{-12, -19};
constexpr double effectFrameRate = 21, effectSeconds = 0.5;

} // namespace

UpgradeView& UpgradeView::getInstance() {
    static auto& instance = forever(new Ref<UpgradeView>(make<UpgradeView>()));
    return *instance;
}

void UpgradeView::init() {
    PopWindow::init();
    setUp({.layer = PopLayer::tips});
}

void UpgradeView::onInitView() {
    UpgradeTip& panel = UpgradeTip::getInstance();
    addChild(share(&panel));
    // The panel has its final size only once its layout is complete, so it is centred again then.
    panel.addEventListener(COMPLETE, {this, &UpgradeView::centrePanel});
    panel.confirmed.add({this, &UpgradeView::close});
}

void UpgradeView::setData(const LevelRise& rise) {
    UpgradeTip::getInstance().setData(rise);
    centrePanel();
}

void UpgradeView::fill() {
    playEffect();
    SingleGuide::InteractiveEnable = false;
}

// Logging out runs this as well, so the guide's interaction can't stay switched off by a panel
// that was open.
void UpgradeView::onClose() {
    removeEffect();
    SingleGuide::InteractiveEnable = true;
}

// The effect reaches beyond the panel, and would count towards its size.
void UpgradeView::centrePanel() {
    removeEffect();
    centreOnStage(UpgradeTip::getInstance());
}

void UpgradeView::playEffect() {
    removeEffect();
    effect = UpgradeTip::getInstance().add<EffectMovie>();
    // The effect lies over the panel and would otherwise catch taps meant for the button.
    effect->touchable = false;
    effect->FrameRate = effectFrameRate;
    effect->IsCenterPivot = true;
    effect->setPosition(effectPlace.x, effectPlace.y);
    effect->ResetAndPlay(effectPath, effectSeconds);
    effect->addEventListener(EffectMovie::EVENT_COMPLETE, {this, &UpgradeView::removeEffect});
}

// The member is emptied before the old effect is taken off the stage, so a repeated call finds
// null and does nothing. Centring, replaying, closing and the effect's own end all come through
// here.
void UpgradeView::removeEffect() {
    if (const Ref<EffectMovie> old = std::exchange(effect, nullptr))
        old->removeFromParent(true);
}
