/*
 * Declares the slot event's box panel, which supplies BoxGachaPanel with its boxes, event type and
 * medal display through overrides. StepIncentive is a group of fields inside the panel that shows
 * the total and the distance to the next reward.
 */
#pragma once

#include "game/events/miracle/box/BoxGachaPanel.h"
#include "game/pennant/PennantData.h"

namespace game::FruitsRush {

class TopUI;
using EventData = PennantEventData::EventMiracleSlot;

/// The medal boxes, and how far the next reward for medals is.
class EventUI : public MiracleSlot::BoxGachaPanel {
public:
    struct StepIncentive {
        void Setup(const EventData& eventData) const;

        FIELDS(m_TotalMedal, m_NextMedal, m_Texture)

    private:
        Need<Label> m_TotalMedal, m_NextMedal;
        Need<PictureView> m_Texture;
    };

    EventUI();

    void Show(PennantData& data);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(BoxGachaPanel, m_stepIncentive)

private:
    MiracleSlot::BoxData* Data() const override;
    int EventType() const override { return PennantData::incentiveEventType; }
    void ShowMedals() override;
    void ShowPoint();
    bool IsCovered() const override;
    TopUI& Top() const;

    // Borrowed from the caller of Show and null until then; the data must outlive its use here.
    PennantData* m_Data = nullptr;
    StepIncentive m_stepIncentive;
};

}  // namespace game::FruitsRush
