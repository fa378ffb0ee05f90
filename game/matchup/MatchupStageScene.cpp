/*
 * Sends a tapped stage to what it holds. Stories and games go to the scene root, while the trivia
 * and the reset question run here as routines that hold touches while they wait for replies and
 * answers. The list reports taps through SelectStage, and its closing through BackToAreaSelect.
 */
#include "game/matchup/MatchupStageScene.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"
#include "game/matchup/DBRequestMatchup_2016.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/TriviaDialog.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupStageScene)

void MatchupStageScene::Show(const MatchupData::Area& area, int teamId, bool isEventWorld) {
    Owner().SetActive(true);
    m_List->Show(area, teamId, isEventWorld);
}

void MatchupStageScene::BackToAreaSelect() {
    if (m_SceneRoot) m_SceneRoot->ChangeScene(MATCHUP_SCENE::AREA);
}

// The kinds are tested in order and the first match wins; a stage that is none of the three starts
// a game at the given difficulty.
void MatchupStageScene::SelectStage(const MatchupData::Stage& stage,
                                    MatchupData::DIFFICULTY difficulty) {
    if (stage.IsStory()) {
        m_SceneRoot->StartRoutine(m_SceneRoot->ShowStory(stage));
    } else if (stage.IsTrivia()) {
        StartRoutine(ShowTrivia(stage));
    } else if (stage.IsMatchupReset()) {
        StartRoutine(ShowMatchupResetDialog());
    } else {
        m_SceneRoot->SelectStage(stage, difficulty);
    }
}

// Takes the stage by value, because the routine goes on after SelectStage has returned and a
// reference might then point to nothing.
Routine MatchupStageScene::ShowTrivia(MatchupData::Stage stage) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    const int id = stage.normal->id;
    const JSONElement trivia = co_await Ask<DBRequestMatchup_Trivia_2016>(id);
    std::string title, body;
    UtilJSON::GetString(title, "title", trivia);
    UtilJSON::GetString(body, "trivia", trivia);
    const Answer<> closed;
    Dialog<TriviaDialog>()->Show("トリビア", title, body, closed);
    co_await closed;
    // Only a new trivia is reported as read and can bring rewards; reading it again ends here.
    if (!stage.normal->IsNew()) co_return;
    const JSONElement reply = co_await Ask<DBRequestMatchup_Read_Story_2016>(id);
    std::vector<CommonData::IncentiveData> rewards = m_SceneRoot->TakeReadReply(stage, reply);
    Routine show = MatchupSceneRoot::ShowRewards("トリビア報酬", std::move(rewards));
    co_await show;
}

Routine MatchupStageScene::ShowMatchupResetDialog() {
    constexpr const char* title = "リセットを行いますか？";
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // Two questions guard the reset, and a no to either ends the routine before any request is
    // sent.
    const bool isWanted = co_await AskYesNo(
        title,
        "リセットすると現在のデータは失われ、\nはじめのワールドから再スタートとなります。 \n"
        "よろしいですか？\n[ff0000]※ 元に戻すことはできません。 [-]");
    if (!isWanted) co_return;
    const bool isSure = co_await AskYesNo(
        title,
        "[ff0000]取り残した報酬は失われ、\n 持ち越すことはありません。\n"
        "※元に戻すことはできません。[-]\n\n本当にリセットをして\nよろしいですか？");
    if (!isSure) co_return;

    const JSONElement reply =
        co_await Ask<DBRequestMatchup_Reset_MatchupData_2016>().OrElse(&LeaveForNews);
    // No reply, a reply without "result" and a false "result" all lead to the failure message.
    if (reply && reply.ContainsKey("result") && reply.getValueBool("result")) {
        MatchupPlayData::SetResetMatchup(1);
        OpenScene(SceneType::MATCHUP_2016);
    } else {
        Tell("マッチアップ・リセット", "リセットに失敗しました");
    }
}

}  // namespace game
