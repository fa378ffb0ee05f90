#pragma once

#include <string>
#include <vector>

#include "game/events/miracle/box/BoxGachaPanel.h"
#include "game/events/miracle/top/FruitsCutInUI.h"
#include "game/events/miracle/top/FruitsHeaderUI.h"
#include "game/events/miracle/top/TobboEventRankingUI.h"
#include "game/pennant/top/PennantTopPanel.h"
#include "game/resources/AtlasManager.h"

/// The season's top while the slot event runs.
namespace game::FruitsRush {

class TopUI;

/// The season as always.
class PennantUI : public PennantTopPanel {
public:
    Routine ShowNews();  // of the class, the week, the day, the streak

    void OnClickMisc(const Ref<Node>& obj) override;

protected:
    bool TouchEnable() const override;

private:
    TopUI& Top() const;
};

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
    void OnPaid(int64_t price) override;
    bool IsCovered() const override;
    Routine Welcome();
    TopUI& Top() const;

    PennantData* m_Data = nullptr;
    StepIncentive m_stepIncentive;
};

/// Both as tabs below the event's header. What has happened is told one thing after the other.
class TopUI : public PennantTopUIBase {
public:
    INNER_ENUM(Tab, Pennant = 0, FruitsRush)

    void Show(PennantData& data) override;
    void Hide() override;

    bool TouchEnable() const;
    EventData* Event() const;  // null when it is over
    HeaderUI& Header() const { return *m_EventHeader; }
    Tab CURRENT_TAB() const { return CurrentTab; }
    void DBRequestTobboEveRanking();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_AtlasManager, m_EventHeader, m_CutInUI, m_TabButtons, m_PennantUI, m_EventUI,
           m_TobboEveRankingUI)

private:
    void ShowUI();
    Routine Welcome();
    Routine ShowModes();
    void TellOfEnd();

    Routine ChangeTabView(Tab tab);
    void UpdateTab(Tab tab);

    Baseball::AtlasManager m_AtlasManager;
    Need<HeaderUI> m_EventHeader;
    Need<CutInUI> m_CutInUI;
    std::vector<Ref<SpriteView>> m_TabButtons;  // by Tab
    Need<PennantUI> m_PennantUI;
    Need<EventUI> m_EventUI;
    Need<TobboEventRankingUI> m_TobboEveRankingUI;

    PennantData* m_TopData = nullptr;
    Tab CurrentTab = Tab::Pennant;
    RoutineHandle m_slide;  // from one tab to the other
};

}  // namespace game::FruitsRush
