// The one window that carries the login: intro, start panel, server choice, opening movie and hero pick.
// It lives for the run; what it shows is made anew for each showing, and while it is hidden the other calls do nothing.
#pragma once

#include "login/ILoginView.h"
#include "ui/windows/PopContainer.h"

class LoginIntro;
class LoginPanel;
class RoleScreen;
class SelectServerPanel;
class StartMovieView;

class PlatFormLoginView : public PopContainer, public ILoginView {
public:
    static PlatFormLoginView& getInstance();

    bool isPop() const override { return PopContainer::isPop(); }
    void setIsPop(bool shown) override;

    void showLoginPanel() override;
    void hideLoginPanel() override;
    void openLogin() override;
    void onCreateRole() override;

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);

    PlatFormLoginView() = default;

    void build();
    void tearDown();
    void showServerChoice();
    void showHeroPick();
    void takeMovieOff();

    Ref<LoginIntro> intro; // these three are there together
    Ref<LoginPanel> startPanel;
    Ref<SelectServerPanel> serverPanel;
    Ref<StartMovieView> movie; // stays after its end, so that it plays once in a showing
    Ref<RoleScreen> heroPick;
};
