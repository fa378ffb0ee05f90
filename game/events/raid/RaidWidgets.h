#pragma once

#include <string>
#include <vector>

#include "game/events/raid/RaidBoss.h"
#include "game/events/raid/UtilRaid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// A boss in some lines: club, name, stars, how many fight him, what is left of him. On the
/// template Raid/Boss; screens put its parts where they want them.
class RaidBossView : public Component {
public:
    void Show(const Raid::Boss& boss);
    void ShowHp(const Raid::Boss& boss, int64_t hp);
    void SetHpText(const std::string& text) { m_Hp->SetText(text); }

    FIELDS(m_Team, m_Name, m_Count, m_CountText, m_StarParent, m_Star, m_StarRushParent,
           m_StarRushStar, m_Gauge, m_Hp)

private:
    Need<SpriteView> m_Team;
    Need<Label> m_Name, m_Count;
    std::string m_CountText = "{0}";  // around the number
    Need<Node> m_StarParent, m_StarRushParent;
    UtilRaid::Stars m_Star, m_StarRushStar;
    Need<SpriteView> m_Gauge;
    Need<Label> m_Hp;
};

/// A player with what he did against a boss, on the template Raid/PlayerRow.
class RaidPlayerRow : public Component {
public:
    /// Without a player the row is hidden.
    void Show(const Raid::PlayerData* player, int64_t point, int ranking);
    void Show(const CommonData::User& user, int64_t point, int ranking);

    FIELDS(m_Thumbnail, m_TeamLogo, m_UserName, m_Lv, m_Point, m_Ranking)

protected:
    void ShowPlayer(const Raid::PlayerData& player, int64_t point);

    Ref<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_UserName, m_Lv, m_Point;
    Ref<Label> m_Ranking;

private:
    void ShowTexts(int team, const std::string& name, int level, int64_t point);
};

/// Turns by a tenth every ten frames, as something that waits.
class RaidCircleRotationUI : public Component {
public:
    void OnFrame() override;

private:
    int m_frame = 0;
};

}  // namespace game
