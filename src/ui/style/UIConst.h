// The canvas styles of the small pictures that many screens show: `canvas->setStyle(UIConst::TEXTURE_DIAMOND)`.
#pragma once

#include <string_view>

namespace UIConst {

constexpr std::string_view TEXTURE_JINBI = "Canvas29"; // a gold coin
constexpr std::string_view TEXTURE_CRYSTAL = "Canvas34";
constexpr std::string_view TEXTURE_DIAMOND = "Canvas35";
constexpr std::string_view TEXTURE_STAR_DARK = "Canvas49";
constexpr std::string_view TEXTURE_STAR_BRIGHT = "Canvas48";
constexpr std::string_view TEXTURE_JOIN_CARD = "Canvas56";
constexpr std::string_view TEXTURE_TIPS_ICON_GREEN = "Canvas51";
constexpr std::string_view TEXTURE_TIPS_ICON_RED = "Canvas50";

} // namespace UIConst
