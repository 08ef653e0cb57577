// What the player is shown when the server refuses something: an offer that helps where there is one, else its text.
// The message hub owns it and hands it the server's notices.
#pragma once

#include "engine/base/Owner.h"

struct CloseEvent;
struct SCMD9002;
struct SCMD9003;

class ErrorReactions : public Owner {
public:
    void onError(const SCMD9002& error);
    void onItemShortage(const SCMD9003& shortage);

private:
    void offerTries(const SCMD9002& error);
    void onTriesAnswer(const CloseEvent& answer);

    bool triesOfferOpen = false;
};
