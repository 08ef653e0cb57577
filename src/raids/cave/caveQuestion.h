// The box in which the cave's screens ask before they spend something.
#pragma once

#include "tips/question.h"

inline void askInTheCave(std::string_view question, const Handler<>& agreed) {
    askWide(question, agreed, {.OKLabel = "确定", .CancelLabel = "取消"});
}
