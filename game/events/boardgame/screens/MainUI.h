#pragma once

#include <vector>

#include "game/events/boardgame/screens/FanUI.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::SugorokuGame {

class MainScene;

/// What the player has, over the board: fans, rank, tickets, medals; the way to the roulette and to
/// the event's pages. Without medals it offers to get some back.
class MainUI : public UtilUIBase {
public:
    static constexpr int MedalSlots = 4;  // so many come back by themselves

    void Init(MainScene& scene);
    void Show();
    void Hide() { Owner().SetActive(false); }
    /// Its buttons wait for the board.
    void OnFrame() override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickStartButton();
    void ShowRecoverDialog();

    /// Shows the records as they are. With `isFanCount` also the fans, without those that are still
    /// to be counted up.
    void Setup(bool isFanCount);
    /// A record's gain, once: it is 0 afterwards.
    void CountUp(int& addPoint);
    void PlayFanUpAnimation(int gained);
    void UpdateTicketCount(int from, int to);
    void QuickUpdateTiketCount();
    void UpdateAreaCount(int stageId, int lap);
    void ShowIcon(int stageId);  // of a bonus stage
    void HideIcon();

    FIELDS(m_FanUI, m_FanCount, m_FanCountRank, m_AreaCount, m_OmikujiCount, m_MedalCount,
           m_MedalPopup, m_MedalPopupText, m_MedalCountText, m_StartButtonMask, m_StartButton,
           m_MedalRecovering, m_Aroha, m_Moon, m_EventCloseNotification)

private:
    void ShowMedals();
    Routine RecoverMedals();
    Routine CountFans();
    Routine Recover();
    Routine ShowRanking();
    Routine ShowRoulette();
    void ShowFans(int count);

    Need<FanUI> m_FanUI;
    Need<Label> m_FanCount, m_FanCountRank, m_AreaCount, m_OmikujiCount;
    std::vector<Ref<SpriteView>> m_MedalCount;
    Need<Node> m_MedalPopup;  // medals beyond the slots
    Need<Label> m_MedalPopupText, m_MedalCountText;
    Need<Node> m_StartButtonMask;  // its highlight
    Need<SpriteView> m_StartButton;
    Need<Node> m_MedalRecovering;  // a ring and the minutes, on the next empty slot
    Need<PictureView> m_Aroha, m_Moon;
    Need<Node> m_EventCloseNotification;

    Ref<SugorokuGame::MainScene> m_MainScene;
    Colour m_startColour;
    int m_shownFans = 0, m_fans = 0;  // what the label says, and where it counts up to
    int m_fanStep = 1;                // each thirtieth of a second
};

}  // namespace game::SugorokuGame
