#include "description/reading.h"

#include "description/Expander.h"
#include "output/files.h"

#include <algorithm>
#include <pugixml.hpp>

namespace {

class DescriptionFile {
public:
    explicit DescriptionFile(const std::filesystem::path& path)
        : name((path.parent_path().filename() / path.filename()).generic_string()), text(readFile(path)) {
        for (auto end = text.find('\n'); end != text.npos; end = text.find('\n', end + 1))
            lineEnds.push_back(static_cast<std::ptrdiff_t>(end));
    }

    Node root() const {
        pugi::xml_document document;
        if (const auto parsed = document.load_buffer(text.data(), text.size()); !parsed)
            throw Mistake(placeOf(parsed.offset) + ": " + parsed.description());
        return convert(document.document_element());
    }

private:
    Node convert(pugi::xml_node element) const {
        Node node{element.name(), {}, {}, placeOf(element.offset_debug())};
        for (const auto attribute : element.attributes())
            node.attributes[attribute.name()] = attribute.value();
        for (const auto child : element.children())
            if (child.type() == pugi::node_element)
                node.children.push_back(convert(child));
        return node;
    }

    std::string placeOf(std::ptrdiff_t offset) const {
        return name + ':' + std::to_string(std::ranges::lower_bound(lineEnds, offset) - lineEnds.begin() + 1);
    }

    std::string name;
    std::string text;
    std::vector<std::ptrdiff_t> lineEnds;
};

} // namespace

std::vector<Node> readDescriptions(const std::filesystem::path& sampleFolder) {
    std::vector<Node> written;
    for (const auto* folder : {"pictures", "effects", "sounds"})
        for (const auto& path : filesBelow(sampleFolder / folder))
            if (path.extension() == ".xml")
                std::ranges::move(DescriptionFile(path).root().children, std::back_inserter(written));
    return Expander(std::move(written)).expand();
}
