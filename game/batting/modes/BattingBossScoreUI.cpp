/*
 * Shows the points of a hit in sprite digits, with the bonus apart from the base, and plays the
 * clip that ClipFor names.
 */
#include "game/batting/modes/BattingBossScoreUI.h"

#include "game/batting/modes/DigitSprites.h"

namespace game {

COMPONENT(BattingBossScoreUI)
COMPONENT(BattingRaidScoreUI)

void BattingScoreUI::OnBegin() {
    // ShowHide calls this too, as it may come first. Only the first call may read the places,
    // because SetNum moves the digits afterwards.
    if (m_isPlaced) return;
    m_isPlaced = true;
    if (!m_ScoreBase.empty()) m_vBaseNumPos = m_ScoreBase[0]->Owner().LocalPosition();
    if (!m_ScoreAdd.empty()) m_vAddNumPos = m_ScoreAdd[0]->Owner().LocalPosition();
}

void BattingScoreUI::ShowHide(int nBase, int nBonus, Action callback) {
    OnBegin();
    SetNum(nBase, m_ScoreBase, m_ScoreBaseSprite, m_vBaseNumPos, nullptr);
    m_AddParent->SetActive(nBonus >= 1);
    if (nBonus >= 1) SetNum(nBonus, m_ScoreAdd, m_ScoreAddSprite, m_vAddNumPos, m_ScorePlus);
    PlayAnimationByEndName(ClipFor(nBase), std::move(callback));
}

void BattingScoreUI::SetNum(int number, const Sprites& digits, const std::string& name, Vec3 place,
                            const Ref<SpriteView>& sign) {
    const size_t used = DigitSprites::Show(digits, number, name);
    // Centres the number on its place: at a width of 60 it moves 30 to the left, and the sign goes
    // to x = -30.
    const float half = DigitSprites::Width(digits, 0, used) / 2;
    place.x -= half;
    DigitSprites::PlaceFrom(digits, used, place);
    if (!sign) return;
    Vec3 signPlace = sign->Owner().LocalPosition();
    signPlace.x = -half;
    sign->Owner().SetLocalPosition(signPlace);
}

}  // namespace game
