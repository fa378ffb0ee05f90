/*
 * Fills the panel of the batter or pitcher now at work and renders a black figure of the batter
 * into a texture. Both Setup overloads hand the common part to ShowPlayer and the rows of the day
 * to ShowDay, whose row count GetBottomPos later needs to tell where the panel ends. The figure
 * exists only once Init has loaded its prefab; until then LoadTexture and SetLR return without
 * doing anything.
 */
#include "game/livescore/PublicViewingCurrentPlayerUI.h"

#include "engine/graphics/Renderer.h"
#include "engine/motion/Animator.h"
#include "game/app/Common.h"
#include "game/livescore/PublicViewingPicture.h"
#include "game/livescore/PublicViewingUtil.h"
#include "game/play/players/TeamPictures.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/AddChild.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(PublicViewingCurrentPlayerUI)
COMPONENT(PublicViewingBatterModel)

// The players

void PublicViewingCurrentPlayerUI::ShowPlayer(const PublicViewing::GameCurrentPlayer& player) {
    PublicViewingPicture::ShowMark(m_TeamMark, player.teamId);
    m_PlayerName->SetText(player.name);
    // Exactly one of the two is active: the sprite stands in when the server names no picture.
    m_ThumbnailSprite->Owner().SetActive(player.img.empty());
    m_Thumbnail->Owner().SetActive(!player.img.empty());
    ShowRowPicture(m_Thumbnail, player.img);
}

void PublicViewingCurrentPlayerUI::Setup(const PublicViewing::GameCurrentBatterData& batter) {
    ShowPlayer(batter);
    m_Record1->SetText("打率 " + batter.avg);
    m_Record2->SetText(fmt::format("{}本 {}打点", batter.hr, batter.rbi));
    m_Obi->SetSprite("thumb_Dasha");
    m_ObiText->SetText(fmt::format("{}番打者", batter.lineup));
    std::vector<Line> lines;
    for (const PublicViewing::BatterRecord& record : batter.records) {
        // The title is the number of the at-bat counted from 1, taken from the rows already added
        // and not from the record's seq. The prefix is a colour code that turns the present at-bat
        // red.
        lines.push_back({std::to_string(lines.size() + 1),
                         (record.active ? "[ff0000]" : "") + record.record()});
    }
    ShowDay(lines);
}

void PublicViewingCurrentPlayerUI::Setup(const PublicViewing::GameCurrentPitcherData& pitcher) {
    ShowPlayer(pitcher);
    m_Record1->SetText("防御率 " + pitcher.era);
    m_Record2->SetText(fmt::format("{}勝 {}敗 {}S", pitcher.wins, pitcher.losses, pitcher.saves));
    m_Obi->SetSprite("thumb_Toushu");
    m_ObiText->SetText("投手");
    ShowDay({{"投球", std::to_string(pitcher.balls)},
             {"被安", std::to_string(pitcher.hitsAllowed)},
             {"失点", std::to_string(pitcher.runsAllowd)}});
}

void PublicViewingCurrentPlayerUI::ShowDay(const std::vector<Line>& lines) {
    // Kept for GetBottomPos, since the list of rows can be longer than what is shown.
    m_count = lines.size();
    AddRows(m_lstTodaysResult, m_count, 2);
    for (size_t i = 0; i < m_lstTodaysResult.size(); ++i) {
        const Ref<Node>& row = m_lstTodaysResult[i];
        // Rows left over from a player with a longer day are hidden, not removed, so the index
        // must be checked before lines is read.
        row->SetActive(i < m_count);
        if (i >= m_count) continue;
        // Y grows upwards. With the default sizes the third row (i = 2) lies at -220 - 60 = -280.
        row->SetLocalPosition({0, -m_HeadHeight - m_RowHeight * static_cast<float>(i), 0});
        SetText(*row, "num", lines[i].title);
        SetText(*row, "text", lines[i].value);
    }
}

// Valid for the rows of the last Setup. With the default sizes and three rows the bottom is 220 +
// 90 = 310 below the panel's own position; without rows only the head counts.
float PublicViewingCurrentPlayerUI::GetBottomPos() const {
    return Owner().LocalPosition().y - m_HeadHeight - m_RowHeight * static_cast<float>(m_count);
}

// The figure

void PublicViewingBatterModel::Init() {
    // The panel calls this at each opening, but the figure and its texture are made once. After a
    // failed load m_Model is still null, so the next call tries again.
    if (m_Model) return;
    constexpr int width = 320, height = 400, samples = 4;
    const std::string path = Common::PrefabPath(PrefabPathListEnum::BATTER_MODEL,
                                                GameResolutionType::HIGH, "BATTER_TYPE_A");
    const Ref<Node> figure = Template::Load(path);
    if (!figure) return;
    m_Model = &AddChild(Owner(), *figure);
    m_Model->Find("B_hand_parts/B_hnd_default")->SetActive(false);
    m_picture = std::make_unique<engine::RenderTexture>(width, height, samples);
    m_Camera->target = m_picture.get();
    m_View->SetTexture(m_picture.get());
    Blacken();
}

// Gives back the pictures of the same four parts that LoadTexture fills. The camera holds a plain
// pointer to m_picture, so it is cleared before the texture goes away with this component.
void PublicViewingBatterModel::OnDestroy() {
    if (m_Model) {
        for (const char* part : {"B_body", "B_head_parts/B_head_met_R", "B_head_parts/B_head_met_L",
                                 "B_hand_parts/B_hnd_Wristband"}) {
            TeamPictures::Release(m_Model->Find(part));
        }
    }
    if (m_Camera) m_Camera->target = nullptr;
}

/// Skin and all that has no picture yet, in materials of his own: the batting game shares the
/// others.
void PublicViewingBatterModel::Blacken() {
    // Inactive ones count too, since SetLR hides one of the two helmets.
    for (const auto& renderer : m_Model->GetAllBelow<engine::Renderer>(Include::Inactive)) {
        for (const auto& material : renderer->OwnMaterials()) {
            if (material) material->colour = Colour::Black;
        }
    }
}

void PublicViewingBatterModel::LoadTexture(int teamId) {
    // The exchange stores the new club while comparing it with the old, so the same club again
    // costs nothing. Without a model it isn't reached, and the club can still be loaded once there
    // is one.
    if (!m_Model || std::exchange(m_teamId, teamId) == teamId) return;
    Blacken();
    TeamPictures::ShowUniform(m_Model->Find("B_body"), "B_mat_uniform", teamId);
    TeamPictures::ShowHelmet(m_Model->Find("B_head_parts/B_head_met_R"), teamId);
    TeamPictures::ShowHelmet(m_Model->Find("B_head_parts/B_head_met_L"), teamId);
    TeamPictures::ShowWristband(m_Model->Find("B_hand_parts/B_hnd_Wristband"), teamId);
}

void PublicViewingBatterModel::SetLR(bool bRight) {
    if (!m_Model) return;
    constexpr float behind = 180, aside = 4.5f;
    m_Model->Find("B_head_parts/B_head_met_R")->SetActive(bRight);
    m_Model->Find("B_head_parts/B_head_met_L")->SetActive(!bRight);
    m_Model->FindDeep("B_bat_Rswing")->SetActive(bRight);
    m_Model->FindDeep("B_bat_Lswing")->SetActive(!bRight);
    // The camera looks from 184.5 degrees for a right-handed batter and from 175.5 for a
    // left-handed one.
    m_Camera->Owner().SetLocalRotation(FromEuler({0, behind + (bRight ? aside : -aside), 0}));
    // Animation layer 1 has full weight for the left-handed batter and none for the right-handed
    // one.
    m_Model->GetBelow<engine::Animator>(Include::Inactive)->SetLayerWeight(1, bRight ? 0 : 1);
}

}  // namespace game
