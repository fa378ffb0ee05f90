/*
 * Puts a player's name and number together from text letters and digit planes, and lets a camera
 * draw them into a texture. Init must come first, as it looks up the nodes and notes the pose the
 * letters start from. SetData then hides what was there, wakes the camera, asks TeamPictures for
 * the digits and lays out both rows. Digits arrive through callbacks, so m_Loading and m_Drawings
 * together decide when the camera has seen the finished picture and may rest.
 */
#include "game/play/players/PlayersNumberCreator.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/View.h"
#include "engine/text/Utf8.h"
#include "game/play/players/TeamPictures.h"

namespace game {

COMPONENT(PlayersNumberCreator)

namespace {

// Degrees between two letters, by the length of the name.
constexpr std::array<float, 11> NAME_ANGLE_LIST{0, 14, 10, 10, 10, 8, 8, 8, 7, 7, 7};

Colour LetterColour(int64_t teamId) {
    switch (teamId) {
        case 1:
            return {0, 0.333f, 0.549f};
        case 2:
            return {0.388f, 0, 0.094f};
        case 3:
            return {0.039f, 0.094f, 0.211f};
        case 4:
            return {0.102f, 0.074f, 0.067f};
        case 6:
            return {0.043f, 0.117f, 0.235f};
        case 7:
            return {0.086f, 0.212f, 0.49f};
        case 8:
            return {0.082f, 0.18f, 0.479f};
        case 9:
            return {0.008f, 0, 0.094f};
        case 10:
            return {0.098f, 0.075f, 0.067f};
        case 11:
            return {0.698f, 0, 0.141f};
        case 12:
            return {0.102f, 0.074f, 0.067f};
        case 20:
            return {0.137f, 0.094f, 0.082f};
        default:
            return Colour::Black;
    }
}

// One sign is allowed, then one to nine digits: "+7" passes, while "" and "-" don't.
bool IsInteger(std::string_view text) {
    if (text.starts_with('-') || text.starts_with('+')) text.remove_prefix(1);
    return !text.empty() && text.size() < 10 &&
           std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

}  // namespace

void PlayersNumberCreator::Init() {
    for (size_t i = 0; i < m_NameList.size(); ++i) {
        m_NameList[i] = Owner().Find(fmt::format("Name/{}", i + 1))->Get<Text3D>();
    }
    for (size_t i = 0; i < m_NumberList.size(); ++i) {
        m_NumberList[i] = Owner().Find(fmt::format("Number/{}", i + 1));
    }
    // The first letter's pose serves for the whole name. It has to be read before ShowName has
    // turned that letter away from it.
    const Node& first = m_NameList[0]->Owner();
    m_DefaultPosition = first.Position();
    m_DefaultRotation = first.Rotation();
    HideAll();
    m_Camera = Owner().GetBelow<Camera>(Include::Inactive);
    // The cast gives null for a texture of another kind, and the camera is then left without a
    // target.
    m_Camera->target = dynamic_cast<RenderTexture*>(m_Picture.Get());
}

void PlayersNumberCreator::OnDraw(View& view) {
    // Other cameras' views are ignored. Drawings made while a digit is on its way don't count,
    // since they would lack it.
    if (&view.Eye() == m_Camera.Get() && m_Loading == 0) ++m_Drawings;
}

// Starts the count afresh, so that the camera makes its full number of drawings after the latest
// change, even if it was already at rest.
void PlayersNumberCreator::Draw() {
    m_Drawings = 0;
    m_Camera->SetEnabled(true);
    // Ends an earlier wait, so that just one routine decides when the camera rests.
    StopRoutines();
    StartRoutine(RestWhenDrawn());
}

Routine PlayersNumberCreator::RestWhenDrawn() {
    constexpr int Enough = 3;  // letters may need a new page of the font
    while (m_Loading > 0 || m_Drawings < Enough) co_await NextFrame();
    m_Camera->SetEnabled(false);
}

void PlayersNumberCreator::HideAll() {
    for (const auto& letter : m_NameList) letter->Owner().SetActive(false);
    for (const auto& digit : m_NumberList) digit->SetActive(false);
}

void PlayersNumberCreator::SetData(int64_t teamId, const std::string& number,
                                   const std::string& name) {
    // Hiding and drawing come before the check, so a refused number leaves an empty back and not
    // the last player's.
    HideAll();
    Draw();
    if (!IsInteger(number)) return;
    std::string digits;
    for (const char c : number) {
        if (c >= '0' && c <= '9') digits += c;
    }
    // Drops digits from the front: "1234" becomes "234".
    if (digits.size() > NUMBER_MAX_LEN) digits.erase(0, digits.size() - NUMBER_MAX_LEN);
    for (size_t i = 0; i < digits.size(); ++i) {
        // Plane 0 holds the ones, so the text is read from its far end: of "27", the 2 goes to
        // plane 1 and the 7 to plane 0.
        GetImage(static_cast<int>(digits.size() - 1 - i), teamId, digits[i] - '0');
    }
    // Must follow GetImage, which sets the widths that are added up here.
    ShowNumber(digits);
    ShowName(teamId, name);
}

void PlayersNumberCreator::SetData(int64_t teamId, int number, const std::string& name) {
    SetData(teamId, std::to_string(number), name);
}

void PlayersNumberCreator::GetImage(int plane, int64_t teamId, int digit) {
    const Ref<Node>& node = m_NumberList[static_cast<size_t>(plane)];
    const Ref<Renderer> renderer = node->Get<Renderer>();
    renderer->SetEnabled(false);
    // Counted before the request, because ShowDigit may call back before it returns, for instance
    // when there is no server address.
    ++m_Loading;
    // Shared by the copies of the callback. The first call settles the count in m_Loading; a later
    // one must leave it alone and wakes the camera again instead.
    const auto isLate = std::make_shared<bool>(false);
    TeamPictures::ShowDigit(node, teamId, digit, Bind(this, [this, renderer, isLate](bool isShown) {
                                if (std::exchange(*isLate, true))
                                    Draw();
                                else
                                    --m_Loading;
                                if (isShown) renderer->SetEnabled(true);
                            }));
    node->SetLocalScale({digit == 1 ? IMG_WIDTH_1 : IMG_WIDTH, IMG_HEIGHT, 1});
}

/// Centred, the ones at the +x end.
void PlayersNumberCreator::ShowNumber(const std::string& digits) {
    // For "17" the width is 70 + 84 = 154, so the right edge is 77. The 7 is centred at 77 - 42 =
    // 35, the 1 at -7 - 35 = -42.
    float width = 0;
    for (size_t i = 0; i < digits.size(); ++i) width += m_NumberList[i]->LocalScale().x;
    float right = width / 2;
    for (size_t i = 0; i < digits.size(); ++i) {
        Node& plane = *m_NumberList[i];
        plane.SetLocalPosition({right - plane.LocalScale().x / 2, 0, 0});
        plane.SetActive(true);
        right -= plane.LocalScale().x;
    }
}

void PlayersNumberCreator::ShowName(int64_t teamId, const std::string& name) {
    std::vector<std::string> letters;
    // Takes whole UTF-8 characters, not bytes. The limit of ten also keeps the index into
    // NAME_ANGLE_LIST within its eleven entries.
    for (std::string_view rest = name; !rest.empty() && letters.size() < NAME_MAX_LEN;) {
        letters.emplace_back();
        AppendCharacter(letters.back(), TakeCharacter(rest));
    }
    const float step = NAME_ANGLE_LIST[letters.size()];
    for (size_t i = 0; i < letters.size(); ++i) {
        Text3D& letter = *m_NameList[i];
        letter.text = letters[i];
        letter.colour = LetterColour(teamId);
        Node& node = letter.Owner();
        // Back to the common pose first, or the turn below would add to the one from the last
        // name.
        node.SetPosition(m_DefaultPosition);
        node.SetRotation(m_DefaultRotation);
        // Counts steps from the middle of the name. Four letters stand at 1.5, 0.5, -0.5 and -1.5,
        // which at 10 degrees a step gives 15, 5, -5 and -15.
        const float place = static_cast<float>(letters.size() - 1) / 2 - static_cast<float>(i);
        node.TurnAround(Owner().Position(), {0, 0, 1}, step * place);
        node.SetActive(true);
    }
}

}  // namespace game
