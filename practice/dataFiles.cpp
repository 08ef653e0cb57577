/*
 * Turns a name into a path under the practice folder, reads the file there and parses it. Both the
 * file readers and parse end in parseFrom, which throws with the origin of the text in its
 * message.
 */
#include "practice/dataFiles.h"

#include "engine/files/files.h"

namespace {

Value parseFrom(std::string_view json, const std::string& origin) {
    std::optional<Value> value = Value::fromJson(json);
    if (!value)
        throw std::invalid_argument("no JSON: " + origin);
    return std::move(*value);
}

Value readPath(const std::string& path) {
    return parseFrom(asText(files::read(path)), path);
}

} // namespace

std::string dataFiles::pathOf(std::string_view name) {
    return PRACTICE_FOLDER "/" + std::string(name);
}

Value dataFiles::read(std::string_view name) {
    return readPath(pathOf(name));
}

std::vector<Value> dataFiles::readFolder(std::string_view name) {
    std::vector<Value> values;
    // One bad .json file makes the whole call throw.
    for (const std::string& path : files::list(pathOf(name)))
        if (path.ends_with(".json"))
            values.push_back(readPath(path));
    return values;
}

Value dataFiles::parse(std::string_view json) {
    // Bare text has no path, so it serves as its own origin.
    return parseFrom(json, std::string(json));
}
