#pragma once

#include "game/pennant/PennantData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How the player stands in the season.
class PennantStatus : public Component {
public:
    void Show(const PennantData& data);

    FIELDS(m_ThumbnailBg, m_Status_2016, m_Status_2017, m_Class, m_ClassImage, m_Season,
           m_ClassEffect, m_ClassLabel, m_RacePoint, m_RacePlusPoint, m_WinNum, m_LoseNum,
           m_Ranking, m_AlwaysSeason)

private:
    Need<toolkit::SpriteView> m_ThumbnailBg;
    bool m_AlwaysSeason = false;  // in each year as in 2017
    // In 2017 the season's name stands in place of the class.
    Need<Node> m_Status_2016, m_Status_2017;
    Need<toolkit::SpriteView> m_Class, m_ClassImage;
    Need<toolkit::Label> m_Season;
    Need<Node> m_ClassEffect;  // of the highest class
    Need<toolkit::Label> m_ClassLabel, m_RacePoint, m_RacePlusPoint, m_WinNum, m_LoseNum, m_Ranking;
};

}  // namespace game
