#include "game/data/GlobalDataManager.h"

#include "game/app/NetCalls.h"
#include "game/data/CryptoSaveData.h"

namespace game {

COMPONENT(GlobalDataManager)

FILL_CALLS(NetCalls::LoadGlobalData = &GlobalDataManager::LoadGlobalData)

void GlobalDataManager::SaveGlobalData() {
    CryptoSaveData::SetData(CryptoSaveData::Key::Account, I()->m_Account);
    CryptoSaveData::Save();
}

void GlobalDataManager::LoadGlobalData() {
    if (!I()) return;  // a scene without the resident managers
    I()->m_Account = CryptoSaveData::GetData<Account>(CryptoSaveData::Key::Account);
}

}  // namespace game
