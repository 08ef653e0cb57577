// While one of these lives, whatever changes is part of a motion that never ends, such as a pulse. By itself that would
// have the whole screen drawn in every frame. So it waits for the next other change, but for no more than two frames:
//
//     void Page::pulse() {
//         const EndlessMotion motion;
//         hint->setAlpha(blink.pulse());
//     }
#pragma once

class EndlessMotion {
public:
    static constexpr int framesPerStep = 3;

    explicit EndlessMotion(bool endless = true);
    ~EndlessMotion();
    EndlessMotion(const EndlessMotion&) = delete;

    static void noteChange(); // of any object that may be on show
    static bool mayWait();    // asked once in each frame that has something new to draw

private:
    const bool endless;
};
