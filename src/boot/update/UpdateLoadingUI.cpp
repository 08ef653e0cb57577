/*
 * Builds the screen on a page of fixed logical size, scaled evenly and centred on the native
 * stage, so the places below are logical units. Pictures arrive through handlers and then fit
 * themselves to their places, while the text fields exist as soon as init has run. The show
 * methods just change these fields and the visible part of the bar, so they need init but no
 * picture.
 */
#include "boot/update/UpdateLoadingUI.h"

#include "boot/loader/buildSettings.h"
#include "boot/loader/startFiles.h"
#include "engine/app/Engine.h"
#include "engine/base/numbers.h"
#include "engine/display/Image.h"
#include "engine/texture/Picture.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr std::uint32_t white = 0xFFFFFF, cream = 0xFFF0CF, gold = 0xFFD569, pine = 0x1E3A36;

constexpr Rect pagePlace{0, 0, Engine::logicalWidth, Engine::logicalHeight};
constexpr Rect logoPlace{14, 232, 612, 304}, boardPlace{56, 560, 528, 308}, barPlace{86, 660, 468, 22};

// A fraction such as 0.29 lies a hair below its hundredths.
int wholePercent(double fraction) {
    // 0.29 * 100 gives 28.999999999999996, which would be cut to 28; the small addition makes it
    // 29. It is too small to lift a real remainder: 0.999 still shows 99.
    return toInt32(fraction * 100 + 1e-9);
}

} // namespace

void UpdateLoadingUI::init() {
    // The page is upright, so the shorter side is taken as its width, whichever way round the
    // stage reports its sides.
    const double shorter = std::min(screen.width, screen.height), longer = std::max(screen.width, screen.height);
    // The smaller ratio keeps the whole page visible. Were the page 640 by 960, a stage of 750 by
    // 1334 would give 750 / 640 = 1.171875, a page height of 1125 and a free strip of 104.5 above
    // and below.
    const double scale = std::min(shorter / pagePlace.width, longer / pagePlace.height);
    page = add<Sprite>();
    page->name = "page";
    page->setScale(scale);
    page->setPosition((shorter - pagePlace.width * scale) / 2, (longer - pagePlace.height * scale) / 2);
    addWidgets();
    if (page->y() > 0)
        addBands(page->y());
}

void UpdateLoadingUI::addBands(double height) {
    for (const bool below : {false, true}) {
        const Ref<Sprite> band = add<Sprite>();
        band->name = below ? "lowerBand" : "upperBand";
        addPicture(*band, "Assets/startGame/gamehead.jpg", {0, 0, screen.width, height});
        // The lower band starts at the bottom edge and is flipped, so it grows upwards as a mirror
        // image. On a stage 1334 high, a band of 104.5 covers 1229.5 to 1334.
        band->setY(below ? screen.height : 0);
        band->setScaleY(below ? -1 : 1);
    }
}

void UpdateLoadingUI::addWidgets() {
    // Added first, so it lies under the pictures and gives the words a dark ground while those are
    // not there.
    page->add<Quad>(pagePlace.width, pagePlace.height, pine);
    addPicture(*page, "Assets/startGame/update_bg.jpg", pagePlace);
    addPicture(*page, "Assets/startGame/logo.png", logoPlace);
    addPicture(*page, "Assets/startGame/update_board.png", boardPlace);

    bar = page->add<Sprite>();
    bar->name = "_Bar";
    bar->setPosition(barPlace.x, barPlace.y);
    addPicture(*bar, "Assets/startGame/update_bar.png", {0, 0, barPlace.width, barPlace.height});
    // Without this the bar would look full until the first progress is shown.
    reveal(0);

    title = addText("_txt_pt", {84, 580, 360, 42}, {.size = 30, .color = gold, .bold = true, .hAlign = HAlign::left});
    percentage =
        addText("_txt_p", {444, 580, 112, 42}, {.size = 30, .color = white, .bold = true, .hAlign = HAlign::right});
    description = addText("_txt_dt", {84, 620, 472, 30}, {.size = 20, .color = white, .hAlign = HAlign::left});
    bottomLine = addText("_txt_ud", {84, 690, 350, 28}, {.size = 18, .color = cream, .hAlign = HAlign::left});
    fileCount = addText("_txt_pn", {434, 690, 122, 28}, {.size = 18, .color = cream, .hAlign = HAlign::right});
    quote = addText("_txt_dc", {100, 734, 440, 68}, {.size = 22, .color = white});
    speaker = addText("_txt_dn", {100, 802, 440, 28}, {.size = 20, .color = gold, .hAlign = HAlign::right});
    addText("version", {12, 8, 200, 26}, {.fontName = "Vendara", .size = 16, .color = white, .hAlign = HAlign::left})
        ->setText("V" + std::string(buildSettings::appVersion));
}

// The image joins its parent at once and gets its texture later, so the drawing order follows the
// calls and not the arrival of the files.
void UpdateLoadingUI::addPicture(Sprite& parent, const char* path, const Rect& place) {
    const Ref<Image> image = parent.add<Image>();
    // Everything is captured by value for a later call, but the path is just a pointer, so it has
    // to be a literal or live as long.
    const auto show = [image, path, place](const SharedBytes& file) {
        const std::optional<Picture> picture = Picture::decode(*file);
        if (!picture)
            throw std::runtime_error(std::string(path) + " is no picture");
        image->setTexture(Texture::fromPicture(*picture));
        // The image first takes the size of its texture and is then stretched to its place,
        // whatever its own proportions.
        image->readjustSize();
        image->setPosition(place.x, place.y);
        image->setSize(place.width, place.height);
    };
    readStartFile(path, {this, show});
}

Ref<TextField> UpdateLoadingUI::addText(std::string_view fieldName, const Rect& place, TextFormat format) {
    // Translations differ in length, so a text too long for its box is shrunk to fit.
    format.autoScale = true;
    const Ref<TextField> field = page->add<TextField>(place.width, place.height, "", std::move(format));
    field->name = fieldName;
    field->setPosition(place.x, place.y);
    return field;
}

// Clears the figures of the phase before. The quote and its speaker stay, as they do not belong to
// a phase.
void UpdateLoadingUI::showPhase(std::string_view phaseTitle, std::string_view phaseDescription) {
    title->setText(phaseTitle);
    description->setText(phaseDescription);
    for (const Ref<TextField>& field : {percentage, fileCount, bottomLine})
        field->setText("");
    reveal(0);
}

void UpdateLoadingUI::showProgress(double fraction, std::string_view files) {
    percentage->setText(std::to_string(wholePercent(fraction)) + "%");
    // A caller without a count passes nothing, which empties the field.
    fileCount->setText(files);
    reveal(fraction);
}

void UpdateLoadingUI::showQuote(std::string_view words, std::string_view speakerName) {
    quote->setText(words);
    speaker->setText("--" + std::string(speakerName));
}

// Cuts the bar's picture instead of squeezing it: a fraction of 0.25 shows 117 of its 468 units.
// Values outside 0 to 1 are held at the ends.
void UpdateLoadingUI::reveal(double fraction) {
    bar->setClipRect(Rect{0, 0, barPlace.width * std::clamp(fraction, 0.0, 1.0), barPlace.height});
}
