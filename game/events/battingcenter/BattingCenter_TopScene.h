#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/app/SceneBase.h"
#include "game/data/UrlListEnum.h"
#include "game/events/battingcenter/BattingCenterEntranceUI.h"
#include "game/events/battingcenter/BattingCenterRankingData.h"
#include "game/events/battingcenter/BattingCenterSelectUI.h"
#include "game/events/battingcenter/BattingCenterTopRanking.h"
#include "game/events/battingcenter/BattingCenter_RATopUI.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "toolkit/Atlas.h"

namespace game {

/// The batting center: its entrance, the choice of a machine, the training of a card. One of them
/// shows at a time, with a white fade between two.
class BattingCenter_TopScene : public SceneBase {
public:
    INNER_ENUM(BATTING_CENTER_SITUATION, ENTRANCE = 0, SELECT, RA, MAX)
    using Action = std::function<void()>;
    using Data = BattingCenter::BattingCenterSelectData;

    void OnBegin() override;
    void OnFrame() override;
    void onEnterScene() override;
    void onLeaveScene() override;
    /// Not while he reads rankings or chooses what to train, nor before he has heard of the card
    /// that he got.
    bool GrowsOld() const override;

    // For the screens

    void ChangeSituation(BATTING_CENTER_SITUATION situation);
    static void FadeOut(Action onComplete);  // the screen goes white
    static void FadeIn(Action onComplete);   // and comes back
    void GotoBattingCenterBattingScene(int machineIndex, int difficulty);
    /// Goes on with the play that was interrupted, if there is one: another would take its place.
    bool ResumePlay();
    void ChangeScene(UrlListEnum page);
    void ShowEnergyRecoveryPopup() { StartRoutine(RecoverEnergy()); }
    void ShowTreasureLineupDialog(const std::vector<BattingCenter::TreasureItem>& treasure);
    void ShowCommonPopup(const std::string& title, const std::string& text);
    void ShowReleasePopup() { m_BattingMachineReleaseUI->ShowHide(nullptr); }
    void ReleaseMachine(int machineLevel) { StartRoutine(Release(machineLevel)); }
    /// The card or a help skill has grown.
    void RefreshDataFromRA(const JSONElement& reply);
    void OnClickRanking() { StartRoutine(OpenRanking()); }
    void BackFromRanking();
    static void OnRecieveError();  // to the news

    FIELDS(m_BattingCenterEntranceUI, m_BattingCenterSelectUI, m_RAUI, m_BattingMachineReleaseUI,
           m_BattingCenterAtlas, m_matchupRAAtlas, m_battingCenterRankingUI)

private:
    Routine ReadTop();
    int64_t NextChange() const;  // of the doors or the event
    Routine GameStartFadeCallback();
    Routine TellAndResume();
    Routine Change(BATTING_CENTER_SITUATION to);
    void ShowEntrance();
    Routine ShowSelect();
    Routine ShowRA();
    bool HasNewRA() const;  // of which the player is to hear on this visit
    void AnnounceRA();
    void EndLimitMission();
    void RedrawAll();

    Routine RecoverEnergy();
    Routine Release(int machineLevel);
    /// Of a request after which the player stays: what it changes, or the refusal in red.
    bool ReadPurchase(const JSONElement& reply);
    Routine OpenRanking();

    Need<BattingCenterEntranceUI> m_BattingCenterEntranceUI;
    Need<BattingCenterSelectUI> m_BattingCenterSelectUI;
    Need<BattingCenter_RATopUI> m_RAUI;
    Need<CommonInfoUI> m_BattingMachineReleaseUI;
    Ref<Atlas> m_BattingCenterAtlas;
    Ref<Atlas> m_matchupRAAtlas;  // of the trained card
    Need<BattingCenterTopRanking> m_battingCenterRankingUI;

    BATTING_CENTER_SITUATION m_CurrentSituation = BATTING_CENTER_SITUATION::MAX;
    std::shared_ptr<Data> m_bcSelectData;
    bool m_bRAFirstShow = true;
    bool m_isRAAnnounced = false;  // a later reply may tell of it again
    bool m_bChangeState = false;
    bool m_isResuming = false;
    BattingCenter::BattingCenterRankingData m_RankingData;

    /// Which machines could be played when the player went into the cage.
    static inline std::optional<std::vector<bool>> s_PreMachineReleasedList;
};

}  // namespace game
