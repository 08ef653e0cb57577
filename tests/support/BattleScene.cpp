/*
 * Builds the display tree of a battle out of plain grey pictures. init() makes the shared textures
 * first, since the other parts cut their pieces from them, then adds the map, the fighters and
 * last the hits, which pick their targets among the fighters. swing() moves bars, targets, clips
 * and numbers back and forth, each motion starting the next.
 */
#include "support/BattleScene.h"

#include "engine/display/QuadBatch.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/MovieClip.h"
#include "engine/motion/Tween.h"
#include "engine/texture/Picture.h"

namespace {

constexpr int mapSide = 15, tileSide = 42, fighterCount = 20, hitCount = 10;

std::vector<Ref<Texture>> pictures(int count, int side) {
    std::vector<Ref<Texture>> textures;
    for (int index = 0; index < count; ++index)
        textures.push_back(Texture::fromPicture(Picture::filled(side, side, 0xFF808080 + index)));
    return textures;
}

Ref<Texture> part(const Ref<Texture>& atlas, int index) {
    // Pieces lie side by side along the top edge, 32 pixels each: index 3 starts at x 96. A
    // picture of 512 pixels has room for indexes 0 to 15, one of 1024 for 0 to 31.
    return Texture::fromTexture(atlas, {index * 32.0, 0, 32, 32});
}

void addImage(Sprite& parent, const Ref<Texture>& texture, const Rect& place) {
    // The position belongs to the holder, and only what is inside it is flattened. A caller can
    // therefore move or scale the holder later, as addFighter() does with its bars.
    const auto holder = parent.add<Sprite>();
    holder->setPosition(place.x, place.y);
    const auto image = holder->add<Image>(texture);
    image->setSmoothing(Smoothing::none);
    image->setSize(place.width, place.height);
    holder->flatten();
}

} // namespace

void BattleScene::init() {
    skin = pictures(1, 1024).front();
    font = pictures(1, 1024).front();
    heads = pictures(14, 100);
    buffs = pictures(6, 24);
    effects = pictures(7, 512);

    addMap();
    for (int index = 0; index < fighterCount; ++index)
        addFighter(index);
    for (int index = 0; index < hitCount; ++index)
        addHit(index);
}

void BattleScene::addMap() {
    const Ref<Texture> tiles = pictures(1, 512).front();
    map = add<Sprite>();
    for (int row = 0; row < mapSide; ++row) {
        for (int column = 0; column < mapSide; ++column)
            map->add<Image>(part(tiles, (row + column) % 8))->setPosition(column * tileSide, row * tileSide);
    }
    const auto edges = map->add<QuadBatch>();
    for (int line = 0; line < 4 * mapSide * mapSide; ++line)
        edges->add(part(skin, 0), {1.0 * tileSide * (line / 4 % mapSide), 10.0 * (line / mapSide), tileSide, 2});
    // Comes last, so that the tiles and the edges are both in the cached map.
    map->flatten();
}

void BattleScene::addFighter(int index) {
    Sprite& fighter = *fighters.emplace_back(add<Sprite>());
    // Five fighters to a row: number 7 is in column 2 of row 1, at 258, 310.
    fighter.setPosition(10 + 124 * (index % 5), 120 + 190 * (index / 5));
    // Fighters 0, 7 and 14 are grey.
    fighter.setGrey(index % 7 == 0);

    // The children draw in the order they are added, so the frames, pictures and letters that
    // follow cover one another in this order and keep switching between textures.
    addSkin(fighter, {0, 0, 112, 160});
    addImage(fighter, heads[index % heads.size()], {6, 6, 100, 100});
    addSkin(fighter, {4, 4, 104, 104});
    for (const double y : {112, 124}) {
        addSkin(fighter, {6, y, 100, 10});
        addImage(fighter, part(skin, 1), {8, y + 2, 96, 6});
        // The last child is the holder that addImage() has just added, so nothing may be added
        // between these two lines.
        swing(fighter.children().back().get(), "scaleX", 1, 0.3);
    }
    addLabel(fighter, {6, 138}, 6);
    addImage(fighter, part(skin, 2), {0, 0, 28, 28});
    addLabel(fighter, {4, 6}, 2);
    addImage(fighter, part(skin, 3), {84, 0, 28, 28});
    for (int buff = 0; buff < 4; ++buff)
        addImage(fighter, buffs[(index + buff) % buffs.size()], {8.0 + 25 * buff, 80, 24, 24});
    fighter.add<Quad>(100, 100, 0xFF0000)->setAlpha(0.3);
    addImage(fighter, part(skin, 4), {44, -16, 24, 24});
}

void BattleScene::addHit(int index) {
    // Hits go to every second fighter, 0 to 18, so there must be at least twice as many fighters
    // as hits, less one.
    Sprite& target = *fighters[2 * index];
    swing(&target, "x", target.x(), target.x() + 8);

    // Hit 3 plays clips 6 and 7, which take atlases 6 and 0: twenty clips share the seven atlases.
    for (const int clipIndex : {2 * index, 2 * index + 1}) {
        const Ref<Texture>& atlas = effects[clipIndex % effects.size()];
        const auto clip = add<MovieClip>(std::vector{part(atlas, 0), part(atlas, 1), part(atlas, 2)}, 21);
        clip->setPosition(target.x(), target.y());
        Juggler::getInstance().add(clip.get());
        swing(clip.get(), "y", target.y() + 100, target.y());
    }

    const auto number = add<Sprite>();
    // Only x is set here, because swing() below gives y its starting value.
    number->setX(target.x());
    for (int digit = 0; digit < 8; ++digit)
        number->add<Image>(part(skin, 5 + digit))->setX(14 * digit);
    swing(number.get(), "y", target.y(), target.y() - 40);
    swing(number.get(), "alpha", 1, 0.2);
    swing(number.get(), "scaleY", 1, 1.5);
}

void BattleScene::addSkin(Sprite& parent, const Rect& place) {
    const auto pieces = parent.add<Sprite>()->add<QuadBatch>();
    // The frame is cut into nine equal pieces, so one of 112 by 160 has pieces of about 37 by 53.
    const double width = place.width / 3, height = place.height / 3;
    for (int piece = 0; piece < 9; ++piece)
        pieces->add(part(skin, piece), {place.x + width * (piece % 3), place.y + height * (piece / 3), width, height});
}

void BattleScene::addLabel(Sprite& parent, Point place, int letters) {
    const auto glyphs = parent.add<QuadBatch>();
    for (int letter = 0; letter < letters; ++letter)
        glyphs->add(part(font, letter), {place.x + 12 * letter, place.y, 12, 16});
}

void BattleScene::swing(DisplayObject* object, std::string_view property, double from, double to) {
    object->findProperty(property)->set(*object, from);
    // At its end each motion starts its own reverse, so it never stops by itself. The callback
    // keeps a bare pointer and a view of the name: the object has to live on in the scene, and the
    // property has to be a literal or other lasting text.
    Tween::to(object, 0.5).animate(property, to).onComplete = {this, [=, this] { swing(object, property, to, from); }};
}
