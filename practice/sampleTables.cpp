#include "practice/sampleTables.h"

#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "practice/dataFiles.h"

void sampleTables::withRoot(std::string_view path, const Handler<const pugi::xml_node&>& read) {
    const std::string file = dataFiles::pathOf("../sample/tables/" + std::string(path));
    read(xml::parse(files::read(file), file).document_element());
}
