#pragma once

#include <string>
#include <vector>

#include "game/dictionary/SelectTabUI.h"
#include "toolkit/CentreSnap.h"

namespace game::PlayersDictionary {

class AgeListItem;

/// The wheels of clubs, years of birth and birthplaces. Each entry is named by its id, "05".
class TabViewUI : public UtilUIBase {
public:
    using View = SelectTabUI::View;

    void Init(SelectTabUI& selectTabUI, MainUI& mainUI);
    void Show(View view);
    void Hide();
    void EnableScrollView(bool enabled);
    /// One wheel slides out, the other one in.
    void ChangeScrollContents(View view);
    bool IsAnimation() const { return m_IsAnimation; }

    int GetCenterId() const;  // as long as it isn't shown again, also behind a closed panel
    /// Of what the wheel shows: "巨人".
    std::string GetCenterText(View view) const;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ScrollList, m_CenterOnChildList, m_AgeListBase, m_TeamListBase)

private:
    Node& Wheel(View view) const { return *m_ScrollList.at(static_cast<size_t>(view)); }
    const Ref<CentreSnap>& Items(View view) const {
        return m_CenterOnChildList.at(static_cast<size_t>(view));
    }
    template <class Entry>
    Ref<Entry> AddEntry(View view, const Ref<Entry>& original, int id);
    void SetScrollCenter(View view);
    void ShowOnly(View view);
    Routine Slide(View from, View to);

    // By View
    std::vector<Ref<Node>> m_ScrollList;               // each wheel, with its window
    std::vector<Ref<CentreSnap>> m_CenterOnChildList;  // the parents of their entries
    Need<AgeListItem> m_AgeListBase;
    Need<SpriteView> m_TeamListBase;
    Ref<SelectTabUI> m_SelectTabUI;
    Ref<MainUI> m_MainUI;

    View m_CurrentView = View::TEAM;
    bool m_IsAnimation = false;
};

}  // namespace game::PlayersDictionary
