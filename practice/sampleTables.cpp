/*
 * Opens XML tables below the sample folder and lends their root to a reader. System values come
 * from a second folder, whose files are merged into one map at the first question and kept.
 */
#include "practice/sampleTables.h"

#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "practice/dataFiles.h"

namespace {

std::map<int, std::string> readSystemValues() {
    std::map<int, std::string> values;
    for (const std::string& file : files::list(dataFiles::pathOf("../sample/values"))) {
        const auto document = xml::parse(files::read(file), file);
        for (const pugi::xml_node& item : document.document_element().children("item"))
            values[item.attribute("id").as_int()] = item.attribute("value").value();
    }
    return values;
}

} // namespace

// The document is a temporary that ends with this call, so `read` must copy what it needs and keep
// no node.
void sampleTables::withRoot(std::string_view path, const Handler<const pugi::xml_node&>& read) {
    const std::string file = dataFiles::pathOf("../sample/tables/" + std::string(path));
    read(xml::parse(files::read(file), file).document_element());
}

std::string sampleTables::systemText(int id) {
    static const auto& values = forever(new std::map<int, std::string>(readSystemValues()));
    const auto found = values.find(id);
    if (found == values.end())
        throw std::invalid_argument("there is no system value " + std::to_string(id));
    return found->second;
}

// Goes through the text, so an unknown id throws here too.
int sampleTables::systemValue(int id) {
    return Value(systemText(id)).toInt();
}
