/*
 * Adds the season's decoration and the medal rewards to the shared at-bat. The base scene calls
 * SetupSeasonEffect before it loads the stadium, and DBRequestResult and ShowResult once the
 * at-bat is over. The finish dialog comes first, then one window for each medal milestone.
 */
#include "game/events/miracle/atbat/BattingMiracleHomerunScene.h"

#include "game/events/miracle/atbat/MiracleFinishDialog.h"
#include "game/events/miracle/atbat/MiracleRequests.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingMiracleHomerunScene)

void BattingMiracleHomerunScene::SetupSeasonEffect() {
    using Effect = MiracleHomerunData::SeasonEffectType;
    constexpr int snowGlobe = 3;
    const auto effect = static_cast<Effect>(m_cData->seasonEffectType);
    for (size_t i = 0; i < m_SeasonEffectList.size(); ++i) {
        // Types count from 1 and the list from 0: type 2 turns on entry 1, and type 0 turns
        // everything off.
        m_SeasonEffectList[i]->SetActive(static_cast<int>(i) + 1 == m_cData->seasonEffectType);
    }
    if (effect != Effect::SNOW) return;
    // A reference, so the change reaches the shared model. It has to be made before the base scene
    // hands stadium and globe to the loading.
    StadiumType& stadium = StadiumDataModel::Shared().CurrentStadium;
    if (stadium == StadiumType::STADIUM_TYPE_E) stadium = StadiumType::STADIUM_TYPE_D;
    m_cData->globe = snowGlobe;
}

ServerAnswer BattingMiracleHomerunScene::DBRequestResult() {
    return Ask<DBRequestMiracleHomerun_BattingResult>(m_lstResult);
}

Routine BattingMiracleHomerunScene::ShowResult(JSONElement reply) {
    MiracleHomerunData::MiracleHomerunBattingResult result;
    result.Deserialize(reply);
    const Answer<> closed;
    Dialog<MiracleHomerunBatting_FinishDialog>()->Show(
        GetMiracleHomerunResult(), result.GetHomerunIncentive(), result.GetNextIncentive(), closed);
    co_await closed;
    // Asks for a milestone until none is left. One with two rewards makes a single window with two
    // lines and two pictures.
    while (const auto milestone = result.GetMedalIndentive()) {
        std::string text = fmt::format("[ffff00]{}枚達成！\n", milestone->medal);
        std::vector<std::string> images;
        for (const auto& incentive : milestone->incentives) {
            text += incentive.text + "\n";
            images.push_back(incentive.GetImageURL());
        }
        co_await ShowGain("獲得トッボメダル報酬", text + "[-]を獲得しました。", images);
    }
}

}  // namespace game
