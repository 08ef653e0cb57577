// A binary table of the folder whose files are read when first needed. A file that is missing or damaged throws.
#pragma once

#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"

template <class Row>
ConfigDictionary<Row> readBinaryTable(const char* fileName) {
    return ConfigProcessor::InitConfig<Row>(std::string(ConfigManager::CONFIG_BIN_PATH) + fileName);
}
