#pragma once

class Session;

namespace bossTrial {

bool isBeaten(Session& session, int copyId); // false for any other copy

} // namespace bossTrial
