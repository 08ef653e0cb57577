// The part of the advance screen that sets a hero now beside the same hero a tier higher, and says what is missing.
// A member of the view that has the controls.
#pragma once

#include "growth/CentredLine.h"
#include "ui/view/BaseView.h"

class YLAMercView;
struct MercBaseInfo;
struct SCMD1501Info;
struct YLAdvanceCfg;

class AdvancePreview {
public:
    static constexpr std::string_view AT_THE_TOP = "已进阶到顶级";

    AdvancePreview() = default;
    explicit AdvancePreview(BaseView& view);

    void show(const MercBaseInfo* hero); // what the client lacks of it stays empty
    void playEffect();

private:
    void showTier(int column, const YLAdvanceCfg* level);
    void showValues(int column, const SCMD1501Info* values);
    void showGoal(const MercBaseInfo& hero, const SCMD1501Info& values, const YLAdvanceCfg& level);

    BaseView* view = nullptr;
    Ref<YLAMercView> now, after;
    CentredLine need;
};
