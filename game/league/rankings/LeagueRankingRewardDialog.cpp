/*
 * Two dialogs that show the reward pictures for a pair of type and reward. The first is filled
 * once from a ranking and closes with a ButtonID; the second keeps the pair itself and redraws
 * through Setup after each choice. Both fill their widgets before Open and load their pictures
 * through ShowRewards, whose indices start at 0.
 */
#include "game/league/rankings/LeagueRankingRewardDialog.h"

#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueRankingRewardDialog)
COMPONENT(LeagueCheckRankingRewardDialog)

using namespace League;

namespace {

void ShowRewards(const Ref<PictureView>& main, const Ref<PictureView>& sub, int type, int reward) {
    const ImageData& images = LeagueData::Top().RankingCreateRewardImg;
    LeagueWidgets::ShowPicture(main, images.RankingRewardTopImage(type, reward));
    LeagueWidgets::ShowPicture(sub, images.RankingRewardImage(type, reward));
}

}  // namespace

void LeagueRankingRewardDialog::Show(DialogType dialogType, const RankingCreateInfo& ranking,
                                     CloseCallback closeCallback) {
    // The dialog type is also the index into m_Buttons: JOIN, which is 1, leaves just the second
    // node active.
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        m_Buttons[i]->SetActive(static_cast<int>(i) == static_cast<int>(dialogType));
    }
    m_TitleBack->SetSprite(ranking.TitleSprite());
    // rt and it start at 1, the pictures at 0: rt 2 with it 1 asks for type 1, reward 0.
    ShowRewards(m_MainTexture, m_SubTexture, ranking.rt - 1, ranking.it - 1);
    m_Title->SetText(ranking.ColouredName());
    m_Message->SetText(ranking.Look().message);
    m_StartDate->SetText(ranking.StartTime());
    m_EndDate->SetText("〜" + ranking.EndTime());
    m_Cost->SetText(fmt::format("{}マネー", ranking.EntryCost()));
    Open(std::move(closeCallback));
}

void LeagueRankingRewardDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Whatever isn't named CreateButton counts as JOIN, so renaming that node in the scene would
    // turn a creation into a join.
    Close(static_cast<int>(obj->Name() == "CreateButton" ? ButtonID::CREATE : ButtonID::JOIN));
}

void LeagueRankingRewardDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(static_cast<int>(ButtonID::CLOSE));
}

void LeagueCheckRankingRewardDialog::Show(CloseCallback closeCallback) {
    m_Type = m_Reward = 0;
    Setup();
    Open(std::move(closeCallback));
}

void LeagueCheckRankingRewardDialog::Setup() {
    for (size_t i = 0; i < m_RankingTypes.size(); ++i) {
        m_RankingTypes[i]->SetActive(static_cast<int>(i) == m_Type);
    }
    LeagueWidgets::ShowChoice(m_Rewards, m_Reward);
    ShowRewards(m_MainTexture, m_SubTexture, m_Type, m_Reward);
}

// Types and rewards both arrive here and the action's name tells them apart. nNum starts at 1:
// SelectReward with 3 sets m_Reward to 2.
void LeagueCheckRankingRewardDialog::OnClickSelect(const Ref<Node>& obj, int nNum) {
    GuiSoundHelper::PlayOKSound();
    (LeagueWidgets::ActionOf(*obj) == "SelectReward" ? m_Reward : m_Type) = nNum - 1;
    Setup();
}

}  // namespace game
