// Steps that the game server takes in order, one a line; the server owns the script that it plays.
// Commands that the script is not waiting for are served as usual.
//
//     expect 1200             waits for the command, which then gets no other answer
//     send 1299 {"list": []}  a reply as in an answers file; without fields, an empty body
//     answer marquee          a named answer
//     bytes 00 02 10 68       anything at all
//     split 1 4               the next reply arrives in pieces
//     wait 300                milliseconds
//     close | refuse | accept | silent | speak
#pragma once

#include "engine/loop/Timer.h"

#include <deque>
#include <optional>
#include <string>

class GameServer;

class Script : public Owner {
public:
    Script(GameServer& server, std::string_view text);

    void run();         // up to the next step that waits; throws at a step that it doesn't know
    bool take(int cmd); // true when the script was waiting for this command

private:
    void perform(const std::string& line);

    GameServer& server;
    std::deque<std::string> lines;
    std::optional<int> expected;
    Timer pause;
};
