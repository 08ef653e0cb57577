/*
 * Registers where the result of a PVP battle is requested, and provides the arena's manager as the
 * `ArenaSource`.
 */
#include "pvp/joinPvp.h"

#include "battle/run/SceneType.h"
#include "battle/run/runResults.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/rob/PVPController.h"

void joinPvp() {
    runResults::setRequest(SceneType::PVP, [] { return PVPController::getInstance().requestResult(); });

    ArenaSource::provide(&ArenaManager::getInstance());
}
