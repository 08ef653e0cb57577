// Routes each line of the game's log to the log file and to the hidden panel. Lives for the run.
// Lines before `Init` are lost; a test reads the log by setting `writeLog`.
#pragma once

#include "engine/base/Handler.h"

#include <string_view>

class Sprite;

struct Log {
    static constexpr int DEBUG = 1, INFO = 2, WARN = 4, ERROR = 8, FATAL = 16;

    // Reads the flag file, attaches the log file and, given a parent, puts the panel into it.
    static void Init(Sprite* TheParent);
    static void Add(std::string_view text, int Priority = DEBUG);
    static void dispose(); // of the panel

    // Gets every line of ERROR or FATAL, whatever the switches say. A walk fails on one that it has not announced.
    static Handler<std::string_view> errorLogged;

    // Sets `EnableLog`, for this run and the later ones.
    static void saveFlag(bool enabled);

    static Handler<std::string_view> writeLog; // to the file alone, whatever the switches say
    static bool IsToFile, EnableLog;
    static int LogMak; // the priorities that the panel shows
};
