// The kinds of the gold alchemy's results and requests.
// They travel as they stand.
#pragma once

namespace LianJiDefine {

constexpr int TYPE_GET_NORMAL = 1;
constexpr int TYPE_GET_BIG = 2;
constexpr int TYPE_GET_SUPER = 3;

constexpr int TYPE_LIANJI_1 = 1;
constexpr int TYPE_LIANJI_10 = 2;

} // namespace LianJiDefine
