// Walks display objects and writes down their quads, with place, alpha, grey and clip carried down the tree.
// It lives for one walk, on the stack; an object's `render` adds to it in the object's own coordinates.
#pragma once

#include "engine/display/Matrix.h"
#include "engine/render/QuadList.h"
#include "engine/texture/Texture.h"

class DisplayObject;
class Stage;

class Renderer {
public:
    struct Paint {
        std::uint32_t color = 0xFFFFFF;
        Smoothing smoothing = Smoothing::bilinear;
        bool blended = true;
    };

    explicit Renderer(QuadList& list); // empties the list

    // Runs the work that waits for drawing, and tells whether the stage looks other than when it was last walked.
    static bool prepare(Stage& stage);
    void addStage(Stage& stage, const Rect& viewport);

    void add(DisplayObject& object);
    void add(const QuadList& kept);
    void addSolid(const Rect& place, std::uint32_t color);
    void addTextured(const Texture& texture, const Rect& source, const Rect& place, const Paint& paint);
    void clipTo(const Rect& rect); // for the rest of the object that is being rendered

private:
    struct State {
        Matrix matrix;
        float alpha = 1;
        bool grey = false;
        std::optional<Rect> clip;
    };

    QuadList::Entry quadAt(const Rect& place, std::uint32_t color) const;
    Rect clipped(const Rect& rect) const;

    QuadList& list;
    State state;
};
