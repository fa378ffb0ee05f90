#pragma once

#include <vector>

#include "engine/text/Font.h"
#include "game/app/SingletonComponent.h"

namespace game {

/// Keeps texts in the world legible when their font's pages are drawn anew. Reached as App::Font().
/// Its node has a Text3D with the font to watch.
class FontManager : public SingletonComponent<FontManager> {
public:
    void OnDestroy() override { OnDestory(); }

    void Init();
    void OnDestory();
    /// All texts on that node and below it.
    void AddTarget(const Ref<Node>& obj) { m_TargetList.push_back(obj); }
    void CallBack(const Font& font);

protected:
    void Initialize() override;

private:
    void UpdateText(const Ref<Node>& obj);

    std::vector<Ref<Node>> m_TargetList;
    Ref<Font> m_Font;
    int m_listener = 0;
};

}  // namespace game
