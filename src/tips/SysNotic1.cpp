/*
 * Holds two lines of text and shows them in a pop-up window. `showNotic` stores them before it
 * opens or refreshes the box, because `fill` reads only the stored lines; both ways thus draw the
 * same texts.
 */
#include "tips/SysNotic1.h"

#include "engine/base/singleton.h"

SysNotic1& SysNotic1::getInstance() {
    static auto& instance = forever(new Ref<SysNotic1>(make<SysNotic1>()));
    return *instance;
}

void SysNotic1::init() {
    constexpr int okWord = 723;
    PopWindow::init();
    setUp({.layout = "welfare/welfare_sys_notic1.ui",
           .layer = PopLayer::top,
           .veil = Veil::night,
           .closeButton = "_btn",
           .closeText = okWord});
}

void SysNotic1::showNotic(std::string_view first, std::string_view second) {
    firstLine = first;
    secondLine = second;
    isPop() ? refresh() : open();
}

void SysNotic1::fill() {
    setText("_txt1", firstLine);
    setText("_txt2", secondLine);
}
