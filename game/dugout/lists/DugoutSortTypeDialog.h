#pragma once

#include <functional>
#include <vector>

#include "game/dugout/data/SortData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TweenAlpha.h"

namespace game {

/// The keys by which cards can be sorted. It opens over the DugoutSortDialog.
class DugoutSortTypeDialog : public UtilUIDialogBase {
public:
    using SortPattern = Dugout::SortPattern;

    void OnBegin() override;

    /// `bNoneVisible`: for the second key, which may be none. The callback isn't called when the
    /// player closes the dialog without OK.
    void Show(SortPattern cur, bool bNoneVisible, std::function<void(SortPattern)> selected);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Button, m_BGAlpha)

private:
    void ShowSelected(int number, bool selected);
    void Leave();

    std::vector<Ref<SpriteView>> m_Button;  // "Select0" to "Select12", by SortPattern
    Need<TweenAlpha> m_BGAlpha;
};

}  // namespace game
