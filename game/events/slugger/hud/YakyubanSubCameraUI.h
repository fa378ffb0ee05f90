#pragma once

#include <memory>
#include <vector>

#include "game/events/slugger/YakyuBanData.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using Runners = std::vector<std::shared_ptr<YakyuBanData::BattingBatter>>;  // by base; or none

/// The runners with their pictures and skills.
class YakyubanSubCameraUI : public Component {
public:
    void OnDestroy() override { Reset(); }

    void Show(const Runners& runners);
    void Hide();

    FIELDS(m_LstPanels, m_LstThumbnail, m_lstSprite)

private:
    void Reset();

    std::vector<Ref<Node>> m_LstPanels;
    std::vector<Ref<PictureView>> m_LstThumbnail;
    std::vector<Ref<SpriteView>> m_lstSprite;
};

}  // namespace game
