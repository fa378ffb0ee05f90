/*
 * Runs the top screen of the season: it fills the smaller panels, tells the news and leads to
 * matches and other views. Show stores the data that the other methods use, so it has to come
 * first. ShowResults and ShowStreakEnd are routines that clear each piece of news as they present
 * it. Clicks arrive in OnClickMisc by node name; match buttons go on to RequestMatching, which may
 * pass through ShowKaihukuDialog and be called again from there.
 */
#include "game/pennant/top/PennantTopPanel.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/pennant/top/CalendarDialog.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/pennant/top/UI_PennantIncentiveDialog.h"
#include "game/pennant/top/UI_RecoverPitcherDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

Pennant_TopScene& PennantTopPanel::SceneRoot() const {
    // The panel must sit below a Pennant_TopScene, as the result is dereferenced unchecked.
    return *Owner().GetAbove<Pennant_TopScene>();
}

void PennantTopPanel::Show(PennantData& data) {
    m_Data = &data;
    m_RankUI->Owner().SetActive(false);
    m_Calendar->Show(data.calendar);
    m_Status->Show(data);
    m_Streak->Show(data.pennant);
    m_Rotation->Show(data.pennant);
    m_RatingLabel->SetText(fmt::format("本日の仕掛けた試合:[d0b84a]{}勝[-] 残り:[d0b84a]{}戦[-]",
                                       data.pennant.dailyWinNum, data.pennant.ratingCount));
    // The match count gives way to a running event, and to an open QVX when the pennant has IsText
    // set.
    const bool isLimited =
        !data.eventData.IsEventRunning() && !(data.IsQVXOpen() && data.pennant.IsText);
    m_RatingLabel->Owner().SetActive(isLimited);
    const bool isOpen = data.pennant.isOpen;
    m_BattleButtons->SetActive(isOpen);
    m_ClosePennantSprite->SetActive(!isOpen);
    m_BackGround->SetHeight(isOpen ? BackGroundHeights().x : BackGroundHeights().y);
    Owner().SetActive(true);
    // Goes through the virtual method, so a derived top can bring its own controls along.
    SetTouchEnable(true);
}

void PennantTopPanel::Hide() {
    m_bOpen = false;
    Owner().SetActive(false);
}

// News

Routine PennantTopPanel::ShowResults() {
    PennantData::Action& news = m_Data->action;
    if (news.classDiff != PennantData::Action::NoClassDiff) {
        for (const auto& part : m_lstTopUI) part->SetActive(false);
        // Handed over as the hide callback: the routine goes on once PennantClass_UI::Hide runs,
        // which the back button in OnClickMisc triggers.
        const Answer<> closed;
        m_RankUI->Setparam(*m_Data, nullptr, closed);
        m_RankUI->Show();
        // Cleared after Setparam has read it, but before the wait, so a later run won't tell it
        // again.
        news.classDiff = PennantData::Action::NoClassDiff;
        co_await closed;
        for (const auto& part : m_lstTopUI) part->SetActive(true);
    }
    const Ref<UI_PennantIncentiveDialog> results = Dialog<UI_PennantIncentiveDialog>();
    if (news.prevWeek) {
        // Copied now because reset() drops the record before the second dialog needs the ranking.
        const int ranking = news.prevWeek->ranking;
        const Answer<int> read;
        results->Show(*m_Data, true, read);
        news.prevWeek.reset();
        co_await read;
        if (m_Data->IsBrixaClass()) {
            results->ShowBrixaClassDialog(ranking, read);
            co_await read;
        }
    }
    if (news.prevDaily) {
        const Answer<int> read;
        results->Show(*m_Data, false, read);
        news.prevDaily.reset();
        co_await read;
    }
}

Routine PennantTopPanel::ShowStreakEnd() {
    // The flag is cleared before the effect starts, so it plays once for each time the flag is
    // set.
    if (std::exchange(m_Data->action.reachedMaxWinCons, false)) co_await m_PowerMax->Play();
}

// Matches

void PennantTopPanel::RequestMatching(BattleType eBattleType) {
    // Free matches have no limit; the others need at least one match left.
    if (eBattleType != BattleType::FREE && m_Data->pennant.ratingCount < 1) {
        Tell("ペナントレース", "試合回数の上限に達しています。");
        return;
    }
    // Remembered before the rest check, so that ShowKaihukuDialog can take up the same request
    // again.
    m_SelectedBattleType = eBattleType;
    if (IsWaitKaihuku()) {
        StartRoutine(ShowKaihukuDialog());
        return;
    }
    m_Data->m_SelectBattleType = eBattleType;
    OnLeave();
    ChangeView(PennantViewType::VS);
}

bool PennantTopPanel::IsWaitKaihuku() const {
    const Pennant::StartingPitcher* next = m_Data->pennant.NextStarter();
    // Without a next starter there is nobody to wait for, and the match may go ahead.
    return next && next->isRest();
}

/// In the order in which they pitch.
std::vector<std::string> PennantTopPanel::RestingPitchers() const {
    const auto& rotation = m_Data->pennant.rotation;
    const size_t count = rotation.size();
    size_t next = 0;
    for (size_t i = 0; i < count; ++i) {
        // If none is selected the list starts at the first pitcher; if several are, at the last of
        // them.
        if (rotation[i].isSelect) next = i;
    }
    std::vector<std::string> lines;
    for (size_t i = 0; i < count; ++i) {
        // With five pitchers and index 3 selected, the order is 3, 4, 0, 1, 2. The printed number
        // is the place in the rotation, so the list starts with 先発4 if he rests. An empty rotation
        // never gets to the modulo.
        const size_t place = (next + i) % count;
        if (!rotation[place].isRest()) continue;
        lines.push_back(fmt::format("先発{}: [d0b84a]{}[-]", place + 1, rotation[place].name));
    }
    return lines;
}

Routine PennantTopPanel::ShowKaihukuDialog() {
    const auto resting = RestingPitchers();
    const Answer<UI_RecoverPitcherDialog::Use> wanted;
    Dialog<UI_RecoverPitcherDialog>()->Show(m_Data->portionCount, m_Data->portionAceCount, resting,
                                            wanted);
    const auto use = co_await wanted;
    // The question may have stood there for hours: no can for who has come back by himself.
    if (RestingPitchers() == resting) co_await SceneRoot().RecoveryPitcher(use.itemId, use.count);
    m_Rotation->Show(m_Data->pennant);
    // Goes through all checks again: if the next starter still rests, the dialog opens once more.
    RequestMatching(m_SelectedBattleType);
}

// Buttons

void PennantTopPanel::ChangeView(PennantViewType view) {
    // Blocks further clicks during the change; Show switches them on again.
    SetTouchEnable(false);
    SceneRoot().m_cPennantRoot->ChangeView(view);
}

void PennantTopPanel::OpenWeb(const std::string& url) {
    SetTouchEnable(false);
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(url));
}

void PennantTopPanel::OnClickMisc(const Ref<Node>& obj) {
    // This also holds for the back button of the class news, so touch must stay enabled while
    // ShowResults waits for it.
    if (!TouchEnable()) return;
    const std::string& name = obj->Name();
    // Handled ahead of the OK sound, since Hide plays a sound of its own.
    if (name == "changeRank_backBotton") return m_RankUI->Hide();
    GuiSoundHelper::PlayOKSound();
    if (name == "CalendarButton") {
        Dialog<CalendarDialog>()->CreateItem(*m_Data);
        Dialog<CalendarDialog>()->Show(true);
    } else if (name == "FreeBattleButton") {
        RequestMatching(BattleType::FREE);
    } else if (name == "NormalBattleButton") {
        RequestMatching(BattleType::RATING);
    } else if (name == "ChallengeButton") {
        // The request is passed as a callback, so the tutorial decides when it runs.
        UtilTutorial::ShowTutorial(TutorialIds::PENNANT_CHALLENG,
                                   Bind(this, [this] { RequestMatching(BattleType::CHALLENGE); }));
    } else if (name == "RankingButton") {
        ChangeView(PennantViewType::RANKING);
    } else if (name == "HistoryButton") {
        ChangeView(PennantViewType::RECORD);
    } else if (name == "HelpButton") {
        OpenWeb(m_Data->urls.helpUrl);
    } else if (name == "BoardButton") {
        OpenWeb(m_Data->urls.boardUrl);
    } else if (name == "PossessionButton") {
        Tell("切り札アビリティ", "ペナントのを勝ち抜く新たな戦略！\n切り札アビリティは近日解禁！");
    } else {
        Debug::LogError("Error!! button obj name = {}", name);
    }
}

}  // namespace game
