#pragma once

#include "game/ui/Ask.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Base of the ranking screens of events, on the template Ranking/RankingTop: a title, a way back,
/// the player's own line, and an icon that flies off when it has been tapped often enough. Below
/// stands a RankingDetail or what else the event has.
///
/// The button "ChangeViewButton", if the event wants it, fetches another ranking and shows that:
/// see RequestOtherView and ShowOtherView.
class RankingTop : public UtilUIBase {
public:
    static constexpr int TapsUntilItFlies = 21;

    void OnClickMisc(const Ref<Node>& obj) override;

protected:
    /// Shows itself as if it had never been open.
    void Open();
    /// The start of the own line.
    void ShowPlayer(int team, const std::string& name);
    /// What the button with the other view shows.
    void SetChangeViewSprite(const char* sprite);

    virtual ServerAnswer RequestOtherView() { return {}; }
    virtual void ShowOtherView(const JSONElement&) {}

private:
    Routine ChangeView();
    void TapIcon(Node& icon);
    void PutIconBack(Node& icon);
    Routine ResetIcon(Ref<Node> icon);

    int m_TouchCount = 0;
    bool m_IsEaster = false;  // the icon is on its way
};

}  // namespace game
