// Notices what the client survives in silence: a file that fails to load, a command that the practice server doesn't
// know, and every line logged as an error, such as a missing control or a body that doesn't fit its record.
#pragma once

#include "engine/base/Owner.h"

#include <string>
#include <vector>

class GameServer;

class FaultWatch : public Owner {
public:
    explicit FaultWatch(GameServer& server);

    void note(std::string_view fault);

    // Faults that have these words in their text, earlier or later ones. An expected one has to happen.
    void expect(std::string_view words) { expected.emplace_back(words); }
    void allow(std::string_view words) { allowed.emplace_back(words); }

    std::vector<std::string> complaints() const;

private:
    std::vector<std::string> noticed, expected, allowed;
};
