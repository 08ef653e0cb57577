/*
 * Works out what tokens add to a hero's three attributes, and which faces the reels show. gainOf()
 * computes the gain and raise() adds it to a record; both calculate in 64 bits and narrow through
 * saturated().
 */
#include "growth/advance/advanceRules.h"

#include "engine/base/saturated.h"
#include "net/records/heroes.h"

namespace {

enum Attribute { strength, intelligence, agility };
constexpr int careers = 5;

// Without a row, or with a career outside 1 to 5, a token gives plain `add_num`. Intelligence for
// career 3 reads columns[1][2], which is E23.
int correction(const YLAdvanceFixCfg* fix, Attribute attribute, int career) {
    if (!fix || career < 1 || career > careers)
        return 0;
    const int columns[][careers] = {{fix->E11, fix->E12, fix->E13, fix->E14, fix->E15},
                                    {fix->E21, fix->E22, fix->E23, fix->E24, fix->E25},
                                    {fix->E31, fix->E32, fix->E33, fix->E34, fix->E35}};
    return columns[attribute][career - 1];
}

} // namespace

advanceRules::Gain advanceRules::gainOf(int tokens, bool completes, const YLAdvanceCfg& level,
                                        const YLAdvanceFixCfg* fix, int career) {
    const auto gain = [&](Attribute attribute) {
        const std::int64_t perToken = std::int64_t{level.add_num} + correction(fix, attribute, career);
        const bool grows = (level.add_type >> attribute & 1) != 0;
        // With `add_num` 10, a correction of -2, three tokens and a bonus of 20, a completed level
        // gives 8 * 3 + 20 = 44. An `add_type` of 5 has bits 0 and 2, so intelligence gains
        // nothing.
        return grows ? saturated(perToken * tokens + (completes ? level.add_tot : 0)) : 0;
    };
    return {gain(strength), gain(intelligence), gain(agility)};
}

void advanceRules::raise(SCMD1501Info& values, const Gain& gain) {
    values.j_str = saturated(std::int64_t{values.j_str.value} + gain.strength);
    values.k_int = saturated(std::int64_t{values.k_int.value} + gain.intelligence);
    values.l_aig = saturated(std::int64_t{values.l_aig.value} + gain.agility);
}

int advanceRules::faceOf(int value) {
    return value >= 1 && value <= TOKEN_TYPES ? value : EMPTY;
}

std::string advanceRules::facePicture(int face) {
    return "Assets/GoodsIcon/advance/" + std::to_string(face) + ".png";
}

// An empty slot turns just for a token. A filled one turns unless it holds the needed token, even
// when it will land on the same face again.
bool advanceRules::spins(int face, int target, int neededType) {
    return face == EMPTY ? target != EMPTY : face != neededType;
}
