/*
 * Carries a press of a button through rounds: Asking draws the order up, then warns, asks the next
 * question or sends, and each agreement starts another round. The boxes share one name, by which a
 * new press finds and withdraws those still open from the last.
 */
#include "growth/GrowthOrder.h"

#include "core/tables/LanguageConfig.h"
#include "pages/showWithPage.h"
#include "tips/warn.h"

namespace {

constexpr int wideBoxWidth = 400, wideBoxHeight = 250;
constexpr std::string_view questionName = "growthQuestion";

std::string label(int text) {
    return text ? LanguageConfig::Get(text) : "";
}

void ask(const GrowthQuestion& question, Handler<> agreed) {
    Alert::Options options{.para = {.CancelLabel = label(question.cancelText)}, .agreed = std::move(agreed)};
    if (question.box == GrowthQuestion::modal) {
        options.flags = Alert::YES | Alert::CANCEL;
        options.modal = true;
        options.para.YesLabel = label(question.agreeText);
    } else {
        options.flags = Alert::OK | Alert::CANCEL;
        options.width = wideBoxWidth;
        options.height = wideBoxHeight;
        options.para.OKLabel = label(question.agreeText);
    }
    showWithPage(question.text, options)->name = questionName;
}

// The wide box leaves the button in reach, and two boxes would be two orders.
void withdrawQuestion() {
    // Walks a copy, so that removing a box cannot disturb the loop.
    for (const Ref<Alert>& box : std::vector(Alert::openAlerts()))
        if (box->name == questionName)
            box->removeAlert("CANCEL");
}

struct Asking {
    void goOn() {
        if (!send)
            return;
        // With two questions and the first answered, an unchanged order goes on to the second,
        // while a changed one goes back to its first.
        if (GrowthOrder present = drawUp(); present != order) {
            order = std::move(present);
            answered = 0;
        }
        if (!order.refusal.empty())
            warn(order.refusal);
        else if (answered < order.questions.size())
            askNext();
        else if (!order.heroes.empty())
            send(order);
    }

    void askNext() const {
        // placeOrder() keeps its Asking only until it returns, long before the player answers, so
        // the box takes a copy with the order and the count.
        ask(order.questions[answered], {nullptr, [asking = *this]() mutable {
                                            ++asking.answered;
                                            asking.goOn();
                                        }});
    }

    std::function<GrowthOrder()> drawUp;
    Handler<const GrowthOrder&> send;
    GrowthOrder order{};
    std::size_t answered = 0;
};

} // namespace

GrowthOrder refusedWith(int text) {
    return {.refusal = LanguageConfig::Get(text)};
}

void placeOrder(std::function<GrowthOrder()> drawUp, Handler<const GrowthOrder&> send) {
    withdrawQuestion();
    Asking{std::move(drawUp), std::move(send)}.goOn();
}
