#include "game/events/boardgame/dialogs/SosDialogs.h"

#include "game/app/SceneManager.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::SOSListItem)
COMPONENT(SugorokuGame::SOSSelectDialog)
COMPONENT(SugorokuGame::SOSResolveDialog)
COMPONENT(SugorokuGame::SOSResultDialog)

}  // namespace game

namespace game::SugorokuGame {

void SOSListItem::Init(const TopSos& sos) {
    constexpr int soon = 5, friendDivision = 2, otherDivision = 3;
    const int minutes = sos.RestMinutes();
    Owner().SetActive(minutes >= 0);
    m_RemainingTime->SetText(minutes < soon ? "残りわずか" : fmt::format("残り{}分", minutes));
    m_Relation->Owner().SetActive(sos.division != otherDivision);
    m_Relation->SetSprite(sos.division == friendDivision ? "friend" : "member");
    m_Title->SetText(sos.fromUserName + "さんからのSOS");
    m_UserName->SetText(fmt::format("{} {}", sos.targetUser.name, sos.targetUser.level));
    m_PanelIcon->SetSprite(fmt::format("class{}", sos.classId));
    ShowRowPicture(m_Icon, sos.targetUser.GetItemURL());
}

void SOSSelectDialog::Show(const std::vector<TopSos>& list, CloseCallback callback) {
    ShowTexture(m_Title, "header");
    m_shown = list;
    m_List->Show(m_shown, &SOSListItem::Init);
    Open(std::move(callback));
}

void SOSSelectDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "HelpButton") return;
    GuiSoundHelper::PlayOKSound();
    const TopSos& sos = m_shown.at(m_List->RecordOf(*obj));
    const auto leave = [id = sos.targetUser.id] {
        SceneManager::I()->changeSceneToWeb(
            fmt::format("eventsugoroku/battle?isRevenge=1&targetUserId={}", id), false,
            ScreenAnimation::Type::BLACK_FADE);
    };
    const auto showAgain = [this] {
        if (SugorokuGameData::topData) Show(SugorokuGameData::topData->sosList, nullptr);
    };
    CloseWith(NONE);
    SugorokuGameUtil::DBRequsetRevenge(sos.sosId, leave, Bind(this, showAgain));
}

void SOSResolveDialog::Show(const TopSosResolve& resolve, CloseCallback callback) {
    std::string text = resolve.resolveUserName + "さん";
    if (resolve.resolveCount > 1) text += fmt::format("他{}人", resolve.resolveCount - 1);
    m_ResolveUserText->SetText(text + "が\nリベンジに成功");
    m_ItemGetText->SetText(fmt::format("おみくじ券x{}を獲得！", resolve.addTicketCount));
    ShowRowPicture(m_Item, resolve.GetOmikujiImageUrl());
    Open(std::move(callback));
}

void SOSResultDialog::Show(const TopResult& result, CloseCallback callback) {
    ShowOutcome(result.isSuccess, "win", "lose");
    m_SuccessItemText->SetText(fmt::format("おみくじ券x{}を獲得！", result.addTicketCount));
    ShowRowPicture(m_Item, result.GetOmikujiImageUrl());
    Open(std::move(callback));
}

}  // namespace game::SugorokuGame
