// What happens when a file in storage turns out to be damaged, as when a network's sign-in page has arrived in its
// place: the installed copy serves for this run, the next start fetches afresh, and the player is told.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"

namespace storedFiles {

constexpr const char* installedArchive = "Assets.zip";

// An event of the file loader, with the relative path. It comes in a later turn, and once a run for each file.
constexpr std::string_view DAMAGED = "DAMAGED";

// Hands `content`, which was read from `path` ("Assets/..."), to `read`, which throws to refuse it. Then `read` gets
// the installed copy; when there is no other, its error is passed on.
void use(std::string_view path, const SharedBytes& content, const Handler<const SharedBytes&>& read);

// For a reader that helps itself. If storage holds the file, the next start fetches afresh; gives whether it does.
bool distrust(std::string_view path);

// After that a start unpacks the archive and fetches every file as if it were the first. Never throws.
void forgetVersions();

} // namespace storedFiles
