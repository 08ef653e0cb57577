#include "items/alchemy/LianJinTipView.h"

// Sets the window up from its layout, with a close button.
void LianJinTipView::init() {
    PopWindow::init();
    setUp(
        {.layout = "goldmake/goldmake_tips.ui", .layer = PopLayer::tips, .veil = Veil::dusk, .closeButton = "_close"});
}
