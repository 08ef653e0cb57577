// The task line of the home page: the current task with its progress. A tap takes a finished task's reward, or leads to
// where the task can be advanced. One for the run; the label and its background stay the page's.
#pragma once

#include "engine/base/Owner.h"
#include "ui/mvc/ForRole.h"

class DisplayObject;
class TextField;
struct TaskVo;
struct TouchEvent;

class TaskView : public Owner {
public:
    // What a tap will do. A layout may have neither.
    struct Marks {
        Ref<DisplayObject> go, claim;
    };

    static TaskView& getInstance();

    // For every home page that is built. The background takes the taps, also those on the label and on the marks.
    void init(const Ref<TextField>& label, const Ref<DisplayObject>& background, const Marks& marks = {});
    Ref<TextField> txt() const { return label_.lock(); }
    void setTxt(const Ref<TextField>& label); // draws the current task on it
    void draw();                              // for a page that comes on show

    void updateTask(int taskId); // makes it the current one and shows it
    void hide();                 // the label and the marks, until the next task; the current one is forgotten

private:
    TaskView() = default;

    const TaskVo* current() const; // null without a task, or without its row
    void onTouch(TouchEvent& event);

    WeakRef<TextField> label_;
    WeakRef<DisplayObject> goMark, claimMark;
    ForLogin<int> currentId;
};
