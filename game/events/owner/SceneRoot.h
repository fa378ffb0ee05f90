#pragma once

#include <array>

#include "game/events/owner/BackgroundChanger.h"
#include "game/ui/SubSceneRoot.h"

namespace game::Management {

/// The event in which the player owns a club: its screens. The battle is a scene of its own.
class SceneRoot : public SubSceneRoot<SceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, TOP, MAIN, CHARA_LIST_NORMAL, CHARA_LIST_SHAPE,
               CHARA_LIST_NEW_CONTRACT, CHARA_LIST_RENEW_CONTRACT, CHARA_LIST_RESULT, DUGOUT,
               BATTLECONFIRM, USER_RANKING)
    static constexpr std::array SUBSCENE_FILES{"ManagementTop",           "ManagementMain",
                                               "ManagementCharaList",     "ManagementCharaList",
                                               "ManagementCharaList",     "ManagementCharaList",
                                               "ManagementCharaList",     "ManagementDugout",
                                               "ManagementBattleConfirm", "ManagementRanking"};

    /// The first request. The screens make it again by ManagementUtil.
    class DBRequestManagementTop : public DBRequest {
    public:
        static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/top";

        void run(ReplyCallback onReply, ErrorCallback onError) {
            DBRequest::run(DBRequestId::MANAGEMENT_EVENT, REQUEST_URL, {}, std::move(onReply),
                           std::move(onError));
        }
    };

    static void PreloadAction() { PreloadBy<DBRequestManagementTop>(); }
    void onLeaveScene() override;

    const Need<BackgroundChanger>& Background() const { return m_BackgroundChanger; }
    /// The bar at the foot, with the badges of the first reply.
    static void ShowFooterUI();

    FIELDS_OF(SubSceneRootBase, m_BackgroundChanger)

private:
    void GameStart(const JSONElement& reply) override;
    bool IsFade(int from, int to) const override;
    void Prepare(SubScene& next) override;
    Routine ShowGameResult();

    Need<Management::BackgroundChanger> m_BackgroundChanger;
};

}  // namespace game::Management
