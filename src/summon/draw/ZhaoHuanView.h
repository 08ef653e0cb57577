// The page of the paid summons, with the luck bar, the summon points and the way to the races.
// `YLZhaoHuanController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "summon/draw/ZhaoHuanItem.h"
#include "ui/virtual/QVList.h"

class YLCallActivityEntry;

using YLZhaoHuanList = QVList<const MercZhaoHuanCfgVo*, ZhaoHuanItem>;

class ZhaoHuanView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void updateList();
    void UpdateLucky();
    void showPoints();
    void showEntry();

    Ref<YLZhaoHuanList> list;
    Ref<YLCallActivityEntry> entry;
    double fullBarWidth = 0;
};
