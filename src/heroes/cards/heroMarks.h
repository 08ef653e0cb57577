// The small signs on whatever shows a hero: its stars, its elite mark and its class icon.
#pragma once

#include "ui/view/BaseView.h"

namespace heroMarks {

enum class Unlit { dark, hidden };

// Into "_star1" to "_star5" (the fragment "hero-stars"). Above five stars, each further one is a moon.
void showStars(BaseView& view, int grade, Unlit unlit, AnyControl parent = {}, std::string_view prefix = "_star");

// Both hide the canvas for 0.
void showElite(Canvas& mark, int rank);
void showClass(Canvas& icon, int zhuanzhi);

// The badge "_N_bitmapex_team", by the hero's `isChuZhan`; hidden for one on the bench.
void showTeam(BaseView& view, int team);

} // namespace heroMarks
