/*
 * Dresses runner figures in their team's pictures and places them on the bases. SetRunner throws
 * away the figures of the last call and copies the template anew for each occupied base, so
 * m_CurrentRunners holds just the copies now standing. Each copy releases its pictures through
 * RemoveMaterial when it is destroyed.
 */
#include "game/events/slugger/batting/RunnerModel.h"

#include "game/play/players/TeamPictures.h"

namespace game {

COMPONENT(RunnerModel)
COMPONENT(BattingYakyuBanRunnerPositioner)

void RunnerModel::Init(const BatterParam& param) {
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    LoadTexture(param.TeamId(), param.Race());
}

void RunnerModel::LoadTexture(int64_t teamId, BatterParam::RaceType race) {
    TeamPictures::ShowUniform(m_MainSurface, "chr_uni_gian", teamId);
    TeamPictures::ShowHelmet(m_Helmet_R, teamId);
    TeamPictures::ShowHelmet(m_Helmet_L, teamId);
    TeamPictures::ShowWristband(m_Wristband, teamId);
    TeamPictures::ShowSkin(m_SkinSurface.at(0), "chr_skin_A", ToText(race));
    TeamPictures::ShowSkin(m_SkinSurface.at(1), "", ToText(race));
}

void RunnerModel::RemoveMaterial() {
    for (const Ref<Node>& part :
         std::initializer_list<Ref<Node>>{m_MainSurface, m_Helmet_R, m_Helmet_L, m_Wristband}) {
        TeamPictures::Release(part);
    }
    for (const auto& part : m_SkinSurface) TeamPictures::Release(part);
}

void BattingYakyuBanRunnerPositioner::SetRunner(const YakyuBanData& data) {
    // Light mode leaves before the old figures are destroyed, so the list stays as it is.
    if (data.lightMode) return;
    for (const auto& runner : m_CurrentRunners) World::Destroy(runner);
    m_CurrentRunners.clear();
    const auto runners = data.GetRunnerParam();
    // Runners and bases are matched by index: {A, none, B} puts A on the first position and B on
    // the third. Entries beyond the shorter list are ignored.
    for (size_t i = 0; i < runners.size() && i < m_PositionBases.size(); ++i) {
        if (!runners[i]) continue;
        Node& runner = World::Copy(m_Runner, &Owner());
        runner.SetActive(true);
        runner.Get<RunnerModel>()->Init(*runners[i]);
        // Init has just set position and rotation to zero, so those of the base must be applied
        // after it.
        runner.SetLocalPosition(m_PositionBases[i]->LocalPosition());
        runner.SetLocalRotation(m_PositionBases[i]->LocalRotation());
        m_CurrentRunners.emplace_back(&runner);
    }
}

}  // namespace game
