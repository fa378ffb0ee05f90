/*
 * Parses a small fixed JSON object when the component begins and logs its two members.
 */
#include "game/data/JSONTest.h"

#include "game/data/JSONElement.h"

namespace game {

COMPONENT(JSONTest)

void JSONTest::OnBegin() {
    const JSONElement json(R"({"message":"SampleText","num":1})");
    Log::Info("{},{}", json.getValueString("message"), json.getValueLong("num"));
}

}  // namespace game
