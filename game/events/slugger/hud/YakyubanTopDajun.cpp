/*
 * Puts a batter's number, picture and skill sprite into their widgets; Hide gives the picture's
 * texture back and leaves the node's visibility to its caller.
 */
#include "game/events/slugger/hud/YakyubanTopDajun.h"

#include "game/app/UtilSystem.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(YakyubanTopDajun)

void YakyubanTopDajun::Show(int order, const std::string& imagePath, int skill) {
    m_Dajun->SetText(std::to_string(order));
    ShowRowPicture(m_Thumbnail, imagePath);
    m_Skill->SetSprite(YakyuBanData::SkillSprite(skill));
}

void YakyubanTopDajun::Hide() {
    UtilSystem::ReleaseTexture(m_Thumbnail, true);
}

}  // namespace game
