// Enters friends, mail, chat, rankings, titles, achievements and the trading post into the main screen's start.
#pragma once

void joinSocial();
