/*
 * Fills the rows of the guild rankings from the server's records. Each `showItem` sets what only
 * its own sort of row has, such as a medal or a post icon, and then hands its label texts to
 * `write`. That helper colours the labels and names the row by its place. Which row counts as the
 * player's own is looked up in `GuildManager` at each filling, so a row keeps its colour until it
 * is filled again.
 */
#include "guild/cards/GuildRankItems.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "guild/GuildManager.h"
#include "guild/sharedTexts.h"

namespace {

constexpr int exploredText = 1352, explorationUnitText = 593;
constexpr int lastSeenText = 1641;
constexpr TimeUtil::AgeTexts lastSeenAges{782, 783};
constexpr int lastPlaceWithMedal = 3, hundredths = 100;

using Texts = std::initializer_list<std::pair<const char*, std::string>>;

// While `page` is empty no row is the player's own and all the texts are white. A colour is set in
// both cases, so a row that is filled again for another place loses its former green.
void write(BaseView& row, const auto& page, Int16 place, Texts texts) {
    const bool isOwn = page && page->c_myRank == place.value;
    for (const auto& [label, text] : texts) {
        TextField& field = *row.t(label);
        field.setColor(isOwn ? Color::COLOR_GREEN : Color::COLOR_WHITE);
        field.setText(text);
    }
    row.name = "place" + place.toString();
}

} // namespace

void GuildRankItem1::showItem(const SCMD1303Node& guild) {
    // Places 1 to 3 show a medal instead of the number; 0 and 4 show the number. The label gets
    // its text from `write` even while it is hidden.
    const bool hasMedal = guild.a_rank.value >= 1 && guild.a_rank.value <= lastPlaceWithMedal;
    setShown("_L_bitmapex_circle_1", hasMedal);
    setShown("_L_label_ranknumber_1", !hasMedal);
    if (hasMedal)
        setTextureByName("_L_bitmapex_circle_1", "guild_icon_rank_" + guild.a_rank.toString());
    setTextureByName("_L_bitmapex_totem_1", GuildManager::getGuildIconTextureName(guild.g_guildIcon.value));
    setText("_L_label_bg_1", LanguageConfig::Get(honourText));
    write(*this, GuildManager::getInstance().guildRanking(), guild.a_rank,
          {{"_L_label_ranknumber_1", guild.a_rank.toString() + "."},
           {"_L_label_guildname_1", guild.c_guildName},
           {"_L_label_guildmember_1", "(" + std::to_string(guild.d_guildMemberNum.unsignedValue()) + "/" +
                                          std::to_string(guild.d_totalguildMemberNum.unsignedValue()) + ")"},
           {"_L_label_rongyu_1", std::to_string(guild.f_totalHonour)}});
}

void showPostIcon(BaseView& row, const SCMD1301Node& member) {
    const int post = member.d_post.value;
    const bool hasIcon = post >= GuildPost::member && post <= GuildPost::leader;
    row.setShown("_L_bitmapex_logo_1", hasIcon);
    // The pictures are numbered from the top post down: the leader has 1, the post one below him
    // 2. A post outside the range hides the icon and loads no picture.
    if (hasIcon)
        row.setTextureByName("_L_bitmapex_logo_1", "guild_icon_post_" + std::to_string(1 + GuildPost::leader - post));
}

std::string memberLine(const SCMD1301Node& member) {
    return LanguageConfig::phrase("{0}.{1} Lv{2}", member.a_rank.toString(), member.e_name,
                                  member.c_lev.unsignedValue());
}

void GuildRankItem2::showItem(const SCMD1301Node& member) {
    showPostIcon(*this, member);
    setText("_L_label_time", LanguageConfig::Get(lastSeenText) +
                                 TimeUtil::getAge(member.j_last_login, lastSeenAges, TimeUtil::Format::LargestUnit));
    write(*this, GuildManager::getInstance().members(), member.a_rank,
          {{"_L_label_ranknumber_1", memberLine(member)},
           {"_L_label_offerhelp_1", member.g_helpNuM.toString()},
           {"_L_label_receivehelp_1", member.f_bHelpNum.toString()},
           {"_L_label_rongyu_1", std::to_string(member.h_honour)},
           {"_L_label_gx_text", std::to_string(member.k_devote)}});
}

// The rate arrives in hundredths of the unit that is shown: 4500 is written as 45, followed by the
// unit's text.
void GuildRankItem3::showItem(const SCMD1302Node& player) {
    setText("_L_canvas_bg_5", LanguageConfig::Get(exploredText));
    write(*this, GuildManager::getInstance().playerRanking(), player.a_rank,
          {{"_L_label_ranknumber_1", player.a_rank.toString() + "." + player.e_name},
           {"_L_label_level_1", std::to_string(player.c_lev.unsignedValue())},
           {"_L_label_rongyu_1", std::to_string(player.h_honour)},
           {"_L_label_migong_1",
            std::to_string(player.i_explorationRate / hundredths) + LanguageConfig::Get(explorationUnitText)}});
}
