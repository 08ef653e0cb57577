/*
 * Keeps one slot for each type; a map's references stay valid as others are added.
 */
#include "ui/mvc/Singleton.h"

#include "engine/base/singleton.h"

#include <map>
#include <typeindex>

InstanceSlot& instanceSlot(const std::type_info& type) {
    static auto& slots = forever(new std::map<std::type_index, InstanceSlot>);
    return slots[type];
}
