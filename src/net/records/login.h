// The records that open a session: login, device, role and its creation, level, server time and the pay code.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD100 {
    Text a_Account;
    // Starts at -1, as the time stamp below does, so a value that was never set differs from a
    // real 0.
    Int16 b_serverId = -1;
    int c_timeStamp = -1;
    Text d_SinKey;
    Int8 e_ReConnect;
    Text f_uid;
    Int16 g_platformId;
    Text h_mac;
};
BOOST_DESCRIBE_STRUCT(CCMD100, (),
                      (a_Account, b_serverId, c_timeStamp, d_SinKey, e_ReConnect, f_uid, g_platformId, h_mac))

struct SCMD100 {
    // The values follow from the order: Known is 0, NoRole 1 and Banned 2. They are compared with
    // a number from the wire, so a new state belongs at the end.
    enum State { Known, NoRole, Banned };

    Int8 a_state;
    Int32 b_userId;
    Text c_suid = "";
};
BOOST_DESCRIBE_STRUCT(SCMD100, (), (a_state, b_userId, c_suid))

struct CCMD101 {
    // CCMD102 repeats the first seven of these fields under the letters e to k, so a_mobileSys is
    // e_mobileSys there. It has no counterpart for the last two.
    Text a_mobileSys = "";
    Text b_ver = "";
    Text c_deviceName = "";
    Text d_deviceType = "";
    Text e_screen = "";
    Text f_operator = "";
    Text g_netModel = "";
    Int8 h_bindPhone;
    Text i_deviceId = "";
};
BOOST_DESCRIBE_STRUCT(CCMD101, (),
                      (a_mobileSys, b_ver, c_deviceName, d_deviceType, e_screen, f_operator, g_netModel, h_bindPhone,
                       i_deviceId))

struct SCMD101 {
    Text a_userName;
    Int8 b_sex;
    Int16 c_level;
    unsigned d_currExp{};
    unsigned e_totalExp{};
    Int16 f_headIcon;
    Int16 g_creatCfg;
    Int8 h_isBattle;
};
BOOST_DESCRIBE_STRUCT(SCMD101, (),
                      (a_userName, b_sex, c_level, d_currExp, e_totalExp, f_headIcon, g_creatCfg, h_isBattle))

struct CCMD102 {
    Int16 a_serverId;
    Text b_userName;
    Int8 c_sex;
    Text d_invite;
    Text e_mobileSys = "";
    Text f_ver = "";
    Text g_deviceName = "";
    Text h_deviceType = "";
    Text i_screen = "";
    Text j_operator = "";
    Text k_netModel = "";
    Int16 l_platformID;
    Int16 m_role_cfg;
};
BOOST_DESCRIBE_STRUCT(CCMD102, (),
                      (a_serverId, b_userName, c_sex, d_invite, e_mobileSys, f_ver, g_deviceName, h_deviceType,
                       i_screen, j_operator, k_netModel, l_platformID, m_role_cfg))

struct SCMD102 {
    // A static member that the description below leaves out, so it takes no place on the wire.
    static constexpr int created = 0; // any other state is a refusal

    Int8 a_state;
    Int32 b_accountId;
};
BOOST_DESCRIBE_STRUCT(SCMD102, (), (a_state, b_accountId))

struct SCMD103 {
    // The same level and experience values, with the same types, as in SCMD101.
    Int16 a_level;
    unsigned b_currExp{};
    unsigned c_totalExp{};
};
BOOST_DESCRIBE_STRUCT(SCMD103, (), (a_level, b_currExp, c_totalExp))

struct SCMD105 {
    // Unsigned, so subtracting a later moment from it wraps round to a large number instead of
    // going below 0.
    unsigned a_time{};
};
BOOST_DESCRIBE_STRUCT(SCMD105, (), (a_time))

struct SCMD110 {
    Int8 a_isPlayBattle;
};
BOOST_DESCRIBE_STRUCT(SCMD110, (), (a_isPlayBattle))

struct SCMD112 {
    Int32 a_platformId;
    // Held as plain text: the record does not parse it, so a reader has to.
    Text b_result; // JSON
};
BOOST_DESCRIBE_STRUCT(SCMD112, (), (a_platformId, b_result))

struct CCMD113 {
    Text refresh_token = "";
};
BOOST_DESCRIBE_STRUCT(CCMD113, (), (refresh_token))
