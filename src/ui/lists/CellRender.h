// The base of the cells of a `Scroller` or `GridList`: a background with an up and a selected look, and one item.
// Its list holds it. A subclass draws the item in `setData`.
#pragma once

#include "engine/display/Scale9Textures.h"
#include "engine/display/Sprite.h"
#include "ui/lists/ListItem.h"

class Scale9Image;

class CellRender : public Sprite {
public:
    using Class = Ref<CellRender> (*)();
    template <class T>
    static Ref<CellRender> classOf() {
        return make<T>();
    }

    // Layouts name their cells' class: `registerClass("ShopCell", classOf<ShopCell>)`. "CellRender" is known.
    static void registerClass(std::string_view className, Class cellClass);
    static Class classNamed(std::string_view className); // an unknown name is an error

    // A look without a picture shows no background.
    virtual void setStyle(std::optional<Scale9Textures> upLook, std::optional<Scale9Textures> selectedLook);

    const ListItem& data() const { return data_; }
    virtual void setData(const ListItem& item) { data_ = item; }

    bool selected() const { return selected_; }
    virtual void setSelected(bool value);

    // These size the background. Until then the cell is as large as what it shows.
    double width() const override { return width_ ? *width_ : Sprite::width(); }
    double height() const override { return height_ ? *height_ : Sprite::height(); }
    void setWidth(double value) override;
    void setHeight(double value) override;

    void dispose() override;

private:
    void drawBackground();

    std::optional<Scale9Textures> upTexture, selectTexture;
    std::optional<double> width_, height_;
    Ref<Scale9Image> background;
    ListItem data_;
    bool selected_ = false;
};
