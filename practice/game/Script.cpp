/*
 * Turns the script's text into a queue of lines and performs them until the queue is empty, a
 * command is awaited or the pause runs. Two things set it going again: take() with the awaited
 * command, and the end of the pause. The steps act on the game server or on its current session.
 */
#include "practice/game/Script.h"

#include "practice/dataFiles.h"
#include "practice/game/GameServer.h"
#include "practice/game/recordValues.h"

#include <iterator>
#include <sstream>

namespace {

int numberIn(std::istream& words) {
    int number = 0;
    if (!(words >> number))
        throw std::invalid_argument("a step of the script lacks its number");
    return number;
}

// Empty when nothing follows the step's name; "send" takes that as a reply without fields.
std::string restOf(std::istream& words) {
    std::string rest;
    std::getline(words >> std::ws, rest);
    return rest;
}

} // namespace

Script::Script(GameServer& server, std::string_view text) : server(server) {
    std::istringstream stream{std::string(text)};
    // Skipping white space before each line drops blank lines and indentation, so an indented "#"
    // still begins a comment.
    for (std::string line; std::getline(stream >> std::ws, line);)
        if (!line.starts_with('#'))
            lines.push_back(line);
}

void Script::run() {
    while (!lines.empty() && !expected && !pause.running()) {
        const std::string line = std::move(lines.front());
        // The line leaves the queue before it is performed, so a step that throws is not tried
        // again.
        lines.pop_front();
        perform(line);
    }
}

bool Script::take(int cmd) {
    // While nothing is awaited, the empty optional equals no number, and the command is served as
    // usual.
    if (expected != cmd)
        return false;
    // Must come before run(), which stops at once while a command is awaited.
    expected.reset();
    run();
    return true;
}

void Script::perform(const std::string& line) {
    std::istringstream words(line);
    std::string step;
    words >> step;
    if (step == "expect") {
        expected = numberIn(words);
    } else if (step == "send") {
        const int cmd = numberIn(words);
        const std::string fields = restOf(words);
        server.session().sendFields(cmd, fields.empty() ? Value() : dataFiles::parse(fields));
    } else if (step == "answer") {
        server.session().answer(restOf(words));
    } else if (step == "bytes") {
        server.sendBytes(fromHex(restOf(words)));
    } else if (step == "split") {
        // Reads sizes up to the first word that is no number.
        server.splitNext(std::vector<std::size_t>(std::istream_iterator<std::size_t>(words), {}));
    } else if (step == "wait") {
        pause.start(numberIn(words), {this, &Script::run});
    } else if (step == "close") {
        server.drop();
    } else if (step == "refuse" || step == "accept") {
        server.setRefusing(step == "refuse");
    } else if (step == "silent" || step == "speak") {
        server.setSilent(step == "silent");
    } else {
        throw std::invalid_argument("unknown step of the script: " + line);
    }
}
