// A row or a column of equal tabs, one for each label, of which one is selected. A tap sends a `TabBarEvent`.
// It holds its buttons. Size, style and font come before the labels: tabs take them when they are built.
#pragma once

#include "engine/text/TextFormat.h"
#include "ui/lists/TabBarEvent.h"
#include "ui/style/Style.h"
#include "ui/widgets/Scale9Button.h"

class TabBar : public Sprite {
public:
    static constexpr std::string_view HORIZON = "horizontal", VERTICAL = "vertical";

    std::string direction{HORIZON};
    int gap = 2;
    std::string fontName{deviceFontName};
    double fontSize = 12;
    std::uint32_t color = 0; // of a tab that has never been selected

    void setStyle(std::string_view styleName); // a name that the sheet lacks gives the built-in style

    // Replaces the tabs. An empty label gets none, but keeps its index.
    const std::vector<std::string>& labels() const { return labels_; }
    void setLabels(std::vector<std::string> value);

    int selectedIndex() const { return selectedIndex_; }
    void setSelectedIndex(int index); // one without a tab selects nothing

    bool enabled() const { return touchable; }
    void setEnabled(bool value) { touchable = value; }

    Ref<Scale9Button> getBtn(int index) const; // null when there is none
    void delBtn(int index);                    // the others keep their places and indexes
    void setGray(int index);                   // a disabled tab cannot be tapped
    void cancelGray(int index);

    // Plain numbers, which the tabs share out.
    double width() const override { return width_; }
    double height() const override { return height_; }
    void setWidth(double value) override { width_ = value; }
    void setHeight(double value) override { height_ = value; }

    void destory();

private:
    struct Skins {
        Scale9Textures up, down, selected;
    };

    Ref<Scale9Button> makeTab(const std::string& label);
    void removeTabs();
    void layout();
    void onTabTouch(TouchEvent& event);

    std::optional<Skins> skins;
    std::vector<std::string> labels_;
    std::vector<Ref<Scale9Button>> tabs; // by their label's index
    int selectedIndex_ = -1;
    double width_ = 0, height_ = 0;
};
