// Finds places for small pictures on one large texture, so that heads and icons are drawn together.
// The texture store owns the page and its texture.
#pragma once

#include "engine/render/Gpu.h"

#include <optional>

class SharedPage {
public:
    static constexpr int side = 1024;

    struct Slot {
        int x, y, width, height;
    };

    explicit SharedPage(GpuTexture texture);
    ~SharedPage();

    std::optional<Slot> take(int width, int height); // may be larger than asked
    void giveBack(const Slot& slot);
    bool unused() const { return slotsTaken == 0; }

    const GpuTexture texture;

private:
    std::optional<Slot> takeVacated(int width, int height);

    struct Packer;
    std::unique_ptr<Packer> packer;
    std::vector<Slot> vacated;
    int slotsTaken = 0;
};
