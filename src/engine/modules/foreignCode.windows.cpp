/*
 * Refuses all foreign code: no bytes count as signed and a load throws, which leaves only linked
 * entries to run.
 */
#include "engine/modules/foreignCode.h"

const bool foreignCode::allowed = false;

bool foreignCode::isSigned(ByteView, ByteView) {
    return false;
}

ModuleEntry foreignCode::load(const std::string& name, ByteView, Modules::Scope) {
    throw ModuleError(name + " is no part of this program");
}
