/*
 * Shows four pages of invented rankings, texts, shapes and fireworks, one page at a time. Opening
 * acts like a press of button 0. From then on OnClickSelect switches the pages, keeps the current
 * one in m_page and calls its show method, which fills the widgets with constants or random
 * values. ShowRanking gets its rows and rewards from Player and Band. The lists of pages, badges
 * and graph points are not filled here, yet the loops rely on their sizes.
 */
#include <cstdlib>

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "game/ui/UtilSelectString.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "game/ui/effects/GeneralTextEffect.h"
#include "game/ui/effects/LightningEffect.h"
#include "game/ui/effects/RBFlashEffect.h"
#include "game/ui/effects/TypewriterEffectBB.h"
#include "game/ui/effects/UsedBrixaBall.h"
#include "game/ui/rankings/RankModelView.h"
#include "game/ui/rankings/RankingDetail.h"
#include "game/ui/widgets/Marquee.h"
#include "game/ui/widgets/MeshSquareRenderer.h"
#include "game/ui/widgets/SeasonSpriteObject.h"
#include "game/ui/widgets/UI_RadarChart.h"

namespace game {

/// Rankings, numbers, charts and effects, to look at and to try out.
class EffectGallery : public UtilUIBase {
public:
    // A null node will do, since OnClickSelect does not use its first parameter.
    void OnBegin() override { OnClickSelect(nullptr, 0); }

    /// 0 to 3 open a page, 4 plays it again, 5 lets developers pick a rank.
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        if (nNum == 5) return PickRank();
        // A number at or beyond the page count repeats the current page: with four pages, 4 leaves
        // m_page and the visible nodes as they are.
        const bool again = nNum >= static_cast<int>(m_pages.size());
        if (!again) {
            m_page = nNum;
            for (size_t i = 0; i < m_pages.size(); ++i) {
                m_pages[i]->SetActive(static_cast<int>(i) == nNum);
            }
            // Page 3, the fireworks, is the one that goes without the paper.
            m_paper->SetActive(nNum != 3);
        }
        switch (m_page) {
            case 0:
                return ShowRanking();
            case 1:
                return ShowTexts();
            case 2:
                return ShowShapes();
            case 3:
                return ShowFireworks();
        }
    }

    FIELDS(m_pages, m_paper, m_ranking, m_badges, m_season, m_marquee, m_banner, m_textEffect,
           m_typewriter, m_ball, m_chart, m_graph, m_graphPoints, m_flash, m_lightning)

private:
    // Derives the player from the rank, so a rank gives the same player each time. Rank 1 has
    // 250000 points, level 119 and team 2; rank 75 has 15822 points, level 45 and team 4. The
    // level falls by one with each rank, so it stays above zero only for ranks below 120.
    static CommonData::RankingSummaryData Player(int rank) {
        constexpr const char* Names[] = {"さくら監督", "Taro",   "虎の子",
                                         "ナックル姫", "九回裏", "とても長い名前の監督さん"};
        CommonData::RankingSummaryData data;
        data.ranking = std::make_shared<CommonData::RankingData>();
        data.ranking->rank = rank;
        data.ranking->point = 1250000 / (rank + 4);
        data.user = std::make_shared<CommonData::UserSummary>();
        // The names repeat after six ranks: 1 and 7 are both Taro, and 6 takes the first name.
        data.user->name = Names[rank % 6];
        data.user->level = 120 - rank;
        data.user->teamId = rank % 12 + 1;
        data.user->leader = std::make_shared<CommonData::LeaderChara>();
        data.user->leader->id = 1000 + rank;
        data.user->leader->season = 191;
        data.user->leader->team = data.user->teamId;
        return data;
    }

    // Makes the label from the points, so that the text and the number agree. Rewards for points
    // have no ranks and pass 0 for both ends.
    static CommonData::RankingRewardList Band(int head, int tail, int64_t points,
                                              std::vector<CommonData::RankingRewardData> rewards) {
        CommonData::RankingRewardList band;
        band.headR = head;
        band.tailR = tail;
        band.pt = points;
        band.borderText = fmt::format("ボーダー {}pt", points);
        band.RewardList = std::move(rewards);
        return band;
    }

    void ShowRanking() {
        BrixaSeriesRankingData data;
        data.time = "12/31 23:59";
        data.myData.totalPoint = 600;
        // Ranks 31 to 39 are in neither list, so the two do not join up.
        for (int rank = 40; rank <= 75; ++rank) data.userRanking.push_back(Player(rank));
        for (int rank = 1; rank <= 30; ++rank) data.topRanking.push_back(Player(rank));
        data.rankingRewardData.time = data.pointRewardData.time = data.time;
        const CommonData::RankingRewardData ticket{"Sランク確定チケット", "img/item/ticket.png"};
        const CommonData::RankingRewardData drink{"エナジー 5本", "img/item/drink.png"};
        const CommonData::RankingRewardData medal{"記念メダル", "img/item/medal.png"};
        const CommonData::RankingRewardData ball{"Brixaボール 3個", "img/item/ball.png"};
        data.rankingRewardData.rewards = {
            Band(1, 1, 250000, {ticket, medal, drink}), Band(2, 2, 208000, {ticket, medal}),
            Band(3, 3, 178000, {ticket, drink}), Band(4, 10, 89000, {medal}),
            Band(11, 100, 12000, {drink, ball})};
        // The 600 points set above and these 400 make the 1000 of the last reward; change them
        // together.
        data.pointRewardData.nextPt = 400;
        data.pointRewardData.rewards = {Band(0, 0, 100, {drink}), Band(0, 0, 500, {ball}),
                                        Band(0, 0, 1000, {ticket})};
        data.pointRewardData.loops = {Band(0, 0, 200, {drink})};
        m_ranking->Show(data, 57, data.time);
    }

    void ShowTexts() {
        constexpr int Ranks[] = {1, 2, 45, 123456};
        // The loop runs over the badges, so there may be at most four, one for each rank above.
        for (size_t i = 0; i < m_badges.size(); ++i) m_badges[i]->SetRank(Ranks[i]);
        m_season->Setup(191);
        m_marquee->Initialize({"12月31日(木)", "ただいまライブ速報の配信が遅れています。"});
        m_banner->ShowHide(nullptr);
        m_textEffect->Init();
        m_textEffect->StartPlay(nullptr);
        m_typewriter->ResetToBeginning();
        m_ball->ShowAnim(nullptr, 0.5f);
    }

    // Changes the first badge whichever page is open and leaves m_page alone. The next showing of
    // page 1 sets that badge back to rank 1.
    void PickRank() {
        std::vector<std::string> ranks;
        for (int rank = 1; rank <= 25; ++rank) ranks.push_back(fmt::format("{}", rank));
        UtilSelectString::Show(std::move(ranks),
                               Bind(this,
                                    [this](const std::string& rank) {
                                        // The choice comes back as the text that was listed, so it
                                        // is turned into a number again.
                                        m_badges.front()->SetRank(std::atoi(rank.c_str()));
                                    }),
                               true);
    }

    void ShowShapes() {
        m_chart->Setup(200, {180, 100, 140, 90, 150, 199}, {195, 130, 160, 120, 170, 260},
                       {120, 170, 110, 160, 90, 130});
        m_chart->Show();
        for (size_t i = 0; i < m_graph.size(); ++i) {
            // Of a height of two units this is 0.6 percent, or 6 pixels on a screen 1000 pixels
            // high.
            const float width = 0.012f;  // the screen is two units high
            // Each line joins a point to the next, so there has to be one more point than there
            // are lines: four lines need five points.
            m_graph[i]->DrawLine(m_graphPoints[i]->Position(), m_graphPoints[i + 1]->Position(),
                                 width);
        }
    }

    void ShowFireworks() {
        for (int i = 0; i < 3; ++i) {
            // Drawn anew for each of the three, so the same prefab can come up twice.
            const auto firework = Template::Load(
                fmt::format("Prefabs/Fireworks/Fireworks_bb_0{}", Random::Range(0, 6)));
            const Vec3 place(Random::Range(-20, 40), 50 + Random::Range(0, 30), 170);
            Node& copy = World::Copy(*firework, place, Quat(1, 0, 0, 0));
            // The cast keeps the tenths: a 7 gives a scale of 0.7, where whole numbers would give
            // 0.
            copy.SetLocalScale(Vec3(static_cast<float>(Random::Range(5, 15)) / 10));
        }
        // Index 3 is this very page, so m_pages needs at least four entries.
        m_flash->Play(m_pages[3], 0.3f, 0.7f, 0.9f);
        m_lightning->Play();
    }

    // Only the page buttons change it, which lets button 4 repeat the page.
    int m_page = 0;
    std::vector<Ref<Node>> m_pages;
    Need<Node> m_paper;
    Need<RankingDetail> m_ranking;
    std::vector<Ref<UI::RankingBanner::RankModelView>> m_badges;
    Need<SeasonSpriteObject> m_season;
    Need<Marquee> m_marquee;
    Need<CommonInfoUI> m_banner;
    Need<GeneralTextEffect> m_textEffect;
    Need<TypewriterEffectBB> m_typewriter;
    Need<UsedBrixaBall> m_ball;
    Need<UI_RadarChart> m_chart;
    std::vector<Ref<MeshSquareRenderer>> m_graph;
    std::vector<Ref<Node>> m_graphPoints;
    Need<RBFlashEffect> m_flash;
    Need<LightningEffect> m_lightning;
};
COMPONENT(EffectGallery)

}  // namespace game
