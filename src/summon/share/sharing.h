// Posting a hero to a social network, through the channel.
#pragma once

#include <string>

struct MercInitCfgVo;

namespace sharing {

std::string titleOf(const MercInitCfgVo& hero); // its stars and its name

bool isPossible();                    // on two channels alone
void post(const MercInitCfgVo& hero); // no answer comes

} // namespace sharing
