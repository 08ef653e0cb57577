/*
 * Builds the plots, the lines between neighbours and the strip of combos, then redraws them from
 * the village model. updateInfo handles what the plots hold, updateEffect what is lit; both give
 * way while the drag holds a building, and the drag calls them again once it lets go. The marked
 * combo is the model's _showComboIndex, which updateFrame moves on and a tap in the strip sets.
 * drag stays null until onInitView has placed the plots, and the update methods draw nothing
 * before that.
 */
#include "village/town/VillageBuildView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"
#include "village/town/VillageBuildingEffect.h"
#include "village/villageDisplay.h"

#include <algorithm>
#include <numeric>

using namespace villageDisplay;
using villageRules::plotCount;

namespace {

constexpr int framesPerMark = 91, framesForTappedMark = 121;
constexpr double pageWidth = 640, teamLineRaise = 5;
constexpr GridArgs stripGrid{.col = 5, .rowSide = 66, .colSide = 113};

bool isOn(const VillageBuildComboInfo& combo, int pos) {
    return combo.pos_1 == pos || combo.pos_2 == pos;
}

bool isJoined(int pos, int other) {
    return std::ranges::any_of(village()._curCombos,
                               [&](const auto& combo) { return isOn(combo, pos) && isOn(combo, other); });
}

bool isMarked(int pos) {
    const auto& combos = village()._curCombos;
    const int index = village()._showComboIndex;
    if (index == VillageMgr::ALL_COMBOS)
        return std::ranges::any_of(combos, [pos](const auto& combo) { return isOn(combo, pos); });
    // An index past the end, as when the combos have become fewer, marks nothing.
    return index < std::ssize(combos) && isOn(combos[index], pos);
}

} // namespace

void VillageBuildView::init() {
    ModuleBaseView::init();
    name = "townPage";
    loadClass({VillageBuildingItem::LAYOUT, VillageBuildComboItem::LAYOUT},
              {this, [this] { setUiRPath("village/village_build_main.ui"); }});
}

void VillageBuildView::onInitView() {
    bitmap("_N_bg")->load(pathOf(Backdrop::meadow));
    teamLine = make<ColorTxt>(t("_cd_des").get());
    teamLine->name = "teams";
    teamLine->_maxWidth = pageWidth + 1; // wider than the stage, it doesn't wrap
    teamLine->setY(teamLine->y() - teamLineRaise);

    strip = make<VillageBuildComboList>(ListSetup{.grid = stripGrid,
                                                  .pageSize = stripGrid.col,
                                                  .direction = ScrollDirection::horizontal,
                                                  .isTween = true,
                                                  .isShowScrollBar = false},
                                        q("attlist"));
    strip->onSelect({this, [this](int index) { markCombo(index, framesForTappedMark); }});
    framesUntilNextMark = framesPerMark;

    buildPlots();
    buildLines();
    const Handler<> redraw{this, [this] {
                               updateInfo();
                               updateEffect();
                           }};
    // The plots must have taken their places by now, since their parent is the grid the drag draws
    // on. redraw comes after, as it does nothing while drag is null.
    drag = std::make_unique<PlotDrag>(*plots.front()->parent(), plots, redraw);
    redraw();
}

void VillageBuildView::buildPlots() {
    for (int pos = 1; pos <= plotCount; ++pos) {
        const auto plot = plots.emplace_back(make<VillageBuildingItem>());
        replaceElement(plot, q("_build" + std::to_string(pos)));
        plot->name = "plot" + std::to_string(pos);
    }
}

void VillageBuildView::buildLines() {
    using Kind = VillageBuildingEffect::Kind;
    // Each plot is paired only with later ones, so no pair is met twice; areNeighbours drops the
    // candidates that don't touch.
    for (int first = 1; first <= plotCount; ++first)
        for (const int second : {first + 1, first + villageRules::plotsPerRow}) {
            if (!villageRules::areNeighbours(first, second))
                continue;
            const bool across = second == first + 1;
            // The layout numbers a line by the sum of its plots: 1 and 2 give _h_line3.
            const std::string place = (across ? "_h_line" : "_v_line") + std::to_string(first + second);
            const auto effect = make<VillageBuildingEffect>(across ? Kind::horizontal : Kind::vertical);
            replaceElement(effect, q(place));
            effect->name = place;
            lines.push_back({first, second, effect});
        }
}

void VillageBuildView::updateInfo() {
    // setInfo would overwrite plots that the drag has hidden or refilled. What is missed here is
    // caught up when the drag lets go.
    if (!drag || drag->holdsBuilding())
        return;
    VillageCtrl::getInstance().settleBuildings();
    countsDown = std::ranges::any_of(village().getBuildings(), villageRules::hasTimer);
    showTeams();
    for (int pos = 1; pos <= plotCount; ++pos)
        plots[pos - 1]->setInfo(village().getBuildingByPos(pos));
    showStrip();
}

void VillageBuildView::updateTimers() {
    if (countsDown)
        updateInfo();
}

void VillageBuildView::showTeams() {
    const int free = village().freeTeams();
    std::vector<TextSegment> text = colorPhrase("当前空闲小队{0}", Color::COLOR_WHITE,
                                                {{countText(free, village()._curCanBuild), verdictColor(free > 0)}});
    if (village()._nextLv > 0)
        text.push_back(
            {LanguageConfig::phrase(",VIP{0}开启第{1}支建筑小队", village()._nextLv, village()._nextCanBuild),
             Color::COLOR_WHITE});
    // Timers bring the code here again and again, so the line is laid out anew only when its text
    // differs.
    if (text == teamText)
        return;
    teamText = std::move(text);
    teamLine->setTxtArr(teamText);
    teamLine->setX((pageWidth - teamLine->_width) / 2);
}

void VillageBuildView::showStrip() {
    std::vector<int> places(village()._curCombos.size());
    std::iota(places.begin(), places.end(), 0);
    strip->data().update(places, std::identity());
    setShown("noCombo", places.empty());
}

void VillageBuildView::updateEffect() {
    // While a building is held the plots don't show the real arrangement, so no line or mark stays
    // lit.
    if (!drag || drag->holdsBuilding())
        return hideAllEffect();
    for (const Line& line : lines)
        line.effect->setPlaying(isJoined(line.first, line.second));
    for (int pos = 1; pos <= plotCount; ++pos)
        plots[pos - 1]->setHighlighted(isMarked(pos));
}

void VillageBuildView::hideAllEffect() {
    for (const Line& line : lines)
        line.effect->setPlaying(false);
    for (const Ref<VillageBuildingItem>& plot : plots)
        plot->setHighlighted(false);
}

void VillageBuildView::breakOffDrag() {
    if (drag)
        drag->breakOff();
}

void VillageBuildView::updateFrame() {
    if (!drag)
        return;
    drag->shake();
    // The count stands still while there are no combos. Set to 91, it reaches 0 on the 91st frame.
    if (village()._curCombos.empty() || --framesUntilNextMark > 0)
        return;
    const int next = village()._showComboIndex + 1;
    // With three combos, index 2 is followed by ALL_COMBOS, since 3 is past the end.
    markCombo(next < std::ssize(village()._curCombos) ? next : VillageMgr::ALL_COMBOS, framesPerMark);
}

void VillageBuildView::markCombo(int index, int forFrames) {
    // The index is set first, since the plots and the strip's cells both read it to decide their
    // mark. A tapped combo stays for 121 frames instead of 91.
    village()._showComboIndex = index;
    framesUntilNextMark = forFrames;
    updateEffect();
    showStrip();
}
