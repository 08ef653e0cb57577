/*
 * Maps each interface type to one pointer, which starts out null.
 */
#include "core/Source.h"

#include "engine/base/singleton.h"

#include <map>
#include <typeindex>

void*& providerSlot(const std::type_info& type) {
    static auto& slots = forever(new std::map<std::type_index, void*>);
    return slots[type];
}
