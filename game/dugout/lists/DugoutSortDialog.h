#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/SortData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How the player wants to see his cards: four presets, each with filters and an order. What he
/// switches on counts when he confirms.
class DugoutSortDialog : public UtilUIDialogBase {
public:
    static constexpr int SEL_CANCEL = -1, SEL_OK = 0;

    using SortData = Dugout::SortData;
    using KeepSettings = std::function<void(const SortData& settings)>;
    using SelectedCallback = std::function<void(const Dugout::CharaList& sorted)>;
    using FinishCallback = std::function<void(const std::string& sortName)>;

    /// After a confirmation `keep` gets the new settings, which are also saved, then the others get
    /// the cards in their new order and its name. Nothing happens when he cancels.
    void Show(Dugout::CharaList cards, const SortData& settings, KeepSettings keep,
              SelectedCallback onSelected, FinishCallback onFinish);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;
    bool IsQuestion() const override { return true; }  // some lists are dialogs, too

    FIELDS_OF(UtilUIDialogBase, m_TeamMarkBtn, m_PosMarkBtn, m_MiscFilterBtn, m_TeamAllOnBtn,
              m_PosAllOnBtn, m_MiscAllOnBtn, m_Ascending1Btn, m_Ascending2Btn, m_SortTypeLabel1,
              m_SortTypeLabel2, m_SortButton)

private:
    using Marks = std::vector<Ref<SpriteView>>;

    void Init();
    void ApplySortData();
    void ShowOrder();
    void OpenKeyChooser(bool first);
    void Confirm();

    Marks m_TeamMarkBtn;    // named by Init, in the order of the standings
    Marks m_PosMarkBtn;     // "PositionMark14": that DUGOUT_POSITION
    Marks m_MiscFilterBtn;  // "MiscFilter03": that SortMiscFilter
    Need<SpriteView> m_TeamAllOnBtn, m_PosAllOnBtn, m_MiscAllOnBtn;
    Need<SpriteView> m_Ascending1Btn, m_Ascending2Btn;
    Need<Label> m_SortTypeLabel1, m_SortTypeLabel2;
    Marks m_SortButton;  // "Sort02": that preset

    SortData m_sortData;
    Dugout::CharaList m_lstInput;
    KeepSettings m_keep;
    SelectedCallback m_selectedCallback;
    FinishCallback m_FinishSortCallback;
};

}  // namespace game
