/*
 * An empty table in storage wins over the pack's, until takeWordingsBack removes it.
 */
#include "support/wordings.h"

#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "support/scratch.h"

namespace {

constexpr const char* table = "Assets/Config/LoadJIT/phrases.xml";

} // namespace

void leaveOutWordings() {
    putInStorage(table, "<root/>");
}

void takeWordingsBack() {
    files::remove(Folders::getInstance().storage + table);
}
