#pragma once

#include <functional>
#include <vector>

#include "game/events/slugger/YakyuBanTopData.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A world of the strip: the club's logo, and a ring around the one to play next.
class YakyubanWorldIcon : public Component {
public:
    using Action = std::function<void()>;

    void Show(int teamId, bool open, bool current, int best3Place);
    void SetCurrentArea(bool current);
    void Hide() { Owner().SetActive(false); }
    void HideWorldBackImage() { m_DefaultBase->SetActive(false); }

    // The next world: this one's ring shrinks, that one's logo grows

    void MoveNextStage();
    void ShowNewArea();  // it hasn't been there before
    void ShowNextArea();
    void SetShowNewAreaCallback(Action action) { m_ShowNewAreaCallback = std::move(action); }
    void SetMoveNewAreaCallback(Action action) { m_MoveNewAreaCallback = std::move(action); }

    FIELDS(m_WorldLogo, m_Best3Logo, m_DefaultBase, m_CurrentBase)

private:
    static constexpr float fIconScale_Big = 1, fIconScale_Small = 0.5f;

    void BaseAnimation();
    void LogoAnimation(float scale);

    Need<SpriteView> m_WorldLogo;
    Need<SpriteView> m_Best3Logo;
    Need<Node> m_DefaultBase, m_CurrentBase;
    Action m_ShowNewAreaCallback, m_MoveNewAreaCallback;
};

/// The worlds of the lap in a row, with their points.
class YakyubanTopWorld : public Component {
public:
    using Action = std::function<void()>;

    struct WorldScore {
        FIELDS(m_WorldLogo, m_Score)

        void Show(int teamId, int point, bool inBest3);

        Need<SpriteView> m_WorldLogo;
        Need<Label> m_Score;
    };

    void OnFrame() override;

    void SetupWorld(const YakyuBan::TopData& data, int currentWorld);
    void SetScroll(int world);
    void MoveLeft();
    void MoveRight();
    /// On to the world after `world`. Calls back as its logo begins to show, and when it stands.
    void ChangeNextStage(int world, bool newArea, Action beforeShow, Action afterShow);
    void ShowBlackFade() { m_FadeMask->SetActive(true); }
    void HideBlackFade() { m_FadeMask->SetActive(false); }

    FIELDS(m_lstWorldIcon, m_lstWorldScore, m_ScrollView, m_ArrowLeft, m_ArrowRight, m_FadeMask)

private:
    static constexpr float m_fScrollValue = 1.0f / 12, m_fScrollRange = 1.2f;
    static constexpr float SCROLL_ARROW_RIGHT_LIMIT = 0.75f, SCROLL_ARROW_LEFT_LIMIT = 0.29f;

    std::vector<Ref<YakyubanWorldIcon>> m_lstWorldIcon;  // by world
    std::vector<WorldScore> m_lstWorldScore;
    Need<ScrollView> m_ScrollView;
    Need<Node> m_ArrowLeft, m_ArrowRight;
    Need<Node> m_FadeMask;  // nothing can be touched during an animation
};

}  // namespace game
