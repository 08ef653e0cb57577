// The right half of the hero book: one hero's card above two leaves, his values with his combos, and his skills.
// It draws into the controls of the book, whose member it is.
#pragma once

#include "summon/codex/codexRows.h"
#include "summon/codex/heroBook/Tujian2Combo.h"
#include "ui/lists/SimpleList.h"

class YLSMercView;
struct MercInitCfgVo;

using Tujian2ComboList = SimpleList<std::vector<TextSegment>, Tujian2Combo>;

class HeroBookPage {
public:
    enum class Leaf { info, skills };

    explicit HeroBookPage(BaseView& book); // once its layout is there

    void show(const std::optional<TujianVo>& hero); // nobody, or one without a template, leaves it blank
    void turnTo(Leaf leaf);

private:
    void showValues(const MercInitCfgVo* kind);
    void showCombos(const MercInitCfgVo* kind);
    void showSkills(const MercInitCfgVo* kind);

    BaseView& book;
    Ref<YLSMercView> card;
    Ref<Tujian2ComboList> combos;
    std::array<Ref<ColorTxt>, 4> skillTitles;
};
