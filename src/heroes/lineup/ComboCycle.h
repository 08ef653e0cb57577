// Whose turn it is among a line-up's active combos, frame by frame: each fades in, stays lit and fades out.
// A plain value that knows the combos by their index alone.
#pragma once

class ComboCycle {
public:
    static constexpr int usualHold = 50, chosenHold = 120; // frames

    ComboCycle(int count, int first, int hold); // of one combo or more; the first is at full strength at once

    void advance();

    int lit() const { return lit_; }              // the combo whose heroes are highlighted
    int named() const { return named_; }          // the last one that has reached full strength
    double strength() const { return strength_; } // 0 to 1

private:
    static constexpr int peak = 10, dark = 20; // steps of `fade`, which begins at 0

    int count, lit_, named_, hold;
    int fade = peak + 1;
    double strength_ = 1;
};
