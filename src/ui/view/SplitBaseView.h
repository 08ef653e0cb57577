// A view that is either opened (born) or closed (back), and says so: content pages and the view pool listen.
// Made by `make`, like every view.
#pragma once

#include "ui/view/BaseView.h"

class SplitBaseView : public BaseView {
public:
    static constexpr std::string_view SPLIT_COMPLETED = "SPLIT_COMPLETED";
    static constexpr int SPLIT_BORN = 0, SPLIT_BACK = 1;

    // Both send "SPLIT_COMPLETED" before they return. On a locked view they are errors.
    virtual void splitBorn();
    virtual void splitBack();

    int splitStatus() const { return status; }
    bool isLock() const { return locked; }
    bool canSplit() const { return splittable; } // the tips manager centres a tip by it

protected:
    bool locked = false;
    bool splittable = true;

private:
    void split(int newStatus, const char* refusal);

    int status = SPLIT_BORN;
};
