// The three difficulties with their prizes, before a single run or a new room. The device remembers the choice.
#pragma once

#include "pages/ContentView.h"
#include "towers/hall/YLGoodsItem.h"
#include "ui/virtual/QVList.h"

class ColorTxt;

class YingLingDianCopyView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using YLGoodsList = QVList<SCMD4901GoodsInfo, YLGoodsItem>;

    void buildColumn(int difficulty);
    void choose(int difficulty);
    void showChoice(int difficulty);

    std::vector<Ref<YLGoodsList>> prizeLists;
    Ref<ColorTxt> choiceLine;
    Ref<DisplayObject> finishedMark;
};
