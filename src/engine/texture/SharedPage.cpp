/*
 * Hands out rectangles on a square page. The packer only ever adds rectangles, so returned ones go
 * to a list of their own, which is searched before fresh space is used. A count of slots in use
 * tells when the page is empty.
 */
#include "engine/texture/SharedPage.h"

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#pragma GCC diagnostic ignored "-Wunused-function"
#include <stb/stb_rect_pack.h>

struct SharedPage::Packer {
    // The context keeps pointers to the nodes, so both live together at a fixed address on the
    // heap.
    stbrp_context context;
    stbrp_node nodes[side];
};

SharedPage::SharedPage(GpuTexture texture) : texture(texture), packer(std::make_unique<Packer>()) {
    stbrp_init_target(&packer->context, side, side, packer->nodes, side);
}

SharedPage::~SharedPage() = default;

std::optional<SharedPage::Slot> SharedPage::take(int width, int height) {
    std::optional<Slot> slot = takeVacated(width, height);
    if (stbrp_rect rect{.w = width, .h = height}; !slot && stbrp_pack_rects(&packer->context, &rect, 1))
        slot = {rect.x, rect.y, width, height};
    slotsTaken += slot.has_value();
    return slot;
}

std::optional<SharedPage::Slot> SharedPage::takeVacated(int width, int height) {
    auto tightest = vacated.end();
    for (auto slot = vacated.begin(); slot != vacated.end(); ++slot) {
        const bool fits = slot->width >= width && slot->height >= height;
        // Picks the smallest area that fits. The slot is handed out whole, so its full size comes
        // back later.
        if (fits && (tightest == vacated.end() || slot->width * slot->height < tightest->width * tightest->height))
            tightest = slot;
    }
    if (tightest == vacated.end())
        return std::nullopt;
    const Slot found = *tightest;
    vacated.erase(tightest);
    return found;
}

void SharedPage::giveBack(const Slot& slot) {
    vacated.push_back(slot);
    --slotsTaken;
}
