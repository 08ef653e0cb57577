/*
 * Shows what the next rank would bring to the chosen emblem, asks the server for it and plays the
 * outcome. EmblemGrowthPage picks the emblem and calls showDetails() when it has a table row;
 * advance() checks and sends through EmblemCtrl with the settings of `stones` and `protection`.
 * The answer comes back as a notification to showResult(), which plays the ring and the words but
 * redraws no figures.
 */
#include "emblems/emblems/EmblemAdvanceView.h"

#include "core/tables/LanguageConfig.h"
#include "emblems/cards/EmblemItem.h"
#include "emblems/cards/outcomeWords.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemCtrl.h"
#include "engine/base/numbers.h"
#include "heroes/picker/YLSelectInstance.h"
#include "pages/ShowContentEvent.h"
#include "pages/showWithPage.h"

#include <algorithm>

namespace {

constexpr int rankText = 765, nextRankText = 766, advancedText = 1207, failedText = 1208;
constexpr int stoneSourcesText = 1241, exchangeText = 1242, marketText = 1243;

// OK and CANCEL stand for two destinations, matching the labels that offerStoneSources() gives
// them, so the two functions must be changed together. Any other answer leads nowhere.
void openStoneSource(const CloseEvent& answer) {
    if (answer.detail == Alert::OK)
        ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_CHANGE);
    else if (answer.detail == Alert::CANCEL)
        ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_MARKET);
}

void offerStoneSources() {
    showWithPage(LanguageConfig::Get(stoneSourcesText), {.flags = Alert::OK | Alert::CANCEL,
                                                         .width = 400,
                                                         .height = 250,
                                                         .para = {.OKLabel = LanguageConfig::Get(exchangeText),
                                                                  .CancelLabel = LanguageConfig::Get(marketText)},
                                                         .closeHandler = &openStoneSource});
}

} // namespace

EmblemAdvanceView::EmblemAdvanceView()
    : EmblemGrowthPage({"emblem/emblem_mohua.ui", EmblemInstance::EMBLEM_ITEM_ADVANCE,
                        YLSelectInstance::MERC_SELECT_EMBLEM_ADVANCE, &EmblemMgr::ADVANCE_ITEM, "_N_label_jjnum_"}) {}

void EmblemAdvanceView::onInitView() {
    EmblemGrowthPage::onInitView();
    pageControls::setCaptions(*this, {{"_N_label_tips", 1505},
                                      {"_N_label_expense_1", 1506},
                                      {"_N_label_autobuy_2", 1501},
                                      {"_N_label_failtips", 1507},
                                      {"_N_label_autobuy_3", 1508},
                                      {"_N_label_jj_1", 1509},
                                      {"_N_label_jj_2", 1509},
                                      {"_N_label_rate_1", 1510},
                                      {"_N_btn_jj_1", 1511},
                                      {"_N_btn_jj_2", 1504}});
    // Made here because it needs the controls of the layout. showDetails() and advance() use
    // `stones` unchecked, so neither may run before this.
    stones.emplace(*this, "_N_canvas_choose_bg4");
    protection.attach(q("_N_canvas_choose_bg3", q("_details")), *q("_N_label_touch"));
    bindTouchEvent("_N_btn_jj_1", {this, &EmblemAdvanceView::advance});
    bindTouchEvent("_N_btn_jj_2", {this, [] { offerStoneSources(); }});
}

void EmblemAdvanceView::listen(Listening& on) {
    EmblemGrowthPage::listen(on);
    on.notification(EmblemInstance::EMBLEM_ITEM_ADVANCE_RESULT, {this, &EmblemAdvanceView::showResult});
}

void EmblemAdvanceView::showDetails(const ItemBase& emblem, const ItemCfg& row) {
    EmblemMgr& model = EmblemMgr::getInstance();
    const EmblemRankCfg *rank = model.get_rank_cfg(emblem.rank), *next = model.get_rank_cfg(emblem.rank + 1);
    // Only cfg_id and strong are copied, which keeps the emblem's rank out of the base value. The
    // rank is shown as a factor instead: a base of 200 with an att_rate of 0.5 reads as 200 times
    // 1.5.
    const std::string base = std::to_string(valueOf({.cfg_id = emblem.cfg_id, .strong = emblem.strong}));
    const auto raised = [&](const EmblemRankCfg& at) {
        return LanguageConfig::phrase("{0}x{1}", base, emblemRules::shortDecimal(1 + at.att_rate));
    };
    // Past the last rank there is no next row. The second column then has a kind but no figure or
    // value, and showColumn() hides its caption.
    showColumns({&row, std::to_string(emblem.rank) + LanguageConfig::Get(rankText), rank ? raised(*rank) : base},
                next ? Column{&row, std::to_string(next->id) + LanguageConfig::Get(nextRankText), raised(*next)}
                     : Column{&row});

    const EmblemRankCfg terms = rank ? *rank : EmblemRankCfg{};
    stones->show(emblemRules::materialFor(terms));
    setText("_N_protect_cost", std::to_string(terms.protect_cost));
    setText("_N_label_rate", std::to_string(toInt32(terms.success_rate * 100)) + "%");
    // add_rate counts tenths of a percent: 25 stands for 2.5%.
    setText("_N_label_rate_add", "+" + emblemRules::shortDecimal(emblem.add_rate / 10.0) + "%");
}

void EmblemAdvanceView::advance() {
    const ItemRef emblem = chosen();
    // A null emblem reaches the check too, and the send relies on advanceRefusal() answering it
    // with a tip. Both calls read the same two options, so what was checked is what is sent.
    if (!refuses(emblemRules::advanceRefusal(emblem.get(), protection.isOn(), stones->buysMissing())))
        EmblemCtrl::getInstance().do_advance(emblem->world_id, protection.isOn(), stones->buysMissing());
}

void EmblemAdvanceView::showResult(Event& event) {
    // Found by the id that do_advance() noted, since the player may have chosen another emblem by
    // now.
    const ItemRef emblem = ItemManager::getInstance().get_item_by_id(EmblemMgr::getInstance().workedOn);
    const auto slot = std::ranges::find(slots, emblem, &EmblemItem::_vo);
    // The null test is needed besides the search: a null emblem would match an empty slot, whose
    // _vo is null as well.
    if (!emblem || slot == slots.end())
        return;
    const bool succeeded = event.data.get<bool>();
    (*slot)->PlayEffect(succeeded ? EmblemItem::SUCCESS_RING : EmblemItem::FAILURE_RING);
    if (succeeded)
        outcomeWords::floatSuccess(advancedText, outcomeWords::lowerY);
    else
        outcomeWords::floatFailure(failedText);
}
