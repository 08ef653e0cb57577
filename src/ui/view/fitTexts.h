// For texts of any length, from players, the server or a table: their labels set one that is too long smaller.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

class BaseView;

void fitTexts(const BaseView& view, std::initializer_list<std::string_view> labels);
void fitAllTexts(const BaseView& view);
void setFittedTexts(const BaseView& view, std::initializer_list<std::pair<std::string_view, std::string>> texts);
