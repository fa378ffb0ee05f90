/*
 * Runs what the ranking screens of events have in common: opening, the player's line, the change
 * to another ranking and the icon. Taps on the icon are counted until it flies off, and ResetIcon
 * brings it back later. Open brings it back at once, through the same PutIconBack, which also
 * clears the count and the flag.
 */
#include "game/ui/rankings/RankingTop.h"

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

void RankingTop::Open() {
    Owner().SetActive(true);
    if (const auto icon = Owner().FindDeep("IconButton")) PutIconBack(*icon);
}

void RankingTop::ShowPlayer(int team, const std::string& name) {
    const Ref<Node> player = Owner().FindDeep("Player");
    UtilSystem::SetMiniTeamIcom(player->Find("Team")->Get<SpriteView>(), team);
    SetText(*player, "Name", name);
}

void RankingTop::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "ChangeViewButton") StartRoutine(ChangeView());
    if (obj->Name() == "IconButton") TapIcon(*obj);
}

// The other view

void RankingTop::SetChangeViewSprite(const char* sprite) {
    Owner().FindDeep("ChangeViewButton")->Get<SpriteView>()->SetSprite(sprite);
}

Routine RankingTop::ChangeView() {
    GuiSoundHelper::PlayOKSound();
    // ShowOtherView gets the answer only after the wait, so the present ranking stays until then.
    ShowOtherView(co_await RequestOtherView().WithSign().OrElse(LeaveForNews));
}

// The icon

void RankingTop::TapIcon(Node& icon) {
    Tween::PunchRotation(icon, {0, 0, 50}, {.seconds = 0.5f});
    // The count goes up before the test, so the 21st tap starts the flight. While the flag is set,
    // further taps only shake the icon.
    if (++m_TouchCount < TapsUntilItFlies || m_IsEaster) return;
    m_IsEaster = true;
    Tween::Move(icon, {.y = -1206}, {.seconds = 5, .easing = Easing::Linear, .local = true});
    Tween::RotateBy(icon, {0, 0, 10000}, {.seconds = 5});
    StartRoutine(ResetIcon(&icon));
}

Routine RankingTop::ResetIcon(Ref<Node> icon) {
    // The flight takes 5 seconds, which leaves the icon away for 3 more.
    co_await Seconds(8);
    PutIconBack(*icon);
    // Has to follow PutIconBack, which sets the full size; from 0 the icon then grows back within
    // a second.
    icon->SetLocalScale(Vec3(0));
    Tween::Scale(icon, Vec3(1), {.seconds = 1});
}

void RankingTop::PutIconBack(Node& icon) {
    // Stopped first, or a motion still running would go on changing the values set below.
    Tween::Stop(icon);
    icon.SetLocalPosition(Vec3(0));
    icon.SetLocalRotation(Quat(1, 0, 0, 0));
    icon.SetLocalScale(Vec3(1));
    m_TouchCount = 0;
    m_IsEaster = false;
}

}  // namespace game
