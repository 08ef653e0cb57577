// How long an answer may still come. An echo by itself proves nothing, since many servers send theirs ahead of a slow
// answer. But one that follows a notice tells that the notice was the answer, and one after six seconds, that there is
// none.
#pragma once

#include "net/Echoes.h"

class Patience {
public:
    // What the server may say in place of an answer: an error, or the name of an item that is short.
    static bool isNotice(int cmd) { return cmd == 9002 || cmd == 9003; }

    Patience() = default;
    explicit Patience(const Echoes::Mark& asked); // behind the question: an older echo tells nothing of it

    void noteNotice() { isNoticed_ = true; }
    bool isNoticed() const { return isNoticed_; }
    bool isOver(const Echoes& echoes) const;

private:
    Echoes::Mark asked;
    Millis since = 0;
    bool isNoticed_ = false;
};
