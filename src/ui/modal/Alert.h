// The message box: a text and up to four buttons, in the middle of the tips layer. An open box holds itself.
//
//     Alert::show(text, {.flags = Alert::OK | Alert::CANCEL, .modal = true, .agreed = {this, &Shop::buy}});
#pragma once

#include "engine/display/Sprite.h"
#include "ui/modal/CloseEvent.h"

class Scale9Button;
class Scale9Image;
class TextField;

class Alert : public Sprite {
public:
    using CloseHandler = Handler<const CloseEvent&>;

    static constexpr int YES = 1, NO = 2, OK = 4, CANCEL = 8;

    struct Options {
        int flags = OK;
        bool modal = false; // on a dark mask; a tap on that answers every open box with its "NO", else its "CANCEL"
        int width = 370, height = 200;
        AlertPara para;
        Handler<> agreed;          // for "OK" and "YES"
        CloseHandler closeHandler; // for every answer
    };

    // A long text is set smaller, and one that would be hard to read then makes the box taller.
    static Ref<Alert> show(std::string_view text, const Options& options);
    static Ref<Alert> show(std::string_view text = {});
    static const std::vector<Ref<Alert>>& openAlerts(); // oldest first

    // As if the button "OK", "YES", "NO" or "CANCEL" had been pressed; those are the buttons' names too. Only once.
    void removeAlert(std::string_view buttonName);

    // Closes it unanswered. The close handler of a box that can be refused hears of that, with -1.
    void dismiss();

    std::string text() const;
    void setText(std::string_view value);
    int buttonFlags() const { return flags; }
    void setButtonFlags(int value);

    double width() const override { return boxWidth; }
    double height() const override { return boxHeight; }
    void setWidth(double value) override;
    void setHeight(double value) override;

    // The usual labels, for the boxes to come.
    static const std::string& yesLabel();
    static const std::string& noLabel();
    static const std::string& okLabel();
    static const std::string& cancelLabel();
    static void setYesLabel(std::string_view value);
    static void setNoLabel(std::string_view value);
    static void setOkLabel(std::string_view value);
    static void setCancelLabel(std::string_view value);

protected:
    void init() override;

private:
    static void placeMask();
    static void onMaskTouch(TouchEvent& event);

    void layOut();
    int heightForText() const;
    void decline();
    void destroy();

    Ref<Scale9Image> background;
    Ref<TextField> message;
    std::vector<Ref<Scale9Button>> buttons;
    AlertPara para;
    int flags = 0, boxWidth = 0, boxHeight = 0;
    bool modal = false, closed = false;
};
