#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/RowList.h"

namespace game {

/// An example: a dialog with a list, in two files and a template that carries its name. Nobody has
/// to list it anywhere.
class GalleryListDialog : public UtilUIDialogBase {
public:
    void Show(CloseCallback onClose);  // with the number that was chosen, or NONE

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Players)

private:
    Need<RowList> m_Players;
};

}  // namespace game
