/*
 * Reads raid bosses, calls for help and players from JSON, and works out a boss's remaining life
 * and picture path. Simple fields go through UtilJSON::Deserialize, nested records through
 * ReadDetail and PlayerData::Read. A list of invites reads its entries one by one, each as a boss
 * with a sender.
 */
#include "game/events/raid/RaidBoss.h"

#include <algorithm>

#include "game/app/CardPictures.h"
#include "game/app/Debug.h"
#include "game/cards/data/MemberParam.h"
#include "game/data/UtilJSON.h"

namespace game::Raid {

std::shared_ptr<PlayerData> PlayerData::Read(const JSONElement& elem, std::string_view key) {
    const JSONElement player = UtilJSON::GetRecord(elem, key);
    if (!player) return nullptr;
    return std::make_shared<PlayerData>(UtilJSON::Deserialize<PlayerData, LeaderChara>(player));
}

void Boss::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    ReadDetail(elem);
}

void Boss::ReadDetail(const JSONElement& elem) {
    if (const JSONElement card = elem.getElement("chara")) {
        chara = std::make_shared<PitcherParam>(card, "prof");
        // Cleared first, so a rank from an earlier card can't stay.
        m_BossRarityRank = 0;
        UtilJSON::GetInt(m_BossRarityRank, "rarityRank", card);
        isGloriousRare = m_BossRarityRank == MemberParam::RARITY_RANK_GLR;
    }
    // A missing finder keeps the known one, whereas RaidInvite sets `from` to null without a
    // sender.
    if (auto finder = PlayerData::Read(elem, "encount")) encount = std::move(finder);
}

float Boss::Life(int64_t hp) const {
    // Avoids a division by zero: without a maximum the boss counts as unhurt.
    if (maxHp <= 0) return 1;
    // 300 of 1200 gives 0.25, and a negative hp gives 0.
    return static_cast<float>(
        std::clamp(static_cast<double>(hp) / static_cast<double>(maxHp), 0.0, 1.0));
}

std::string Boss::PictureUrl() const {
    if (!chara) return {};
    const CardIdentity card{chara->Id(), chara->Season(), chara->Team(), chara->PhotoVersion()};
    return card.Path("noframe", ".png");
}

void RaidInvite::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    ReadDetail(elem);
    from = PlayerData::Read(elem, "from");
}

void RaidInviteList::Deserialize(const JSONElement& elem) {
    Debug::Log("json : {}", elem ? elem.ToString() : "");
    // Emptied before the check, so an empty reply leaves no old invites.
    inviteList.clear();
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    const JSONElement list = elem.getElement("inviteList");
    if (!list.isList()) return;
    for (const JSONElement invite : list) inviteList.emplace_back().Deserialize(invite);
}

}  // namespace game::Raid
