#pragma once

#include <functional>
#include <string>

#include "game/data/JSONElement.h"

namespace game {

/// After a result: the page on which a card was trained by the play, if the reply has one.
class BattingResult_RAView : public Component {
public:
    void parseRAData(const JSONElement& json);
    /// Calls back when the page closes; at once without one.
    void ShowRAWebView(std::function<void()> callback);

private:
    std::string m_RequestJson;  // for the page; empty: there is none
};

}  // namespace game
