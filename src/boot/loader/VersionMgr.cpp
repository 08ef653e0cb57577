#include "boot/loader/VersionMgr.h"

std::optional<VersionMgr::Dictionary> VersionMgr::versionDic;
