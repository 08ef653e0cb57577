/*
 * Runs each press as a chain of checks that ends in a refusal, a question or a request. A
 * question's OK calls the same function again with what the player agreed to, so all the checks
 * run afresh on the state of that moment. The agreement counts only if it still matches; otherwise
 * the new state decides whether another question is due.
 */
#include "skills/training/trainingActions.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/TSkillMgr.h"
#include "pages/rechargeQuestion.h"
#include "skills/training/SkillCtrl.h"
#include "skills/training/SkillKind.h"
#include "tips/question.h"
#include "tips/warn.h"

namespace {

constexpr int rareQuality = 4;

struct Lesson {
    static Lesson of(const SkillKind& kind) { return {kind.chosenHeroId(), kind.ownSkillId(), kind.candidateId()}; }
    bool operator==(const Lesson&) const = default;

    int mercId, ownSkillId, candidateId;
};

void ask(const SkillKind::Question& question, const Handler<>& agreed) {
    askWide(LanguageConfig::Get(question.text), question.okText, question.cancelText, agreed);
}

// `givenUp` is the candidate that the player has agreed to lose.
void tryReroll(const SkillKind& kind, const Handler<const Asked&>& sent, std::optional<int> givenUp) {
    // A free reroll skips the diamond check altogether.
    if (kind.freeRerolls() <= 0 && !hasDiamondsOrAsks(EntryMgr::getInstance().getSysInt(kind.priceValue)))
        return;
    if (!TSkillMgr::getInstance().cmd)
        return;
    const int candidateId = kind.candidateId();
    const std::optional<TrainedSkill> candidate = kind.find(candidateId);
    const bool isRare = candidate && candidate->quality >= rareQuality;
    // An empty `givenUp` differs from every id. After the player agrees to lose 12, a rare 15 is
    // asked about anew, while a 15 of lower quality is sent with flag 0.
    if (isRare && givenUp != candidateId)
        return ask(kind.giveUpRare, {nullptr, [&kind, sent, candidateId] { tryReroll(kind, sent, candidateId); }});
    sent((SkillCtrl::getInstance().*kind.reroll)(isRare ? 1 : 0));
}

void tryLearn(const SkillKind& kind, std::optional<Lesson> agreedTo) {
    const Lesson lesson = Lesson::of(kind);
    if (lesson.mercId == 0)
        return warn(kind.noHeroText);
    if (!YLStartManager::getInstance().getBaseInfoByMercId(lesson.mercId))
        return warn(kind.heroGoneText);
    if (lesson.candidateId == 0)
        return warn(kind.noCandidateText);
    const std::optional<TrainedSkill> own = kind.find(lesson.ownSkillId), candidate = kind.find(lesson.candidateId);
    // Only a strictly better own skill raises the question: 5 against 3 asks, 3 against 3 does
    // not. An empty `agreedTo` equals no lesson, so the first press asks.
    if (own && candidate && own->quality > candidate->quality && agreedTo != lesson)
        return ask(kind.replaceBetter, {nullptr, [&kind, lesson] { tryLearn(kind, lesson); }});
    (SkillCtrl::getInstance().*kind.learn)(lesson.mercId);
}

} // namespace

void trainingActions::reroll(const SkillKind& kind, const Handler<const Asked&>& sent) {
    tryReroll(kind, sent, std::nullopt);
}

void trainingActions::learn(const SkillKind& kind) {
    tryLearn(kind, std::nullopt);
}
