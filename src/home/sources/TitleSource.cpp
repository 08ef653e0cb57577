/*
 * Returns the titles of the provided source, or an empty list without one.
 */
#include "home/sources/TitleSource.h"

namespace {

const TitleSource* provided = nullptr;

} // namespace

std::vector<TextSegment> TitleSource::getMyTitle() {
    return provided ? provided->ownTitles() : std::vector<TextSegment>();
}

void TitleSource::provide(const TitleSource* source) {
    provided = source;
}

TitleSource::~TitleSource() {
    // The end of a replaced source must not take away the current one's titles.
    if (provided == this)
        provided = nullptr;
}
