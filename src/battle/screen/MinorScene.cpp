/*
 * Builds the parts of the copy window when its layout comes, and passes the calls of the run and
 * the playback on to them. Calls may come before the layout: `setType` and `requestMap` are
 * remembered and made good in `onInitView`, while `field`, `items`, `fight` and `updateWeather`
 * throw. A map goes from `initMap` through the field's loading to `onMapLoaded`, which announces
 * it and starts the steps.
 */
#include "battle/screen/MinorScene.h"

#include "battle/effects/BattleEffects.h"
#include "battle/map/MapField.h"
#include "battle/map/MapManager.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/screen/ReportPanel.h"
#include "battle/screen/Scenery.h"
#include "battle/screen/SpeedButton.h"
#include "battle/screen/TopBar.h"
#include "battle/screen/UnitItems.h"
#include "core/assets/ColorImageMgr.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SoundMgr.h"
#include "engine/base/singleton.h"

namespace {

constexpr int mainScreenMusic = 2;

} // namespace

// The order of the members matters, since they are built as declared: the field must exist before
// the scenery puts it into the layout, and the items before the effects that are given them. They
// are destroyed in the opposite order.
struct MinorScene::Parts {
    explicit Parts(MinorScene& screen)
        : scenery(screen, field), topBar(screen), speed(screen), report(screen), items(screen), effects(screen, items) {
    }

    Ref<MapField> field = make<MapField>();
    Scenery scenery;
    TopBar topBar;
    SpeedButton speed;
    ReportPanel report;
    UnitItems items;
    BattleEffects effects;
};

MinorScene::MinorScene() = default;
MinorScene::~MinorScene() = default;

MinorScene& MinorScene::getInstance() {
    static auto& instance = forever(new Ref<MinorScene>(make<MinorScene>()));
    return *instance;
}

void MinorScene::init() {
    PopWindow::init();
    provide(this);
    setUp({.key = PopKey::MINORFIGHT, .layout = "minorFight/minorFightMain.ui", .veil = ColorImageMgr::ALPHA_BLACK_FF});
}

void MinorScene::onInitView() {
    parts = std::make_unique<Parts>(*this);

    bindTouchEvent({"_N_bitmapex_accelerate", "_N_canvas_speedHitArea"}, {&parts->speed, &SpeedButton::onTap});
    bindTouchEvent("_btnDetail", {&parts->report, &ReportPanel::toggle});
    bindTouchEvent("_bmExReportSlide", {&parts->report, &ReportPanel::toggleHeight});
    bindTouchEvent("_N_bitmap_zd", {&parts->effects.skills(), &SkillBar::changeAuto});
    bindTouchEvent("_btnReturn", {this, [this] {
                                      updateTxt(-1); // the introduction may go on again
                                      if (q("_btnReturn")->visible())
                                          MinorController::getInstance().exitScene();
                                  }});
    MinorDispatcher::getInstance().addEventListener(SceneEvent::EXPLORATE_INFO_CHANGE,
                                                    {this, &MinorScene::onExplorationChanged});
    // The end of an ultimate undoes a tap on the speed button that was made meanwhile.
    MinorDispatcher::getInstance().addEventListener(SceneEvent::END_A_AOYI, {&parts->speed, &SpeedButton::setUp});
    // Hands on a type that was set before the parts existed. This also sets up the speed button
    // for the first time.
    setType(copyType);

    MinorDispatcher::simpleDispatch(SceneEvent::SKIN_LOAD_COMPLETE);
    // The wish is cleared as it is read, so a request from before the layout is served once.
    if (std::exchange(mapWanted, false))
        initMap();
}

void MinorScene::onClose() {
    // A finger may still be holding a slot; without this the skill's panel could stay or open
    // after the window has closed.
    parts->effects.skills().endPress();
    SoundMgr::getInstance().playBgMusic(mainScreenMusic);
}

MinorScene::Parts& MinorScene::built() const {
    if (!parts)
        throw std::logic_error("the copy screen has no layout yet");
    return *parts;
}

CopyScreen::Field& MinorScene::field() {
    return *built().field;
}

CopyScreen::Items& MinorScene::items() {
    return built().items;
}

CopyScreen::Fight& MinorScene::fight() {
    return built().effects;
}

void MinorScene::requestMap() {
    if (parts)
        initMap();
    else
        mapWanted = true;
}

void MinorScene::initMap() {
    // Without map data nothing is touched, so what was on the screen stays. A scene id without a
    // row only keeps the old background, and the rest of the loading goes on.
    if (!stageModel().mapData)
        return;
    if (const CopyVo* copy = stageModel().getCopyVo(stageModel().sceneId))
        parts->scenery.showBackground(copy->bgRes);
    parts->topBar.update(-1);
    parts->items.initMercBlood({});
    parts->items.initMonsterBlood({});
    parts->field->load(*stageModel().mapData, MapManager::getIsNewMap(), {this, &MinorScene::onMapLoaded});
}

void MinorScene::onMapLoaded() {
    // Listeners hear of the finished map before the first step is handed out. The guide is
    // triggered only when the window is shown, because a map can also be loaded while it is
    // closed.
    MinorDispatcher::simpleDispatch(SceneEvent::MAP_LOAD_COMPLETE);
    StepHandOut::getInstance().start();
    if (isShown())
        GameDispatcher::sendNotify(MGEvents::GUIDE_TRIGGER_GUIDE_ENTER_COPY);
}

void MinorScene::onExplorationChanged() {
    // The parts need no check here: the listener is added in `onInitView`, after they are made.
    parts->field->checkAllGridExploration();
    updateTxt(-1);
}

void MinorScene::clearCopy() {
    // Drops a waiting request too; otherwise a layout that comes later would load a map for a copy
    // that has already been cleared.
    mapWanted = false;
    if (!parts)
        return;
    parts->effects.clear();
    parts->field->clear();
    parts->scenery.weather.clear();
    parts->items.clearAllAura();
}

void MinorScene::setType(int type) {
    copyType = type;
    if (!parts)
        return;
    parts->items.copyType = type;
    parts->topBar.setType(type);
    parts->speed.setUp();
}

void MinorScene::updateTxt(int explorationRate) {
    if (!parts)
        return;
    parts->topBar.update(explorationRate);
    // The dusk follows the action points in the stage model, whatever exploration rate was passed
    // in.
    parts->scenery.shadeFor(stageModel().actionPower);
}

void MinorScene::updateWeather(int weather) {
    built().scenery.weather.startGenerator(weather);
}

void MinorScene::updateEnemyName() {
    if (parts)
        parts->topBar.showEnemy(MinorController::getInstance().getEnemyName());
}
