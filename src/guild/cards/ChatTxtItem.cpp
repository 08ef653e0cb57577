/*
 * Draws one chat line in the layout for its kind: speech and invitations share one, while calls
 * for help and applications have their own. The first `setData` sets the layout, and `onInitView`
 * binds the buttons and draws; later calls find the skin there and only draw.
 */
#include "guild/cards/ChatTxtItem.h"

#include "core/assets/heroPictures.h"
#include "engine/base/fraction.h"

namespace {

constexpr double fullBar = 160;
constexpr double smallestBodySize = 14;

// A label that shrinks by itself breaks no word, so it would make one long word tiny: that is the last resort.
void showBody(TextField& label, const std::string& text, double fullSize) {
    // The label's own scaling must be off while the sizes are tried. From 18 the text is measured
    // at 18, 17 and so on down to 14, and scaling returns only if it is still too high then.
    label.setAutoScale(false);
    label.setFontSize(fullSize);
    label.setText(text);
    const auto overflows = [&label] { return label.textHeight() > label.height(); };
    while (overflows() && label.fontSize() > smallestBodySize)
        label.setFontSize(label.fontSize() - 1);
    label.setAutoScale(overflows());
}

} // namespace

void ChatTxtItem::setData(const ChatVo& shown) {
    line = shown;
    name = "line" + std::to_string(line.accountId);
    if (skin())
        return draw();
    const bool hasOwnLayout = line.type == ChatVo::TYPE_CALLHELP || line.type == ChatVo::TYPE_APPLY;
    setUiRPath("chat/chat_item" + std::to_string(hasOwnLayout ? line.type : ChatVo::TYPE_NORMAL) + ".ui");
}

void ChatTxtItem::onInitView() {
    // Read before the first draw, because `showBody` may leave the label with a smaller font and
    // the next line must start from the full size.
    if (line.type != ChatVo::TYPE_APPLY)
        bodySize = t("_L_label_content")->fontSize();
    // The handlers look at `line` when touched, so a cell that is given another line confirms the
    // one it shows.
    const TouchHandler confirm{this, [this] { line.confirmFunc(); }};
    if (line.type == ChatVo::TYPE_APPLY) {
        bindTouchEvent("_L_btn_accept", confirm);
        bindTouchEvent("_L_btn_refuse", {this, [this] { line.cancelFunc(); }});
    } else if (line.type == ChatVo::TYPE_CALLHELP) {
        bindTouchEvent("_L_btn_help", confirm);
    } else {
        bindTouchEvent("_N_btn_join", confirm);
    }
    draw();
}

void ChatTxtItem::draw() {
    bitmap("_L_bitmapex_head")->load(heroPictures::headOfAnother(line.iconId));
    setText("_L_label_time", line.timeStr());
    if (line.type == ChatVo::TYPE_APPLY)
        return drawApplication();
    setText("_L_label_playername", line.title);
    showBody(*t("_L_label_content"), line.text, bodySize);
    if (line.type == ChatVo::TYPE_CALLHELP)
        drawCallForHelp();
    else
        drawSpeech();
}

void ChatTxtItem::drawSpeech() {
    const bool invites = ChatVo::isInvitation(line.type);
    c("_row")->setStyle(invites ? "RowGold" : "Row");
    setShown("_N_btn_join", invites);
}

void ChatTxtItem::drawCallForHelp() {
    setText("_L_label_costnum", line.progressTxt);
    // A progress of 0.25 makes the bar 40 wide. At 0 it is hidden.
    q("_L_canvas_green")->setWidth(fullBar * fraction(line.progressNum, 1));
    setShown("_L_canvas_green", line.progressNum > 0);
    // A call without a `confirmFunc` shows no button, so the handler is not called empty.
    setShown("_L_btn_help", static_cast<bool>(line.confirmFunc));
}

void ChatTxtItem::drawApplication() {
    setText("_L_label_name", line.text);
    setText("_L_label_level", "Lv." + std::to_string(line.lev));
}
