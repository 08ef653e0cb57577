// A material of growth, which is an item or a hero template: its picture, and what a tap on that opens.
#pragma once

class CardFrame;

struct MaterialId {
    void showIn(CardFrame& card) const; // the frame alone for one that the tables lack
    void explain() const;               // an item's sources, or a hero's details

    bool isItem = true;
    int id = 0;
};
