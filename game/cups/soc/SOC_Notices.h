#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/cups/soc/SOCTop_Data.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

/// What the first page of the cup's top can show.
namespace game {

using namespace toolkit;

/// Comments that run through, one after the other.
class SOC_Marquee : public Component {
public:
    void OnEnable() override;

    void Initialize(std::vector<std::string> comments);

    FIELDS(m_CommentLabel, StartPositionX)

private:
    Routine Run();
    void SetX(float x);

    Need<Label> m_CommentLabel;
    float StartPositionX = -281;
    std::vector<std::string> m_lstComment;
};

/// A message with a title.
class SOC_MessageView : public Component {
public:
    void SetParam(const SOCTop_Data& topData);
    void Show() { Owner().SetActive(true); }

    FIELDS(m_MessageLabel, m_TitleSprite, m_Marquee)

private:
    Need<Label> m_MessageLabel;
    Need<SpriteView> m_TitleSprite;
    Need<SOC_Marquee> m_Marquee;
};

/// The next pairing, while the results of the day are being counted.
class SOC_TopMatch : public Component {
public:
    struct Team {
        FIELDS(m_cTeamBack, m_cTeamName, m_cTeamLogo, m_cClubName)

        void SetParam(const SOCTop_Data::Player& side) const;

        Need<SpriteView> m_cTeamBack;
        Need<Label> m_cTeamName;
        Need<SpriteView> m_cTeamLogo, m_cClubName;
    };

    void setParam(const SOCTop_Data& topData);
    void Show() { Owner().SetActive(true); }

    FIELDS(m_cPlayerTeam, m_cOpponentTeam, m_cStartDateLabel, m_cStartTimeLabel, m_Marquee)

private:
    Team m_cPlayerTeam, m_cOpponentTeam;
    Need<Label> m_cStartDateLabel, m_cStartTimeLabel;
    Need<SOC_Marquee> m_Marquee;
};

/// The next day: when it starts, its rules, the cards to watch.
class SOC_TopOffhours : public Component {
public:
    void SetParam(const SOCTop_Data& topData);
    void Show();

    FIELDS(m_cTeamLogo, m_cMainRule, m_lstSubRule, m_cPickupArrow, m_cStartDateLabel,
           m_cStartTimeLabel, m_cTournamentSprite, m_cUnderArrow, m_lstPickupPlayer,
           m_fMaxAnimationTime, m_fMoveAnimationTime, m_Marquee)

private:
    Need<SpriteView> m_cTeamLogo;
    Need<Label> m_cMainRule;
    std::vector<Ref<Label>> m_lstSubRule;
    Need<Node> m_cPickupArrow;
    Need<Label> m_cStartDateLabel, m_cStartTimeLabel;
    Need<SpriteView> m_cTournamentSprite, m_cUnderArrow;
    std::vector<Ref<PictureView>> m_lstPickupPlayer;
    float m_fMaxAnimationTime = 2, m_fMoveAnimationTime = 0.6f;  // seconds: a cycle, its growth
    Need<SOC_Marquee> m_Marquee;
};

/// Sprites of the cup that are named by a club; nothing for what is none.
struct SOCClub {
    static std::string Logo(int teamId);
    static std::string Back(int teamId);
    static std::string Name(int teamId);
};

}  // namespace game
