// A page that opens with the server's answer. It stays away from a player who has gone elsewhere meanwhile.
//
//     AwaitedPage result{ContentType::ZH_RESULT};
//
//     result.ask();          // where he asks the server
//     if (result.isWanted()) // at the answer
//         ShowContentEvent::send(ContentType::ZH_RESULT);
#pragma once

#include "pages/ContentView.h"

class AwaitedPage {
public:
    // The type that the page has for itself, if any: once it is open, or opens, more answers may come.
    explicit AwaitedPage(int ownType = 0) : ownType(ownType) {}

    void ask();
    void refuse() { askedType = 0; } // until he asks again; no page is of that type
    bool isWanted() const;           // also if he has never asked

private:
    const int ownType;
    int askedType = -1;
    WeakRef<ContentView> askedOn;
};
