#pragma once

#include <functional>
#include <string>

#include "game/league/data/GuildInfo.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A league in a list for players without one. Its emblem opens the details.
class LeagueListUI : public Component {
public:
    using Action = std::function<void()>;

    void Setup(const League::GuildInfo& data);
    /// What one of its buttons leads to. `reload` asks the server for the list again. The row may
    /// show another league by the time that the player has answered.
    virtual Routine OnClick(std::string button, Action reload) = 0;

    FIELDS(m_LeagueThumbnail, m_NameLabel, m_Representative, m_Conditions, m_LeagueType,
           m_MemberCount)

protected:
    void OpenDetail() const;

    Need<PictureView> m_LeagueThumbnail;
    Need<Label> m_NameLabel, m_Representative, m_Conditions, m_LeagueType, m_MemberCount;
    League::GuildInfo m_Data;
};

/// One that was found: the player applies to it, or takes that back.
class LeagueSearchListUI : public LeagueListUI {
public:
    void Setup(const League::GuildInfo& data);
    Routine OnClick(std::string button, Action reload) override;

    FIELDS_OF(LeagueListUI, m_JoinButton)

private:
    bool CanApply() const;

    Need<SpriteView> m_JoinButton;
};

/// One that wants the player.
class LeagueScoutListUI : public LeagueListUI {
public:
    Routine OnClick(std::string button, Action reload) override;
};

}  // namespace game
