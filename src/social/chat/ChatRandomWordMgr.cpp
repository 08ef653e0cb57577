/*
 * Reads a table of phrases and hands out a random one.
 */
#include "social/chat/ChatRandomWordMgr.h"

#include "core/tables/optionalTable.h"
#include "engine/base/chance.h"

ChatRandomWordMgr::ChatRandomWordMgr()
    : words([] {
          return readOptionalTable<ChatRandomWord>({"random_chatWord.xml", "item"});
      }) {}

std::string ChatRandomWordMgr::getRandomSendWord() const {
    // An empty table has no index to draw, so this is checked first.
    return words->empty() ? std::string() : (*words)[chance::below(words->size())].content;
}
