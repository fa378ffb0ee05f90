/*
 * Collects the settings of a new ranking and leads them through a name check, a preview and the
 * request. The choices live in m_Ranking and outlast the closing of the dialog, so each way back
 * through Show() finds them as they were. Clicks change m_Ranking first and then redraw all groups
 * from it. Show() must have run before a button is handled, since it sets the tab on which the
 * routine runs.
 */
#include "game/league/rankings/LeagueRankingCreateDialog.h"

#include "engine/data/Date.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/rankings/LeagueMainViewCreateUI.h"
#include "game/league/rankings/LeagueRankingRewardDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

COMPONENT(LeagueRankingCreateDialog)

using namespace League;
using DialogType = LeagueRankingRewardDialog::DialogType;
using ButtonID = LeagueRankingRewardDialog::ButtonID;

void LeagueRankingCreateDialog::OnWake() {
    LeagueDialog::OnWake();
    m_Name->onChange.Add(this, &LeagueRankingCreateDialog::OnNameChanged);
}

void LeagueRankingCreateDialog::OnNameChanged() {
    m_Name->SetValue(LeagueText::CleanLine(m_Name->Value()));
}

void LeagueRankingCreateDialog::Show(LeagueMainViewCreateUI& createUI) {
    m_CreateUI = &createUI;
    m_Name->SetPlaceholder("10文字以内");
    ShowChoices();
    Open();
}

void LeagueRankingCreateDialog::ShowChoices() {
    for (size_t i = 0; i < m_RankingTypes.size(); ++i) {
        // The position of a node is its enum value, so the nodes must be wired in the order of
        // RankingType.
        m_RankingTypes[i]->SetActive(static_cast<RankingType>(i) == m_Ranking.type);
    }
    LeagueWidgets::ShowChoice(m_StartTimings, static_cast<int>(m_Ranking.start));
    LeagueWidgets::ShowChoice(m_Rewards, static_cast<int>(m_Ranking.reward));
    // A cost of 100 marks the first choice, and anything else the second.
    LeagueWidgets::ShowChoice(m_Costs, m_Ranking.entryCost == 100 ? 0 : 1);
}

void LeagueRankingCreateDialog::OnClickSelect(const Ref<Node>& obj, int nNum) {
    GuiSoundHelper::PlayOKSound();
    const std::string_view group = LeagueWidgets::ActionOf(*obj);
    // The buttons count from 1 and the enums from 0, so button 1 gives value 0. Only the group of
    // the clicked button changes.
    if (group == "SelectRankingType") m_Ranking.type = static_cast<RankingType>(nNum - 1);
    if (group == "SelectStartTiming") m_Ranking.start = static_cast<RankingStartTiming>(nNum - 1);
    if (group == "SelectReward") m_Ranking.reward = static_cast<RankingRewardType>(nNum - 1);
    if (group == "SelectCost") m_Ranking.entryCost = nNum == 1 ? 100 : 1000;
    ShowChoices();
}

void LeagueRankingCreateDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Closed for either button, because another dialog may follow; the paths that come back open
    // it again.
    Close(NONE);
    if (obj->Name() == "CreateButton") {
        // Started on the tab, as this dialog has just been closed.
        m_CreateUI->StartRoutine(Create());
    } else {
        Dialog<LeagueCheckRankingRewardDialog>()->Show(
            Bind(this, [this](int) { Show(*m_CreateUI); }));
    }
}

Routine LeagueRankingCreateDialog::Create() {
    constexpr size_t shortest = 2, longest = 10;
    // The length is measured on the name as it will be sent, not as it was typed. From 2 to 10
    // characters pass; 1 and 11 are refused.
    m_Ranking.name = LeagueText::OneLine(m_Name->Value());
    const size_t length = LeagueText::Length(m_Ranking.name);
    if (length < shortest || length > longest) {
        const engine::Answer<> read;
        Dialog<YesDialog>()->Show("実行エラー",
                                  length > longest
                                      ? "[ff0000]ランキング名は10文字以内で入力してください[-]"
                                      : "[ff0000]ランキング名は2文字以上で入力してください[-]",
                                  read, true);
        // Waits until the message has been read before this dialog opens again.
        co_await read;
        co_return Show(*m_CreateUI);
    }
    const engine::Answer<int> choice;
    Dialog<LeagueRankingRewardDialog>()->Show(DialogType::CREATE, Preview(), choice);
    if (co_await choice != static_cast<int>(ButtonID::CREATE)) co_return Show(*m_CreateUI);
    // Given to OrElse() to run the whole routine again, with the name check and the preview, and
    // not just the request.
    const auto again = [this] { m_CreateUI->StartRoutine(Create()); };
    co_await LeagueUtil::DBRequsetLeagueRankingCreate(m_Ranking).OrElse(again);
    m_CreateUI->Show();
}

RankingCreateInfo LeagueRankingCreateDialog::Preview() const {
    constexpr int hour = 3600, days = 3;
    const auto later = [](int hours) {
        // Adds whole hours in seconds to the present time: 2 hours are 7200 seconds.
        return Date::Local(Date::Now() + hours * hour).Format("yyyy/MM/dd H:mm:ss");
    };
    // The reward and the type count from 0 as enums but are passed on from 1, so value 0 becomes
    // 1.
    return {.it = static_cast<int>(m_Ranking.reward) + 1,
            .rt = static_cast<int>(m_Ranking.type) + 1,
            .ec = m_Ranking.entryCost,
            .rnm = m_Ranking.name,
            .tb = later(m_Ranking.HoursToStart()),
            .te = later(days * 24)};
}

}  // namespace game
