/*
 * Lets the captain pick one of two channels and type a call, then hands both to the derived
 * window's `invite`. `choose` keeps the stored channel and the two tick marks in step, so the
 * channel should be changed through it alone.
 */
#include "pvp/cards/InviteWindow.h"

#include "core/tables/LanguageConfig.h"
#include "pvp/cards/WordInput.h"

void InviteWindow::init() {
    PopWindow::init();
    setUp({.layout = layout, .veil = Veil::dark, .closeButton = "_N_btn_gb"});
}

void InviteWindow::onInitView() {
    constexpr std::size_t mostCharacters = 30;
    input = WordInput::over(*t("_N_label_2"), usualText, mostCharacters);
    bindTouchEvent("_N_canvas_bg_sj", {this, [this] { choose(worldChat); }});
    bindTouchEvent("_N_canvas_bg_gh", {this, [this] { choose(guildChat); }});
    bindTouchEvent("_N_btn_fs", {this, &InviteWindow::send});
    choose(worldChat);
}

void InviteWindow::choose(int wanted) {
    chosen = wanted;
    setShown("_N_canvas_gou_sj", chosen == worldChat);
    setShown("_N_canvas_gou_gh", chosen == guildChat);
}

void InviteWindow::send() {
    close();
    const std::string words = input->take();
    // With nothing typed, the call is the same text that the box shows as its hint.
    invite(chosen, words.empty() ? LanguageConfig::Get(usualText) : words);
}
