/*
 * Reads the pages of the ranking and the player's own standing. Deserialize takes in a full reply,
 * while OverwritePagelist swaps the first page and keeps the others. Both read pages through
 * ReadPages.
 */
#include "game/pennant/ranking/PennantRankingData.h"

#include "game/data/UtilJSON.h"

namespace game {

namespace {

std::vector<PennantRankingData::PageList> ReadPages(const JSONElement& pages) {
    using Data = PennantRankingData;
    std::vector<Data::PageList> list;
    for (const JSONElement element : pages) {
        // The reference holds until the next emplace_back, which may move the pages, so the page
        // is completed within this pass.
        auto& page = list.emplace_back(UtilJSON::Deserialize<Data::PageList>(element));
        page.ranking =
            UtilJSON::DeserializeMembers<Data::RankingUserData, Data::UserSummary, Data::RankInfo>(
                element, "ranking");
    }
    return list;
}

}  // namespace

void PennantRankingData::Deserialize(const JSONElement& jsonElem) {
    UtilJSON::Deserialize<PennantRankingData>(*this, jsonElem);
    if (const JSONElement status = jsonElem.getElement("playerStatus")) {
        m_PlayerStatus = UtilJSON::Deserialize<PlayerStatus, UserSummary, RankInfo>(status);
    }
    if (const JSONElement pages = jsonElem.getElement("pageList")) m_lstPageList = ReadPages(pages);
}

void PennantRankingData::OverwritePagelist(const JSONElement& jsonElem) {
    const JSONElement pages = jsonElem.getElement("pageList");
    if (!pages) return;
    auto fresh = ReadPages(pages);
    // A reply without pages leaves the old first page in place.
    if (fresh.empty()) return;
    // front() needs an element, so a blank page is added first if there is none.
    if (m_lstPageList.empty()) m_lstPageList.emplace_back();
    m_lstPageList.front() = std::move(fresh.front());
}

}  // namespace game
