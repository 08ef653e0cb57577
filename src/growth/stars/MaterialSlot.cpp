/*
 * Draws one material of a star-up and remembers it, so that the effect and the explanation need no
 * argument later. `attach` has to come first, because drawing uses the controls it finds. After
 * `show` with nothing, `playConsumed` and `explain` do nothing.
 */
#include "growth/stars/MaterialSlot.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "growth/MaterialId.h"

namespace {

constexpr int shortfallText = 757;
constexpr double slotWidth = 84, shortAlpha = 0.4;
constexpr std::string_view consumedClip = "Assets/Ui/yingling/effect/hc3.atf";
constexpr EffectSlot::Play consumed{.place = {-10, -10}, .seconds = 0.4, .frameRate = 21};

MaterialId idOf(const MerCpStuffVo& row) {
    return {row.type == MerCpStuffVo::ITEM, row.id};
}

} // namespace

void MaterialSlot::attach(BaseView& page, std::string_view slotName) {
    slot = page.container(slotName);
    card = CardFrame(page, {"_frame", "head", "_num_bg", "_num"}, slot);
    picture = page.q("head", slot);
    count = page.t("_num", slot);
    shortfall = page.t("_tips", slot);
    shortfall->setText(LanguageConfig::Get(shortfallText));
}

void MaterialSlot::show(const std::optional<StarMaterial>& wanted) {
    material = wanted;
    // Comes before the early return, so that an emptied slot loses the last material's picture
    // too.
    card.showPicture({}, CardFrame::plainGrade);
    shortfall->setVisible(material && !material->isMet());
    if (!material)
        return card.hideBadge();

    // With 3 owned of 5 the picture is dimmed to 0.4 and the badge reads a red "3/5"; with 5 of 5
    // it is opaque and green.
    picture->setAlpha(material->isMet() ? 1 : shortAlpha);
    card.showBadge(std::to_string(material->owned) + "/" + std::to_string(material->row.num), slotWidth);
    count->setColor(material->isMet() ? Color::COLOR_GREEN : Color::COLOR_RED);
    idOf(material->row).showIn(card);
}

void MaterialSlot::playConsumed() {
    if (material)
        effect.play(*slot, consumedClip, consumed);
}

void MaterialSlot::explain() const {
    if (material)
        idOf(material->row).explain();
}
