#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A batter of the order: his number, picture and skill.
class YakyubanTopDajun : public Component {
public:
    /// `imagePath` lies on the image server.
    void Show(int order, const std::string& imagePath, int skill);
    void Hide();

    FIELDS(m_Thumbnail, m_Dajun, m_Skill)

private:
    Need<PictureView> m_Thumbnail;
    Need<Label> m_Dajun;
    Need<SpriteView> m_Skill;
};

}  // namespace game
