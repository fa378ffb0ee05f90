/*
 * Checks what the game keeps between runs: encrypted entries, the account, plain records, and the
 * settings that the host sends. The encrypted and the plain entries end up in the same Settings
 * store; the encrypted ones are filed under the MD5 of their key, which lets a test read or damage
 * them directly. Damage has different outcomes by layer: CryptoPrefs may throw, while loading the
 * account or a record falls back to an empty one. Several of the objects used are shared, so tests
 * put them back when they are done.
 */
#include "engine/data/Cipher.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/data/CryptoPrefs.h"
#include "game/data/CryptoSaveData.h"
#include "game/data/GlobalDataManager.h"
#include "game/data/PlayerPrefsUtils.h"
#include "game/data/SaveData.h"
#include "game/data/UserSaveDataParser.h"
#include "tests/TestWorld.h"
#include "tests/game/data/HeardLog.h"

using namespace game;

namespace {

struct PitchingResult {
    FIELDS(OrderIndex, DestroyedPanelIds)
    int OrderIndex = 0;
    std::vector<int> DestroyedPanelIds;
};

class SavedDataTest : public WorldTest {
protected:
    SavedDataTest() {
        // The store is closed before the folder changes, so that it is opened anew in the test's
        // own folder and not used on from the old one.
        Settings::Close();
        Files::SetDataFolder(Folder());
        CryptoSaveData::DeleteAll();
    }
    ~SavedDataTest() override { Settings::Close(); }
};

}  // namespace

TEST_F(SavedDataTest, EncryptedTextsAreNotOnTheDisk) {
    ::HeardLog lines;
    // An empty text, one with multibyte characters, and one that fills a cipher block of 16 bytes
    // exactly.
    for (const std::string& text : {std::string(), std::string("阪神"), std::string(16, 'a')}) {
        CryptoPrefs::SetString("COOKIE_STORE", text);
        EXPECT_EQ(CryptoPrefs::GetString("COOKIE_STORE", "-"), text);
    }
    // 16 bytes take 24 characters in Base64. One more block of padding would make 32 bytes and 44
    // characters.
    EXPECT_EQ(Settings::GetText(Md5("COOKIE_STORE")).size(), 24u) << "a full block isn't padded";
    CryptoPrefs::SetString("COOKIE_STORE", "session=secret;");
    // The values have to be written out before the files are searched.
    CryptoPrefs::Save();
    for (const auto& file : Files::List(Folder())) {
        const std::string bytes = Files::Read(file).value_or("");
        EXPECT_EQ(bytes.find("secret"), std::string::npos);
        // The name of the key must not appear either, only its hash.
        EXPECT_EQ(bytes.find("COOKIE_STORE"), std::string::npos);
    }
    EXPECT_EQ(lines.Take().find("secret"), std::string::npos);

    CryptoPrefs::SetInt("n", -5);
    EXPECT_EQ(CryptoPrefs::GetInt("n", 0), -5);
    // The stored text isn't numeric, so the default is returned just as for a missing key.
    EXPECT_EQ(CryptoPrefs::GetInt("COOKIE_STORE", 3), 3) << "no number";
    EXPECT_EQ(CryptoPrefs::GetInt("missing", 4), 4);
    CryptoPrefs::SetFloat("f", 0.1f);
    EXPECT_EQ(CryptoPrefs::GetFloat("f", 0), 0.1f);
}

TEST_F(SavedDataTest, DamagedAccountStartsAfresh) {
    // I() finds the manager only after it has been added to an object.
    World::Create("Global").Add<GlobalDataManager>();
    GlobalDataManager::I()->m_Account.userID = "42";
    GlobalDataManager::SaveGlobalData();
    EXPECT_EQ(CryptoPrefs::GetString("Account", ""),
              R"({"userID":"42","token":"","userHash":"","newUserHash":""})");
    // A neighbouring plain setting, checked again below to show that damage to the account doesn't
    // cost the other entries.
    Settings::SetInt("volume", 3);
    // Changed in memory only, so finding "42" again proves that the load read the store.
    GlobalDataManager::I()->m_Account.userID = "other";
    GlobalDataManager::LoadGlobalData();
    EXPECT_EQ(GlobalDataManager::I()->m_Account.userID, "42");

    CryptoSaveData::DeleteKey(CryptoSaveData::Key::Account);
    for (const char* damaged : {"%%%", "YWI=", "YWFhYWFhYWFhYWFhYWFhYQ=="}) {
        // Written past CryptoPrefs, which would encrypt the text and so make it a valid entry.
        Settings::SetText(Md5("Account"), damaged);
        GlobalDataManager::LoadGlobalData();
        EXPECT_EQ(GlobalDataManager::I()->m_Account.userID, "");
        EXPECT_EQ(Settings::GetInt("volume"), 3);
    }

    CryptoSaveData::DeleteKey(CryptoSaveData::Key::Account);
    // This entry decrypts well but is broken JSON, because the value has no quotes. The error that
    // follows must not quote the text.
    CryptoPrefs::SetString("Account", R"({"newUserHash":5ecret})");
    ::HeardLog lines;
    GlobalDataManager::LoadGlobalData();
    EXPECT_EQ(lines.Take().find("5ecret"), std::string::npos) << "hashes don't belong in a log";
}

TEST_F(SavedDataTest, DamagedBytesAreNoText) {
    CryptoPrefs::SetString("COOKIE_STORE", std::string(40, 'a'));
    std::string entry = Settings::GetText(Md5("COOKIE_STORE"));
    // Swaps one character for a different one, whatever it was, so the entry keeps its length but
    // holds other bytes.
    entry[3] = entry[3] == 'A' ? 'B' : 'A';
    Settings::SetText(Md5("COOKIE_STORE"), entry);
    EXPECT_THROW(CryptoPrefs::GetString("COOKIE_STORE", ""), std::runtime_error);
}

TEST_F(SavedDataTest, RecordsAreReadableSettings) {
    PlayerPrefsUtils::SetObject("result", PitchingResult{3, {12, 13}});
    // Unlike the account, the record is stored as plain JSON under its own key.
    EXPECT_EQ(Settings::GetText("result"), R"({"OrderIndex":3,"DestroyedPanelIds":[12,13]})");
    EXPECT_EQ(PlayerPrefsUtils::GetObject<PitchingResult>("result")->DestroyedPanelIds[1], 13);
    Settings::SetText("result", R"({"OrderIndex":)");
    // Text that breaks off gives no record, the same as a missing key, and doesn't throw.
    EXPECT_FALSE(PlayerPrefsUtils::GetObject<PitchingResult>("result"));
    EXPECT_FALSE(PlayerPrefsUtils::GetObject<PitchingResult>("missing"));
}

TEST_F(SavedDataTest, SettingsFollowTheHostAndCanBeStored) {
    int heard = 0;
    auto& parser = UserSaveDataParser::order();
    // The callback refers to the local counter while the parser is shared, so it has to be removed
    // before the test ends.
    parser.setCallbackOnUpdated([&](UserSaveDataParser&) { ++heard; });
    auto& settings = SaveData::SystemSaveData;
    settings = {};
    parser.parse(JSONElement(R"({"setting":{"bgm":"off","sound":"OFF"}})"));
    parser.parse(JSONElement(R"({"setting":{"vibrate":"off"}})"));
    // Without a "setting" member nothing changes, yet the callback is still called, which makes
    // three calls. The bgm switched off by the first reply stays off.
    parser.parse(JSONElement(R"({"uid":1})"));
    EXPECT_FALSE(settings.BGEnabled);
    EXPECT_TRUE(settings.SEEnabled) << "only the exact text is off";
    EXPECT_FALSE(settings.VibrateEnabled);
    EXPECT_EQ(heard, 3);
    parser.setCallbackOnUpdated({});

    SaveData::Save(PitchingResult{8, {}});
    // Save stored the settings along with the result. They are reset here so that the later check
    // shows Load bringing them back.
    settings = {};
    EXPECT_EQ(SaveData::Load<PitchingResult>()->OrderIndex, 8);
    EXPECT_FALSE(settings.BGEnabled);
    EXPECT_EQ(settings.OldPlayDate, -62135596800);
    Property::release = !Property::release;
    EXPECT_FALSE(SaveData::Load<PitchingResult>()) << "saved by another version";
    // The flag is shared by the whole program, so it is switched back, and the settings are reset
    // for the same reason.
    Property::release = !Property::release;
    settings = {};
}
