/*
 * Pops a star up and, when the previous and next states differ, fades a turning second star in
 * over it. Appear does both, while UpdateStar does only the change of colour. Each goes through
 * Setup first, which stores the delay and the states that the later tween callbacks read. Once the
 * fade is over, Complete removes the second star and gives the first the new sprite.
 */
#include "game/matchup/map/MatchupMapAreaStar.h"

#include "engine/motion/Tween.h"
#include "game/matchup/MatchupData.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(MatchupMapAreaStar)

void MatchupMapAreaStar::Setup(float delay, int prevState, int nextState) {
    m_Delay = delay;
    m_prevState = prevState;
    m_nextState = nextState;
    if (!m_StarSprite) m_StarSprite = Get<SpriteView>();
    // Equal states need no second star: the sprite is left as it is, and AppearNewStar stops at
    // its first check.
    if (prevState == nextState) return;
    if (!m_NewStarSprite) m_NewStarSprite = CreateStar();
    m_NewStarSprite->Owner().SetActive(false);
    m_StarSprite->SetSprite(MatchupUtil::GetAreaStateStarName(prevState));
}

Ref<SpriteView> MatchupMapAreaStar::CreateStar() {
    const Ref<SpriteView> star = AddChild(Owner(), Owner()).Get<SpriteView>();
    star->SetDepth(m_StarSprite->Depth() + 1);
    return star;
}

void MatchupMapAreaStar::Appear(float delay, int prevState, int nextState) {
    Setup(delay, prevState, nextState);
    const Vec3 scale = Owner().LocalScale();
    Owner().SetLocalScale(scale * 0.41f);
    const auto reduce = [this, scale] {
        Tween::Scale(*this, scale,
                     {.seconds = 1 / 3.0f, .onComplete = [this] { AppearNewStar(); }});
    };
    Tween::Scale(*this, scale * 1.68f, {.seconds = 1 / 3.0f, .delay = delay, .onComplete = reduce});
}

void MatchupMapAreaStar::UpdateStar(float delay, int prevState, int nextState) {
    Setup(delay, prevState, nextState);
    AppearNewStar();
}

/// All stars of an area that popped up one after the other turn together.
void MatchupMapAreaStar::AppearNewStar() {
    if (m_prevState == m_nextState || !m_NewStarSprite) return;
    constexpr float seconds = 0.8f;
    // Appear gets here delay + 2/3 s after its call, so taking the delay off again gives a common
    // start. With delays of 0.1 and 0.2 the pops end at about 0.77 and 0.87, the waits are 0.23
    // and 0.13, and both come to 1 s.
    const float wait = 1 / 3.0f - m_Delay;
    const Ref<SpriteView> star = m_NewStarSprite;
    star->SetSprite(MatchupUtil::GetAreaStateStarName(m_nextState));
    star->Owner().SetActive(true);
    star->SetAlpha(0);
    star->Owner().SetLocalEuler({0, 0, 180});  // so that it ends upright
    Tween::ScaleFrom(star, Vec3(1.68f), {.seconds = seconds, .delay = wait + 13 / 30.0f});
    Tween::RotateBy(star, {0, 0, 180 + 360}, {.seconds = seconds, .delay = wait + 1 / 30.0f});
    Tween::Value(star, 0, 1, [star](float alpha) { star->SetAlpha(alpha); },
                 {.seconds = seconds, .delay = wait + 1 / 30.0f, .onComplete = Bind(this, [this] {
                                                                     Complete();
                                                                 })});
}

void MatchupMapAreaStar::Complete() {
    World::Destroy(&m_NewStarSprite->Owner());
    m_NewStarSprite->Owner().SetActive(false);
    // Cleared so that the next Setup with differing states creates a new one.
    m_NewStarSprite = nullptr;
    m_StarSprite->SetSprite(MatchupUtil::GetAreaStateStarName(m_nextState));
}

}  // namespace game
