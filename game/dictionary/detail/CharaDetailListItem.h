#pragma once

#include <vector>

#include "game/dictionary/data/CharaDetail.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

namespace game::PlayersDictionary {

/// The cards of one season, four in a line. Those that the user doesn't have lie under a cover.
class CharaDetailListItem : public UtilUIBase {
public:
    void Show(const CardList& cardList);
    void Hide();
    /// Of the whole block.
    Vec3 Size() const { return m_Size; }

    FIELDS(SeasonBar, SeasonText, m_CharaIconBase, m_FirstPosition, m_Header)

private:
    void Setup(const CardList& cardList);
    Routine ShowAnimation(size_t count);

    Need<SpriteView> SeasonBar;
    Need<Label> SeasonText;
    Need<PictureView> m_CharaIconBase;  // with its cover below it
    Need<Node> m_FirstPosition;
    Need<Node> m_Header;
    std::vector<Ref<Node>> m_CharaIconList;
    std::vector<float> m_ToPositionX;  // of each thumbnail
    Vec3 m_Size{0};
};

}  // namespace game::PlayersDictionary
