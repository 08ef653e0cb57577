/*
 * Registers the chat: 4401 brings one message in the form that 4400 lists.
 */
#include "net/records/worldChat.h"

#include "net/CommandMap.h"

const CommandRecords worldChatRecords{
    {4400, receives<SCMD4400>},
    {4401, receives<SCMD4401>},
    {4402, sends<CCMD4402>},
};
