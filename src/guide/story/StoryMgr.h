// The stories' lines and speakers, and which story is the current one. A story is a chain of lines.
#pragma once

#include "core/fields/record.h"
#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct StoryChat {
    static constexpr int LEFT = 1;

    int id = 0;
    int next_id = 0; // one without a line ends the story
    int type = 0;
    int src_id = 0;
    std::string content;
    int pos = 0;
    int effect = 0; // above 0 the bubble shakes
};
BOOST_DESCRIBE_STRUCT(StoryChat, (), (id, next_id, type, src_id, content, pos, effect))

struct StorySrc {
    static constexpr int PLAYER = 1; // an id
    static constexpr int HERO = 1;   // a type; all others are monsters

    int id = 0;
    int type = 0;
    int cfg = 0; // the hero template or the monster
    std::string name;
};
BOOST_DESCRIBE_STRUCT(StorySrc, (), (id, type, cfg, name))

class StoryMgr : public Model<StoryMgr> {
public:
    StoryMgr();

    const StoryChat* getChat(int id) const { return lines.orNone().GetItem(id); }
    const StorySrc* getSrc(int id) const;

    ForRole<int> StoryID = 1; // its first line

private:
    Table<ConfigDictionary<StoryChat>> lines;
    Table<std::map<int, StorySrc>> speakers;
};
