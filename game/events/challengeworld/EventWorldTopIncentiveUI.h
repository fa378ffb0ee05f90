#pragma once

#include <string_view>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/events/challengeworld/EventWorldData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Prizes come out of their boxes: one, or ten after each other, of which a tap opens all. Their
/// clips say when.
class EventWorldTopIncentiveUI : public UtilUIDialogBase {
public:
    void Show(const EventWorld::Lottery& lottery);
    void Hide() { Owner().SetActive(false); }

    void PlayInAnimation(Action callback) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    // Clips call these.

    /// Opens the next box. After the last one the prizes are listed.
    void PlayBoxOpenAnimation();
    void ShowItemResultDialog();

    METHODS_OF(EventWorldTopIncentiveUI, UtilUIDialogBase, ShowItemResultDialog)
    FIELDS_OF(UtilUIDialogBase, m_BoxOpenAnimation, m_SingleBoxGroup, m_Box, m_BoxLight,
              m_10BoxGroup, m_Boxes, m_BoxLightList, m_BoxAnimations, m_BoxItems)

    // By the rarity of what is in it; empty for an unknown one.
    static std::string_view GetBoxSpriteName(int rarity);
    static std::string GetBoxLightSpriteName(int rarity);

private:
    void PlayBoxOpen(size_t index);
    void DressBox(const Ref<SpriteView>& box, const Ref<SpriteView>& light, int rarity);
    Routine ShowResultsSoon();

    Need<ClipPlayer> m_BoxOpenAnimation;
    Need<Node> m_SingleBoxGroup;
    Need<SpriteView> m_Box, m_BoxLight;
    Need<Node> m_10BoxGroup;
    std::vector<Ref<SpriteView>> m_Boxes, m_BoxLightList;
    std::vector<Ref<ClipPlayer>> m_BoxAnimations;
    std::vector<Ref<PictureView>> m_BoxItems;
    size_t m_Index = 0;     // the next box to open
    bool m_Skiped = false;  // the list is on its way
    EventWorld::Lottery m_CachedLotteryData;
};

/// On a box whose clip calls for the next one.
class EventWorldIncentiveBox : public Component {
public:
    void PlayBoxOpenAnimation();
    METHODS(EventWorldIncentiveBox, PlayBoxOpenAnimation)
};

}  // namespace game
