/*
 * Shows the drawn matching and handles the taps on its buttons. Initialize ties the view to its
 * root, whose cData and battle type are read afresh whenever something is shown or asked, so the
 * view keeps no copy of them. Taps arrive in OnClickMisc, which starts a routine where a question
 * or the server has to be waited for. A change of opponent goes through the root and comes back
 * here as another Initialize.
 */
#include "game/pennant/matching/PennantMatching_UI.h"

#include <array>

#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/app/GameData.h"
#include "game/pennant/matching/PennantMatching_Root.h"
#include "game/pennant/matching/UI_Matching_Syosai.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PennantMatching_UI)

namespace {

using BattleType = PennantData::BattleType;

// Both arrays are indexed by the number of the BattleType, so their order has to follow that enum.
// A type beyond the third entry makes at() throw.
constexpr std::array HeaderTitle{"FREE BATTLE", "PENNANT BATTLE", "CHALLENGE BATTLE"};
constexpr std::array SpriteName_BattleButton{"start_free", "start_normal", "start_challenge"};

}  // namespace

void PennantMatching_UI::Initialize(PennantMatching_Root& root) {
    // SetParam and the methods below it reach their data through m_SceneRoot, so it is set first.
    // The battle button is released here too, which makes a newly drawn opponent playable.
    m_SceneRoot = &root;
    bButtonEnable = true;
    Owner().SetActive(true);
    SetParam();
}

void PennantMatching_UI::Hide() {
    Owner().SetActive(false);
}

// What it shows

void PennantMatching_UI::SetParam() {
    const PennantMatching& data = m_SceneRoot->cData;
    const auto type = static_cast<size_t>(m_SceneRoot->m_nBattleType);
    m_HeaderLabel->SetText(HeaderTitle.at(type));
    m_BattleButton->SetSprite(SpriteName_BattleButton.at(type));
    ShowTeam(m_PlayerTeamUI, data.m_Player, true);
    ShowTeam(m_OpponentTeamUI, data.m_Oppoennt, false);
    m_ChangeMoney->SetText(fmt::format("{}消費", data.changeMoney));
    m_TotalMoney->SetText(std::to_string(data.money));
    m_BattleCount->SetText(BattleCountText());
    m_WinRacePoint->SetText(std::to_string(data.winBasePoint));
    m_LoseRacePoint->SetText(std::to_string(data.loseBasePoint));
    ShowChart();
}

void PennantMatching_UI::ShowTeam(const MatchingTeamUI& shown, const PennantMatching::Team& team,
                                  bool isPlayer) {
    shown.m_TeamLogo->SetSprite(Baseball_System::Util::GetTeamSpriteName("TeamMark", team.teamId));
    ShowRowPicture(shown.m_Thumbnail, team.imgUrl);
    shown.m_TeamName->SetText(team.teamName);
    shown.m_TeamLevel->SetText(fmt::format("Lv.[ff0000]{}[-]", team.lv));
    shown.m_PitcherName->SetText(team.pitcherName);
    // The opponent's battle power is masked; the player sees just his own.
    shown.m_BattlePowar->SetText(isPlayer ? std::to_string(team.battlePower) : "????????");
    shown.m_RatingPoint->SetText(std::to_string(team.racePoint));
    shown.m_WinLose->SetText(
        fmt::format("[ff0000]{}[-]勝 [0099ff]{}敗[-]", team.winCount, team.loseCount));

    // A crown stands beside the highest class, which makes room for it.
    constexpr int HighestClass = 10;
    // The crown and the effect depend on the flag and the year together. With them the class
    // picture moves 20 to the left, from -187 to -207 for the player and from 121 to 101 for the
    // opponent. It also narrows from 110 to 100 if the class is the highest.
    const bool isBrixa = team.IsBrixaClass() && GameData::Year == 2019;
    const float x = isPlayer ? -187 : 121;
    shown.m_Class->SetSprite(fmt::format("class_txt_{}", team.nowClass));
    shown.m_Class->Owner().SetLocalPosition({isBrixa ? x - 20 : x, -36, 0});
    shown.m_Class->SetWidth(isBrixa && team.nowClass == HighestClass ? 100 : 110);
    shown.m_Crown->SetActive(isBrixa);
    shown.m_BrixaClassEffect->SetActive(isBrixa);
}

void PennantMatching_UI::ShowChart() {
    const PennantMatching::Chart& chart = m_SceneRoot->cData.m_ChartData;
    m_RadarChart->Setup(chart.statusRange, chart.playerStatus, chart.playerStatusBV,
                        chart.opponentStatus);
    m_RadarChart->Show();

    // A range of 240 gives level 12, shown as c_1 and c_2. A range of 100 gives level 5: the first
    // sprite takes the 5 and the second is hidden, so no leading zero appears.
    const int level = chart.Level();
    const bool hasTens = level >= 10;
    m_ChartLevel_10->SetSprite(fmt::format("c_{}", hasTens ? level / 10 % 10 : level));
    m_ChartLevel_0->SetSprite(fmt::format("c_{}", level % 10));
    m_ChartLevel_0->Owner().SetActive(hasTens);
    // The size follows from the sprite, so it is set after the digits are chosen.
    for (const auto& digit : {m_ChartLevel_10, m_ChartLevel_0}) digit->SizeToSprite();
}

std::string PennantMatching_UI::BattleCountText() const {
    const PennantData& season = m_SceneRoot->m_cPennantRoot->m_Data;
    const int count = m_SceneRoot->cData.battleCount;
    // The order decides which text wins: a free battle has no limit and comes first, then a
    // running event, then the tournament, and the plain count for today is what remains. The
    // tournament is reached through a pointer, which is used only after both tests before it have
    // passed.
    if (m_SceneRoot->m_nBattleType == BattleType::FREE) return "何回も戦えます";
    if (season.eventData.IsEventRunning()) return season.eventData.strBattleNumText;
    if (season.IsQVXOpen() && season.pennant.IsText) {
        return season.pennant.tournament->strBattleNumText;
    }
    return count == 0 ? "本日のペナントレースは終了しました"
                      : fmt::format("本日は残り[d0b84a]{}回[-]戦えます", count);
}

// What can be done

void PennantMatching_UI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    GuiSoundHelper::PlayOKSound();
    Debug::Log("onclickMisc: {}", name);
    if (name == "battle_button") {
        if (bButtonEnable) StartRoutine(AskForBattle());
    } else if (name == "back_button") {
        m_SceneRoot->m_cPennantRoot->ChangeView(PennantViewType::TOP);
    } else if (name == "change_button") {
        StartRoutine(AskForChange());
    } else if (name == "chartButton") {
        StartRoutine(ShowPrediction());
    } else if (name == "abillity_button") {
        Tell("切り札アビリティ", "ペナントのを勝ち抜く新たな戦略！\n切り札アビリティは近日解禁！");
    }
}

// A question comes first while the challenge world is open or paused, since no key can be won in
// this match then. Declining ends the routine with the button still enabled.
Routine PennantMatching_UI::AskForBattle() {
    const auto& events = m_SceneRoot->m_cPennantRoot->m_Data.eventData;
    const bool isPause = events.IsEventWorldPause();
    if (events.IsEventWorldOpen() || isPause) {
        const std::string question = fmt::format(
            "{}は鍵が手に入りませんが、\n試合を開始してよろしいですか？\n"
            "[ff0000]クローズまであと {}",
            isPause ? "一時停止中" : "オープン中", events.GetEventWorldOpenTime());
        const char* title =
            isPause ? "チャレンジワールド一時停止中" : "チャレンジワールドオープン中";
        if (!co_await AskYesNo(title, question)) co_return;
    }
    // The flag is taken after the question, so declining doesn't lock the button. If two routines
    // were started by quick taps, the first exchange gets true and starts the match, while the
    // second gets false and does nothing.
    if (std::exchange(bButtonEnable, false)) StartBattle();
}

void PennantMatching_UI::StartBattle() {
    PennantRoot& root = *m_SceneRoot->m_cPennantRoot;
    // The routine is started on the pennant root and not on this view, as it leads on to another
    // view.
    root.StartRoutine(root.ShowReplayView(root.m_Data.GetBattleType_ToWeb(),
                                          m_SceneRoot->cData.m_Oppoennt.userId));
}

Routine PennantMatching_UI::AskForChange() {
    const PennantMatching& data = m_SceneRoot->cData;
    // Having exactly the price is enough. With 5000 and a price of 300 the question shows 5000 →
    // 4700; a price below 1 leaves the amounts out. This check just spares a request, and the new
    // balance comes with the server's reply.
    if (data.money < data.changeMoney) {
        Tell("マネーが足りません", "マネーが不足しているため\n対戦相手をチェンジできません。");
        co_return;
    }
    const std::string question =
        data.changeMoney < 1
            ? "対戦相手を再抽選しますか?"
            : fmt::format("{}マネーを消費して\n対戦相手を再抽選しますか？\n{} → [00ccff]{}[-]",
                          data.changeMoney, data.money, data.money - data.changeMoney);
    if (co_await AskYesNo("マッチングの再抽選", question)) co_await m_SceneRoot->ReloadParam();
}

// The dialog opens first and the values are requested once it has reported that it is open, so the
// gauges don't grow during its opening animation.
Routine PennantMatching_UI::ShowPrediction() {
    const Ref<UI_Matching_Syosai> dialog = Dialog<UI_Matching_Syosai>();
    const Answer<> open;
    dialog->Show(open);
    co_await open;
    // If the request fails, the dialog still needs a SetParam call, because it refuses to close
    // before one. Empty values leave the rows as they are and unlock it.
    const auto showNothing = [dialog] { dialog->SetParam({}, 0); };
    const JSONElement detail = co_await m_SceneRoot->GetDetailParam().OrElse(showNothing);
    std::vector<int> values;
    int bonus = 0;
    UtilJSON::GetIntArray(values, "param", detail);
    UtilJSON::GetInt(bonus, "bonus", detail);
    dialog->SetParam(values, bonus);
}

}  // namespace game
