/*
 * Checks how often frames are drawn when changes are made while an EndlessMotion object lives. A
 * frame counts as drawn when the recording GPU's counter moved during it, and nine frames in a row
 * give a string such as "--d--d--d". The tests compare that string for steady pulses, for pulses
 * mixed with a plain change, and for a single pulse.
 */
#include "engine/display/EndlessMotion.h"

#include "engine/display/Quad.h"
#include "support/EngineTest.h"
#include "support/RecordingGpu.h"

namespace {

class EndlessMotionTest : public EngineTest {
protected:
    // Both quads are on the stage before this body runs, so their first drawing is over before
    // counting starts.
    EndlessMotionTest() { frames(3); }

    // The frames in which something was drawn, while `change` is made before each.
    std::string drawnFrames(const std::function<void(int)>& change) {
        std::string drawn;
        for (int frame = 0; frame < 9; ++frame) {
            const int before = gpu().framesDrawn;
            change(frame);
            frames();
            drawn += gpu().framesDrawn == before ? '-' : 'd';
        }
        return drawn;
    }

    // The guard lives until the end of the call, so it covers setAlpha. Alpha runs from 0.1 to
    // 0.9, a new value each frame, so there is a real change each time.
    void pulse(int frame) {
        const EndlessMotion motion;
        pulsing->setAlpha(0.1 * frame + 0.1);
    }

    const Ref<Quad> pulsing = stage.add<Quad>(10, 10), other = stage.add<Quad>(10, 10);
};

} // namespace

TEST_F(EndlessMotionTest, IsDrawnInEveryThirdFrameOrWithWhateverElseChanges) {
    EXPECT_EQ(drawnFrames([&](int frame) { pulse(frame); }), "--d--d--d");
    // Plain changes in frames 1 and 2 are drawn at once and take the waiting pulse along. The
    // count of three then starts afresh from frame 2, which gives 5 and 8.
    EXPECT_EQ(drawnFrames([&](int frame) {
                  pulse(frame);
                  if (frame == 1 || frame == 2)
                      other->setX(frame);
              }),
              "-dd--d--d");
    // One late pulse is delayed but not lost: made in frame 4, it is drawn in frame 6.
    EXPECT_EQ(drawnFrames([&](int frame) {
                  if (frame == 4)
                      pulse(frame);
              }),
              "------d--");
}
