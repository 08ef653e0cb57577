/*
 * Asks the provided source about membership, and answers false without one.
 */
#include "home/sources/GuildSource.h"

namespace {

const GuildSource* provided = nullptr;

} // namespace

bool GuildSource::hasGuild() {
    return provided && provided->isMember();
}

void GuildSource::provide(const GuildSource* source) {
    provided = source;
}

GuildSource::~GuildSource() {
    // Clears the pointer only while it is still this source's own.
    if (provided == this)
        provided = nullptr;
}
