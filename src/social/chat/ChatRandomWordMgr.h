// The friendly words that are said for a player who sends an empty input.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "ui/mvc/MGManager.h"

struct ChatRandomWord {
    std::string content;
};
BOOST_DESCRIBE_STRUCT(ChatRandomWord, (), (content))

class ChatRandomWordMgr : public Model<ChatRandomWordMgr> {
public:
    ChatRandomWordMgr();

    std::string getRandomSendWord() const; // empty when the table is

private:
    Table<std::vector<ChatRandomWord>> words;
};
