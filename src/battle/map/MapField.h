// The middle of the copy screen: the map, the units that stand on its cells, and the effects above them.
// The role uncovers the cells that it enters, and pays an action point for each move.
#pragma once

#include "battle/map/MSUnit.h"
#include "battle/map/MapLayer.h"
#include "battle/run/CopyScreen.h"

class MapField : public Sprite, public CopyScreen::Field {
public:
    void load(const MapData& map, bool isNewMap, const Handler<>& loaded) { mapLayer->load(map, isNewMap, loaded); }
    void clear();

    void addUnit(int id, int unitType, const SceneUnit& look, MapCell cell) override;
    void moveUnit(int id, int unitType, MapCell cell) override;
    void removeUnit(int id, int unitType);
    Ref<MSUnit> getUnit(int id, int unitType) const;
    std::optional<Point> getUnitPosition(int id, int unitType) const;
    void removeUnitsWhereRoleExists() override;
    void setRoleVisible(bool visible) override;

    EffectId addEffect(const SceneUnit& look, std::optional<Point> position, Handler<> completed) override;
    void removeEffect(EffectId effect) override;
    void showGain(int gainType, int num, double raise, Handler<> completed) override;

    void checkAllGridExploration(); // after the stage model has learnt what is explored and which boxes are open

protected:
    void init() override;

private:
    using Key = std::pair<int, int>; // type and id
    struct Unit {
        Ref<MSUnit> figure;
        Tile tile;
    };

    void place(Key key, MapCell cell, bool isFirst);
    void hideCollectionsInFog();
    void showIcon(const Unit& collection, const char* icon);
    Point rolePosition() const { return getUnitPosition(0, UnitType::ROLE).value_or(Point{}); }
    EffectId putOnEffectLayer(const Ref<MSUnit>& effect, Point position);

    Ref<MapLayer> mapLayer;
    Ref<Sprite> unitLayer, effectLayer;
    std::map<Key, Unit> units;
    std::map<EffectId, Ref<MSUnit>> effects;
    EffectId lastEffect = 0;
};
