/*
 * Shows a text for the choice beside the top button. ChangeCategoryDepth runs two slides of 0.25
 * seconds, in to the top button and out to m_PosX, and sets the text when the second ends.
 * SelectTabUI calls changeText once the bar is down over a list, which cuts a running slide short.
 */
#include "game/dictionary/category/CategoryDepthUI.h"

#include <array>

#include "engine/motion/Tween.h"
#include "game/dictionary/PlayersDictionaryUtil.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CategoryDepthUI)

namespace {

constexpr const char* SlideName = "Depth";

}  // namespace

void CategoryDepthUI::Show() {
    // If it is visible already it keeps its place; otherwise it starts on the top button and
    // slides out from there.
    if (Owner().Active()) return;
    m_CurrentDepth->Owner().SetLocalPosition(m_TopButton->Owner().LocalPosition());
    Owner().SetActive(true);
}

void CategoryDepthUI::Hide() {
    Tween::Stop(m_CurrentDepth, SlideName);
    Owner().SetActive(false);
}

void CategoryDepthUI::ChangeCategoryDepth(View view) {
    const float first = m_TopButton->Owner().LocalPosition().x;
    Slide(first, Time::Delta(), [this, view] {
        Slide(m_PosX, 0, [this, view] {
            constexpr std::array texts{"球団選択", "出生年代選択", "出身地選択", "全選手"};
            // The texts follow the order of View. NONE, -1, becomes a huge number here and gives
            // an empty text.
            const auto step = static_cast<size_t>(view);
            changeText(step < texts.size() ? texts[step] : "");
        });
    });
}

void CategoryDepthUI::Slide(float x, float delay, Action onEnd) {
    Tween::Stop(m_CurrentDepth, SlideName);
    Tween::Move(m_CurrentDepth, {.x = x},
                {.seconds = 0.25f,
                 .delay = delay,
                 .easing = Easing::QuartIn,
                 .local = true,
                 .name = SlideName,
                 .onComplete = std::move(onEnd)});
}

void CategoryDepthUI::changeText(std::string_view text) {
    // A slide still running would go on moving the part after it has been put to rest.
    Tween::Stop(m_CurrentDepth, SlideName);
    Vec3 place = m_CurrentDepth->Owner().LocalPosition();
    place.x = m_PosX;
    m_CurrentDepth->Owner().SetLocalPosition(place);
    m_CurrentText->SetText(text);
}

void CategoryDepthUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    if (!m_SelectTabUI->IsAnimation() && obj->Name() == "TopButton") m_SelectTabUI->ShowTop();
}

}  // namespace game::PlayersDictionary
