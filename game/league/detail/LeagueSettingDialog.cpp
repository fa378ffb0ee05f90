/*
 * Shows the league's present settings and leads on to whatever changes them. A click closes the
 * dialog and looks the button's name up in a table, which gives the title, the refusal and the
 * function to open; the player's role decides between opening and refusing. Dissolving and leaving
 * stand outside the table and run as routines that ask, send a request and change the scene. These
 * routines are started on the detail UI, since this dialog has closed by then.
 */
#include "game/league/detail/LeagueSettingDialog.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/league/LeagueDetailScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/detail/LeagueDetailUI.h"
#include "game/league/detail/LeagueEditDialogs.h"
#include "game/league/detail/LeagueEmblemEditDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueSettingDialog)

using namespace League;
using MAIN_VIEW = LeagueDetailScene::MAIN_VIEW;

namespace {

// A plain function for each dialog type, so that its address fits Setting::open. The dialog must
// have Show(LeagueDetailUI&).
template <class T>
void Edit(LeagueDetailUI& detailUI) {
    Dialog<T>()->Show(detailUI);
}

template <MAIN_VIEW VIEW>
void Open(LeagueDetailUI& detailUI) {
    detailUI.Owner().GetAbove<LeagueDetailScene>()->ChangeMainView(VIEW);
}

struct Setting {
    std::string_view button;
    const char* title;
    const char* refusal;  // for who isn't the leader
    void (*open)(LeagueDetailUI& detailUI);
};

constexpr const char* OnlyLeaderChanges = "代表のみ変更できます";
constexpr const char* OnlyLeaderUses = "代表のみ使用できます";
// Named because OnClickMisc compares with it to pick the wider right; its row in the table uses
// the same constant, so the two can't drift apart.
constexpr std::string_view ScoutButton = "ScoutMemberButton";  // also for sub-leaders

constexpr Setting Settings[] = {
    {"LeagueNameEditButton", "リーグ名変更", OnlyLeaderChanges, Edit<LeagueNameEditDialog>},
    {"LeagueIntroductionEditButton", "リーグ紹介文変更", OnlyLeaderChanges,
     Edit<LeagueIntroductionEditDialog>},
    {"LeagueTypeEditButton", "リーグ方針変更", OnlyLeaderChanges, Edit<LeagueTypeEditDialog>},
    {"LeagueRecruitConditionEditButton", "加入条件変更", OnlyLeaderChanges,
     Edit<LeagueRecruitConditionEditDialog>},
    {"LeagueEmblemEditButton", "リーグフラッグ", OnlyLeaderChanges, Edit<LeagueEmblemEditDialog>},
    {"LeagueMemberManagementButton", "メンバー管理", OnlyLeaderUses, Open<MAIN_VIEW::MEMBER>},
    {"ManagementSubLeaderButton", "副代表管理", OnlyLeaderUses,
     Open<MAIN_VIEW::SUB_LEARDER_MANAGEMENT>},
    {"LeagueAuthorityTransferButton", "代表権委譲", OnlyLeaderUses,
     Open<MAIN_VIEW::AUTHORITY_TRANSFAR>},
    {ScoutButton, "スカウト管理", "代表・副代表のみ変更できます", Open<MAIN_VIEW::SCOUT_LIST>},
};

}  // namespace

void LeagueSettingDialog::Show(LeagueDetailUI& detailUI) {
    m_DetailUI = &detailUI;
    Setup();
    // This is the dialog's own Open: inside the class the member hides the template of that name
    // above.
    Open({});
    m_IntroScroll->ResetPosition();
}

void LeagueSettingDialog::Setup() {
    const GuildInfo& guild = LeagueData::Top().guildInfo;
    const UserInfo& user = LeagueData::Top().userInfo;
    m_LeagueName->SetText(guild.Name());
    m_Introduction->SetText(guild.Introduction());
    m_LeagueType->SetText(guild.LeagueTypeName());
    m_MemberCount->SetText(fmt::format("{}人/{}人", guild.MemberCount(), guild.MaxMemberCount()));
    m_SubLeaderCount->SetText(
        fmt::format("{}人/{}人", guild.SubLeaderCount(), guild.SubLeaderMaxCount()));
    m_RecruitCondition->SetText(fmt::format("Lv.{}〜", guild.Condition()));
    LeagueWidgets::ShowPicture(m_LeagueThumbnail, guild.EmblemURL());
    m_LeaderObject->SetActive(user.IsLeader());
    m_OtherObject->SetActive(!user.IsLeader());
    // The same two tests as in OnClickMisc: IsLeader for most buttons, LeadsAlong for scouting.
    // Change both places together, or a button will look one way and act another.
    for (const auto& button : m_LeaderButtons) ShowEnabled(*button, user.IsLeader());
    ShowEnabled(*m_ScoutButton, user.LeadsAlong());
}

void LeagueSettingDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Closed before anything else, as each way on opens something of its own. Refuse brings the
    // settings back through Show.
    Close(NONE);
    if (obj->Name() == "LeagueDissolutionButton") m_DetailUI->StartRoutine(Dissolve());
    if (obj->Name() == "LeagueSecessionButton") m_DetailUI->StartRoutine(Leave());
    // The two names above have no row in Settings, so for them the lookup finds nothing and the
    // method ends here. A button that is in neither place merely closes the dialog.
    const auto* setting = std::ranges::find(Settings, obj->Name(), &Setting::button);
    if (setting == std::end(Settings)) return;
    const UserInfo& user = LeagueData::Top().userInfo;
    const bool isAllowed = setting->button == ScoutButton ? user.LeadsAlong() : user.IsLeader();
    if (isAllowed) return setting->open(*m_DetailUI);
    m_DetailUI->StartRoutine(Refuse(setting->title, setting->refusal));
}

// Both texts are kept as pointers across the wait, so they must outlive it. The callers pass
// literals or entries of the constant table. Show then fills in the labels anew.
Routine LeagueSettingDialog::Refuse(const char* title, const char* why) {
    co_await Tell(title, why);
    Show(*m_DetailUI);
}

// No coroutine itself: it picks the routine that the caller starts. The ranking event is looked at
// before the first question, so the player isn't asked in vain.
Routine LeagueSettingDialog::Dissolve() {
    constexpr const char* title = "オリジナルリーグ解体";
    if (LeagueData::Top().rankingCreateInfo.IsRankingOpen()) {
        return Refuse(title, "ランキングイベント中はリーグを解体する事ができません");
    }
    constexpr const char* warning =
        "解体後にリーグを創設するためには、再度\n「リーグ創設チケット」を入手する必要があります。\n"
        "なお、一度解体したリーグを元に戻す事はできませんが、本当に解体してもよろしいですか？"
        "\n\n ※一度使用したリーグ創設チケットは再利用できません";
    return GiveUpLeague(title, {warning, "本当によろしいですか？"},
                        &LeagueUtil::DBRequsetLeagueLeagueDissolution);
}

Routine LeagueSettingDialog::Leave() {
    const TopData& top = LeagueData::Top();
    return GiveUpLeague("オリジナルリーグ退会",
                        {"「" + top.guildInfo.Name() + "」から退会してもよろしいですか？",
                         top.leaveMessage.empty() ? "本当によろしいですか？" : top.leaveMessage},
                        &LeagueUtil::DBRequsetLeagueLeave);
}

// The questions come by value because the routine lives on after the call that built them. Each
// one needs a yes: with two questions, a yes and then a no sends nothing and opens the settings
// again. If a question is closed without an answer, the routine just ends.
Routine LeagueSettingDialog::GiveUpLeague(const char* title, std::vector<std::string> questions,
                                          ServerAnswer (*request)()) {
    for (const std::string& question : questions) {
        const engine::Answer<int> answer = AskYesNo(title, question);
        const int choice = co_await answer;  // neither, when it was closed
        if (choice == NO) m_DetailUI->ShowWithDialog();
        if (choice != YES) co_return;
    }
    // Awaited, so that the scene changes only after the request is through.
    co_await request();
    OpenScene(SceneType::COMMUNITY_TOP);
}

}  // namespace game
