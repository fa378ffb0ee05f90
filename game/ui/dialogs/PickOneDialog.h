#pragma once

#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/DialogFrame.h"

namespace game {

/// Base of dialogs in which the player picks one of a few things: a row for each, and a frame as
/// high as they need. It reports the thing's place, or -1 when he closes it.
///
///     void ForgetDialog::Show(const std::vector<SubAbility>& subAbs, CloseCallback closeCallback)
///     {
///         Open(subAbs, [](Node& row, const SubAbility& one) { ... }, std::move(closeCallback));
///     }
class PickOneDialog : public UtilUIDialogBase {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_DialogFrame, m_Rows, m_nHeadHeight, m_nRowHeight)

protected:
    /// `fill` answers false for what can't be picked: then its row is left out.
    template <class Record, class Fill>
    void Open(const std::vector<Record>& records, Fill fill, CloseCallback closeCallback) {
        std::vector<bool> shown(m_Rows.size());
        for (size_t i = 0; i < std::min(m_Rows.size(), records.size()); ++i) {
            shown[i] = fill(*m_Rows[i], records[i]);
        }
        Open(shown, std::move(closeCallback));
    }

private:
    void Open(const std::vector<bool>& shown, CloseCallback closeCallback);

    Need<DialogFrame> m_DialogFrame;
    std::vector<Ref<Node>> m_Rows;  // "Select0" and so on, below the frame's top
    int m_nHeadHeight = 100;        // of the frame without rows
    int m_nRowHeight = 115;
};

}  // namespace game
