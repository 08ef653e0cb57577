// The codes of the distribution channels that the client is built for, and the name of each one's asset folder.
// A fixed table; `ChannelFolders::PLATFORM_NAME` says which code this build has.
#pragma once

#include <string>

namespace PlatformName {

constexpr int DEFAULT_PC_DEBUGGER = 1; // its folder is the one that every build shares
constexpr int PLATFORM_APPSTORE = 14;
constexpr int PLATFORM_KESTRUNE = 17;
constexpr int PLATFORM_VANTROW = 19;
constexpr int PLATFORM_ZEMBRAANDROID = 26;
constexpr int PLATFORM_KESTRUNEAPPSTORE = 43;
constexpr int PLATFORM_LUNDER = 58;
constexpr int PLATFORM_KESTRUNEOL = 73;
constexpr int PLATFORM_GRISEL = 74;
constexpr int PLATFORM_DOVREL = 81;
constexpr int PLATFORM_DOVREL2 = 82;
constexpr int PLATFORM_OSTREL = 83;

constexpr bool isStoreFamily(int code) {
    return (code >= 58 && code <= 65) || (code >= 76 && code <= 80);
}

constexpr bool isKestrune(int code) {
    return code == PLATFORM_KESTRUNE || code == PLATFORM_KESTRUNEAPPSTORE || code == PLATFORM_KESTRUNEOL;
}

// These builds show bulletins as web pages and a load's progress in three sweeps.
constexpr bool isOverseas(int code) {
    return isKestrune(code) || code == PLATFORM_DOVREL || code == PLATFORM_OSTREL;
}

std::string folderOf(int code); // empty for an unknown code

} // namespace PlatformName
