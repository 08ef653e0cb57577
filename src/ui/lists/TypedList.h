// What `SimpleList` and `QVList` add to their working parts: the types of item and cell, and how one shows the other.
// A cell is made without arguments and takes its item by `setData` or `setInfo`; other lists override the two steps.
#pragma once

#include "engine/display/DisplayObject.h"

#include <stdexcept>

template <class Base, class Item, class Cell>
class TypedList : public Base {
public:
    // Listens to "select": a tap on a cell that doesn't end a drag.
    void onSelect(Handler<const Item&> handler) {
        this->addEventListener(Base::SELECT, {this, [handler](Event& event) { handler(event.data.get<Item>()); }});
    }

protected:
    using Base::Base;

    virtual Ref<Cell> fillCell([[maybe_unused]] const Item& item) {
        if constexpr (std::is_default_constructible_v<Cell>) {
            const Ref<Cell> cell = make<Cell>();
            updateCell(*cell, item);
            return cell;
        } else {
            throw std::logic_error("This list must override fillCell");
        }
    }
    virtual void updateCell([[maybe_unused]] Cell& cell, [[maybe_unused]] const Item& item) {
        if constexpr (requires { cell.setData(item); })
            cell.setData(item);
        else if constexpr (requires { cell.setInfo(item); })
            cell.setInfo(item);
    }

    static std::vector<Ref<Cell>> typed(const std::vector<Ref<DisplayObject>>& cells) {
        std::vector<Ref<Cell>> all;
        for (const Ref<DisplayObject>& cell : cells)
            all.push_back(std::static_pointer_cast<Cell>(cell));
        return all;
    }

private:
    Ref<DisplayObject> buildCell(const Payload& item) final { return fillCell(item.get<Item>()); }
    void redrawCell(DisplayObject& cell, const Payload& item) final {
        updateCell(static_cast<Cell&>(cell), item.get<Item>());
    }
};
