/*
 * Fills the widgets of the ranking views from data they are handed; none of them asks the server.
 * Missing parts are expected here and turn into dashes, blanks or default values, so a player
 * without a rank still gets a complete picture. The club's widget and the score panel both leave
 * rank and points to YakyuBanRankingViewModel.
 */
#include "game/events/slugger/ranking/YakyuBanRankingWidgets.h"

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/ui/rankings/RankMark.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(YakyuBanRankingViewModel)
COMPONENT(YakyubanRankingModel_Team)
COMPONENT(YakyuBanRankingCommonView)
COMPONENT(YakyuBanRankingDetailMyscoreView)
COMPONENT(YakyuBanRankingScrollViewElement)
COMPONENT(YakyuBanRankingRewardScroll)

namespace {

std::string FullName(const CommonData::UserSummary& user) {
    return fmt::format("{} {}", UtilCommonString::GetPrefName(user.prefectureId), user.name);
}

}  // namespace

void YakyuBanRankingViewModel::SetData(const CommonData::RankingData* data) {
    // Without data both labels show a dash. A rank of 0 with 50 points shows a dash for the rank
    // but still the points.
    const bool isRanked = data && data->rank > 0;
    m_RankLabel->SetText(isRanked ? UtilSystem::GetConvertMoney(data->rank) + " 位" : "ー 位");
    m_PointLabel->SetText(data ? UtilSystem::GetConvertMoney(data->point) + " pt" : "ー pt");
}

void YakyubanRankingModel_Team::SetData(int teamId, const CommonData::RankingData* data) {
    m_TeamLogo->SetSprite(fmt::format("team_{}", teamId));
    YakyuBanRankingViewModel::SetData(data);
}

void YakyuBanRankingCommonView::SetTitle(const YakyuBanRankingState& state) {
    // Picked by the number of the state, so the titles must follow the order of
    // YAKYUBAN_RANKING_STATE.
    constexpr std::array titles{"ランキング", "Myベスト3デイリーランキング",
                                "累計ポイントランキング", "対{} ハイスコアランキング"};
    // The format is known only at run time, hence fmt::runtime. The club's name is passed for each
    // title, and those without "{}" ignore it.
    m_title->SetText(fmt::format(fmt::runtime(titles[static_cast<size_t>(state.State)]),
                                 UtilCommonString::GetTeamShortName(state.KindBaseballTeam)));
}

void YakyuBanRankingDetailMyscoreView::Show(const YakyuBanRankingDetailData& data,
                                            const YakyuBanRankingState& state) {
    using enum YAKYUBAN_RANKING_STATE;
    // There is a user even for who hasn't played yet: Deserialize puts a blank one in.
    m_PrefectureAndTeamname->SetText(FullName(*data.self.user));
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, data.self.user->teamId);
    if (state.State == MYBEST) {
        m_HighscoreTitle->SetText("ランキング " + UtilSystem::UnixtimeToString(data.time, "M/d"));
    } else if (state.State == TOTAL) {
        m_HighscoreTitle->SetText("累計ポイント");
    } else {
        m_HighscoreTitle->SetText(fmt::format(
            "{} ランキング", UtilCommonString::GetTeamShortName(state.KindBaseballTeam)));
    }
    // This may be null, which SetData shows as dashes.
    m_Ranking->SetData(data.self.ranking.get());
    Owner().SetActive(true);
}

void YakyuBanRankingScrollViewElement::SetData(const CommonData::RankingSummaryData& data,
                                               bool isMe) {
    // Defaults replace a missing user or ranking, so the row keeps its place in the list.
    const auto user = data.user ? *data.user : CommonData::UserSummary();
    const auto ranking = data.ranking ? *data.ranking : CommonData::RankingData();
    m_RankModelView->SetRank(ranking.rank);
    // True from rank 1 up to RankIconMax, both included; a rank of 0 is outside.
    m_isRankObiDisplayed = ranking.rank >= 1 && ranking.rank <= RankMark::RankIconMax;
    ShowRowPicture(m_Thumbnail, user.leader ? user.leader->GetThumbnailUrl() : "");
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, user.teamId);
    m_Level->SetText(fmt::format("Lv.{}", user.level));
    m_Point->SetText(UtilSystem::GetConvertMoney(ranking.point) + "pt");
    m_PrefectureAndTeam->SetText(FullName(user));
    // A negative time means that there is none, and the label is left blank.
    m_Time->SetText(ranking.time < 0 ? ""
                                     : UtilSystem::UnixtimeToString(ranking.time, "M/d HH:mm"));
    m_SelectFlash->SetActive(isMe);
}

void YakyuBanRankingScrollViewElement::Show() {
    constexpr float outside = 600;
    Owner().SetActive(true);
    // The row starts 600 to the side at its own height and slides to x = 0. Stopping the old tween
    // first keeps a row that is shown again in mid-slide from being moved by two.
    Owner().SetLocalPosition({outside, Owner().LocalPosition().y, 0});
    Tween::Stop(*this);
    Tween::Move(*this, {.x = 0}, {.seconds = m_AnimationTime, .local = true});
}

}  // namespace game
