// Items that are to be fed to a treasure or a fairy, and the questions before they are.
#pragma once

#include <vector>

struct Meal {
    int target = 0;        // world ids
    std::vector<int> food; // only what can be fed
    bool isAtTop = false;
    bool isWasteful = false; // more than the target can take
    bool isPrecious = false; // some of the food is of a high quality
};

// What differs between treasures and fairies.
struct Diet {
    struct Texts {
        int noTarget, noFood, atTop; // tips
        int wasteful, precious;      // questions
    };

    Texts texts;
    Meal (*prepare)(int target, const std::vector<int>& food); // by the bag as it is now; a target that is gone is 0
    void (*send)(const Meal& meal);
};

// Refuses with a tip, or asks what has to be asked and sends. After each answer the same target and food are checked
// against the bag again, so nothing is fed that the player was not asked about.
void serveMeal(const Diet& diet, int target, const std::vector<int>& food);
