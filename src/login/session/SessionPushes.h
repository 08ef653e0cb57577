// What the server pushes during a session: level and experience, its time, and the pay code of a purchase.
// The login controller owns it and has it listen for the time of a session.
#pragma once

#include "engine/base/Owner.h"

struct SCMD103;
struct SCMD105;
struct SCMD4204;

class SessionPushes : public Owner {
public:
    void setListening(bool on);

    static void takeLevel(const SCMD103& level); // and tells nobody
    void onLevel(const SCMD103& push);

private:
    void onTime(const SCMD105& push);
    void onPayCode(const SCMD4204& push);
};
