/*
 * Hands the login an object that answers its questions about the screens from the battle's
 * controller.
 */
#include "home/joinHome.h"

#include "battle/run/MinorController.h"
#include "engine/base/singleton.h"
#include "home/hud/MainViewCtrl.h"
#include "login/GameScreenSource.h"

namespace {

struct GameScreens : GameScreenSource {
    bool showsBattle() const override { return MinorController::isSceneShown(); }
    bool entersIntroduction() const override {
        MainViewCtrl::getInstance(); // and with it the features' controllers, which the battles need
        return MinorController::getInstance().switchScene(MinorController::SCENE_ID_1_FALSE_BATTLE);
    }
};

} // namespace

void joinHome() {
    // provide() gets a plain pointer, so the object has to outlive this call.
    static auto& screens = forever(new GameScreens);
    GameScreenSource::provide(&screens);
}
