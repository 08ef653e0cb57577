// A parsed layout file, from which `CreatePanel` builds any number of display trees. Shared and never changed.
// The files used last stay parsed, so that the cells of a list inflate and parse theirs once.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Owner.h"
#include "ui/layout/Element.h"

namespace pugi {
class xml_document;
}

class Layout {
public:
    // From the compressed bytes of a ".ui" file, which stay as they are. Both throw when it cannot be read.
    static Ref<const Layout> fromFile(const SharedBytes& file);
    explicit Layout(ByteView xmlText);
    ~Layout();

    std::string_view name() const;      // under which class layouts are kept
    std::string_view atlasName() const; // empty: the atlas of the last layout that named one
    Element top() const;                // the container of the controls

private:
    std::unique_ptr<const pugi::xml_document> document;
};
