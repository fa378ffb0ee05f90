#pragma once

#include <string>

#include "game/cups/replay/RegularTournament_ReplaySet.h"
#include "game/cups/replay/RegularTournament_ReplayUI.h"
#include "game/playback/WholeReplay.h"

namespace game {

/// Plays a match of the cup back, over whatever scene wants it: its own scene file is added for the
/// first one and stays.
///
///     StartRoutine(RegularTournament_ReplayRoot::Open({.battleId = 901, .battle = battle}));
class RegularTournament_ReplayRoot : public WholeReplay {
public:
    struct Match {
        int battleId = 0;  // of its result
        SOCTop_Data::Battle battle;
        std::string referrer;     // "winners" among past winners
        bool showWin = false;     // with how many the teams have won in a row
        std::string title, date;  // of the header; without them it is that of the cup
    };

    /// Covers the screen until the match has come, and ends with the replay. A battle without that
    /// match isn't shown.
    static Routine Open(Match match);
    /// One is on the screen.
    static bool IsShown() { return s_ReplayRoot && s_ReplayRoot->Running(); }

    void OnWake() override;
    void StartLoadAndShow(const Match& match, Action finishReplayCallback);

    FIELDS_OF(WholeReplay, m_ReplayUI, m_SetUI, m_HeaderTitle, m_HeaderDate)

protected:
    Pennant_ReplayUI_Base& Board() const override { return *m_ReplayUI; }
    void Hide() override;
    const char* Music() const override { return "soc_battle1"; }

private:
    Routine Load(Match match);
    void SetHeader(const Match& match);

    static inline Ref<RegularTournament_ReplayRoot> s_ReplayRoot;

    Need<RegularTournament_ReplayUI> m_ReplayUI;
    Need<RegularTournament_ReplaySet> m_SetUI;
    Need<Label> m_HeaderTitle, m_HeaderDate;
};

class DBRequest_SOC_Replay : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/specialordercup/getbattle";

    void run(int nBattleStatusId, int nHomeUserId, const std::string& referrer,
             ReplyCallback onResponse, ErrorCallback onError) {
        Args args{{"battleStatusId", nBattleStatusId}, {"homeUserId", nHomeUserId}};
        if (!referrer.empty()) args["referer"] = referrer;
        DBRequest::run(DBRequestId::SOC_REPALY, REQUEST_URL, args, onResponse, onError);
    }
};

}  // namespace game
