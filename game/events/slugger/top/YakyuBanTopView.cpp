/*
 * Fills the event's overview from TopData and turns taps into calls to the controller. Show comes
 * first: it keeps the controller and the event status, which the buttons, the taps and the ends of
 * the clips read later. OnUpdate then refreshes the energy and the shine. ShowAllWorld and
 * ShowNewWorld hand back an Answer that is given once the animation is over, or at once if there
 * is nothing to animate.
 */
#include "game/events/slugger/top/YakyuBanTopView.h"

#include "game/app/SoundCalls.h"
#include "game/data/NumberText.h"
#include "game/events/slugger/top/YakyuBanTopController.h"
#include "game/events/slugger/top/YakyuBanTopDialogs.h"
#include "game/events/slugger/top/YakyuBanTopTaps.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/TweenColour.h"

namespace game {

COMPONENT(YakyuBanTopView)

namespace {

// The values 2 and 3 have no name here: they count as neither open nor over, and show the opening
// hours.
constexpr int Ended = 0, Open = 1, EndedWithOpinionBox = 4;  // eventStatus

constexpr const char *EndedText = "本イベントは終了しました",
                     *ClosedText = "本イベントの開催時間は\n6:00〜23:29です";
// Indexed by eventStatus, so the order must match the constants above. The entry for Open is not
// seen, as SetEventStatus hides the label then.
constexpr std::array lstEventStatusMessage{EndedText, "", ClosedText, ClosedText, EndedText};

}  // namespace

void YakyuBanTopView::IncentiveView::Setup(const std::string& text, int points) {
    IncentiveLabel->SetText(text);
    IncentivePoint->SetText(fmt::format("あと [ff9900]{} pt[-]", NumberText::Grouped(points)));
}

void YakyuBanTopView::Show(const YakyuBan::TopData& data, YakyuBanTopController& controller) {
    m_Controller = &controller;
    Owner().SetActive(true);
    // Must be set before SetEventStatus and SetBattleButton, which read the member and not the
    // data.
    m_nEventStatus = data.eventStatus;
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    const auto points = [](int number) { return NumberText::Grouped(number) + " pt"; };
    m_TotalScore->SetText(points(data.totalPoint));
    m_Best3HighScore->SetText(points(data.bestRoundPoint));
    m_Best3Score->SetText(points(data.CurrentBest3Ponit()));
    SetupDajun(data);
    UpdateEnergy(data.m_Energy.energy, data.m_Energy.RefreshSec());
    SoundCalls::PlayBGMById("bgm_pennant_2", 1);
    m_Incentive.Setup(data.nextIncentiveText, data.nextIncentivePoint);
    SetEventStatus();
    SetBattleButton(data);
    ShowWorld(data);
    m_animation->Play("TopIn");
}

void YakyuBanTopView::ShowTopViewcomplete() {
    if (m_nEventStatus == Open) m_animation->Play("TopFlash");
}

void YakyuBanTopView::SetEventStatus() {
    const bool isOpen = m_nEventStatus == Open;
    m_StatusLabel->Owner().SetActive(!isOpen);
    // A negative status turns into a huge index, so the one comparison below catches both ends: -1
    // and 5 both give ClosedText.
    const auto status = static_cast<size_t>(m_nEventStatus);
    m_StatusLabel->SetText(status < lstEventStatusMessage.size() ? lstEventStatusMessage[status]
                                                                 : ClosedText);
    for (const auto& button : {m_BattleButton, m_RecoverButton}) {
        ShowEnabled(button->Owner(), isOpen);
        button->Get<Button>()->SetEnabled(isOpen);
    }
    // One box takes the place of the other: status 4 shows the opinion box, any other status the
    // energy.
    m_OpinionBox->SetActive(m_nEventStatus == EndedWithOpinionBox);
    m_EnergyBox->SetActive(m_nEventStatus != EndedWithOpinionBox);
}

void YakyuBanTopView::SetBattleButton(const YakyuBan::TopData& data) {
    const bool isOver = m_nEventStatus == Ended || m_nEventStatus == EndedWithOpinionBox;
    // A rush is offered only at the first world of a lap and while none is running. Outside the
    // opening hours (2 and 3) it still shows, since only 0 and 4 count as over.
    m_DynamiteRush->SetActive(!isOver && !data.rush && data.worldId == 1);
    DynamiteRushDialog::ShowCount(m_RushCount, data);
    m_BattleButton->SetSprite(data.rush ? "btn_hatudou" : "btn_idomu");
    m_ChallengeFlash->Owner().SetActive(!data.rush);
}

void YakyuBanTopView::SetupDajun(const YakyuBan::TopData& data) {
    // Goes through the slots, not the batters: slots without a batter are hidden, and batters
    // beyond the last slot don't show.
    for (size_t i = 0; i < m_lstDajun.size(); ++i) {
        const bool isThere = i < data.m_lstBatters.size();
        m_lstDajun[i]->Owner().SetActive(isThere);
        if (!isThere) continue;
        const auto& batter = data.m_lstBatters[i];
        m_lstDajun[i]->Show(static_cast<int>(i) + 1, batter.thumbPath, batter.skill);
    }
}

// Energy

void YakyuBanTopView::OnUpdate(int energy, const std::string& countdown) {
    if (m_ChallengeFlash->Owner().ActiveInTree()) {
        // Only the first two values move, both by the same amount, so the shine crosses the button
        // diagonally. The last two, the size, stay as they are.
        const Vec4 uv = m_ChallengeFlash->Uv();
        m_ChallengeFlash->GetTexture()->wrap = Wrap::Clamp;  // else it is never off the button
        m_ChallengeFlash->SetUv({m_FlashUVRectX, m_FlashUVRectX, uv.z, uv.w});
    }
    UpdateEnergy(energy, countdown);
}

void YakyuBanTopView::UpdateEnergy(int energy, const std::string& countdown) {
    m_RecoverLabel->SetText(countdown);
    // The countdown changes often, the marks seldom, so they are touched only when the energy
    // differs from the last call. The start value -1 lets the first call through, even with an
    // energy of 0.
    if (std::exchange(nCurrentEnergy, energy) == energy) return;
    for (int i = 0; i < static_cast<int>(m_lstEnergy.size()); ++i) {
        SpriteView& mark = *m_lstEnergy[static_cast<size_t>(i)];
        // Mark 0 shows even without energy. With an energy of 3, marks 0 to 3 show and mark 3
        // blinks.
        mark.Owner().SetActive(i <= energy);
        mark.Get<TweenColour>()->SetEnabled(i == energy);
        // A tween that is switched off leaves its colour wherever it was, so a mark that no longer
        // blinks is set back to white.
        if (i != energy) mark.SetColour(Colour::White);
    }
}

// Worlds

void YakyuBanTopView::ShowWorld(const YakyuBan::TopData& data) {
    // Picks the world to show as current, the club under the camera and the place to scroll to.
    // After a finished lap the strip goes back to its start. After a finished world, worldId is
    // already the next one, so the screen first stands on the one before, and ShowNewWorld moves
    // on from there: worldId 4 gives current 3 and place 3.
    int current = data.worldId, club = data.teamId, place = data.worldId;
    if (data.finishRound) {
        place = 0;
    } else if (data.finishWorld) {
        place = --current;
        // Without an entry for the cleared world, the camera stays with the club of the data.
        if (const auto* cleared = data.GetRound_FromWorldId(current)) club = cleared->teamId;
    }
    m_TopWorld->SetupWorld(data, current);
    m_TopWorld->SetScroll(place);
    m_MapController->Setup(club);
}

Answer<> YakyuBanTopView::ShowAllWorld() {
    // A fresh Answer for each call, as the last one may already have been given.
    // ShowAllWorldCallback gives this one and takes the black fade down again.
    m_AllWorldShown = {};
    m_TopWorld->ShowBlackFade();
    m_animation->Play("TopAllClear");
    return m_AllWorldShown;
}

void YakyuBanTopView::ShowAllWorldCallback() {
    m_AllWorldShown();
    m_animation->Play("TopFlash");
    m_TopWorld->HideBlackFade();
}

Answer<> YakyuBanTopView::ShowNewWorld(const YakyuBan::TopData& data) {
    const Answer<> shown;
    const auto* cleared = data.GetRound_FromWorldId(data.worldId - 1);
    // No step to show: no world was just finished, the whole lap is over, or the cleared world has
    // no entry. The map goes straight to the club, and the answer is given before the return, so
    // the caller can wait for it in either case.
    if (!data.finishWorld || data.finishRound || !cleared) {
        m_MapController->Setup(data.teamId);
        shown();
        return shown;
    }
    // The camera starts over the cleared club and flies off only when the next logo begins to
    // show.
    m_MapController->Setup(cleared->teamId);
    const auto fly = [this, from = cleared->teamId, to = data.teamId] {
        m_MapController->MoveAnimation(from, to);
    };
    // In the first lap the next world has been hidden until now, so its logo grows from nothing;
    // in later laps it is already there at the small size.
    m_TopWorld->ChangeNextStage(data.worldId - 1, data.round == 1, Bind(this, fly), shown);
    return shown;
}

// Buttons

void YakyuBanTopView::OnClickSelect(const Ref<Node>&, int nNum) {
    // From here on touch is off, and it is up to the controller to give it back.
    if (!YakyuBanTopTaps::Take(*m_Controller)) return;
    m_Controller->ShowPanelPositionDialog(nNum);
}

void YakyuBanTopView::OnClickBack(const Ref<Node>&) {
    // Back doesn't go through Take: it plays its own sound and leaves touch as it is.
    GuiSoundHelper::PlayNoSound();
    m_Controller->CloseYakyuban();
}

void YakyuBanTopView::OnClickMisc(const Ref<Node>& obj) {
    if (!YakyuBanTopTaps::Take(*m_Controller)) return;
    const std::string& name = obj->Name();
    if (name == "Button_Battle") return m_Controller->PushSelectBattle();
    if (name == "Button_SPDugout") return m_Controller->ChangeSPDugout();
    if (name == "Button_OpinionBox") return m_Controller->ShowOpinionBox();
    // The arrows don't return: Follow knows neither name, so it just gives back the touch that
    // Take took.
    if (name == "ArrowLeft") World_MoveLeft();
    if (name == "ArrowRight") World_MoveRight();
    YakyuBanTopTaps::Follow(name, *m_Controller);
}

}  // namespace game
