// The pictures and clips that a run and a battle will show, for loading them ahead.
#pragma once

#include <string>
#include <vector>

struct CopyVo;
struct SCMD2100;

namespace battlePictures {

using Asset = std::vector<std::string>; // one picture, or an atlas with its description
using Assets = std::vector<Asset>;

std::string background(int bgRes);   // of a copy, 640 x 520
std::string monsterHead(int headId); // 84 x 84

Assets ofRun(const CopyVo& copy);                       // the background and the line-up's heroes
Assets ofEveryRun(bool isNewMap);                       // the screen's atlas, the common units and the name plates
Assets ofBattle(const SCMD2100& record, bool isNewMap); // each once

// Loads those of a battle. Nothing waits for them: the screen loads what it still lacks when it needs it.
void preload(const SCMD2100& record, bool isNewMap);

std::string buffIcon(int resId);
std::string ultimateName(int skillId);

} // namespace battlePictures
