// What other rules ask of an account's talents.
#pragma once

class Session;

int talentLevelOf(Session& session, int mercId); // that of its first attribute
