#include "sources.h"

#include "engine/files/files.h"

#include <algorithm>
#include <filesystem>

std::vector<std::string> filesBelow(const std::string& folder) {
    std::vector<std::string> names;
    for (const std::string& path : files::listTree(folder))
        names.push_back(std::filesystem::path(path).lexically_relative(folder).generic_string());
    std::ranges::sort(names);
    return names;
}

pugi::xml_document readXml(const std::string& path) {
    return xml::parse(files::read(path), path);
}

Bytes xmlBytes(const pugi::xml_document& document) {
    struct : pugi::xml_writer {
        void write(const void* data, std::size_t size) override {
            const auto* first = static_cast<const std::uint8_t*>(data);
            bytes.insert(bytes.end(), first, first + size);
        }
        Bytes bytes;
    } writer;
    document.save(writer, "", pugi::format_raw);
    return writer.bytes;
}

std::string withEnding(const std::string& path, const char* ending) {
    return std::filesystem::path(path).replace_extension(ending).generic_string();
}
