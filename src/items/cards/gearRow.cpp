/*
 * Fills a list row from one piece of equipment. setUp does what is the same for all pieces, while
 * show writes what depends on the piece. It hides as well as shows, so a cell can be given another
 * piece without traces of the last.
 */
#include "items/cards/gearRow.h"

#include "core/color/Color.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "items/bag/ItemCfg.h"
#include "items/cards/CardFrame.h"

namespace {

constexpr int careersText = 1588;
constexpr int careerPlaces = 3;
constexpr int weapon = 1, armour = 2, helmet = 3, charm = 4;

void showCareers(BaseView& cell, int group) {
    const std::span<const int> classes = Global::career2type(group);
    // No classes means no limit, so the "all careers" mark stands in for the three places.
    cell.setShown("_L_careerlimit_allcareer", classes.empty());
    for (int place = 0; place < careerPlaces; ++place) {
        const std::string number = std::to_string(place + 1);
        // Places past the end get 0: with two classes, the third place gets 0 and its circle is
        // hidden.
        const int allowed = place < std::ssize(classes) ? classes[place] : 0;
        heroMarks::showClass(*cell.c("_L_career_" + number), allowed);
        cell.setShown("_L_canvas_circlebg_" + number, allowed > 0);
    }
}

void showMainValue(BaseView& cell, const ItemCfg& piece) {
    const struct {
        const char* icon;
        bool isMain;
        int value;
    } attributes[] = {{"_L_atk", piece.type_2 == weapon, piece.att},
                      {"_L_def", piece.type_2 == armour, piece.def},
                      {"_L_hp", piece.type_2 == helmet || piece.type_2 == charm, piece.hp}};
    // Cleared first, because a piece of another type_2 matches no attribute and would keep the old
    // number.
    cell.setText("_L_value", "");
    for (const auto& [icon, isMain, value] : attributes) {
        cell.setShown(icon, isMain);
        if (isMain)
            cell.setText("_L_value", std::to_string(value));
    }
}

} // namespace

void gearRow::setUp(BaseView& cell) {
    cell.setText("_L_careerlimit_des", LanguageConfig::Get(careersText));
    cell.hide("_L_tips");
}

void gearRow::show(BaseView& cell, const ItemCfg& piece) {
    CardFrame card(cell, {"_L_tab", "_L_goodicon", "levelTag", "_L_num"});
    card.showItem(piece);
    card.showLevel(piece.level);
    cell.setText("_L_name", piece.name);
    cell.t("_L_name")->setColor(Color::StarColor(piece.quality));
    cell.setText("_L_gold", std::to_string(piece.silver));
    showCareers(cell, piece.career);
    showMainValue(cell, piece);
}
