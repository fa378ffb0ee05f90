// Opening the game view with the host's boot document.

#include <algorithm>

#include "engine/data/Json.h"
#include "game/app/ApplicationManager.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/ErrorDialog.h"
#include "game/app/ErrorManager.h"
#include "game/app/GameData.h"
#include "game/app/Native.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/PerVisit.h"
#include "game/app/ResourceCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"

namespace game {

namespace {

std::string ReadText(const JSONElement& json, const std::string& key) {
    return json.isObject() && json.ContainsKey(key) ? json.getValueString(key) : "";
}

std::string ReadBaseScene(const JSONElement& json) {
    const std::string scene = ReadText(json, "scene");
    return scene == SceneManager::BaseSceneNameBattingLow
               ? std::string(SceneManager::BaseSceneNameBatting)
               : scene;
}

/// The host has its own words for two of them.
std::string ReadSituation(const JSONElement& json) {
    const std::string situation = ReadText(json, "situation");
    if (situation == "TUTORIAL") return "Tutorial";
    return situation == "QUEST" ? "Quest" : situation;
}

/// Servers write an empty object as an empty list.
JSONElement ReadObject(const JSONElement& json, std::string_view key) {
    const JSONElement object = json.getElement(key);
    return object.isList() && object.getCount() == 0 ? JSONElement("{}") : object;
}

/// Whether each bundle on the list says which one it is.
bool CanReadBundles(const JSONElement& param) {
    const JSONElement bundles = param.getElement("bundles");
    for (const JSONElement bundle : bundles) {
        const bool isNamed = bundle.isObject() && bundle.ContainsKey("name");
        if (!isNamed || !bundle.ContainsKey("version")) return false;
    }
    return true;
}

/// "a=1;b=2;" for the header of file downloads. One that could add header lines is left out.
std::string JoinCookies(const JSONElement& cookies) {
    std::string joined;
    for (const std::string& name : cookies.getKeys()) {
        const std::string cookie = name + "=" + cookies.getValueString(name) + ";";
        const auto isControl = [](unsigned char c) { return c < ' ' || c == 0x7F; };
        if (std::ranges::none_of(cookie, isControl)) joined += cookie;
    }
    return joined;
}

}  // namespace

void SceneManager::OpenGameView(const std::string& jsonStr) {
    if (const auto& manager = ApplicationManager::I()) manager->FinishClose();
    SetClearAllRedidentScene();
    ForgetScene();
    ErrorDialog::CloseView();  // the answer to an old notice must not end this visit
    NetCalls::ForgetCallers();
    Time::SetScale(1);  // the last one may have ended in a pause
    PerVisit::Begin();
    Boot(jsonStr, Pass::First);
    // The page of items leads back to the quest; whoever went elsewhere is done with it.
    if (SceneTypeAfterLoadingAssetBundle != SceneType::MATCHUP_2016) {
        GameData::BackAreaID_UseExpItem = -1;
    }
}

void SceneManager::Boot(const std::string& document, Pass pass) {
    NetCalls::LoadGlobalData();
    NetCalls::InitializeURL();
    if (m_sceneType != SceneType::Tutorial) SoundCalls::StopAll();

    const JSONElement json(document);
    const std::string baseScene = ReadBaseScene(json);
    if (baseScene.empty()) return FailBoot("cannot get baseSceneName from json");
    if (pass == Pass::First) {
        m_sceneType = SceneTypeOf(ReadSituation(json)).value_or(SceneType::Undefined);
    }
    if (m_sceneType == SceneType::Undefined) return FailBoot("cannot get SituationId from json");
    const JSONElement param = ReadObject(json, "param");
    if (!param.isObject()) return FailBoot("cannot get param from json");
    if (!CanReadBundles(param)) return FailBoot("cannot get bundles from json");
    m_BootJsonParam = param;
    Native::ConsoleLog("OpengameView BootJsonParam: " + param.ToString());
    ReadParameters(param, baseScene);
    if (param.getElement("tutorials")) {
        JsonWriter withoutCookies;
        withoutCookies.BeginObject().Key("scene").Value(baseScene);
        withoutCookies.Key("situation").Value(ReadSituation(json));
        withoutCookies.Key("param").Raw(param.ToString()).EndObject();
        Native::ConsoleLog("OpengameView: " + withoutCookies.Text());
    }
    if (const JSONElement cookies = ReadObject(json, "cookies"); cookies.isObject())
        NetCalls::SetCookie(JoinCookies(cookies));
    else
        Debug::LogWarning("cannot get cookie from json");

    if (pass == Pass::CardViewer) {
        SceneTypeAfterLoadingAssetBundle = getSceneTypeFromSceneName(baseScene, m_sceneType);
        m_sceneType = SceneType::Undefined;
        if (OverlayCalls::ShowCardViewer) return OverlayCalls::ShowCardViewer(param);
        return ReportMissing("CardViewDialog");
    }
    if (baseScene == "CardViewer" && m_sceneType == SceneType::CARD_VIEWER) {
        // The dialog is shown over the loading scene, by a second pass through this document.
        SceneTypeAfterLoadingAssetBundle = SceneType::CARD_VIEWER_DIALOG;
        PrevJsonStr = document;
        m_sceneType = SceneType::AssetBundleLoading;
    } else if (baseScene != "tutorial") {
        SceneTypeAfterLoadingAssetBundle = getSceneTypeFromSceneName(baseScene, m_sceneType);
        m_sceneType = SceneType::AssetBundleLoading;
    }
    ResourceCalls::SetAssetBundleVersion(m_assetBundleVersion);
    StartPreload(m_sceneType);
    if (!loadScene(m_sceneType)) return Native::openGameViewFailed();
    m_screenAnimType = ScreenAnimation::Type::NONE;
    m_WaitCount = 0;
    m_bootFrom = SceneBase::BootFrom::WEB;
    m_seq = Seq::Loading;
    m_isOpenWebView = false;
}

void SceneManager::ReadParameters(const JSONElement& param, std::string_view baseScene) {
    GameData::SetYearByJson(param);
    if (param.ContainsKey("teamListOrderRank")) NetCalls::SetTeamRanking(param);
    OverlayCalls::SetIsAnniversary(param.getValueBool("isAnniversaryUI"));
    if (param.ContainsKey("assetBundleVersion")) {
        m_assetBundleVersion = param.getValueInt("assetBundleVersion");
        BackURLAfterLoadingAssetBundle = param.ContainsKey("afterBackURL")
                                             ? param.getValueString("afterBackURL")
                                             : Common::Url(UrlListEnum::NEWS_TOP);
    }
    NetCalls::ParseCommonData(param);
    if (baseScene.find(BaseSceneNameTutorial) == baseScene.npos) {
        if (param.ContainsKey("uid")) NetCalls::SetUserID(param);
        if (param.ContainsKey("disableCipher")) NetCalls::SetCipher(param);
    }
    // A list, or an object whose members are the tutorials.
    if (const JSONElement tutorials = param.getElement("tutorials")) {
        OverlayCalls::SetTutorials(tutorials);
    }
}

void SceneManager::FailBoot(std::string_view reason) {
    Log::Error("OpenGameView: {}", reason);
    ErrorManager::ShowDialog();
    Native::openGameViewFailed();
}

}  // namespace game
