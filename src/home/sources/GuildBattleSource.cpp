/*
 * Hands out the provided battle itself, so a caller of `find` has to expect null.
 */
#include "home/sources/GuildBattleSource.h"

namespace {

GuildBattleSource* provided = nullptr;

} // namespace

GuildBattleSource* GuildBattleSource::find() {
    return provided;
}

void GuildBattleSource::provide(GuildBattleSource* source) {
    provided = source;
}

GuildBattleSource::~GuildBattleSource() {
    // A later battle source outlives the end of an earlier one.
    if (provided == this)
        provided = nullptr;
}
