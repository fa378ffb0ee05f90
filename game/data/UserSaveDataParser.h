#pragma once

#include <functional>

#include "game/data/JSONElement.h"

namespace game {

/// Takes the player's switches out of boot parameters and replies into SaveData.
class UserSaveDataParser {
public:
    class Setting {
    public:
        static constexpr const char* KEY_NAME = "setting";

        void parse(const JSONElement& jsonRoot);
    };
    using Callback = std::function<void(UserSaveDataParser&)>;

    static UserSaveDataParser& order();

    /// Calls the listener in any case, also when there are no settings.
    void parse(const JSONElement& jsonElement);
    Setting& Settings() { return m_settings; }
    void setCallbackOnUpdated(Callback callback) { m_callbackOnUpdated = std::move(callback); }

private:
    Setting m_settings;
    Callback m_callbackOnUpdated;
};

}  // namespace game
