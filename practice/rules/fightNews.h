// How the fights went that the player has not watched to their end. Each text waits in the account's state until he
// can see it: the client drops one that comes while a battle is on show, and bulletins cover one after a login.
#pragma once

class Session;
struct LastFight;

namespace fightNews {

// Each takes the place of what was still to be told of the same fight.
void tellHowItWent(Session& session, const LastFight& fight);
void tellThatItWaits(Session& session, const LastFight& fight);

// The answer to the client's question tells it now. Should that be lost, it is told after all.
void answerTellsHowItWent(Session& session, const LastFight& fight);

void drop(Session& session, const LastFight& fight); // the player enters it again

// For so long the client shows a battle. The newest note counts.
void noteBattle(Session& session, int seconds);
void expectBattle(Session& session, int seconds); // unless one is on show for longer
bool isBattleShown(Session& session);

} // namespace fightNews
