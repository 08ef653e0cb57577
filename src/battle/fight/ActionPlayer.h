// Presents one action of a battle: its cell effect, the attack and then its hits. It changes no state, and tells when
// the screen has given every end signal.
#pragma once

#include "battle/fight/MapEffect.h"
#include "engine/base/Event.h"

class ActionPlayer : public Owner {
public:
    ActionPlayer();

    void play(const BattleAction& action, Handler<> ended);
    void stop(); // `ended` will not come

    // Brings a unit's item up to date with the battle state.
    static void refreshItem(int battleId);

private:
    struct Playing {
        BattleAction action;
        Handler<> ended;
        bool cellEffectEnded = false, attackEnded = false;
        std::size_t hitsEnded = 0;
    };

    void onCellEffectEnd();
    void onAttackEnd();
    void onHitEnd();
    void endIfOver();

    std::optional<Playing> playing;
    MapEffect cellEffect;
    int callsIntoScreen = 0; // signals may come inside them, and the action must not end there
};
