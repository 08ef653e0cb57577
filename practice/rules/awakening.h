// What other rules ask of an account's awakenings.
#pragma once

class Session;
struct SCMD1500Info;

int awakeningLevelOf(Session& session, const SCMD1500Info& hero); // that of its highest skill
