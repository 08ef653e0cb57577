// The message box of the page on show. It goes with the page, whatever takes that away, and nobody has answered it
// then. A box that is not modal needs this: the player can leave the page beside it.
#pragma once

#include "ui/modal/Alert.h"

Ref<Alert> showWithPage(std::string_view text, const Alert::Options& options);
