// A file as a loader hands it out, to completion functions and as the payload of its "complete" event.
// Everything in it is shared with the cache and with other readers, and never changes.
#pragma once

#include "engine/base/Bytes.h"

#include <string>

class EventDispatcher;
struct Picture;

struct LoadedFile {
    std::string url;
    SharedBytes content; // the file's bytes; never null

    // When decoding was asked for, by the kind of the file.
    std::shared_ptr<const Picture> picture;
    std::shared_ptr<EventDispatcher> moduleRoot; // a code module need not have one
};
