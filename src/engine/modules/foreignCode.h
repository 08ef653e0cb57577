// Code that comes as a file. Not every system lets a program run it.
#pragma once

#include "engine/modules/Modules.h"

namespace foreignCode {

extern const bool allowed;

bool isSigned(ByteView bytes, ByteView publicKey);

// Loads exactly these bytes, never to be unloaded, and finds the entry of the module. Throws `ModuleError`.
ModuleEntry load(const std::string& name, ByteView signedBytes, Modules::Scope scope);

} // namespace foreignCode
