/*
 * Keeps one source for each kind of news, so several features can answer side by side, and a later
 * `provide` for the same news takes it over.
 */
#include "home/sources/NewsSource.h"

#include "engine/base/singleton.h"

#include <map>

namespace {

std::map<News, const NewsSource*>& provided() {
    // Made at the first call, so sources can provide themselves in whatever order they start.
    static auto& sources = forever(new std::map<News, const NewsSource*>);
    return sources;
}

} // namespace

int NewsSource::count(News news) {
    // For news without a source, `[]` adds a null entry, which counts as 0.
    const NewsSource* source = provided()[news];
    return source ? source->countOf(news) : 0;
}

void NewsSource::provide(std::initializer_list<News> answered, const NewsSource* source) {
    for (const News news : answered)
        provided()[news] = source;
}

NewsSource::~NewsSource() {
    // News that another source has taken over stays with that one.
    std::erase_if(provided(), [this](const auto& entry) { return entry.second == this; });
}
