/*
 * Shows message boxes on the tips layer and keeps the open ones in a shared list, along with a
 * single mask and the usual button labels. show fills and sizes a box, then adds it to the list. A
 * button, a tap on the mask or a dismissal closes it: the answer goes out as a CLOSE event where
 * there is one to give, and destroy then takes the box from the list and hands the mask to the
 * newest modal box left. The closed flag lets a box be answered only once.
 */
#include "ui/modal/Alert.h"

#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "engine/display/Stage.h"
#include "engine/display/TouchEvent.h"
#include "engine/loop/EventLoop.h"
#include "engine/text/TextField.h"
#include "ui/style/TextureManager.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/centring.h"
#include "ui/view/veil.h"
#include "ui/widgets/Scale9Button.h"
#include "ui/widgets/Scale9Image.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace {

constexpr Rect backgroundGrid{49, 44, 40, 40}, buttonGrid{29, 29, 1, 1};
constexpr Point textPlace{22, 10};
constexpr int textMargins = 40, textSize = 28, readableTextSize = 22, smallestTextSize = 8;
constexpr int textPadding = 28; // the text's area reaches under the buttons, so its lines must not fill it
constexpr int buttonWidth = 150, buttonHeight = 57, labelSize = 30, bottomMargin = 30;
constexpr int buttonGap = 20, gapWhenCentring = 3;
constexpr double pressedScale = 0.9;
constexpr std::uint32_t white = 0xFFFFFF;

struct ButtonKind {
    int flag;
    std::string_view name;
    int labelText;
    std::string AlertPara::*ownLabel;
};

// Buttons stand from left to right in this order. A label in the box's own AlertPara goes before
// the usual one.
constexpr ButtonKind buttonKinds[] = {
    {Alert::OK, "OK", 1168, &AlertPara::OKLabel},
    {Alert::YES, "YES", 1166, &AlertPara::YesLabel},
    {Alert::NO, "NO", 1167, &AlertPara::NoLabel},
    {Alert::CANCEL, "CANCEL", 1169, &AlertPara::CancelLabel},
};

struct Shared {
    std::vector<Ref<Alert>> open;
    Ref<Image> mask;
    std::map<int, std::string> labels; // by flag
};

Shared& allBoxes() {
    static auto& instance = forever(new Shared);
    return instance;
}

std::string& usualLabel(int flag) {
    std::map<int, std::string>& labels = allBoxes().labels;
    // The language table is read at the first request. The setters write through the returned
    // reference, so the other labels are filled in before one of them is replaced.
    if (labels.empty())
        for (const ButtonKind& kind : buttonKinds)
            labels.emplace(kind.flag, LanguageConfig::Get(kind.labelText));
    return labels.at(flag);
}

int flagNamed(std::string_view name) {
    const auto* kind = std::ranges::find(buttonKinds, name, &ButtonKind::name);
    // The empty name that dismiss passes on belongs to no button and gives -1, so listeners can
    // tell it from a real answer.
    return kind == std::end(buttonKinds) ? -1 : kind->flag;
}

Ref<Scale9Button> makeButton(std::string_view name, std::string_view label) {
    const auto button = make<Scale9Button>(TextureManager::getInstance().cutUiTexture("Button_upSkin1", buttonGrid));
    button->name = name;
    button->scaleWhenDown = pressedScale;
    button->setSize(buttonWidth, buttonHeight);
    button->setFontName(gameFontName);
    button->setFontBold(true);
    button->setFontColor(white);
    button->setFontSize(labelSize);
    button->setText(label);
    return button;
}

void shrinkToFit(TextField& message) {
    // Starts again from the full size, so the text can grow back when the box gets larger. At the
    // smallest size it stops, even if the text is still too high.
    message.setFontSize(textSize);
    while (message.textHeight() > message.box().height - textPadding && message.fontSize() > smallestTextSize)
        message.setFontSize(message.fontSize() - 1);
}

} // namespace

Ref<Alert> Alert::show(std::string_view text) {
    return show(text, Options{});
}

Ref<Alert> Alert::show(std::string_view text, const Options& options) {
    const auto box = make<Alert>();
    // Must precede setButtonFlags, which takes the buttons' own labels from it.
    box->para = options.para;
    box->modal = options.modal;
    box->setText(text);
    box->setButtonFlags(options.flags);
    // Must precede heightForText, which wraps the text to this width.
    box->setWidth(options.width);
    const Stage& stage = StageProxy::GStage();
    // The text may raise the height as far as the stage allows: with 200 asked for and a stage of
    // 480, a text that needs 350 gives 350, one that needs 600 gives 480.
    box->setHeight(std::max(options.height, std::min(box->heightForText(), toInt32(stage.stageHeight()))));
    box->setPosition(centredIn(stage.stageWidth(), box->width()), centredIn(stage.stageHeight(), box->height()));

    // The handlers are copied, since the options may be gone when the box closes. closeHandler
    // hears every answer, and agreed follows it for OK and YES alone.
    const auto onClose = [agreed = options.agreed, closeHandler = options.closeHandler](Event& event) {
        const auto& answer = event.data.get<CloseEvent>();
        closeHandler(answer);
        if (answer.detail == OK || answer.detail == YES)
            agreed();
    };
    box->addEventListener(CloseEvent::CLOSE, {nullptr, onClose});
    LayerMgr::getInstance().TipsLayer->addChild(box);
    allBoxes().open.push_back(box);
    placeMask();
    return box;
}

const std::vector<Ref<Alert>>& Alert::openAlerts() {
    return allBoxes().open;
}

void Alert::init() {
    Sprite::init();
    background = add<Scale9Image>(TextureManager::getInstance().cutUiTexture("CanvasSkin79", backgroundGrid));
    addEventListener(overlays::DISMISSED, {this, &Alert::dismiss});
}

void Alert::removeAlert(std::string_view buttonName) {
    // A second press, or a handler that closes the box again, ends here.
    if (std::exchange(closed, true))
        return;
    // destroy drops the shared list's reference and the parent's, so the box must be held until it
    // returns. The event goes first because destroy clears para and the CLOSE listeners.
    const Ref<Alert> self = share(this);
    EventLoop::getInstance().runEvent([&] {
        dispatchEventWith(CloseEvent::CLOSE, CloseEvent{flagNamed(buttonName), para});
    });
    destroy();
}

void Alert::decline() {
    // Counts as NO when the box has that button, else as CANCEL. A box with neither stays open and
    // needs its own button pressed.
    if (flags & (NO | CANCEL))
        removeAlert(flags & NO ? "NO" : "CANCEL");
}

void Alert::dismiss() {
    // Listeners are told, with -1, only if the box could be refused; otherwise it goes without a
    // CLOSE event.
    if (flags & (NO | CANCEL))
        removeAlert({});
    else if (!std::exchange(closed, true))
        destroy();
}

void Alert::destroy() {
    std::erase(allBoxes().open, share(this));
    // The box is off the list by now, so the mask moves to another box or leaves the display
    // before this one is removed.
    placeMask();
    removeFromParent();
    para = {};
    setText({});
    setButtonFlags(0);
    removeEventListeners(CloseEvent::CLOSE);
}

std::string Alert::text() const {
    return message ? message->text() : std::string();
}

void Alert::setText(std::string_view value) {
    if (value.empty())
        return removeChild(std::exchange(message, nullptr), true);
    if (!message) {
        message = add<TextField>(0, 0, "", gameFontName, textSize, white);
        message->setPosition(textPlace.x, textPlace.y);
    }
    message->setText(value);
    layOut();
}

void Alert::setButtonFlags(int value) {
    flags = value;
    for (const Ref<Scale9Button>& button : std::exchange(buttons, {}))
        button->removeFromParent(true);
    for (const ButtonKind& kind : buttonKinds) {
        if (!(flags & kind.flag))
            continue;
        const std::string& ownLabel = para.*kind.ownLabel;
        buttons.push_back(makeButton(kind.name, ownLabel.empty() ? usualLabel(kind.flag) : ownLabel));
        // kind may be captured by reference because the table it belongs to lasts as long as the
        // program.
        buttons.back()->addEventListener(Scale9Button::TRIGGERED, {this, [this, &kind] { removeAlert(kind.name); }});
        addChild(buttons.back());
    }
    layOut();
}

void Alert::setWidth(double value) {
    boxWidth = toInt32(value);
    layOut();
}

void Alert::setHeight(double value) {
    boxHeight = toInt32(value);
    layOut();
}

void Alert::layOut() {
    // show sets text and buttons before the size, so the first calls end here and setHeight does
    // the first real layout.
    if (boxWidth <= 0 || boxHeight <= 0)
        return;
    // A box 400 high has its buttons at 313, and the text must fit into 313 - 28 = 285.
    const double buttonsTop = boxHeight - buttonHeight - bottomMargin;
    background->setSize(boxWidth, boxHeight);
    if (message) {
        message->setSize(boxWidth - textMargins, buttonsTop);
        shrinkToFit(*message);
    }
    const int count = static_cast<int>(buttons.size());
    double left = centredIn(boxWidth, count * buttonWidth + (count - 1) * gapWhenCentring);
    for (const Ref<Scale9Button>& button : buttons) {
        button->setPosition(left, buttonsTop);
        left += buttonWidth + buttonGap;
    }
}

int Alert::heightForText() const {
    // Measured at 22, not at the full 28. A text 200 high gives a box of 200 + 28 + 57 + 30 = 315,
    // in which shrinkToFit allows just those 200 again, so it need not go below 22 unless the
    // stage limits the height.
    const auto readable = make<TextField>(boxWidth - textMargins, 0, text(), gameFontName, readableTextSize);
    return toInt32(std::ceil(readable->textHeight())) + textPadding + buttonHeight + bottomMargin;
}

// There is one mask, and it lies under the newest modal box.
void Alert::placeMask() {
    auto& [open, mask, labels] = allBoxes();
    const auto newest = std::find_if(open.rbegin(), open.rend(), [](const Ref<Alert>& box) { return box->modal; });
    if (newest == open.rend()) {
        if (mask)
            mask->removeFromParent();
        return;
    }
    if (!mask) {
        mask = makeVeil();
        mask->addTouchListener(&Alert::onMaskTouch);
    }
    Alert& box = **newest;
    // The mask is a child of the box, so it is moved back by the box's place: for a box at 140,
    // 200 it stands at -140, -200. At index 0 it lies under the box's own parts but over what is
    // behind the box.
    mask->setPosition(-box.x(), -box.y());
    box.addChildAt(mask, 0);
}

void Alert::onMaskTouch(TouchEvent& event) {
    if (!TouchEventCheck::isRelease(event))
        return;
    // Goes through a copy, since decline takes boxes out of the shared list. All open boxes are
    // asked, not only the one that holds the mask.
    for (const Ref<Alert>& box : std::vector(allBoxes().open))
        box->decline();
}

const std::string& Alert::yesLabel() {
    return usualLabel(YES);
}

const std::string& Alert::noLabel() {
    return usualLabel(NO);
}

const std::string& Alert::okLabel() {
    return usualLabel(OK);
}

const std::string& Alert::cancelLabel() {
    return usualLabel(CANCEL);
}

void Alert::setYesLabel(std::string_view value) {
    // Holds for boxes made from now on; buttons that are already built keep their text.
    usualLabel(YES) = value;
}

void Alert::setNoLabel(std::string_view value) {
    usualLabel(NO) = value;
}

void Alert::setOkLabel(std::string_view value) {
    usualLabel(OK) = value;
}

void Alert::setCancelLabel(std::string_view value) {
    usualLabel(CANCEL) = value;
}
