/*
 * Takes a typed line, looks up its first word in a table of commands and runs the match with at
 * most one argument. A command reports trouble by throwing, which filter logs before it lets the
 * line go on as chat. The map check is the exception: it catches each stage's error itself, so
 * that one bad map does not end the whole check.
 */
#include "social/gm/ClientGM.h"

#include "battle/map/MapManager.h"
#include "battle/run/StepHandOut.h"
#include "core/assets/ColorImageMgr.h"
#include "core/config/ConfigManager.h"
#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/files/FileUtil.h"
#include "core/log/SLOG.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "social/gm/GmView.h"
#include "ui/style/StringUtil.h"

#include <algorithm>

namespace {

using Argument = std::optional<std::string_view>;

constexpr int usualSpeed = 5, usualLastStage = 1000;
constexpr Rect preview{200, 200, 200, 200};

int numberOr(Argument argument, int absent) {
    return argument ? toInt32(parseNumber(*argument)) : absent;
}

void setBattleSpeed(Argument argument) {
    const int speed = numberOr(argument, 0);
    // A missing argument arrives as 0, so "c:1", "c:1 0" and a negative speed all give 5.
    StepHandOut::multiple = speed > 0 ? speed : usualSpeed;
}

void checkMap(int stageId) {
    try {
        MapManager::getInstance().loadMapData(stageId);
    } catch (const std::exception& error) {
        SLOG::DEBUG(error.what());
        ClientGM::logStr += "Stage " + std::to_string(stageId) + ": " + error.what() + '\n';
    }
}

void checkMaps(Argument lastId) {
    // The report outlives its run, so without this the new one would begin with the old failures.
    ClientGM::logStr.clear();
    const int stages = numberOr(lastId, usualLastStage);
    // Stages count from 1: a last stage of 3 checks 1, 2 and 3, and one of 0 or less checks none.
    for (int checked = 0; checked < stages; ++checked)
        checkMap(checked + 1);
    FileUtil::quietSaveString(ClientGM::logStr, "UTF-8", ConfigManager::EXTERNAL_SD_CARD() + "mapCheck.txt");
}

void previewEffect(Argument path) {
    Sprite& layer = *LayerMgr::getInstance().TopLayer;
    // Cleared before the path is looked at, so "c:3" alone takes the last preview away. Everything
    // on the top layer goes, not just what a preview has put there.
    layer.removeChildren();
    if (!path || path->empty())
        return;
    const Ref<Image> square =
        ColorImageMgr::getColorImage(preview.width, preview.height, ColorImageMgr::ALPHA_BLACK_FF);
    square->setPosition(preview.x, preview.y);
    // The square is added before the effect so that it lies behind it.
    layer.addChild(square);
    const auto effect = layer.add<EffectMovie>();
    effect->setPosition(preview.x, preview.y);
    effect->ResetAndPlay(*path, 0, true);
}

void openGmPanel(Argument) {
    static auto& panel = forever(new Ref<GmView>(make<GmView>()));
    panel->open();
}

struct ConsoleCommand {
    std::string_view word;
    std::size_t mostArguments;
    void (*run)(Argument);
};

constexpr ConsoleCommand consoleCommands[] = {
    {"c:1", 1, setBattleSpeed},
    {"c:2", 1, checkMaps},
    {"c:3", 1, previewEffect},
    {"c:4", 0, openGmPanel},
};

} // namespace

bool ClientGM::forceOpen = false;
std::string ClientGM::logStr;

bool ClientGM::filter(std::string_view line) {
    if (ConfigManager::OSType != OS_WINDOWS && !forceOpen)
        return true;
    // Without a space, find gives npos and substr keeps the whole line, so a bare "c:4" matches.
    // The word must match in full: "c:10" is not "c:1".
    const ConsoleCommand* command =
        std::ranges::find(consoleCommands, line.substr(0, line.find(' ')), &ConsoleCommand::word);
    if (command == std::end(consoleCommands))
        return true;
    try {
        const auto pieces = StringUtil::split(line, " ");
        // The pieces include the command's own word: "c:1 5 6" makes three, more than 1 + 1, and
        // is refused.
        if (pieces.size() > command->mostArguments + 1)
            throw std::invalid_argument("Too many arguments for " + std::string(command->word));
        command->run(pieces.size() > 1 ? Argument(pieces[1]) : std::nullopt);
        return false;
    } catch (const std::exception& error) {
        SLOG::DEBUG(error.what());
        return true;
    }
}
