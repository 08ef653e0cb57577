// A new player's first hour, by taps alone: the introduction, the tutorial, and then whatever the task line names,
// into the third area. It guards the sample's numbers: no task is out of reach, and nothing runs out.
#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepHandOut.h"
#include "battle/screen/speedRules.h"
#include "core/tables/EntryMgr.h"
#include "engine/text/TextField.h"
#include "growth/levels/feedingRules.h"
#include "heroes/cards/TeamStrip.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartManager.h"
#include "home/task/TaskManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/EquipItem.h"
#include "items/economy/EconomyManager.h"
#include "items/equip/equipRules.h"
#include "support/GuideWalk.h"
#include "support/HomeWalk.h"
#include "support/gearScreen.h"
#include "ui/modal/TipsManager.h"
#include "ui/windows/PopContainer.h"

#include <gmock/gmock.h>

#include <set>

using testing::UnorderedElementsAre;

namespace {

constexpr std::string_view taskLine = "_N_bitmapex_taskbg", resultButton = "_L_btn_close_1", signInNotice = "notice11",
                           autoButton = "_N_bitmap_zd";
// Out of a level's reward, a level-up, a task's reward, a shop's offer, a boss that was found, a result, a new hero and
// a gift.
constexpr std::string_view waysOn[] = {"closeBtn",    "_N_Button_ok_1", "_N_btn_close_1", "_N_btn_mk",
                                       "_L_btn_rtym", resultButton,     "_N_btn_close",   "_btn"};
constexpr int ownHero = 1, lastStage = 21, crystalsForASummon = 99;
constexpr int mostTries = 12; // at one task: the third area holds up whoever only fights on
// Both bounds are exclusive: the walk has to end with 21 to 199.
constexpr std::uint32_t leastEnergy = 20, mostEnergy = 200;

// finishTheTask drives the hour: it reads the current task, lets workAtTheTask choose a way to
// further it, clears the windows that follow and taps the task line for the reward. Each helper
// starts from the main screen or finds its own way there, so closeWindows and goHome between steps
// are part of the contract.
class FirstHour : public HomeWalk<GuideWalk<>> {
protected:
    FirstHour() {
        // The world is set up in the constructor, before the test body takes its first step to the
        // hero pick.
        game.world.startWith("tellsStories", true);
        leaveTutorialTo(newPlayerId);
    }

    static YLStartManager& roster() { return YLStartManager::getInstance(); }
    static const EconomyInfo& purse() { return EconomyManager::getInstance().economy(); }

    static const TaskVo& task() {
        TaskManager& tasks = TaskManager::getInstance();
        // Takes the first record, so there has to be one. It is looked up anew at each call: once
        // a reward is claimed, task() means the next task, and whoever needs the old one must copy
        // its id.
        return *tasks.getTaskVo(tasks.getAllRec().begin()->first);
    }
    static bool isTaskDone() { return TaskManager::getInstance().isFinished(task()); }

    static bool isCleared(int stage) {
        return MSSceneManger::getInstance().progressOf(stage).searchRate == CopyVo::FULL_RATE;
    }

    // A row scrolled below the window can still count as shown, so its top must also lie above
    // 720. The first condition guards the second, which uses the row at once.
    bool isInView(std::string_view row) const { return isShown(row) && shown(row)->localToGlobal({}).y < 720; }

    // At ten frames a second, which keeps an hour of play cheap.
    void idle(Millis time) {
        // Time is spent in whole steps of 100 ms, so 700 makes seven frames and 250 would make
        // three.
        for (; time > 0; time -= 100) {
            clock->advance(100);
            tick();
        }
    }

    // Through the scenes, at the highest speed and with the hand battles left to the heroes.
    void watchUntil(const std::function<bool()>& done) {
        // At most one tap per look, then 300 ms for it to take effect. A thousand looks make 300
        // seconds of play. Giving up throws, because a fatal assertion would leave this function
        // alone and let its caller carry on.
        for (int looks = 0; !done(); ++looks) {
            if (looks == 1000)
                throw std::runtime_error("the scene does not end");
            if (isShown("_N_lable_jx"))
                tap(blankPlace);
            else if (isShown("turnArrow"))
                tap(autoButton);
            else if (isShown("_N_canvas_speedHitArea") && rowsShowing().empty() &&
                     StepHandOut::multiple < speedLimit().highest)
                tap("_N_canvas_speedHitArea");
            idle(300);
        }
    }

    // A frame's band runs beside words, not through them.
    static void expectNoWordsUnder(const Rect& frame, const Sprite& within) {
        constexpr double band = 9, leading = 4;
        // Shrunk by the band on each side. Words that touch the band meet the frame and the
        // shrunken frame differently: with a frame from 100 to 200, words from 105 to 150 keep 105
        // to 150 in one but 109 to 150 in the other. Words from 120 to 180, or wholly outside,
        // give the same for both.
        const Rect framed = frame.inflated(-band);
        for (const Ref<DisplayObject>& child : within.children()) {
            // Goes down into visible containers alone, so words in a hidden window do not count.
            if (const auto* container = dynamic_cast<const Sprite*>(child.get()); container && child->visible())
                expectNoWordsUnder(frame, *container);
            const auto* label = dynamic_cast<const TextField*>(child.get());
            if (!label || !label->visible())
                continue;
            const Rect line = label->textBounds();
            // The leading comes off the top and bottom, as a line's box is taller than its
            // letters. Both corners are then turned into stage coordinates, in which the frame is
            // compared.
            const Point from = label->localToGlobal({line.x, line.y + leading});
            const Point to = label->localToGlobal({line.right(), line.bottom() - leading});
            const Rect words{from.x, from.y, to.x - from.x, to.y - from.y};
            EXPECT_EQ(words.intersection(frame), words.intersection(framed)) << label->text();
        }
    }

    void followTutorial(int firstRow, int lastRow) {
        for (int row = firstRow; row <= lastRow; ++row) {
            // The row has to be the only one showing; a leftover or an extra row keeps the wait
            // going until watchUntil gives up. Both ends of the range are walked.
            watchUntil([&] { return rowsShowing() == std::vector{row}; });
            pass(700);
            // Not each row needs a frame, so its absence is no failure.
            if (const Ref<DisplayObject> frame = findShown("guideFrame"))
                expectNoWordsUnder(frame->bounds(), stage);
            obey();
        }
    }

    bool isOnTop(std::string_view button) const {
        const Ref<DisplayObject> control = findShown(button);
        // Asks the stage what a tap on the middle of the control would hit. A window lying over it
        // gives another object, so a button that is shown but covered does not count.
        const DisplayObject* hit = control ? stage.hitTest(control->getBounds(&stage).center()) : nullptr;
        return hit && hit->isWithin(control.get());
    }

    void closeWindows() {
        // Each round taps one way on, and the order of waysOn decides when several are on top. It
        // returns when a look finds none, so nine windows can be closed; a tenth tap ends in the
        // exception.
        for (int closed = 0; closed < 10; ++closed) {
            idle(1500);
            if (TipsManager::current())
                tap(Point{320, 140});
            const auto way = std::ranges::find_if(waysOn, [this](std::string_view button) { return isOnTop(button); });
            if (way == std::end(waysOn))
                return;
            tap(*way);
        }
        throw std::runtime_error("a window does not close");
    }

    void claimDailyRewards() {
        // Copied as a number, since purse() refers to the live record that the reward will change.
        const auto gold = purse().gold;
        tap("_B_m_btn_6");
        idle(500);
        tap("tab_61");
        idle(1000);
        // Each drag moves the list up by 200, and the search stops as soon as the notice is in
        // view or after eight drags.
        for (int drags = 0; drags < 8 && !isInView(signInNotice); ++drags) {
            drag({320, 560}, {320, 360}, 20);
            idle(1000);
        }
        tap(signInNotice);
        idle(700);
        tap("_N_btn_lq");
        closeWindows();
        EXPECT_GT(purse().gold, gold);
    }

    void summonASpareHero() {
        const int owned = roster().GetMercNum();
        tap("_B_m_btn_5");
        tap("tab_319");
        idle(500);
        tap("summon6");
        closeWindows();
        EXPECT_EQ(roster().GetMercNum(), owned + 1);
    }

    void runTheStage() {
        tap(taskLine);
        waitFor("drops");
        idle(500);
        tap("_R_btn_maoxian_3");
        watchToTheResult();
    }

    void watchToTheResult() {
        // A button may show while the pop-up layer is still locked, so the wait also asks for the
        // lock to be gone.
        watchUntil([this] { return (isShown(resultButton) || isShown("_L_btn_rtym")) && !PopContainer::lock(); });
    }

    void fightInTheTrial() {
        tap(taskLine);
        awaitPage(PopKey::BOSSTEST_MAIN_PANEL);
        tap("_L_btn__jinru");
        watchToTheResult();
    }

    // Paid in crystals, or else the free ten at once.
    void summonHeroes() {
        tap(taskLine);
        awaitPage(PopKey::YINGLING_ZHAOHUAN);
        // Decided once, before anything is tapped, so that the tab, the button and the
        // confirmation all follow the same way of paying.
        const bool canPay = purse().crystal >= crystalsForASummon;
        if (!canPay)
            tap("tab_319");
        idle(500);
        tap(canPay ? "summon4" : "summon5");
        if (canPay)
            tap("okBtn");
        closeWindows();
        takeInTheBest();
    }

    // Whoever has more stars than a member takes his place, or the empty one. A member's twin is refused.
    void takeInTheBest() {
        // Starts at 2, so the first place is never given away. Team and spares are read again for
        // each place, because an exchange changes both.
        for (int place = 2; place <= TeamStrip::slotCount; ++place) {
            const std::vector<MercBaseInfo> team = roster().teamInOrder(MercBaseInfo::BATTLE_TEAM);
            std::vector<MercBaseInfo> spares = roster().getCanXiShengMerc();
            std::erase_if(spares, [](const MercBaseInfo& hero) { return roster().checkChuZhan(hero.mercCfgId) != 0; });
            // Material cards count as no stars at all, whatever their template says, so they rank
            // behind real heroes.
            const auto starsOf = [](const MercBaseInfo& hero) {
                return templateOf(hero)->isMaterialCard() ? 0 : templateOf(hero)->star;
            };
            if (spares.empty())
                return;
            const MercBaseInfo best = std::ranges::max(spares, {}, starsOf);
            // Places count from 1 and the team from 0. With four members, place 3 is compared with
            // team[2], and equal stars keep the member; place 5 lies past the end, so it is empty
            // and gets filled.
            if (place <= std::ssize(team) && starsOf(team[place - 1]) >= starsOf(best))
                continue;
            goHome();
            tap("_mer" + std::to_string(place));
            idle(1000);
            const std::string row = "hero" + std::to_string(best.mercId);
            for (int drags = 0; drags < 3; ++drags) // the list stands where he left it
                drag({320, 400}, {320, 700}, 20);
            idle(1000);
            // From the top of the list, it goes down 200 at a time until the hero's row is in
            // view.
            for (int drags = 0; drags < 8 && !isInView(row); ++drags) {
                drag({320, 660}, {320, 460}, 20);
                idle(1000);
            }
            tap(row);
            closeWindows();
        }
    }

    void joinAGuild() {
        tap(taskLine);
        idle(1000);
        tap("guild2");
        tap("_R_btn_join_1");
        // Waits for the task's own count rather than for a screen, so a request to join that is
        // not granted fails here.
        await("his place in the guild", &isTaskDone);
    }

    void buyGear() {
        tap(taskLine);
        awaitPage(PopKey::UI_TRADE_BUY);
        // The listing is chosen before the buy button is tapped, and each tap gets a second to
        // take effect.
        for (const char* control : {"_N_label_price", "_N_label_price", "listing13", "_N_btn_buy"}) {
            tap(control);
            idle(1000);
        }
    }

    // All that he sees, but one at a time when the task asks for more than one training.
    void feedOwnHero() {
        const int progress = TaskManager::getInstance().GetNowCount(task().id);
        tap(taskLine);
        awaitPage(PopKey::YINGLING_SHENGJI);
        if (!feedingRules::chosen(YLShengJiMrg::getInstance().TYPE).hero) { // the page keeps him
            tap("_card");
            waitFor("_btnS");
            idle(500);
            tap("hero" + std::to_string(ownHero));
            idle(500);
        }
        tap("noFood");
        waitFor("_btnS");
        idle(500);
        const std::vector<MercBaseInfo> spares = roster().getCanXiShengMerc();
        ASSERT_FALSE(spares.empty());
        // Takes only rows already in view, without scrolling. A task that wants three trainings
        // gets one hero per visit, and finishTheTask comes back for the rest; a task that wants
        // one may use up all that are in view.
        for (const MercBaseInfo& spare : spares)
            if (const std::string row = "hero" + std::to_string(spare.mercId); isInView(row)) {
                tap(row);
                if (task().count > 1)
                    break;
            }
        tap("_M_btn_return");
        idle(500);
        tap("_btnSJ");
        idle(500);
        // The question does not come each time, so it is answered only if it is there.
        if (isShown("YES"))
            tap("YES");
        idle(1000);
        EXPECT_GT(TaskManager::getInstance().GetNowCount(task().id), progress);
    }

    void wearTheBestWeapon() {
        ItemManager& bag = ItemManager::getInstance();
        ItemList gear = bag.get_equipments_2();
        // What the hero may not wear is dropped before the choice, or the strongest item could be
        // one that he cannot put on.
        std::erase_if(gear, [&](const ItemRef& item) {
            return !equipRules::mayWear(*roster().getBaseInfoByMercId(ownHero), *bag.get_cfg(item->cfg_id));
        });
        ASSERT_FALSE(gear.empty());
        const ItemRef best =
            std::ranges::max(gear, {}, [&](const ItemRef& item) { return bag.get_cfg(item->cfg_id)->att; });
        // Read from the main screen, so the caller must be there. The same label is read again
        // after goHome, and the value has to rise: a hero who already wears his best weapon would
        // fail this.
        const int fightPoint = std::stoi(textOf("_point"));
        tapOnHomePage("mainpage_icon_zb");
        waitFor("_lock_touch");
        idle(500);
        tap(*gearScreen::cell(best->world_id));
        idle(1000);
        tap("_btn1");
        idle(1000);
        goHome();
        EXPECT_GT(std::stoi(textOf("_point")), fightPoint);
    }

    void workAtTheTask() {
        switch (task().targetType) {
        case TaskTarget::stage:
            // A stage task can name a trial, which is entered from another page, so the stage's
            // own type decides.
            return MSSceneManger::getInstance().getCopyVo(task().targetId)->type == SceneType::BOSS_TEST
                       ? fightInTheTrial()
                       : runTheStage();
        case TaskTarget::heroLevel: return feedOwnHero();
        case TaskTarget::summon: return summonHeroes();
        case TaskTarget::guild: return joinAGuild();
        case TaskTarget::tradingPost: return buyGear();
        default: FAIL() << "the stages so far should have seen to this";
        }
    }

    void finishTheTask() {
        SCOPED_TRACE(task().des);
        for (int tries = 0; !isTaskDone(); ++tries) {
            ASSERT_LT(tries, mostTries);
            // A fatal failure inside only returns from workAtTheTask; this macro passes it on, so
            // the loop does not go on tapping from an unknown screen.
            ASSERT_NO_FATAL_FAILURE(workAtTheTask());
            closeWindows();
            goHome();
            // A newly opened feature can bring up a guide row, which would stand in the way of the
            // next try.
            if (!rowsShowing().empty()) {
                obey();
                wearTheBestWeapon(); // as he is told
            }
        }
        // The id is copied before the reward is claimed; a different id afterwards shows that the
        // reward was taken and the next task has come.
        const int id = task().id;
        tap(taskLine);
        closeWindows();
        ASSERT_NE(task().id, id);
    }

    // Since the last look.
    std::vector<std::string> newlyOpenGates() {
        std::vector<std::string> names;
        for (const auto& [id, gate] : EntryMgr::getInstance().openVos())
            if (EntryMgr::getInstance().checkOpen(id) && openGates.insert(id).second)
                names.push_back(gate.open_des);
        return names;
    }

    std::set<int> openGates;
};

TEST_F(FirstHour, TheTaskLineLeadsIntoTheThirdArea) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    followTutorial(1, 8);
    idle(500);
    // The result window stands between rows 8 and 9, outside the tutorial's own rows, so it is
    // closed by hand here.
    tap(resultButton);
    followTutorial(9, 20);
    closeWindows();
    EXPECT_EQ(roster().teamInOrder(MercBaseInfo::BATTLE_TEAM).size(), 4u) << "with the summoned hero";
    claimDailyRewards();
    summonASpareHero();
    goHome();

    // Called for its record alone: what the tutorial has already opened must not be counted among
    // the openings below.
    newlyOpenGates();
    std::vector<std::string> openings;
    // The tasks are followed until stage 21 is fully explored, however many that takes; a task
    // that cannot be finished ends the test through the assertion.
    while (!isCleared(lastStage)) {
        ASSERT_NO_FATAL_FAILURE(finishTheTask());
        std::ranges::copy(newlyOpenGates(), std::back_inserter(openings));
    }
    // The sequence is left open, but each name must come exactly once and no other may appear, so
    // a gate opened at another stage of the game can make this fail.
    EXPECT_THAT(openings, UnorderedElementsAre("Hero Training", "Gear", "Skills", "Plunder", "Trading Post",
                                               "Friends and Guilds", "Gems", "Secret Realm", "Medals", "Emblem Vault",
                                               "Gem Mines", "Rankings", "Village"));

    EXPECT_GT(purse().power, leastEnergy);
    EXPECT_LT(purse().power, mostEnergy);
}

} // namespace
