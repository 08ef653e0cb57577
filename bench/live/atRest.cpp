// What the client costs while nobody touches it.
#include "live/LiveWalk.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "support/RecordingGpu.h"
#include "village/VillageInstance.h"

#include <ctime>
#include <optional>

namespace {

double processorSeconds() { // of all threads
    timespec time{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

class AtRest : public LiveWalk {
protected:
    // How often a second the screen is drawn and the loop wakes, and the processor time of that second in microseconds.
    void restHere() {
        constexpr int seconds = 5;
        pass(2000);
        const int drawn = gpu().framesDrawn;
        frames(seconds * Engine::frameRate);
        RecordProperty("drawn", (gpu().framesDrawn - drawn) / seconds);

        int turns = 0;
        loop.polling.add({this, [&] { ++turns; }});
        std::optional<Millis> start;
        double before = 0;
        live([&] {
            if (!start) {
                start = loop.now();
                turns = 0;
                before = processorSeconds();
            }
            return loop.now() >= *start + 1000 * seconds;
        });
        RecordProperty("wakeUps", turns / seconds);
        RecordProperty("processorTime", static_cast<int>(1e6 * (processorSeconds() - before) / seconds));
    }
};

} // namespace

TEST_F(AtRest, loginPage) {
    reachStartPanel();
    restHere();
}

TEST_F(AtRest, stillPage) {
    login(Realm::veteran);
    open(PopKey::UI_EQUIP);
    restHere();
}

TEST_F(AtRest, homePage) {
    login(Realm::veteran);
    restHere();
}

TEST_F(AtRest, village) {
    login(Realm::veteran);
    GameDispatcher::sendNotify(VillageInstance::VILLAGE_VIEW_OPEN);
    waitFor("plot12");
    restHere();
}
