#pragma once

#include "game/dugout/data/DugoutSlots.h"
#include "game/ui/SubScene.h"

namespace game {

/// From where the player comes to a sub-scene: the way back leads there.
struct DugoutOrigin {
    bool memberList = false;
    bool charaDetail = false;  // which may have been opened from the list
};

/// Base of the dugout's sub-scenes. Before each Show the root calls the others, in this order.
class DugoutSubSceneBase : public SubScene {
public:
    /// What to open with: a card, which may be none, and a TrainingSelectMode or a
    /// DugoutSubMenuScene::Scene.
    virtual void Setup(const Dugout::Chara& /*card*/, int /*what*/) {}
    virtual void SetFromMemberList(bool /*fromMemberList*/) {}  // the player comes from there
    virtual void SetFromCharaDetail(bool /*fromCharaDetail*/) {}
};

}  // namespace game
