#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

class CategoryDepthUI;
class MainUI;
class TabViewUI;

/// The tabs at the foot of the screen: players by club, by year of birth, by birthplace, or all.
/// The bar rises, and below it the player turns a wheel to what he wants to see.
class SelectTabUI : public UtilUIBase {
public:
    INNER_ENUM(View, NONE = -1, TEAM = 0, AGE, REGION, LIST, MAX)

    void Init(MainUI& mainUI);
    void Show();
    void Setup() { m_IsActiveView = false; }
    void Hide() { Owner().SetActive(false); }

    bool IsAnimation() const;
    /// Back from the list.
    void ShowTop();
    /// Asks for the players of what the wheel shows.
    void ShowCharaList() { StartRoutine(OpenList()); }

    // Of the list on show; 0 for the categories that it doesn't have.
    int GetPrefId() const { return m_Shown.prefId; }
    int GetAgeId() const { return m_Shown.ageId; }
    int GetTeamId() const { return m_Shown.teamId; }

    void SetSortButtonEnabled(bool isEnabled);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_Tabs, m_Line, m_TabViewUI, m_CategoryDepthUI, m_SortButton)

private:
    struct Category {
        View view = View::NONE;
        int prefId = 0, ageId = 0, teamId = 0;
        std::string name;
    };

    bool IsListShown() const;
    Routine OpenList();
    void ChangeView(View view);
    void Open(View view);
    void Close();
    void Closed();
    void Move(float y, Action onEnd);
    void LightTab(View view);

    std::vector<Ref<SpriteView>> m_Tabs;
    Need<SpriteView> m_Line;  // under the tabs
    Need<TabViewUI> m_TabViewUI;
    Need<CategoryDepthUI> m_CategoryDepthUI;
    Need<SpriteView> m_SortButton;  // the list hears it
    Ref<MainUI> m_MainUI;

    bool m_IsActiveView = false;  // the wheels are open
    bool m_IsAnimation = false;
    View m_CurrentView = View::NONE;  // of the wheels
    Category m_Shown;
};

}  // namespace game::PlayersDictionary
