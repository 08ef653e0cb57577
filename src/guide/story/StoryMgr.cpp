#include "guide/story/StoryMgr.h"

#include "core/config/ConfigManager.h"
#include "core/log/SLOG.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

StoryMgr::StoryMgr() {
    try {
        lines = ConfigProcessor::InitConfig<StoryChat>(std::string(ConfigManager::CONFIG_BIN_PATH) + "story_chat.cfg");
        speakers = XMLParser::parseItemToDic(&StorySrc::id, "story_src.xml");
    } catch (const std::exception& error) {
        SLOG::ERROR(std::string("the stories are not read: ") + error.what());
    }
}

const StorySrc* StoryMgr::getSrc(int id) const {
    return findIn(speakers, id);
}
