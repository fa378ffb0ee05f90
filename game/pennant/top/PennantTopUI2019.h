/*
 * Declares the top with the graph, which fills in the steps that PennantTopWithEvents leaves open
 * and guards the animation with one flag across them.
 */
#pragma once

#include "game/pennant/top/PennantFlames.h"
#include "game/pennant/top/PennantGraphUI.h"
#include "game/pennant/top/PennantTopWithEvents.h"

namespace game {

/// The top since 2019, with a graph of the race.
class PennantTopUI2019 : public PennantTopWithEvents {
public:
    void Show(PennantData& data) override;
    void Hide() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(PennantTopWithEvents, m_Graph, m_Flames)

private:
    void SetEventView(bool isEvent) override;
    void ShowTutorials(Action callback) override;
    // Comes after the tutorials and results, and has no effect if a tutorial has played the graph
    // already.
    void OnIdle() override { PlayGraph(); }
    Routine LightFlames() override;
    void PlayGraph();

    Need<PennantGraphUI> m_Graph;
    Need<PennantFlames> m_Flames;
    bool m_HasGraphPlayed = false;
};

}  // namespace game
