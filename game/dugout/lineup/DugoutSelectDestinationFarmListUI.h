#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/RowList.h"

namespace game {

/// The farm's rooms, of which the player chooses one to put cards into.
class DugoutSelectDestinationFarmListUI : public UtilUIDialogBase {
public:
    /// With the rooms as the server last told. Reports the place of one; -1 when none was chosen.
    void Show(CloseCallback closeCallback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_List)

private:
    Need<RowList> m_List;
};

}  // namespace game
