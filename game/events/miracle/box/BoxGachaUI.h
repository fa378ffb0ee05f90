#pragma once

#include <optional>

#include "game/events/miracle/box/BoxGachaPanel.h"

namespace game::MiracleSlot {

/// The screen of the boxes: in lights, and with what reached numbers of medals bring.
class BoxGachaUI : public BoxGachaPanel {
public:
    /// Fades with the box: lights above it, shadows below it and the mascot.
    struct ShadowLight {
        void Show(int grade) const;
        void Hide() const;

        FIELDS(m_LightGrade_1, m_LightGrade_2, m_ShadowCase, m_ShadowTobbo, m_Light)

    private:
        Need<PictureView> m_LightGrade_1, m_LightGrade_2, m_ShadowCase, m_ShadowTobbo, m_Light;
    };

    BoxGachaUI();

    void Setup(const JSONElement& top, int eventType);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnDebugGui() override;

    /// Of the reply, or the one with which the scene was opened.
    int EventType() const override;

    static void CloseBoxScene();

    FIELDS_OF(BoxGachaPanel, m_TobboTexture, m_ShadowLight)

private:
    BoxData* Data() const override { return m_Data ? &*m_Data : nullptr; }
    void SetupGrade(int grade) override;
    void OnSlide() override { m_ShadowLight.Hide(); }

    Routine TellFirstNews() override;
    Routine ShowStepIncentives();

    // For developers

    Routine ForceBoxChange();
    Routine ResetEvent();
    Routine AddMedals();

    Need<PictureView> m_TobboTexture;
    ShadowLight m_ShadowLight;
    mutable std::optional<BoxData> m_Data;
    int m_EventType = 0;
    std::optional<Hold> m_debugTouches;  // while the developers' panel is open
};

}  // namespace game::MiracleSlot
