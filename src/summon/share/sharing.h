// Posting a hero to a social network, through the channel.
#pragma once

#include <string>

struct MercInitCfgVo;

namespace sharing {

std::string titleOf(const MercInitCfgVo& hero); // its stars and its name

// Only two channels can; on the others it does nothing. No answer comes.
void post(const MercInitCfgVo& hero);

} // namespace sharing
