/*
 * Keeps the units and effects of a map in step with the stage model. `place` turns a cell into a
 * tile, sets the figure there and, for the role, records the tile as explored and refreshes the
 * fog around it. Units are found by type and id, effects by a number handed out when they are
 * added. `init` must have run before the rest, as it makes the three layers.
 */
#include "battle/map/MapField.h"

#include "battle/map/GainUp.h"
#include "battle/run/MSSceneManger.h"
#include "engine/base/findIn.h"

#include <algorithm>

namespace {

constexpr const char* gatheredIcon = "5";

bool isBox(int collectionId) {
    return std::ranges::any_of(stageModel().getCollectionsByCopyId(stageModel().sceneId), [&](const Collection* row) {
        return row->id2 == collectionId && row->type == Collection::BOX;
    });
}

} // namespace

void MapField::init() {
    Sprite::init();
    touchable = false;
    // Added from bottom to top: later layers are drawn over earlier ones.
    mapLayer = add<MapLayer>();
    unitLayer = add<Sprite>();
    effectLayer = add<Sprite>();
}

void MapField::clear() {
    mapLayer->clear();
    unitLayer->removeChildren(true);
    effectLayer->removeChildren(true);
    units.clear();
    effects.clear();
}

void MapField::addUnit(int id, int unitType, const SceneUnit& look, MapCell cell) {
    // A unit of the same type and id is replaced.
    removeUnit(id, unitType);
    const auto figure = unitLayer->add<MSUnit>();
    figure->setEffect(look, mapLayer->isNewMap());
    // Must be entered first, since `place` looks the unit up with `at`, which throws for an
    // unknown key.
    units[{unitType, id}].figure = figure;
    place({unitType, id}, cell, true);
}

void MapField::moveUnit(int id, int unitType, MapCell cell) {
    if (units.contains({unitType, id}))
        place({unitType, id}, cell, false);
}

void MapField::place(Key key, MapCell cell, bool isFirst) {
    Unit& unit = units.at(key);
    // Cells count from 1 and tiles from 0, so (13,8) becomes (12,7).
    unit.tile = {cell.x - 1, cell.y - 1};
    const Point position = mapLayer->unitPlace(unit.tile);
    unit.figure->setPosition(position.x, position.y);

    if (key.first == UnitType::ROLE && mapLayer->hasCell(unit.tile)) {
        stageModel().setPosExplorated({unit.tile.x, unit.tile.y});
        // Placing the role for the first time costs nothing.
        if (!isFirst)
            --stageModel().actionPower;
        mapLayer->refreshFogAround(unit.tile);
    }
    // Needed after each placement: the role may have uncovered collections, and a new collection
    // may stand in the fog.
    hideCollectionsInFog();
}

void MapField::hideCollectionsInFog() {
    for (const auto& [key, unit] : units)
        if (key.first == UnitType::CAIJI_DIAN && mapLayer->hasCell(unit.tile))
            unit.figure->setVisible(stageModel().getExplorateStatus({unit.tile.x, unit.tile.y}));
}

void MapField::removeUnit(int id, int unitType) {
    if (const auto removed = units.extract({unitType, id}))
        removed.mapped().figure->removeFromParent(true);
}

Ref<MSUnit> MapField::getUnit(int id, int unitType) const {
    const Unit* unit = findIn(units, Key{unitType, id});
    return unit ? unit->figure : nullptr;
}

std::optional<Point> MapField::getUnitPosition(int id, int unitType) const {
    const Ref<MSUnit> figure = getUnit(id, unitType);
    return figure ? std::optional(Point{figure->x(), figure->y()}) : std::nullopt;
}

void MapField::removeUnitsWhereRoleExists() {
    const Unit* role = findIn(units, Key{UnitType::ROLE, 0});
    if (!role)
        return;
    // Walks over a copy, because `removeUnit` takes entries out of `units`.
    for (const auto& [key, unit] : std::map(units)) {
        const auto [type, id] = key;
        if (unit.tile != role->tile)
            continue;
        if (type == UnitType::BOSS_MON || type == UnitType::MOVE_MON)
            removeUnit(id, type);
        else if (type == UnitType::CAIJI_DIAN)
            showIcon(unit, isBox(id) ? openBoxIcon : gatheredIcon);
    }
}

void MapField::showIcon(const Unit& collection, const char* icon) {
    collection.figure->setEffect({UnitType::CAIJI_DIAN, icon, true}, mapLayer->isNewMap());
}

void MapField::setRoleVisible(bool visible) {
    if (const Ref<MSUnit> role = getUnit(0, UnitType::ROLE))
        role->setVisible(visible);
}

void MapField::checkAllGridExploration() {
    mapLayer->refreshFog();
    hideCollectionsInFog();
    for (const auto& [key, unit] : units)
        if (key.first == UnitType::CAIJI_DIAN && stageModel().isBoxOpen(key.second))
            showIcon(unit, openBoxIcon);
}

MapField::EffectId MapField::putOnEffectLayer(const Ref<MSUnit>& effect, Point position) {
    effect->setPosition(position.x, position.y);
    effectLayer->addChild(effect);
    // Numbers are not reused, not even after `clear`, so a late `removeEffect` can't hit a newer
    // effect.
    effects[++lastEffect] = effect;
    return lastEffect;
}

MapField::EffectId MapField::addEffect(const SceneUnit& look, std::optional<Point> position, Handler<> completed) {
    const auto effect = make<MSUnit>();
    // At its end the effect only tells the caller; it stays on its layer until `removeEffect` or
    // `clear` takes it away.
    effect->addEventListener(MSUnit::COMPLETE, {this, [completed] { completed(); }});
    effect->setEffect(look, mapLayer->isNewMap());
    // Without a role this falls back to (0, 0).
    return putOnEffectLayer(effect, position.value_or(rolePosition()));
}

void MapField::removeEffect(EffectId effect) {
    if (const auto removed = effects.extract(effect))
        removed.mapped()->removeFromParent(true);
}

void MapField::showGain(int gainType, int num, double raise, Handler<> completed) {
    const auto gain = make<GainUp>();
    const EffectId id = putOnEffectLayer(gain, {rolePosition().x, rolePosition().y - raise});
    gain->addEventListener(MSUnit::COMPLETE, {this, [this, id, completed] {
                                                  removeEffect(id);
                                                  completed();
                                              }});
    // Must come after the effect is placed, because the rise is measured from its position: with
    // the role at height 200 and a `raise` of 30, it goes from 170 to 130.
    gain->setGain(gainType, num, mapLayer->isNewMap());
}
