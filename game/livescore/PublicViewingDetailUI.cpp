/*
 * Shows one live game and keeps it up to date. Fetch must be answered before ShowFetched, which
 * clears the panel and calls Setup; Setup draws the data and starts a countdown, OnFrame runs it
 * down, and Poll asks again and returns to Setup. What moves or pulses is found by comparing the
 * new data with m_cacheDataInfo, the state shown last, so that is replaced only near the end of
 * Setup. Routines that wait compare their game with m_gameId, because the panel may have been
 * closed or given another game meanwhile.
 */
#include "game/livescore/PublicViewingDetailUI.h"

#include <algorithm>

#include "game/data/JSONMerge.h"
#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/livescore/DBRequestPublicViewing.h"
#include "game/livescore/PublicViewingDataManager.h"
#include "game/livescore/PublicViewingPicture.h"
#include "game/livescore/PublicViewingUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PublicViewingDetailUI)

using PublicViewing::DataManager;
using PublicViewing::Util;

namespace {

/// 3 in "num (3)".
std::optional<int> NumberIn(std::string_view name, std::string_view start) {
    // The start has to include the opening bracket, since only the closing one is cut off besides
    // it.
    if (!name.starts_with(start) || !name.ends_with(')')) return std::nullopt;
    name.remove_prefix(start.size());
    name.remove_suffix(1);
    return NumberText::ReadInteger<int>(name);
}

}  // namespace

// Opening and closing

ServerAnswer PublicViewingDetailUI::Fetch(int64_t gameId) {
    // A game seen earlier is still remembered, and the server may report no change in it. The
    // refresh marks its teams, state and play as changed, so that the emptied panel is filled
    // again.
    return DataManager::DBRequestUpdateGame(gameId, true);
}

// Needs the data that Fetch has stored, for Setup uses them without a check. The id is set before
// Setup, which looks the game up by it.
void PublicViewingDetailUI::ShowFetched(int64_t gameId) {
    Open();
    Init();
    m_gameId = gameId;
    Setup(false, true);
}

void PublicViewingDetailUI::Init() {
    m_CurrentScore->Clear();
    m_Ball->Hide();
    m_BottomScrollView->ResetPosition();
    // Stops the countdown until Setup sets it anew.
    m_DBRequestTime = 0;
    // Negative means that nothing has been shown yet, so the first Setup can't animate.
    m_prevTime = -1;
    // Otherwise the new game would be compared with the last state of another one.
    m_cacheDataInfo.reset();
    m_PitchingHistory->Clear();
    m_PitchingCourse->Clear();
    m_BatterModel->Init();
    m_AtBatResult->SetText("");
    m_CommentUI->Clear();
    m_prevAtBatData = {};
    m_pitchSeq = 0;
    // The panel starts by following the half inning being played, until the user picks an older
    // one.
    m_bCurViewInningHistory = true;
    m_inningShown = {};
    m_InningHistoryScroll->SetPosition(0, 1);
    EnabledChatButton(true);
}

void PublicViewingDetailUI::OnDisable() {
    LiveScorePanel::OnDisable();
    // No longer matches the id that a waiting Poll or PostComment has kept, so a late reply isn't
    // shown.
    m_gameId = 0;
}

void PublicViewingDetailUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Hide();
    GUIOverlayManager::I()->ShowPublicViewingTop();
}

void PublicViewingDetailUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

// The game

void PublicViewingDetailUI::Setup(bool bAnimation, bool bRefreshInning) {
    constexpr double whileItIsFresh = 60;  // seconds
    const Game& game = *DataManager::GetGameData(m_gameId);
    const double now = Time::RealNow();
    const auto& before = m_cacheDataInfo;
    // Movement is shown only from one state to the next within the same half inning, and only if
    // the last Setup was less than 60 seconds ago. A poll after 10 seconds in the top of the 3rd
    // may animate; the change to the bottom of the 3rd, or a return after two minutes, just shows
    // the new state.
    const bool isFollowing = bAnimation && before && m_prevTime >= 0 &&
                             now - m_prevTime < whileItIsFresh && game.updateInfo &&
                             before->info.inning == game.info.inning &&
                             before->info.top == game.info.top;
    m_prevTime = now;
    m_DateStadium->SetText(game.info.GetStartTime(true) + " " + game.info.stadium);
    if (game.updateDetail) ShowTeams(game);
    ShowPlayers(game);
    if (game.updateInfo) ShowState(game, isFollowing);
    ShowPitches(game);
    // Comes after the teams, players and pitches have been filled, because their heights decide
    // where the blocks below go.
    LayOut(game, game.updateInning || bRefreshInning);
    if (game.updateInfo) {
        m_TopTeamPlayerInfo->SetBatterHighlight(game.info.batter);
        m_BottomTeamPlayerInfo->SetBatterHighlight(game.info.batter);
    }
    if (game.updateChat) m_CommentUI->AddComments(game.chat, game.interval);
    if (game.updatePlay) ShowAtBat(game, isFollowing);
    // Only now, since ShowRunners and ShowPitches above still need the old state. The runs are
    // kept beside the info because it doesn't contain them.
    if (game.updateInfo || !m_cacheDataInfo) {
        m_cacheDataInfo = {game.info, game.detail.home().runs, game.detail.visit().runs};
    }
    // An interval of 0 ends the polling, as OnFrame ignores a countdown that isn't above 0.
    m_DBRequestTime = static_cast<float>(game.interval);
    // A reply without this interval leaves the former waiting time in force.
    if (game.intervalChat != 0) m_fIntervalChat = static_cast<float>(game.intervalChat);
}

void PublicViewingDetailUI::ShowTeams(const Game& game) {
    // The home team has the left side of the chat and of the current score, the visitors the
    // right. The lists of players go by batting order instead, with the visitors on top.
    const int home = game.detail.home().teamId, visit = game.detail.visit().teamId;
    m_ScoreBoardUI->Setup(game.detail.visit(), game.detail.home(), game.info);
    PublicViewingPicture::ShowMark(m_ButtonTeamLeft, home);
    PublicViewingPicture::ShowMark(m_ButtonTeamRight, visit);
    m_CommentUI->SetLeftTeamId(home);
    m_CurrentScore->SetTeams(home, visit);
    m_TopTeamPlayerInfo->Setup(game.detail.visit());
    m_BottomTeamPlayerInfo->Setup(game.detail.home());
}

void PublicViewingDetailUI::ShowPlayers(const Game& game) {
    const bool hasBegun = game.info.inning >= 1;
    m_CurrentLeftPlayer->Owner().SetActive(hasBegun);
    m_CurrentRightPlayer->Owner().SetActive(hasBegun);
    m_PitchingParent->SetActive(hasBegun);
    // Without a new play the players shown before stay as they are.
    if (!hasBegun || !game.updatePlay) return;
    // The visitors bat in the top half, so the batter then goes to the right panel and the home
    // team's pitcher to the left; in the bottom half they change places. This keeps each team on
    // the side of its button.
    const auto& batter = game.play.batter;
    const auto& pitcher = game.play.pitcher;
    (game.info.top ? m_CurrentRightPlayer : m_CurrentLeftPlayer)->Setup(batter);
    (game.info.top ? m_CurrentLeftPlayer : m_CurrentRightPlayer)->Setup(pitcher);
    using PublicViewing::HAND;
    const auto hand = static_cast<HAND>(batter.hand);
    const bool isAgainstLeft = static_cast<HAND>(pitcher.hand) == HAND::Left;
    // A switch hitter stands opposite to the pitcher's hand: right against a left-hander, left
    // otherwise.
    const bool isRight = hand == HAND::Right || (hand == HAND::Switch && isAgainstLeft);
    m_BatterRight->SetActive(isRight);
    m_BatterLeft->SetActive(!isRight);
    m_BatterModel->LoadTexture(batter.GetUniformTeamId());
    m_BatterModel->SetLR(isRight);
}

void PublicViewingDetailUI::ShowState(const Game& game, bool bAnimation) {
    const PublicViewing::GameInfo& info = game.info;
    m_CountView->SetCount(info.balls, info.strikes, info.outs, bAnimation);
    ShowRunners(game, bAnimation);
    m_Inning->SetText(info.inning < 1 ? "" : Util::GetInningText(info.inning, info.top));
}

void PublicViewingDetailUI::ShowRunners(const Game& game, bool bAnimation) {
    const PublicViewing::GameInfo& now = game.info;
    const auto nameOf = [&game](int id) { return game.detail.GetPlayerName(id); };
    // An empty base has the id 0, for which no name is found and an empty one is passed on.
    m_Runner->SetRunners({now.base1, now.base2, now.base3},
                         {nameOf(now.base1), nameOf(now.base2), nameOf(now.base3)});
    if (!bAnimation) return m_Runner->Stop();
    // The cached state can be used unchecked, because bAnimation is only true here when there is
    // one. It is also of the same half inning, so the difference belongs to the side at bat:
    // visitors going from 3 to 5 runs give 2.
    m_Runner->Follow(m_cacheDataInfo->info, now,
                     now.top ? game.detail.visit().runs - m_cacheDataInfo->visitRuns
                             : game.detail.home().runs - m_cacheDataInfo->homeRuns);
}

// The at-bat

void PublicViewingDetailUI::ShowPitches(const Game& game) {
    // With nothing cached, whoever bats counts as new. The batter is compared as well as the
    // number of the pitch, so a new batter's pitch counts even if its number equals the last one.
    const bool isNewBatter = !m_cacheDataInfo || m_cacheDataInfo->info.batter != game.info.batter;
    if (game.updatePlay && !game.play.pitches.empty() &&
        (isNewBatter || game.play.pitches.back().seq != m_pitchSeq)) {
        PulseCount(game);
    }
    if (game.updateInfo) {
        // Only a rise pulses; the fall back to 0 with a new half inning doesn't.
        if (m_cacheDataInfo && game.info.outs > m_cacheDataInfo->info.outs) {
            m_CountView->PulseOut(game.info.outs);
        }
        // Needed even without a new play, when nothing below would replace the pitches of the
        // batter before. If there is one, the lists are filled again right after this.
        if (isNewBatter) {
            m_PitchingHistory->Clear();
            m_PitchingCourse->Clear();
        }
    }
    if (!game.updatePlay) return;
    m_PitchingHistory->SetHistory(game.play.pitches);
    m_PitchingCourse->SetCourse(game.play.pitches, game.play.pitcher.hand);
}

/// The lamp that the latest pitch has lit.
void PublicViewingDetailUI::PulseCount(const Game& game) {
    // The pitches mustn't be empty, which the caller has checked. The strikes and balls before the
    // latest pitch are compared with the present count, and the one that has grown pulses. After
    // one strike and one ball, a count of two balls and one strike gives 1 < 1 for the strikes,
    // which fails, and 1 < 2 for the balls, so the second ball lamp pulses.
    const auto& pitches = game.play.pitches;
    const auto before = std::span(pitches).first(pitches.size() - 1);
    const auto count = [&before](bool (PublicViewing::PitchingHistory::*is)() const) {
        return static_cast<int>(std::ranges::count_if(before, is));
    };
    m_CountView->StopPulses();
    // The text belongs to an earlier at-bat or pitch. ShowAtBat runs later in the same Setup and
    // writes a new result if there is one.
    m_AtBatResult->SetText("");
    // The earlier pitches are capped at 2 strikes, and at 3 balls below, as the count of an at-bat
    // in progress goes no higher, however many fouls follow.
    if (std::min(count(&PublicViewing::PitchingHistory::IsStrike), 2) < game.info.strikes) {
        m_CountView->PulseStrike(game.info.strikes);
    } else if (std::min(count(&PublicViewing::PitchingHistory::IsBall), 3) < game.info.balls) {
        m_CountView->PulseBall(game.info.balls);
    }
    // Keeps the same pitch from pulsing again at the next poll.
    m_pitchSeq = pitches.back().seq;
}

void PublicViewingDetailUI::ShowAtBat(const Game& game, bool bAnimation) {
    const PublicViewing::GameAtBatResultData& result = game.play.result;
    // A result is identified together with its batter. The same pair in a later reply isn't played
    // again, while the next batter's equal result is.
    const std::pair shown(result.result, game.info.batter);
    m_CurrentScore->Clear();
    if (result.result != 0 && shown != m_prevAtBatData) {
        m_prevAtBatData = shown;
        const std::string text = Util::GetAtBatResultString(result.result, result.position, false);
        m_AtBatResult->SetText(text);
        m_AtBatResult->SetColour(result.IsHit() ? Colour{1, 0.2f, 0.15f, 1} : Colour::White);
        m_CurrentScore->ShowResult(text, result.IsHit());
        // When the panel has just been opened or has fallen behind, the result is written but
        // nothing flies.
        if (bAnimation) {
            m_Ball->Fly(result);
            m_CurrentScore->Play(result.rbi, game.detail.home().runs, game.detail.visit().runs,
                                 game.info.top);
        }
        // ShowPitches has already put the pitches into both views during this Setup, so the result
        // joins the list it belongs to. For the course the number of pitches says after which one
        // it came.
        m_PitchingHistory->SetResult(Util::GetAtBatText(result.result, result.position));
        m_PitchingCourse->SetAtBatResult(result.result, static_cast<int>(game.play.pitches.size()));
    }
    m_CurrentScore->ShowGameMessages(game.play.messages);
}

// The half innings

void PublicViewingDetailUI::LayOut(const Game& game, bool refresh) {
    const bool hasBegun = game.info.inning >= 1;
    // Y grows upwards, so the smallest value is the lowest edge of the three. The pitching history
    // reports its edge relative to its parent, whose position is therefore added.
    const float top =
        std::min({m_CurrentLeftPlayer->GetBottomPos(), m_CurrentRightPlayer->GetBottomPos(),
                  m_PitchingParent->LocalPosition().y + m_PitchingHistory->GetBottomPos()});
    const auto place = [this](Component& block, float y) {
        block.Owner().SetLocalPosition({0, y - m_TeamSpace, 0});
    };
    m_InningHistory->Owner().SetActive(hasBegun);
    // Filled before anything is placed below it, because the number of plays changes its height.
    if (hasBegun && refresh) ShowInning(game);
    // Before the game begins the players above are hidden, so the blocks move up to where those
    // would start.
    place(*m_InningHistory, hasBegun ? top : m_CurrentLeftPlayer->Owner().LocalPosition().y);
    // Each block hangs from the one before, which must already be in place. If the bottom of the
    // history is at -700 and m_TeamSpace were 20, this block would start at -720.
    place(*m_TopTeamPlayerInfo, m_InningHistory->GetBottomPos());
    place(*m_BottomTeamPlayerInfo, m_TopTeamPlayerInfo->GetBottomPos());
    // From the top of the drag area down to the end of the last block, so that the whole column
    // can be dragged.
    m_DragScroll->SetHeight(static_cast<int>(m_DragScroll->Owner().LocalPosition().y -
                                             m_BottomTeamPlayerInfo->GetBottomPos()));
    m_DragScroll->FitTouchBox();
    m_BottomScrollView->Refresh();
}

void PublicViewingDetailUI::ShowInning(const Game& game) {
    const Half now{game.info.inning, game.info.top};
    // The view moves on to a new half inning by itself only while the user is watching the current
    // one. Having gone back to an older half, he stays there when the game goes on.
    const bool goesOn = m_bCurViewInningHistory && m_inningShown != now;
    if (goesOn) m_inningShown = now;
    const Half half = m_inningShown;
    const auto& batting = half.top ? game.detail.visit() : game.detail.home();
    // The plays may be null when none are known for this half; the score is then still looked up
    // separately.
    m_InningHistory->Setup(game.GetInningData(half.inning, half.top),
                           fmt::format("{} {}の攻撃", Util::GetInningText(half.inning, half.top),
                                       UtilCommonString::GetTeamShortName(batting.teamId)),
                           game.detail.GetScore(half.inning, half.top));
    const auto showRow = [&](const std::vector<Ref<SpriteView>>& buttons, bool top) {
        // The number of innings this row has reached. In the top of the 5th the upper row shows
        // five buttons and the lower four; in the bottom of the 5th both show five.
        const int last = top || !now.top ? now.inning : now.inning - 1;
        for (int i = 0; i < static_cast<int>(buttons.size()); ++i) {
            const Ref<SpriteView>& button = buttons[static_cast<size_t>(i)];
            button->Owner().SetActive(i < last);
            button->SetSprite(Half{i + 1, top} == now ? "square_Now" : "square");
        }
    };
    showRow(m_InningHistoryTopButton, true);
    showRow(m_InningHistoryBottomButton, false);
    // An inning beyond the last button has none, and the cursor stays where it was.
    if (const Ref<SpriteView> button = ButtonOf(half)) {
        m_InningHistorySelectCursol->SetPosition(button->Owner().Position());
    }
    const auto enable = [](const Need<SpriteView>& arrow, bool isEnabled) {
        arrow->SetColour(isEnabled ? Colour::White : Colour::Grey);
        arrow->Get<Button>()->SetEnabled(isEnabled);
    };
    // There is nothing before the top of the 1st and nothing after the half being played.
    enable(m_InningHistoryLeft, half != Half{1, true});
    enable(m_InningHistoryRight, half != now);
    // After a click the caller scrolls if it wants to; here it's needed only when the view has
    // moved on by itself.
    if (goesOn) ScrollTo(half);
}

Ref<SpriteView> PublicViewingDetailUI::ButtonOf(Half half) const {
    const auto& row = half.top ? m_InningHistoryTopButton : m_InningHistoryBottomButton;
    // Inning 0 becomes -1 and, as an unsigned number, a huge index, so the check below catches it
    // like an inning past the end.
    const auto index = static_cast<size_t>(half.inning - 1);
    return index < row.size() ? row[index] : nullptr;
}

void PublicViewingDetailUI::SelectInning(Half half) {
    const Game& game = *DataManager::GetGameData(m_gameId);
    GuiSoundHelper::PlayOKSound();
    // An arrow can lead below inning 1: left of the top of the 1st would be the bottom of inning
    // 0.
    if (half == m_inningShown || half.inning < 1) return;
    m_inningShown = half;
    // Picking the half now being played makes the view follow the game again; any other stops
    // that.
    m_bCurViewInningHistory = half == Half{game.info.inning, game.info.top};
    // The chosen half may have more or fewer plays, so everything below it has to be placed anew.
    LayOut(game, true);
}

/// Brings its button between the arrows.
void PublicViewingDetailUI::ScrollTo(Half half) {
    const Ref<SpriteView> button = ButtonOf(half);
    if (!button) return;
    const Panel& window = m_InningHistoryScroll->GetPanel();
    const float x = button->Owner().LocalPosition().x, width = window.size.x;
    const float all = m_InningHistoryScroll->ContentBounds().Size().x;
    const float start = m_InningHistoryTopButton.front()->Owner().LocalPosition().x;
    // If all buttons fit there is nothing to scroll, and the division below would have a divisor
    // of 0 or less.
    if (all <= width) return;
    m_InningHistoryScroll->SetPosition(
        std::clamp((x - start - width / 2) / (all - width), 0.0f, 1.0f), 1);
}

// Buttons

void PublicViewingDetailUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "Home" || name == "Visit") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(PostComment(name == "Home"));
    } else if (name == "Comment") {
        GuiSoundHelper::PlayNoSound();
        ShowComments(!m_bCommentView);
    } else if (name == "fade") {
        // A single tap on the background does nothing; the second one closes the panel and goes
        // back to the list of games.
        if (!IsDoubleTap()) return;
        OnClickClose(obj);
        GUIOverlayManager::I()->ShowPublicViewingTop();
    } else if (name == "InningLeft") {
        // The bool counts as 0 or 1. From the bottom of the 5th this leads to the top of the 5th,
        // from the top of the 5th to the bottom of the 4th.
        SelectInning({m_inningShown.inning - m_inningShown.top, !m_inningShown.top});
        ScrollTo(m_inningShown);
    } else if (name == "InningRight") {
        // The mirror image: from the top of the 5th to its bottom, from there to the top of the
        // 6th.
        SelectInning({m_inningShown.inning + !m_inningShown.top, !m_inningShown.top});
        ScrollTo(m_inningShown);
    } else if (const auto inning = NumberIn(name, "num (")) {
        // The name of the button only has the inning; its parent tells which half it stands for.
        SelectInning({*inning, obj->Parent()->Name() == "top"});
        ScrollTo(m_inningShown);
    } else if (const auto top = NumberIn(name, "inningTop (")) {
        SelectInning({*top, true});
    } else if (const auto bottom = NumberIn(name, "inningBottom (")) {
        SelectInning({*bottom, false});
    }
}

// Keeping up

void PublicViewingDetailUI::OnFrame() {
    constexpr float below = -640;
    m_TopTeamPlayerInfo->UpdateEnable(below, 640);
    m_BottomTeamPlayerInfo->UpdateEnable(below, 640);
    // Not above 0 means that no countdown is running, either because a request is under way or
    // because the server gave no interval. Thus Poll starts once, when the time runs out, and not
    // again until Setup or a failed request sets a new time.
    if (m_DBRequestTime <= 0) return;
    m_DBRequestTime -= Time::Delta();
    if (m_DBRequestTime <= 0) StartRoutine(Poll());
}

Routine PublicViewingDetailUI::Poll() {
    constexpr float untilAnotherTry = 10;
    const int64_t gameId = m_gameId;
    // After a failure Setup doesn't renew the countdown, so it is set here, to 10 seconds, unless
    // the panel has moved to another game.
    const auto tryAgain = [this, gameId] {
        if (gameId == m_gameId) m_DBRequestTime = untilAnotherTry;
    };
    co_await DataManager::DBRequestUpdateGame(gameId, false).Freely().WithSign().OrElse(tryAgain);
    // The half inning is drawn anew only if the reply says that it has changed.
    if (gameId == m_gameId) Setup(true, false);  // no other game meanwhile
}

// The fans

Routine PublicViewingDetailUI::PostComment(bool isHome) {
    const int64_t gameId = m_gameId;
    const auto& teams = DataManager::GetGameData(gameId)->detail;
    PublicViewing::GameChatData message;
    // The team is taken before the dialog opens, so the message keeps its game and side whatever
    // happens to the panel while the user writes.
    message.teamId = (isHome ? teams.home() : teams.visit()).teamId;

    const auto dialog = Dialog<PublicViewingCommentDialog>();
    const Answer<int> chosen;
    dialog->Show("", chosen);
    message.stamp = co_await chosen;
    message.chat = dialog->GetComment();
    // A negative stamp ends it without a post. A stamp of 0 means text alone, which then mustn't
    // be empty.
    if (message.stamp < 0 || (message.stamp == 0 && message.chat.empty())) co_return;
    // Runs beside this routine and starts before the request, so the buttons are already locked
    // while the reply is awaited.
    if (m_fIntervalChat > 0) StartRoutine(WaitEnableChatButton());

    const JSONElement reply = co_await Ask<PublicViewing::DBRequestCommentGame>(
                                  gameId, message.teamId, message.chat, message.stamp)
                                  .Freely();
    PublicViewing::ChatCallbackData posted;
    JSONMerge::Read(posted, reply);
    // The server assigns the id, so the message can be shown only after its reply.
    message.chatId = posted.chatId;
    if (gameId == m_gameId) m_CommentUI->ShowAtOnce(message);
}

Routine PublicViewingDetailUI::WaitEnableChatButton() {
    EnabledChatButton(false);
    co_await Seconds(m_fIntervalChat);
    EnabledChatButton(true);
}

/// Without them the game has their place, too.
void PublicViewingDetailUI::ShowComments(bool isShown) {
    // The window is changed relative to its present size, so this must be called only when the
    // state really changes; the same state twice would add the height twice. The button always
    // toggles.
    m_bCommentView = isShown;
    m_CommentPanel->alpha = isShown ? 1 : 0;
    m_CommentButton->SetSprite(isShown ? "btn_ON" : "btn_OFF");
    Panel& window = m_BottomScrollView->GetPanel();
    const float growth = isShown ? -m_ChatHeight : m_ChatHeight;
    window.size.y += growth;
    // Moving the centre by half the growth keeps the upper edge in place. With a chat height of
    // 200, hiding the comments adds 200 and lowers the centre by 100, so only the lower edge
    // moves, by 200.
    window.centre.y -= growth / 2;
    m_BottomScrollView->Refresh();
}

void PublicViewingDetailUI::EnabledChatButton(bool enabled) {
    for (const auto& button : {m_ButtonLeft, m_ButtonRight}) {
        button->SetColour(enabled ? Colour::White : Colour::Grey);
        button->Get<Button>()->SetEnabled(enabled);
    }
}

}  // namespace game
