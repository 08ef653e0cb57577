/*
 * Wraps a test's rows as XML or encodes them from JSON, and writes them to the path of the table
 * that they replace.
 */
#include "support/storedTables.h"

#include "engine/data/Value.h"
#include "support/scratch.h"

void putXmlTable(const std::string& name, const std::string& rows) {
    // The three leading bytes are the UTF-8 byte order mark.
    putInStorage("Assets/Config/LoadJIT/" + name, "\xEF\xBB\xBF<root>" + rows + "</root>");
}

std::string putBinaryTable(const std::string& name, std::string_view jsonRows) {
    const std::string path = "Assets/Config/BIN/LoadJIT/" + name;
    putInStorage(path, encodeTable(Value::fromJson(jsonRows).value().array()));
    return path;
}

void putCopies(std::string_view jsonRows) {
    putBinaryTable("minorFight_scene.cfg", jsonRows);
    // 80 / 40 makes two cells each way, hence the four digits of the value.
    putInStorage("Assets/scene/xmlNew/0.xml", R"(<map>
        <background width="80" height="80" smallMapBlockW="40" smallMapBlockH="40"/>
        <smallmapdata value="0012"/></map>)");
}
