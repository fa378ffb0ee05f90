#pragma once

#include "game/dugout/lineup/DugoutSubSceneBase.h"
#include "game/dugout/lineup/Lineup.h"

namespace game {

class DugoutChangeOrderUI;
class DugoutHeaderUI;
class DugoutMemberListUI;
class DugoutSelectMascotUI;
class DugoutSelectServantListUI;
class DugoutSelectSubCatcherUI;

/// Lists of cards to choose from, each a page of its own.
class DugoutSubMenuScene : public DugoutSubSceneBase {
public:
    using Chara = Dugout::Chara;
    using Action = std::function<void()>;
    INNER_ENUM(Scene, NONE = -1, SelectDestinationFarmList = 0, SelectNormalServantListUI,
               SelectRAServantListUI, SelectPrizeServantListUI, SelectCoachingServantListUI,
               SelectFieldMascotUI, SelectBattingMascotUI, SelectSubCatcher1UI, SelectSubCatcher2UI,
               ChangeOrder, MemberList)

    void OnWake() override;

    void Setup(const Chara& data, int scene) override;
    void SetFromMemberList(bool fromMemberList) override { m_FromMemberList = fromMemberList; }
    void SetFromCharaDetail(bool fromCharaDetail) override { m_FromCharaDetail = fromCharaDetail; }
    void Show() override;
    void Hide() override;

    /// The server's own arrangement; then that page shows.
    Routine SelectOrder(Scene backScene);
    void ShowHeader(bool shown);
    Lineup& Team() { return m_team; }

    bool m_FromCharaDetail = false;  // opened from there
    bool m_FromMemberList = false;   // … which was opened from there

    FIELDS(m_HeaderUI, m_MemberList, m_SelectServantListUI, m_SelectMascotUI, m_ChangeOrderUI,
           m_SelectSubCatcherUI)

private:
    void ShowPage(Scene scene);
    void HidePage();

    Need<DugoutHeaderUI> m_HeaderUI;
    Need<DugoutMemberListUI> m_MemberList;
    Need<DugoutSelectServantListUI> m_SelectServantListUI;
    Need<DugoutSelectMascotUI> m_SelectMascotUI;
    Need<DugoutChangeOrderUI> m_ChangeOrderUI;
    Need<DugoutSelectSubCatcherUI> m_SelectSubCatcherUI;

    Scene m_curScene = Scene::NONE, m_ToScene = Scene::NONE;
    Chara m_charaData;  // the pages are about it; may be none
    Lineup m_team;
};

}  // namespace game
