/*
 * Reads what strengthening a card would do, with the warnings to confirm first, and works out what
 * a reinforcement is worth to the team.
 */
#include "game/dugout/data/StrengthenCheckData.h"

#include "game/data/TextUtil.h"
#include "game/data/UtilJSON.h"

namespace game {

DugoutCheckCompo::DugoutCheckCompo(const JSONElement& element) {
    if (!element) return;
    constexpr int OnlyText = 2;
    constexpr size_t ManyPictures = 5;
    int type = 0;
    UtilJSON::GetStringArray(Srcs, "srcs", element);
    UtilJSON::GetInt(type, "type", element);
    // Srcs must be read by now. Of the reply's types only 2 is kept, otherwise the pictures
    // decide: four give 1, five give 0.
    Type = type == OnlyText ? OnlyText : Srcs.size() < ManyPictures ? 1 : 0;
    UtilJSON::GetString(Title, "title", element);
    UtilJSON::GetString(Text, "text", element);
    Text = TextUtil::convTag(Text);
}

namespace Dugout {

StrengthenCheckData StrengthenCheckData::Deserializer(const JSONElement& reply) {
    auto data = UtilJSON::Deserialize<StrengthenCheckData>(reply);
    if (const JSONElement confirms = reply.getElement("confirms")) {
        for (const JSONElement confirm : confirms) data.checkCompoConfirms.emplace_back(confirm);
    }
    return data;
}

int ReinforceListData::GetAmmountValue() const {
    constexpr int Batters = 9;  // types 2 to 7 raise a parameter of each
    // A value of 10 counts as 90 for types 2 to 7, as 0 for type 8 and as 10 for others.
    if (type >= 2 && type <= 7) return value * Batters;
    return type == 8 ? 0 : value;
}

}  // namespace Dugout

}  // namespace game
