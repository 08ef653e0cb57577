// What the item cells of several screens read: the marked item and the hero whose gear is shown.
// Whoever changes it draws its cells again.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <memory>

struct MercBaseInfo;

class EquipMgr : public Model<EquipMgr> {
public:
    ForRole<int> _ItemID;                                   // a world id
    ForRole<std::shared_ptr<const MercBaseInfo>> _mercBase; // a copy, since a push may remove the hero; or null
};
