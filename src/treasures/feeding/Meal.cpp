#include "treasures/feeding/Meal.h"

#include "core/tables/LanguageConfig.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "treasures/sharedTexts.h"

namespace {

constexpr int goOnText = 1210;

struct Serving {
    void goOn() {
        meal = diet.prepare(meal.target, meal.food);
        if (meal.target == 0)
            warn(diet.texts.noTarget);
        else if (meal.food.empty())
            warn(diet.texts.noFood);
        else if (meal.isAtTop)
            warn(diet.texts.atTop);
        else if (meal.isWasteful && !std::exchange(askedAboutWaste, true))
            ask(diet.texts.wasteful);
        else if (meal.isPrecious && !std::exchange(askedAboutWorth, true))
            ask(diet.texts.precious);
        else
            diet.send(meal);
    }

    void ask(int question) const {
        askWide(LanguageConfig::Get(question), goOnText, notYetText,
                {nullptr, [serving = *this]() mutable { serving.goOn(); }});
    }

    Diet diet;
    Meal meal;
    bool askedAboutWaste = false, askedAboutWorth = false;
};

} // namespace

void serveMeal(const Diet& diet, int target, const std::vector<int>& food) {
    Serving{diet, {target, food}}.goOn();
}
