// The page of the free summons: a list, and no layout. `YLZhaoHuanController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "summon/draw/ZhaoHuanFreeItem.h"
#include "ui/virtual/QVList.h"

using YLZhaoHuanFreeList = QVList<const MercZhaoHuanCfgVo*, ZhaoHuanFreeItem>;

class ZhaoHuanFreeView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void updateList();

    Ref<YLZhaoHuanFreeList> list;
};
