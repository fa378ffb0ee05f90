#pragma once

#include <vector>

#include "game/events/miracle/top/CutInUI.h"
#include "game/events/miracle/top/EventUI.h"
#include "game/events/miracle/top/HeaderUI.h"
#include "game/events/miracle/top/PennantUI.h"
#include "game/events/miracle/top/TobboEventRankingUI.h"
#include "game/resources/AtlasManager.h"

/// The season's top while the slot event runs.
namespace game::FruitsRush {

/// Both as tabs below the event's header. What has happened is told one thing after the other.
class TopUI : public PennantTopUIBase {
public:
    INNER_ENUM(Tab, Pennant = 0, FruitsRush)

    void Show(PennantData& data) override;
    void Hide() override;
    bool HasNews() const override;  // also of the boxes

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
    Routine ShowRanking();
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
