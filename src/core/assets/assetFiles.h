// What the path of an asset file tells: its kind, its folder and the names that the asset goes by.
// Plain functions of the text; none of them looks at the file.
#pragma once

#include <string>
#include <string_view>

namespace assetFiles {

constexpr std::string_view COMPRESSED_TEXTURE_ENDING = "atf";

enum class Kind { Picture, CompressedTexture, Description, Sound };

Kind kindOf(std::string_view path);

// The description beside an atlas picture: its last three characters become "xml".
std::string descriptionOf(std::string_view picturePath);

// Up to and including the last "/".
std::string folderOf(std::string_view path);

// "Assets/Ui/a.b.png" gives "a". Throws for a text without any character that a name may hold.
std::string shortNameOf(std::string_view path);

} // namespace assetFiles
