/*
 * Turns what it is told of a match into texts, lamps, card clips and totals. Setup resets the
 * board through Init, notes which side is the user's and fills both batting orders. SetBatter
 * gives the batter a free card; ShowRunnerResult then starts routines under the name "play", which
 * move the cards, wait and bring the runners' places up to date. Runs take a path of their own:
 * relays call HomeInAnimationEvent, which counts them and starts a clip, and
 * AddScoreAnimationEvent puts them on the total. EndPlay stops the routines and drops runs still
 * due.
 */
#include "game/playback/Pennant_ReplayUI_Base.h"

#include <algorithm>
#include <cstdlib>
#include <numeric>

#include "engine/core/Time.h"
#include "engine/data/Random.h"
#include "game/app/Baseball_System.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/playback/ReplayArt.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(Pennant_ReplayUI_Base)

using Baseball_System::Util;

namespace {

constexpr float SettleSeconds = 0.2f;  // after the last runner's last step
constexpr Colour Red{1, 0, 0, 1};

/// From its start, also while it plays.
void PlayClip(const Node& node, const std::string& clip) {
    if (const Ref<ClipPlayer> player = node.Get<ClipPlayer>()) player->Play(clip);
}

void StopClip(const Node& node) {
    if (const Ref<ClipPlayer> player = node.Get<ClipPlayer>()) player->Stop();
}

// The card must have a child, as the first one is taken unchecked.
const Node& PictureOf(const Node& card) {
    return *card.Children().front();
}

// Lights the first `count` lamps and puts out the rest; a count above their number lights them
// all.
void Light(const std::vector<Ref<Node>>& lamps, int count) {
    for (size_t i = 0; i < lamps.size(); ++i) lamps[i]->SetActive(static_cast<int>(i) < count);
}

std::string Side(bool left) {
    return left ? "L" : "R";
}

}  // namespace

Pennant_ReplayUI_Base::MemberName::MemberName(const Ref<Node>& row)
    : parent(row),
      name(row->Find("name")->Get<Label>()),
      position(row->Find("pos")->Get<Label>()),
      hit(row->Find("hit")->Get<Label>()) {}

void Pennant_ReplayUI_Base::MemberName::Show(const Lineup& player) {
    name->SetText(ReplayArt::FamilyName(player.profile.name));
    position->SetText(Util::GetPositionShortName(player.position));
    Count(0, "");
}

// Keeps the number beside the text, so that the next hit or strike-out can add to it: 2 with "H"
// reads "2H".
void Pennant_ReplayUI_Base::MemberName::Count(int count, const char* unit) {
    m_Hit = count;
    hit->SetText(count > 0 ? std::to_string(count) + unit : "");
}

Pennant_ReplayUI_Base::HighLightDetail::HighLightDetail(const Ref<Node>& line)
    : object(line),
      inning(line->Find("Inning")->Get<Label>()),
      result(line->Find("Text")->Get<Label>()),
      topBottom(line->Find("Left")->Get<SpriteView>()) {}

void Pennant_ReplayUI_Base::OnWake() {
    UtilUIBase::OnWake();
    Prepare();
}

void Pennant_ReplayUI_Base::Prepare() {
    // Both OnWake and Init come here, in either order. Filled runners mean that the work is done;
    // a second pass would append every row and card again.
    if (!m_arrRunner.empty()) return;
    for (int i = 1; i <= PitcherRow + 1; ++i) {
        m_lstMemberNameHome.emplace_back(m_MemberNameHomeParent->Find(std::to_string(i)));
        m_lstMemberNameAway.emplace_back(m_MemberNameAwayParent->Find(std::to_string(i)));
    }
    for (const auto& line : m_HighLight) m_lstHighLightDetail.emplace_back(line);
    for (const auto& card : m_Runner) m_arrRunner.push_back({card});
    // Read before SetBatter places a card, so it is the position from the scene, to which each new
    // batter's card is returned.
    if (!m_Runner.empty()) m_vHomePlate = m_Runner.front()->LocalPosition();
    for (const auto& relay : m_AddScoreEvents) {
        relay->SetEventcallback([this] { HomeInAnimationEvent(); });
    }
}

void Pennant_ReplayUI_Base::Init() {
    Prepare();
    // A play of the match before must stop first, or its routines would go on changing the board
    // that is reset below.
    EndPlay();
    m_HighLightViewCount = 0;
    for (const HighLightDetail& line : m_lstHighLightDetail) line.object->SetActive(false);
    for (const auto* row : {&m_TopScore, &m_BottomScore}) {
        for (const auto& cell : *row) cell->Owner().SetActive(false);
    }
    UpdateView(nullptr);
    SetVisibleThumbnail(*m_Pitcher, false);
    SetInvisibleRunner();
    m_Result->SetAlpha(0);
    m_PitherChange->SetAlpha(0);
    ShowSpeed("fastforward_bt", Colour::White);
    m_CurrentBatterHome->SetActive(true);
    m_CurrentBatterAway->SetActive(true);
    SetNextBatterPos(true, 0);
    SetNextBatterPos(false, 0);
    m_AddScore->Owner().Parent()->SetActive(false);
    m_vs->SetActive(false);
}

void Pennant_ReplayUI_Base::Setup(const ReplayData& data) {
    Init();
    const auto& battle = data.battleData;
    // SetAllScore relies on this to find the user's total.
    m_userSide = data.UserSide();
    SetHighLightInning(GetInningString(1, true));
    // Side 0 bats first, so the left is marked at the start only if the user has that side.
    SetAttackLeft(m_userSide == 0);
    // From here on index 0 is left and 1 is right, whichever side of the data each one is.
    const std::array sides{data.UserSide(), data.OpponentSide()};
    const auto order = [](int side) { return side == 0 ? "先攻" : "後攻"; };
    m_TopBotttomHome->SetText(order(sides[0]));
    m_TopBotttomAway->SetText(order(sides[1]));
    for (const bool left : {true, false}) {
        const int side = sides[left ? 0 : 1];
        for (int row = 0; row <= PitcherRow; ++row) {
            // Rows count from 0 and the batting order from 1: row 0 asks for player 1, row 8 for
            // player 9, and row 9 takes the pitcher.
            const Lineup* player =
                row == PitcherRow ? battle.Pitcher(side, 1) : battle.Player(side, row + 1);
            // A missing player still overwrites the row with an empty one, so nothing of the last
            // match remains in it when it is hidden.
            Member(left, row).Show(player ? *player : Lineup());
            Member(left, row).parent->SetActive(player);
        }
        const auto& user = battle.user[side];
        const std::string mark = Baseball_System::Util::GetTeamSpriteName("f_", user.team);
        (left ? m_MemberTopHome : m_MemberTopAway)->SetSprite(mark);
        (left ? m_TeamNameHome : m_TeamNameAway)->SetText(user.name);
        const auto& logo = m_Logo[left ? 0 : 1];
        UtilSystem::SetTeamMascotIcom(logo, user.team);
        logo->SizeToSprite();
        m_Score[left ? 0 : 1]->SetScore(0);
    }
    m_TeamNameTopScore->SetText(battle.user[0].name);
    m_TeamNameBottomScore->SetText(battle.user[1].name);
    ReplayArt::ShowBackground(m_BG, "mainbg");
}

// Score board

Pennant_ReplayUI_Base::MemberName& Pennant_ReplayUI_Base::Member(bool left, int row) {
    return (left ? m_lstMemberNameHome : m_lstMemberNameAway).at(row);
}

std::string Pennant_ReplayUI_Base::GetInningString(int inning, bool top) {
    return std::to_string(inning) + "回" + (top ? "表" : "裏");
}

void Pennant_ReplayUI_Base::SetAttackLeft(bool left) {
    m_bAttackLeft = left;
    m_UnderBer.at(0)->SetActive(left);
    m_UnderBer.at(1)->SetActive(!left);
}

void Pennant_ReplayUI_Base::SetNextBatterPos(bool left, int row) {
    // Member throws for a row that doesn't exist; here such a row just leaves the marker where it
    // is.
    if (row < 0 || row > PitcherRow) return;
    const auto& marker = left ? m_CurrentBatterHome : m_CurrentBatterAway;
    Vec3 position = marker->LocalPosition();
    position.y = Member(false, row).parent->LocalPosition().y;
    marker->SetLocalPosition(position);
}

void Pennant_ReplayUI_Base::ShowHighLight(int inning, bool top, bool left, const std::string& text,
                                          bool colour) {
    auto& lines = m_lstHighLightDetail;
    if (lines.empty()) return;
    // Counts the lines in use and stops at the number there are. With three lines, the fourth
    // highlight leaves it at 3.
    m_HighLightViewCount = std::min(m_HighLightViewCount + 1, lines.size());
    for (size_t i = m_HighLightViewCount - 1; i > 0; --i) {
        lines[i].topBottom->SetSprite(lines[i - 1].topBottom->Sprite());
        lines[i].inning->SetText(lines[i - 1].inning->Text());
        lines[i].result->SetText(lines[i - 1].result->Text());
        lines[i].object->SetActive(true);
    }
    // The colour is part of the text, so it moves down with the line when newer ones push it.
    const std::string prefix = colour ? "[ffff00]" : "";
    lines[0].topBottom->SetSprite(left ? "highlight_home_txtbg" : "highlight_away_txtbg");
    lines[0].inning->SetText(prefix + GetInningString(inning, top));
    lines[0].result->SetText(prefix + text);
    lines[0].object->SetActive(true);
}

void Pennant_ReplayUI_Base::SetBoradScore(int inning, bool top, int score) {
    const auto& row = top ? m_TopScore : m_BottomScore;
    // Innings count from 1. One without a cell is left out here, though SetAllScore still has it
    // in the total.
    if (inning < 1 || inning > static_cast<int>(row.size())) return;
    const auto& cell = row[inning - 1];
    cell->Owner().SetActive(true);
    cell->SetSprite(fmt::format("{:02}", score));
}

void Pennant_ReplayUI_Base::SetBoradBatsu() {
    if (m_BottomScore.empty()) return;
    m_BottomScore.back()->Owner().SetActive(true);
    m_BottomScore.back()->SetSprite("batsu");
}

void Pennant_ReplayUI_Base::SetAllScore(const Innings& first, const Innings& second) {
    for (const bool top : {true, false}) {
        const Innings& innings = top ? first : second;
        for (size_t i = 0; i < innings.size(); ++i) {
            SetBoradScore(static_cast<int>(i) + 1, top, innings[i]);
        }
    }
    // The sums are by side, the digits by left and right. If the user bats second, `m_userSide` is
    // 1 and the left shows sums[1]. The totals are replaced, not added to, so this may be
    // repeated.
    const int sums[] = {std::accumulate(first.begin(), first.end(), 0),
                        std::accumulate(second.begin(), second.end(), 0)};
    m_Score[0]->SetScore(sums[m_userSide]);
    m_Score[1]->SetScore(sums[1 - m_userSide]);
}

void Pennant_ReplayUI_Base::AddHitCount(bool left, int row) {
    // The pitcher's row is excluded, because its counter holds strike-outs.
    if (row < 0 || row >= PitcherRow) return;
    Member(left, row).Count(Member(left, row).m_Hit + 1, "H");
}

void Pennant_ReplayUI_Base::AddStrikeOutCount(bool left) {
    Member(left, PitcherRow).Count(Member(left, PitcherRow).m_Hit + 1, "K");
}

void Pennant_ReplayUI_Base::ResetStrikeOutCount(bool left) {
    Member(left, PitcherRow).Count(0, "");
}

void Pennant_ReplayUI_Base::SetPitcherMember(const Lineup& pitcher, bool left, bool changed) {
    if (changed) PlayClip(m_PitherChange->Owner(), "RegularTournament_ReplayPitcherChange");
    // Show also empties the mark, so a new pitcher starts without strike-outs.
    Member(left, PitcherRow).Show(pitcher);
}

// Lamps

void Pennant_ReplayUI_Base::UpdateView(const Detail* detail) {
    const int outs = detail ? detail->outCount : 0;
    // The third out ends the half: bases and outs go dark at once, and three outs are never shown.
    const bool isOver = !detail || outs >= 3;
    for (size_t i = 0; i < m_BaseRunner.size(); ++i) {
        // `runner` is searched by value, not by index: lamp 0 is lit if a 1 stands anywhere in it,
        // lamp 2 if a 3 does.
        const bool isTaken =
            !isOver && std::ranges::count(detail->runner, static_cast<int>(i) + 1) > 0;
        m_BaseRunner[i]->SetActive(isTaken);
    }
    Light(m_CountBall, 0);
    Light(m_CountStrike, 0);
    Light(m_CountOut, isOver ? 0 : outs);
}

void Pennant_ReplayUI_Base::ShowCurCount(const Detail& detail) {
    // A walk needs three balls before its last pitch and a strike-out two strikes. What the play
    // doesn't fix is drawn at random, so two calls for the same play may differ.
    const int balls = detail.IsSteal() ? 0 : detail.IsFourBall() ? 3 : Random::Range(0, 4);
    const int strikes = detail.IsSteal() ? 0 : detail.IsStrikOut() ? 2 : Random::Range(0, 3);
    Light(m_CountBall, balls);
    Light(m_CountStrike, strikes);
}

// Cards

void Pennant_ReplayUI_Base::SetVisibleThumbnail(const Node& card, bool visible) {
    PictureOf(card).Get<PictureView>()->SetAlpha(visible ? 1 : 0);
}

void Pennant_ReplayUI_Base::SetCard(Node& card, const Lineup& player, bool left) {
    const Node& picture = PictureOf(card);
    ReplayArt::ShowPicture(picture.Get<PictureView>(), player);
    picture.Find("Main")->SetActive(player.applyTeamRule);
    picture.Find("Sub")->SetActive(player.applySoloRule);
    PlayClip(card, "RegularTournament_ReplayCardIn" + Side(left));
}

void Pennant_ReplayUI_Base::SetPitcher(const Lineup& pitcher, bool left, int scale) {
    SetCard(*m_Pitcher, pitcher, left);
    SetGauge(left, false, pitcher, scale);
}

void Pennant_ReplayUI_Base::SetBatter(const Lineup& batter, bool left, int scale) {
    // Without a free card the batter gets none, but his gauge is still shown. After a steal he
    // keeps his card at place 0; calling this again for him would put a second one there.
    if (Runner* runner = GetUnuseRunner()) {
        runner->nPos = 0;
        // The card may have ended its last run at another base.
        runner->card->SetLocalPosition(m_vHomePlate);
        SetCard(*runner->card, batter, left);
    }
    SetGauge(left, true, batter, scale);
}

void Pennant_ReplayUI_Base::SetGauge(bool left, bool batter, const Lineup& player, int scale) {
    const gauge& shown = m_gauge[left ? 0 : 1];
    ReplayArt::ShowStrength(*shown.m_BG, *shown.m_Base, *shown.m_Add, player, scale);
    shown.m_Batter->SetActive(batter);
    shown.m_Pitcher->SetActive(!batter);
    shown.m_BG->Owner().SetActive(true);
    PlayClip(shown.m_BG->Owner(), "RegularTournament_ReplayGauge");
    m_vs->SetActive(true);
}

void Pennant_ReplayUI_Base::HideGauge() {
    for (const gauge& each : m_gauge) each.m_BG->Owner().SetActive(false);
    m_vs->SetActive(false);
}

Pennant_ReplayUI_Base::Runner* Pennant_ReplayUI_Base::GetRunner(int place) {
    // Place -1 finds a free card. The pointer leads into `m_arrRunner`, so it is good only while
    // that vector isn't refilled.
    const auto found = std::ranges::find(m_arrRunner, place, &Runner::nPos);
    return found == m_arrRunner.end() ? nullptr : &*found;
}

void Pennant_ReplayUI_Base::SetInvisibleRunner() {
    for (Runner& runner : m_arrRunner) {
        StopClip(*runner.card);
        SetVisibleThumbnail(*runner.card, false);
        runner.nPos = -1;
    }
}

void Pennant_ReplayUI_Base::ShowRunnerResult(const Detail& play, const Targets& targets,
                                             float delay, Action callback) {
    // All routines of a play share this name, by which EndPlay stops them together.
    StartRoutine(ShowResult(play.GetEventSpriteName(), delay), "play");
    m_nHomeIn = 0;
    m_nAddScore = play.addScore;
    float longest = 0;
    for (int place = 3; place >= 0; --place) {
        const int target = targets[place];
        const Runner* runner = GetRunner(place);
        if (runner) RunnerForword(runner->card, place, target, play.IsSteal());
        // The sign only tells an out, so the distance uses the absolute value. From first to home
        // is 4 - 1 = 3 steps, or 0.51 seconds at 0.17 each. An empty base with target 0 gives a
        // negative time, which max ignores.
        longest = std::max(longest, m_ForwordTime * static_cast<float>(std::abs(target) - place));
    }
    // The extra step lets the last clip play, as each starts only after its wait. For those 0.51
    // seconds the whole wait is 0.51 + 0.17 + 0.2 = 0.88.
    const float seconds = longest + m_ForwordTime + SettleSeconds;
    StartRoutine(FinishPlay(seconds, targets, play.IsSteal(), std::move(callback)), "play");
}

Routine Pennant_ReplayUI_Base::ShowResult(std::string sprite, float delay) {
    co_await Seconds(delay);
    m_Result->SetSprite(sprite);
    PlayClip(m_Result->Owner(), "RegularTournament_ReplayBatterResult");
}

void Pennant_ReplayUI_Base::RunnerForword(const Ref<Node>& card, int from, int to, bool steal) {
    // Moves whoever has a base ahead of him, except the batter during a steal. A man who holds his
    // base has its own number as target, so 2 from second starts nothing.
    if (std::abs(to) > from && !(from == 0 && steal)) {
        StartRoutine(Forward(card, from, to), "play");
    } else if (from == 0 && to == 0 && !steal) {
        StartRoutine(LeaveThePlate(card), "play");
    }
}

// Takes the card by value: the routine outlives the call, and a reference might not.
Routine Pennant_ReplayUI_Base::Forward(Ref<Node> card, int from, int to) {
    const int last = std::abs(to);
    // One clip for each base on the way. From 1 to -3 the card plays clip 2, then "3Out"; from 0
    // to 2 it plays 1 and 2.
    for (int place = from + 1; place <= last; ++place) {
        co_await Seconds(m_ForwordTime);
        const bool isOut = to < 0 && place == last;
        PlayClip(*card, fmt::format("RegularTournament_ReplayCard{}{}", place, isOut ? "Out" : ""));
    }
}

// For a batter who is done without running; he waits one step, like those who run.
Routine Pennant_ReplayUI_Base::LeaveThePlate(Ref<Node> card) {
    co_await Seconds(m_ForwordTime);
    PlayClip(*card, "RegularTournament_ReplayCardOut" + Side(m_bAttackLeft));
}

Routine Pennant_ReplayUI_Base::FinishPlay(float seconds, Targets targets, bool steal,
                                          Action callback) {
    int comingHome = 0;
    // Counted before the wait, while `nPos` still holds the places from which the play began. Only
    // those with a card count, since no other can report that he came home.
    for (int place = 0; place < 4; ++place) {
        if (targets[place] == Home && GetRunner(place)) ++comingHome;
    }
    co_await Seconds(seconds);
    while (m_nHomeIn < std::min(comingHome, m_nAddScore)) co_await NextFrame();
    // Some run was nobody's: the clip that adds them all waits for him in vain.
    if (comingHome < m_nAddScore) AddRuns(m_nAddScore, m_bAttackLeft);

    // From the last base down: so nobody takes a place that another still holds.
    for (int place = 3; place >= 0; --place) {
        Runner* runner = GetRunner(place);
        if (!runner) continue;
        const int target = targets[place];
        const bool stays = place == 0 && target == 0 && steal;
        // Only bases 1 to 3 keep a card. Whoever scores or is put out frees his for a later
        // batter, and so does a runner on base with target 0; on a steal the batter stays at 0.
        runner->nPos = target >= 1 && target < Home ? target : stays ? 0 : -1;
    }
    if (callback) callback();
}

void Pennant_ReplayUI_Base::EndPlay() {
    // This also ends FinishPlay, so the places in `nPos` stay as they were before the play;
    // SetInvisibleRunner clears them.
    StopRoutines("play");
    for (const Runner& runner : m_arrRunner) StopClip(*runner.card);
    StopClip(Owner());
    m_AddScore->Owner().Parent()->SetActive(false);
    // With no runs left, a home-in event that still arrives is ignored, and a late add-score event
    // adds nothing.
    m_nAddScore = m_nAddScoreAtEvent = 0;
}

void Pennant_ReplayUI_Base::HomeInAnimationEvent() {
    if (m_nAddScore == 0) return;
    AddScoreAnimationEvent();  // of the play before, whose clip stops here
    SoundCalls::RestartSE(m_bAttackLeft ? m_SE_HomeInLeft : m_SE_HomeInRight);
    // With three runs the sprite goes from score_1 to score_3. The first starts the opening clip,
    // the second only changes the sprite, the third starts the clip that adds them. A single run
    // goes straight to the last.
    ++m_nHomeIn;
    m_AddScore->SetSprite(fmt::format("score_{}", m_nHomeIn));
    StopClip(Owner());
    if (m_nHomeIn == m_nAddScore) {
        // Runs and side are set aside for the clip's event, as the next play or a change of sides
        // may come before it.
        m_nAddScoreAtEvent = m_nHomeIn;
        m_bAddScoreToLeft = m_bAttackLeft;
        PlayClip(Owner(), m_bAttackLeft ? "RegularTournament_ReplayAddScoreP"
                                        : "RegularTournament_ReplayAddScoreO");
    } else if (m_nHomeIn == 1) {
        PlayClip(Owner(), "RegularTournament_ReplayAddScoreIn");
    }
}

void Pennant_ReplayUI_Base::AddScoreAnimationEvent() {
    // The exchange empties the store as it reads it, so the runs are added once, whether the
    // clip's event or the next man home gets here first.
    AddRuns(std::exchange(m_nAddScoreAtEvent, 0), m_bAddScoreToLeft);
}

void Pennant_ReplayUI_Base::AddRuns(int runs, bool left) {
    const auto& total = m_Score[left ? 0 : 1];
    // Zero is the usual case of an event with nothing due, and leaves the digits untouched.
    if (runs > 0) total->SetScore(total->GetScore() + runs);
}

// Controls

void Pennant_ReplayUI_Base::ShowSpeed(const char* sprite, Colour colour) {
    ChangeButtonSprite(sprite);
    // The text reads the scale in force, so a new one must be set before this is called.
    m_Speed->SetText(fmt::format("x{:.1f}", Time::Scale()));
    m_Speed->SetColour(colour);
}

void Pennant_ReplayUI_Base::ResetSpeed() {
    Time::SetScale(1);
    ShowSpeed("fastforward_bt", Colour::White);
}

void Pennant_ReplayUI_Base::OnClickMisc(const Ref<Node>&) {
    // With the default factor of 4 the clicks go from 1 to 4 to 8 and back to 1. A scale that is
    // none of these also returns to normal.
    if (Time::Scale() == 1) {
        Time::SetScale(m_fForwordTimeScale);
        ShowSpeed("fastforward_bt", Colour::Yellow);
    } else if (Time::Scale() == m_fForwordTimeScale) {
        Time::SetScale(2 * m_fForwordTimeScale);
        ShowSpeed("Play_bt", Red);
    } else {
        ResetSpeed();
    }
}

void Pennant_ReplayUI_Base::OnClickBack(const Ref<Node>&) {
    // The scale belongs to Time and not to this board, so it would stay fast after leaving.
    ResetSpeed();
    GuiSoundHelper::PlayNoSound();
    // Calls a copy, so the function survives even if it sets another callback.
    if (const Action callback = m_BackButtonCallback) callback();
}

}  // namespace game
