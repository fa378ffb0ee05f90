#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/app/OverlayCalls.h"
#include "game/data/JSONElement.h"
#include "game/net/DBRequest.h"

namespace game {

enum class SceneType : int;

/// Base of requests that the server may refuse: then the reply has only a text for the player,
/// "errorMsg" or "failedMsg". When he has read it the error callback runs, and the area's scene may
/// start afresh. All requests of an area share a base:
///
///     class DBRequestLeagueBase : public CheckedRequest {
///     protected:
///         DBRequestLeagueBase() : CheckedRequest(DBRequestId::LEAGUE, SceneType::LEAGUE_TOP) {}
///     };
///     using DBRequsetLeagueDetail =
///         RequestTo<DBRequestLeagueBase, "/ajax/guild2/detail", Arg<int, "gi">>;
///
/// Ask sends them.
class CheckedRequest : public DBRequest {
public:
    using Reply = std::function<void(const JSONElement& reply)>;

    /// The text of a refusal; none for the reply that was asked for.
    static std::optional<std::string> RefusalOf(const JSONElement& reply);
    /// `onRead` runs when the player has closed it, unless the whole view has.
    static void ShowRefusal(const std::string& text, std::function<void()> onRead,
                            OverlayCalls::InformationCall show = OverlayCalls::ShowInformation);

protected:
    /// `afterRefusal`: Undefined stays where it is. `show`: for an area with a notice of its own.
    explicit CheckedRequest(int id, SceneType afterRefusal = {},
                            OverlayCalls::InformationCall show = OverlayCalls::ShowInformation)
        : DBRequest(id), m_afterRefusal(afterRefusal), m_show(show) {}

    void run(std::string path, Args args, Reply onReply, ErrorCallback onError,
             bool cipher = false);

private:
    SceneType m_afterRefusal;
    OverlayCalls::InformationCall m_show;
};

}  // namespace game
