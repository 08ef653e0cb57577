/*
 * Brings the server's amounts into EconomyManager. Message 2500 replaces the whole set and 2501
 * changes single amounts in it, and both end in one call of `setEconomy`, which mirrors and
 * announces them.
 */
#include "items/economy/EconomyControal.h"

#include "core/log/Log.h"
#include "items/economy/EconomyManager.h"
#include "net/CustomSocket.h"
#include "net/records/economy.h"

EconomyControal::EconomyControal() {
    _Socket.addCmdListener(2500, {this, &EconomyControal::onAllAmounts});
    _Socket.addCmdListener(2501, {this, &EconomyControal::onChanges});
}

// The request carries no data; the answer comes back under the same number and reaches
// `onAllAmounts`.
void EconomyControal::initEconomy() {
    send(2500, CCMD2500{});
}

void EconomyControal::onAllAmounts(const SCMD2500& record) {
    Log::Add("2500经济初始化");
    // All the fields are set in one go, so no listener sees a mix of old and new amounts. The
    // casts are spelled out because braces refuse an implicit narrowing.
    EconomyManager::getInstance().setEconomy({.power = record.a_power.value,
                                              .gold = static_cast<int>(record.b_gold),
                                              .crystal = static_cast<int>(record.c_crystal),
                                              .diamond = static_cast<int>(record.d_diamond),
                                              .honor = static_cast<int>(record.e_honor),
                                              .fairy_point = static_cast<int>(record.f_fairy_point),
                                              .guild_point = static_cast<int>(record.g_guild_point),
                                              .emblem_point = static_cast<int>(record.h_emblem_point),
                                              .call_point = static_cast<int>(record.i_call_point),
                                              .build_wood = static_cast<int>(record.j_build_wood),
                                              .arena_point = record.k_arena_point,
                                              .signTower_star = record.l_signTower_star});
}

void EconomyControal::onChanges(const SCMD2501& record) {
    EconomyManager& model = EconomyManager::getInstance();
    // The changes are made on a copy and stored together: if gold and diamonds change in one
    // message, both are in place before the single announcement. When a type comes twice, the
    // later value stays.
    EconomyInfo amounts = model.economy();
    for (const SCMD2501Info& change : record.change_list)
        EconomyManager::set_type(amounts, change.type.value, change.value);
    model.setEconomy(amounts);
}
