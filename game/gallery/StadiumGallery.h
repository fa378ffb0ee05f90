#pragma once

#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "toolkit/Label.h"

namespace game {

/// A scene for those who make stadiums.
class StadiumGallery : public Component {
public:
    void OnBegin() override;

    // Buttons

    void OnNextStadium();
    void OnNextSky();
    void OnNextView();
    void OnChallenge();  // its light, on and off

    FIELDS(m_Stadium, m_Globe, m_Views, m_Label)
    METHODS(StadiumGallery, OnNextStadium, OnNextSky, OnNextView, OnChallenge)

private:
    void ShowStadium();
    void ShowGlobe();
    void ShowView();
    void ShowTitle();

    StadiumType m_Stadium = StadiumType::STADIUM_TYPE_A;
    GlobeId m_Globe = GlobeId::DaySunny;
    Need<Node> m_Views;  // its children are the places of the camera
    Need<Label> m_Label;
    Ref<Node> m_Shown;
    int m_View = 0;
    bool m_Challenge = false;
};

}  // namespace game
