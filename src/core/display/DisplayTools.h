// Small operations on the display tree that any screen may need. Null is always accepted and changes nothing.
// They hold no state and own nothing.
#pragma once

#include "engine/base/Owner.h"
#include "engine/base/geometry.h"

#include <vector>

class DisplayObject;
class Sprite;

namespace DisplayTools {

enum Edge { EDGE_L = 1, EDGE_T, EDGE_R, EDGE_B };

// Takes the object off its parent without disposing it.
void SafeRemove(DisplayObject* object);
inline void SafeRemove(const Ref<DisplayObject>& object) {
    SafeRemove(object.get());
}

// Empties the container and, depth first, every container inside it.
void clearChildren(Sprite* container, bool dispose = false);

// Among equally near edges: left, right, top, bottom.
Edge GetNearestEdge(Point point, const Rect& rect);

// The listed children of the native stage get `visible`, all its others the opposite.
void visibleDisplayObjects(const std::vector<Ref<DisplayObject>>& listed, bool visible = true);

} // namespace DisplayTools
