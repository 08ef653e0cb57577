// What the update screen shows, fitted to the native stage: a theatre, and a board with the phase, a bar and a quote.
// It needs no asset but its loose pictures, and its words can be read even without those.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/text/TextField.h"

class UpdateLoadingUI : public Sprite {
public:
    UpdateLoadingUI(double screenWidth, double screenHeight) : screen{0, 0, screenWidth, screenHeight} {}

    void showPhase(std::string_view phaseTitle, std::string_view phaseDescription); // with nothing done yet
    void showProgress(double fraction, std::string_view files = {});
    void showQuote(std::string_view words, std::string_view speakerName);

    Ref<TextField> title, bottomLine;

protected:
    void init() override;

private:
    void addBands(double height);
    void addWidgets();
    void addPicture(Sprite& parent, const char* path, const Rect& place);
    Ref<TextField> addText(std::string_view fieldName, const Rect& place, TextFormat format);
    void reveal(double fraction);

    Rect screen;
    Ref<Sprite> page, bar;
    Ref<TextField> description, percentage, fileCount, quote, speaker;
};
