#pragma once

#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/livescore/PublicViewingCount.h"
#include "game/livescore/PublicViewingData.h"
#include "game/livescore/PublicViewingRunners.h"
#include "toolkit/PictureView.h"

namespace game {

/// A game in the list of the day. It remembers what it showed last, and lets what has changed since
/// happen before the player's eyes, if that was less than a minute ago.
class PublicViewingTopScoreUI : public Component {
public:
    using Game = PublicViewing::TopGameData;

    /// A team's half of the row.
    struct TeamUI {
        FIELDS(m_Logo, m_Score, m_OffenceBar, m_PlayerName, m_PlayerRecord)

        Need<PictureView> m_Logo;
        Need<Label> m_Score;
        Need<Node> m_OffenceBar;  // they bat
        Need<Label> m_PlayerName, m_PlayerRecord;
        int m_TeamID = 0;  // whose logo is there
    };
    struct PitchingInfo {
        FIELDS(m_Num, m_Text, m_BG)

        Need<Label> m_Num, m_Text;
        Need<SpriteView> m_BG;
    };
    struct PlayerData {
        FIELDS(m_ParentObj, m_Mark, m_PlayerName, m_Record)

        Need<Node> m_ParentObj;
        Need<SpriteView> m_Mark;  // won, lost, saved
        Need<Label> m_PlayerName, m_Record;
    };
    struct TeamPlayerData {
        FIELDS(m_TeamName, m_Player)

        Need<Label> m_TeamName;
        std::vector<PlayerData> m_Player;
    };

    void OnDisable() override;

    void Init();                     // forgets what it showed
    void SetData(const Game* game);  // null: hidden
    bool IsShowDetail() const { return m_isShown && m_cacheData.info.IsShowDetail(); }
    int64_t GetGameID() const { return m_cacheData.gameId; }

    FIELDS(m_BG, m_Bar, m_Left, m_Right, m_PitchingInfo, m_ResultInfoParent, m_ResultInfo,
           m_Stadium, m_Inning, m_PlayingParent, m_Count, m_Runners, m_Info, m_GameInfo,
           m_GameInfoInitPos, m_GameInfoSuspendPos, m_PlayersDataParent, m_PlayersDataHome,
           m_PlayersDataVisit)

private:
    void SetState(PublicViewing::GameStateType state);
    void SetGameSchedule(const Game& game);
    void SetGameResult(const Game& game);
    void SetGameCanceled(const Game& game);
    void SetGamePlaying(const Game& game);

    void ShowLogos(const Game& game);
    void SetScore(TeamUI& team, const PublicViewing::TopTeamData& data) const;
    void SetInning(int inning, bool bTop);
    static void ShowPlayer(TeamUI& team, const PublicViewing::TopTeamData& data);
    static void ShowPlayers(TeamPlayerData& list, const PublicViewing::TopTeamData& team);

    void UpdatePitches(const Game& game, bool bAnimation);
    void ClearPitchinInfo();
    void AddPitchingInfo(const std::string& text);
    Routine SetPitchingInfo(std::vector<std::string> texts);
    Routine ShowGameMessages(std::vector<std::string> texts);
    void SetResultInfo(const std::string& text);
    void UpdateRunners(const Game& game, bool bAnimation);

    Need<SpriteView> m_BG, m_Bar;
    TeamUI m_Left, m_Right;                    // home, visitors
    std::vector<PitchingInfo> m_PitchingInfo;  // the newest first
    Need<ClipPlayer> m_ResultInfoParent;
    Need<Label> m_ResultInfo;  // news of the game
    Need<Label> m_Stadium, m_Inning;
    Need<Node> m_PlayingParent;  // what only a game in play has
    Need<PublicViewingCount> m_Count;
    Need<PublicViewingRunners> m_Runners;
    Need<Label> m_Info, m_GameInfo;  // when it starts; its state
    Vec3 m_GameInfoInitPos{0}, m_GameInfoSuspendPos{0};
    Need<Node> m_PlayersDataParent;
    TeamPlayerData m_PlayersDataHome, m_PlayersDataVisit;

    bool m_isShown = false;
    Game m_cacheData;  // as last shown; gameId 0: nothing
    size_t m_MessageShowCount = 0;
    double m_prevTime = -1;  // when a game in play was last shown; below 0: never
    int m_pitchCount = 0;
};

}  // namespace game
