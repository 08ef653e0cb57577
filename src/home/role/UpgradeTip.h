// The level-up panel: who rose, from where to where, and what it brought. On the app store's build it also invites the
// player to rate the game, and reports that when the program is next invoked. One for the run, inside `UpgradeView`.
#pragma once

#include "home/role/LevelRise.h"
#include "ui/view/ModuleBaseView.h"

class AwardPicture;
struct CloseEvent;
struct SCMD4206;

class UpgradeTip : public ModuleBaseView {
public:
    // The system values that hold the two levels at which the player is invited.
    static constexpr int ACCOUNT_LEVEL = 98, ACCOUNT_NEXT_LEVEL = 182;

    static bool hasCommented;     // the account has rated the game, as far as the client knows
    static bool showCommentAlert; // whether "not rated yet" opens the invitation; its last writer decides

    static UpgradeTip& getInstance();

    void setData(const LevelRise& value); // it may come before the layout
    Signal<> confirmed;

    void getCommentState(); // asks the server whether the account has rated the game
    void onCommentStateHandle(const SCMD4206& answer);
    void rateUs(const CloseEvent& answer);
    void send4205();

protected:
    void init() override;
    void onInitView() override;

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    UpgradeTip() = default;

    void showRise();
    void onOk(TouchEvent& event);
    void onLogin();
    void onInvoked();

    std::optional<LevelRise> rise;
    Ref<AwardPicture> head; // null until the layout is built
    bool reportIsDue = false;
    int ratingAccount = 0; // whose report and `hasCommented` these are
};
