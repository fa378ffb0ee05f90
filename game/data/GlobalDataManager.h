#pragma once

#include <string>

#include "game/app/Singleton.h"

namespace game {

/// Knows who plays, from one visit to the next.
class GlobalDataManager : public Singleton<GlobalDataManager> {
public:
    struct Account {
        FIELDS(userID, token, userHash, newUserHash)
        std::string userID;
        std::string token;
        std::string userHash;
        std::string newUserHash;  // encrypts requests; empty until the server has sent it
    };

    static void SaveGlobalData();
    /// A missing or damaged record counts as an empty one.
    static void LoadGlobalData();

    Account m_Account;

protected:
    void Initialize() override {}
};

}  // namespace game
