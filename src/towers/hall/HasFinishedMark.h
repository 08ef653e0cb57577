// What covers the difficulty page when no single run is left. It takes every touch.
#pragma once

#include "engine/display/Image.h"
#include "ui/view/ModuleBaseView.h"
#include "ui/view/veil.h"

class HasFinishedMark : public ModuleBaseView {
protected:
    void init() override {
        constexpr std::uint32_t cover = 0x77000000;
        ModuleBaseView::init();
        addChild(makeVeil(cover));
        setUiRPath("ylhouse/ylhouse_ko.ui");
    }

    void onInitView() override { bitmap("_N_bitmap_ko")->load("Assets/GoodsIcon/ylhouse/1.png"); }
};
