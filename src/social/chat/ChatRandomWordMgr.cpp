#include "social/chat/ChatRandomWordMgr.h"

#include "core/tables/optionalTable.h"
#include "engine/base/chance.h"

std::string ChatRandomWordMgr::getRandomSendWord() {
    if (!words)
        words = readOptionalTable<ChatRandomWord>("random_chatWord.xml");
    return words->empty() ? std::string() : (*words)[chance::below(words->size())].content;
}
