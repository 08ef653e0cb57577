/*
 * Visits the ultimate and leader training and the talent pages. Training tests pick a hero through
 * the card and then send the training record; talent tests open the page, choose a hero where
 * needed and tap on to a preview, a tip or a source. A step that swaps the view is followed by a
 * wait or a pause before the next tap or record.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "practice/game/worldClock.h"
#include "skills/talents/talentRules.h"

TEST_F(Screen, ultimateTrainingEmpty) {
    loginAndOpen(PopKey::UI_SKILL_AOYI);
}

TEST_F(Screen, ultimateTraining) {
    loginAndOpen(PopKey::UI_SKILL_AOYI);
    tap("card");
    tap("hero2");
    // Choosing a hero closes the list, so the card must be back before the training record is sent
    // to it.
    waitFor("card");
    game.session().send(1530, SCMD1530{.a_aoyi_times = 2, .c_aoyi_id = 904});
}

TEST_F(Screen, leaderTraining) {
    loginAndOpen(PopKey::UI_SKILL_LEAD);
    tap("card");
    tap("hero2");
    waitFor("card");
    // The fields not named keep their defaults, so the record speaks of leader training alone.
    game.session().send(1530, SCMD1530{.d_lead_id = 44});
}

TEST_F(Screen, talentsWithoutElite) {
    login(Realm::newPlayer);
    open(PopKey::UI_SKILL_TALENT);
    waitFor("noHero");
}

TEST_F(Screen, talentAttributes) {
    loginAndOpen(PopKey::UI_SKILL_TALENT);
    tap("_N_btn_sj");
    waitFor("_N_btn_speedup");
}

TEST_F(Screen, talentLastTraining) {
    loginAndOpen(PopKey::UI_SKILL_TALENT);
    // Nine levels, with a training that ends in two hours. The second level is 10 and the third 9,
    // so label 2 would fail the check below if it read one place too far.
    const Talents talents{.levels = {10, 10, 9, 9, 9, 9, 5, 4, 0}, .trainingEnd = worldClock::now() + 7200};
    game.session().send(1544, SCMD1544{{talents.entry(2)}});
    expectText("_N_label_lv_2", "Lv.10");
}

TEST_F(Screen, talentSkills) {
    login(Realm::veteran);
    open(PopKey::UI_SKILL_TALENT);
    tap("hero4");
    // The skills are redrawn for the new hero; without the pause the next tap could meet those of
    // the previous one.
    pass(1000);
    tap("_skill_2");
    tap("_N_canvas_choosebg_2");
}

TEST_F(Screen, talentAttributePreview) {
    loginAndOpen(PopKey::UI_SKILL_TALENT);
    tap("_skill_3");
    waitFor("skill_item");
}

TEST_F(Screen, talentSkillPreview) {
    login(Realm::veteran);
    open(PopKey::UI_SKILL_TALENT);
    tap("hero4");
    // Same pause as in talentSkills, before a skill of the chosen hero is tapped.
    pass(1000);
    tap("_skill_1");
    tap("_N_btn_sjview");
    waitFor("skill_item_2");
}

TEST_F(Screen, talentTip) {
    loginAndOpen(PopKey::UI_SKILL_TALENT);
    tap("_N_bitmap_infobg");
    waitFor("close_btn");
}

TEST_F(Screen, talentSpeedUp) {
    loginAndOpen(PopKey::UI_SKILL_TALENT);
    tap("_N_btn_sj");
    tap("_N_btn_speedup");
    waitFor("_N_btn_tracego");
}

TEST_F(Screen, talentScrollSource) {
    login(Realm::veteran);
    open(PopKey::UI_SKILL_TALENT);
    tap("hero2");
    tap("_N_bitmap_icon");
    waitFor("_N_btn_tracego");
}
