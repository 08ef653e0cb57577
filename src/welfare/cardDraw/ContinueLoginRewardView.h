// The card draw's window. With draws left it shows the six rewards, turns them over, gathers them and deals them out.
// The server decides what a draw wins; that card is then moved to where the player has tapped.
#pragma once

#include "engine/loop/Timer.h"
#include "net/records/items.h"
#include "ui/windows/PopWindow.h"
#include "welfare/cardDraw/DrawCard.h"

class ContinueLoginRewardView : public PopWindow {
public:
    static constexpr int SHOWNUM = 6;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;
    void askServer() override;
    void onClose() override;
    void onLogout() override { onClose(); }

private:
    enum class Opening { preview, flipping, faceDown, dealing, over };

    void flipCards();
    void showBacks();
    void gatherCards();
    void deal();

    void showCounts();
    void showCards();
    DrawCard::Face faceOf(const LoginRewardVo* row) const;

    void onStateChanged();
    void showNews();
    void onCardTapped(int index);
    void reveal(int rewardId);
    void blink();
    void announce(); // what the blinking card has won
    void onFrame();

    std::vector<Ref<DrawCard>> cards; // by their numbers, not by their places
    Opening opening = Opening::over;
    Timer nextStep;
    int dealFrame = 0;
    std::optional<Point> drawnAt; // where he had tapped for the draw that was answered last

    struct Blink {
        Ref<DrawCard> card;
        SCMD1299Info reward;
        int frame = 0;
    };
    std::optional<Blink> blinking;
};
