// The friendly words that are said for a player who sends an empty input. Their table is read at the first question.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGManager.h"

#include <optional>

struct ChatRandomWord {
    std::string content;
};
BOOST_DESCRIBE_STRUCT(ChatRandomWord, (), (content))

class ChatRandomWordMgr : public Model<ChatRandomWordMgr> {
public:
    std::string getRandomSendWord(); // empty when the table is

private:
    std::optional<std::vector<ChatRandomWord>> words;
};
