// What the decompose cell and the fragment cell show alike of a hero: portrait, name, cost, class and stars.
#pragma once

#include "ui/view/BaseView.h"

struct MercInitCfgVo;

// Into the fragment "hero-header". Null leaves it empty.
void showHeroHeader(BaseView& cell, std::string_view portraitName, const MercInitCfgVo* kind);
