// A window of 400 x 400 in which one display object, such as an icon bar, scrolls up and down.
#pragma once

#include "ui/virtual/QVList.h"

class ScrollerContainer : public QVList<Ref<DisplayObject>, DisplayObject> {
public:
    static constexpr int side = 400;

    explicit ScrollerContainer(Ref<DisplayObject> content)
        : QVList(
              {.ItemWidth = side, .ItemHeight = side, .PageSize = 1, .RowSpace = 0, .TopSpace = 0, .BottomSpace = 0}),
          content(std::move(content)) {}

    // Shows the content from its top. It scrolls far enough for a window of which only so much is in sight.
    void showContent(int contentHeight, int heightInSight = side) {
        layout.ItemHeight = side + std::max(0, contentHeight - heightInSight);
        showProvider(make<Provider>(std::vector{content}));
    }

private:
    Ref<DisplayObject> fillCell(const Ref<DisplayObject>& item) override { return item; }

    Ref<DisplayObject> content;
};
