#pragma once

#include <string>
#include <vector>

#include "engine/graphics/Camera.h"
#include "engine/graphics/RenderTexture.h"
#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// The batter or the pitcher at work, with his season and his day.
class PublicViewingCurrentPlayerUI : public Component {
public:
    void Setup(const PublicViewing::GameCurrentBatterData& batter);
    void Setup(const PublicViewing::GameCurrentPitcherData& pitcher);
    float GetBottomPos() const;  // below its parent

    FIELDS(m_TeamMark, m_Thumbnail, m_ThumbnailSprite, m_Obi, m_ObiText, m_PlayerName, m_Record1,
           m_Record2, m_lstTodaysResult, m_HeadHeight, m_RowHeight)

private:
    struct Line {
        std::string title, value;
    };

    void ShowPlayer(const PublicViewing::GameCurrentPlayer& player);
    void ShowDay(const std::vector<Line>& lines);

    Need<SpriteView> m_TeamMark;
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_ThumbnailSprite;  // in place of a missing picture
    Need<SpriteView> m_Obi;
    Need<Label> m_ObiText, m_PlayerName, m_Record1, m_Record2;
    std::vector<Ref<Node>> m_lstTodaysResult;  // two to copy, in turn
    float m_HeadHeight = 220, m_RowHeight = 30;
    size_t m_count = 0;
};

/// The batter as a dark figure in his club's colours, drawn into a picture.
class PublicViewingBatterModel : public Component {
public:
    void OnDestroy() override;

    void Init();
    void LoadTexture(int teamId);
    void SetLR(bool bRight);

    FIELDS(m_Camera, m_View)

private:
    void Blacken();

    Need<engine::Camera> m_Camera;
    Need<PictureView> m_View;
    std::unique_ptr<engine::RenderTexture> m_picture;
    Ref<Node> m_Model;
    int m_teamId = 0;
};

}  // namespace game
