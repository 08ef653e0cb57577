/*
 * Puts a question in a modal `Alert` with two buttons and hands `agreed` on as the alert's own
 * handler. The variants differ in buttons, size and labels, and a refusal is reported to nobody.
 */
#include "tips/question.h"

#include "core/tables/LanguageConfig.h"
#include "ui/modal/Alert.h"

void ask(std::string_view question, const Handler<>& agreed) {
    Alert::show(question, {.flags = Alert::OK | Alert::CANCEL, .modal = true, .agreed = agreed});
}

void askYesOrNo(std::string_view question, const Handler<>& agreed) {
    Alert::show(question, {.flags = Alert::YES | Alert::NO, .modal = true, .agreed = agreed});
}

void askWide(std::string_view question, const Handler<>& agreed, const AlertPara& answers) {
    constexpr int width = 400, height = 250;
    Alert::show(question, {.flags = Alert::OK | Alert::CANCEL,
                           .modal = true,
                           .width = width,
                           .height = height,
                           .para = answers,
                           .agreed = agreed});
}

// Looks both labels up by number and goes through the overload above, so the two wide questions
// share its size.
void askWide(std::string_view question, int okText, int cancelText, const Handler<>& agreed) {
    askWide(question, agreed, {.OKLabel = LanguageConfig::Get(okText), .CancelLabel = LanguageConfig::Get(cancelText)});
}
