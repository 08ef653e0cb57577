// A question or notice in front of everything, for the time before the game's own message boxes exist: it needs no
// assets and works while the engine is stopped. Alerts hold themselves until answered, and show one after another.
#pragma once

#include "engine/display/Sprite.h"

struct KeyEvent;

class NativeAlert : public Sprite {
public:
    struct Content {
        std::string title, message;
        std::string firstButton;
        std::string secondButton; // empty for none
    };

    // Returns at once. `answered` gets the index of the button, 0 for the first, when the alert has closed.
    static void show(Content content, Handler<int> answered = {});
    static Ref<NativeAlert> current(); // the one on the screen, or null

    const Content& content() const { return content_; }
    int numButtons() const { return content_.secondButton.empty() ? 1 : 2; }
    DisplayObject& button(int index) const { return *buttons.at(index); }
    void answer(int index); // what a tap on that button does

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    NativeAlert(Content content, Handler<int> answered);

    void open();
    void keepInFront();
    void build();
    void addButton(int index, const Rect& place, double unit);
    void onKey(KeyEvent& event);

    Content content_;
    Handler<int> answered;
    Rect screen;
    std::vector<Ref<Sprite>> buttons;
};
