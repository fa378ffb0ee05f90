#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/batting/modes/BattingNormalIncentive.h"

namespace game {

/// What follows a play of the quest: what the reply has brought, one notice after the other, the
/// question whether he tries again, and the way back. A second base of the scene's root.
class AfterQuestPlay {
public:
    virtual ~AfterQuestPlay() = default;

    virtual void BackToSelectScene();
    /// After an error; also while the scene still prepares itself.
    static void ForceBackToSelectScene();

    // For scenes with an order of their own

    static void ShowIncentives(const char* title, const BattingData2016::Incentives& rewards,
                               std::function<void(int)> closed);
    /// Hears the item that he spends, or 0 when he goes.
    static void ShowRetryDialog(const CommonData::Item& items, const CommonData::Item& cost,
                                std::function<void(int itemId)> callback);

protected:
    // Of the scene

    virtual Component& Scene() = 0;
    virtual BattingData2016::BaseData& Record() = 0;
    virtual void CheckResponse() = 0;  // when a notice was closed: shows the next, or goes on
    virtual void ShowUser() {}         // his record has changed

    // Notices

    /// False when the last play brought nothing.
    bool ShowGains(const Ref<BattingNormalIncentive>& popup,
                   const BattingData2016::PlayNotices& play, std::function<void()> callback);
    /// The next of the rewards, the new level and the key. False when none is left.
    bool ShowNextReward(BattingData2016::PlayNotices& play);
    bool ShowRaid();

    // The retry

    bool IsRetry(const CommonData::Item& cost);  // he can pay for it
    void ShowRetryDialog(const CommonData::Item& cost, std::function<void(int itemId)> callback) {
        ShowRetryDialog(Record().items, cost, Bind(&Scene(), std::move(callback)));
    }

    /// A callback that does this, and then goes on.
    std::function<void()> Then(std::function<void()> release);
    std::function<void(int)> ThenAny(std::function<void()> release);

    static void OnRecieveError(int, const std::string&) { ForceBackToSelectScene(); }

private:
    void ShowLevelUp(BattingData2016::PlayNotices& play);
};

}  // namespace game
