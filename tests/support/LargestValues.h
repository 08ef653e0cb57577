// The practice server's answers with the longest names and the largest figures that the wire and the rules allow.
// What is nothing stays nothing, and what a script of battle says stays as it is.
#pragma once

class GameServer;

void answerWithLargestValues(GameServer& game);
