/*
 * Passes the file loader's bytes for a path to `open` through `storedFiles::use`.
 */
#include "core/tables/ConfigProcessor.h"

#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"

void ConfigProcessor::read(std::string_view path, const Handler<const SharedBytes&>& open) {
    storedFiles::use(path, FileLoader::getInstance().readFile(path), open);
}
