// Feeds damaged texts to everything that reads text from outside: replies, boot documents, saved
// records. cmake/Fuzz.cmake says how to build and run it.
#include <cstdlib>
#include <exception>

#include "engine/core/Log.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"
#include "game/data/JSONMerge.h"
#include "game/data/JSONParser2.h"
#include "game/data/JSONSerializer.h"
#include "game/data/UtilJSON.h"
#include "game/data/XMLSerializer.h"

using namespace game;

namespace {

struct Skill {
    FIELDS(id, name)
    int id = 0;
    std::string name;
};

// A record with fields of many kinds, so that one input can reach the conversions for numbers,
// texts, vectors, lists, nested records and shared pointers.
struct Card {
    FIELDS(id, serial, flags, name, rate, isNew, place, ids, names, marks, skill, skills, spare)
    int id = 0;
    int64_t serial = 0;
    uint32_t flags = 0;
    std::string name;
    float rate = 0;
    bool isNew = false;
    Vec3 place{0};
    std::vector<int> ids;
    std::vector<std::string> names;
    std::vector<bool> marks;
    Skill skill;
    std::vector<Skill> skills;
    std::shared_ptr<Skill> spare;
};

/// Readers refuse bad text by throwing.
template <class Read>
void Try(Read read) {
    try {
        read();
    } catch (const std::exception&) {
    }
}

// Aborts instead of throwing, because Try would swallow an exception and the fuzzer would never
// learn of the failure.
void Expect(bool held, const char* what) {
    if (held) return;
    std::fputs(what, stderr);
    std::abort();
}

/// What the writer writes must read back as the same.
void ReadReply(const std::string& text) {
    const JSONElement reply(text);
    if (!reply) return;
    const std::string written = reply.ToString();
    // Compares the written form with its own second writing, not with the input, whose spacing or
    // number format may differ without anything being lost.
    Expect(JSONElement(written).ToString() == written, "a reply changed on its way");
    UtilJSON::Deserialize<Card, Skill>(reply);
    Card known;
    JSONMerge::Read(known, reply);
    // Each key is read as every type, whatever its value is. The results don't matter, only that
    // the reader returns or throws.
    for (const std::string& key : reply.getKeys()) {
        reply.getValueInt(key);
        reply.getValueULong(key);
        reply.getValueFloat(key);
        const JSONElement child = reply.get(key);
        if (child) UtilJSON::DeserializeArray<Card, Skill>(child);
    }
}

}  // namespace

// libFuzzer calls this once, before the first input.
extern "C" int LLVMFuzzerInitialize(int*, char***) {
    Log::SetPrinted(LogLevel::Assertion);
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    // The input is raw bytes without a closing zero, so the length has to be given.
    const std::string text(reinterpret_cast<const char*>(data), size);
    // Every reader has its own Try: when one refuses the text, the next ones still get it.
    Try([&] { ReadReply(text); });
    Try([&] {
        const std::string saved =
            JSONSerializer::Serialize(JSONSerializer::Deserialize<Card>(text));
        JSONSerializer::Deserialize<Card>(saved);
    });
    Try([&] {
        const std::string saved = XMLSerializer::Serialize(XMLSerializer::Deserialize<Card>(text));
        // Reached only if the input could be read as a record. From there on the text is our own,
        // so failing to open it counts as an error.
        Expect(static_cast<bool>(XMLInStream(saved)), "a saved record can't be read again");
    });
    Try([&] { JSONParser2::Parse(text); });
    Try([&] { Date::Parse(text); });
    return 0;
}
