/*
 * Fills the display of a batting order and moves the mark along its rows. Names and positions are
 * each built as one text with a line per batter, which keeps the two labels in step. The pitcher
 * has a label of his own, so he can change without the order being built anew.
 */
#include "game/playback/battle/OrderController.h"

#include "engine/text/Utf8.h"
#include "game/app/Baseball_System.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"

namespace game::Playback {

COMPONENT(OrderController)
COMPONENT(CurrentOrderPlate)
COMPONENT(OffenceOrderController)

void OrderController::Init(const MatchResult& match) {
    const bool isLeft = m_guiSide == CommonDef::GUISide::Left;
    const int side = isLeft ? match.MyOffenceOrder : match.OpponentOffenceOrder();
    const auto& players = match.TeamDataList[side].PlayerDict;
    if (players.empty()) {
        Debug::LogError(
            "PlayerList is empty!!! Is initialization of MatchResult completed correctly?");
    }
    std::string names, positions;
    for (const auto& [key, player] : players) {
        // Ends at the first key above nine, so it relies on the keys coming in ascending order.
        if (key > MAX_DISPLAY_BATTERS) break;
        names += ShortName(player->FamilyName) + "\n";
        positions += Baseball_System::Util::GetPositionShortName(player->Position) + "\n";
    }
    m_playerNamesTextMesh->SetText(names);
    // Each position ends with a line break, so the P gets a line of its own below the last batter.
    m_positionsTextMesh->SetText(positions + "P");
    const auto pitcher = match.GetCurrentPitcher(side);
    m_pitcherTextMesh->SetText(pitcher ? ShortName(pitcher->FamilyName) : "");
}

void OrderController::UpdatePitcherName(const MatchResult& match) {
    const auto pitcher = match.GetCurrentPitcher();
    const std::string name = pitcher ? ShortName(pitcher->FamilyName) : "";
    if (!name.empty()) m_pitcherTextMesh->SetText(name);
}

// Counts UTF-8 characters, as a cut by bytes could split one. For five characters of three bytes,
// rest keeps 3 of the 15 bytes and the first 12 are returned.
std::string OrderController::ShortName(const std::string& familyName) {
    std::string_view rest = familyName;
    for (int i = 0; i < MAX_DISPLAY_CHARS && !rest.empty(); ++i) TakeCharacter(rest);
    return familyName.substr(0, familyName.size() - rest.size());
}

void CurrentOrderPlate::MoveOrder(int order) {
    if (order == 0) {
        return Debug::LogWarning("current order is 0... It should be 1 or greater.");
    }
    m_order = order;
    Vec3 position = Owner().LocalPosition();
    // Measured from the place at wake-up, so calls don't add up. With cells of 36, order 1 is at
    // startY and row 10 is 324 lower.
    position.y = startY - cellHeight * static_cast<float>(order - 1);
    Owner().SetLocalPosition(position);
}

void OffenceOrderController::Setup(const TeamData& team) {
    m_offenceOrderText->SetText(
        Common::Msg(team.Side == 0 ? MsgListEnum::OFFENCE_FIRST : MsgListEnum::OFFENCE_SECOND));
    if (team.Id > 0) m_plateSprite->SetSprite(fmt::format("plays_{:02}", team.Id));
}

}  // namespace game::Playback
