#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::SugorokuGame {

class MainScene;

/// Where the piece is, until when the event runs, and who calls for help.
class HeaderUI : public UtilUIBase {
public:
    void Init(MainScene& scene);
    /// `isPrev`: where it was before a boss was beaten.
    void Show(bool isPrev);
    void Hide() { Owner().SetActive(false); }
    void Setup(bool isPrev);
    void ShowSquare(int position, int count);
    void SetupSOS();
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Area, m_LoopCount, m_EndDate, m_SOSButtonSprite, m_Badge, m_BadgeCount, m_CountDown)

private:
    static int64_t SecondsToHelp();  // until he may help again
    static int64_t CallCount();      // that go on
    Routine CountDown();
    Routine WatchCalls();

    Need<SpriteView> m_Area;
    Need<Label> m_LoopCount, m_EndDate;
    Need<SpriteView> m_SOSButtonSprite;
    Need<SpriteView> m_Badge;
    Need<Label> m_BadgeCount;
    Need<Label> m_CountDown;
    Ref<SugorokuGame::MainScene> m_MainScene;
    Colour m_sosColour;
};

}  // namespace game::SugorokuGame
