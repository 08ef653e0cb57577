// The panel about the current hero of a gear screen: the fragment "hero-summary".
#pragma once

#include <string_view>

class BaseView;
struct MercBaseInfo;

enum class ShownHealth { present, full };

void showHeroSummary(BaseView& page, const MercBaseInfo* hero,
                     ShownHealth health = ShownHealth::present); // null: empty

// For a panel whose controls have other names.
struct SummaryControls {
    std::string_view name = "_name", attack = "_atk", defence = "_def", health = "_hp", career = "_career";
};
void showHeroSummary(BaseView& page, const MercBaseInfo* hero, const SummaryControls& controls,
                     ShownHealth health = ShownHealth::present);
