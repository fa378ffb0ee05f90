/*
 * Runs the dialog that lists challenges by kind on tabs. Show clears what an earlier opening left
 * and asks the server; OnList takes the reply, builds rows and tabs, selects a tab and slides the
 * dialog in. m_eViewType is the kind on show, MAX for none. bTouchTab is the lock the routines
 * share: while the list loads, a claim runs or a description is open, taps and the renewal of an
 * expired list have to wait. Rows are numbered from 1 by name, and through that number a tap finds
 * its challenge in the sorted list.
 */
#include "game/challenges/ChallengeInfoListDialog.h"

#include <algorithm>
#include <array>

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/challenges/ChallengeRequests.h"
#include "game/challenges/DailyChallengeListInfo.h"
#include "game/data/JSONElement.h"
#include "game/data/NumberText.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/DBRequest_ChallengeTop_2016.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(ChallengeInfoListDialog)

FILL_CALLS(
    ScreenCalls::ShowDailyChallenges =
        [](std::shared_ptr<CommonData::MenuData> menuData, ScreenCalls::Callback onShow,
           ScreenCalls::Callback onHide) {
            // Init comes first, because Show runs the first callback at its end.
            const auto dialog = Dialog<ChallengeInfoListDialog>();
            dialog->Init(std::move(onShow), std::move(onHide));
            dialog->Show(std::move(menuData));
        },
    ScreenCalls::SetChallengeUserLevel = &ChallengeInfoListDialog::SetUserLevel)

namespace {

constexpr const char* RowsRoutine = "Rows";

struct KindLook {
    std::string_view tab, sprite;  // parts of their names
};
// In the order of VIEW: a place in this list is cast to the kind, and the kind's number looks up
// its names.
constexpr std::array<KindLook, 5> Kinds = {{{"Daily", "daily"},
                                            {"Weekly", "weekly"},
                                            {"Guild", "league"},
                                            {"Event", "event"},
                                            {"Special", "special"}}};

void RunOnce(std::function<void()>& callback) {
    // Emptied before it is called, so it does not run twice, and a new callback set from within it
    // stays.
    if (const auto taken = std::exchange(callback, nullptr)) taken();
}

}  // namespace

void ChallengeInfoListDialog::Init(Action showCallback, Action hideCallback) {
    m_ShowCallback = std::move(showCallback);
    m_HideCallback = std::move(hideCallback);
}

void ChallengeInfoListDialog::Show(std::shared_ptr<CommonData::MenuData> menuData) {
    m_Dialog->SetLocalPosition({1000, 0, 0});
    ShowButtons(false);
    m_ChallengeClear->SetActive(false);
    m_MenuData = std::move(menuData);
    bTouchTab = false;
    m_ChallengeData = {};
    Reset(true);
    SetButtonsGreyed(false);
    m_cCloseCallback = nullptr;
    PlayInAnimation(nullptr);
    // A test text takes the server's place; with it the list is read before Show ends.
    if (m_SpecialTestJson) {
        OnList(JSONElement(m_SpecialTestJson->text));
    } else {
        StartRoutine(FetchList());
    }
    // The loop has no end of its own, so without the stop a second opening would leave two of them
    // running.
    StopRoutines("RenewList");
    StartRoutine(RenewList(), "RenewList");
    RunOnce(m_ShowCallback);
}

void ChallengeInfoListDialog::Reset(bool cleanupInfoList) {
    m_TimeLabel->SetText("");
    // With MAX nothing is selected: Sorted gives an empty list, IsOver is false and OnFrame leaves
    // the label alone.
    m_eViewType = VIEW::MAX;
    // CreateList fills one row a frame and would otherwise go on with rows that are hidden or
    // destroyed below.
    StopRoutines(RowsRoutine);
    for (const auto& row : m_ChallengeInfoList) {
        row->SetActive(false);
        if (cleanupInfoList) World::Destroy(row);
    }
    if (cleanupInfoList) m_ChallengeInfoList.clear();
    m_ScrollView->ResetPosition();
}

Routine ChallengeInfoListDialog::FetchList() {
    const auto leave = [this] { OnRecieveError(); };
    const JSONElement reply = co_await Ask<DBRequest_ChallengeInfo_2016>().WithSign().OrElse(leave);
    OnList(reply);
}

// Unlike in FetchList, a failure here keeps the dialog open with the list it has and just frees
// the touches.
Routine ChallengeInfoListDialog::RefreshList() {
    const auto stay = [this] { bTouchTab = true; };
    bTouchTab = false;
    const JSONElement reply = co_await Ask<DBRequest_ChallengeInfo_2016>().WithSign().OrElse(stay);
    OnList(reply);
}

Routine ChallengeInfoListDialog::RenewList() {
    for (;;) {
        co_await Until([this] { return m_ChallengeData.IsOver(m_eViewType); });
        co_await SceneManager::AwaitServer();
        // A claim or an open description holds the lock; renewing now would swap the list under
        // it.
        co_await Until([this] { return bTouchTab; });
        co_await RefreshList();
    }
}

void ChallengeInfoListDialog::OnList(const JSONElement& reply) {
    m_ChallengeData.Deserialize(reply);
    CreateListInfoObjects();
    ChooseTabRow();
    // On the first reply m_eViewType is MAX, whose count is 0, so the daily tab is chosen. A
    // renewed list keeps its tab unless that kind has become empty.
    SelectTab(m_ChallengeData.Count(m_eViewType) > 0 ? m_eViewType : VIEW::DAILY);
    ShowBanner();
    StartRoutine(SlideIn());
}

// The tabs share their rows, so there are as many as the longest list needs: 5, 3, 0, 8 and 1
// challenges make 8. A later list can add rows but takes none away.
void ChallengeInfoListDialog::CreateListInfoObjects() {
    size_t most = 0;
    for (size_t kind = 0; kind < Kinds.size(); ++kind) {
        most = std::max(most, m_ChallengeData.Count(static_cast<VIEW>(kind)));
    }
    while (m_ChallengeInfoList.size() < most) {
        Node& row = AddChild(m_Grid->Owner(), m_ChallengeObj->Owner());
        m_ChallengeInfoList.push_back(&row);
        // The row is already counted, so the names start at 001. OnClickMisc reads the number back
        // from them.
        row.SetName(fmt::format("{:03}", m_ChallengeInfoList.size()));
        row.SetActive(false);
    }
}

void ChallengeInfoListDialog::ChooseTabRow() {
    const bool hasEvent = m_ChallengeData.Count(VIEW::EVENT) > 0;
    const bool hasSpecial = m_ChallengeData.Count(VIEW::SPECIAL) > 0;
    size_t row = hasEvent ? 1 : 0;  // two tabs, or three
    // An event adds one, an open guild one, and special challenges two, with or without the guild.
    // Event and guild give row 2, event and special row 3.
    if (m_ChallengeData.isGuildOpen || hasSpecial) row += 1 + (hasSpecial ? 1 : 0);
    for (const TabRow& each : m_TabRows) each.m_Tab->Owner().SetActive(false);
    m_tabs = &m_TabRows.at(row);
    m_tabs->m_Tab->Owner().SetActive(true);
    ShowTabs();  // also when there is nothing to do today
}

void ChallengeInfoListDialog::ShowBanner() {
    // A banner that is already there stays when the list is renewed.
    if (m_Banner->GetTexture()) return;
    const std::string& path = m_ChallengeData.eventBannerPath;
    if (!path.empty()) {
        App::Texture()->load(m_Banner, path);
    } else if (const auto& bundles = AssetBundleManager::order()) {
        m_Banner->SetTexture(bundles->Load<Texture>(AssetBundleId::COMMON2016, "banner"));
    }
}

Routine ChallengeInfoListDialog::SlideIn() {
    const auto slide = Tween::Move(m_Dialog, {.x = 0}, {.seconds = 0.5f});
    co_await slide;
    ShowChallengeClearAnimation();
    ShowButtons(true);
    bTouchTab = true;
}

// Reset puts m_eViewType at MAX, where it stays if the kind has nothing to show. The guild tab
// opens even with an empty list; a player who is no member gets the label about joining and no
// rows.
void ChallengeInfoListDialog::SelectTab(VIEW kind) {
    Reset(false);
    const auto& list = m_ChallengeData.Sorted(kind);
    const bool isShown = kind == VIEW::GUILD || !list.empty();
    const bool isOutside = kind == VIEW::GUILD && !m_ChallengeData.isGuildMember;
    bMultiReceivable = isShown && std::ranges::any_of(list, [](const auto& each) {
                           return each->status == ChallengeInfo::STATUS_CLEAR;
                       });
    m_MultiReceiptBtn->SetSprite(bMultiReceivable ? "multi_receiptA" : "multi_receipt");
    m_MultiReceiptBtn->Owner().SetActive(isShown && !isOutside);
    m_ButtonGuild->Owner().SetActive(kind == VIEW::GUILD && !isOutside);
    m_GuildJoinLabel->SetActive(isOutside);
    if (!isShown) return;
    m_eViewType = kind;
    ShowTabs();
    if (isOutside) return;
    StartRoutine(CreateList(), RowsRoutine);
    StartRoutine(UpdateDialog());
}

void ChallengeInfoListDialog::ShowTabs() {
    if (!m_tabs) return;
    const auto isOffered = [this](VIEW kind) {
        if (kind == VIEW::GUILD) return m_ChallengeData.isGuildOpen;
        return kind == VIEW::DAILY || kind == VIEW::WEEKLY || m_ChallengeData.Count(kind) > 0;
    };
    // The row's place in m_TabRows plus 2: row 3 with the daily tab selected gives "tab_5_dailyA".
    const auto kinds = m_tabs - m_TabRows.data() + 2;
    for (size_t i = 0; i < m_tabs->m_lstTab.size(); ++i) {
        const auto kind = static_cast<VIEW>(i);
        const auto& tab = m_tabs->m_lstTab[i];
        tab->Owner().SetActive(isOffered(kind));
        tab->SetSprite(
            fmt::format("tab_{}_{}{}", kinds, Kinds.at(i).sprite, kind == m_eViewType ? "A" : ""));
    }
    m_tabs->m_Tab->Layout();
    ShowCautions();
}

void ChallengeInfoListDialog::ShowCautions() {
    for (size_t i = 0; i < m_tabs->m_lstTab.size(); ++i) {
        const bool isMarked = m_ChallengeData.HasCaution(static_cast<VIEW>(i));
        m_tabs->m_lstTab[i]->Owner().Find("Caution")->SetActive(isMarked);
    }
}

Routine ChallengeInfoListDialog::CreateList() {
    // A copy, since the loop runs over several frames, in which the lists may be replaced or
    // sorted anew.
    const auto list = m_ChallengeData.Sorted(m_eViewType);
    const size_t count = std::min(list.size(), m_ChallengeInfoList.size());
    for (size_t i = 0; i < count; ++i) {
        co_await NextFrame();
        m_ChallengeInfoList[i]->SetActive(true);
        m_ChallengeInfoList[i]->Get<DailyChallengeListInfo>()->Initialize(
            static_cast<int>(i), *list[i], static_cast<int>(list.size()));
        m_Grid->Layout();
        if (i == 0) m_ScrollView->ResetPosition();
        m_ScrollView->UpdateBars();
    }
}

// Asks for the caution marks when a tab opens. The reply covers the kinds together, so it still
// fits if another tab has been chosen meanwhile.
Routine ChallengeInfoListDialog::UpdateDialog() {
    const auto leave = [this] { OnRecieveError(); };
    const JSONElement reply = co_await Ask<DBRequest_ChallengeTop_2016>().Freely().OrElse(leave);
    m_ChallengeData.SetCaution(reply);
    if (m_tabs) ShowCautions();
}

void ChallengeInfoListDialog::OnFrame() {
    // TimeLine has no lead for MAX, and its at() would throw.
    if (m_eViewType == VIEW::MAX) return;
    m_TimeLabel->SetText(TimeLine());
}

std::string ChallengeInfoListDialog::TimeLine() const {
    constexpr const char* today = "本日のチャレンジ終了まで";
    constexpr const char* week = "今週のチャレンジ終了まで";
    // One lead for each kind, in the order of VIEW: daily and event speak of today, weekly and
    // guild of the week.
    constexpr std::array leads{today, week, week, today, "スペシャルチャレンジ終了まで"};
    if (m_eViewType == VIEW::GUILD && !m_ChallengeData.isGuildMember) {
        return "リーグに所属していません";
    }
    return fmt::format("{}[44ff00]{}[-]", leads.at(static_cast<size_t>(m_eViewType)),
                       m_ChallengeData.TimeLeft(m_eViewType));
}

// Taps

void ChallengeInfoListDialog::OnClickMisc(const Ref<Node>& obj) {
    if (!bTouchTab) return;
    const std::string& name = obj->Name();
    const auto contains = [&name](std::string_view part) { return name.find(part) != name.npos; };
    if (name == "Button_Help") return OpenHelp();
    if (contains("GuildPage") || contains("GuildJoin")) return OpenLeague();
    if (contains("Button_MultiReceipt")) {
        StartRoutine(DBRequestGetChallengeMultiReceipt());
        return;
    }
    if (contains("Button_Complete")) {
        // The last three characters are the row: "Button_Complete012" gives 12. The test above
        // ensures a name long enough for the cut. Text that is no number becomes 0, which the
        // claim turns away.
        const std::string_view row = std::string_view(name).substr(name.size() - 3);
        const int number = NumberText::ReadInteger<int>(row).value_or(0);
        StartRoutine(DBRequestGetChallengeIncentive(number));
        return;
    }
    // A name that is a number belongs to the row itself, "003" to the third.
    if (const auto row = NumberText::ReadInteger<int>(name)) {
        StartRoutine(CheckShowDescriotion(*row));
        return;
    }
    if (!contains("Tab_")) return;
    for (size_t i = 0; i < Kinds.size(); ++i) {
        if (!name.ends_with(Kinds[i].tab)) continue;
        const auto kind = static_cast<VIEW>(i);
        if (kind != m_eViewType) StopChallengeClear();  // it celebrates the former one
        SelectTab(kind);
        ShowChallengeClearAnimation();
    }
}

Routine ChallengeInfoListDialog::CheckShowDescriotion(int number) {
    const auto& list = m_ChallengeData.Sorted(m_eViewType);
    if (number < 1 || number > static_cast<int>(list.size())) co_return;
    // A reference into the list, so it is used before the wait for the player and not after it.
    const ChallengeInfo& challenge = *list[static_cast<size_t>(number - 1)];
    if (challenge.IsComplete()) co_return;
    GuiSoundHelper::PlayOKSound();
    bTouchTab = false;
    for (size_t i = 0; i < m_ChallengeInfoList.size(); ++i) {
        const bool isPressed = static_cast<int>(i) + 1 == number;
        m_ChallengeInfoList[i]->Get<DailyChallengeListInfo>()->SetEnable(false, !isPressed);
    }
    SetButtonsGreyed(true);

    std::string text = challenge.description + "\n\n報酬";
    for (const auto& reward : challenge.incentives) text += "\n" + reward.text;
    const Answer<> read;
    Dialog<InfomationDialog>()->Show(challenge.title, text, read, false);
    co_await read;
    for (const auto& row : m_ChallengeInfoList) {
        row->Get<DailyChallengeListInfo>()->SetEnable(true, false);
    }
    SetButtonsGreyed(false);
    bTouchTab = true;
}

void ChallengeInfoListDialog::ShowButtons(bool shown) {
    m_Buttons->SetActive(shown);
    m_CloseButon->Owner().SetActive(shown);
}

void ChallengeInfoListDialog::SetButtonsGreyed(bool greyed) {
    for (const auto& button : {m_HelpButon.Get(), m_CloseButon.Get(), m_ButtonGuild.Get()}) {
        ShowEnabled(button->Owner(), !greyed);
    }
}

// Ways out

/// Scenes and pages change when it has gone: only then are touches free.
void ChallengeInfoListDialog::LeaveFor(Action then) {
    // Touches stay locked from here on; SlideIn frees them at the next opening.
    bTouchTab = false;
    Reset(true);
    // Set before the way out begins. The host's hide callback runs first, then the page or scene
    // opens; plain closing has no such second step.
    m_cCloseCallback = [this, then = std::move(then)](int) {
        RunOnce(m_HideCallback);
        if (then) then();
    };
    PlayOutAnimation(nullptr);
}

void ChallengeInfoListDialog::OpenHelp() {
    GuiSoundHelper::PlayOKSound();
    LeaveFor([] { OpenPage("/dailychallenge/help/"); });
}

void ChallengeInfoListDialog::OpenLeague() {
    constexpr int LowestLevel = 10;
    // At level 9 the message appears and the dialog stays, at 10 the way is free. The level comes
    // from outside through SetUserLevel.
    if (userLevel < LowestLevel) {
        return Dialog<InfomationDialog>()->Show(
            "オリジナルリーグ", "オリジナルリーグへ加入するにはレベル10以上が必要です", nullptr,
            false);
    }
    const bool isNew = UtilTutorial::HaveData(TutorialIds::LEAGUE_TOP);
    LeaveFor([isNew] { OpenScene(isNew ? SceneType::COMMUNITY_TOP : SceneType::LEAGUE_TOP); });
}

void ChallengeInfoListDialog::OnClickClose(const Ref<Node>&) {
    if (!bTouchTab) return;
    GuiSoundHelper::PlayOKSound();
    UtilSystem::ReleaseTexture(m_Banner, false);
    LeaveFor(nullptr);
}

void ChallengeInfoListDialog::OnRecieveError() {
    if (!bAcicve()) return;  // the player is elsewhere
    // The host's callbacks are dropped without being run, as the news scene takes over.
    m_ShowCallback = m_HideCallback = nullptr;
    SceneManager::I()->ForceChangeSceneToNews();
}

}  // namespace game
