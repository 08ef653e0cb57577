// The page that reveals what the last summon has brought, and offers a paid one again.
// `YLZhaoHuanController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "summon/draw/SummonReveal.h"
#include "summon/draw/YLZhaoHuanResultItem.h"
#include "ui/virtual/QVList.h"

using YLZhaoHuanResultList = QVList<Summoned, YLZhaoHuanResultItem>;

class ZhaoHuanResultView : public ContentView {
public:
    void OnGetFromPool() override { revealIsDue = true; }
    void onActive() override;
    void onDeactive() override;
    void dispose() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void OnUpdateData();
    void pointToMore();

    Ref<YLZhaoHuanResultList> list;
    SummonReveal reveal;
    bool revealIsDue = false; // once a visit, and not again when a window over the page closes
};
