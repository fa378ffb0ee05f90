#pragma once

#include "game/pitching/duel/PitcherCell.h"
#include "game/pitching/sling/IngamePart.h"
#include "game/ui/UtilUIBase.h"

namespace game::SlingPitching {

/// Introduces somebody who comes into the game. A tap shortens it.
class PlayersInfoUI : public IngamePart<UtilUIBase> {
public:
    void OnClickMisc(const Ref<Node>&) override { m_isTapForSkip = true; }

    FIELDS(m_Content, m_ColliderBG, m_BatterViewTime, m_PitcherViewTime)

protected:
    virtual void SetPlayer() = 0;
    virtual void OnViewEnd() {}  // the panel leaves
    virtual void OnEnd() = 0;
    void Show();
    void Hide();

private:
    Routine Present();

    Need<Node> m_Content, m_ColliderBG;
    float m_BatterViewTime = 3;   // seconds that it shows him
    float m_PitcherViewTime = 2;  // and those after it has gone
    bool m_isTapForSkip = false;
};

class BatterInfoUI : public PlayersInfoUI {
public:
    FIELDS_OF(PlayersInfoUI, m_BatterName, m_TeamLogo)

protected:
    void OnEnter(IngameState state) override;
    void SetPlayer() override;
    void OnViewEnd() override;
    void OnEnd() override;

private:
    Need<Label> m_BatterName;
    Need<SpriteView> m_TeamLogo;
};

class PitcherInfoUI : public PlayersInfoUI {
public:
    FIELDS_OF(PlayersInfoUI, m_Pitcher)

protected:
    void OnEnter(IngameState state) override;
    void SetPlayer() override;
    void OnEnd() override;

private:
    Need<PitcherCell> m_Pitcher;
};

}  // namespace game::SlingPitching
