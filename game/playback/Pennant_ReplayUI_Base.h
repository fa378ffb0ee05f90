#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/playback/RegularTournament_ReplayAddScoreEvent.h"
#include "game/playback/ReplayData.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The board on which a match is played back: line score, batting orders, lamps, the cards of
/// pitcher, batter and runners, highlights. It knows no match: a ReplayDriver tells it what
/// happens.
///
/// The user's team is always on the left, in the fields named Home.
class Pennant_ReplayUI_Base : public UtilUIBase {
public:
    using Detail = Baseball::Pennant::Detail;
    using Lineup = Baseball::Pennant::Lineup;
    using ReplayData = Baseball::Pennant::ReplayData;
    using Innings = Baseball::Pennant::BattleData::Innings;

    static constexpr int PitcherRow = 9;  // below the batting order, 0 to 8
    static constexpr int Home = 4;        // as a place that a runner reaches

    /// Where each man of a play ends: the batter, then who stood on first, second and third. 1 to 4
    /// is the base that he reaches, -1 to -4 the one before which he is put out; 0: he doesn't run.
    using Targets = std::array<int, 4>;

    /// A row of the batting order.
    struct MemberName {
        explicit MemberName(const Ref<Node>& row);
        void Show(const Lineup& player);
        void Count(int count, const char* unit);  // 0 empties the mark

        Ref<Node> parent;
        Ref<Label> name, position, hit;
        int m_Hit = 0;  // hits, or strike-outs of a pitcher
    };
    struct HighLightDetail {
        explicit HighLightDetail(const Ref<Node>& line);

        Ref<Node> object;
        Ref<Label> inning, result;
        Ref<SpriteView> topBottom;
    };
    struct gauge {
        FIELDS(m_BG, m_Base, m_Add, m_Batter, m_Pitcher)

        Need<SpriteView> m_BG, m_Base, m_Add;
        Need<Node> m_Batter, m_Pitcher;  // tell whose strength it is
    };
    struct Runner {
        Ref<Node> card;
        int nPos = -1;  // 0 the batter, 1 to 3 his base, -1 nobody's
    };

    void OnWake() override;

    void Init();
    void Setup(const ReplayData& data);

    // Score board

    static std::string GetInningString(int inning, bool top);
    void SetHighLightInning(const std::string& text) { m_InningLabel->SetText(text); }
    void SetAttackLeft(bool left);
    void SetNextBatterPos(bool left, int row);
    /// Above the older ones, of which the last falls off.
    void ShowHighLight(int inning, bool top, bool left, const std::string& text, bool colour);
    void SetBoradScore(int inning, bool top, int score);
    void SetBoradBatsu();  // the last half wasn't needed
    /// Also the totals.
    void SetAllScore(const Innings& first, const Innings& second);
    void AddHitCount(bool left, int row);
    void AddStrikeOutCount(bool left);
    void ResetStrikeOutCount(bool left);
    void SetPitcherMember(const Lineup& pitcher, bool left, bool changed);

    // Lamps

    void UpdateView(const Detail* detail);    // after the play; none: all off
    void ShowCurCount(const Detail& detail);  // a count that fits: the match has none
    void ResetCountAndRunner() { UpdateView(nullptr); }

    // Cards

    void SetPitcher(const Lineup& pitcher, bool left, int scale);
    void SetBatter(const Lineup& batter, bool left, int scale);
    void SetGauge(bool left, bool batter, const Lineup& player, int scale);
    void HideGauge();
    /// Moves the cards, counts who comes home, then calls back. The play's name comes `delay`
    /// seconds later.
    void ShowRunnerResult(const Detail& play, const Targets& targets, float delay, Action callback);
    /// Ends a play that still runs, without its callback and runs.
    void EndPlay();
    void SetInvisibleRunner();  // between two halves
    Runner* GetRunner(int place);
    Runner* GetUnuseRunner() { return GetRunner(-1); }
    void SetVisibleThumbnail(const Node& card, bool visible);
    void HomeInAnimationEvent();
    void AddScoreAnimationEvent();

    // Controls

    /// To normal speed, on the button, too.
    void ResetSpeed();
    void SetBackButtonCallback(Action callback) { m_BackButtonCallback = std::move(callback); }
    void ChangeButtonSprite(const std::string& sprite) { m_Button->SetSprite(sprite); }
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;  // the next speed
    virtual void GameSet() {}                         // the match is over

    FIELDS(m_MemberTopHome, m_MemberTopAway, m_TopBotttomHome, m_TopBotttomAway,
           m_MemberNameHomeParent, m_MemberNameAwayParent, m_CurrentBatterHome, m_CurrentBatterAway,
           m_HighLight, m_InningLabel, m_TeamNameHome, m_TeamNameAway, m_TeamNameTopScore,
           m_TeamNameBottomScore, m_BaseRunner, m_CountBall, m_CountStrike, m_CountOut, m_TopScore,
           m_BottomScore, m_UnderBer, m_Score, m_Logo, m_Speed, m_Button, m_BG, m_vs, m_Pitcher,
           m_Runner, m_Result, m_PitherChange, m_AddScore, m_AddScoreEvents, m_gauge, m_ForwordTime,
           m_fForwordTimeScale, m_SE_HomeInLeft, m_SE_HomeInRight)
    METHODS(Pennant_ReplayUI_Base, HomeInAnimationEvent, AddScoreAnimationEvent)

private:
    void Prepare();
    void ShowSpeed(const char* sprite, Colour colour);
    MemberName& Member(bool left, int row);
    void SetCard(Node& card, const Lineup& player, bool left);
    void AddRuns(int runs, bool left);
    void RunnerForword(const Ref<Node>& card, int from, int to, bool steal);
    Routine Forward(Ref<Node> card, int from, int to);
    Routine LeaveThePlate(Ref<Node> card);
    Routine ShowResult(std::string sprite, float delay);
    Routine FinishPlay(float seconds, Targets targets, bool steal, Action callback);

    Need<SpriteView> m_MemberTopHome, m_MemberTopAway;          // flags
    Need<Label> m_TopBotttomHome, m_TopBotttomAway;             // who bats first
    Need<Node> m_MemberNameHomeParent, m_MemberNameAwayParent;  // rows "1" to "10"
    Need<Node> m_CurrentBatterHome, m_CurrentBatterAway;
    std::vector<Ref<Node>> m_HighLight;  // lines, the newest first
    Need<Label> m_InningLabel;
    Need<Label> m_TeamNameHome, m_TeamNameAway, m_TeamNameTopScore, m_TeamNameBottomScore;
    std::vector<Ref<Node>> m_BaseRunner, m_CountBall, m_CountStrike, m_CountOut;  // lamps
    std::vector<Ref<SpriteView>> m_TopScore, m_BottomScore;
    std::vector<Ref<Node>> m_UnderBer;  // below the team that bats: left, right
    std::array<Need<SOC_ScoreDigits>, 2> m_Score;
    std::array<Need<SpriteView>, 2> m_Logo;
    Need<Label> m_Speed;
    Need<SpriteView> m_Button;
    Need<PictureView> m_BG;
    Need<Node> m_vs;
    Need<Node> m_Pitcher;             // its first child is the picture, with its marks
    std::vector<Ref<Node>> m_Runner;  // like that
    Need<SpriteView> m_Result;
    Need<Widget> m_PitherChange;
    Need<SpriteView> m_AddScore;
    std::vector<Ref<RegularTournament_ReplayAddScoreEvent>> m_AddScoreEvents;
    std::array<gauge, 2> m_gauge;

    float m_ForwordTime = 0.17f;  // seconds from base to base
    float m_fForwordTimeScale = 4;
    std::string m_SE_HomeInLeft = "AddScore1", m_SE_HomeInRight = "10";

    std::vector<MemberName> m_lstMemberNameHome, m_lstMemberNameAway;
    std::vector<HighLightDetail> m_lstHighLightDetail;
    size_t m_HighLightViewCount = 0;
    bool m_bAttackLeft = true;
    int m_userSide = 0;
    Action m_BackButtonCallback;

    std::vector<Runner> m_arrRunner;
    Vec3 m_vHomePlate{0};        // where a batter's card stands
    int m_nAddScore = 0;         // runs of the play
    int m_nHomeIn = 0;           // of them, who has come home
    int m_nAddScoreAtEvent = 0;  // runs that the add-score clip will add
    bool m_bAddScoreToLeft = false;
};

}  // namespace game
