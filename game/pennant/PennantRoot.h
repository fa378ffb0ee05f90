#pragma once

#include <map>
#include <string>

#include "game/pennant/DBRequestPennant2016.h"
#include "game/pennant/PennantData.h"
#include "game/pennant/PennantView.h"
#include "game/ui/Ask.h"
#include "game/ui/PreloadedScene.h"
#include "toolkit/PictureView.h"

namespace game {

/// The season, in which the player's team meets those of others. The server plays the matches; the
/// views show how things stand, whom he meets, the match, and what it has brought.
class PennantRoot : public PreloadedScene {
public:
    using DBRequestType = DBRequestPennant2016::DBRequestType;

    static void PreloadAction();
    void onLeaveScene() override;
    bool GrowsOld() const override;

    /// To the top, the opponent, the record or the rankings; NONE only hides the current one. The
    /// top asks the server anew each time.
    void ChangeView(PennantViewType eNextViewType);

    // Matches. Views that are away meanwhile can't wait for them: the root runs these routines.

    /// A new one against that user, of the server's kind `ntype`; then its result, and the top.
    Routine ShowReplayView(int ntype, std::string nUserId);
    /// An earlier one once more, in the place of that view.
    Routine ShowReplayView(int nBattleId, PennantViewType from);
    /// Ends when the player has closed it. `bAction`: the match was played just now, and its
    /// rewards are to be told.
    Routine ShowResultView(int nBattleId, bool bAction);

    void PlayBGM(PennantViewType eViewType);
    void ChangeBackImage(PennantViewType eTargetView);

    /// One of the season's requests. Without another way out an error leads to the news page.
    static ServerAnswer DBRequest(DBRequestType eType, const game::DBRequest::Args& param);
    static ServerAnswer DBRequest(DBRequestType eType) { return DBRequest(eType, {}); }

    FIELDS_OF(PreloadedScene, m_BackImage)

    PennantData m_Data;

protected:
    void GameStart(const JSONElement& reply) override { StartRoutine(PennantTopStart(reply)); }

private:
    /// Adds the view's file on the first visit.
    Routine Load(PennantViewType type);
    std::string_view FileOf(PennantViewType type) const;
    template <class View>
    View& The(PennantViewType type) const {
        return dynamic_cast<View&>(*m_views.at(type));
    }

    Routine PennantTopStart(JSONElement reply);
    Routine ShowView(PennantViewType type);
    Routine ShowMatching();
    Routine CoverForMatch();

    Need<PictureView> m_BackImage;
    std::map<PennantViewType, Ref<PennantView>> m_views;
    PennantViewType m_eViewType = PennantViewType::NONE;  // REPLAY and RESULT lie over it
};

}  // namespace game
