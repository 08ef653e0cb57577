// The daily tries of the stages that have a limit, and more of them for diamonds. Each change is pushed to the client.
#pragma once

class Session;
struct CopyVo;

namespace stageTries {

// False, with the request refused, when the stage has fewer.
[[nodiscard]] bool areLeft(Session& session, const CopyVo& copy, int times);
void use(Session& session, const CopyVo& copy, int times);

} // namespace stageTries
