#pragma once

#include <string>
#include <vector>

#include "game/league/data/LeaguePictures.h"
#include "game/league/data/LeagueRequests.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/EndlessRow.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// A carousel with one kind of parts for an emblem. The one in its middle is chosen, and shows in
/// the preview.
class IconSelecter : public Component {
public:
    void OnWake() override;

    void Setup(League::EmblemPartsType type);
    /// Past the last one comes the first.
    void CentreOn(int number, float speed = SpringTo::UsualSpeed);
    /// Any but the last one.
    void CentreOnRandom();

    void ShowPreview(bool shown) { m_Preview->SetEnabled(shown); }

    int Number() const { return m_NowNumber; }
    int Color() const { return m_NowColor; }
    int Pattern() const { return m_NowPattern; }

    FIELDS(m_IconBase, m_CenterOnChild, m_Preview)

private:
    void OnCentre(const Ref<Node>& item);
    void Load(int number);

    Need<Node> m_IconBase;  // the item to copy
    Need<CentreSnap> m_CenterOnChild;
    Need<PictureView> m_Preview;
    std::vector<League::EmblemPartsListData> m_Parts;
    std::vector<Ref<Node>> m_Icons;  // may be more than there are parts
    int m_NowNumber = 0, m_NowColor = 0, m_NowPattern = 0;
};

/// The three carousels of an emblem: base, frame and motif.
class LeagueEmblemSelecter : public Component {
public:
    void Setup();
    /// Without a motion.
    void CentreOn(const std::vector<int>& numbers);
    void ShowPreview(bool shown);
    std::vector<int> Numbers() const;
    League::Emblem Chosen() const;
    /// True when it was one of its buttons: an arrow or the dice.
    bool OnClick(const std::string& button);

    FIELDS(m_IconSelecter)

private:
    std::vector<Ref<IconSelecter>> m_IconSelecter;  // by EmblemPartsType
};

/// An emblem, put together from its parts.
class LeagueEmblemView : public Component {
public:
    void Show(const League::Emblem& emblem);

    FIELDS(m_IconParts)

private:
    std::vector<Ref<PictureView>> m_IconParts;  // by EmblemPartsType
};

}  // namespace game
