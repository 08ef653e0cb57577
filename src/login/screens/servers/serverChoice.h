// What the start panel and the server list both do with a server that the player has picked.
// Plain functions; the notice box is the shared one.
#pragma once

struct ServerEntry;

namespace serverChoice {

// The first line of the notice, for each status that keeps players out.
struct Notices {
    int maintaining, down, notOpenYet;
};

// Makes an open server the one of the next connection. For any other it shows the notice box and gives false.
bool accept(const ServerEntry& server, const Notices& texts);

} // namespace serverChoice
