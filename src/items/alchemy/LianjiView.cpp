/*
 * Shows the alchemy state and plays the last result. Everything on show is read from LianJiMgr:
 * updateView runs once the layout is ready, on activation, on each state notification and when
 * LianJiCtrl has a result. Buttons only send a request, and the page changes when the answer
 * arrives. A result is filled in while hidden and appears when the effect completes.
 */
#include "items/alchemy/LianjiView.h"

#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "items/alchemy/LianJiCtrl.h"
#include "items/alchemy/LianJiDefine.h"
#include "items/alchemy/LianJiMgr.h"
#include "items/alchemy/alchemyRules.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int backgroundPicture = 10;
constexpr int brewText = 1203, timesText = 337, freeTriesText = 785, levelText = 1858;
constexpr int tenTriesText = 1337, tenTriesPromiseText = 1338;
constexpr double refreshSeconds = 60;
constexpr std::string_view effectFile = "Assets/Effects/ui/refine/lj.atf";
constexpr Point effectCentre{440, 196};

std::string_view resultPicture(int kind) {
    switch (kind) {
    case LianJiDefine::TYPE_GET_NORMAL: return "Assets/GoodsIcon/goldmakd/wz_pt.png";
    case LianJiDefine::TYPE_GET_BIG: return "Assets/GoodsIcon/goldmakd/wz_cg.png";
    case LianJiDefine::TYPE_GET_SUPER: return "Assets/GoodsIcon/goldmakd/wz_dcg.png";
    default: return {};
    }
}

} // namespace

void LianjiView::init() {
    ContentView::init();
    setBackgroundKey(backgroundPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("goldmake/goldmake.ui");
}

void LianjiView::onInitView() {
    // The layout draws both bars full, so their widths are read before they are set to 0;
    // showProgress scales from these values.
    levelBarWidth = q("_N_bitmap_exp")->width();
    progressLineWidth = q("_N_canvas_linein")->width();
    q("_N_bitmap_exp")->setWidth(0);
    q("_N_canvas_linein")->setWidth(0);
    setUpButton("_N_btn_1", 1, LianJiDefine::TYPE_LIANJI_1);
    setUpButton("_N_btn_10", 10, LianJiDefine::TYPE_LIANJI_10);
    setText("_N_10time_sld_2", LanguageConfig::Get(tenTriesText));
    setText("_N_10time_sld", LanguageConfig::Get(tenTriesPromiseText));
    bindTouchEvent("_N_bitmap_bg_tips",
                   {this, [] { GameDispatcher::sendNotify(LianJiCtrl::EVENT_SHOW_UI_LIANJIN_TIP); }});
    updateView();
}

void LianjiView::setUpButton(std::string_view buttonName, int tries, int kind) {
    setText(buttonName, LanguageConfig::Get(brewText) + std::to_string(tries) + LanguageConfig::Get(timesText));
    // The kind is captured by value because the handler outlives this call; the number of tries
    // only goes into the caption.
    bindTouchEvent(buttonName, {this, [kind] { LianJiCtrl::getInstance().requestLianJi(kind); }});
}

void LianjiView::updateView() {
    // Without a skin there are no parts to fill; onInitView calls this again once they exist.
    if (!skin())
        return;
    const LianJiMgr& alchemy = LianJiMgr::getInstance();
    // Until the first state is known the buttons stay unusable and the rest of the page is left as
    // it is.
    for (const char* button : {"_N_btn_1", "_N_btn_10"})
        setUsable(*b(button), alchemy.lianJiInfo.isKnown());
    if (!alchemy.lianJiInfo.isKnown())
        return;
    showPrices(*alchemy.lianJiInfo);
    showProgress(*alchemy.lianJiInfo);
    // Hidden before the effect starts, so the new sum and picture are not seen until it completes.
    // A state notification also comes through here and plays the effect again.
    setResultShown(false);
    if (alchemy.getInfo) {
        fillResult(*alchemy.getInfo);
        playEffect();
    }
}

void LianjiView::showPrices(const SCMD2700& state) {
    const bool isFree = state.c_freeTimes.value > 0;
    // The free label and the price share the single try's place, so exactly one of them shows; the
    // price for ten is shown in either case.
    setShown("_N_label_free", isFree);
    setShown("_N_1time_diamond", !isFree);
    setShown("_N_1time_label", !isFree);
    setText("_N_label_free", LanguageConfig::Get(freeTriesText) + std::to_string(state.c_freeTimes.value));
    setText("_N_1time_label", std::to_string(state.a_nextCost));
    setText("_N_10time_label", std::to_string(state.b_nextTenCost));
}

void LianjiView::showProgress(const SCMD2700& state) {
    setText("_N_label_ljs", LanguageConfig::substitute(levelText, state.g_lianjiLv.value));
    setText("_N_label_gold_value", "+" + std::to_string(alchemyRules::bonusGold(state)));
    setText("_N_label_jc", std::to_string(state.f_pool));
    // A full width of 200 and a share of 0.25 give 50. The second bar uses the state's own maximum
    // and not the level table.
    q("_N_bitmap_exp")->setWidth(levelBarWidth * alchemyRules::levelShare(state));
    q("_N_canvas_linein")->setWidth(progressLineWidth * fraction(state.d_exp.value, state.e_maxExp.value));
}

void LianjiView::fillResult(const SCMD2701& result) {
    setText("_N_label_resultgold", std::to_string(result.a_gold));
    bitmap("_N_label_resulttext")->load(resultPicture(result.b_type.value));
}

void LianjiView::setResultShown(bool shown) {
    for (const char* part : {"_N_label_resultgold", "_N_label_resulttext", "_N_canvas_goldresult", "_N_canvas_goldbg"})
        setShown(part, shown);
}

void LianjiView::playEffect() {
    // The movie is made once and then restarted, so its completion listener is added only once.
    if (effect) {
        effect->Stop();
        return effect->Play();
    }
    effect = add<EffectMovie>(effectFile, 1, effectCentre);
    effect->touchable = false;
    effect->addEventListener(EffectMovie::EVENT_COMPLETE, {this, [this] { setResultShown(true); }});
}

void LianjiView::listen(Listening& on) {
    on.notification(LianJiMgr::STATE_CHANGE, {this, &LianjiView::updateView});
    on.frame({this, &LianjiView::onFrame});
}

void LianjiView::askServer() {
    LianJiMgr::getInstance().lianJiInfo.ask();
}

void LianjiView::onFrame(double seconds) {
    // Frame times add up until they pass 60 seconds. The count then starts from 0, and the small
    // excess is dropped.
    secondsSinceRequest += seconds;
    if (secondsSinceRequest <= refreshSeconds)
        return;
    secondsSinceRequest = 0;
    askServer();
}
