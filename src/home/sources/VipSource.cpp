#include "home/sources/VipSource.h"

#include "engine/base/singleton.h"

namespace {

const VipSource* provided = nullptr;

} // namespace

const VipSource& VipSource::get() {
    static auto& nothing = forever(new VipSource);
    return provided ? *provided : nothing;
}

void VipSource::provide(const VipSource* source) {
    provided = source;
}

VipSource::~VipSource() {
    if (provided == this)
        provided = nullptr;
}
