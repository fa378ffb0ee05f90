#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game::SugorokuGame {

/// New fans run past the club's house, and some fly from there to the count.
class FanUI : public UtilUIBase {
public:
    void Init() { Hide(); }
    void Show(int gain);
    void Hide() { Owner().SetActive(false); }
    void OnDisable() override;

    FIELDS(m_House, m_Fans, m_FanParticle)

private:
    Routine PlayHouse(int gain);
    Routine PlayCrowd(std::string sprite);
    void Launch(int number);

    Need<SpriteView> m_House;  // at the left edge
    Need<SpriteView> m_Fans;
    Need<Node> m_FanParticle;  // a flying one, to copy
    std::vector<Ref<Node>> m_ParticlePool;
};

}  // namespace game::SugorokuGame
