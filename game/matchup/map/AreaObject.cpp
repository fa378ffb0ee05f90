/*
 * Turns the node tree of a world model into a WorldObject, guided by the names of the nodes. The
 * constructor takes the world's number from the model and passes each child that ends in two
 * digits to ReadArea, which hands the parts of that place to the readers for buttons, lines,
 * treasure boxes and the balloon. Parts that a model lacks stay null, so users have to check them.
 * The balloon is stored in the world, while its area keeps just a flag.
 */
#include "game/matchup/map/AreaObject.h"

#include <algorithm>
#include <optional>

#include "engine/core/Text.h"
#include "game/app/Debug.h"
#include "game/matchup/MatchupData.h"

namespace game {

namespace {

/// The digits at the end of a name, if it has exactly as many, or more.
std::optional<int> NumberAtEnd(std::string_view name, size_t digits) {
    // Looks at the last characters alone: for two digits AREA_12 gives 12, and AREA_7 gives
    // nothing because of the underscore.
    if (name.size() < digits) return {};
    int number = 0;
    for (const char c : name.substr(name.size() - digits)) {
        if (c < '0' || c > '9') return {};
        number = number * 10 + (c - '0');
    }
    return number;
}

bool Has(std::string_view name, std::string_view part) {
    return name.find(part) != name.npos;
}

void ReadButton(AreaObject& area, const Ref<Node>& node) {
    area.button = node->Get<Button>();
    if (!area.button) return;
    for (const Ref<Node>& child : node->Children()) {
        const std::string name = ToUpper(child->Name());
        const auto sprite = child->Get<SpriteView>();
        if (!sprite) continue;
        if (name == "STATE" && !area.state) {
            area.state = sprite;
        } else if (Has(name, "STAR")) {
            // Names without a number count as 0 and are skipped, as are numbers beyond the array.
            // STAR_03 goes to index 2.
            const int number = NumberAtEnd(name, 2).value_or(0);
            if (number < 1 || number > static_cast<int>(area.stars.size())) continue;
            sprite->SetSprite(MatchupUtil::GetAreaStateStarName(0));
            area.stars[static_cast<size_t>(number - 1)] = sprite;
        }
    }
}

void ReadLine(AreaObject& area, const Ref<Node>& node) {
    area.line = node->Get<Renderer>();
    if (!area.line) return;
    // Kept because SetupArea puts another texture on this material once the area is done, and
    // needs the model's own for the others.
    area.lineTexture = area.line->OwnMaterial()->mainTexture;
    area.lineUvScroller = node->Get<MatchupMapAreaLineUVScroller>();
    area.lineAreaOpenUvScroller = node->Get<MatchupMapAreaOpenLineScroller>();
    // Both scrollers move the same line, so the opening one stays off until an opening needs it.
    if (area.lineUvScroller) area.lineUvScroller->SetEnabled(true);
    if (area.lineAreaOpenUvScroller) area.lineAreaOpenUvScroller->SetEnabled(false);
}

void ReadTreasureBox(AreaObject& area, const Ref<Node>& node) {
    area.treasureBoxClose = node;
    // A box without a Button leaves a button read earlier in place.
    if (const auto button = node->Get<Button>()) area.button = button;
    area.treasureBoxAnimator = node->Get<Animator>();
    for (const Ref<Node>& child : node->Children()) {
        if (!Has(ToUpper(child->Name()), "TOP")) continue;
        area.treasureBoxCloseTop = child;
        // The animation may move the lid; SetupBonusArea puts it back here.
        area.treasureBoxCloseTopPos = child->LocalPosition();
        return;
    }
}

}  // namespace

WorldObject::WorldObject(const Ref<Node>& model) : sceneObject(model) {
    // A model whose name lacks the four digits gets 0.
    modelWorldId = NumberAtEnd(model->Name(), 4).value_or(0);
    for (const Ref<Node>& place : model->Children()) {
        if (const auto number = NumberAtEnd(place->Name(), 2)) ReadArea(place, *number);
    }
}

void WorldObject::ReadArea(const Ref<Node>& place, int number) {
    AreaObject area;
    area.id = number;
    area.sceneObject = place;
    area.bonus = Has(ToUpper(place->Name()), "BONUS");
    for (const Ref<Node>& part : place->Children()) {
        const std::string name = ToUpper(part->Name());
        // The order of the tests counts: a name with both BALLOON and BUTTON is read as a balloon.
        if (Has(name, "BALLOON")) {
            area.hasBalloon = true;
            ReadBalloon(part);
        } else if (Has(name, "BUTTON") || Has(name, "STADIUM")) {
            area.stadium = Has(name, "STADIUM");
            ReadButton(area, part);
        } else if (name == "LINE") {
            ReadLine(area, part);
        } else if (name == "TREASUREBOX") {
            ReadTreasureBox(area, part);
        } else if (name == "TREASUREBOX_OPEN") {
            area.treasureBoxOpen = part;
        }
    }
    areas.push_back(std::move(area));
}

// If a model has several balloons, the last one read stays.
void WorldObject::ReadBalloon(const Ref<Node>& node) {
    balloon = node;
    balloonAnim = node->GetBelow<Animator>(Include::Inactive);
    if (!balloonAnim) Debug::LogError("balloon animator is null");
    // Compares the whole name, so that ROGO_MODEL doesn't also match ROGO_MODEL_FINISH.
    const auto logo = [&](std::string_view name) -> Ref<Renderer> {
        const Ref<Node> found =
            node->FindDeep([name](const Node& part) { return ToUpper(part.Name()) == name; });
        return found ? found->Get<Renderer>() : nullptr;
    };
    balloonNormal = logo("ROGO_MODEL");
    balloonComplete = logo("ROGO_MODEL_FINISH");
}

// Bonus places and the others are numbered apart, so it takes both number and kind to tell a
// place. The pointer goes into areas and is good only while that vector is unchanged.
const AreaObject* WorldObject::Find(int number, bool bonus) const {
    const auto found = std::ranges::find_if(
        areas, [=](const AreaObject& area) { return area.id == number && area.bonus == bonus; });
    return found == areas.end() ? nullptr : &*found;
}

}  // namespace game
