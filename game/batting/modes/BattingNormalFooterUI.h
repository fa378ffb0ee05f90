/*
 * Declares the bottom bar of normal batting. The scene pushes counts and switch states in through
 * the setters, and the two click handlers pass the player's wishes back to it.
 */
#pragma once

#include <string>
#include <vector>

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

// The scene's header includes this one, so including it here would make a circle. A Ref and a
// reference need no more than the name.
class BattingNormal2016Scene;

/// The bottom of normal batting: the two missions, the switches for the ball and for skipping, and
/// the way back.
class BattingNormalFooterUI : public UtilUIBase {
public:
    struct MissionUI {
        FIELDS(m_Name, m_Count, m_Clear)
        Need<Label> m_Name, m_Count;
        Need<Node> m_Clear;
    };

    // Matches the scene, whose m_bUseBrixaBall starts as false, and gives OnClickMisc a sprite to
    // compare with.
    void OnBegin() override { SetUseBrixaBall(false); }

    void Setup(const BattingData2016::NormalData& cData, BattingNormal2016Scene& cScene);
    void SetMissions(const BattingData2016::NormalData& cData);
    // An index without a row is ignored.
    void SetMission(int nIndex, const BattingData2016::NormalMission& mission);
    void SetBrixaBallCount(int nCount);
    void SetUseBrixaBall(bool bUse);
    void SetSkip(bool bUse);
    void SetEnableBackButton(bool bEnable) { m_BackButton->SetActive(bEnable); }
    void SetEnableSkipButton(bool bEnable) { m_SkipButton->Owner().SetActive(bEnable); }

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Mission, m_BrixaBallCount, m_BrixaBall, m_BrixaBallOnName, m_BrixaBallOffName,
           m_SkipButton, m_SkipButtonOn, m_SkipButtonOff, m_BackButton)

private:
    std::vector<MissionUI> m_Mission;
    Need<Label> m_BrixaBallCount;
    Need<SpriteView> m_BrixaBall;
    std::string m_BrixaBallOnName, m_BrixaBallOffName;
    Need<SpriteView> m_SkipButton;
    std::string m_SkipButtonOn, m_SkipButtonOff;
    Need<Node> m_BackButton;
    // Empty until Setup; the click handlers use it unchecked.
    Ref<BattingNormal2016Scene> m_Scene;
    // Below 1, a tap on the ball opens the offer instead of switching.
    int m_nBrixaBallCount = 0;
};

}  // namespace game
