#pragma once

#include <array>
#include <vector>

#include "engine/graphics/Renderer.h"
#include "engine/motion/Animator.h"
#include "game/Game.h"
#include "game/matchup/map/MatchupMapAreaLine.h"
#include "toolkit/Button.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A place for an area on the model of a world. What the model lacks is absent.
struct AreaObject {
    int id = 0;  // its number, counted among the bonus places or among the others
    Ref<Node> sceneObject;
    Ref<Button> button;  // what is tapped: a button, a stadium or a treasure box
    Ref<SpriteView> state;
    std::array<Ref<SpriteView>, 3> stars;  // by difficulty
    Ref<Renderer> line;                    // from the area before
    Ref<Texture> lineTexture;              // as the model has it
    Ref<MatchupMapAreaLineUVScroller> lineUvScroller;
    Ref<MatchupMapAreaOpenLineScroller> lineAreaOpenUvScroller;
    bool hasBalloon = false;
    bool stadium = false;
    bool bonus = false;
    Ref<Node> treasureBoxClose, treasureBoxOpen;
    Ref<Node> treasureBoxCloseTop;  // the lid
    Vec3 treasureBoxCloseTopPos{0};
    Ref<Animator> treasureBoxAnimator;
};

/// The model of a world with its places. They are told by the names of their nodes, in any letter
/// case:
///
///     …0003                the model, with the world's number
///       …01, …02           areas; with BONUS in the name, treasures
///         …BUTTON…, …STADIUM…   is tapped; in it a sprite STATE and sprites …STAR…01 to 03
///         LINE                  from the area before; any but the first needs one
///         …BALLOON…             floats over one area, with ROGO_MODEL and ROGO_MODEL_FINISH
///         TREASUREBOX           the closed box, with a lid …TOP…; TREASUREBOX_OPEN the other
struct WorldObject {
    explicit WorldObject(const Ref<Node>& model);

    const AreaObject* Find(int number, bool bonus) const;  // null without one

    Ref<Node> sceneObject;
    int modelWorldId = 0;
    std::vector<AreaObject> areas;  // in the order of the model's nodes
    Ref<Node> balloon;
    Ref<Animator> balloonAnim;
    Ref<Renderer> balloonNormal, balloonComplete;  // the logo of an unfinished and a complete world

private:
    void ReadArea(const Ref<Node>& place, int number);
    void ReadBalloon(const Ref<Node>& node);
};

}  // namespace game
