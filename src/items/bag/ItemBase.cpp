/*
 * Turns a server record into an owned item, field by field, unwrapping the wire number types into
 * plain ints. The added rate is read as unsigned, so its upper values do not turn negative.
 */
#include "items/bag/ItemBase.h"

ItemBase ItemBase::from(const SCMDItemBase& record) {
    return {.world_id = record.a_world_id,
            .cfg_id = record.b_cfg_id.value,
            .role_id = record.c_role_id,
            .is_bind = record.d_is_bind.value,
            .state = record.e_state.value,
            .stack_num = record.f_stack_num.value,
            .strong = record.g_strong.value,
            .rank = record.h_rank.value,
            .attri = record.i_attri,
            .exp = record.j_exp,
            .runes = record.k_runes,
            .runes_combo = record.l_runecombo.value,
            .add_rate = record.m_addrate.unsignedValue()};
}
