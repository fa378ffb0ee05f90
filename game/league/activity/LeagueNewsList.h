#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A piece of news: of a player, or of everybody's clubs.
class LeagueNewsList : public Component {
public:
    /// `thumbUrl` is a path on the image server. `team` 0: it is about all.
    void Show(const std::string& thumbUrl, const std::string& title, const std::string& message,
              int team, const std::string& timeData);
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_Thumbnail, m_UserNewsObject, m_TeamNewObject, m_TeamIcon, m_UserName, m_UserMessage,
           m_TeamMessage, m_Time)

private:
    Need<PictureView> m_Thumbnail;
    Need<Node> m_UserNewsObject, m_TeamNewObject;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName, m_UserMessage, m_TeamMessage, m_Time;
};

}  // namespace game
