/*
 * Turns the server's JSON into the records of the training camp. Plain members are filled by
 * UtilJSON from their field lists, while cards, camps and nested lists are built here by hand.
 * Most readers accept a reply that lacks a part.
 */
#include "game/events/camp/data/CampData.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/data/UtilJSON.h"

namespace game::QuizBatting {

std::string CampData::GetThumbnailUrl() const {
    return charaImgPath.empty() ? "" : charaImgPath + ".jpg";
}

Camp ReadCamp(const JSONElement& camp) {
    return std::make_shared<CampData>(UtilJSON::Deserialize<CampData>(camp));
}

Camps ReadCamps(const JSONElement& reply, std::string_view key) {
    Camps camps;
    const JSONElement list = UtilJSON::GetRecord(reply, key);
    // A missing list gives an empty result, the same as a list without camps.
    if (!list.isList()) return camps;
    for (const JSONElement camp : list) camps.push_back(ReadCamp(camp));
    return camps;
}

std::string WithLines(std::string_view text) {
    return Replace(text, "<br>", "\n");
}

void CampChara::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize<CampChara, TrainingComfirm>(*this, element);
    // The card is not among the FIELDS, so the call above leaves it out.
    userChara = Dugout::CharaData::Create(element.getElement("userChara"));
}

int CampChara::SubAbCount() const {
    const auto& ids = userChara->SubabilityIds;
    // An id of 0 is an empty slot: 12, 0, 7 counts as 2.
    return static_cast<int>(std::ranges::count_if(ids, [](int id) { return id != 0; }));
}

void SelectCampCharaData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    // Without a record the former camp stays. With one, campData points to a new object, and
    // whoever shares the old one keeps the old values. The cards below are replaced in either
    // case.
    if (const JSONElement camp = UtilJSON::GetRecord(reply, "campData")) campData = ReadCamp(camp);
    campCharas.clear();
    if (const JSONElement cards = reply.getElement("campCharas"); cards.isList()) {
        for (const JSONElement card : cards) {
            campCharas.push_back(std::make_shared<CampChara>());
            campCharas.back()->Deserialize(card);
        }
    }
    subAbilities = UtilJSON::DeserializeMembers<SubAblitiy>(reply, "subAbilities");
}

std::string SelectCampCharaData::GetSubAbilityText(int id) const {
    const auto found = std::ranges::find(subAbilities, id, &SubAblitiy::id);
    return found == subAbilities.end() ? "" : found->text;
}

void SelectCampCharaData::UpdateCampChara(const std::string& ucId, const JSONElement& userCharas) {
    const auto found =
        std::ranges::find(campCharas, ucId, [](const auto& chara) { return chara->userChara->id; });
    // An unknown card or an empty list changes nothing. Otherwise only userChara is exchanged; the
    // entry's forecast values, such as lv and exp, stay as they were.
    if (found == campCharas.end() || !userCharas.isList() || userCharas.getCount() == 0) return;
    (*found)->userChara = Dugout::CharaData::Create(userCharas.get(0));
}

void BoxList::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    items = UtilJSON::DeserializeMembers<BoxItem>(reply, "items");
}

void EffectParam::Deserialize(const JSONElement& element) {
    const auto read = [&](const char* key, Dugout::Chara& card) {
        // A key that is missing leaves its card as it was, so either one may come alone.
        if (const JSONElement json = UtilJSON::GetRecord(element, key))
            card = Dugout::CharaData::Create(json);
    };
    read("beforeBase", beforeBase);
    read("afterBase", afterBase);
}

}  // namespace game::QuizBatting
