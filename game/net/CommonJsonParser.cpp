/*
 * Passes a reply's root to the save data parser, and its menuData, if there is one, to the footer;
 * without it the footer isn't touched.
 */
#include "game/net/CommonJsonParser.h"

#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/data/UserSaveDataParser.h"
#include "game/data/UtilJSON.h"
#include "game/net/CommonData.h"

namespace game {

// Callers reach these functions through the pointers in NetCalls.
FILL_CALLS(NetCalls::ParseCommonData = &CommonJsonParser::parse,
           NetCalls::SetTeamRanking = &CommonData::TeamRanking::Deserialize)

void CommonJsonParser::parse(const JSONElement& root) {
    UserSaveDataParser::order().parse(root);
    if (const JSONElement menuData = root.getElement("menuData")) {
        OverlayCalls::SetupFooter(UtilJSON::Deserialize<CommonData::MenuData>(menuData));
    }
}

}  // namespace game
