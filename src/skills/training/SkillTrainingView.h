// The page of the ultimate's tab and of the leader skill's: a hero's own skill above the server's candidate.
// `SkillCtrl` holds it; its `key` says which of the two it is.
#pragma once

#include "net/Asked.h"
#include "pages/ContentView.h"

class YLMercView;
struct SkillKind;

class SkillTrainingView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    const SkillKind& kind() const;
    void showHero();
    void showCandidate();
    void showSkill(int skillId, std::string_view nameLabel, std::string_view textLabel);
    void allowReroll(bool allowed);
    void reroll();

    Ref<YLMercView> card;
    Asked candidate;
};
