/*
 * Draws a knockout bracket page by page and slides between the pages. Show copies the pages,
 * settles on the nearest existing one and has CreateChartViwe pick a layout by the number of users
 * and fill it from the page's nodes. An arrow starts ChangeChart, which swaps m_NowPage and
 * rebuilds the bracket between sliding out and sliding in. m_ChartList and m_NowPage together
 * decide what is drawn and which arrows show.
 */
#include "game/cups/championship/TournamentChart.h"

#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace Baseball::Tournament;

COMPONENT(TournamentUserPlate)
COMPONENT(TournamentPairing)
COMPONENT(TournamentChart)

namespace {

// Strictly greater, so an equal score counts for the lower user here and in the colours built on
// it.
bool UpperWon(const NodeInfo& info) {
    return info.UserA.score > info.UserB.score;
}

}  // namespace

void TournamentUserPlate::Setup(const ChartUser* user) {
    Owner().SetActive(user);
    if (!user) return;
    m_cLabelName->SetText(user->Name);
    m_cSpriteTeamLogo->SetSprite(user->GetTeamSpriteName());
    m_cPlayerBack->SetActive(user->IsMy);
}

void TournamentPairing::SetInfo(const NodeInfo* info, Colour winColor, Colour playerColor) {
    m_cScoreParent->SetActive(info);
    if (!info) {
        for (const auto& line : {m_cWinLine1, m_cWinLine2, m_cWinLine3}) {
            line->SetColour(Colour::Black);
        }
        return;
    }
    const auto show = [](Label& label, int score, int other) {
        const bool isMore = score > other;
        label.SetText(std::to_string(score));
        label.SetFontSize(isMore ? 22 : 18);
        label.SetColour(isMore ? Colour{252 / 255.0f, 1, 0} : Colour::White);
    };
    show(*m_cScore_Win, info->UserA.score, info->UserB.score);
    show(*m_cScore_Lose, info->UserB.score, info->UserA.score);
    const bool upperWon = UpperWon(*info);
    const Colour colour = (upperWon ? info->UserA : info->UserB).isMy ? playerColor : winColor;
    m_cWinLine1->SetColour(upperWon ? colour : Colour::Black);
    m_cWinLine2->SetColour(upperWon ? Colour::Black : colour);
    m_cWinLine3->SetColour(colour);
}

void TournamentChart::Show(const TournamentModel& data, int page) {
    Show(data.ChartModelList, page);
}

void TournamentChart::Show(const Pages& pages, int page) {
    // A page turn may still be under way: its routine and its tween both have to end, or they
    // would go on moving the bracket set up below.
    StopRoutines();
    Tween::Stop(m_FixPosition);
    Owner().SetActive(true);
    m_FixPosition->SetLocalPosition({0, 0, 0});
    m_ChartList = pages;
    // Of two pages equally near the lower one is taken, as min_element keeps the first: asked for
    // 2 with pages 1 and 3, it gives 1.
    const auto distance = [page](const auto& entry) { return std::abs(entry.first - page); };
    const auto nearest = std::ranges::min_element(m_ChartList, {}, distance);
    m_NowPage = nearest == m_ChartList.end() ? page : nearest->first;
    CreateChartViwe();
    SetCursor(true);
    PlayInAnimation(nullptr);
}

void TournamentChart::CreateChartViwe() {
    for (const Layout& layout : m_Layouts) layout.parent->SetActive(false);
    const auto page = m_ChartList.find(m_NowPage);
    m_cObjTrophy->Owner().SetActive(page != m_ChartList.end());
    if (page == m_ChartList.end()) return;
    const ChartModel& chart = page->second;
    if (chart.Round != 0) {
        AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::QVX2016, fmt::format("round{}", chart.Round + 1),
            Bind(this, [this](const Ref<Texture>& name) { m_cObjTrophy->SetTexture(name); }));
    }

    const int users = chart.UserNum();
    // Any count but 2 and 4 gets the largest layout; plates left without a user are hidden below.
    const Layout& layout = m_Layouts.at(users == 2 ? 2 : users == 4 ? 1 : 0);
    layout.parent->SetActive(true);
    for (size_t i = 0; i < layout.plates.size(); ++i) {
        layout.plates[i]->Setup(i < chart.ChartUsers.size() ? &chart.ChartUsers[i] : nullptr);
    }
    size_t next = 0;
    int rank = 0;
    // Pairings lie in one flat list, rank after rank: 8 plates take 4, then 2, then 1, so next
    // runs from 0 to 6. A layout with fewer makes at() throw.
    for (size_t pairs = layout.plates.size() / 2; pairs > 0; pairs /= 2, ++rank) {
        for (size_t n = 0; n < pairs; ++n) {
            const NodeInfo* info = chart.GetNode(rank, int(n));
            layout.pairings.at(next++)->SetInfo(info, m_WinColor, m_PlayerWinColor);
            if (rank > 0) continue;
            const auto colourOf = [&](const NodeInfo::NodeUser& user) {
                return user.isMy ? m_PlayerWinColor : m_WinColor;
            };
            const bool upperWon = info && UpperWon(*info);
            layout.plates[2 * n]->SetWinColor(upperWon ? colourOf(info->UserA) : m_NormalColor);
            layout.plates[2 * n + 1]->SetWinColor(info && !upperWon ? colourOf(info->UserB)
                                                                    : m_NormalColor);
        }
    }
}

void TournamentChart::SetCursor(bool active) {
    const bool isAny = active && !m_ChartList.empty();
    m_CursorLeft->SetActive(isAny && m_ChartList.begin()->first < m_NowPage);
    m_CursorRight->SetActive(isAny && m_ChartList.rbegin()->first > m_NowPage);
}

void TournamentChart::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_OK);
    const bool toLeft = obj->Name() == "CursorLeft";
    const auto now = m_ChartList.find(m_NowPage);
    // SetCursor shows an arrow just where a page lies beyond, which keeps prev and next inside the
    // map.
    const int page = toLeft ? std::prev(now)->first : std::next(now)->first;
    StartRoutine(ChangeChart(page, toLeft ? 1 : -1));
}

/// Slides out that way, and the next page in from the other side.
Routine TournamentChart::ChangeChart(int page, float way) {
    constexpr float OUTSIDE = 700;
    SetCursor(false);
    Tween::Options slide{.seconds = m_Time, .local = true};
    const auto out = Tween::Move(m_FixPosition, {.x = way * OUTSIDE}, slide);
    co_await out;
    m_NowPage = page;
    CreateChartViwe();
    // Going left, way is 1: the old page leaves towards 700, the new one starts at -700 and moves
    // to 0.
    m_FixPosition->SetLocalPosition({-way * OUTSIDE, 0, 0});
    const auto in = Tween::Move(m_FixPosition, {.x = 0}, slide);
    co_await in;
    SetCursor(true);
}

}  // namespace game
