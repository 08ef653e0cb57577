#include "pvp/joinPvp.h"

#include "pvp/arena/ArenaManager.h"

void joinPvp() {
    ArenaSource::provide(&ArenaManager::getInstance());
}
