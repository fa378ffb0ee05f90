#pragma once

#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How the match may go: a gauge for each part of the game. It can be closed once its values are
/// there, or nobody will bring them.
class UI_Matching_Syosai : public UtilUIDialogBase {
public:
    struct SyosaiPlayer {
        FIELDS(m_Gauge_Orange, m_Condition, m_Point)

        static constexpr float fDefaultPositionX = -196, fDefaultPositionY = 0;
        static constexpr int GaugeMaxLength = 391;

        void initialize() const;
        /// `nGaugeRatio` in per cent; the last `nAddBonus` per cent of the bar are orange.
        void SetParam(Node& target, int nGaugeRatio, int nAddBonus) const;
        void SetGaugePosition(float fWidth_r, float fWidth_o) const;
        static int GetCondition(int nPlayerGauge);  // 1 is the best, 5 the worst; 0: unknown

        Need<SpriteView> m_Gauge_Orange;
        Need<SpriteView> m_Condition;
        Need<Node> m_Point;  // its place is the end of the gauge
    };

    void Show(Action onShowCallback);
    /// Rows without a value stay empty.
    void SetParam(const std::vector<int>& lstPlayerDetail, int nBonus);

    void OnClickMisc(const Ref<Node>&) override { Close(); }
    void OnClickClose(const Ref<Node>&) override { Close(); }

    FIELDS_OF(UtilUIDialogBase, m_BackImage, m_lstPlayer)

protected:
    void DoOpenCallback() override;
    void DoCloseCallback() override;

private:
    void Close();

    Need<PictureView> m_BackImage;
    std::vector<SyosaiPlayer> m_lstPlayer;
    bool m_bShow = false;
};

}  // namespace game
