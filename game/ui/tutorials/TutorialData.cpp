/*
 * Turns the JSON record of one tutorial into a TutorialData and judges whether that can be shown.
 * Deserialize reads the ids, the optional panel height and then each page through ReadPage.
 * GetDataStatus later compares pages and height to tell a complete record from one whose pages
 * must still be fetched or one that contradicts itself.
 */
#include "game/ui/tutorials/TutorialData.h"

#include "game/data/UtilJSON.h"

namespace game {

namespace {

TutorialData::TutorialMessageData ReadPage(const JSONElement& element) {
    const JSONElement arrow = element.getElement("arrowParam");
    if (!arrow) throw std::invalid_argument("a page has no \"arrowParam\"");
    // A coordinate or angle that is left out counts as 0; only the arrow object itself is
    // required.
    auto number = [&](std::string_view key) {
        return arrow.ContainsKey(key) ? static_cast<float>(arrow.getValueInt(key)) : 0.0f;
    };
    auto text = [](const JSONElement& from, std::string_view key) {
        return from.ContainsKey(key) ? from.getValueString(key) : std::string();
    };
    return {.TutorialTitle = text(element, "title"),
            .TutorialText = text(element, "text"),
            .ArrowPosition = {number("x"), number("y"), 0},
            .ArrowRotate = FromEuler({0, 0, number("r")}),
            .CameraPath = text(arrow, "camera"),
            .TargetGameobjectName = text(arrow, "gameObject")};
}

}  // namespace

TutorialData::Status TutorialData::GetDataStatus() const {
    if (!TutorialMessageDatas) return Status::BROKEN;
    const bool hasPages = !TutorialMessageDatas->empty();
    // Pages and height must come together: two pages with a height are VALID, no pages and no
    // height NOT_INITIALIZED, two pages without a height BROKEN.
    if (hasPages != PopupPositionY.has_value()) return Status::BROKEN;
    return hasPages ? Status::VALID : Status::NOT_INITIALIZED;
}

TutorialData TutorialDeserializer::Deserialize(const JSONElement& jsonElem) {
    TutorialData data;
    data.TutorialId = static_cast<TutorialIds>(GetIntFromJson(jsonElem, "id", false));
    data.NextTutorialId =
        static_cast<TutorialIds>(GetIntFromJson(jsonElem, "nextTutorialId", false));
    if (UtilJSON::HasValue(jsonElem, "param")) {
        data.PopupPositionY = GetFloatFromJson(jsonElem, "param", false);
    }
    if (!jsonElem.ContainsKey("msgs")) {
        // Without a list GetDataStatus reports BROKEN, which differs from an empty list.
        data.TutorialMessageDatas.reset();
        return data;
    }
    for (const JSONElement page : jsonElem.get("msgs")) {
        data.TutorialMessageDatas->push_back(ReadPage(page));
    }
    return data;
}

}  // namespace game
