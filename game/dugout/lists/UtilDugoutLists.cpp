#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"

namespace game {

using namespace Dugout;

void UtilDugout::SetupTopDataJsonCallBack(const std::string& json, bool) {
    DugoutData::DeserializeTopData(json);
}

void UtilDugout::UpdateCharaListUI() {}

void UtilDugout::UpdateCharaUI(const Chara&) {}

}  // namespace game
