/*
 * Reads everything from the characters of a path: the ending decides the kind, the last slash the
 * folder, and the first character not allowed in a name ends the short name.
 */
#include "core/assets/assetFiles.h"

#include "engine/text/ascii.h"

#include <algorithm>
#include <stdexcept>

namespace assetFiles {

namespace {

bool mayStandInName(char c) {
    return ascii::isLetterOrDigit(c) || c == '_' || c == '-' || c == ' ' || (c >= '\t' && c <= '\r');
}

std::string endingOf(std::string_view path) {
    // Without a dot, `rfind` gives npos and npos + 1 wraps to 0, so the whole path counts as the
    // ending.
    std::string ending(path.substr(path.rfind('.') + 1));
    for (char& c : ending)
        if (c >= 'A' && c <= 'Z')
            c += 'a' - 'A';
    return ending;
}

} // namespace

Kind kindOf(std::string_view path) {
    const std::string ending = endingOf(path);
    if (ending == COMPRESSED_TEXTURE_ENDING)
        return Kind::CompressedTexture;
    if (ending == "xml" || ending == "fnt")
        return Kind::Description;
    return ending == "mp3" ? Kind::Sound : Kind::Picture;
}

std::string descriptionOf(std::string_view picturePath) {
    // The `min` keeps a path of fewer than three characters from an undefined `remove_suffix`.
    picturePath.remove_suffix(std::min<std::size_t>(3, picturePath.size()));
    return std::string(picturePath) + "xml";
}

std::string folderOf(std::string_view path) {
    return std::string(path.substr(0, path.rfind('/') + 1));
}

std::string shortNameOf(std::string_view path) {
    if (std::ranges::none_of(path, mayStandInName))
        throw std::invalid_argument("Could not extract name from String '" + std::string(path) + "'");
    std::string name(path.substr(path.find_last_of("/\\") + 1));
    // Must come before the cut, as '%' may not stand in a name: "a%20b.png" gives "a b", not "a".
    for (std::size_t at; (at = name.find("%20")) != std::string::npos;)
        name.replace(at, 3, " ");
    name.erase(std::ranges::find_if_not(name, mayStandInName), name.end());
    return name;
}

} // namespace assetFiles
