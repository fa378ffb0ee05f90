#include "game/events/leaguebattle/BrixaSeries_Story.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BrixaSeries_OP)
COMPONENT(BrixaSeries_ED)

using BrixaSeries::LEAGUE;

void BrixaSeries_Story::LoadPictures(const char* atlasTexture) {
    const auto& bundles = AssetBundleManager::order();
    constexpr AssetBundleId id = AssetBundleId::BRIXASERIES_2015_ATLAS;
    if (m_Atlas && !m_Atlas->SpriteMaterial()->mainTexture) {
        m_Atlas->SpriteMaterial()->mainTexture = bundles->Load<Texture>(id, atlasTexture);
    }
    if (!m_BG->GetTexture()) m_BG->SetTexture(bundles->Load<Texture>(id, "ZOK_oped_BG"));
}

void BrixaSeries_Story::OnDestroy() {
    if (m_Atlas) m_Atlas->SpriteMaterial()->mainTexture = nullptr;
    if (m_BG) m_BG->SetTexture(nullptr);
}

BrixaSeries_Story::Pages BrixaSeries_Story::PageTexts() const {
    Pages pages;
    for (const Lines* lines : {&m_PageText0, &m_PageText1, &m_PageText2, &m_PageText3, &m_PageText4,
                               &m_PageText5, &m_PageText6}) {
        if (!lines->empty()) pages.push_back(*lines);
    }
    return pages;
}

void BrixaSeries_Story::SetLine(Pages& pages, size_t page, size_t line, const std::string& text) {
    if (page < pages.size() && line < pages[page].size()) pages[page][line] = text;
}

void BrixaSeries_OP::Show(const BrixaSeries::LeagueData& our, const BrixaSeries::LeagueData& other,
                          Action callback) {
    LoadPictures("BrixaSeriesOP");
    Pages pages = PageTexts();
    SetLine(pages, 4, 1, our.name + "、" + other.name);
    Start(std::move(pages), std::move(callback));
}

void BrixaSeries_ED::Show(const BrixaSeries::SelectData& cData, Action callback) {
    LoadPictures("BrixaSeriesED");
    const BrixaSeries::LeagueData& central = cData.CentralLeagueData();
    const BrixaSeries::LeagueData& pacific = cData.PacificLeagueData();
    const bool isPacific = pacific.fanCount >= central.fanCount;
    const BrixaSeries::LeagueData& winner = isPacific ? pacific : central;
    const BrixaSeries::LeagueData& loser = isPacific ? central : pacific;

    Pages pages = PageTexts();
    for (const size_t page : {2, 3, 5}) {
        SetLine(pages, page, 0, winner.name);
        SetLine(pages, page, 4, loser.name);
    }
    const auto showFans = [&](int league, size_t line) {
        constexpr size_t pagesOfRanks[] = {5, 3, 2};
        const auto* rankers = cData.GetRankers(league);
        for (size_t i = 0; rankers && i < rankers->size() && i < 3; ++i) {
            const BrixaSeries::Ranker& ranker = (*rankers)[i];
            SetLine(pages, pagesOfRanks[i], line, ranker.name);
            SetLine(pages, pagesOfRanks[i], line + 1, fmt::format("{}ファン", ranker.fanCount));
        }
    };
    showFans(winner.league, 1);
    showFans(winner.league == LEAGUE::CENTRAL ? LEAGUE::PACIPIC : LEAGUE::CENTRAL, 5);
    Start(std::move(pages), std::move(callback));
}

}  // namespace game
