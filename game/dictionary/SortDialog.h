#pragma once

#include <string>
#include <vector>

#include "game/dictionary/FramedDialog.h"
#include "game/dictionary/data/SortData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

/// Which players of a category are listed, and in what order. What the player marks counts when he
/// applies it; until then the dialog keeps it, also while it is closed.
class SortDialog : public FramedDialog {
public:
    static constexpr int SEL_CANCEL = -1, SEL_OK = 0;

    /// Everybody, in the order of registration.
    void Init();
    /// `FinishSortCallback` runs after an application.
    void Show(Action FinishSortCallback);

    const SortData& Applied() const { return m_SortData; }

    /// What is marked and what counts, to be put back when a list didn't come.
    struct State {
        SortData marked, applied;
    };
    State GetState() const { return {m_Marked, m_SortData}; }
    void SetState(const State& state);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(FramedDialog, m_CollectionMarkBtn, m_PosMarkBtn, m_MiscFilterBtn, m_PosAllOnBtn,
              m_MiscAllOnBtn, m_AscendingBtn, m_SortTypeLabel)

private:
    using Marks = std::vector<Ref<SpriteView>>;  // their names end in the kind's two digits

    void ShowMarks();
    static void ShowGroup(const Marks& marks, const std::vector<int>& kinds,
                          const Ref<SpriteView>& allOff);
    void SetPopupList(SortId sort);

    Marks m_CollectionMarkBtn, m_PosMarkBtn, m_MiscFilterBtn;
    Need<SpriteView> m_PosAllOnBtn, m_MiscAllOnBtn;  // lit while all of the group are off
    Need<SpriteView> m_AscendingBtn;
    Need<Label> m_SortTypeLabel;

    SortData m_Marked, m_SortData;
};

}  // namespace game::PlayersDictionary
