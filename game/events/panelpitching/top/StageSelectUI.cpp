/*
 * Runs the screen on which the player picks a stage and starts pitching. Show takes its data from
 * the top manager, fills the energy and the tabs, picks an opening stage and then sets up the
 * pitcher cards for it. A tapped tab goes through SetupRank, which checks the lock and renews the
 * stage's details, the cards' marks and the tabs. These steps share m_CurrentRank, which is 0
 * until a stage is chosen and which StartPitching turns into the stage's id.
 */
#include "game/events/panelpitching/top/StageSelectUI.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/events/panelpitching/top/EnergyPoints.h"
#include "game/events/panelpitching/top/StruckoutTopManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(StageSelectUI)

namespace {

const StruckoutTopData& Data() {
    return StruckoutTopManager::I()->TopData();
}

std::string NameOf(int rank) {
    return ToText(static_cast<StageRank>(rank));
}

// Labels without a value are emptied, so a stage with fewer levels leaves no numbers of the one
// before; values beyond the labels are dropped.
void SetTexts(const std::vector<Ref<Label>>& labels, const std::vector<int>& values) {
    for (size_t i = 0; i < labels.size(); ++i) {
        labels[i]->SetText(i < values.size() ? std::to_string(values[i]) : "");
    }
}

}  // namespace

// The view

void StageSelectUI::Show() {
    Owner().SetActive(true);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SetupEnergy();
    // Comes before the pitchers, as it sets m_CurrentRank, and they are graded against that stage.
    SetupStages();
    const auto& all = Data().lstPitcherParams;
    for (size_t i = 0; i < pitchers.size(); ++i) {
        const bool isThere = i < all.size();
        pitchers[i]->Owner().SetActive(isThere);
        if (!isThere) continue;
        pitchers[i]->Setup(all[i], Data().StageAt(m_CurrentRank),
                           Data().CheckPlayableChara(all[i].charaId));
    }
}

void StageSelectUI::Hide() {
    // Hides both marks and numbers on the cards; Setup brings the marks back at the next Show.
    for (const auto& pitcher : pitchers) pitcher->hide();
    Owner().SetActive(false);
}

void StageSelectUI::OnFrame() {
    SetupEnergy();
}

void StageSelectUI::SetupEnergy() {
    EnergyPoints::Show(m_lstEnergy, Data());
    const int rest = Data().EnergyRefleshSec();
    // 90 seconds are shown as 1:30. At 0 there is nothing to count down, so dashes stand there and
    // the label doesn't blink.
    m_EnergyCountLabel->SetText(
        rest == 0 ? "次の回復まで -:--"
                  : fmt::format("次の回復まで[FFFF00]{}:{:02}[-]", rest / 60, rest % 60));
    EnergyPoints::Blink(*m_EnergyCountLabel, rest != 0);
}

void StageSelectUI::SetupStages() {
    const StruckoutTopData& data = Data();
    m_EventLogo->SetSprite(data.isBurst() ? "top_logo_burst" : "top_logo_normal");
    StruckoutUtil::ShowPicture(m_TodayRuleTexture, data.todayImage);
    m_TodayDescription->SetText(data.todayDescription);
    const bool hasNext = !data.nextIncentives.empty();
    m_NextIncentiveName->SetText(hasNext ? data.nextIncentives.front().text
                                         : "本日の報酬は全て獲得済みです");
    m_NextIncentivePoint->SetText(
        fmt::format("あと [ffAD47]{}[-]", hasNext ? data.nextIncentivePoint : 0));
    for (size_t i = 0; i < m_Tabs.size(); ++i) {
        // Stages are counted from 1, so the first tab belongs to stage 1.
        const StruckoutStage* stage = data.StageAt(static_cast<int>(i) + 1);
        m_Tabs[i].m_Texture->Owner().SetActive(stage != nullptr);
        if (!stage) continue;
        m_Tabs[i].m_Point->SetText(std::to_string(stage->bestPoint));
        m_Tabs[i].m_Lock->SetActive(!stage->playable);
    }
    SetupRank(OpeningRank(data));
    ShowView(ViewType::Normal);
}

int StageSelectUI::OpeningRank(const StruckoutTopData& data) {
    int position = 1;
    // Without a stage id to go by, the data's unlock rank decides, raised to 1 if it is lower.
    if (StruckoutTopData::StageId == 0) {
        position = std::max(data.unlockRank(), 1);
    } else {
        for (int i = 1; const StruckoutStage* stage = data.StageAt(i); ++i) {
            // The first stage with unlock set ends the search and wins over the one with the known
            // id: with the id at position 2 and unlock at 3, the result is 3.
            if (stage->unlock || stage->id == StruckoutTopData::StageId) position = i;
            if (stage->unlock) break;
        }
    }
    const StruckoutStage* chosen = data.StageAt(position);
    // A position that can't be played gives way to the first playable stage; if there is none, the
    // result is 0.
    if (chosen && chosen->playable) return position;
    const auto first = std::ranges::find(data.stages, true, &StruckoutStage::playable);
    return first == data.stages.end() ? 0 : static_cast<int>(first - data.stages.begin()) + 1;
}

// The difficulty

void StageSelectUI::SetupRank(int newRank) {
    const StruckoutStage* stage = Data().StageAt(newRank);
    if (!stage) return ShowTabs();
    if (newRank == m_CurrentRank) return;
    // A locked stage leaves m_CurrentRank as it was. The dialog names the rank just below as the
    // one to clear: for 3 that is rank 2.
    if (!stage->playable) {
        Tell("zevi・veveradu", fmt::format("難易度:{}\n\n難易度:{}をクリアすることで解放されます",
                                           ToUpper(NameOf(newRank)), ToUpper(NameOf(newRank - 1))));
        return;
    }
    // Must be set before the two calls, which read it for the rank's sprite and the chosen tab.
    m_CurrentRank = newRank;
    ShowStage(*stage);
    ShowTabs();
}

void StageSelectUI::ShowStage(const StruckoutStage& stage) {
    m_RankSprite->SetSprite("top_txt_stage_" + ToLower(NameOf(m_CurrentRank)));
    ShowRankOrNone(*m_NormalUI.m_MyBestRanking, *m_NormalUI.m_MyBestRanking_2, stage.bestRanking);
    m_NormalUI.m_ScalingSpeed->SetText(ScalingSpeedText(stage));
    std::vector<int> wanted;
    const std::array details{&m_DetailUI.m_lstSpeeds, &m_DetailUI.m_lstControl,
                             &m_DetailUI.m_lstBreak};
    // The position in details is the ParameterKind, so speeds, control and break must stand in the
    // enum's order.
    for (size_t i = 0; i < details.size(); ++i) {
        const auto kind = static_cast<ParameterKind>(i);
        std::vector<int> bounds;
        for (const StruckoutLevel& level : stage.levels) {
            const int value = level.param.GetPitcherParam(kind);
            // The first bound also gives the value just below it. Levels of 50 and 70 become 49,
            // 50 and 70: the most for grade 3, then the least for 2 and for 1.
            if (bounds.empty()) bounds.push_back(value - 1);
            bounds.push_back(value);
        }
        // The normal view shows just the last level's value, 70 in that example.
        if (!bounds.empty()) wanted.push_back(bounds.back());
        SetTexts(*details[i], bounds);
    }
    SetTexts(m_NormalUI.m_Params, wanted);
    const auto& all = Data().lstPitcherParams;
    // The numbers of cards and of pitchers may differ, so the shorter list sets the end.
    for (size_t i = 0; i < std::min(pitchers.size(), all.size()); ++i) {
        pitchers[i]->SetUpStatus(all[i], &stage);
    }
}

const char* StageSelectUI::ScalingSpeedText(const StruckoutStage& stage) {
    constexpr int wide = 7;
    // A span of 7 or more, as from 1 to 8, counts as random, whatever its mean.
    if (stage.maxScalingSpeed - stage.minScalingSpeed >= wide) return "ランダム";
    // The sum avoids halves: a mean up to 4 is slow, one below 7 normal and the others fast.
    // Speeds 4 and 5 add up to 9, which is normal.
    const int twiceTheMean = stage.maxScalingSpeed + stage.minScalingSpeed;
    return twiceTheMean <= 8 ? "遅い" : twiceTheMean < 14 ? "ふつう" : "速い";
}

void StageSelectUI::ShowTabs() {
    for (size_t i = 0; i < m_Tabs.size(); ++i) {
        const int position = static_cast<int>(i) + 1;
        const StruckoutStage* stage = Data().StageAt(position);
        // Relies on a stage's rank being equal to its position, as m_CurrentRank is set from a
        // position.
        const bool isChosen = stage && stage->rank == m_CurrentRank;
        m_Tabs[i].m_Texture->SetSprite("top_tab_stage_" + ToLower(NameOf(position)) +
                                       (isChosen ? "_on" : ""));
        m_Tabs[i].m_Texture->SetGreyed(!isChosen);
    }
}

void StageSelectUI::ShowView(ViewType type) {
    // m_ViewType starts as None, so the first call gets past this and sets both views.
    if (type == m_ViewType) return;
    m_ViewType = type;
    const bool isDetail = type == ViewType::Detail;
    m_NormalUI.m_object->SetActive(!isDetail);
    m_DetailUI.m_object->SetActive(isDetail);
    for (const auto& pitcher : pitchers) pitcher->ChangeState(isDetail);
}

// Buttons

void StageSelectUI::OnClickSelect(const Ref<Node>&, int nNum) {
    if (!StruckoutTopManager::I()->IsOnTouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    SetupRank(nNum);
}

void StageSelectUI::OnClickMisc(const Ref<Node>& obj) {
    StruckoutTopManager& top = *StruckoutTopManager::I();
    if (!top.IsOnTouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    // The buttons share this handler and are told apart by node name, so renaming a node in the
    // scene cuts its button off.
    const std::string& name = obj->Name();
    if (name == "EnterPitchingButton") StartPitching();
    if (name == "ChangeViewButton") {
        ShowView(m_ViewType == ViewType::Normal ? ViewType::Detail : ViewType::Normal);
    }
    if (name == "Button_AddEnegy") top.ShowAddEnergyDialog();
    if (name == "SOCButton") top.ChangeState(StruckoutTopState::SOCDugout);
}

void StageSelectUI::OnClickClose(const Ref<Node>&) {
    if (!StruckoutTopManager::I()->IsOnTouchEnable()) return;
    GuiSoundHelper::PlayNoSound();
    StruckoutTopManager::I()->ChangeState(StruckoutTopState::Top);
}

void StageSelectUI::StartPitching() {
    // Blocks the start for every stage, so it comes before the chosen stage is looked at.
    if (!Data().unPlayableIds.empty()) {
        Tell("エラー",
             "本日、他のオーナーが使用した選手カードが\n"
             "スペシャルオーダーに編成されている、\n"
             "またはセット枠にセットされているため、\n"
             "挑戦できませんでした。\n\n"
             "詳しくはストラックアウトのお知らせを\n"
             "ご確認ください。");
        return;
    }
    if (m_CurrentRank == 0) return;
    int id = 0;
    for (const StruckoutStage& stage : Data().stages) {
        if (stage.rank == m_CurrentRank) id = stage.id;
    }
    StruckoutTopManager::I()->SelectStage(static_cast<StageRank>(m_CurrentRank), id);
}

}  // namespace game::Struckout
