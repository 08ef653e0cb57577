// What the two hero picks share: head slots, the chosen hero's description, the name field and the start button,
// which asks the server for the new role. The login host owns one for a showing; the choice stays in `LoginProxy`.
#pragma once

#include "login/LoginProxy.h"
#include "ui/view/ModuleBaseView.h"

class ColorTxt;
class SelectRolePic;
class TextInput;

class RoleScreen : public ModuleBaseView {
public:
    void addToStage(Sprite& host); // nothing while it is shown
    void removeFromStage();        // for good

protected:
    RoleScreen(std::string_view layoutFile, std::size_t slotCount) : layoutFile(layoutFile), mostSlots(slotCount) {}

    // Slots count from 0, and there are as many as `rows`.
    virtual void placeCards() = 0;
    virtual void markSlot(std::size_t, bool /*chosen*/) {} // beyond the tick and the frame
    virtual void showChosen(std::size_t slot) = 0;         // its card and its name
    virtual void allowStart(bool allowed);
    virtual void onNameChanged() {}

    void onInitView() override;
    void chooseOnTouch(DisplayObject& target, std::size_t slot);
    Control<Sprite> head(std::size_t slot) const;

    std::vector<SelectRoleCfg> rows;
    std::vector<Ref<SelectRolePic>> cards;
    Ref<TextInput> nameField;

private:
    void addNameField();
    void addDescription();
    void fillHead(std::size_t slot);
    void choose(std::size_t slot);
    void showChoice();
    void drawName();
    void start();

    std::string_view layoutFile;
    std::size_t mostSlots;
    Ref<ColorTxt> description;
};
