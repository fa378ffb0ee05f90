#pragma once

#include <functional>

#include "game/dugout/data/SortData.h"
#include "game/events/owner/data/CharaData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

struct ManagementSortUtil {
    /// Who can play at one of the positions that the selected preset shows.
    static CharaList GetSortData(const CharaList& src, const Dugout::SortData& sortData);
};

/// Which positions a list of offers shows. Its order stays.
class CharaListSortDialog : public UtilUIDialogBase {
public:
    static constexpr int SEL_CANCEL = -1, SEL_OK = 0;

    /// `selected` gets the filtered list, unless the player cancels.
    void Show(CharaList lst, std::function<void(const CharaList& filtered)> selected);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_PosMarkBtn, m_PosAllOnBtn)

private:
    void Confirm();

    std::vector<Ref<SpriteView>> m_PosMarkBtn;  // "PositionMark6": that DUGOUT_POSITION
    Need<SpriteView> m_PosAllOnBtn;
    CharaList m_lstInput;
    std::function<void(const CharaList& filtered)> m_selectedCallback;
};

}  // namespace game::Management
