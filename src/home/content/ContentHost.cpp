/*
 * Keeps one current content host, which callers fetch by pointer and must test for null.
 */
#include "home/content/ContentHost.h"

namespace {

ContentHost* provided = nullptr;

} // namespace

ContentHost* ContentHost::find() {
    return provided;
}

void ContentHost::provide(ContentHost* host) {
    provided = host;
}

ContentHost::~ContentHost() {
    // A host that has since been replaced must not withdraw its successor.
    if (provided == this)
        provided = nullptr;
}
