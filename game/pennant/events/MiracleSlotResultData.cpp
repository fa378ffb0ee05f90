/*
 * Turns the server's reply for one at-bat into texts and picture URLs for showing the result.
 * Deserialize has to run first, as the getters are const and work from the members it fills. The
 * rewards and the steps by medals are not among the plain fields, so they are read one by one
 * after those.
 */
#include "game/pennant/events/MiracleSlotResultData.h"

#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/pennant/events/SlotSymbols.h"

namespace game {

void MiracleSlotResultData::MedalIncentive::Deserialize(const JSONElement& element) {
    *this = UtilJSON::Deserialize<MedalIncentive, MiracleSlot::Incentive>(element);
}

std::vector<std::string> MiracleSlotResultData::MedalIncentive::GetImageURL() const {
    std::vector<std::string> urls;
    for (const auto& incentive : incentives) urls.push_back(incentive.GetImageURL());
    return urls;
}

// The assignment replaces the whole object and so has to come first: later it would wipe the
// rewards and steps. It also clears both optionals, so no step remains from an earlier reply.
void MiracleSlotResultData::Deserialize(const JSONElement& reply) {
    *this = UtilJSON::Deserialize<MiracleSlotResultData>(reply);
    homurunIncentives =
        UtilJSON::DeserializeMembers<Baseball::Pennant::Incentive>(reply, "homurunIncentives");
    const JSONElement steps = reply.getElement("medalIncentives");
    // Without steps both optionals stay unset, which gives an empty next text and no pictures.
    if (!steps) return;
    UtilJSON::GetLong(totalMedal, "totalMedal", steps);
    if (const JSONElement next = UtilJSON::GetRecord(steps, "nextIncentive")) {
        nextIncentive = MedalIncentive();
        nextIncentive->Deserialize(next);
    }
    if (const JSONElement reached = steps.getElement("presentIncentives")) {
        presentIncentives =
            UtilJSON::DeserializeArray<MedalIncentive, MiracleSlot::Incentive>(reached);
    }
}

std::string MiracleSlotResultData::GetHomerunIncentive() const {
    std::string text = battleIncentives + "\n";
    for (const auto& incentive : homurunIncentives) text += incentive.text + "\n";
    text += "所持トッボメダル数:[00ff00]" + NumberText::Grouped(currentMedal) + "トッボメダル[-]";
    if (gainedReel != 0) {
        text += fmt::format("\n[ff00ff]{}Get！[-]", SlotSymbols::Of(gainedReel).title);
    }
    if (gainedSymbolBonusPoint > 0) {
        text += fmt::format("\nトッボラッシュゲージ[33cc33]{}%[-]UP！", gainedSymbolBonusPoint);
    }
    if (gainedReel == SlotSymbols::Diamond) text += "\n先発投手が１名回復！";
    return text;
}

std::string MiracleSlotResultData::GetNextIncentive() const {
    if (!nextIncentive) return "";
    const auto& rewards = nextIncentive->incentives;
    // With 1200 medals in total and the next step at 1500, the text asks for 300 more. Of several
    // rewards the first is named.
    return fmt::format(
        "総獲得トッボメダル数:[00ff00]{}トッボメダル[-]\nあと[00ff00]{}トッボメダル[-]獲得で\n"
        "[ff0000]{}[-]を受け取れます。",
        NumberText::Grouped(totalMedal), NumberText::Grouped(nextIncentive->medal - totalMedal),
        rewards.empty() ? "" : rewards.front().text);
}

std::vector<std::string> MiracleSlotResultData::GetPresentIncentiveURL() const {
    std::vector<std::string> urls;
    for (const MedalIncentive& step : presentIncentives.value_or(std::vector<MedalIncentive>())) {
        for (const std::string& url : step.GetImageURL()) urls.push_back(url);
    }
    return urls;
}

}  // namespace game
