// Reads an XML document from bytes; it keeps its own copy, and its nodes live as long as it does.
// For source files only: a header declares `namespace pugi { class xml_node; }` itself.
#pragma once

#include "engine/base/Bytes.h"

#include <pugixml.hpp>

#include <stdexcept>

struct XmlError : std::runtime_error {
    using runtime_error::runtime_error;
};

namespace xml {

// A byte-order mark is honoured and entities are resolved. The root is `document_element()`.
// Throws `XmlError` when the text is malformed, has no root or is a web page; `name` says in its message which file it
// was.
pugi::xml_document parse(ByteView bytes, std::string_view name = "XML");

} // namespace xml
