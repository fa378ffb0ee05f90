#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "game/app/SceneBase.h"
#include "game/app/ScreenAnimation.h"
#include "game/app/SingletonComponent.h"
#include "game/data/JSONElement.h"

namespace game {

enum class SceneType : int;

/// Changes scenes, one change at a time, and hears the host. A change covers the screen, leaves the
/// scene, loads the next one, enters it, and uncovers the screen when that scene reports ready.
class SceneManager : public SingletonComponent<SceneManager> {
public:
    /// One request for a change.
    struct ChangeSceneArg {
        INNER_ENUM(Type, TO_GAME = 0, TO_WEB, TO_WEB_ERROR, CLOSE_GAME)

        Type requestType = Type::TO_GAME;
        SceneType sceneType{};  // Undefined unless it goes TO_GAME
        /// The web page for the others. None and an empty one differ in the closing document.
        std::optional<std::string> url;
        ScreenAnimation::Type screenAnimType = ScreenAnimation::Type::BLACK_FADE;
        bool notLoadingAssetBundle = false;
    };

    struct SceneInfo {
        SceneType type;
        std::string_view sceneFileName;
        std::string_view sceneRoot = {};  // the class with the preload action

        /// Null when there is none.
        PreloadAction m_PreLoadAction() const { return FindPreloadAction(sceneRoot); }
    };
    static const std::span<const SceneInfo> SCENE_INFOS;  // one for each type, in their order
    /// That of Undefined for a number that no scene has.
    static const SceneInfo& InfoOf(SceneType eType);

    static constexpr std::string_view BaseSceneNameBatting = "Batting";
    static constexpr std::string_view BaseSceneNameBattingLow = "Batting_Low";
    static constexpr std::string_view BaseSceneNameTutorial = "Tutorial";

    METHODS(SceneManager, OpenGameView, ReceiveJsonDataFromServer, PushedBackButton,
            HideWebViewComplete, CloseGameView, PlayGameBGM, PlayGameSE, StopGameBGM, StopGameSE,
            ClearImageCache, ClearImageAndAssetBundleCache, SetClearAllRedidentScene, loadWeb,
            loadWebError)

    void OnBegin() override;
    void OnFrame() override;

    // Asking for a change

    /// While a change runs only requests TO_WEB and CLOSE_GAME are taken, in its place; others are
    /// dropped without a word.
    void changeScene(const ChangeSceneArg& arg);
    /// Takes the place of a scene that was entered and hasn't reported ready. Without a request, as
    /// when a server's answer names no target, such a scene makes way for the news page.
    void ForceChangeScene(const std::optional<ChangeSceneArg>& arg);
    /// Before a request that must not be dropped: what the running change waits for won't come.
    void DropChange() { m_seq = Seq::Idle; }

    void changeSceneToGame(SceneType eType, bool bForce, ScreenAnimation::Type eAnimType);
    void changeScene(SceneType eType, bool bForce, ScreenAnimation::Type eAnimType);
    void changeSceneToWeb(const std::string& url, bool bForce, ScreenAnimation::Type eAnimType);
    void changeScene(const std::string& url, bool bForce, ScreenAnimation::Type eAnimType);
    /// To the news page, whatever the scene is doing: the way out after a failed request.
    void ForceChangeSceneToNews();
    /// Ends the visit with an error, whatever runs.
    void requestCloseOnError(std::optional<std::string> webUrl = {});

    static ChangeSceneArg GetToGameArg(
        SceneType eType, ScreenAnimation::Type eAnimType = ScreenAnimation::Type::BLACK_FADE);
    static ChangeSceneArg GetToWebArg(
        const std::string& url,
        ScreenAnimation::Type eAnimType = ScreenAnimation::Type::BLACK_FADE);
    /// What the server's "appResult" names: a page, or a scene file and a scene type. Without
    /// either there is no request.
    static std::optional<ChangeSceneArg> CreateFromAppResult(const std::string& sceneName,
                                                             const std::string& situationName,
                                                             const std::string& url);
    void ChangeScene(const std::string& strSceneName, const std::string& strSituationName,
                     const std::string& strWebURL);

    void changeScreenAnimType(ScreenAnimation::Type type) { m_screenAnimType = type; }
    /// Once, for the next uncovering.
    void setScreenAnimTypeDeffered(ScreenAnimation::Type type) { m_screenAnimTypeDeffered = type; }

    /// The scene can be seen: uncovers the screen, tells the host, ends the change. One that could
    /// be seen already only gets its callback.
    void notifyEndPrepareScene(std::function<void()> callbackOnCloseScreenAnim);

    // Pages that grow old

    /// What the open scene shows has just been read, and holds until then, in Unix seconds; 0: for
    /// as long as the phone stays awake. A scene that `GrowsOld` is then entered anew.
    void KeepScene(int64_t until = 0);
    /// That moment has passed: nothing that it has ended can be begun any more.
    bool IsSceneOver() const;
    /// Ends once the game server can be reached. The player reads of no error.
    static Routine AwaitServer();

    // Scenes that stay while others are shown

    /// The first one of a type stays until it is removed; a change to that type shows it again.
    void AddResidentScene(SceneType eType, const Ref<SceneBase>& cScene);
    void SetRemoveRedidentScene(SceneType eType);  // at the next change
    void SetClearAllRedidentScene();

    // State of the change

    bool IsSceneChanging() const { return m_seq != Seq::Idle; }
    /// The scene was entered, and hasn't reported ready: the screen is covered.
    bool IsPreparing() const { return m_seq == Seq::Entered; }
    /// The scene that reported ready last.
    SceneType CurSceneType() const { return m_curSceneType_2015; }
    SceneType PrevSceneType() const { return m_prevSceneType; }
    /// Undefined while no change runs, or when it leaves the game view.
    SceneType NextSceneType() const { return m_nextSceneType; }
    /// The scene whose file was loaded last.
    SceneType sceneType() const { return m_sceneType; }
    ChangeSceneArg::Type RequestType() const { return m_requestType; }
    ScreenAnimation::Type ScreenAnimType() const { return m_screenAnimType; }
    /// How the next scene to be entered was reached.
    SceneBase::BootFrom BootFrom() const { return m_bootFrom; }
    void SetBootFrom(SceneBase::BootFrom bootFrom) { m_bootFrom = bootFrom; }
    bool NeedContinueToPlayBGM() const;
    bool isLoadingScene() const { return false; }

    /// The scene type of a situation. The file's name decides only whether the quest's stage and
    /// challenge entries lead to the quest map.
    static SceneType getSceneTypeFromSceneName(std::string_view name, SceneType eId);

    // The boot document

    /// Its "param" object; empty before the first boot.
    const JSONElement& BootJsonParam() const { return m_BootJsonParam; }
    /// Where the loading scene leads. Itself: the host wanted only the download.
    SceneType SceneTypeAfterLoadingAssetBundle{};
    /// Where it leads after such a download.
    std::string BackURLAfterLoadingAssetBundle;

    // From the host

    void OpenGameView(const std::string& jsonStr);
    void ReceiveJsonDataFromServer(const std::string& reply);
    void PushedBackButton(const std::string& json);
    void HideWebViewComplete();
    void CloseGameView();
    void PlayGameBGM(const std::string& id);
    void PlayGameSE(const std::string& id);
    void StopGameBGM(const std::string& id);
    void StopGameSE();
    void ClearImageCache();
    void ClearImageAndAssetBundleCache();
    void loadWeb(const std::string& url);
    void loadWebError(const std::string& url);

    /// Hears the host's back button. Empty: nobody does.
    std::function<void(const std::string& json)> CallbackOnPushedBackButton;

    // Web pages of the host over the game. The callback runs when the page is closed.

    using Callback = std::function<void()>;
    void ShowWebView_FromJson(const std::string& json, Callback callback);
    void ShowWebViewNowt_FromJson(const std::string& json, Callback callback);
    void ShowWebViewNotShowMenu_FromJson(const std::string& json, Callback callback);
    void ShowWebView_CloseGameView(const std::string& json, Callback callback);
    void HideWebViewNotShowMenu();
    bool IsOpenWebView() const { return m_isOpenWebView; }

    /// Drops the cached images of which the server has newer ones. Calls back after an error, too.
    void ClearImageCacheByVersion(Callback callback);

    /// The scene with which the game view starts, in place of all others.
    static void LoadRootScene();

private:
    enum class Seq { Idle = -1, Requested, Covering, Loading, Entered };
    enum class Pass { First, CardViewer };

    void Cover();
    void Callback_SceneChange();
    Routine RenewScene();
    void StartPreload(SceneType eType);
    /// Whoever ends it. Nothing of it stays over what follows.
    void LeaveScene();
    void ChangeToGame();
    /// Afresh, also when that file is open: no flag or picture is left of the last visit. False,
    /// and the player is told, when there is none.
    bool loadScene(SceneType eType);
    void EnterNextScene();
    /// The visit ends: drops the running change and leaves the open scene.
    void ForgetScene();

    Ref<SceneBase> FindSceneRoot() const;
    Ref<SceneBase> FindResident(SceneType eType) const;
    bool IsResident(const Ref<SceneBase>& scene) const;
    /// The member of that name, or the number that the text holds.
    static std::optional<SceneType> SceneTypeOf(std::string_view situation);

    void Boot(const std::string& document, Pass pass);
    void ReadParameters(const JSONElement& param, std::string_view baseScene);
    void FailBoot(std::string_view reason);
    /// Tells the player, who then returns to the host.
    void ReportMissing(const std::string& scene);

    Seq m_seq = Seq::Idle;
    int m_request = 0;  // the newest; older ones' turning points don't count
    int m_WaitCount = 0;
    SceneType m_sceneType{};
    SceneType m_prevSceneType{};
    SceneType m_nextSceneType{};
    SceneType m_curSceneType_2015{};
    ChangeSceneArg::Type m_requestType = ChangeSceneArg::Type::TO_GAME;
    std::optional<std::string> m_url;
    ScreenAnimation::Type m_screenAnimType = ScreenAnimation::Type::NONE;
    ScreenAnimation::Type m_screenAnimTypeDeffered = ScreenAnimation::Type::INVALID;
    SceneBase::BootFrom m_bootFrom = SceneBase::BootFrom::GAME;

    Ref<SceneBase> m_curScene;
    int64_t m_sceneEnd = 0;  // see KeepScene
    std::map<SceneType, Ref<SceneBase>> m_ResidentScene;
    std::vector<SceneType> m_RemoveResidentScene;

    JSONElement m_BootJsonParam;
    int m_assetBundleVersion = 0;
    std::string PrevJsonStr;  // the card viewer's, between its two passes

    bool m_isOpenWebView = false;
    Callback m_Callback_HideWebView;
};

}  // namespace game
