// What the login, the server's messages and the console ask of stage battles. Their controller derives from it and
// provides itself; until then no battle starts or shows.
#pragma once

#include "core/Source.h"

#include <optional>

class BattleSource : public Source<BattleSource> {
public:
    struct TriesOffer {
        int sceneId = 0; // the current one
        int diamonds = 0;
        int tries = 0; // that one purchase adds
    };

    static bool start(int sceneId); // false while there are no battles
    static bool isShown();
    static std::optional<TriesOffer> triesOffer(); // nothing until the server has named one
    static void setMultiple(int speed);            // of the playback

protected:
    virtual void switchScene(int sceneId) = 0;
    virtual bool isSceneShown() const = 0;
    virtual std::optional<TriesOffer> lastTriesOffer() const = 0;
    virtual void setPlaybackSpeed(int /*speed*/) {}
};
