// The records of the world chat.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD4401 {
    int a_id{};
    std::string b_name, c_content;
    unsigned d_time{};
    Int16 e_icon, f_lv;
    Int8 g_vip, h_type;
    Int16 i_familyId;
    Int8 j_type;               // 10 invites to the hero hall, 11 to a team battle
    std::string k_typeContent; // the room of an invitation
};
BOOST_DESCRIBE_STRUCT(SCMD4401, (),
                      (a_id, b_name, c_content, d_time, e_icon, f_lv, g_vip, h_type, i_familyId, j_type, k_typeContent))

struct SCMD4400 {
    List<SCMD4401> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4400, (), (a_list))

struct CCMD4402 {
    Int8 a_type;
    std::string b_content;
};
BOOST_DESCRIBE_STRUCT(CCMD4402, (), (a_type, b_content))
