// What the item cells of several screens read: the marked item and the hero whose gear is shown.
// It lives for the whole run. Whoever changes it draws its cells again.
#pragma once

#include "heroes/MercBaseInfo.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class EquipMgr : public MGManager {
public:
    static EquipMgr& getInstance();

    int _ItemID = 0; // a world id
    std::optional<MercBaseInfo> _mercBase;

private:
    EquipMgr() = default;
};
