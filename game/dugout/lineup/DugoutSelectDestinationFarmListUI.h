#pragma once

#include <functional>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/RowList.h"

namespace game {

/// The farm's rooms, of which the player chooses one to put cards into.
class DugoutSelectDestinationFarmListUI : public UtilUIDialogBase {
public:
    /// Gets the room's number and how many cards it has; -1 and 0 when none was chosen.
    using BackCallback = std::function<void(int roomNo, int cards)>;

    void Show(BackCallback backCallback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_List)

private:
    Need<RowList> m_List;
};

}  // namespace game
