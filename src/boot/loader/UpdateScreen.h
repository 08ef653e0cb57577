// What the loader and the root of the update-screen module know of each other. The loader holds the root,
// and a newer module may take its place, so nothing here can change without a new installation.
#pragma once

#include "engine/display/Sprite.h"

class UpdateScreen : public Sprite {
public:
    // Sent by the screen.
    static constexpr std::string_view testOk = "test_ok";    // go on with this module
    static constexpr std::string_view update = "update";     // the SharedBytes of a newer module to run instead
    static constexpr std::string_view show = "show";         // make the screen visible in place of the logo
    static constexpr std::string_view complete = "complete"; // start the game

    // Sent to the screen, with a text.
    static constexpr std::string_view showProcessInfo = "show_process_info";

    virtual void showInitText(std::string_view text) = 0;
    virtual void setBottomText(std::string_view text) = 0;
};
