// The rows of the invitations' two tables. `InviteModel` owns them.
#pragma once

#include "core/fields/record.h"

// An award, of "welfare_invite_code.xml".
struct InviteConfigVo {
    int type = 0; // an `InviteAward`
    std::string desc;
    int goodId = 0, goodNum = 0;
    int iconid = 0;
};
BOOST_DESCRIBE_STRUCT(InviteConfigVo, (), (type, desc, goodId, goodNum, iconid))

// A number of invited players that earns a gift, of "fl_invitecode_new.xml".
struct InviteMilestone {
    int id = 0;
    int invite_count = 0;
    int itemid = 0, item_count = 0;
};
BOOST_DESCRIBE_STRUCT(InviteMilestone, (), (id, invite_count, itemid, item_count))
