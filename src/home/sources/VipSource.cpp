/*
 * Gives callers a reference that needs no null check: without a provider, a plain `VipSource`
 * answers with the defaults.
 */
#include "home/sources/VipSource.h"

#include "engine/base/singleton.h"

const VipSource& VipSource::get() {
    static auto& nothing = forever(new VipSource);
    return provider() ? *provider() : nothing;
}
