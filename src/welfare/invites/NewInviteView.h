// The inviter's page: his code, the four milestones with the contents of the chosen one's gift, and the rebates that
// wait. `InviteController` holds it.
#pragma once

#include "pages/ContentView.h"

struct InviteMilestone;
class RewardCard;

class NewInviteView : public ContentView {
public:
    void updateList(); // shows the chosen gift's contents, as far as they are known

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void bindMilestone(std::size_t index);
    void stateChange();
    void showMilestone(std::size_t index, int state);
    void showNextGift(const InviteMilestone& next);
    void select(std::size_t index);

    std::size_t selected = 0;
    std::vector<Ref<RewardCard>> contents;
};
