// The hero book: the chapters, or the heroes of one, beside the page of the chosen hero. It opens as it was closed.
// `Tujian2Ctrl` holds it.
#pragma once

#include "summon/codex/Tujian2Mgr.h"
#include "summon/codex/heroBook/HeroBookPage.h"
#include "summon/codex/heroBook/Tujian2Item.h"
#include "summon/codex/heroBook/Tujian2NameItem.h"
#include "ui/widgets/FloatingMenu.h"
#include "ui/windows/PopWindow.h"

using Tujian2List = SimpleList<TujianVo, Tujian2Item>;
using Tujian2NameList = SimpleList<TujianVo, Tujian2NameItem>;

class Tujian2View : public PopWindow {
private:
    enum class Listed { chapters, heroes };

    void init() override;
    void onInitView() override;
    void buildLists();
    void buildFilter();
    void listen(Listening& on) override;
    void fill() override;
    void askServer() override;
    void onClose() override { filterMenu.close(); }

    void showLists();
    void list(Listed what);

    void chooseFilter(int type);
    void openChapter(const TujianVo& chapter);
    void chooseHero(const TujianVo& hero);
    void chooseNextHero();

    int _selectType = Tujian2Mgr::EVERY_HERO;
    std::optional<TujianVo> _currentVo;

    Ref<Tujian2List> chapters;
    Ref<Tujian2Item> header;
    Ref<Tujian2NameList> heroes;
    std::optional<HeroBookPage> page;
    FloatingMenu filterMenu;
};
