#pragma once

#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class ScrollView;

/// On the parent of a scroll view's items: spaces them evenly and carries those that leave on one
/// side round to the other, so that the view never ends. Inactive items take no place.
class EndlessRow : public Component {
public:
    void OnBegin() override;
    void OnLate() override;

    int itemSize = 100;  // from one item to the next

    FIELDS(itemSize)

    /// Sets all items side by side again, in the order of their names.
    void SortByName();
    /// In the order in which they stand.
    void SortByPosition();

private:
    std::vector<Node*> Items() const;
    void Place(const std::vector<Node*>& items);
    void CarryRound();
    int Axis() const;

    Ref<ScrollView> m_view;
};

}  // namespace toolkit
