/*
 * Shows message boxes on the native stage, one at a time, in the order in which they were asked
 * for. The queue in `waiting` holds them, and its front is the one that is open. `show` opens a
 * box at once if it is alone; `answer` takes it off the queue, opens the next one and only then
 * calls the handler. While open, a box checks its place and size in each native frame and takes
 * all keys but the back key. The layout is reckoned in units and turned into whole pixels at the
 * end.
 */
#include "engine/app/NativeAlert.h"

#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/app/plates.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "engine/display/TouchEvent.h"
#include "engine/text/TextField.h"
#include "engine/text/TextInput.h"

#include <algorithm>
#include <cmath>
#include <deque>
#include <limits>

namespace {

constexpr std::uint32_t ink = 0x2A1811, cream = 0xFFF0CF, white = 0xFFFFFF;
constexpr std::uint32_t pineLight = 0x2F564F, pineDark = 0x1E3A36;
constexpr double veilAlpha = 0x88 / 255.0, shadowAlpha = 0.4;

struct ButtonPaint {
    std::uint32_t light, dark, lip, label;
};
// The first button is gold, the second is sea.
constexpr ButtonPaint gold{0xFFD569, 0xF5A02B, 0xB9651B, ink}, sea{0x55AC9E, 0x33877D, 0x1D554E, white};

// In units: as many pixels as let the smallest screen fit the real one.
constexpr double smallestScreen = 640;
constexpr double boardWidth = 540, tallestBoard = 600, padding = 36, gap = 20;
constexpr double titleHeight = 44, leastMessageHeight = 72, buttonWidth = 216, buttonHeight = 68;
constexpr double titleSize = 32, messageSize = 26, labelSize = 28;

std::deque<Ref<NativeAlert>>& waiting() {
    static auto& instance = forever(new std::deque<Ref<NativeAlert>>);
    return instance;
}

Rect inPixels(const Rect& rect, Point origin, double unit) {
    // Whole pixels keep the painted plates sharp, and `addPlate` loses nothing when it casts the
    // size to int. With a unit of 1.6875 a button 216 wide measures 364.5 and gets 365; sizes are
    // rounded up, so nothing is cut off.
    return {std::round(origin.x + rect.x * unit), std::round(origin.y + rect.y * unit), std::ceil(rect.width * unit),
            std::ceil(rect.height * unit)};
}

Ref<Image> addPlate(Sprite& parent, const Rect& place, double unit, std::initializer_list<PlateLayer> layers) {
    // The picture is painted at the size in pixels that it has on the screen, so the image needs
    // no scaling. `place` is in pixels already; `unit` is for the measures inside the layers.
    const Picture picture = paintPlate(static_cast<int>(place.width), static_cast<int>(place.height), unit, layers);
    Ref<Image> plate = parent.add<Image>(Texture::fromPicture(picture));
    plate->setPosition(place.x, place.y);
    return plate;
}

void addBoard(Sprite& parent, const Rect& place, double unit) {
    constexpr double shadow = 4;
    addPlate(parent, place, unit,
             {{0, 22, ink, ink, 0, shadowAlpha},
              {0, 22, ink, ink, shadow},
              {2, 20, cream, cream, shadow},
              {6, 16, ink, ink, shadow},
              {8, 14, pineLight, pineDark, shadow}});
}

Ref<Image> addButtonFace(Sprite& parent, const Rect& place, double unit, const ButtonPaint& paint) {
    constexpr double shadow = 3, lip = 5;
    return addPlate(parent, place, unit,
                    {{0, 16, ink, ink, 0, shadowAlpha},
                     {0, 16, ink, ink, shadow},
                     {2, 14, cream, cream, shadow},
                     {5, 11, paint.lip, paint.lip, shadow},
                     {5, 11, paint.light, paint.dark, shadow + lip}});
}

void addText(Sprite& parent, std::string_view text, const Rect& place, TextFormat format) {
    format.autoScale = true;
    parent.add<TextField>(place.width, place.height, text, std::move(format))->setPosition(place.x, place.y);
}

} // namespace

NativeAlert::NativeAlert(Content content, Handler<int> answered)
    : content_(std::move(content)), answered(std::move(answered)) {}

void NativeAlert::show(Content content, Handler<int> answered) {
    waiting().push_back(make<NativeAlert>(std::move(content), std::move(answered)));
    // With more than one in the queue another box is open, and `answer` will open this one in its
    // turn.
    if (waiting().size() == 1)
        current()->open();
}

Ref<NativeAlert> NativeAlert::current() {
    return waiting().empty() ? nullptr : waiting().front();
}

void NativeAlert::open() {
    Engine::getInstance().nativeStage().addFrameListener({this, &NativeAlert::keepInFront});
    // `onKey` consumes nearly every key, which ends the dispatch, so the order among the listeners
    // decides who else gets to hear it.
    Application::getInstance().keyDown.add({this, &NativeAlert::onKey}, std::numeric_limits<int>::max());
    keepInFront();
    // Otherwise a text field behind the box would go on taking what is typed.
    if (TextInput* input = TextInput::focused())
        input->clearFocus();
}

// Whoever fills or clears the native stage knows nothing of alerts.
void NativeAlert::keepInFront() {
    Stage& stage = Engine::getInstance().nativeStage();
    const Rect size{0, 0, stage.stageWidth(), stage.stageHeight()};
    // A box without a parent is new or was thrown off the stage, and is built afresh. The `||`
    // then skips the exchange, which is why `screen` is set again below.
    if (!parent() || std::exchange(screen, size) != size) {
        screen = size;
        build();
    }
    // Something added later lies in front, so the box is added again to become the last child.
    if (!parent() || stage.children().back().get() != this)
        stage.addChild(share(this));
    setVisible(true);
}

void NativeAlert::build() {
    // Building starts from nothing, since a new screen size changes each plate and its texture.
    removeChildren();
    buttons.clear();
    add<Quad>(screen.width, screen.height, 0x000000)->setAlpha(veilAlpha);

    // A screen of 1080 by 1920 gives 1080 / 640 = 1.6875. The limits keep the unit usable for a
    // tiny or a huge screen, and above zero for an empty one.
    const double unit = std::clamp(std::min(screen.width, screen.height) / smallestScreen, 0.1, 6.0);
    const double textWidth = boardWidth - 2 * padding;
    const double messageTop = content_.title.empty() ? padding : padding + titleHeight + gap / 2;
    const double belowMessage = gap + buttonHeight + padding;
    // Measured in units, like the rest of the layout, with a field that serves for nothing else.
    const double wantedHeight =
        make<TextField>(textWidth, 0, content_.message, TextFormat{.size = messageSize})->textHeight();
    // With a title the message starts at 36 + 44 + 10 = 90 and has 20 + 68 + 36 = 124 below it, so
    // it gets from 72 to 600 - 90 - 124 = 386. A longer text is left to the field's `autoScale`.
    const double messageHeight = std::clamp(wantedHeight, leastMessageHeight, tallestBoard - messageTop - belowMessage);
    const double boardHeight = messageTop + messageHeight + belowMessage;

    const Point origin{(screen.width - boardWidth * unit) / 2, (screen.height - boardHeight * unit) / 2};
    const auto at = [&](const Rect& rect) { return inPixels(rect, origin, unit); };
    addBoard(*this, at({0, 0, boardWidth, boardHeight}), unit);
    addText(*this, content_.title, at({padding, padding - gap / 2, textWidth, titleHeight}),
            {.size = titleSize * unit, .color = gold.light, .bold = true});
    addText(*this, content_.message, at({padding, messageTop, textWidth, messageHeight}),
            {.size = messageSize * unit, .color = white});

    // The last button has no gap after it, hence the added `gap`. One button starts at (540 - 236
    // + 20) / 2 = 162, two at (540 - 472 + 20) / 2 = 44.
    const double rowLeft = (boardWidth - numButtons() * (buttonWidth + gap) + gap) / 2;
    for (int index = 0; index < numButtons(); ++index)
        addButton(
            index,
            at({rowLeft + index * (buttonWidth + gap), messageTop + messageHeight + gap, buttonWidth, buttonHeight}),
            unit);
}

void NativeAlert::addButton(int index, const Rect& place, double unit) {
    constexpr std::uint32_t pressedShade = 0xC8C8C8;
    const ButtonPaint& paint = index == 0 ? gold : sea;
    Sprite& added = *buttons.emplace_back(add<Sprite>());
    added.useHandCursor = true;
    const Ref<Image> face = addButtonFace(added, place, unit, paint);
    const Rect labelBox = place.inflated(-10 * unit);
    addText(added, index == 0 ? content_.firstButton : content_.secondButton,
            {labelBox.x, labelBox.y - 4 * unit, labelBox.width, labelBox.height},
            {.size = labelSize * unit, .color = paint.label, .bold = true});

    // The listener keeps `place` by value, in pixels of the native stage. That stays right because
    // a new screen size builds new buttons.
    added.addTouchListener({this, [this, index, place, face](TouchEvent& event) {
                                const Touch* touch = event.touch();
                                // A finger that slides off the button lifts the shade, and one
                                // that slides back brings it on again. A lost touch never counts
                                // as a release.
                                const bool onButton = touch && !touch->lost && place.contains(touch->position);
                                const bool released = onButton && touch->phase == TouchPhase::ended;
                                face->setColor(onButton && !released ? pressedShade : white);
                                // Answering comes last, since it drops the handlers and may let go
                                // of the box.
                                if (released)
                                    answer(index);
                            }});
}

// The back key is the application's business, whatever is on the screen.
void NativeAlert::onKey(KeyEvent& event) {
    // Set before answering, so that the key which closes this box doesn't go on to another
    // listener.
    event.consumed = event.key != Key::back;
    if (event.key == Key::enter)
        answer(0);
}

void NativeAlert::answer(int index) {
    // Holds the box until the end of the method, as the queue may have the last other reference to
    // it. A box that isn't at the front is refused, so a second answer to the same one does
    // nothing.
    const Ref<NativeAlert> self = current();
    if (self.get() != this || index < 0 || index >= numButtons())
        return;
    // It leaves the queue first, so that `current` below finds the next box.
    waiting().pop_front();
    dropHandlers();
    removeFromParent();
    if (const Ref<NativeAlert> next = current())
        next->open();
    // Called when the queue is in order again: a handler that shows another box puts it behind
    // those waiting, or opens it at once if there are none.
    answered(index);
}
