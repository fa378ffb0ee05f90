#pragma once

#include <vector>

#include "game/dugout/lineup/DugoutFieldEffect.h"

namespace game {

/// A shine that runs over the picture of a rare card.
class DugoutRarityEffect : public DugoutFieldEffect {
public:
    INNER_ENUM(EffectType, NORMAL = 0, GLORIOUS)  // the second one is golden, and comes twice

    void On(const Ref<Widget>& cWidget, EffectType type);

    /// One over each rare card of these rows, as far as there are effects; the others go off. Rows
    /// may be missing, or be empty.
    template <class Row>
    static void ShowOn(const std::vector<Ref<DugoutRarityEffect>>& effects,
                       const std::vector<Ref<Row>>& rows) {
        for (const auto& effect : effects) effect->Off();
        auto next = effects.begin();
        for (const Ref<Row>& row : rows) {
            const auto card = row ? row->GetCharaData() : nullptr;
            if (!card || next == effects.end()) continue;
            if (card->isFlashEffect()) {
                (*next++)->On(row->GetThumbnail(), EffectType::NORMAL);
            } else if (card->isGloriousEffect()) {
                (*next++)->On(row->GetThumbnail(), EffectType::GLORIOUS);
            }
        }
    }

    FIELDS_OF(DugoutFieldEffect, m_tex2)

protected:
    void Follow(const Widget& card) override;

private:
    Need<PictureView> m_tex2;
    double m_start = 0;
};

}  // namespace game
