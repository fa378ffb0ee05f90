/*
 * Declares the screen for choosing an opponent and the row that stands for one pitcher. The view
 * owns no battle data: it copies what it shows into labels and pictures, and a row keeps just the
 * two numbers that identify its pitcher. Both are filled again on every Show.
 */
#pragma once

#include "game/events/slugger/YakyuBanTopData.h"
#include "game/events/slugger/top/YakyubanMapController.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class YakyuBanTopController;

/// A pitcher who can be played against.
class YakyubanOpponent : public Component {
public:
    void Setup(const YakyuBan::SluggerPitcher& pitcher);

    int UserId() const { return m_UserId; }
    int Index() const { return m_nIndex; }

    FIELDS(m_Thumbnail, m_TeamIcon, m_TeamName, m_Level, m_Rate, m_PitcherName, m_Osusume)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_TeamName, m_Level, m_Rate, m_PitcherName;
    Need<Node> m_Osusume;  // recommended
    // Set by Setup and handed to SelectBattle when the row is tapped.
    int m_UserId = 0, m_nIndex = 0;
};

/// The choice of an opponent.
class YakyuBanMatchingView : public UtilUIBase {
public:
    void Show(const YakyuBan::TopData& data, const YakyuBan::SelectBattleData& battle,
              YakyuBanTopController& controller);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_EventLogo, m_TeamLogo, m_StagePoint, m_MapController, m_lstOpponents)

private:
    Need<SpriteView> m_EventLogo, m_TeamLogo;
    Need<Label> m_StagePoint;
    Need<YakyubanMapController> m_MapController;
    // As many rows as the scene provides; pitchers beyond that number aren't shown.
    std::vector<Ref<YakyubanOpponent>> m_lstOpponents;
    // Set by Show and used by every tap handler.
    Ref<YakyuBanTopController> m_Controller;
};

}  // namespace game
