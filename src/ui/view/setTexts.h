// Fills several labels of a view at once: `setTexts(*this, {{"_N_label_name", player.name}, {"_N_label_rank", rank}})`.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

class BaseView;

void setTexts(BaseView& view, std::initializer_list<std::pair<std::string_view, std::string>> texts);
