/*
 * Draws the worlds of a lap as a strip of icons with points, and plays the step from a cleared
 * world to the next. SetupWorld fills the strip, then SetScroll places it. ChangeNextStage chains
 * the step through callbacks: the cleared icon shrinks, its end starts the next icon, and that
 * one's end scrolls the strip and lifts the fade that blocks touch.
 */
#include "game/events/slugger/top/YakyubanTopWorld.h"

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "toolkit/TweenPosition.h"

namespace game {

COMPONENT(YakyubanWorldIcon)
COMPONENT(YakyubanTopWorld)

// An icon

void YakyubanWorldIcon::Show(int teamId, bool open, bool current, int best3Place) {
    Owner().SetActive(open);
    UtilSystem::SetTeamMascotIcom(m_WorldLogo, teamId);
    m_WorldLogo->SizeToSprite();
    m_DefaultBase->SetActive(true);
    // 0 means not among the best three; otherwise the place picks the sprite, so 2 gives
    // best_score_2.
    m_Best3Logo->Owner().SetActive(best3Place != 0);
    if (best3Place != 0) m_Best3Logo->SetSprite(fmt::format("best_score_{}", best3Place));
    SetCurrentArea(current);
}

void YakyubanWorldIcon::SetCurrentArea(bool current) {
    const float scale = current ? fIconScale_Big : fIconScale_Small;
    const auto bob = m_WorldLogo->Get<TweenPosition>();
    bob->SetEnabled(current);
    // The bob may have stopped halfway, so the logo goes back to where the bob starts.
    if (!current) m_WorldLogo->Owner().SetLocalPosition(bob->from);
    m_WorldLogo->Owner().SetLocalScale({scale, scale, 1});
    m_CurrentBase->SetActive(current);
    // MoveNextStage shrinks the ring to 0, and it would stay invisible the next time it is
    // switched on.
    m_CurrentBase->SetLocalScale(Vec3(1));
}

void YakyubanWorldIcon::MoveNextStage() {
    // The value runs from 1 to 0. The ring follows it, while the logo only goes from big to small:
    // at 0.5 the ring is at 0.5 and the logo at 0.75.
    const auto shrink = [this](float value) {
        const float scale = fIconScale_Small + (fIconScale_Big - fIconScale_Small) * value;
        m_CurrentBase->SetLocalScale(Vec3(value));
        m_WorldLogo->Owner().SetLocalScale({scale, scale, 1});
    };
    const auto finish = [this] {
        SetCurrentArea(false);
        // Emptied before the call, so it runs once and may itself set a new callback.
        if (const auto callback = std::exchange(m_MoveNewAreaCallback, nullptr)) callback();
    };
    Tween::Value(*this, 1, 0, shrink,
                 {.seconds = 1, .delay = 0.5f, .onComplete = Bind(this, finish)});
}

void YakyubanWorldIcon::ShowNewArea() {
    Owner().SetActive(true);
    // A world not seen before starts from nothing and grows by the full size.
    m_WorldLogo->Owner().SetLocalScale({0, 0, 1});
    LogoAnimation(fIconScale_Big);
    BaseAnimation();
}

void YakyubanWorldIcon::ShowNextArea() {
    Owner().SetActive(true);
    // This logo already stands at the small scale, so it is given only the difference, 1 - 0.5 =
    // 0.5.
    LogoAnimation(fIconScale_Big - fIconScale_Small);
    BaseAnimation();
}

void YakyubanWorldIcon::LogoAnimation(float scale) {
    const auto finish = [this] {
        // Sets the exact end scale and starts the bob before anyone hears that the logo stands.
        SetCurrentArea(true);
        if (const auto callback = std::exchange(m_ShowNewAreaCallback, nullptr)) callback();
    };
    Tween::Scale(m_WorldLogo, {.x = scale, .y = scale},
                 {.seconds = 1,
                  .delay = 0.5f,
                  .easing = Easing::ElasticOut,
                  .onComplete = Bind(this, finish)});
}

void YakyubanWorldIcon::BaseAnimation() {
    m_CurrentBase->SetActive(true);
    m_CurrentBase->SetLocalScale({0, 0, 1});
    Tween::Scale(m_CurrentBase, {.x = 1, .y = 1}, {.seconds = 1, .delay = 0.5f});
}

// The strip

void YakyubanTopWorld::WorldScore::Show(int teamId, int point, bool inBest3) {
    UtilSystem::SetMiniTeamIcom(m_WorldLogo, teamId);
    m_WorldLogo->SizeToSprite();
    m_WorldLogo->Owner().SetLocalScale({0.7f, 0.7f, 1});
    // Points below 0 stand for a world without a score and show as a dash; 0 is a score and shows
    // as a number.
    m_Score->SetText(point < 0 ? "-"
                               : fmt::format("[{}]{}[-]", inBest3 ? "ff9900" : "ffffff",
                                             NumberText::Grouped(point)));
}

void YakyubanTopWorld::SetupWorld(const YakyuBan::TopData& data, int currentWorld) {
    // There may be more icons than worlds in the data, and the loop below reaches only as many as
    // all three lists have.
    for (const auto& icon : m_lstWorldIcon) icon->Hide();
    const size_t count =
        std::min({data.m_lstRounds.size(), m_lstWorldIcon.size(), m_lstWorldScore.size()});
    for (size_t i = 0; i < count; ++i) {
        const auto& world = data.m_lstRounds[i];
        const bool isAhead = currentWorld < world.worldId;
        const int place = data.GetRank(world.worldId);
        // In the first lap the worlds ahead are hidden; from the second on they show, but without
        // their base. With current world 3, world 4 is missing in round 1 and there in round 2.
        m_lstWorldIcon[i]->Show(world.teamId, !isAhead || data.round > 1,
                                world.worldId == currentWorld, place);
        m_lstWorldScore[i].Show(world.teamId, world.point, place > 0);
        // Must follow Show, which switches the base on.
        if (isAhead) m_lstWorldIcon[i]->HideWorldBackImage();
    }
    // Back to the start, so SetScroll has to come after this.
    m_ScrollView->ResetPosition();
}

void YakyubanTopWorld::SetScroll(int world) {
    // Each world is a twelfth of the way: world 3 gives 0.25, and from 12 on it is the right end.
    m_ScrollView->SetPosition(std::min(static_cast<float>(world) * m_fScrollValue, 1.0f), 0);
}

void YakyubanTopWorld::MoveLeft() {
    // Three worlds at a tap, where ChangeNextStage pushes by one.
    m_ScrollView->Push(-3 * m_fScrollRange);
}

void YakyubanTopWorld::MoveRight() {
    m_ScrollView->Push(3 * m_fScrollRange);
}

void YakyubanTopWorld::OnFrame() {
    // No arrows if everything fits. Between the two limits both show, near an end only the one
    // that leads away from it.
    const bool canMove = m_ScrollView->Exceeds(ScrollDirection::Horizontal);
    const float at = m_ScrollView->Position().x;
    m_ArrowLeft->SetActive(canMove && at > SCROLL_ARROW_LEFT_LIMIT);
    m_ArrowRight->SetActive(canMove && at < SCROLL_ARROW_RIGHT_LIMIT);
}

void YakyubanTopWorld::ChangeNextStage(int world, bool newArea, Action beforeShow,
                                       Action afterShow) {
    // Worlds count from 1 and icons from 0, so the number of the cleared world is the index of the
    // next: after world 3, icon 2 shrinks and icon 3 grows. The last world has no next, but
    // afterShow is still called, as someone may be waiting for it.
    const auto index = static_cast<size_t>(world);
    if (world < 1 || index >= m_lstWorldIcon.size()) {
        if (afterShow) afterShow();
        return;
    }
    const auto& cleared = m_lstWorldIcon[index - 1];
    const auto& next = m_lstWorldIcon[index];
    const auto arrive = [this, afterShow = std::move(afterShow)] {
        m_ScrollView->Push(m_fScrollRange);
        if (afterShow) afterShow();
        HideBlackFade();
    };
    const auto show = [next, newArea, beforeShow = std::move(beforeShow)] {
        newArea ? next->ShowNewArea() : next->ShowNextArea();
        if (beforeShow) beforeShow();
    };
    ShowBlackFade();
    // Both callbacks have to be in place before the first animation starts, as each one begins the
    // next part.
    next->SetShowNewAreaCallback(Bind(this, arrive));
    cleared->SetMoveNewAreaCallback(Bind(this, show));
    cleared->MoveNextStage();
}

}  // namespace game
