// Spare objects by class, for things that are made and dropped many times a second. A pool holds what it is given
// for the whole run, just as it was returned: nothing is reset or disposed.
#pragma once

#include "engine/base/Owner.h"

#include <typeinfo>

class ObjectPool {
public:
    // The object returned last, or a new one made from the arguments.
    template <class T, class... Args>
    static Ref<T> getObject(Args&&... args) {
        const Ref<Owner> spare = take(typeid(T));
        return spare ? std::static_pointer_cast<T>(spare) : make<T>(std::forward<Args>(args)...);
    }

    // Into the pool of the object's own exact class, or into that of `T`. A second return is ignored and logged.
    static void disposeObject(const Ref<Owner>& object);
    template <class T>
    static void disposeObject(const std::type_identity_t<Ref<T>>& object) {
        put(object, typeid(T));
    }

    template <class T>
    static int getPoolSize() {
        return count(typeid(T));
    }

private:
    static Ref<Owner> take(const std::type_info& type);
    static void put(const Ref<Owner>& object, const std::type_info& type);
    static int count(const std::type_info& type);
};
