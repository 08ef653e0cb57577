// The account and role of the current login, written by the features that learn of them, and the account that is
// remembered from one run to the next. The password is kept in the credential store, never in the account file.
#pragma once

#include "core/fields/Text.h"

#include <cstdint>

struct AccountInfo {
    static void save(); // throws when it cannot write

    // Fills what is still unset or 0 from the remembered account, once until the next `clear`.
    // A damaged account file counts as absent; the stored password is read without it too.
    static void readSDCard();

    static void clear(); // forgets the remembered account

    static Text userName, nickName, passWord, phone, signStr, mac, suid, bindAccount;
    static int id, sex, profession, serverId, timestamp, bindphone, isBindAccount;
    static int level, headIcon, unReadMail;
    static int creat_cfg; // the main hero's template
    static std::uint32_t currExp, totalExp;
    static int money, crystal, diamond; // mirrored by the currency model
    static int isLogout;                // 1 until a stage run starts
    static bool switchAndLogin;
};
