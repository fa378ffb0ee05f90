/*
 * Runs a banner that slides in and steps through a list of notices, giving each m_ShowTime
 * seconds. IsDue spaces the requests by the time that Fetch notes, and ShowFetched hands a fresh
 * list to Show, which copies it and starts at the front. From there OnFrame counts down and moves
 * on through ShowNext until the list is used up or the player taps, and Hide slides the banner
 * out. The timer, the counter and the tap all rely on m_CurDataIndex pointing at the notice on
 * show.
 */
#include "game/livescore/PublicViewingNoticeUI.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/livescore/PublicViewingDataManager.h"
#include "game/livescore/PublicViewingPicture.h"
#include "game/livescore/PublicViewingSettingDialog.h"
#include "game/livescore/PublicViewingUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PublicViewingNoticeUI)

using PublicViewing::DataManager;
using PublicViewing::NoticeGameType;

namespace {

constexpr float SlideSeconds = 0.5f;
constexpr int UsualInterval = 60;  // seconds between two requests, unless the server names others

/// The second team begins a line: no name is broken.
std::string InLines(std::string text) {
    // The match begins at the space, so one byte is replaced and the bracket stays whole: "【A】 1
    // 【B】 2" breaks before 【B】. With a single bracket, find gives last + 1, the test fails and the
    // text stays on one line.
    const size_t last = text.rfind(" 【");
    if (last != std::string::npos && text.find("【") < last) text[last] = '\n';
    return text;
}

}  // namespace

bool PublicViewingNoticeUI::IsDue() const {
    const PublicViewing::NoticeData* const data = DataManager::GetNoticeData();
    // An interval of 0 or less, or no data yet, falls back to 60 seconds.
    const int interval = data && data->interval > 0 ? data->interval : UsualInterval;
    // Without an earlier request there is nothing to wait for, so the first one is due at once.
    const bool isTime = !m_requested || Time::RealNow() - *m_requested >= interval;
    return isTime && PublicViewingSettingDialog::IsNoticeEnabled();
}

ServerAnswer PublicViewingNoticeUI::Fetch(int64_t) {
    // Noted before the request goes out, so one that fails also waits a full interval before the
    // next try.
    m_requested = Time::RealNow();
    return DataManager::DBRequestNotification();
}

void PublicViewingNoticeUI::ShowFetched(int64_t) {
    // Relies on a reply being there by now. IsDue cannot, since it also has to answer before the
    // first one.
    const PublicViewing::NoticeData* const data = DataManager::GetNoticeData();
    if (data->update && data->HasNoticeData()) Show(*data);
}

void PublicViewingNoticeUI::Show(const PublicViewing::NoticeData& data) {
    // Until ShowNext sets it again, m_CurDataIndex still counts in the old list. A new list
    // therefore starts at its first notice, even when the banner was halfway through the former
    // one.
    m_Data = data.notice;
    if (!ShowNext(0)) {
        if (m_isShowing) Hide();  // it has just lost what it showed
        return;
    }
    SoundCalls::PlaySE("Chime_v3", 1);
    SetButtonEnable(true);
}

// Passes over notices whose game is already on screen: if that holds for 0 and 1, a call with 0
// shows number 2. At the end it returns false and leaves m_isShowing alone, so the caller can tell
// whether there is a banner to hide.
bool PublicViewingNoticeUI::ShowNext(size_t index) {
    const auto& overlay = GUIOverlayManager::I();
    while (index < m_Data.size() && overlay->IsShowPublicViewingGame(m_Data[index].gameId)) ++index;
    m_CurDataIndex = index;
    if (index == m_Data.size()) return false;
    m_isShowing = true;
    m_curShowTime = m_ShowTime;
    Open();
    SetupData(m_Data[index]);
    return true;
}

void PublicViewingNoticeUI::OnFrame() {
    if (!m_isShowing) return;
    // Real time, so a change in game speed does not alter how long a notice stays.
    m_curShowTime -= Time::RealDelta();
    if (m_curShowTime <= 0 && !ShowNext(m_CurDataIndex + 1)) Hide();
}

void PublicViewingNoticeUI::PlayInAnimation(Action) {
    // A slide-out may still be running. Left alone, it would pull against the new movement and
    // switch the banner off at its end.
    Tween::Stop(*this);
    Owner().SetLocalPosition({0, m_HidePosY, 0});
    Tween::Move(
        *this, {.y = 0},
        {.seconds = SlideSeconds, .easing = Easing::CubicOut, .local = true, .realTime = true});
}

void PublicViewingNoticeUI::Hide() {
    // Cleared at once and not after the slide, so OnFrame cannot bring up the next notice while
    // the banner is leaving. The node itself stays active until the movement is complete, or the
    // slide would not be seen.
    m_isShowing = false;
    SetButtonEnable(false);
    Tween::Stop(*this);
    Tween::Move(*this, {.y = m_HidePosY},
                {.seconds = SlideSeconds,
                 .easing = Easing::CubicIn,
                 .local = true,
                 .realTime = true,
                 .onComplete = [this] { Owner().SetActive(false); }});
}

// Counts the current notice too: at index 2 of 5, with none of those games on screen, the result
// is 3. It is worked out anew for each notice because the player may have opened a game in the
// meantime.
int PublicViewingNoticeUI::GetCurNoticeCount() const {
    int count = 0;
    for (size_t i = m_CurDataIndex; i < m_Data.size(); ++i) {
        if (!GUIOverlayManager::I()->IsShowPublicViewingGame(m_Data[i].gameId)) ++count;
    }
    return count;
}

void PublicViewingNoticeUI::SetupData(const Notice& notice) {
    const PublicViewing::GameInfo& info = notice.info;
    const NoticeGameType type = notice.GetNoticeType();
    const bool isScore = type == NoticeGameType::AddScore;
    // A cancelled game counts as no result, so neither the score nor the result bar appears for
    // it.
    const bool isResult = type == NoticeGameType::EndGame && !notice.IsCancelled();
    const int home = notice.home().runs, visit = notice.visit().runs;
    m_GameInfo->Owner().SetActive(type == NoticeGameType::StartingMember);
    m_GameInfo->SetText(info.GetStartTime(false));
    m_ScoreParent->SetActive(isScore || isResult);
    m_InGameParent->SetActive(isScore);
    m_ScoreBar->SetActive(isResult);
    // After the end the winner's score is yellow, and a 3:3 draw leaves both white. Before that
    // the colour marks the side at bat: the visitors, on the right, in the top half.
    const bool isLeftBright = isResult ? home > visit : !info.top;
    const bool isRightBright = isResult ? visit > home : info.top;
    m_LeftScore->SetColour(isLeftBright ? Colour::Yellow : Colour::White);
    m_RightScore->SetColour(isRightBright ? Colour::Yellow : Colour::White);
    m_LeftScore->SetText(std::to_string(home));
    m_RightScore->SetText(std::to_string(visit));
    m_DetailText->SetText(InLines(notice.GetDetailText()));
    PublicViewingPicture::ShowLogo(m_LeftTeamLogo, notice.home().teamId);
    PublicViewingPicture::ShowLogo(m_RightTeamLogo, notice.visit().teamId);
    m_LeftOffenceBar->Owner().SetActive(!info.top);
    m_RightOffenceBar->Owner().SetActive(info.top);
    m_Inning->SetText(PublicViewing::Util::GetInningText(info.inning, info.top));
    const std::array bases{info.base1, info.base2, info.base3};
    // The shorter length sets the limit, so a layout with fewer than three runner sprites is not
    // read past its end.
    for (size_t i = 0; i < std::min(m_Runner.size(), bases.size()); ++i) {
        m_Runner[i]->Owner().SetActive(bases[i] != 0);
    }
    const int count = GetCurNoticeCount();
    m_CountText->SetText(std::to_string(count));
    m_CountText->Owner().SetActive(count > 1);
}

void PublicViewingNoticeUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // The id is looked up by the current index, which is valid only while a notice is on show:
    // past the last one, at() throws.
    GUIOverlayManager::I()->ShowPublicViewingGameFromNotice(m_Data.at(m_CurDataIndex).gameId);
    Hide();
}

void PublicViewingNoticeUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // This drops the rest of the list as well, since OnFrame does nothing once m_isShowing is
    // false.
    Hide();
}

}  // namespace game
