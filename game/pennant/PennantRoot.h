#pragma once

#include <functional>
#include <map>
#include <string>

#include "game/app/SceneBase.h"
#include "game/pennant/DBRequestPennant2016.h"
#include "game/pennant/PennantData.h"
#include "game/pennant/PennantView.h"
#include "game/resources/AtlasManager.h"
#include "toolkit/PictureView.h"

namespace game {

/// The season, in which the player's team meets those of others. The server plays the matches; the
/// views show how things stand, whom he meets, the match, and what it has brought.
class PennantRoot : public SceneBase {
public:
    using Action = std::function<void()>;
    using DBRequestType = DBRequestPennant2016::DBRequestType;

    static void PreloadAction();
    void OnWake() override { m_AtlasManager.LoadAtlas(); }
    void onEnterScene() override;
    void onLeaveScene() override;

    /// To the top, the opponent, the record or the rankings; NONE only hides the current one. The
    /// top asks the server anew each time.
    void ChangeView(PennantViewType eNextViewType);
    /// A new match against that user, of the server's kind `ntype`. `onShowCallback` runs when it
    /// is asked for, `onHideCallback` with the match's id when it has been shown.
    void ShowReplayView(int ntype, const std::string& nUserId, Action onShowCallback,
                        std::function<void(int battleId)> onHideCallback);
    /// An earlier match once more.
    void ShowReplayView(int nBattleId, Action onShowCallback,
                        std::function<void(int battleId)> onHideCallback);
    /// `bAction`: it was played just now, and its rewards are to be told.
    void ShowResultView(int nBattleId, Action onHideCallback, bool bAction);

    void PlayBGM(PennantViewType eViewType);
    void ChangeBackImage(PennantViewType eTargetView);

    /// Sends one of the season's requests. Without `onFailed` an error leads to the news page.
    static void DBRequest(DBRequestType eType, game::DBRequest::Args param,
                          game::DBRequest::ReplyCallback onComplete,
                          game::DBRequest::ErrorCallback onFailed = {});

    PennantViewType ViewType() const { return m_eViewType; }

    FIELDS(m_AtlasManager, m_BackImage)

    PennantData m_Data;

private:
    /// Hands over the view, once its file is there.
    template <class View>
    void With(PennantViewType type, std::function<void(View&)> then);
    Routine Open(PennantViewType type, std::function<void(PennantView&)> then);
    std::string_view FileOf(PennantViewType type) const;
    Ref<PennantView> FindView(PennantViewType type) const;

    void PennantTopStart(const std::string& reply);
    void ShowView(PennantViewType type);
    void RequestMatching();
    void OnMatching(const std::string& reply);
    void Play(Action onShowCallback, std::function<void(int)> onHideCallback,
              std::function<void(class Pennant_BattleRoot&)> start);

    Baseball::AtlasManager m_AtlasManager;
    Need<PictureView> m_BackImage;
    std::map<PennantViewType, Ref<PennantView>> m_views;
    bool m_isLoading = false;
    PennantViewType m_eViewType = PennantViewType::NONE;  // REPLAY and RESULT lie over it
};

}  // namespace game
