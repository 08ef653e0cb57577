/*
 * Creates textures of the several kinds and checks what is uploaded to them. A texture and the
 * rectangles cut from it share one source, which holds the size, the place on the device and what
 * is needed to rebuild it. Creation registers the source's texture with the store first; uploads
 * then keep a copy if there is no restore handler and pass the data on. Disposing the whole ends
 * the source for its rectangles too.
 */
#include "engine/texture/Texture.h"

#include "engine/loop/EventLoop.h"
#include "engine/texture/TextureStore.h"
#include "engine/texture/ktx.h"

#include <stdexcept>

namespace {

void require(bool condition, const char* message) {
    if (!condition)
        throw std::invalid_argument(message);
}

bool isWhole(const Picture& picture) {
    return picture.width > 0 && picture.height > 0 && picture.width <= Picture::largestSide &&
           picture.height <= Picture::largestSide &&
           picture.pixels.size() == static_cast<std::size_t>(picture.width) * picture.height * 4;
}

} // namespace

Texture::Texture(std::shared_ptr<Source> source, const Rect& region, const Rect& frame)
    : source(std::move(source)), region(region), frame_(frame) {}

Texture::~Texture() {
    dispose();
}

Ref<Texture> Texture::create(Source source) {
    const Rect all{0, 0, static_cast<double>(source.width), static_cast<double>(source.height)};
    Ref<Texture> texture = make<Texture>(std::make_shared<Source>(std::move(source)), all, all);
    TextureStore::getInstance().add(*texture);
    return texture;
}

Ref<Texture> Texture::fromPicture(const Picture& picture, Restore restore) {
    // Registered before the upload. Should `upload` throw, the last reference goes and the
    // destructor takes the texture out of the store again.
    Ref<Texture> texture = create({Source::Kind::picture, picture.width, picture.height, 0, std::move(restore)});
    texture->upload(picture);
    return texture;
}

Ref<Texture> Texture::fromKtx(ByteView file, Restore restore, Handler<> uploaded) {
    const auto level = ktx::read(file);
    if (!level)
        return nullptr;
    Ref<Texture> texture = create({Source::Kind::compressed, level->width, level->height, 0, std::move(restore)});
    texture->uploadKtx(file);
    // Posted rather than called, so the caller already holds the texture when the handler runs.
    // When null is returned, the handler is dropped uncalled.
    if (uploaded)
        EventLoop::getInstance().post(std::move(uploaded));
    return texture;
}

Ref<Texture> Texture::fromColor(int width, int height, std::uint32_t argb) {
    return create({Source::Kind::solid, width, height, argb});
}

Ref<Texture> Texture::blank(int width, int height) {
    Ref<Texture> texture = create({Source::Kind::blank, width, height});
    texture->upload(Picture::filled(width, height));
    return texture;
}

Ref<Texture> Texture::fromTexture(const Ref<Texture>& whole, const Rect& region, std::optional<Rect> frame) {
    require(whole != nullptr, "a rectangle cannot be cut from no texture");
    // Beyond the pixels lie other pictures.
    const Rect within = region.intersection({0, 0, whole->width(), whole->height()});
    // Regions count from the source's origin, so cuts of cuts add up: (10, 5) within a part at
    // (100, 50) lies at (110, 55). The default frame keeps the size asked for, even where the
    // region was clipped.
    const Rect shifted{whole->region.x + within.x, whole->region.y + within.y, within.width, within.height};
    Ref<Texture> part = make<Texture>(whole->source, shifted, frame.value_or(Rect{0, 0, region.width, region.height}));
    part->whole = whole;
    return part;
}

Rect Texture::trimmed(const Rect& place) const {
    if (frame_.empty())
        return {place.x, place.y, 0, 0};
    // Pixels of 40 x 30 with frame (-10, -5, 100, 50), stretched over (0, 0, 200, 100), are scaled
    // by 2 and land at (20, 10, 80, 60). An empty frame is answered above, before it could divide
    // by zero.
    const double across = place.width / frame_.width, down = place.height / frame_.height;
    return {place.x - frame_.x * across, place.y - frame_.y * down, region.width * across, region.height * down};
}

void Texture::upload(const Picture& picture) {
    if (disposed())
        return;
    require(source->kind == Source::Kind::picture || source->kind == Source::Kind::blank,
            "this texture takes no picture");
    require(isWhole(picture) && picture.width == source->width && picture.height == source->height,
            "the picture is not of the texture's size");
    if (!source->restore)
        source->keptPicture = picture;
    TextureStore::getInstance().put(*source, picture);
}

void Texture::uploadKtx(ByteView file) {
    if (disposed())
        return;
    const auto level = ktx::read(file);
    require(level && source->kind == Source::Kind::compressed && level->width == source->width &&
                level->height == source->height,
            "the compressed data is not of the texture's kind and size");
    TextureStore::getInstance().put(*source, *level);
    // On a rebuild `file` views `keptFile` itself, so the copy must be complete before the
    // assignment replaces the old bytes.
    if (!source->restore)
        source->keptFile = Bytes(file.begin(), file.end());
}

void Texture::update(int x, int y, const Picture& part) {
    if (disposed() || part.pixels.empty())
        return;
    require(source->kind == Source::Kind::blank && isWhole(part), "only a blank texture can be filled in parts");
    // A blank texture has no restore handler, so `upload` has filled the kept picture. Pasting
    // there first also checks the bounds: a part that does not fit throws before the device is
    // touched.
    source->keptPicture.paste(x, y, part);
    TextureStore::getInstance().putPart(*source, x, y, part);
}

void Texture::dispose() {
    // A rectangle must not end the source it shares; it only lets go of the whole.
    if (whole || disposed())
        return;
    source->disposed = true;
    TextureStore::getInstance().remove(*this);
    // Rectangles may hold the source for longer, so the copies and the handler are let go here.
    source->keptPicture = {};
    source->keptFile = Bytes();
    source->restore = {};
}

bool Texture::disposed() const {
    return source->disposed;
}
