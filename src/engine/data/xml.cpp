/*
 * Loads bytes into a pugixml tree and turns a failed parse into an `XmlError` that carries the
 * caller's name for the input.
 */
#include "engine/data/xml.h"

#include <string>

pugi::xml_document xml::parse(ByteView bytes, std::string_view name) {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(bytes.data(), bytes.size());
    if (!result)
        throw XmlError(std::string(name) + ": " + result.description() + " at byte " + std::to_string(result.offset));
    // A web page can parse without an error, so the name of its root element has to give it away.
    if (const std::string_view root = document.document_element().name(); root == "html" || root == "HTML")
        throw XmlError(std::string(name) + ": a web page stands in its place");
    return document;
}
