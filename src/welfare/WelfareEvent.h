// The notifications of the welfare centre. A name without a remark has no payload: it says "ask the model again".
#pragma once

#include <string_view>

namespace WelfareEvent {

constexpr std::string_view WELFARE_GG_CHANGE = "welfare_gg_change"; // the activities, or their multipliers
constexpr std::string_view WELFARE_JL_CHANGE = "welfare_jl_change";
constexpr std::string_view WELFARE_JL_GET = "welfare_jl_get"; // the id of the award to claim
constexpr std::string_view WELFARE_SW_CHANGE = "welfare_sw_change";
constexpr std::string_view WELFARE_ZF_CHANGE = "welfare_zf_change";
constexpr std::string_view WELFARE_ZF_GOT = "welfare_zf_got"; // the id of the prize
constexpr std::string_view WELFARE_MJ_CHANGE = "welfare_mj_change";
constexpr std::string_view WELFARE_MJ_AWARD_CHANGE = "welfare_mj_award_change";
constexpr std::string_view WELFARE_MJ_NAME_CHANGE = "welfare_mj_name_change";
constexpr std::string_view WELFARE_QF_CHANGE = "welfare_qf_change";
constexpr std::string_view WELFARE_QF_ITEMS_CHANGE = "WELFARE_QF_ITEMS_CHANGE";
constexpr std::string_view WELFARE_QF_INFO_CHANGE = "WELFARE_QF_INFO_CHANGE";
constexpr std::string_view WELFARE_XSCard_CHANGE = "welfare_xscard_change";
constexpr std::string_view WELFARE_TILI_CHANGE = "WELFARE_tili_CHANGE";
constexpr std::string_view WELFARE_FIRST_CZ_CHANGE = "WELFARE_first_cz_CHANGE";
constexpr std::string_view WELFARE_BOX_CHANGE = "welfare_box_change";
constexpr std::string_view WELFARE_DA_CHANGE = "welfare_da_change";

} // namespace WelfareEvent
