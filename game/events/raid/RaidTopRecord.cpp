/*
 * Shows the record of past raid bosses: a list, the details of one boss, and a dialog with that
 * boss's ranking. The two screens leave the way forward and back to RaidTopScene, which gets the
 * id of the chosen boss. The ranking is fetched only on demand: OnClickOK asks the server, the
 * reply is read into the same RecordDetail, and the dialog is filled from that.
 */
#include "game/events/raid/RaidTopRecord.h"

#include "game/batting/modes/DigitSprites.h"
#include "game/events/raid/DBRequestRaid.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidTopRecordTopList)
COMPONENT(RaidTopRecordTop)
COMPONENT(RaidTopRecordDetail)
COMPONENT(RaidTopRecordRankingDialogList)
COMPONENT(RaidTopRecordRankingDialog)

// The list

void RaidTopRecordTopList::Setup(const Raid::RecordDetail& data) {
    const Raid::RecordDetailBoss& boss = data.boss;
    ShowRowPicture(m_Thumbnail, boss.chara ? boss.chara->SmallThumbnailUrl() : "");
    // Only a boss with exactly 0 HP counts as beaten; the detail screen uses the same test for
    // m_Win.
    m_WinLose->SetSprite(boss.currentHp == 0 ? "victory" : "defeat");
    m_Boss->Show(boss);
    m_BeginTime->SetText("開始時刻 " + boss.encountAt);
    m_EndTime->SetText("終了時刻 " + boss.finishAt);
}

void RaidTopRecordTop::Show(const Raid::RecordTopData& data, RaidTopScene& scene) {
    Owner().SetActive(true);
    m_Scene = &scene;
    // The ids follow the order of the rows, so a button's number finds its boss. Without clearing,
    // a second Show would append, and the numbers would still lead to the old entries.
    m_ids.clear();
    for (const Raid::RecordDetail& entry : data.list) m_ids.push_back(entry.boss.id);
    m_List->Show(data.list, &RaidTopRecordTopList::Setup);
}

void RaidTopRecordTop::OnClickSelect(const Ref<Node>&, int nNum) {
    // With 3 entries the numbers 0 to 2 pass; -1 and 3 do nothing.
    if (nNum < 0 || nNum >= static_cast<int>(m_ids.size())) return;
    GuiSoundHelper::PlayOKSound();
    m_Scene->ChangeRecordDetail(m_ids[static_cast<size_t>(nNum)]);
}

void RaidTopRecordTop::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackFromRecord();
}

// One boss

void RaidTopRecordDetail::Show(const CommonData::User& user, Raid::RecordDetail& detail,
                               RaidTopScene& scene) {
    Owner().SetActive(true);
    // Kept for the dialog, which ShowRanking opens only later.
    m_user = user;
    // A pointer because ShowRanking writes the ranking into the caller's object. That must live as
    // long as this screen can be clicked or waits for a reply.
    m_detail = &detail;
    m_Scene = &scene;
    const Raid::RecordDetailBoss& boss = detail.boss;
    m_Win->SetEnabled(boss.currentHp == 0);
    ShowRowPicture(m_PitcherTexture, boss.PictureUrl());
    m_Boss->Show(boss);
    m_User->Show(user, detail.attack, detail.ranking);
    m_Mvp->Show(boss.mvp.get(), boss.mvpAttack, boss.mvpRanking);
    m_First->Show(boss.encount.get(), boss.encountAttack, boss.encountRanking);
    m_Finish->Show(boss.finish.get(), boss.finishAttack, boss.finishRanking);
    m_FirstStarRush->Owner().SetActive(boss.IsStarRush());
}

void RaidTopRecordDetail::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(ShowRanking());
}

Routine RaidTopRecordDetail::ShowRanking() {
    const JSONElement reply =
        co_await Ask<Raid::DBRequesRaidRecordRanking>(m_detail->boss.id, 0).OrElse(LeaveForNews);
    // Has to come before the dialog's Show, which takes its rows from this object.
    m_detail->DeserializeRanking(reply);
    Dialog<RaidTopRecordRankingDialog>()->Show(m_user, *m_detail, nullptr);
}

void RaidTopRecordDetail::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackFromRecordDetail();
}

// Its ranking

void RaidTopRecordRankingDialogList::Setup(const Raid::RecordRanking& data, int nRank) {
    // An entry without a user still gets its row, with a default player and its points.
    ShowPlayer(data.user ? *data.user : Raid::PlayerData(), data.point);
    // Places up to RankIconMax have an icon, no1 for the first; later ones are written in digits.
    // Both branches also switch the other kind off, so a row used again keeps nothing of its
    // former place.
    const bool hasIcon = nRank <= RankIconMax;
    m_RankIcon->SetEnabled(hasIcon);
    m_RankEnd->SetEnabled(!hasIcon);
    if (!hasIcon) {
        DigitSprites::Show(m_RankValue, nRank, "rn_{0}");
        return;
    }
    m_RankIcon->SetSprite(fmt::format("no{}", nRank));
    for (const auto& digit : m_RankValue) digit->SetEnabled(false);
}

void RaidTopRecordRankingDialog::Show(const CommonData::User& user, const Raid::RecordDetail& data,
                                      CloseCallback callback) {
    SetCloseCallback(std::move(callback));
    m_PitcherName->SetText(data.boss.Name());
    m_User->Show(user, data.attack, data.ranking);
    m_List->Show(data.list, [](Node& row, const Raid::RecordRanking& entry, size_t place) {
        // place counts from 0 and the rank from 1, so the first entry gets rank 1.
        row.Get<RaidTopRecordRankingDialogList>()->Setup(entry, static_cast<int>(place) + 1);
    });
    PlayInAnimation(nullptr);
}

void RaidTopRecordRankingDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
