#pragma once

#include <cstdint>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// The bar above the dugout's screens: what the team costs, what it may cost, and how strong it is.
class DugoutHeaderUI : public UtilUIBase {
public:
    INNER_ENUM(HeaderType, NONE = 0, SLIM, NORMAL_FIELD, NORMAL_BULLPEN)

    void Show(HeaderType type, bool menuEnabled);
    /// To what the server last said of the team.
    void UpdateParameter();
    // To what a change would do, before it is saved
    void UpdateTotalCost(int cost);
    void UpdateTotalCapa(int64_t capa);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_SlimHeader, m_SlimHeaderCost, m_SlimHeaderTotalPoint, m_NormalHeader,
           m_NormalHeaderCost, m_NormalHeaderTotalPoint, m_NormalHeaderField, m_NormalHeaderBullpen,
           m_MenuButton)

private:
    Need<Node> m_SlimHeader;
    Need<Label> m_SlimHeaderCost, m_SlimHeaderTotalPoint;
    Need<Node> m_NormalHeader;
    Need<Label> m_NormalHeaderCost, m_NormalHeaderTotalPoint;
    Need<Node> m_NormalHeaderField, m_NormalHeaderBullpen;
    Need<Node> m_MenuButton;
};

}  // namespace game
