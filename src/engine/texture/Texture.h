// A picture on the graphics card, a rectangle of one, or a solid colour. Shared by all who show it; it ends with its
// last holder, or earlier by `dispose`, after which it draws nothing. Small pictures share pages, unseen by callers.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"
#include "engine/base/geometry.h"

#include <optional>

struct Picture;

enum class Smoothing { none, bilinear };

class Texture : public Owner {
public:
    // Called after a lost graphics context: reads the source again and, now or later, calls `upload`.
    // A texture that is given none keeps a copy of its pixels for that case.
    using Restore = Handler<Texture&>;

    static Ref<Texture> fromPicture(const Picture& picture, Restore restore = {});
    // ETC2 with alpha in a KTX file; null for anything else. `uploaded` is called in a later turn.
    static Ref<Texture> fromKtx(ByteView file, Restore restore = {}, Handler<> uploaded = {});
    static Ref<Texture> fromColor(int width, int height, std::uint32_t argb);
    // Transparent, to be filled by `update`. It keeps its pixels, as there is no file to read them from.
    static Ref<Texture> blank(int width, int height);
    // A rectangle of another texture's pixels, which it keeps alive.
    static Ref<Texture> fromTexture(const Ref<Texture>& whole, const Rect& region, std::optional<Rect> frame = {});

    ~Texture() override;

    // Of the pixels, without trimmed margins.
    double width() const { return region.width; }
    double height() const { return region.height; }
    // The untrimmed picture as seen from the pixels: (-left, -top, full width, full height).
    const Rect& frame() const { return frame_; }
    // Where the pixels lie when the untrimmed picture is stretched over `place`.
    Rect trimmed(const Rect& place) const;

    // Each throws when the data is not of this texture's kind and size, and does nothing once it is disposed.
    void upload(const Picture& picture);
    void uploadKtx(ByteView file);
    void update(int x, int y, const Picture& part); // of a blank texture

    void dispose(); // does nothing on a rectangle of another texture
    bool disposed() const;

private:
    friend class Renderer;
    friend class TextureStore;
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    struct Source;

    Texture(std::shared_ptr<Source> source, const Rect& region, const Rect& frame);
    static Ref<Texture> create(Source source);

    std::shared_ptr<Source> source;
    Ref<Texture> whole;
    Rect region, frame_;
};
