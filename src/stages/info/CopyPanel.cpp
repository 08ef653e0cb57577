/*
 * Fills the widgets that the info pages share from the row given to setCopyVo and from the figures
 * that MSSceneManger keeps for its id. showCopy runs when the page becomes active, when the row
 * changes on an active page and when the dispatcher tells of new copy data. It reads the row
 * unchecked, so setCopyVo has to come before the first of these.
 */
#include "stages/info/CopyPanel.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/battlePictures.h"
#include "core/tables/LanguageConfig.h"
#include "items/cards/IconBar.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int levelText = 981, energyText = 1377;
constexpr Point dropsPlace{124, 106};
constexpr Millis lockTime = 2000;

} // namespace

void CopyPanel::setCopyVo(const CopyVo& row) {
    // The address alone is kept, so the row must outlive its use here. A page that is not active
    // is left as it is, for onActive draws it later.
    copy = &row;
    if (isActive())
        showCopy();
}

void CopyPanel::onInitView() {
    setText("_N_label_LV_1", LanguageConfig::Get(levelText));
    setText("_N_label_tili_1", LanguageConfig::Get(energyText));
    drops = add<IconBar>();
    drops->name = "drops";
    drops->setPosition(dropsPlace.x, dropsPlace.y);
}

void CopyPanel::listen(Listening& on) {
    for (const std::string_view change : {SceneEvent::COPY_INFO_CHANGE, SceneEvent::YSCOPY_INFO_CHANGE})
        on.event(MinorDispatcher::getInstance(), change, {this, &CopyPanel::showCopy});
}

void CopyPanel::onActive() {
    ContentView::onActive();
    showCopy();
}

void CopyPanel::showCopy() {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    bitmap("_N_bitmapex_scenery")->load(battlePictures::background(copy->bgRes));
    drops->showIcons(stages.getDropYL(copy->id), stages.getDropGoods(copy->id));
    setText("_N_label_LV_2", std::to_string(stages.getRecommendLev(copy->id)));
    setText("_N_label_tili_2", std::to_string(copy->power));
    setText("_N_label_tansuolv_2", std::to_string(stages.progressOf(copy->id).searchRate) + "%");
}

void CopyPanel::enterAndLock(std::string_view button) {
    setUsable(*b(button), false);
    // The callback owns a copy of the name, as the caller's view need not last the two seconds.
    enterLock.start(lockTime, {this, [this, button = std::string(button)] { setUsable(*b(button), true); }});
    MinorController::getInstance().switchScene(copy->id);
}
