#pragma once

#include <cstdint>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class MatchupSceneRoot;

/// The way from the map to the training, with what the player can spend there.
class MatchupWorldRAUI : public UtilUIBase {
public:
    static constexpr const char* spriteNameFAL = "world_roadFearless";
    static constexpr const char* spriteNameTRI = "world_roadTriumph";

    void SetRASeason(int raSeason);
    void SetSpiritCount(int64_t count);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_SceneRoot, m_Sprit, m_SpiritCount)

private:
    Need<MatchupSceneRoot> m_SceneRoot;
    Need<SpriteView> m_Sprit;  // the generation of the cards
    Need<Label> m_SpiritCount;
};

}  // namespace game
