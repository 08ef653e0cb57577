#include "growth/materials/YLEquipItem.h"

#include "core/color/Color.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "tips/tipDisplay.h"

namespace {

constexpr int careersText = 1588;
constexpr int careerPlaces = 3;
constexpr int weapon = 1, armour = 2, helmet = 3, charm = 4;

} // namespace

void YLEquipItem::onInitView() {
    shrinkLongTexts(*this);
    setText("_L_careerlimit_des", LanguageConfig::Get(careersText));
    ItemCell::onInitView();
}

void YLEquipItem::showItem(const ItemRef& item) {
    name = "item" + std::to_string(item->world_id);
    const ItemCfg* row = ItemManager::getInstance().get_cfg(item->cfg_id);
    skin()->setVisible(row != nullptr);
    if (!row)
        return;
    CardFrame card(*this, {"_L_tab", "_L_goodicon", "levelTag", "_L_num"});
    card.showItem(*row);
    card.showLevel(row->level);
    setText("_L_name", row->name);
    t("_L_name")->setColor(Color::StarColor(row->quality));
    setText("_L_des", ItemManager::get_attri_format(item->attri));
    setText("_L_gold", std::to_string(row->silver));
    showCareers(row->career);
    showMainValue(*row);
}

void YLEquipItem::showCareers(int group) {
    const std::span<const int> classes = Global::career2type(group);
    setShown("_L_careerlimit_allcareer", group == 0);
    for (int place = 0; place < careerPlaces; ++place) {
        const std::string number = std::to_string(place + 1);
        const int allowed = place < std::ssize(classes) ? classes[place] : 0;
        heroMarks::showClass(*c("_L_career_" + number), allowed);
        setShown("_L_canvas_circlebg_" + number, allowed > 0);
    }
}

void YLEquipItem::showMainValue(const ItemCfg& row) {
    const struct {
        const char* icon;
        bool isMain;
        int value;
    } attributes[] = {{"_L_atk", row.type_2 == weapon, row.att},
                      {"_L_def", row.type_2 == armour, row.def},
                      {"_L_hp", row.type_2 == helmet || row.type_2 == charm, row.hp}};
    setText("_L_value", "");
    for (const auto& [icon, isMain, value] : attributes) {
        setShown(icon, isMain);
        if (isMain)
            setText("_L_value", std::to_string(value));
    }
}
