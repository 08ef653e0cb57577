/*
 * Fetches a gift from the provided source; without a source the result is empty.
 */
#include "home/sources/FriendGiftSource.h"

namespace {

const FriendGiftSource* provided = nullptr;

} // namespace

std::optional<FriendGiftSource::Gift> FriendGiftSource::find() {
    return provided ? provided->findGift() : std::nullopt;
}

void FriendGiftSource::provide(const FriendGiftSource* source) {
    provided = source;
}

FriendGiftSource::~FriendGiftSource() {
    // The pointer may already belong to a later source, which has to stay.
    if (provided == this)
        provided = nullptr;
}
