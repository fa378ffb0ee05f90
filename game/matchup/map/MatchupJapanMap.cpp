/*
 * Brings the model of the country and its materials in from the MATCHUP2016 bundle. The manager
 * hangs the model under its own node, and the component on the model dresses land, sea and sky.
 * Without a bundle manager both leave things as they are.
 */
#include "game/matchup/map/MatchupJapanMap.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(MatchupJapanMap)
COMPONENT(MatchupJapanMapManager)

void MatchupJapanMap::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    const auto dress = [&](const Ref<MeshRenderer>& part, const char* material) {
        part->SetSharedMaterial(bundles->Load<Material>(AssetBundleId::MATCHUP2016, material));
    };
    dress(m_Japan, "worldmap_base01");
    dress(m_Sea, "sea");
    dress(m_Sky, "sky");
}

void MatchupJapanMapManager::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    m_JapanMap = bundles->LoadGameobject(AssetBundleId::MATCHUP2016, "JapanMap", true);
    // m_JapanMap then stays null, which SetShown checks for.
    if (!m_JapanMap) return;
    m_JapanMap->SetParent(&Owner(), Keep::LocalPlace);
    m_JapanMap->SetLocalPosition(m_JapanMapPos);
    m_JapanMap->SetLocalScale(Vec3(1));
}

}  // namespace game
