// Steps of walks that reach their pages as a player does: from the home page's grid.
#pragma once

#include "Walk.h"

template <class Base = Walk>
class HomeWalk : public Base {
protected:
    void goHome() {
        this->tap("_B_m_btn_1");
        this->pass(1000);
    }

    // The grid is scrolled to its top, or to its end, when the button is out of view.
    void tapOnHomePage(std::string_view button) {
        constexpr double gridTop = 340, gridBottom = 560;
        goHome();
        const Ref<DisplayObject> found = this->findShown(button);
        const double y = found ? found->localToGlobal({}).y : gridBottom + 1;
        if (y > gridBottom || y < gridTop - 60) {
            const Point top{320, gridTop}, bottom{320, gridBottom};
            this->drag(y > gridBottom ? bottom : top, y > gridBottom ? top : bottom, 10);
            this->pass(1500);
        }
        this->tap(button);
    }
};
