// Where the client keeps things on this device. Each folder ends with a separator and need not exist yet.
// At first use they are taken from the XDG variables, or else are the system's usual ones; tools and tests may set
// others.
#pragma once

#include <string>

struct Folders {
    static Folders& getInstance();

    std::string install;   // beside the executable; only read
    std::string storage;   // unpacked and updated assets; a new installation empties it
    std::string documents; // the user's own, shared with other programs
    std::string cache;
    std::string secrets; // the credential store's
};
