/*
 * Helpers that the league's screens share for pictures, level digits, choices, member pages and
 * the buttons in rows. A row button carries its row number behind its name: NumberButtons writes
 * it, and ActionOf takes it off again to tell what the button does. Both rely on names whose own
 * part doesn't end in a digit.
 */
#include "game/league/LeagueWidgets.h"

#include "game/data/GlobalDataManager.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/Button.h"

namespace game {

namespace {

std::string_view WithoutNumber(std::string_view name) {
    // "Select_Cansel03" is cut behind its last letter. A name of digits alone, or an empty one,
    // finds no such place and gives an empty view.
    const size_t last = name.find_last_not_of("0123456789");
    return name.substr(0, last == name.npos ? 0 : last + 1);
}

}  // namespace

void LeagueWidgets::ShowPicture(const Ref<PictureView>& view, const std::string& path) {
    ShowRowPicture(view, League::LeagueData::Top().baseUrlInfo.ReplaceBaseUrl(path));
}

void LeagueWidgets::ShowLevel(const std::vector<Ref<SpriteView>>& digits, int level,
                              std::string_view prefix) {
    // Level 7 becomes "07". Level 123 stays "123", of which two sprites show "12"; sprites beyond
    // the text keep what they had.
    const std::string text = fmt::format("{:02}", level);
    for (size_t i = 0; i < digits.size() && i < text.size(); ++i) {
        digits[i]->SetSprite(fmt::format("{}{}", prefix, text[i]));
        digits[i]->SizeToSprite();
    }
}

void LeagueWidgets::ShowChoice(const std::vector<Ref<SpriteView>>& buttons, int chosen) {
    for (size_t i = 0; i < buttons.size(); ++i) {
        // An index outside the list, such as -1, leaves all buttons unchosen.
        const bool isChosen = static_cast<int>(i) == chosen;
        buttons[i]->SetSprite(isChosen ? "select_buttonA" : "select_button");
        // The words on it stand out from both.
        if (const auto label = buttons[i]->Owner().GetBelow<Label>(Include::Inactive)) {
            label->SetColour(isChosen ? Colour::White : Colour(0.13f, 0.19f, 0.25f, 1));
        }
    }
}

void LeagueWidgets::ShowPressable(Node& button, bool pressable) {
    ShowEnabled(button, pressable);
    // The look alone wouldn't stop a click. The node must have a Button of its own.
    button.Get<Button>()->SetEnabled(pressable);
}

bool LeagueWidgets::IsPlayer(const std::string& userId) {
    return userId == GlobalDataManager::I()->m_Account.userID;
}

void LeagueWidgets::OpenMember(const std::string& userId, std::string_view situation) {
    if (IsPlayer(userId)) return;
    // User "42" with situation "5" gives "/guild2/status?otherId=42&sn=LeagueRoot&si=5"; without a
    // situation the address ends after the ID.
    const std::string back =
        situation.empty() ? "" : fmt::format("&sn=LeagueRoot&si={}", situation);
    OpenPage("/guild2/status?otherId=" + userId + back);
}

void LeagueWidgets::NumberButtons(const Node& row, size_t number) {
    for (const auto& button : row.GetAllBelow<Button>(Include::Inactive)) {
        Node& node = button->Owner();
        if (!node.Name().starts_with("Select_")) continue;
        // The old number goes first, so a row that is used again turns "Select_Cansel03" into
        // "Select_Cansel12" and not into "Select_Cansel0312".
        node.SetName(fmt::format("{}{:02}", WithoutNumber(node.Name()), number));
    }
}

std::string_view LeagueWidgets::ActionOf(const Node& button) {
    return WithoutNumber(button.Name());
}

}  // namespace game
