/*
 * Runs the cut-in for a batter's skill or for a special item. Show and ShowSpecial lay out the
 * same nodes differently, beginning with Prepare, and hand a picture to ShowPicture. Once that is
 * loaded, PlayCutin starts the clip; EndCallbackEvent hides the cut-in and completes m_Ended. A
 * missing picture or clip leads straight to EndCallbackEvent, so a waiting routine goes on in
 * those cases too.
 */
#include "game/events/slugger/hud/YakyubanSkillUI.h"

#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(YakyubanSkillUI)

namespace {

// The position in the list is the skill's number, so the order has to follow the enum.
constexpr std::array lstSkillImageName{"", "skill_txt_gouda", "skill_txt_shunsoku",
                                       "skill_txt_kyoun"};  // by SKillType

}  // namespace

void YakyubanSkillUI::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    // A texture that is already in place is kept and not loaded again.
    if (!bundles || m_BackImage->GetTexture()) return;
    m_BackImage->SetTexture(bundles->Load<Texture>(AssetBundleId::YAKYUBAN, "cut_bg"));
    m_BackImage->SizeToTexture();
}

void YakyubanSkillUI::OnDestroy() {
    // The flag goes with the origin: true for the two pictures loaded by URL in ShowPicture, false
    // for those from the asset bundles.
    UtilSystem::ReleaseTexture(m_CharaImg, true);
    UtilSystem::ReleaseTexture(m_SpecialImg, true);
    UtilSystem::ReleaseTexture(m_BackImage, false);
    UtilSystem::ReleaseTexture(m_TeamLogo, false);
}

void YakyubanSkillUI::Prepare(Vec3 base, float back, int height) {
    // Renewed before loading starts, so that the end of this cut-in completes the answer its
    // caller receives.
    m_Ended = {};
    Owner().SetActive(true);
    m_BackImage->Owner().SetActive(true);
    m_BackImage->Owner().SetLocalPosition({0, back, 0});
    m_BackImage->SetHeight(height);
    m_Base->SetLocalPosition(base);
    m_Fade->SetActive(false);
}

Answer<> YakyubanSkillUI::Show(const YakyuBanData::BattingBatter& batter) {
    Prepare(Vec3(0), -25, 518);
    if (const auto& bundles = AssetBundleManager::order()) {
        m_TeamLogo->SetTexture(bundles->Load<Texture>(AssetBundleId::COMMON2016,
                                                      fmt::format("TeamLogo{:02}b", batter.team)));
    }
    m_TeamLogo->SizeToTexture();
    // ShowSpecial and EndCallbackEvent switch the logo off, so it must be switched on again here;
    // the same goes for the board, position and skill sprites that ShowSpecial hides.
    m_TeamLogo->Owner().SetActive(true);
    m_TeamLogo->Owner().SetLocalPosition({-17, 8.5f, 0});
    m_TeamLogo->Owner().Parent()->SetLocalScale(Vec3(0.5f));
    m_Board->Owner().SetActive(true);
    // Team 3 gives "player_bg_03".
    m_Board->SetSprite(fmt::format("player_bg_{:02}", batter.team));
    m_NameLabel->SetText(batter.Name());
    m_NumberLabel->SetText(batter.UniformNumber());
    m_Position->Owner().SetActive(true);
    m_Position->SetSprite(fmt::format("position_{}", batter.mainPos));
    m_AbiName->SetText(batter.abName);
    m_AbiName->Owner().SetActive(batter.skill != static_cast<int>(YakyuBan::SKillType::Lucky));
    // A negative skill turns into a huge index here, so the one comparison below covers both ends
    // of the range.
    const auto skill = static_cast<size_t>(batter.skill);
    m_SkillType->SetSprite(skill < lstSkillImageName.size() ? lstSkillImageName[skill] : "");
    m_SkillType->Owner().SetActive(true);
    m_CharaRoot->SetActive(true);
    m_SpecialRoot->SetActive(false);
    ShowPicture(
        m_CharaImg,
        Baseball_System::Util::GetBigImageUrl(batter.id, batter.season, batter.team, batter.pv),
        "SkillEffect");
    return m_Ended;
}

Answer<> YakyubanSkillUI::ShowSpecial() {
    Prepare({0, 30, 0}, -10, 470);
    // The list's type is spelled out because these widgets are of different classes and share only
    // the base pointer.
    for (const Widget* widget : std::initializer_list<const Widget*>{
             m_Board.Get(), m_TeamLogo.Get(), m_Position.Get(), m_SkillType.Get()}) {
        widget->Owner().SetActive(false);
    }
    // These labels are emptied, not switched off; Show only has to set their texts again.
    for (const auto& label : {m_AbiName, m_NameLabel, m_NumberLabel}) label->SetText("");
    m_CharaRoot->SetActive(false);
    m_SpecialRoot->SetActive(true);
    ShowPicture(m_SpecialImg, "img/eventslugger/game/item.png", "SkillFadeAnimation");
    return m_Ended;
}

void YakyubanSkillUI::ShowPicture(const Ref<PictureView>& view, const std::string& url,
                                  const char* clip) {
    // Runs after the load. It holds its own reference to the view, but clip is a bare pointer and
    // must outlive the loading, as the string literals passed here do.
    const auto onLoaded = [this, view, clip] {
        constexpr int smallest = 100;  // pixels: less stands for a picture that there isn't
        const auto& texture = view->GetTexture();
        // A texture 99 pixels wide ends the cut-in, one of 100 is shown.
        if (!texture || texture->Width() < smallest) return EndCallbackEvent();
        view->SizeToTexture();
        PlayCutin(clip);
        SoundCalls::PlaySE("4", 1);
    };
    App::Texture()->load(view, url, Bind(this, onLoaded));
}

void YakyubanSkillUI::PlayCutin(std::string_view ending) {
    const auto player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding(ending) : nullptr;
    if (state) {
        player->Play(state->Name());
    } else {
        // If a clip does play, m_Ended stays open until EndCallbackEvent is called later.
        EndCallbackEvent();
    }
}

void YakyubanSkillUI::EndCallbackEvent() {
    for (const Ref<Node>& node : std::initializer_list<Ref<Node>>{
             &m_BackImage->Owner(), &m_TeamLogo->Owner(), m_CharaRoot, m_SpecialRoot}) {
        node->SetActive(false);
    }
    Owner().SetActive(false);
    // Comes last, so that whoever was waiting finds the cut-in already hidden.
    m_Ended();
}

}  // namespace game
