#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A word across the play, on the template Batting/MomentBanner. It plays its clip that ends in
/// "In", which calls AnimationEndEvent at its end.
class MomentBanner : public UtilUIBase {
public:
    void StartAnimation(Action callback) { StartAnimation("In", std::move(callback)); }
    void AnimationEndEvent();

    METHODS(MomentBanner, AnimationEndEvent)

protected:
    void StartAnimation(const char* clip, Action callback);

private:
    Action m_AnimEndCallback;
};

/// The points of a hit, in sprites. On the template Batting/ScoreBanner.
class ScoreBanner : public MomentBanner {
public:
    void StartAnimation(int nScore, Action callback);

    FIELDS(m_NumSprite, m_Fix, m_NumOffset, m_SpriteName)

private:
    std::vector<Ref<SpriteView>> m_NumSprite;  // units first
    Need<Node> m_Fix;                          // holds them
    Vec3 m_NumOffset{0};  // for each digit that isn't shown, to centre the rest
    std::string m_SpriteName = "number_digits_gold_{0}";  // {0}: the digit
};

}  // namespace game
