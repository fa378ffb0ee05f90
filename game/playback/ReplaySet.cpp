/*
 * Presents both line-ups, adds up their abilities on screen and then hands over to the caller
 * behind a black fade. Open fills the rows and starts the clip "Show"; from there the clips drive
 * the screen by calling methods here. ShowAbilityName starts the count, which goes on to the
 * hardened clips, if there are any, and ends in ToReplay. Two flags decide what a tap does:
 * m_bShowRightEnable lets it jump ahead in "Show", m_bTapEnable lets it close the screen. ToReplay
 * does nothing until ShowEndEvent has set the latter.
 */
#include "game/playback/ReplaySet.h"

#include <algorithm>
#include <utility>

#include "game/data/NumberText.h"
#include "game/playback/ReplayArt.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(ReplaySet)

namespace {

constexpr float ReadingSeconds = 1;  // after the last ability
// Between the end of a hardened clip and whatever follows it.
constexpr float PauseSeconds = 0.3f;

/// The newest lines, each with a line feed.
std::string LastLines(const std::vector<std::string>& lines, size_t count, size_t most) {
    std::string text;
    // The test keeps the unsigned difference from wrapping around. With 27 lines and at most 25
    // the loop starts at 2, so the two oldest drop out.
    for (size_t i = count > most ? count - most : 0; i < count; ++i) text += lines[i] + "\n";
    return text;
}

}  // namespace

// The strings are names of child nodes, so an odd spelling such as "thamnale" has to match the
// layout.
ReplaySet::Member::Member(Node& row)
    : node(&row),
      thumnail(row.Find("thamnale")->Get<PictureView>()),
      name(row.Find("Name")->Get<Label>()),
      main(row.Find("Main")),
      sub(row.Find("Sub")),
      gaugeBG(row.Find("GaugeBG")->Get<Widget>()),
      gaugeBase(row.Find("GaugeBG/Base")->Get<Widget>()),
      gaugeAdd(row.Find("GaugeBG/Add")->Get<Widget>()) {}

void ReplaySet::Member::Setup(const Lineup& player, int scale) {
    node->SetActive(true);
    ReplayArt::ShowPicture(thumnail, player);
    name->SetText(player.profile.name);
    main->SetActive(player.applyTeamRule);
    sub->SetActive(player.applySoloRule);
    ReplayArt::ShowStrength(*gaugeBG, *gaugeBase, *gaugeAdd, player, scale);
}

// The ability label starts at 0, and `abilities` is only stored as the figure that CountAbilities
// ends on. So this has to run before that routine does; Open doesn't call it.
void ReplaySet::Team::Show(const std::string& name, int64_t total, int64_t abilities, bool home) {
    TeamLogo->SizeToSprite();
    TeamNameSprite->SizeToSprite();
    TeamName->SetText(name);
    TotalValue->SetText(total < 1 ? "????????" : std::to_string(total));
    HomeVisitor_Bar->SetSprite(home ? "home2" : "visitor2");
    Home->SetActive(home);
    Visiter->SetActive(!home);
    AbiPower->SetText("0");
    DebuffedPower->SetText("0");
    AbiNames->SetText("");
    m_nAbi = abilities;
}

void ReplaySet::BattleHardened::ResetHardenedData() {
    isActiveAbility = false;
    debuffedCapacity = 0;
}

void ReplaySet::BattleHardened::HardenedEffectSetup(int64_t debuff) {
    debuffedCapacity = debuff;
    const std::string text = NumberText::Grouped(debuff);
    // One sprite for each character: "-1,200" takes six, from "minus" over "1" and "comma" to the
    // last "0". Sprites beyond the text are hidden, which also clears a longer number shown
    // before.
    for (size_t i = 0; i < downCapa.size(); ++i) {
        const bool isShown = i < text.size();
        downCapa[i]->Owner().SetActive(isShown);
        if (!isShown) continue;
        const std::string name = text[i] == '-'   ? "minus"
                                 : text[i] == ',' ? "comma"
                                                  : std::string(1, text[i]);
        downCapa[i]->SetSprite("hardened_debuff_" + name);
    }
    downCapaGrid->Layout();
    isActiveAbility = true;
}

void ReplaySet::Open(const ReplayData& data, const std::array<int, 2>& scales, Action callback) {
    // The rows are looked up at the first opening only; later ones fill the same rows again.
    if (m_LeftMember.empty()) {
        for (const auto& row : m_LeftMemberParent->Children()) m_LeftMember.emplace_back(*row);
        for (const auto& row : m_RightMemberParent->Children()) m_RightMember.emplace_back(*row);
    }
    EndCallback = std::move(callback);
    m_bTapEnable = false;
    const int user = data.UserSide(), opponent = data.OpponentSide();
    const auto& battle = data.battleData;
    // The data goes by side, this screen by left and right. The user's team is on the left,
    // whichever side it has.
    m_abilities = {battle.abi[user], battle.abi[opponent]};
    ShowMembers(data, user, scales);
    ShowMembers(data, opponent, scales);

    for (const auto& object :
         {m_HardenedBackObject, m_HardenedPlayerObject, m_HardenedOpponentObject}) {
        object->SetActive(false);
    }
    SetupHardenedData(battle, user, true);
    SetupHardenedData(battle, opponent, false);

    Owner().SetActive(true);
    PlayAnimationByEndName("Show", nullptr);
    m_bShowRightEnable = true;
    ReplayArt::ShowBackground(m_BG, "mach_set");
}

void ReplaySet::ShowMembers(const ReplayData& data, int side, const std::array<int, 2>& scales) {
    auto& rows = side == data.UserSide() ? m_LeftMember : m_RightMember;
    // A line-up needn't fill each position, so rows of the match before must not stay visible.
    for (const Member& member : rows) member.node->SetActive(false);
    const auto show = [&rows](int row, const Lineup& player, int scale) {
        if (row < static_cast<int>(rows.size())) rows[row].Setup(player, scale);
    };
    for (const auto& [key, player] : data.battleData.lineup[side]) {
        const bool isFielder = player.position >= 1 && player.position <= 9;
        // Positions 1 to 9 go to rows 0 to 8, so position 4 is in row 3. Other positions get no
        // row here.
        if (isFielder) show(player.position - 1, player, scales[side]);
    }
    // A pitcher is compared with the batters whom he faces.
    const Lineup* pitcher = data.battleData.Pitcher(side, 1);
    // Row 9 comes after the fielders. The scale is that of the other side: for the pitcher of side
    // 0 it is scales[1].
    if (pitcher) show(9, *pitcher, scales[1 - side]);
}

void ReplaySet::SetupHardenedData(const Baseball::Pennant::BattleData& battle, int side,
                                  bool player) {
    BattleHardened& shown = player ? m_HardenedPlayer : m_HardenedOpponent;
    shown.ResetHardenedData();
    const int64_t debuff = battle.point[1 - side].hardenedDebuff;  // of the team that suffers it
    // Only a negative figure has an effect. At zero or above the team stays as it was reset, and
    // its clip is left out.
    if (debuff < 0) shown.HardenedEffectSetup(debuff);
}

bool ReplaySet::CheckActiveHardenedAbility() const {
    return m_HardenedPlayer.isActiveAbility || m_HardenedOpponent.isActiveAbility;
}

// The clips

void ReplaySet::ShowAbilityName() {
    StartRoutine(CountAbilities());
}

Routine ReplaySet::CountAbilities() {
    const size_t most = std::max(m_abilities[0].size(), m_abilities[1].size());
    // Each frame adds one ability to both teams. A team with fewer has its final text already and
    // is passed over.
    for (size_t i = 0; i < most; ++i) {
        for (const bool left : {true, false}) {
            const Team& team = left ? m_LeftTeam : m_RightTeam;
            const auto& names = m_abilities[left ? 0 : 1];
            if (i >= names.size()) continue;
            team.AbiNames->SetText(LastLines(names, i + 1, MostAbilities));
            const auto count = static_cast<int64_t>(names.size()),
                       shown = static_cast<int64_t>(i) + 1;
            // The last step takes the total itself, as the division drops the remainder. A total
            // of 1000 over three abilities counts 333, 666, 1000.
            const int64_t power = shown == count ? team.m_nAbi : team.m_nAbi / count * shown;
            team.AbiPower->SetText((team.m_nAbi >= 1 ? "+" : "") + std::to_string(power));
        }
        co_await NextFrame();
    }
    co_await Seconds(ReadingSeconds);
    if (CheckActiveHardenedAbility()) {
        // The user's clip goes first if both teams have one; EndAnimation_HardenedPlayer then
        // leads on to the opponent's.
        PlayAnimationByEndName(m_HardenedPlayer.isActiveAbility ? "Player" : "Opponent", nullptr);
    } else {
        ToReplay();
    }
}

void ReplaySet::ShowEndEvent() {
    m_bTapEnable = true;
    m_bShowRightEnable = false;
}

// The hardened player of the left team weakens the right one, so the figure appears over there.
// UpdateDebuff_Opponent is the mirror image.
void ReplaySet::UpdateDebuff_Player() {
    m_RightTeam.DebuffedPower->SetText(std::to_string(m_HardenedPlayer.debuffedCapacity));
}

void ReplaySet::UpdateDebuff_Opponent() {
    m_LeftTeam.DebuffedPower->SetText(std::to_string(m_HardenedOpponent.debuffedCapacity));
}

void ReplaySet::EndAnimation_HardenedPlayer() {
    StartRoutine(AfterHardened(m_HardenedOpponent.isActiveAbility));
}

void ReplaySet::EndAnimation_HardenedOpponent() {
    StartRoutine(AfterHardened(false));
}

Routine ReplaySet::AfterHardened(bool isOpponentNext) {
    co_await Seconds(PauseSeconds);
    if (isOpponentNext) {
        PlayAnimationByEndName("Opponent", nullptr);
    } else {
        ToReplay();
    }
}

void ReplaySet::ToReplay() {
    // Comes before the flag is taken, so that a call during the fade doesn't use it up.
    if (GUIOverlayManager::I()->IsFrontFadeIn()) return;  // the player is leaving
    // Both the end of the routines and a tap arrive here. Whichever is first clears the flag, so
    // Hide starts only once.
    if (std::exchange(m_bTapEnable, false)) Hide();
}

void ReplaySet::OnClickOK(const Ref<Node>&) {
    // The first tap during "Show" is used up by the jump. Later ones go to ToReplay, which ignores
    // them until ShowEndEvent.
    if (!std::exchange(m_bShowRightEnable, false)) return ToReplay();
    // Only forward: going back would list the abilities twice.
    const auto player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding("Show") : nullptr;
    if (state && state->time < m_SkipAnimTime) SetAnimationTimeByEndName("Show", m_SkipAnimTime);
}

void ReplaySet::Hide() {
    const auto onCovered = [this] {
        // Runs while the screen is black and this node still active. The copy keeps the function
        // alive should it replace EndCallback.
        if (const Action callback = EndCallback) callback();
        Owner().SetActive(false);
        GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
    };
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK,
                                              Bind(this, onCovered));
}

}  // namespace game
