/*
 * Fills one window from the shared `Tujian2Mgr`: a column that lists either the chapters or the
 * heroes of the open one, and beside it the page of the chosen hero. Each choice first changes the
 * state and then redraws from it. The filter and the hero are kept here, the open chapter and
 * `_cfgId` in the manager. A new filter or hero goes through `refresh`, while opening a chapter or
 * a notification from the server redraws the lists alone, so that the page keeps its hero.
 */
#include "summon/codex/heroBook/Tujian2View.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/Tujian2Ctrl.h"

namespace {

constexpr int infoText = 1559, skillsText = 1560, closeText = 1561;
constexpr ListSetup chapterRows{
    .grid = {.row = 14, .rowSide = 52, .colSide = 227, .rowGap = 5}, .pageSize = 20, .isTween = true, .barGap = 10};
constexpr ListSetup nameRows{
    .grid = {.row = 15, .rowSide = 50, .colSide = 219}, .pageSize = 20, .isTween = true, .barGap = 10};

Tujian2Mgr& book() {
    return Tujian2Mgr::getInstance();
}

// The offset makes the first filter, `EVERY_HERO`, ask for description 0 and the one after it for
// 1.
std::string filterName(int type) {
    return TuJianCmd::getArrtiTypeDes(type - Tujian2Mgr::EVERY_HERO);
}

} // namespace

void Tujian2View::init() {
    PopWindow::init();
    setUp({.key = PopKey::YINGLING_ZILIAO,
           .layout = "tujian/tujian2_main.ui",
           .classes = {std::string(Tujian2Item::LAYOUT), std::string(Tujian2NameItem::LAYOUT),
                       std::string(Tujian2Combo::LAYOUT)},
           .veil = Veil::dark,
           .closeButton = "_N_close",
           .closeText = closeText});
}

void Tujian2View::onInitView() {
    bitmap("_N_bg")->load("Assets/singleTexture/contentbg/13.png");
    buildLists();
    buildFilter();

    page.emplace(*this);
    setText("_N_label_info", LanguageConfig::Get(infoText));
    setText("_N_label_skill", LanguageConfig::Get(skillsText));
    bindTouchEvent("_N_label_info", {this, [this] { page->turnTo(HeroBookPage::Leaf::info); }});
    bindTouchEvent("_N_label_skill", {this, [this] { page->turnTo(HeroBookPage::Leaf::skills); }});
    bindTouchEvent("_N_next", {this, &Tujian2View::chooseNextHero});
}

void Tujian2View::buildLists() {
    chapters = make<Tujian2List>(chapterRows, q("_N_list"));
    chapters->onSelect({this, &Tujian2View::openChapter});
    heroes = make<Tujian2NameList>(nameRows, q("_N_list2"));
    heroes->onSelect({this, &Tujian2View::chooseHero});

    header = make<Tujian2Item>(Tujian2Item::Mode::down);
    replaceElement(header, q("_N_show_chap"));
    // The touch is bound by name, so the header needs its own name first. It is the way back from
    // the heroes to the chapters.
    header->name = "openChapter";
    bindTouchEvent(header->name, {this, [this] { list(Listed::chapters); }});
    list(Listed::chapters);
}

void Tujian2View::buildFilter() {
    for (int type = Tujian2Mgr::EVERY_HERO; type <= TuJianCmd::groupCount; ++type) {
        const std::string button = "_N_btn_choose_" + std::to_string(type);
        setText(button, filterName(type));
        bindTouchEvent(button, {this, [this, type] { chooseFilter(type); }});
    }
    filterMenu.attach(q("_N_select_panel"));
    bindTouchEvent("_N_btn_choose", {&filterMenu, &FloatingMenu::open});
}

void Tujian2View::listen(Listening& on) {
    on.notification(Tujian2Instance::TUJIAN_INFO_CHANGE, {this, &Tujian2View::showLists});
}

void Tujian2View::fill() {
    // With nobody chosen, as after a change of filter, the first hero under the filter steps in.
    // If there is still none, `_cfgId` becomes 0 and the page is given the empty value.
    if (!_currentVo)
        _currentVo = book().getFirst(_selectType);
    book()._cfgId = _currentVo ? _currentVo->cfg : 0;
    setText("_N_btn_choose", filterName(_selectType));
    page->show(_currentVo);
    showLists();
}

void Tujian2View::askServer() {
    Tujian2Ctrl::getInstance().req_info();
}

void Tujian2View::showLists() {
    // Chapters are matched by `id` but heroes by `cfg`, because a hero's `id` is that of his
    // chapter and would be the same for the whole list.
    chapters->data().update(book().getAllChap(_selectType), &TujianVo::id);
    header->setData(book().getChap(book()._chapId, _selectType));
    heroes->data().update(book().getChapInfo(book()._chapId, _selectType), &TujianVo::cfg);
}

void Tujian2View::list(Listed what) {
    setShown("_chapters", what == Listed::chapters);
    setShown("_heroes", what == Listed::heroes);
}

void Tujian2View::chooseFilter(int type) {
    _selectType = type;
    // Without this `fill` would keep the old hero, who may not belong to the new filter.
    _currentVo.reset();
    list(Listed::chapters);
    refresh();
}

void Tujian2View::openChapter(const TujianVo& chapter) {
    book()._chapId = chapter.id;
    heroes->moveToTop(true);
    showLists();
    list(Listed::heroes);
}

void Tujian2View::chooseHero(const TujianVo& hero) {
    _currentVo = hero;
    refresh();
}

void Tujian2View::chooseNextHero() {
    // The next hero may stand in another chapter. The open chapter moves along with him before the
    // redraw, so that header and names fit the page. With no next hero nothing changes.
    if (const std::optional<TujianVo> next = book().getNext(_currentVo, book()._chapId, _selectType)) {
        book()._chapId = next->id;
        chooseHero(*next);
    }
}
