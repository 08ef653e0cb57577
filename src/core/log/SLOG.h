// The front of the log that most code calls: one function a level, and a stopwatch.
// Leave passwords, sign strings and payment data out of the text.
#pragma once

#include <string_view>

struct SLOG {
    static void DEBUG(std::string_view text);
    static void INFO(std::string_view text);
    static void WARN(std::string_view text);
    static void ERROR(std::string_view text);
    static void FATAL(std::string_view text);

    static void RE();                     // starts the stopwatch anew
    static void PE(std::string_view Key); // logs the time since then, and lets it run on
};
