/*
 * Connects the battle part to the rest of the program: a reaction to one error code, a source of
 * stage data and a maker for the copy screen.
 */
#include "battle/joinBattle.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/triesOffer.h"
#include "battle/screen/MinorScene.h"
#include "core/tables/StageSource.h"
#include "engine/base/singleton.h"
#include "login/session/errorReactions.h"

namespace {

struct Stages : StageSource {
    std::optional<Stage> findStage(int stageId) const override {
        const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(stageId);
        // An unknown id gives no stage at all, which callers can tell from a stage that is closed.
        if (!copy)
            return std::nullopt;
        return Stage{.isOpen = stageModel().progressOf(stageId).isOpen,
                     .isOrdinary = copy->type == SceneType::COPY,
                     .music = copy->music};
    }

    std::vector<int> openStages() const override { return MSSceneManger::getInstance().getAllOpenId(); }
};

} // namespace

void joinBattle() {
    constexpr int noTriesLeft = 2006;
    errorReactions::set(noTriesLeft, &offerTries);

    // The static keeps a single object, so the pointer handed over stays valid after this function
    // returns.
    static auto& stages = forever(new Stages);
    StageSource::provide(&stages);

    // The scene is asked for inside the lambda, so joining doesn't itself create it.
    CopyScreen::setMaker([] { MinorScene::getInstance(); });
}
