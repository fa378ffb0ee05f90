#pragma once

#include <vector>

#include "game/league/LeagueDialog.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

/// A league as everybody may see it. It opens at once, and is filled when the reply comes.
class LeagueDetailDialog : public LeagueDialog {
public:
    struct facilityData {
        FIELDS(icon, text, Correction)

        Ref<SpriteView> icon, text;
        Ref<Label> Correction;
    };

    void Show(int id, CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Thumbnail, m_leagueName, m_MemberCount, m_RecruitCondition,
              m_LeagueType, m_LearderName, m_TotalPoint, m_TotalRank, m_WeeklyPoint, m_WeeklyRank,
              m_LeagueIntroduction, m_FacilityDatas, m_IntroScroll, m_ProfileButton)

private:
    void Clear();
    Routine Fill(int id);
    void Setup();
    void ShowFacilities();

    Need<PictureView> m_Thumbnail;
    Need<Label> m_leagueName, m_MemberCount, m_RecruitCondition, m_LeagueType, m_LearderName;
    Need<Label> m_TotalPoint, m_TotalRank, m_WeeklyPoint, m_WeeklyRank, m_LeagueIntroduction;
    std::vector<facilityData> m_FacilityDatas;
    Need<ScrollView> m_IntroScroll;
    Need<Node> m_ProfileButton;
    std::string m_LeaderId;  // empty until the reply has come
};

}  // namespace game
