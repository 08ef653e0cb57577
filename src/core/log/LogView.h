// The panel that shows the latest lines of the log. `Log` makes it and puts it into the hidden log layer.
// Its text is put together only when it is about to be drawn, so unseen lines cost next to nothing.
#pragma once

#include "engine/display/Sprite.h"

#include <deque>

class Quad;
class TextField;

class LogView : public Sprite {
public:
    void AppendLog(std::string_view strLog);
    void Relayout();

protected:
    void init() override;
    void validate() override;

private:
    Ref<Quad> ground; // the page below may be as bright as the letters
    Ref<TextField> field;
    std::deque<std::string> lines; // oldest first
};
