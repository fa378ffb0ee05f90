#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/tutorial/Lesson.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

/// Darkens the screen but for windows on what a lesson speaks of, and points arrows at it.
class EmphasizeManager : public SingletonComponent<EmphasizeManager> {
public:
    void Show(const std::vector<Lesson::Mask>& masks, const std::vector<Lesson::Arrow>& arrows);
    void Hide() { Owner().SetActive(false); }

    /// What is left of the screen around the windows, which may overlap.
    static std::vector<Rectangle> Around(const Rectangle& screen,
                                         const std::vector<Rectangle>& windows);

    FIELDS(m_Shades, m_Arrows)

protected:
    void Initialize() override { Hide(); }

private:
    static Ref<Node> Find(const std::string& path);
    /// In units around this node.
    Vec2 PlaceOf(const Node& target) const;
    bool Arrange(Node& arrow, const Lesson::Arrow& info) const;

    std::vector<Ref<SpriteView>> m_Shades;  // the dark pieces
    std::vector<Ref<Node>> m_Arrows;
};

}  // namespace game::Struckout
