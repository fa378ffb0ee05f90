/*
 * Declares the event's main view, which holds the strip of worlds, the map, the energy marks and
 * the batting order, and passes taps on to YakyuBanTopController. Show has to run before any tap
 * or OnUpdate, because it sets the controller and the first state. The two methods that return an
 * Answer play the steps after a battle, and the caller waits on them.
 */
#pragma once

#include "game/events/slugger/YakyuBanTopData.h"
#include "game/events/slugger/hud/YakyubanTopDajun.h"
#include "game/events/slugger/top/YakyubanMapController.h"
#include "game/events/slugger/top/YakyubanTopWorld.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class YakyuBanTopController;

/// The overview of the event, over a map that shows the club to play against.
class YakyuBanTopView : public UtilUIBase {
public:
    // The text of the next incentive and the points still missing for it.
    struct IncentiveView {
        FIELDS(IncentiveLabel, IncentivePoint)

        void Setup(const std::string& text, int points);

        Need<Label> IncentiveLabel, IncentivePoint;
    };

    void Show(const YakyuBan::TopData& data, YakyuBanTopController& controller);
    /// In each frame while it shows.
    void OnUpdate(int energy, const std::string& countdown);
    // Sets the countdown on each call, but the marks only when the energy has changed.
    void UpdateEnergy(int energy, const std::string& countdown);

    // Answered by ShowAllWorldCallback, so it waits for as long as the clip takes to call that.
    Answer<> ShowAllWorld();  // the lap is complete
    // Needs Show with the same data first, which leaves the strip on the cleared world.
    Answer<> ShowNewWorld(const YakyuBan::TopData& data);
    void World_MoveLeft() { m_TopWorld->MoveLeft(); }
    void World_MoveRight() { m_TopWorld->MoveRight(); }

    // The ends of its clips

    void ShowTopViewcomplete();
    void ShowAllWorldCallback();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TotalScore, m_Best3HighScore, m_Best3Score, m_TopWorld, m_OpinionBox, m_EnergyBox,
           m_lstEnergy, m_RecoverLabel, m_FlashUVRectX, m_ChallengeFlash, m_animation,
           m_MapController, m_StatusLabel, m_BattleButton, m_DynamiteRush, m_RushCount,
           m_RecoverButton, m_Incentive, m_lstDajun)
    METHODS_OF(YakyuBanTopView, UtilUIBase, ShowTopViewcomplete, ShowAllWorldCallback)

private:
    void SetEventStatus();
    void SetBattleButton(const YakyuBan::TopData& data);
    void ShowWorld(const YakyuBan::TopData& data);
    void SetupDajun(const YakyuBan::TopData& data);

    Need<Label> m_TotalScore, m_Best3HighScore, m_Best3Score;
    Need<YakyubanTopWorld> m_TopWorld;
    Need<Node> m_OpinionBox, m_EnergyBox;
    std::vector<Ref<SpriteView>> m_lstEnergy;  // from 0 on: the last of them blinks
    Need<Label> m_RecoverLabel;
    float m_FlashUVRectX = 1;  // where the shine stands; a clip moves it
    Need<PictureView> m_ChallengeFlash;
    Need<ClipPlayer> m_animation;
    Need<YakyubanMapController> m_MapController;
    Need<Label> m_StatusLabel;
    Need<SpriteView> m_BattleButton;
    Need<Node> m_DynamiteRush;
    // The digits that DynamiteRushDialog::ShowCount fills in.
    std::vector<Ref<SpriteView>> m_RushCount;
    Need<SpriteView> m_RecoverButton;
    IncentiveView m_Incentive;
    // One for each place in the batting order; those without a batter are hidden.
    std::vector<Ref<YakyubanTopDajun>> m_lstDajun;

    // Set by Show; the taps use it without a check.
    Ref<YakyuBanTopController> m_Controller;
    // From the last Show. The buttons and the clip after the opening depend on it.
    int m_nEventStatus = 0;
    int nCurrentEnergy = -1;  // as it shows
    // Replaced at each ShowAllWorld, so an answer already given isn't given again.
    Answer<> m_AllWorldShown;
};

}  // namespace game
