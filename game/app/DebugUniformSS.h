#pragma once

#include <array>
#include <string>

#include "engine/graphics/Material.h"
#include "game/Game.h"

namespace game {

/// Takes pictures of the uniforms of all clubs, from the front, the back and above, into the folder
/// "ss". For developers who check new textures.
class DebugUniformSS : public Component {
public:
    INNER_ENUM(State, None = 0, Init, ChangeTeam, ScreenShotFront, ScreenShotBack, ScreenShotTop,
               CheckEnd, Finalize)

    /// By club, from 1 to 12.
    static constexpr std::array TEAM_NAME_TABLE{
        "dummy",    "Hokkaido", "Sendai", "Saitama", "Chiba",     "Yomiuri", "Tokyo",
        "Yokohama", "Cyunichi", "Ori",    "Hanshin", "Hiroshima", "Fukuoka"};

    FIELDS(uniformMaterial, metMaterial, wristbandMaterial)

    void OnBegin() override;
    void OnFrame() override;

    void begin() { state = State::Init; }
    void end() { state = State::Finalize; }
    bool isWorking() const { return state != State::None; }

    // Materials of the model are known by the names of these.
    Ref<Material> uniformMaterial;
    Ref<Material> metMaterial;
    Ref<Material> wristbandMaterial;

private:
    void ChangeTeam();
    void TakeShot(const Ref<Node>& camera, const char* side, State next);
    void ShowOnly(const Ref<Node>& camera);

    State state = State::None;
    int seq = 0;
    size_t teamCount = 1;
    Ref<Node> cameraBack, cameraFront, cameraTop;
    Ref<Node> uniformModel, uniformModelBody, uniformModelHandParts, uniformModelHeadParts;
};

}  // namespace game
