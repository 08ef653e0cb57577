// What the shaders do with a quad, done by the processor and without smoothing: each pixel shows one texel.
#pragma once

struct Picture;
struct Rect;
struct Vertex;

// From its four corners. Without a texture it is one colour, and with an empty one it is left out.
void paintQuad(Picture& screen, const Vertex* corners, const Picture* texture, const Rect& clip);
