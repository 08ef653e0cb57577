// What the level-up and the breakthrough page share: the hero's card, the cards that it consumes, two figures and the
// button. Each refresh reads the `TYPE` of `YLShengJiMrg`, which says which of the two the page does.
#pragma once

#include "growth/Standstill.h"
#include "growth/levels/feedingRules.h"
#include "pages/ContentView.h"

class YLList;
class YLMercView;

class FeedingPage : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

    Standstill still{*this, {320, 120}, {this, &FeedingPage::refresh}};

protected:
    // A page's texts for each type.
    struct Wording {
        int gained, room, levelUp;
        int cap, nextCap, breakThrough;
        int atHighestCap, levelUnit, beforeCount, afterCount;
    };

    FeedingPage(std::string_view layoutPath, const Wording& words) : layoutPath(layoutPath), words(words) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void refresh();
    void playSuccess();
    void chooseFood() const;

    virtual void onRefreshed(const Feeding& /*feeding*/) {}
    virtual void onCardTapped(const MercBaseInfo& card) = 0;
    virtual void onPress() = 0;

    int type = 0; // the one on show
    Ref<YLMercView> heroCard;

private:
    void showExperience(const Feeding& feeding);
    void showCaps(const std::optional<MercBaseInfo>& hero);
    void showButton(int text, bool usable);
    void onButtonTapped();
    void chooseHero() const;
    void onRosterChanged();

    std::string layoutPath;
    Wording words;
    Ref<YLList> cards;
    Timer afterSuccess;
};
