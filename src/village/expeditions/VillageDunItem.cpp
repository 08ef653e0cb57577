/*
 * Draws a dungeon as a track on which the crew, the monsters and the digging effect share one
 * horizontal scale. showItem takes the server time once and derives state and progress from it, so
 * the parts agree with each other. trackX turns progress into a position for all three. The
 * digging effect lives on between fills: it is moved while the run lasts, and stopped when the run
 * stops or VILLAGE_MAIN_CLOSE is sent.
 */
#include "village/expeditions/VillageDunItem.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "heroes/roster/YLStartManager.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"

namespace {

constexpr double trackStart = 180, trackLength = 310;
constexpr double crewTop = 87, crewStep = 40;
constexpr int markerCount = 7;
constexpr Point frameOffset{-6, -10};
constexpr Point diggingOffset{20, 103};
constexpr double diggingSeconds = 120, diggingFrameRate = 15;

// How a marker is drawn. A frame goes with a fixed side, because showMarker returns before placing
// the frame when the side is 0.
struct MarkerLook {
    std::string picture;
    double top;
    double side = 0; // 0: the picture's own size
    std::string_view frame = {};
};

// Progress 0 gives 180, 0.5 gives 335 and 1 gives 490.
double trackX(double progress) {
    return trackStart + trackLength * progress;
}

// Table positions are tenths of the track: 4 becomes 0.4, which trackX puts at 304.
double placeOf(const VillageDunMonCfg& figure) {
    return figure.pos / 10.0;
}

// Icons up to LAST_BATTLE_ICON name a picture file: 0 loads role.png at height 95, and 1 loads
// 1.png at 92. Higher ones are monster ids and show the monster's head, larger and in another
// frame for a boss. An unknown monster gives nullopt, and showMarker hides the marker.
std::optional<MarkerLook> lookOf(const VillageDunMonCfg& figure) {
    if (const int icon = figure.icon; icon <= VillageDunMonCfg::LAST_BATTLE_ICON)
        return MarkerLook{.picture =
                              "Assets/Effects/Battle/Icon/new/" + (icon == 0 ? "role" : std::to_string(icon)) + ".png",
                          .top = icon == 0   ? 95.0
                                 : icon == 1 ? 92.0
                                             : 97.0};
    const MonsterVo* monster = MSSceneManger::getInstance().getMonster(figure.icon);
    if (!monster)
        return std::nullopt;
    const std::string head = battlePictures::monsterHead(monster->headId);
    return monster->bossTag > 0 ? MarkerLook{.picture = head, .top = 80, .side = 40, .frame = "village7"}
                                : MarkerLook{.picture = head, .top = 90, .side = 30, .frame = "village8"};
}

std::pair<std::string, std::uint32_t> stateLine(const SCMD5000Info& expedition, ExpeditionState state) {
    switch (state) {
    case ExpeditionState::awardsWaiting: return {LanguageConfig::phrase("点击领取奖励"), Color::COLOR_GREEN};
    case ExpeditionState::running: return {TimeUtil::getTimeStr(expedition.c_end_time), Color::COLOR_WHITE};
    case ExpeditionState::ended: return {LanguageConfig::phrase("探索完成,结算中.."), Color::COLOR_WHITE};
    case ExpeditionState::paused: return {LanguageConfig::phrase("探索暂停,请派出英灵"), Color::COLOR_RED};
    // The line stays empty for a preview; showState writes its opening condition into another
    // label.
    case ExpeditionState::preview: break;
    }
    return {"", Color::COLOR_WHITE};
}

} // namespace

void VillageDunItem::onInitView() {
    GameDispatcher::addNotify(VillageInstance::VILLAGE_MAIN_CLOSE, {&digging, &EffectSlot::stop});
    ItemCell::onInitView();
}

void VillageDunItem::showItem(const SCMD5000Info& expedition) {
    // Used without a test, so a record shown here, previews included, needs a row in the dungeon
    // table.
    const VillageDunCfg& dungeon = *VillageMgr::getInstance().getDunCfg(expedition.a_id.value);
    const double now = TimeMgr::getInstance().serverTimeSec();
    const ExpeditionState state = expeditionRules::stateOf(expedition, now);
    const bool isOpen = state != ExpeditionState::preview;
    const double progress = expeditionRules::progressOf(expedition, now);

    name = "dungeon" + std::to_string(dungeon.id);
    setText("_N_label_name", dungeon.title());
    t("_N_label_name")->setColor(Color::StarColor(dungeon.quality));
    bitmap("_N_bg")->load(isOpen ? "Assets/singleTexture/mineBg/" + std::to_string(dungeon.icon) + ".jpg" : "");
    showState(expedition, state);
    showCrew(expedition, progress);
    showDigging(state == ExpeditionState::running, progress);

    const auto figures = VillageMgr::getInstance().getMonArr(dungeon.id);
    for (int index = 0; index < markerCount; ++index) {
        // A monster goes as soon as the crew reaches it: at progress 0.4 the one at position 4 is
        // hidden and the one at 5 stays. Markers without a figure get null, so that none is left
        // from an earlier fill.
        const bool isAhead =
            isOpen && index < std::ssize(figures) && progress < 1 && placeOf(figures[index]) > progress;
        showMarker(index, isAhead ? &figures[index] : nullptr);
    }
}

void VillageDunItem::showState(const SCMD5000Info& expedition, ExpeditionState state) {
    const auto [text, color] = stateLine(expedition, state);
    setText("_N_label_time", text);
    t("_N_label_time")->setColor(color);
    const bool isLocked = state == ExpeditionState::preview;
    // In a preview c_end_time holds the town hall level that opens the dungeon, not a time, so it
    // goes into the phrase as it is.
    setText("_N_label_open_des",
            isLocked ? LanguageConfig::phrase("市政厅{0}级开启该地下城", expedition.c_end_time) : "");
    setShown("lock", isLocked);
    setShown("_N_award_tip", state == ExpeditionState::awardsWaiting);
}

void VillageDunItem::showCrew(const SCMD5000Info& expedition, double progress) {
    for (int place = 1; place <= villageRules::crewSize; ++place) {
        const auto slot = q("_mer" + std::to_string(place));
        slot->setVisible(place <= std::ssize(expedition.e_roles));
        if (!slot->visible())
            continue;
        // The crew queues to the left of the progress point. At 0.5, which is 335, the first hero
        // stands at 295 and the second at 255.
        slot->setPosition(trackX(progress) - crewStep * place, crewTop);
        const auto* hero = YLStartManager::getInstance().getMercInitCfgVo(expedition.e_roles[place - 1].a_id.value);
        bitmap("_N_bitmap_headicon", slot)->load(hero ? heroPictures::head(hero->resId) : "");
    }
}

void VillageDunItem::showMarker(int index, const VillageDunMonCfg* figure) {
    const auto marker = bitmap("_N_bitmap_mon" + std::to_string(index));
    const auto frame = bitmap("_N_bitmap_monbg" + std::to_string(index));
    const std::optional<MarkerLook> look = figure ? lookOf(*figure) : std::nullopt;
    marker->setVisible(look.has_value());
    frame->setVisible(look && !look->frame.empty());
    if (!look)
        return;
    marker->setPosition(trackX(placeOf(*figure)), look->top);
    marker->load(look->picture);
    // Set on each fill, because the marker may have had a fixed side for an earlier figure.
    marker->setAutoSize(look->side == 0);
    if (look->side == 0)
        return;
    marker->setSize(look->side, look->side);
    // Taken from the marker's own position, so the marker has to be placed first.
    frame->setPosition(marker->x() + frameOffset.x, marker->y() + frameOffset.y);
    // The texture is searched for only when the frame does not carry it yet.
    if (frame->textureName != look->frame)
        frame->autoSearchTexture(look->frame, "main");
}

void VillageDunItem::showDigging(bool running, double progress) {
    const Point place{trackX(progress) + diggingOffset.x, diggingOffset.y};
    if (!running)
        digging.stop();
    else if (digging.isPlaying())
        digging.movie()->setPosition(place.x, place.y);
    else
        digging.play(*this, "Assets/Ui/village/effect/chutou.atf",
                     {.place = place, .seconds = diggingSeconds, .frameRate = diggingFrameRate});
}
