// The panel about the current hero of a gear screen: the fragment "hero-summary".
#pragma once

class BaseView;
struct MercBaseInfo;

enum class ShownHealth { present, full };

void showHeroSummary(BaseView& page, const MercBaseInfo* hero,
                     ShownHealth health = ShownHealth::present); // null: empty
