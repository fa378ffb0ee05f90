#pragma once

#include <vector>

#include "game/league/LeagueDialog.h"
#include "game/league/data/RankingCreateInfo.h"
#include "toolkit/PictureView.h"

namespace game {

/// A ranking at a glance: before it is created or joined, or only to look at it. Closes with a
/// ButtonID.
class LeagueRankingRewardDialog : public LeagueDialog {
public:
    INNER_ENUM(DialogType, CREATE = 0, JOIN, CHECK)
    INNER_ENUM(ButtonID, CLOSE = 0, CREATE, JOIN)

    void Show(DialogType dialogType, const League::RankingCreateInfo& ranking,
              CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override { OnClickClose(obj); }
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Buttons, m_TitleBack, m_MainTexture, m_SubTexture, m_Title,
              m_Message, m_StartDate, m_EndDate, m_Cost)

private:
    std::vector<Ref<Node>> m_Buttons;  // by DialogType
    Need<SpriteView> m_TitleBack;
    Need<PictureView> m_MainTexture, m_SubTexture;
    Need<Label> m_Title, m_Message, m_StartDate, m_EndDate, m_Cost;
};

/// Which rewards a ranking can have.
class LeagueCheckRankingRewardDialog : public LeagueDialog {
public:
    void Show(CloseCallback closeCallback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_RankingTypes, m_Rewards, m_MainTexture, m_SubTexture)

private:
    void Setup();

    std::vector<Ref<Node>> m_RankingTypes;   // marks, by RankingType
    std::vector<Ref<SpriteView>> m_Rewards;  // buttons, by RankingRewardType
    Need<PictureView> m_MainTexture, m_SubTexture;
    int m_Type = 0, m_Reward = 0;
};

}  // namespace game
