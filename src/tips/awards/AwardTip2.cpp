/*
 * Fills one layout in two ways, chosen by `isRequest`: marked-up strings with an OK button, or
 * ready pieces with accept and reject. Messages and offers use separate instances, so neither
 * replaces the other's texts. After the texts are set, each line is centred and the parts below
 * are stacked by height. An answer goes to one handler shared by both instances.
 */
#include "tips/awards/AwardTip2.h"

#include "core/color/ColorTxt.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "tips/News.h"
#include "ui/view/centring.h"

namespace {

constexpr int awardOkWord = 723;
constexpr double widestLine = 520, tallestLine = 640;
constexpr double lineGap = 24, boardBelowButtons = 84; // from their top

Handler<int, std::uint32_t>& helpAnswer() {
    static auto& handler = forever(new Handler<int, std::uint32_t>);
    return handler;
}

void centre(ColorTxt& line) {
    line.setScale(1);
    const double scale = std::min({1.0, widestLine / line._width, tallestLine / line.height()});
    line.setScale(scale);
    line.setX((StageProxy::UI_WIDTH - line._width * scale) / 2);
}

} // namespace

AwardTip2& AwardTip2::getInstance() {
    static auto& instance = forever(new Ref<AwardTip2>(make<AwardTip2>()));
    return *instance;
}

AwardTip2& AwardTip2::offers() {
    static auto& instance = forever(new Ref<AwardTip2>(make<AwardTip2>()));
    return *instance;
}

void AwardTip2::setHelpAnswer(Handler<int, std::uint32_t> toAcceptOrRejectHelp) {
    helpAnswer() = std::move(toAcceptOrRejectHelp);
}

void AwardTip2::init() {
    PopWindow::init();
    setUp({.layout = "welfare/welfare_award_tips2.ui",
           .layer = PopLayer::top,
           .closeButton = "_btn",
           .closeText = awardOkWord});
}

void AwardTip2::onInitView() {
    firstLine = make<ColorTxt>(&*t("_txt1"));
    secondLine = make<ColorTxt>(&*t("_txt2"));
    bindTouchEvent("_btn_2", {this, [this] { answer(1); }});
    bindTouchEvent("_btn_3", {this, [this] { answer(0); }});
}

void AwardTip2::showTip(std::string_view str1, std::string_view str2) {
    firstText = str1;
    secondText = str2;
    isRequest = false;
    open();
}

void AwardTip2::showOffer(std::vector<TextSegment> first, std::vector<TextSegment> second, std::uint32_t accountId) {
    // The closure keeps the offer's own copy of everything. The members change only when News runs
    // it, so an offer that is still waiting can't alter the lines or the `asker` of the one on
    // show.
    const auto ask = [this, first = std::move(first), second = std::move(second), accountId] {
        firstPieces = first;
        secondPieces = second;
        isRequest = true;
        asker = accountId;
        open();
    };
    News::getInstance().tell({this, ask}, this);
}

void AwardTip2::fill() {
    setShown("_btn", !isRequest);
    setShown("_btn_2", isRequest);
    setShown("_btn_3", isRequest);
    firstLine->setTxt(isRequest ? "" : firstText); // also takes back the style of the last markup
    secondLine->setTxt(isRequest ? "" : secondText);
    if (isRequest) {
        // Goes in as pieces, past the markup reader, so a name that looks like markup stays plain
        // text.
        firstLine->setTxtArr(firstPieces);
        secondLine->setTxtArr(secondPieces);
    }
    centre(*firstLine);
    centre(*secondLine);
    stack();
}

// A gift code may bring a long list, and a name may take two lines.
void AwardTip2::stack() {
    // Works downwards, each place resting on the one above. With the first line at 100 and 30
    // high, the second starts at 154; if that is 60 high, the buttons sit at 238 and the board
    // becomes 322 high.
    secondLine->setY(firstLine->y() + firstLine->height() + lineGap);
    const double buttonsTop = secondLine->y() + secondLine->height() + lineGap;
    for (const char* button : {"_btn", "_btn_2", "_btn_3"})
        q(button)->setY(buttonsTop);
    q("board")->setHeight(buttonsTop + boardBelowButtons);
    // Comes last because it centres by the board's new height.
    skin()->setY(centredIn(StageProxy::UI_HEIGHT, q("board")->height()));
}

void AwardTip2::answer(int accepted) {
    // `asker` is 0 until an offer has been shown, and then there is nobody to answer.
    if (asker == 0)
        return;
    close();
    helpAnswer()(accepted, asker);
}
