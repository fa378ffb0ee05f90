// ChallengeInfoListDialog: the claims of rewards, and what celebrates that all are cleared.

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/challenges/ChallengeInfoListDialog.h"
#include "game/challenges/ChallengeRequests.h"
#include "game/data/UtilJSON.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

namespace {

constexpr const char* ClearRoutine = "Clear";

}  // namespace

// row counts from 1, like the names of the rows; 0 and numbers beyond the list do nothing. What is
// needed from the challenge is read before the reply is awaited.
Routine ChallengeInfoListDialog::DBRequestGetChallengeIncentive(int row) {
    const auto& list = m_ChallengeData.Sorted(m_eViewType);
    if (row < 1 || row > static_cast<int>(list.size())) co_return;
    GuiSoundHelper::PlayOKSound();
    // RenewList waits for bTouchTab, so the list is not renewed while the claim is under way.
    bTouchTab = false;
    const ChallengeInfo& challenge = *list[static_cast<size_t>(row - 1)];
    std::string rewards;
    for (const auto& reward : challenge.incentives) rewards += "\n" + reward.text;
    const auto leave = [this] { OnRecieveError(); };
    const JSONElement reply =
        co_await Ask<DBRequest_GetChallengeIncentive_2016>(challenge.id).WithSign().OrElse(leave);
    const bool isDone = m_ChallengeData.UpdateReceiptStatus(reply);
    // Without a reward the server's message stands alone.
    if (!isDone) rewards.clear();
    co_await ShowReceipt(reply, rewards, isDone ? 1 : 0);
}

Routine ChallengeInfoListDialog::DBRequestGetChallengeMultiReceipt() {
    if (!bMultiReceivable) co_return;
    GuiSoundHelper::PlayOKSound();
    bTouchTab = false;
    std::vector<int64_t> ids;
    for (const auto& challenge : m_ChallengeData.Sorted(m_eViewType)) {
        if (challenge->status == ChallengeInfo::STATUS_CLEAR) ids.push_back(challenge->id);
    }
    const VIEW kind = m_eViewType;
    // The waiting ids go out as one text, such as "12,15,18".
    const std::string text = fmt::format("{}", fmt::join(ids, ","));
    const auto leave = [this] { OnRecieveError(); };
    const JSONElement reply =
        co_await Ask<DBRequest_GetChallengeMultiReceipt_2016>(text).WithSign().OrElse(leave);
    const bool isDone = m_ChallengeData.UpdateMultiReceiptStatus(reply, kind);
    co_await ShowReceipt(reply, "", isDone ? static_cast<int>(ids.size()) : 0);
}

// reply and rewards are taken by value, since a routine goes on after its waits and a reference
// might not last that long. Badge and rows change once the player has closed the message; an empty
// message skips the dialog, and the rewards with it.
Routine ChallengeInfoListDialog::ShowReceipt(JSONElement reply, std::string rewards, int claimed) {
    std::string message;
    UtilJSON::GetString(message, "message", reply);
    if (!message.empty()) {
        const Answer<> read;
        Dialog<InfomationDialog>()->Show("チャレンジ報酬", message + rewards, read, false);
        co_await read;
    }
    LowerBadge(claimed);
    // Claimed challenges sort last now, so the rows are filled anew. SelectTab takes the kind by
    // value, which matters here: it sets m_eViewType to MAX before it uses the kind.
    SelectTab(m_eViewType);
    bTouchTab = true;
    // That may have cleared the last one, too.
    if (claimed > 0 && m_ChallengeData.IsOnlyAllClearLeft(m_eViewType)) co_await RefreshList();
}

// Lowers the count at hand without asking the server, and not below 0: 3 waiting and 5 claimed
// give 0.
void ChallengeInfoListDialog::LowerBadge(int claimed) {
    if (!m_MenuData || claimed == 0) return;
    m_MenuData->dailyChallengeClearCount =
        std::max(m_MenuData->dailyChallengeClearCount - claimed, 0);
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetFooterUI()->Setup(*m_MenuData);
    overlay->GetHeaderUI()->Setup(*m_MenuData);
}

void ChallengeInfoListDialog::ShowChallengeClearAnimation() {
    if (!m_ChallengeData.IsShowAllClearEffect(m_eViewType)) return;
    // The flag goes first, so that coming back to this tab does not celebrate again.
    m_ChallengeData.ClearAllClearFlag(m_eViewType);
    StopChallengeClear();
    StartRoutine(PlayChallengeClear(), ClearRoutine);
}

// Hides the whole as well, since a routine stopped halfway does not reach the line that would.
void ChallengeInfoListDialog::StopChallengeClear() {
    StopRoutines(ClearRoutine);
    Tween::Stop(m_ChallengeClear_Texture);
    m_ChallengeClear->SetActive(false);
}

Routine ChallengeInfoListDialog::PlayChallengeClear() {
    const auto& bundles = AssetBundleManager::order();
    if (bundles && !m_ChallengeClear_Texture->GetTexture()) {
        m_ChallengeClear_Texture->SetTexture(
            bundles->Load<Texture>(AssetBundleId::COMMON2016, "challenge_clear"));
    }
    Node& picture = m_ChallengeClear_Texture->Owner();
    m_ChallengeClear->SetActive(true);
    // The last run left the picture at twice its size, transparent and switched off. That is
    // undone here before it slides in from the right.
    picture.SetLocalPosition({1000, 0, 0});
    picture.SetLocalScale({1, 1, 1});
    m_ChallengeClear_Texture->SetAlpha(1);
    picture.SetActive(true);
    m_ChallengeClear_Fade->Forward();
    m_ChallengeClear_Fade->ResetToBeginning();
    co_await m_ChallengeClear_Fade->Ended();

    const auto slide = Tween::Move(picture, {.x = 0}, {.seconds = 0.5f, .local = true});
    co_await slide;
    co_await HideCallengeClearAnimation();
}

Routine ChallengeInfoListDialog::HideCallengeClearAnimation() {
    // At a share of 0.5 the picture has 1.5 times its size and is half transparent; at 1 it is
    // doubled and invisible.
    const auto grow = [this](float share) {
        m_ChallengeClear_Texture->Owner().SetLocalScale({1 + share, 1 + share, 1});
        m_ChallengeClear_Texture->SetAlpha(1 - share);
    };
    const auto growing =
        Tween::Value(m_ChallengeClear_Texture, 0, 1, grow, {.seconds = 0.3f, .delay = 0.5f});
    co_await growing;
    m_ChallengeClear_Fade->Backward();
    m_ChallengeClear_Texture->Owner().SetActive(false);
    // Switching the whole off earlier would cut the fade short.
    co_await m_ChallengeClear_Fade->Ended();
    m_ChallengeClear->SetActive(false);
}

}  // namespace game
