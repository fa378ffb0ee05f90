/*
 * Keeps the present stadium and the table of what is known of each, in one model that GameData
 * holds and Shared makes when first asked. The deserializer builds a separate model from a reply,
 * entry by entry, and hands it to its caller.
 */
#include "game/play/stadium/StadiumDataModel.h"

#include <array>

#include "game/app/GameData.h"
#include "game/app/QuestCalls.h"
#include "game/data/JSONElement.h"

namespace game {

// Sets the type directly, as GetStadiumType only yields A to F.
FILL_CALLS(QuestCalls::SetTutorialStadium = [] {
    StadiumDataModel::Shared().CurrentStadium = StadiumType::STADIUM_TYPE_TUTORIAL;
})

const StadiumInfo* StadiumDataModel::Info() const {
    const auto found = StadiumDict.find(CurrentStadium);
    return found == StadiumDict.end() ? nullptr : &found->second;
}

StadiumDataModel& StadiumDataModel::Shared() {
    auto& shared = GameData::StadiumDataModel;
    if (!shared) shared = std::make_shared<StadiumDataModel>();
    return *shared;
}

StadiumType StadiumDataModel::GetStadiumType(int teamId) {
    constexpr std::array Homes{5, 2, 4, 6, 1, 3, 6, 5, 4, 3, 2, 5};  // of teams 1 to 12
    // Team 1 reads the first entry, 5, which is STADIUM_TYPE_E; team 6 reads 3, STADIUM_TYPE_C.
    // Numbers outside 1 to 12 get A.
    if (teamId < 1 || teamId > static_cast<int>(Homes.size())) return StadiumType::STADIUM_TYPE_A;
    return static_cast<StadiumType>(Homes[static_cast<size_t>(teamId - 1)]);
}

std::shared_ptr<StadiumDataModel> StadiumDataDeserializer::Deserialize(
    const JSONElement& jsonElem) {
    constexpr float Hundredth = 0.01f;
    auto model = std::make_shared<StadiumDataModel>();
    const auto read = [&](const std::string& key) {
        const auto* type = EnumTableOf(StadiumType{}).Find(key);
        if (!type) throw std::invalid_argument(key + "is not stadiumType");
        const JSONElement info = jsonElem.get(key);
        // The vectors come in hundredths, the rotation too: 250 becomes 2.5. Without "isDome", or
        // with a value other than 1, it has no roof.
        model->StadiumDict[static_cast<StadiumType>(type->value)] = {
            .BackScreenInfo = {.m_Position = info.getValueVector3("bsPosition", Hundredth),
                               .m_Rotation = info.getValueVector3("bsRotation", Hundredth),
                               .m_Scale = info.getValueVector3("bsScale", Hundredth)},
            .IsDome = info.ContainsKey("isDome") && info.getValueInt("isDome") == 1};
    };
    for (const std::string& key : jsonElem.getKeys()) {
        try {
            // Caught for each key, so that one bad entry doesn't cost the others.
            read(key);
        } catch (const std::exception& error) {
            Log::Warning("stadium {} is left out: {}", key, error.what());
        }
    }
    return model;
}

}  // namespace game
