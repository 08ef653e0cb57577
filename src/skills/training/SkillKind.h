// What tells the training of ultimates from that of leader skills. There is one constant for each.
#pragma once

#include "net/records/heroes.h"
#include "net/records/skills.h"

#include <optional>

class SkillCtrl;

// A row of either table.
struct TrainedSkill {
    std::string name, des;
    int quality = 0;
};

struct SkillKind {
    struct Question {
        int text, okText, cancelText;
    };

    static const SkillKind& ofTab(int key);

    int chosenHeroId() const; // in the picker, be it still owned or not; 0 for nobody
    int ownSkillId() const;   // the chosen hero's, or 0
    int candidateId() const;  // 0 without one, as before the server has told
    int freeRerolls() const;

    std::optional<TrainedSkill> (*find)(int skillId);
    Int16 SCMD1501Info::*ownField;
    Int16 SCMD1530::*candidateField;
    Int8 SCMD1530::*freeField;
    void (SkillCtrl::*reroll)(int flag);
    void (SkillCtrl::*learn)(int mercId);
    int pickerMode;
    int priceValue; // the number of a system value

    int rerollText, learnText;
    Question giveUpRare, replaceBetter;
    int noHeroText, heroGoneText, noCandidateText;
    int beforeFreeText, afterFreeText, afterPriceText;
    std::string_view ownTitle, candidateTitle; // pictures of the atlas "main"
    bool showsCaptainNote;
};
