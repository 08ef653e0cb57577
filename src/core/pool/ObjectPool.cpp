/*
 * Keeps returned objects in one list for each class and hands out the latest first. `take` and
 * `put` must name the same class for an object to be found again: one filed under its exact class
 * is not found by a request for its base.
 */
#include "core/pool/ObjectPool.h"

#include "core/log/SLOG.h"
#include "engine/base/singleton.h"

#include <algorithm>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace {

using Pools = std::unordered_map<std::type_index, std::vector<Ref<Owner>>>;

Pools& pools() {
    static auto& instance = forever(new Pools);
    return instance;
}

bool isPooled(const Ref<Owner>& object) {
    // Looks through every pool, since the two ways of returning can file one object under
    // different classes. The search is linear in the number of spares.
    return std::ranges::any_of(pools(), [&](const auto& pool) { return std::ranges::count(pool.second, object) > 0; });
}

} // namespace

Ref<Owner> ObjectPool::take(const std::type_info& type) {
    auto& pool = pools()[type];
    if (pool.empty())
        return nullptr;
    Ref<Owner> spare = std::move(pool.back());
    pool.pop_back();
    return spare;
}

void ObjectPool::disposeObject(const Ref<Owner>& object) {
    // The null check comes first because `typeid` on a null object would throw.
    if (const Owner* returned = object.get())
        put(object, typeid(*returned));
}

void ObjectPool::put(const Ref<Owner>& object, const std::type_info& type) {
    if (isPooled(object))
        SLOG::WARN(std::string("An object was returned to its pool twice: ") + type.name());
    else if (object)
        pools()[type].push_back(object);
}

int ObjectPool::count(const std::type_info& type) {
    return static_cast<int>(pools()[type].size());
}
