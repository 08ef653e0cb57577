#include "core/tables/ConfigProcessor.h"

#include "core/files/FileLoader.h"

SharedBytes ConfigProcessor::read(std::string_view path) {
    return FileLoader::getInstance().readFile(path);
}
