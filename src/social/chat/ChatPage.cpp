/*
 * Lays out a chat page, swaps its lines and sends what was typed, from the button and the input
 * field alike. A press with nothing typed sends a random line instead, and `filter` decides
 * whether either reaches `say`.
 */
#include "social/chat/ChatPage.h"

#include "core/tables/LanguageConfig.h"
#include "social/chat/ChatRandomWordMgr.h"
#include "social/chat/chatRules.h"
#include "social/gm/ClientGM.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int sendText = 723;
constexpr int longestLine = 60;
constexpr Millis impatience = 1000;

} // namespace

void ChatPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass("chat/chat_item1.ui", {this, [this] { setUiRPath("chat/chat_main.ui"); }});
}

void ChatPage::onInitView() {
    list = make<ChatList>();
    replaceElement(list, q("lines"));
    input = HintedInput::over(*t("_N_label_type"), LanguageConfig::Get(hintText));
    input->name = "chatInput";
    input->maxChars = longestLine;
    input->entered.add({this, &ChatPage::send});
    setText("_N_cusbtn_enter", LanguageConfig::Get(sendText));
    bindTouchEvent("_N_cusbtn_enter", {this, &ChatPage::send});
    hide("nothing");
}

// Whoever reads further up stays there.
void ChatPage::showLines(std::vector<ChatVo> oldestFirst) {
    // Read before the lines are swapped, since new ones would move the end away. A list not yet
    // visible goes to the end as well.
    const bool goesToTheEnd = !list->visible() || list->IsAtBottom();
    // Each handler holds its own copy of the line, since `oldestFirst` is moved away below.
    for (ChatVo& line : oldestFirst)
        if (ChatVo::isInvitation(line.type))
            line.confirmFunc = {nullptr, [invitation = line] { chatRules::join(invitation); }};
    setShown("nothing", oldestFirst.empty());
    list->showOldestFirst(std::move(oldestFirst));
    if (goesToTheEnd)
        list->MoveToBottom();
    list->setVisible(true);
}

void ChatPage::send() {
    std::string text = input->typed();
    // An empty press within 1000 ms of a typed line is dropped, so a double press does not add a
    // random line. Random lines do not start the timer.
    if (text.empty() && justSpoken.running())
        return;
    if (!text.empty())
        justSpoken.start(impatience, {});
    else
        text = ChatRandomWordMgr::getInstance().getRandomSendWord();
    if (ClientGM::filter(text)) {
        input->setText({});
        list->MoveToBottom(); // where his line will stand
        say(text);
    }
    afterSendButton();
}
