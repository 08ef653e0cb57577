// Keeps a world's accounts in one JSON file: read at the start, written twice a second when something has changed, and
// at the end. The file holds what differs from a realm's start, so all else follows the state files of today's build.
// Trouble with the file is reported and never ends the game. The world must outlive this object.
#pragma once

#include "engine/base/Owner.h"
#include "engine/data/Value.h"
#include "engine/files/FileClaim.h"
#include "engine/loop/Timer.h"

struct World;

class WorldFile : public Owner {
public:
    WorldFile(World& world, std::string path, Handler<const std::string&> report);
    ~WorldFile() override;

private:
    void load();
    void restore(const std::string& account, const Value& changes);
    void setAside();
    void saveAndGoOn();
    void save();
    Value contents() const;

    World& world;
    const std::string path;
    const Handler<const std::string&> report;
    const FileClaim claim;
    bool mayWrite, lastWriteFailed = false;
    std::map<std::string, Value> saved;
    Timer timer;
};
