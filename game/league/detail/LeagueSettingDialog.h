#pragma once

#include <string>
#include <vector>

#include "game/league/LeagueDialog.h"
#include "game/ui/Ask.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

class LeagueDetailUI;
class LeagueDetailScene;

/// All that can be changed about the league. Everybody sees it; who may not do a thing is told so.
class LeagueSettingDialog : public LeagueDialog {
public:
    void Show(LeagueDetailUI& detailUI);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_LeagueName, m_Introduction, m_LeagueType, m_MemberCount,
              m_SubLeaderCount, m_RecruitCondition, m_LeagueThumbnail, m_LeaderObject,
              m_OtherObject, m_LeaderButtons, m_ScoutButton, m_IntroScroll)

private:
    void Setup();
    /// Tells why, and opens again.
    Routine Refuse(const char* title, const char* why);
    Routine Dissolve();
    Routine Leave();
    /// Asks all questions. After a no the settings open again.
    Routine GiveUpLeague(const char* title, std::vector<std::string> questions,
                         ServerAnswer (*request)());

    Need<Label> m_LeagueName, m_Introduction, m_LeagueType, m_MemberCount, m_SubLeaderCount;
    Need<Label> m_RecruitCondition;
    Need<PictureView> m_LeagueThumbnail;
    Need<Node> m_LeaderObject, m_OtherObject;  // dissolve it; leave it
    std::vector<Ref<Node>> m_LeaderButtons;    // only for the leader
    Need<Node> m_ScoutButton;
    Need<ScrollView> m_IntroScroll;
    Ref<LeagueDetailUI> m_DetailUI;
};

}  // namespace game
