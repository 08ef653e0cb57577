// The rule for the files that start-up reads before the file loader exists: the copy in storage, else the installed
// one. A storage copy that cannot be used gives way too, or one bad download would stop every later start.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"

#include <string>

// Hands the file to `use` in a later turn; `use` throws to refuse it. When no copy is left, the reason is logged
// and `failed` is called.
void readStartFile(const std::string& path, Handler<SharedBytes> use, Handler<> failed = {});

// Hands the text of config.xml to `ConfigManager`. Throws `XmlError`, and changes nothing, unless it names the service
// from which a better copy could come.
void useConfiguration(ByteView file);
