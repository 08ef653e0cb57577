/*
 * Builds a window of cheat buttons from a table of text runs. The close button is added at once,
 * the grid only when the buttons' layout has loaded; addGrid then fills each slot through makeSlot
 * and hands the finished grid to a scroller.
 */
#include "social/gm/GmView.h"

#include "core/color/Color.h"
#include "core/config/ConfigManager.h"
#include "core/display/PopKey.h"
#include "core/files/FileLoader.h"
#include "core/tables/LanguageConfig.h"
#include "social/gm/GmItem.h"
#include "ui/scroll/ScrollPanelHelp.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/ButtonEx.h"

namespace {

constexpr Rect viewport{0, 0, 720, 470};
constexpr int slotCount = 49;
constexpr GridArgs slots{.row = 8, .col = 5, .rowSide = 50, .colSide = 112, .rowGap = 10, .colGap = 13};
constexpr int closeFormText = 634, closeTextSize = 16;

struct LabelRun {
    int firstSlot, firstText, lastText;
};
// Consecutive texts go into consecutive slots: 635 to 658 fill slots 0 to 23, 659 to 670 slots 25
// to 36, 671 slot 40, and 672 to 675 slots 45 to 48. Each run begins at a multiple of 5, the first
// column of a row.
constexpr LabelRun labelRuns[] = {{0, 635, 658}, {25, 659, 670}, {40, 671, 671}, {45, 672, 675}};

// An empty slot gets something unseen, for the scroller measures the grid by counting.
Ref<Sprite> makeSlot(int slot) {
    // Slot 26 gives 635 + 26 - 0 = 661 in the first run, past its 658, and 659 + 26 - 25 = 660 in
    // the second, which fits.
    for (const LabelRun& run : labelRuns)
        if (const int text = run.firstText + slot - run.firstSlot; text >= run.firstText && text <= run.lastText) {
            const auto button = make<GmItem>(LanguageConfig::Get(text));
            button->name = "gm" + std::to_string(text);
            return button;
        }
    return make<Sprite>();
}

} // namespace

void GmView::init() {
    PopWindow::init();
    setUp({.key = PopKey::GM, .layout = "gm/gm.ui", .parents = {}, .veil = Veil::none});
}

void GmView::onInitView() {
    addCloseButton();
    const std::string buttonLayout = ConfigManager::UI_FILE_PATH + std::string(GmItem::layoutPath);
    FileLoader::getInstance().load(buttonLayout, {this, &GmView::addGrid});
}

void GmView::addGrid() {
    const Ref<Sprite> grid = container("_N_empty_grid");
    for (int slot = 0; slot < slotCount; ++slot) {
        const Ref<Sprite> cell = makeSlot(slot);
        // The remainder is the column and the quotient the row: slot 26 is in column 1 of row 5,
        // so x is 1 * (112 + 13) = 125 and y is 5 * (50 + 10) = 300.
        cell->setPosition(slot % slots.col * (slots.colSide + slots.colGap),
                          slot / slots.col * (slots.rowSide + slots.rowGap));
        grid->addChild(cell);
    }
    // Made only when the grid holds all its cells, since it counts them.
    scroller = make<ScrollPanelHelp>(grid, viewport, Point{});
    scroller->setGridArgs(slots);
    scroller->start();
    scroller->updateViewArg();
}

void GmView::addCloseButton() {
    const Ref<Texture> skin = TextureManager::getInstance().requireUiTexture("Button_upSkin1");
    const auto button = container("_N_empty_close")->add<ButtonEx>(skin, LanguageConfig::Get(closeFormText));
    // Must be set before bindTouchEvent below, which is given this name.
    button->name = "_btnClose";
    button->setFontName(gameFontName);
    button->setFontSize(closeTextSize);
    button->setFontColor(Color::COLOR_WHITE);
    bindTouchEvent("_btnClose", {this, &GmView::close});
}
