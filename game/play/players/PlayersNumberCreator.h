#pragma once

#include <array>
#include <string>

#include "engine/graphics/Camera.h"
#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// Lays out the name and the number on a player's back. A camera of its own draws them into the
/// picture that his uniform shows.
class PlayersNumberCreator : public Component {
public:
    static constexpr int NAME_MAX_LEN = 10;
    static constexpr int NUMBER_MAX_LEN = 3;

    void OnDraw(View& view) override;

    /// Hides all.
    void Init();
    /// A number that isn't one hides all, the name too. Of longer ones the last three digits show.
    void SetData(int64_t teamId, const std::string& number, const std::string& name);
    void SetData(int64_t teamId, int number, const std::string& name);

    FIELDS(m_Picture)

private:
    static constexpr int IMG_WIDTH = 84;
    static constexpr int IMG_HEIGHT = 130;
    static constexpr int IMG_WIDTH_1 = 70;

    void HideAll();
    void Draw();
    Routine RestWhenDrawn();
    void GetImage(int plane, int64_t teamId, int digit);
    void ShowNumber(const std::string& digits);
    void ShowName(int64_t teamId, const std::string& name);

    Need<Texture> m_Picture;  // the RenderTexture of the uniform's back
    Ref<Camera> m_Camera;     // draws only while something changes
    int m_Drawings = 0;       // since the last digit came
    int m_Loading = 0;        // digits that are still to come
    std::array<Ref<Text3D>, NAME_MAX_LEN> m_NameList;
    std::array<Ref<Node>, NUMBER_MAX_LEN> m_NumberList;  // ones, tens, hundreds
    Vec3 m_DefaultPosition{0};                           // of every letter, before it is fanned out
    Quat m_DefaultRotation{1, 0, 0, 0};
};

}  // namespace game
