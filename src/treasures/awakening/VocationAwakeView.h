// The awakening of an elite hero: its three branches, of which one is active, and their skills.
// `VocationAwakeCtr` holds it. The hero is the one of its picker mode, and nobody until the player chooses.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class EmblemMerList;
struct MercBaseInfo;
struct SCMD1560Info;
class VocationAwakeCell;

class VocationAwakeView : public ContentView {
public:
    void onActive() override;
    void OnGetFromPool() override { selectAwakeId = 1; }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using VocationAwakeList = QVList<SCMD1560Info, VocationAwakeCell>;

    void updateMerList();
    void chooseHero(const MercBaseInfo& hero);
    void chooseBranch(int branch);
    void showBranch();
    void activate() const;
    void askToReset();

    Ref<EmblemMerList> heroes;
    Ref<VocationAwakeList> skills;
    int selectAwakeId = 1; // the branch on show
};
