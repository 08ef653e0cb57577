// The practice server's answers with the longest names and the largest figures that the wire and the rules allow.
// About half of the names are Chinese, whose letters are as wide as they are high.
// Each item of the pack also has the longest name of its kind, and the name of each skill stands twice. What is nothing
// stays nothing, and of a battle's script only the names change.
#pragma once

#include <string_view>

class GameServer;

constexpr std::string_view fullWidthLetters = "龍鳳麒麟龜鶴鷹鷺鑫鬱"; // of players' names

void answerWithLargestValues(GameServer& game);
