/*
 * Scrolls the sea's waves, finds the places of the areas and moves the camera between them. On
 * begin the manager loads the map under its parent node and hands the material of "map/sea1" to
 * the water component, which then rewrites its offset and matrices from the clock frame by frame.
 * Area numbers become stadium nodes through the map UI. Setup puts the camera there at once, while
 * MoveCamera glides to it.
 */
#include "game/events/leaguebattle/BrixaSeries_MapManager.h"

#include "engine/graphics/Renderer.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BrixaSeries_WaterSimple)
COMPONENT(BrixaSeries_EarthMapUI)
COMPONENT(BrixaSeries_MapManager)

// The sea

void BrixaSeries_WaterSimple::OnFrame() {
    // There is no material until the map has loaded and its sea was found.
    if (!m_Mat) return;
    const Vec4 speed = m_Mat->GetVector("WaveSpeed");
    const float scale = m_Mat->GetFloat("_WaveScale");
    if (scale == 0) return;
    // Keeping just the fraction makes the waves repeat within 0 to 1. With speed 2, scale 0.5 and
    // a time of 50, 2 * 0.5 * 50 / 20 = 2.5 becomes 0.5.
    const Vec4 offset = glm::fract(speed * (scale * static_cast<float>(Time::Now()) / 20));
    m_Mat->SetVector("_WaveOffset", offset);
    const auto place = [](float x, float y, Vec3 size) {
        return glm::scale(glm::translate(Mat4(1), Vec3(x, y, 0)), size);
    };
    const Vec3 size(1 / scale, 1 / scale, 1);
    m_Mat->SetMatrix("_WaveMatrix", place(offset.x, offset.y, size));
    m_Mat->SetMatrix("_WaveMatrix2", place(offset.z, offset.w, size * 0.45f));
}

// The areas

void BrixaSeries_EarthMapUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    if (m_SelectCallback) m_SelectCallback(obj, nNum);
}

Ref<Node> BrixaSeries_EarthMapUI::GetStadium(int nAreaId) const {
    // Areas count from 1: area 1 is m_Stadium[0], while 0 or a number past the end gives null.
    const bool isThere = nAreaId >= 1 && nAreaId <= static_cast<int>(m_Stadium.size());
    return isThere ? m_Stadium[nAreaId - 1] : nullptr;
}

Vec3 BrixaSeries_EarthMapUI::GetStadiumPosition(int nAreaId) const {
    const Ref<Node> stadium = GetStadium(nAreaId);
    return stadium ? stadium->Position() : Vec3(0);
}

// The map

void BrixaSeries_MapManager::OnBegin() {
    m_EarthMapUI->SetSelectCallback(Bind(this, &BrixaSeries_MapManager::EarthMapSelectCallback));
    m_Map = AssetBundleManager::order()->LoadGameobject(AssetBundleId::BRIXASERIES_2015_ATLAS,
                                                        "BrixaSeriesEarthMap", true);
    if (!m_Map) return;
    m_Map->SetParent(m_MapParent, Keep::LocalPlace);
    if (const Ref<Node> sea = m_Map->Find("map/sea1")) {
        m_WaterSimple->Setup(sea->Get<Renderer>()->SharedMaterial());
    }
}

void BrixaSeries_MapManager::Setup(BrixaSeries_TopScene&, int nAreaId) {
    if (!m_EarthMapUI->GetStadium(nAreaId)) return;
    // A glide still under way would pull the camera off its new place.
    Tween::Stop(m_CameraParent);
    m_CameraParent->SetPosition(m_EarthMapUI->GetStadiumPosition(nAreaId));
}

void BrixaSeries_MapManager::MoveCamera(int nAreaId) {
    if (!m_EarthMapUI->GetStadium(nAreaId)) return;
    Tween::Stop(m_CameraParent);
    Tween::Move(m_CameraParent, m_EarthMapUI->GetStadiumPosition(nAreaId),
                {.seconds = 0.5f, .easing = Easing::SineOut, .local = true});
    Get<ClipPlayer>()->Play("BrixaSeriesMapCamera_Area");
}

}  // namespace game
