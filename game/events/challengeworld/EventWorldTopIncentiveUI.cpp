/*
 * Plays the opening of the drawn boxes and then hands the draw to the result dialog. Show dresses
 * either the single box or the whole group and starts the matching animation. From then on each
 * PlayBoxOpenAnimation opens one more box, and EventWorldIncentiveBox passes such calls up to the
 * panel. m_Index is the next box to open and is shared with the press that opens the rest, so no
 * box opens twice in a draw.
 */
#include "game/events/challengeworld/EventWorldTopIncentiveUI.h"

#include "game/app/Debug.h"
#include "game/app/SoundCalls.h"
#include "game/events/challengeworld/EventWorldTopItemResultDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldTopIncentiveUI)
COMPONENT(EventWorldIncentiveBox)

std::string_view EventWorldTopIncentiveUI::GetBoxSpriteName(int rarity) {
    // Rarities 1 and 2 look alike. An unknown one is logged and gives an empty name, which
    // GetBoxLightSpriteName passes on instead of a bare "_w".
    if (rarity == 1 || rarity == 2) return "box1";
    if (rarity == 3) return "box2";
    if (rarity == 4) return "box3";
    Debug::Log("rarity = {}", rarity);
    return "";
}

std::string EventWorldTopIncentiveUI::GetBoxLightSpriteName(int rarity) {
    const std::string_view box = GetBoxSpriteName(rarity);
    return box.empty() ? "" : fmt::format("{}_w", box);
}

void EventWorldTopIncentiveUI::DressBox(const Ref<SpriteView>& box, const Ref<SpriteView>& light,
                                        int rarity) {
    box->SetSprite(GetBoxSpriteName(rarity));
    light->SetSprite(GetBoxLightSpriteName(rarity));
    // The same boxes serve for every draw, so alpha and scale are set back to their starting
    // values.
    box->SetAlpha(1);
    light->SetAlpha(1);
    light->Owner().SetLocalScale({1, 1, 1});
}

void EventWorldTopIncentiveUI::Show(const Lottery& lottery) {
    const auto& prizes = lottery.incentiveList;
    // Kept as a copy because the result dialog needs the draw after the animation, when Show has
    // long returned.
    m_CachedLotteryData = lottery;
    m_Index = 0;
    m_Skiped = false;
    const bool isSingle = prizes.size() == 1, isAll = prizes.size() == m_Boxes.size();
    // There are animations only for one prize and for a full set of boxes. With ten boxes, a draw
    // of three goes straight to the result dialog, and an empty one shows nothing.
    if (!isSingle && !isAll) {
        Debug::Log("incentiveList.Length = {}", prizes.size());
        if (!prizes.empty()) Dialog<EventWorldTopItemResultDialog>()->Show(lottery);
        return;
    }
    PlayInAnimation(nullptr);
    m_SingleBoxGroup->SetActive(isSingle);
    m_10BoxGroup->SetActive(isAll);
    if (isSingle) {
        DressBox(m_Box, m_BoxLight, prizes.front().rarity);
    } else {
        for (size_t i = 0; i < prizes.size(); ++i) {
            DressBox(m_Boxes[i], m_BoxLightList[i], prizes[i].rarity);
            // The prize starts out invisible, so that it does not show on a closed box.
            m_BoxItems[i]->SetAlpha(0);
            ShowRowPicture(m_BoxItems[i], prizes[i].imgPath);
        }
    }
    m_BoxOpenAnimation->Play(isSingle ? "EventWorldTopIncentiveSingleOpen"
                                      : "EventWorldTopIncentive10Open");
}

void EventWorldTopIncentiveUI::PlayInAnimation(Action callback) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    Owner().SetLocalPosition({0, 0, 0});
    if (m_bAutoScreenFade) {
        GUIOverlayManager::I()->SetBackScreen(true, GUIOverlayManager::DEFAULT_FADEOUT_DULATION);
    }
    // Nothing is waited for here, so the callback runs at once.
    if (callback) callback();
}

void EventWorldTopIncentiveUI::PlayBoxOpen(size_t index) {
    m_BoxAnimations[index]->Play();
    SoundCalls::RestartSE("5");
}

void EventWorldTopIncentiveUI::PlayBoxOpenAnimation() {
    // With ten box animations the first ten calls open boxes 0 to 9 and the eleventh starts the
    // wait for the results. m_Skiped makes further calls do nothing, so the results come up once.
    if (m_Index < m_BoxAnimations.size()) return PlayBoxOpen(m_Index++);
    if (!std::exchange(m_Skiped, true)) StartRoutine(ShowResultsSoon());
}

Routine EventWorldTopIncentiveUI::ShowResultsSoon() {
    co_await Seconds(0.5f);
    m_10BoxGroup->SetActive(false);
    ShowItemResultDialog();
}

/// Last of all hides itself: that ends what runs here.
void EventWorldTopIncentiveUI::ShowItemResultDialog() {
    Dialog<EventWorldTopItemResultDialog>()->Show(m_CachedLotteryData);
    Hide();
}

void EventWorldTopIncentiveUI::OnClickMisc(const Ref<Node>& obj) {
    // A single box cannot be hurried: presses count only while the group is shown.
    if (!m_10BoxGroup->Active()) return;
    GuiSoundHelper::PlayOKSound();
    // Opens all boxes that are left in one go. The results do not follow from here but from the
    // next PlayBoxOpenAnimation, which then finds m_Index at the end.
    if (obj->Name() != "Box10View") return;
    while (m_Index < m_BoxAnimations.size()) PlayBoxOpen(m_Index++);
}

void EventWorldIncentiveBox::PlayBoxOpenAnimation() {
    // The panel is searched for among the nodes above; without one the call is dropped.
    if (const auto panel = Owner().GetAbove<EventWorldTopIncentiveUI>()) {
        panel->PlayBoxOpenAnimation();
    }
}

}  // namespace game
