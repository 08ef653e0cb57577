/*
 * Shows one line of tutorial dialogue beside a figure whose picture and name come from a system
 * value. The controls are filled once the layout is there, while Show puts the view on the guide
 * layer and fades it in without waiting for that.
 */
#include "guide/tutorial/GuideDialogView.h"

#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Image.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"
#include "guide/sharedTexts.h"
#include "ui/view/veil.h"

namespace {

constexpr int figureValue = 140;
constexpr double fadeSeconds = 0.5;

struct Figure {
    std::string picture, name;
};

// The value reads ["picture","name"].
Figure guideFigure() {
    std::string text = EntryMgr::getInstance().getSysValue(figureValue).value_or("");
    std::erase_if(text, [](char c) { return c == '[' || c == ']' || c == '"'; });
    // The added commas make both searches succeed. ["a","b"] has become a,b and now a,b,, which
    // gives "a" and "b"; an empty value gives two empty strings.
    text += ",,";
    const std::size_t name = text.find(',') + 1;
    return {text.substr(0, name - 1), text.substr(name, text.find(',', name) - name)};
}

} // namespace

void GuideDialogView::init() {
    ModuleBaseView::init();
    setUiRPath("newerGuide/Story_Scene.ui");
}

void GuideDialogView::onInitView() {
    const Figure figure = guideFigure();
    setText("_N_Label_djjx_1", LanguageConfig::Get(tapHintText));
    setText("_N_Label_npc_1", figure.name);
    bitmap("_L_BitmapEx_imgL_1")->load("Assets/ModelPic/Player/Head/" + figure.picture + ".png");
    // The figure stands on the left, so the right-hand picture isn't needed.
    hide("_L_BitmapEx_imgR_1");

    const auto talk = make<ColorTxt>(t("_N_Label_talk_1").get());
    talk->name = "guideLine";
    talk->setTxt(line);
}

void GuideDialogView::Show() {
    LayerMgr::GuideLayer->addChild(share(this));
    setAlpha(0);
    Tween::to(this, fadeSeconds).fadeTo(1);
}

void GuideDialogView::ShowBg() {
    // Index 0 puts the veil behind the dialogue's other children.
    addChildAt(makeVeil(Veil::clear), 0);
}

void GuideDialogView::dispose() {
    // A fade still under way would otherwise go on working on a disposed view.
    Juggler::getInstance().removeTweens(this);
    dropHandlers(); // the layout may still be on its way
    ModuleBaseView::dispose();
}
