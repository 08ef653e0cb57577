// What the server may say in place of an answer: an error, or the name of an item that is short.
#pragma once

#include "net/Patience.h"

inline bool isNotice(int cmd) {
    constexpr int shortageCommand = 9003;
    return cmd == Patience::noticeCommand || cmd == shortageCommand;
}
