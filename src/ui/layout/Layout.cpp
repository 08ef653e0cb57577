#include "ui/layout/Layout.h"

#include "engine/base/singleton.h"
#include "engine/data/compression.h"
#include "engine/data/xml.h"

#include <algorithm>

namespace {

constexpr std::size_t keptLayouts = 32;

// Building recurses into containers, and ordering their children takes time by the square of their number.
constexpr std::size_t largestText = 1024 * 1024;
constexpr int mostElements = 3000, mostDepth = 64;
constexpr int mostTags = 3 * mostElements; // counted before parsing, which takes 64 bytes for the shortest

class SizeCheck : public pugi::xml_tree_walker {
    bool for_each(pugi::xml_node&) override { return ++elements <= mostElements && depth() < mostDepth; }

    int elements = 0;
};

// The file loader hands out one buffer for one file, so the buffer itself is the key.
struct Parsed {
    SharedBytes file;
    Ref<const Layout> layout;
};

Ref<const Layout> parse(const SharedBytes& file) {
    const std::optional<Bytes> text = file ? compression::inflate(*file, largestText) : std::nullopt;
    if (!text)
        throw std::runtime_error("The layout cannot be inflated");
    if (std::ranges::count(*text, '<') > mostTags)
        throw std::runtime_error("The layout has too many tags");
    return std::make_shared<const Layout>(*text);
}

} // namespace

Ref<const Layout> Layout::fromFile(const SharedBytes& file) {
    static auto& lastUsedFirst = forever(new std::vector<Parsed>);
    if (const auto found = std::ranges::find(lastUsedFirst, file, &Parsed::file); found != lastUsedFirst.end())
        std::rotate(lastUsedFirst.begin(), found, found + 1);
    else
        lastUsedFirst.insert(lastUsedFirst.begin(), {file, parse(file)});
    if (lastUsedFirst.size() > keptLayouts)
        lastUsedFirst.pop_back();
    return lastUsedFirst.front().layout;
}

Layout::Layout(ByteView xmlText) : document(std::make_unique<pugi::xml_document>(xml::parse(xmlText, "The layout"))) {
    if (SizeCheck check; !document->root().traverse(check))
        throw std::runtime_error("The layout has too many controls, or is nested too deeply");
}

Layout::~Layout() = default;

std::string_view Layout::name() const {
    return document->document_element().attribute("name").value();
}

std::string_view Layout::atlasName() const {
    return document->document_element().attribute("textureAtlsName").value();
}

Element Layout::top() const {
    return Element(document->document_element().child("component"));
}
