/*
 * Shows one activity at a time, picked by an index that advance() moves in step with the page's
 * blink. New activities, a step of the index, a tap and the end of the description all redraw
 * through draw(). The activities are held as plain pointers, so they have to live until the next
 * setActivities().
 */
#include "home/mainpage/ActivityTicker.h"

#include "home/mainpage/BlinkCycle.h"
#include "ui/view/TouchEventCheck.h"
#include "welfare/WelfareNoticeVo.h"

namespace {

constexpr Millis descriptionTime = 9000;
constexpr double bubblePadding = 18;

std::string iconPath(const WelfareNoticeVo& activity) {
    return "Assets/GoodsIcon/welfare/" + std::to_string(activity.sub_icon) + ".png";
}

} // namespace

ActivityTicker::ActivityTicker(ModuleBaseView& page)
    : page(page), icon(page.bitmap("_N_bitmap_hdicon")), bubble(page.bitmap("_N_bitmap_frame_small1")),
      arrow(page.bitmap("_N_bitmap_frame_small2")), label(page.t("_N_label_small")) {
    label->touchable = false;
    icon->addTouchListener({this, &ActivityTicker::onTouch});
    bubble->addTouchListener({this, &ActivityTicker::onTouch});
}

void ActivityTicker::setActivities(std::vector<const WelfareNoticeVo*> running) {
    activities = std::move(running);
    draw();
}

// The text fades out from every second peak on, and the next one fades in from the trough.
void ActivityTicker::advance(const BlinkCycle& blink) {
    if (activities.empty())
        return;
    // With a period of 50, the text fades out from frame 25 to 50, the index moves at 50, and the
    // next text fades in until the following frame 25. Then it stands for a whole period.
    if (blink.atPeak())
        fades = !fades;
    if (!fades)
        return;
    label->setAlpha(blink.pulse());
    if (blink.atTrough()) {
        ++index;
        draw();
    }
}

void ActivityTicker::onTouch(TouchEvent& event) {
    if (!TouchEventCheck::isRelease(event) || activities.empty())
        return;
    // This is not tied to one activity: if the index moves on within the 9 seconds, the next one
    // shows its description too.
    describes = true;
    draw();
    backToTitle.start(descriptionTime, {this, &ActivityTicker::showTitle});
}

void ActivityTicker::showTitle() {
    describes = false;
    draw();
}

void ActivityTicker::draw() {
    // Covers a step past the end as well as a list that became shorter: with three activities,
    // index 3 goes back to 0.
    if (index >= activities.size())
        index = 0;
    const bool shown = !activities.empty();
    icon->setVisible(shown);
    label->setVisible(shown);
    bubble->setVisible(shown);
    arrow->setVisible(shown && !describes);
    if (!shown)
        return;

    const WelfareNoticeVo& activity = *activities[index];
    page.loadSingleAndFill(icon, iconPath(activity));
    label->setText(describes ? activity.describe : activity.title);
    // Comes after the text is set, since the bubble is measured from it.
    bubble->setSize(label->textWidth() + bubblePadding, label->textHeight() + bubblePadding);
}
