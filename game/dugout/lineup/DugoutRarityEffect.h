#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// A shine that runs over the picture of a rare card.
class DugoutRarityEffect : public Component {
public:
    INNER_ENUM(EffectType, NORMAL = 0, GLORIOUS)  // the second one is golden, and comes twice

    void OnLate() override;

    void On(const Ref<Widget>& cWidget, EffectType type);
    void Off() { Owner().SetActive(false); }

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

    FIELDS(m_tex, m_tex2)

private:
    void Follow();

    Need<PictureView> m_tex, m_tex2;
    Ref<Widget> m_Widget;
    double m_start = 0;
};

}  // namespace game
