/*
 * Fills the championship's top screens: the current match, the champion, the player who went out,
 * and the way to the vote. TournamentTopUI::InitUI has to come first, as it copies the model into
 * m_Data, from which the reward dialogs and the buttons work later. Where a team or match is
 * missing, the labels that need it keep what they show. TournamentTopExpect asks the controller
 * for the data and for the change of screen.
 */
#include "game/cups/championship/TournamentTopUI.h"

#include "engine/input/Gestures.h"
#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/cups/championship/TournamentController.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

using namespace Baseball::Tournament;
using Tags = TournamentColor;

COMPONENT(TournamentTopUI)
COMPONENT(TournamentTopWinUI)
COMPONENT(TournamentTopLoseUI)
COMPONENT(TournamentTopExpect)

void TournamentTopUI::BattleInfo::Setup(const Team* team, const std::string& power) const {
    if (!team) return;
    teamMark->SetTexture(AssetBundleManager::order()->Load<Texture>(
        AssetBundleId::COMMON2016, fmt::format("TeamLogo{:02}b", int(team->TeamId))));
    teamNameLabel->SetText(team->Name);
    lvLabel->SetText(fmt::format("{}Lv.{}[-]", Tags::Orange, team->Level));
    powerLabel->SetText(power);
    resultLabel->SetText(fmt::format("{}{}[-] 勝 {}{}[-] 敗", Tags::Red_Top, team->WinNum,
                                     Tags::Blue_Top, team->LoseNum));
}

void TournamentTopUI::ResultInfo::Setup(const Battle& battle, const std::string& time) const {
    // An unplayed battle shows 0-0 and its time in brackets: "18:00" becomes [18:00].
    if (!battle.IsFixed()) {
        resultNumLabel->SetText("0-0");
        winLoseLabel->SetText(fmt::format("[{}]", time));
        return backImage->SetSprite("normal_bg");
    }
    constexpr const char* WHITE = "[ffffff]";
    // Yellow marks the winner's score: 2 against 5 gives a white 2 and a yellow 5. Equal scores
    // count as won here.
    const bool isLost = battle.MyScore < battle.EnemyScore;
    resultNumLabel->SetText(fmt::format("{}{}[-]-{}{}[-]", isLost ? WHITE : Tags::Yellow,
                                        battle.MyScore, isLost ? Tags::Yellow : WHITE,
                                        battle.EnemyScore));
    winLoseLabel->SetText(isLost ? "LOSE" : fmt::format("{}WIN[-]", Tags::Yellow));
    backImage->SetSprite(isLost ? "lose_bg" : "win_bg");
}

void TournamentTopUI::InitUI(const TournamentModel& data) {
    m_Data = data;
    const Team* mine = data.ShownTeam();
    m_DayTimeLabel->SetText(fmt::format("{}{}[-]", Tags::Red_Top, data.NextMatchTime));
    // mine is tested here as well, since BattlePoint is read before Setup can turn a null away.
    m_PlayerInfo.Setup(mine, mine ? std::to_string(mine->BattlePoint) : "");
    m_EnemyInfo.Setup(data.ShownEnemy(), "????");
    SetResultInfo(data);
}

void TournamentTopUI::SetResultInfo(const TournamentModel& data) {
    const auto [round, match] = data.LastMatch();
    const auto showMark = [](SpriteView& mark, const Team* team) {
        if (!team) return;
        mark.SetSprite(
            Baseball_System::Util::GetTeamSpriteName("Frame_minilogo_", int(team->TeamId)));
    };
    showMark(*m_BattleInfoPlayerTeamMark, data.ShownTeam());
    // If the last match has no opponent yet, the model's own one is shown.
    showMark(*m_BattleInfoEnemyTeamMark,
             match && match->EnemyTeam ? &*match->EnemyTeam : data.ShownEnemy());
    // round is set whenever match is, so one test covers both.
    if (!match) return;
    m_BattleInfoTitle->SetText(fmt::format("{} {} {}", Common::Msg(MsgListEnum::FINAL_TOURNAMENT),
                                           round->NowRoundString, match->Title));
    if (!match->IsFixedEnemy()) return;
    for (size_t i = 0; i < m_Result.size(); ++i) {
        if (const Battle* battle = match->GetBattle(int(i) + 1)) {
            m_Result[i].Setup(*battle, match->EstimatedTime);
        }
    }
}

// Shows one reward at a time and uses up the queues of m_Data, so a second run finds nothing until
// InitUI brings new ones. GetIncentive takes a reward out before its dialog; a top 16 reward is
// popped after it.
Routine TournamentTopUI::ShowIncentiveDialog() {
    const auto tell = [](const IncentiveItem& item, const std::string& more) {
        return ShowGain("QVX報酬を獲得", item.Name + more, {item.ImagePath});
    };
    while (const auto item = m_Data.GetIncentive()) co_await tell(*item, "");
    for (; !m_Data.FinalTop16Incentives.empty(); m_Data.FinalTop16Incentives.pop_front()) {
        co_await tell(m_Data.FinalTop16Incentives.front(),
                      "\n\nTOP16への進出おめでとうございます!\n"
                      "「優勝者予想」の対象に選ばれた皆様へ、\n特別に豪華アイテムをプレゼント!");
    }
}

void TournamentTopUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "PlayerOrderButton") return OpenScene(SceneType::Dugout);
    // EnemyTeam is filled only while the player is in, so afterwards the button just plays its
    // sound. The id is appended with "?", so OrderUrl must bring no query of its own.
    if (obj->Name() != "EnemyOrderButton" || !m_Data.EnemyTeam) return;
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(
        fmt::format("{}?enemyId={}", m_Data.OrderUrl, m_Data.EnemyTeam->UserId)));
}

// The champion

void TournamentTopWinUI::OnEnable() {
    // A touch anywhere leads on, except while the overlay blocks touches. OnDisable removes the
    // handler by the same key, this; otherwise touches would still change the screen after this
    // one is gone.
    World::Get<SceneGestures>().onTouchDown.Add(this, [this](Vec2) {
        if (!GUIOverlayManager::I()->IsActiveBlockTouch()) m_cCtrl->ChangeTopMainUI();
    });
}

void TournamentTopWinUI::OnDisable() {
    World::Get<SceneGestures>().onTouchDown.Remove(this);
}

void TournamentTopWinUI::Show() {
    Owner().SetActive(true);
    PlayInAnimation(nullptr);
    App::Sound()->PlaySE("51");
}

// The others

void TournamentTopLoseUI::InitUI(const TournamentModel& data) {
    constexpr int ALL_LOST = 3;
    if (!data.LostMatch) return;
    const LostMatch& lost = *data.LostMatch;
    m_Title->SetText(fmt::format("{}決勝トーナメント{}[-]", Tags::Yellow, lost.Title()));
    App::Texture()->load(m_EnemyImage, lost.EnemyTeam.LeaderImagePath);
    m_EnemyName->SetText(lost.EnemyTeam.Name);
    m_Score->SetText(lost.Result());
    // The opponent's score alone decides the picture: 2 gives 12_lose, 3 gives 03_lose.
    m_ResultImage->SetSprite(lost.EnemyScore < ALL_LOST ? "12_lose" : "03_lose");
}

void TournamentTopExpect::Show() {
    // With only the vote open there is nothing to show here, so it goes straight to ViewExpect and
    // this node is not activated.
    if (m_Ctrl->Data().IsLoserVote) {
        return m_Ctrl->ChangeUI(TournamentController::EState::ViewExpect);
    }
    Owner().SetActive(true);
}

void TournamentTopExpect::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "ToExpectButton") return;
    GuiSoundHelper::PlayOKSound();
    m_Ctrl->ChangeUI(TournamentController::EState::ViewExpect);
}

}  // namespace game
