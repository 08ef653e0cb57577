/*
 * Walks down the display tree and enters one line for each texture that it meets, such as "icon
 * 64" or "icon 64 (freed)". As the result is a multiset, two equal pictures count twice.
 */
#include "support/picturesShown.h"

#include "engine/motion/MovieClip.h"
#include "ui/widgets/Scale9Image.h"

namespace {

const Texture* textureOf(const DisplayObject& object) {
    if (const auto* sliced = dynamic_cast<const Scale9Image*>(&object))
        return sliced->textures().texture().get();
    const auto* image = dynamic_cast<const Image*>(&object);
    return image ? image->texture().get() : nullptr;
}

// A hidden object hides all that is in it. An object without a name passes on the one it was
// given, and one with a texture is a leaf, whose children aren't visited.
void collect(const DisplayObject& object, const std::string& outerName, Pictures& pictures) {
    if (!object.visible() || dynamic_cast<const MovieClip*>(&object))
        return;
    const std::string& name = object.name.empty() ? outerName : object.name;
    if (const Texture* texture = textureOf(object))
        pictures.insert(name + " " + std::to_string(static_cast<int>(texture->width())) +
                        (texture->disposed() ? freedPicture : ""));
    else if (const auto* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            collect(*child, name, pictures);
}

} // namespace

Pictures picturesShown(const DisplayObject& root) {
    Pictures pictures;
    collect(root, "", pictures);
    return pictures;
}
