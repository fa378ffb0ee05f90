#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

/// Tabs whose buttons change their pictures.
namespace game::Baseball::Pennant {

struct Tab {
    struct TabParam {
        FIELDS(m_Sprite, strOnName, strOffString)

        Need<toolkit::SpriteView> m_Sprite;
        std::string strOnName, strOffString;  // sprites: chosen or not
    };

    FIELDS(m_Tab, m_lstTabParam)

    void SelectTab(bool bSelect) const;
    void SetActive(bool bEnable) const { m_Tab->SetActive(bEnable); }
    /// As large as that picture.
    static void SetSprite(toolkit::SpriteView& btnSprite, const std::string& strSpriteName);

    Need<Node> m_Tab;
    std::vector<TabParam> m_lstTabParam;
};

struct TabManager {
    FIELDS(m_lstTabs)

    void SelectTab(int nIndex) const;
    void SetEnable(int nIndex, bool bEnable) const;  // shows or hides it

    std::vector<Tab> m_lstTabs;
};

}  // namespace game::Baseball::Pennant
