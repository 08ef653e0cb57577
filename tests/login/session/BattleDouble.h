// Stands in for the stage battles from its making to its end.
// The test that needs it holds it.
#pragma once

#include "login/sources/BattleSource.h"

#include <vector>

struct BattleDouble : BattleSource {
    BattleDouble() { provide(this); }

    void switchScene(int sceneId) override { started.push_back(sceneId); }
    bool isSceneShown() const override { return showing; }
    std::optional<TriesOffer> lastTriesOffer() const override { return offer; }

    std::vector<int> started;
    bool showing = false;
    std::optional<TriesOffer> offer;
};
