// The one log file of a run. The loader opens it first of all, and the update screen and the game write to it too.
// Neither call throws: a client that cannot log still runs.
#pragma once

#include <string>

struct LogFile {
    static constexpr const char* relativePath = "CorvallinLog/GameLoader.log";

    static std::string path(); // below the documents on Android, else below the cache
    static void open();        // empties it

    // The text and a line feed are in the file when this returns. Before `open` they are lost.
    static void write(std::string_view text);
};
