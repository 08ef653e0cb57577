/*
 * Appends quads and opens a section whenever the clip differs from the last one, so each section
 * is one unbroken stretch of `quads`. The revision noted by `reset` tells later whether the
 * textures have changed since.
 */
#include "engine/render/QuadList.h"

#include "engine/texture/TextureStore.h"

bool QuadList::stale() const {
    return textureRevision != TextureStore::getInstance().revision();
}

void QuadList::reset() {
    quads.clear();
    sections.clear();
    textureRevision = TextureStore::getInstance().revision();
}

void QuadList::add(const Entry& quad, const std::optional<Rect>& clip) {
    if (sections.empty() || sections.back().clip != clip)
        sections.push_back({clip, quads.size(), 0});
    ++sections.back().count;
    quads.push_back(quad);
}
