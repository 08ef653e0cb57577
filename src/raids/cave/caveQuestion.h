// The box in which the cave's screens ask before they spend something.
#pragma once

#include "ui/modal/Alert.h"

inline void askInTheCave(std::string_view question, const Handler<>& agreed) {
    Alert::show(question, {.flags = Alert::OK | Alert::CANCEL,
                           .modal = true,
                           .width = 400,
                           .height = 250,
                           .para = {.OKLabel = "确定", .CancelLabel = "取消"},
                           .agreed = agreed});
}
