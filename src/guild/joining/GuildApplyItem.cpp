/*
 * Shows one guild of the join screen. Whether it is selected comes with the data and is not kept
 * by the row, so a new choice shows only when the rows are filled again.
 */
#include "guild/joining/GuildApplyItem.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildManager.h"
#include "guild/sharedTexts.h"

void GuildApplyItem::showItem(const GuildChoice& choice) {
    const SCMD1120Info& guild = choice.guild;
    name = "guild" + guild.a_guildId.toString();
    // Set in both cases, so a row that is no longer selected loses its gold.
    c("_row")->setStyle(choice.selected ? "RowGold" : "Row");
    setShown("_gou", choice.selected);
    setTextureByName("_L_bitmapex_totem_1", GuildManager::getGuildIconTextureName(guild.e_guildIcon.value));
    setText("_L_label_guildname_1", guild.d0_guildName);
    setText("_L_label_guildmember_1", "(" + std::to_string(guild.h_member.unsignedValue()) + "/" +
                                          std::to_string(guild.i_memberTotal.unsignedValue()) + ")");
    setText("_L_label_bg_1", LanguageConfig::Get(honourText));
    setText("_L_label_guildrongyu_1", std::to_string(guild.f_guildHonor));
}
