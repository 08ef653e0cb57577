// A speech bubble with its speaker's portrait and name, for the left or the right side as its line says.
// StoryView holds and moves it.
#pragma once

#include "ui/view/ModuleBaseView.h"

struct StoryChat;

class StoryItem : public ModuleBaseView {
public:
    struct Side {
        const char* layout;
        const char* suffix; // of its controls' names
        int noSpeakerText;
        double startX, restX;
    };
    static constexpr Side left{"story/storyL.ui", "_1", 310, -306, -18};
    static constexpr Side right{"story/storyR.ui", "_2", 311, 370, 82};

    explicit StoryItem(const StoryChat& line);

    const StoryChat& line;
    const Side& side;

protected:
    void init() override;
    void onInitView() override;

private:
    std::string onThisSide(const char* controlName) const { return std::string(controlName) + side.suffix; }
    void write(const char* label, const char* blockName, std::string_view markup);
};
