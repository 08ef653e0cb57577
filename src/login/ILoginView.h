// What the login controller asks of the window that carries the login screens.
// The window lives for the run; `LoginController::setLoginView` hands it over.
#pragma once

class ILoginView {
public:
    // Every write acts: true builds the screens afresh from their first step, false closes them and frees them.
    virtual bool isPop() const = 0;
    virtual void setIsPop(bool shown) = 0;

    virtual void showLoginPanel() = 0; // makes the start panel visible again and takes the tap prompt away
    virtual void hideLoginPanel() = 0; // makes it invisible, as its enter button does
    virtual void openLogin() = 0;      // stops waiting for a tap and puts the start panel in
    virtual void onCreateRole() = 0;   // the opening movie or the hero pick

protected:
    ~ILoginView() = default;
};
