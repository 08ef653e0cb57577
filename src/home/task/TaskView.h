// The task line of the home page: the current task with its progress. A tap takes a finished task's reward, or leads to
// where the task can be advanced. One for the run; the label and its background stay the page's.
#pragma once

#include "engine/base/Owner.h"

class DisplayObject;
class TextField;
struct TouchEvent;

class TaskView : public Owner {
public:
    static TaskView& getInstance();

    // For every home page that is built. The background takes the taps, also those on the label.
    void init(const Ref<TextField>& label, const Ref<DisplayObject>& background);
    Ref<TextField> txt() const { return label_.lock(); }
    void setTxt(const Ref<TextField>& label); // draws the current task on it

    void updateTask(int taskId); // makes it the current one and shows it
    void hide();                 // the label, until the next task; the current one is forgotten
    void dispose() {}

private:
    TaskView() = default;

    void draw();
    void onTouch(TouchEvent& event);

    WeakRef<TextField> label_;
    WeakRef<DisplayObject> background_;
    int currentId = 0;
    bool hidden = false;
};
