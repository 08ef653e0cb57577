/*
 * Gives the two story tables their readers. Lines come from story_chat.cfg, speakers from
 * story_src.xml as a map by id, in which getSrc looks them up.
 */
#include "guide/story/StoryMgr.h"

#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

StoryMgr::StoryMgr()
    : lines([] {
          return ConfigProcessor::InitConfig<StoryChat>(std::string(ConfigManager::CONFIG_BIN_PATH) + "story_chat.cfg");
      }),
      speakers([] { return XMLParser::parseItemToDic(&StorySrc::id, "story_src.xml"); }) {}

const StorySrc* StoryMgr::getSrc(int id) const {
    return findIn(speakers.orNone(), id);
}
