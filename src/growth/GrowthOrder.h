// What the press of a growth button comes to: a refusal, or questions and then a request.
#pragma once

#include "engine/base/Handler.h"
#include "heroes/roster/MercBaseInfo.h"

#include <functional>
#include <string>
#include <vector>

struct GrowthQuestion {
    // A wide box with OK that leaves the screen in reach, or a small one with Yes on a mask.
    enum Box { wide, modal };

    std::string text;
    int agreeText = 0, cancelText = 0; // of the buttons; 0 keeps the usual word
    Box box = wide;

    bool operator==(const GrowthQuestion&) const = default;
};

struct GrowthOrder {
    std::string refusal{};
    std::vector<MercBaseInfo> heroes{}; // who grows, then whom it takes from; without any, nothing happens
    std::vector<GrowthQuestion> questions{};
    int terms = 0; // whatever else the player agrees to: a template, a price

    bool operator==(const GrowthOrder&) const = default;
};

GrowthOrder refusedWith(int text);

// Shows the refusal, or asks the questions in turn and sends. Every answer draws the order up again: one that has
// changed meanwhile starts anew, so that no hero is consumed that the player was not asked about.
void placeOrder(std::function<GrowthOrder()> drawUp, Handler<const GrowthOrder&> send);
