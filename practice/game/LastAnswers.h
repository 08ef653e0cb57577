// The answers that a link may have yet to carry when it dies. The client then sends their requests again right behind
// the login that brings the link back, and before anything new. Nothing else tells them from new ones, and what has
// changed the account must not be done, and paid for, a second time.
//
// Nobody knows which answers have arrived. So whoever asks for the very same thing again within ten seconds, and loses
// that request with the link, sees the last answer once more and pays nothing.
#pragma once

#include "engine/loop/Clock.h"
#include "practice/game/Request.h"

#include <optional>
#include <vector>

class LastAnswers {
public:
    struct Answer {
        Request request;
        std::vector<Bytes> frames{};
        bool isGivenAgain = true; // or else its request is carried out again
        Millis time = 0;
    };

    void add(Answer answer);
    void onLogin(bool linkIsBack);

    std::optional<Answer> takeLost(const Request& request); // none for a new one
    void endRepetition();                                   // the rest has arrived

private:
    std::vector<Answer> newest, lost;
};
