/*
 * Fills one cell of a pitcher list from a PitcherParam. Init writes the texts and icons and ends
 * with SetBallTypeImages, which lays out a badge for each type he throws. A cell can be filled
 * again for another pitcher.
 */
#include "game/pitching/duel/PitcherCell.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(PitcherCell)

namespace {

const char* MotionText(PitcherParam::MotionType motion) {
    using enum PitcherParam::MotionType;
    if (motion == MOTION_TYPE_SIDE) return "サイドスロー";
    return motion == MOTION_TYPE_UNDER ? "アンダースロー" : "オーバースロー";
}

std::string SeasonText(const std::string& season) {
    // Takes characters one, two and four: "1602" gives "2016Season.2". Shorter text gives an empty
    // label.
    if (season.size() < 4) return {};
    return fmt::format("20{}Season.{}", season.substr(0, 2), season[3]);
}

}  // namespace

void PitcherCell::Init(const PitcherParam& param) {
    // Without a texture manager the picture is skipped and the rest is still filled in.
    if (const auto& pictures = App::Texture()) {
        pictures->load(m_CardImage.Get(), param.SmallThumbnailUrl());
    }
    const bool isRight = param.Type() == PitcherParam::PitcherType::RIGHT_HAND;
    m_NameText->SetText(param.Name());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, param.Team());
    m_RightIcon->SetActive(isRight);
    m_LeftIcon->SetActive(!isRight);
    m_SeasonText->SetText(SeasonText(param.Season()));
    m_LevelText->SetText(param.strLevel());
    m_MotionText->SetText(MotionText(param.Motion()));
    m_FastText->SetText(std::to_string(param.Fast()));
    m_ControlText->SetText(std::to_string(param.Control()));
    m_BreakingText->SetText(std::to_string(param.Breaking()));
    SetBallTypeImages(param.BallTypes());
}

void PitcherCell::SetBallTypeImages(const std::vector<PitchType>& ballTypes) {
    constexpr float gap = 5;
    // Switched off first, or a cell filled anew would keep badges of the pitcher before.
    for (const auto& badge : m_BallTypeImages) badge->Owner().SetActive(false);
    float x = 0, y = FIRSTPOSITIONY;
    for (const PitchType type : ballTypes) {
        const auto index = static_cast<size_t>(type);
        if (index >= m_BallTypeImages.size()) continue;
        Widget& badge = *m_BallTypeImages[index];
        const float width = static_cast<float>(badge.Width()) + gap;
        // With badges 150 wide, three fit (465 of 470) and the fourth starts the second row. The
        // test for x > 0 keeps an overwide first badge in its row.
        if (x > 0 && x + width >= BALLTYPEWIDTH) {
            x = 0;
            y = SECONDPOSITIONY;
        }
        badge.Owner().SetLocalPosition({x + INITPOSITIONX, y, 0});
        badge.Owner().SetActive(true);
        x += width;
    }
}

}  // namespace game
