// Whether the account has rated the game in the app store, and the invitation to do so. An accepted invitation is
// reported when the program is next invoked. Only the app store's build listens for any of this.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct CloseEvent;
struct SCMD4206;

class RatingMgr : public Model<RatingMgr> {
public:
    // The system values that hold the two levels at which the player is invited.
    static constexpr int ACCOUNT_LEVEL = 98, ACCOUNT_NEXT_LEVEL = 182;

    RatingMgr();

    ForRole<bool> hasCommented;    // as far as the client knows
    bool showCommentAlert = false; // whether "not rated yet" opens the invitation; its last writer decides

    void getCommentState();                       // asks the server
    void inviteAfter(int oldLevel, int newLevel); // if the player has risen to one of the two

private:
    void onCommentStateHandle(const SCMD4206& answer);
    void rateUs(const CloseEvent& answer);
    void onInvoked();

    ForRole<bool> reportIsDue;
};
