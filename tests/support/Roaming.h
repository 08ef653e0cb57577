// The base of walks without a plan: a player who taps whatever shows and can find the way back from anywhere.
// The dice follow `--gtest_random_seed`; without it every run is the same.
#pragma once

#include "Walk.h"

#include <random>

class Roaming : public Walk {
protected:
    explicit Roaming(int player = 0);
    void TearDown() override; // a failure leaves its picture in the file that CORVALLIN_PICTURE names

    int below(int count) { return static_cast<int>(dice() % count); }
    Point anywhere();
    Point onAControl(); // one that a finger can reach; small ones are found far more often than by tapping anywhere
    bool reachable(const DisplayObject& control) const; // a tap in its middle would hit it

    // The keys of all tabs that a controller answers, dealt like cards: this player's share. After the login.
    static std::vector<int> pagesDealt(int player = 0, int players = 1);

    int currentPage() const; // its key; 0 while the main screen does not show
    void openPage(int key);

    // By taps alone: out of every window and through the login, until the settings and the home page both answer
    // their buttons. Throws when the client is stuck.
    void findTheWayHome();

    std::mt19937 dice;

private:
    bool tapIfReachable(std::string_view name);
    void collectPlaces(const Sprite& parent, std::vector<Point>& places) const;
    bool opens(std::string_view button, int page);
    void chooseAnyServer();
    void letTheBattlePlay();
    void stepBack();
};
