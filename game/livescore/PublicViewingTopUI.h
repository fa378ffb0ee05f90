#pragma once

#include <vector>

#include "game/livescore/LiveScorePanel.h"
#include "game/livescore/PublicViewingTopScoreUI.h"
#include "game/ui/widgets/Marquee.h"

namespace game {

/// The games of the day, kept up to date. From here on to a game, the standings, the settings.
class PublicViewingTopUI : public LiveScorePanel {
public:
    static constexpr int64_t DirtyTime = 0xCCCCCCCC;  // nothing is shown yet

    void OnFrame() override;
    void OnDisable() override;

    ServerAnswer Fetch(int64_t gameId) override;
    void ShowFetched(int64_t gameId) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    /// By row: the leagues one after the other, the one of the first home team on top. Null leaves
    /// a row free.
    static std::vector<const PublicViewing::TopGameData*> GetAlignedGames(
        const PublicViewing::TopData& data);

    FIELDS_OF(LiveScorePanel, m_ScoreUI, m_Day, m_NoGame, m_Marquee)

private:
    void SetData(const PublicViewing::TopData& data);
    Routine UpdateTopData();
    void ShowNoticeSetting();

    std::vector<Ref<PublicViewingTopScoreUI>> m_ScoreUI;
    Need<Label> m_Day, m_NoGame;
    Need<Marquee> m_Marquee;  // in place of the day while the server has trouble
    int64_t m_UpdateTime = DirtyTime;
    float m_DBRequestTime = 0;  // seconds until the next request; 0: none is due
};

}  // namespace game
