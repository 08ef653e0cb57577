// The message box as a question, for a caller that only wants to hear a yes:
// `ask(LanguageConfig::Get(leaveQuestion), {this, &Guild::leave})`.
#pragma once

#include "engine/base/Handler.h"
#include "ui/modal/CloseEvent.h"

void ask(std::string_view question, const Handler<>& agreed); // with OK and Cancel
void askYesOrNo(std::string_view question, const Handler<>& agreed);

// A wide box, whose two buttons may say what they do.
void askWide(std::string_view question, const Handler<>& agreed, const AlertPara& answers = {});
void askWide(std::string_view question, int okText, int cancelText, const Handler<>& agreed);
