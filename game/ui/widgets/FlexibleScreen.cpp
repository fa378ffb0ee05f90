/*
 * Fits the GUI camera to a fixed width and pins nodes to the screen's edges. Refresh works out the
 * visible height from the screen's aspect, then has each origin below place itself by the new
 * size. The aspect is height by width, so a wider screen has a smaller one.
 */
#include "game/ui/widgets/FlexibleScreen.h"

#include "engine/graphics/Screen.h"

namespace game {

namespace {

float Aspect() {
    return static_cast<float>(Screen::Height()) / static_cast<float>(Screen::Width());
}

}  // namespace

COMPONENT(FlexibleOrigin)
COMPONENT(FlexibleScreen)

void FlexibleOrigin::AdjustPosition(const FlexibleScreen& flexibleScreen) {
    const Vec2 half = Vec2(flexibleScreen.x(), flexibleScreen.y()) * 0.5f;
    Vec2 place = position;
    // The screen's centre is 0. With x() 100 and unit() 6.4, a distance of 10 from the left gives
    // -40, or -256 units; from the right it gives 256. A centred axis takes the position as it is.
    if (origin.x == OriginX::Left) place.x = position.x - half.x;
    if (origin.x == OriginX::Right) place.x = half.x - position.x;
    if (origin.y == OriginY::Top) place.y = half.y - position.y;
    if (origin.y == OriginY::Bottom) place.y = position.y - half.y;
    Owner().SetLocalPosition(Vec3(place * flexibleScreen.unit(), Owner().LocalPosition().z));
}

void FlexibleScreen::OnBegin() {
    if (!m_camera) m_camera = World::Find("GuiCamera")->Get<Camera>();
    Refresh();
    // Read after Refresh, which has just moved the origins.
    const auto top = Owner().Find("Origins/CenterTop");
    if (const auto origin = top ? top->GetBelow<FlexibleOrigin>() : nullptr) {
        m_topLocalPos = origin->Owner().LocalPosition();
    }
}

void FlexibleScreen::Refresh() {
    constexpr float FlexWidth = 100;
    m_aspect = Aspect();
    // An aspect of 1.5 gives a half height of 480, so 640 by 960 units are visible.
    m_camera->halfHeight = m_aspect * WIDTH * 0.5f;
    m_camera->Owner().SetLocalPosition({0, 0, -GuiDepth});
    m_x = FlexWidth;
    m_unit = WIDTH / FlexWidth;
    m_y = m_aspect * FlexWidth;
    // Needs m_x, m_y and m_unit already set, since AdjustPosition reads them.
    for (const auto& origin : Owner().GetAllBelow<FlexibleOrigin>()) origin->AdjustPosition(*this);
    m_flexibleWidthScale = width() / m_defaultWidth;
    m_flexibleHeightScale = height() / m_defaultHeight;
}

bool FlexibleScreen::IsWideScreenLikeiPad() {
    return Aspect() <= ASPECT_IPHONE;
}

float FlexibleScreen::GetScaleForWideScreen() {
    const float aspect = Aspect();
    // An aspect of 1.33 gives 0.7, 1.5 gives 0.8 and 1.78 gives 1.
    if (aspect <= 1.4f) return 0.7f;
    return aspect <= ASPECT_IPHONE ? 0.8f : 1.0f;
}

}  // namespace game
