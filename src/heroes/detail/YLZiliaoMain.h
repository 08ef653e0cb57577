// The hero details: two pages about the hero that `YLZiLiaoManager` names, and its lock. It closes when that hero has
// gone. `YLZiLiaoCtrl` holds it.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

class YLZiliaoCombo;
class YLZiliaoSkill;

using YLZiliaoList = SimpleList<Ref<DisplayObject>>;

class YLZiliaoMain : public PopWindow {
public:
    void showHero(); // on the first page, also when it is open already

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;

    void turnTo(int page);
    void toggleLock();

    Ref<YLZiliaoList> pager;
    Ref<YLZiliaoSkill> skillPage;
    Ref<YLZiliaoCombo> comboPage;
};
