#include "core/display/DisplayTools.h"

#include "engine/app/Engine.h"

#include <algorithm>
#include <cmath>

namespace DisplayTools {

void SafeRemove(DisplayObject* object) {
    if (object)
        object->removeFromParent();
}

void clearChildren(Sprite* container, bool dispose) {
    while (container && container->numChildren() > 0) {
        const Ref<DisplayObject> first = container->getChildAt(0);
        clearChildren(dynamic_cast<Sprite*>(first.get()), dispose);
        container->removeChild(first, dispose);
    }
}

Edge GetNearestEdge(Point point, const Rect& rect) {
    const std::pair<Edge, double> distances[] = {{EDGE_L, point.x - rect.x},
                                                 {EDGE_R, point.x - rect.right()},
                                                 {EDGE_T, point.y - rect.y},
                                                 {EDGE_B, point.y - rect.bottom()}};
    return std::ranges::min(distances, {}, [](const auto& edge) { return std::abs(edge.second); }).first;
}

void visibleDisplayObjects(const std::vector<Ref<DisplayObject>>& listed, bool visible) {
    for (const auto& child : Engine::getInstance().nativeStage().children())
        child->setVisible((std::ranges::find(listed, child) != listed.end()) == visible);
}

} // namespace DisplayTools
