/*
 * Shows the player's own hero beside an empty card and lets the player choose one of its classes.
 * `showZhuanZhi` is the resting state, with the hero on the first card and nothing on the second.
 * A change runs from there through `playChange` and `revealChange` and back, with the single timer
 * `nextStep` carrying it from step to step. The page asks `classRules` for the hero and its
 * classes at each step and keeps nothing of them but the chosen slot.
 */
#include "growth/classes/YLZhuanZhiView.h"

#include "core/assets/heroPictures.h"
#include "growth/cardEffects.h"
#include "growth/classes/YLZhuanZhiCtrl.h"
#include "growth/classes/classRules.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/CardFrame.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"

namespace {

constexpr int classCount = 5;
// Counted from the start of the vanishing clip. It has to stay below `YLZhuanZhiCtrl::changeTime`,
// as the next step lasts for the difference.
constexpr Millis revealChangeAt = 1000;

std::string cellName(int slot) {
    return "_item" + std::to_string(slot + 1);
}

} // namespace

void YLZhuanZhiView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({YLMercView::LAYOUT}, {this, [this] { setUiRPath("yingling/zhuanzhi.ui"); }});
}

void YLZhuanZhiView::onInitView() {
    before = cardEffects::putCard(*this, "_before");
    after = cardEffects::putCard(*this, "_after");
    before->hideLv();
    after->hideLv();
    setText("_N_label_value", std::to_string(classRules::price()));
    for (int slot = 0; slot < classCount; ++slot)
        bindTouchEvent(cellName(slot), {this, [this, slot] { choose(slot); }});
    // `chosenSlot` may still be `noSlot` here; `classRules::order` answers that with an empty
    // order.
    bindTouchEvent("_btnCp", {this, [this] { YLZhuanZhiCtrl::getInstance().changeClass(chosenSlot); }});
}

void YLZhuanZhiView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_SHOW_ZHUANZHI_EFFECT, {this, &YLZhuanZhiView::playChange});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, [this] {
                                                          if (CustomSocket::getInstance().isCatchingUp())
                                                              showZhuanZhi(); // the answer to a change may be lost
                                                      }});
}

void YLZhuanZhiView::onActive() {
    ContentView::onActive();
    // A step left from an earlier change would otherwise go off later and move the hero to the
    // second card.
    nextStep.stop();
    showZhuanZhi();
}

void YLZhuanZhiView::showZhuanZhi() {
    const MercBaseInfo* hero = classRules::mainHero();
    const std::vector<int> classes = hero ? classRules::classesOf(*hero) : std::vector<int>();
    // The first choice is the first class that the hero does not have. With classes {11, 12, 13},
    // a hero of 11 gets slot 1 and a hero of 13 gets slot 0.
    if (chosenSlot == noSlot && !classes.empty())
        chosenSlot = classes.front() == hero->mercCfgId ? 1 : 0;
    before->setInfo(hero);
    after->setInfo(nullptr);
    showClasses(classes);
}

void YLZhuanZhiView::showClasses(const std::vector<int>& classes) {
    for (int slot = 0; slot < classCount; ++slot) {
        // A slot past the end of the list, or one without a template, is drawn empty: no picture,
        // the plain frame, mark 0 and no choice.
        const MercInitCfgVo* kind =
            slot < std::ssize(classes) ? YLStartManager::getInstance().getMercInitCfgVo(classes[slot]) : nullptr;
        const auto cell = q(cellName(slot));
        CardFrame(*this, {"_frame", "_N_bitmap_head"}, cell)
            .showPicture(kind ? heroPictures::head(kind->resId) : "", kind ? kind->star : CardFrame::plainGrade);
        heroMarks::showClass(*c("_N_canvas_car", cell), kind ? kind->zhuanzhi : 0);
        setShown(q("_N_canvas_choose", cell), kind && slot == chosenSlot);
    }
}

void YLZhuanZhiView::choose(int slot) {
    const MercBaseInfo* hero = classRules::mainHero();
    const std::vector<int> classes = hero ? classRules::classesOf(*hero) : std::vector<int>();
    // Empty cells are bound to touches as well, so the slot may lie beyond the list.
    if (slot >= std::ssize(classes))
        return;
    if (classes[slot] == hero->mercCfgId)
        return warn(classRules::SAME_CLASS_TEXT);
    chosenSlot = slot;
    showClasses(classes);
}

void YLZhuanZhiView::playChange() {
    cardEffects::vanish(*before);
    nextStep.start(revealChangeAt, {this, &YLZhuanZhiView::revealChange});
}

void YLZhuanZhiView::revealChange() {
    // The hero is read again at this moment, so the second card shows it as the roster has it now.
    before->setInfo(nullptr);
    after->setInfo(classRules::mainHero());
    cardEffects::appear(*after);
    // 2600 - 1000 leaves 1600 ms for the new card, before the hero returns to the first one.
    nextStep.start(YLZhuanZhiCtrl::changeTime - revealChangeAt, {this, &YLZhuanZhiView::showZhuanZhi});
}
