/*
 * Plays a story page by page, adding a balloon for each and changing background, image, figures
 * and sound to match. SetStoryData loads the first pictures and starts the talk half a second
 * later; from then on a tap completes the text being typed, brings the next page or, after the
 * last, fades out and calls the scene's EndRead. The length of m_TalkItemList doubles as the page
 * counter. m_IsNextPanel holds taps back while backgrounds blend, and m_isClosing does so once the
 * end has begun. DestroyPanel clears the state for another story.
 */
#include "game/matchup/story/MatchupStoryUI.h"

#include <algorithm>

#include "engine/graphics/Screen.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/SceneBase.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/story/MatchupStoryScene.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"
#include "toolkit/AddChild.h"
#include "toolkit/TweenAlpha.h"

namespace game {

COMPONENT(MatchupStoryUI)

namespace {

constexpr float NewItemY = 197;  // of the newest balloon, in the list
constexpr float BetweenItems = 50;
constexpr Colour Silent{0.5f, 0.5f, 0.5f, 1};

}  // namespace

void MatchupStoryUI::OnWake() {
    UtilUIBase::OnWake();
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || !m_MatchupAtlas || m_MatchupAtlas->SpriteMaterial()->mainTexture) return;
    m_MatchupAtlas->SpriteMaterial()->mainTexture =
        bundles->Load<Texture>(AssetBundleId::MATCHUP2016, "Matchup");
}

void MatchupStoryUI::OnEnable() {
    auto& gestures = World::Get<SceneGestures>();
    gestures.onTouchDown.Add(this, &MatchupStoryUI::OnPress);
    gestures.onTouchUp.Add(this, &MatchupStoryUI::OnRelease);
}

void MatchupStoryUI::OnDisable() {
    auto& gestures = World::Get<SceneGestures>();
    gestures.onTouchDown.Remove(this);
    gestures.onTouchUp.Remove(this);
}

// The talk

void MatchupStoryUI::SetStoryData(const MatchupData::Story& data, bool isEvent) {
    m_Data = data;
    // Left true by the story before; without this reset the next one could neither advance nor
    // close.
    m_isClosing = false;
    if (!data.page.empty()) {
        // Noted here so that SetBG sees the first page's background as already shown and doesn't
        // blend to it.
        m_bgName = data.page.front().bg;
        LoadPicture(m_FrontBG, m_bgName, "02");
        LoadPicture(m_BackBG, m_bgName, "02");
    }
    for (const std::string& image : data.images) {  // into the cache, until a page shows it
        App::Texture()->loadSimple(
            image, [](const Ref<Texture>& texture) { Resources::Destroy(texture.Get()); });
    }
    LoadFrame(isEvent);
    StartRoutine(StartTalk());
}

Routine MatchupStoryUI::StartTalk() {
    co_await Seconds(0.5f);
    // CreateTalkListItem reads a page without checking, so a story with none has to end here.
    if (m_Data.page.empty()) {
        Close();
        co_return;
    }
    CreateTalkListItem();
    m_ScrollView->ResetPosition();
    // Set only once a balloon exists, because OnFrame and OnRelease use the last element of the
    // list.
    m_StartTalk = true;
}

void MatchupStoryUI::OnFrame() {
    // Checked each frame, but after the button is shown nothing more happens until the next page
    // hides it.
    if (!m_StartTalk || m_NextButton->Active() || !m_TalkItemList.back()->IsTalkFinish()) return;
    const MatchupStoryTalkItem& current = *m_TalkItemList.back();
    m_NextButton->SetParent(&current.Owner(), Keep::LocalPlace);
    m_NextButton->SetLocalScale(Vec3(1));
    // Ten units below the balloon's height: one 110 high puts the button at y = -120.
    m_NextButton->SetLocalPosition({260, static_cast<float>(-current.BGMaxHeight() - 10), 0});
    m_NextButton->SetActive(true);
}

void MatchupStoryUI::OnRelease(Vec2 pixels) {
    constexpr float DragDistance = 10;  // in units of a screen that is 640 wide
    const float units = 640.0f / static_cast<float>(Screen::Width());
    // Only vertical movement counts. On a screen 1280 pixels wide, 16 pixels are 8 units and still
    // a tap, while 30 pixels are 15 units and a drag.
    if (std::abs(pixels.y - m_TouchPos.y) * units > DragDistance) return;
    // m_StartTalk is tested first, as back() needs a list that isn't empty.
    if (m_StartTalk && m_IsNextPanel && !m_isClosing && !m_TalkItemList.back()->IsShake()) {
        TouchNextConversation();
    }
}

void MatchupStoryUI::TouchNextConversation() {
    // Figures still on the move would otherwise carry their offset into the next page.
    StopAnimation();
    MatchupStoryTalkItem& current = *m_TalkItemList.back();
    if (!current.IsTalkFinish()) {
        current.EndTalk();
    } else if (m_TalkItemList.size() < m_Data.page.size()) {
        current.SetGrayOut();
        // Hidden so that OnFrame attaches it to the new balloon once that one's text is typed.
        m_NextButton->SetActive(false);
        CreateTalkListItem();
        SetupPanelEndPosition();
    } else {
        Close();
    }
    m_ScrollView->ResetPosition();
}

void MatchupStoryUI::Close() {
    // Without a scene the test stops before the exchange, so m_isClosing stays false and a later
    // call can still close. With one, only the first call gets past.
    if (!m_StoryScene || std::exchange(m_isClosing, true)) return;  // it hasn't arrived yet
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK,
                                              Bind(this, [this] { m_StoryScene->EndRead(); }));
}

void MatchupStoryUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "SkipButton") return Close();
    Debug::LogError("obj name is error !!");
    Debug::LogError("obj name = {}", obj->Name());
}

void MatchupStoryUI::CreateTalkListItem() {
    // The count of balloons is the index of the page to come: with two in the list, page[2] is the
    // third. Callers make sure that it exists.
    const size_t number = m_TalkItemList.size();
    const MatchupData::StoryPage& page = m_Data.page[number];
    Node& item = AddChild(m_ScrollView->Owner(), m_BaseTalkItem->Owner());
    item.SetName(fmt::format("TalkListItem_Select{:02}", number));
    Vec3 place = m_BaseTalkItem->Owner().LocalPosition();
    place.y = NewItemY;
    item.SetLocalPosition(place);
    m_TalkItemList.push_back(item.Get<MatchupStoryTalkItem>());
    m_TalkItemList.back()->SetTalkInfo(page);
    // Activated after SetTalkInfo, because activation starts the typing and the text must be in
    // place.
    item.SetActive(true);

    SetBG(page.bg);
    SetImage(page);
    if (!page.se.empty()) SoundCalls::PlaySE(page.se, 1);
    SetChara(page);
}

/// The newest stays in its place, the older ones follow below.
void MatchupStoryUI::SetupPanelEndPosition() {
    // Goes from the newest back, so each balloon is placed from a newer one that already stands
    // right. With the newest at 197 and 110 high, the one before goes to 197 - 110 - 50 = 37; if
    // that is 140 high, the next goes to -153. A single balloon needs no move.
    for (size_t i = m_TalkItemList.size(); i-- > 1;) {
        const MatchupStoryTalkItem& newer = *m_TalkItemList[i];
        Vec3 place = newer.Owner().LocalPosition();
        place.y -= static_cast<float>(newer.BGMaxHeight()) + BetweenItems;
        m_TalkItemList[i - 1]->Owner().SetLocalPosition(place);
    }
}

void MatchupStoryUI::DestroyPanel() {
    // A StartTalk that is still waiting would otherwise add a balloon after the cleanup.
    StopRoutines();
    StopAnimation();
    m_StartTalk = false;
    // A blend may have been under way, and the next story must not begin with taps blocked.
    m_IsNextPanel = true;
    m_NextButton->SetActive(false);
    // The button hangs on a balloon by now and would be destroyed with it.
    m_NextButton->SetParent(&m_ScrollView->Owner(), Keep::LocalPlace);
    for (const auto& item : std::exchange(m_TalkItemList, {})) {
        item->Owner().SetActive(false);
        World::Destroy(&item->Owner());
    }
    for (const Ref<PictureView>& chara : Charas()) {
        UtilSystem::ReleaseTexture(chara, false);
        chara->Owner().SetActive(false);
    }
    // The textures are gone, so the names must go too, or a figure of the same name in the next
    // story would not be loaded.
    m_charaNames = {};
    m_Image->Owner().SetActive(false);
    UtilSystem::ReleaseTexture(m_FrontBG, false);
    UtilSystem::ReleaseTexture(m_BackBG, false);
    m_bgName.clear();
}

// Pictures

void MatchupStoryUI::LoadPicture(const Ref<PictureView>& view, const std::string& name,
                                 const std::string& instead) {
    const auto& bundles = AssetBundleManager::order();
    // The view keeps what it shows.
    if (!bundles) return;
    bundles->Load<Texture>(AssetBundleId::STORY, name,
                           Bind(this, [this, view, instead](const Ref<Texture>& texture) {
                               if (texture) texture->wrap = Wrap::Clamp;  // its edge goes on
                               // The second try gets an empty substitute, so there is no third. If
                               // it fails as well, the view receives a null texture.
                               if (!texture && !instead.empty()) {
                                   LoadPicture(view, instead, "");
                               } else {
                                   view->SetTexture(texture);
                               }
                           }));
}

void MatchupStoryUI::LoadFrame(bool isEvent) {
    LoadPicture(m_BackgroundImage, isEvent ? "frame_event" : "frame", "frame");
}

void MatchupStoryUI::SetBG(const std::string& name) {
    if (name.empty() || name == m_bgName) return;
    m_bgName = name;
    LoadPicture(m_BackBG, name, "02");
    // Another page now could start a second blend on the same two layers, so taps wait for
    // SwitchBG.
    m_IsNextPanel = false;
    m_FrontBG->SetAlpha(1);
    // The new picture lies behind and appears as the front one fades away in half a second.
    TweenAlpha::Start(m_FrontBG->Owner(), 0.5f, 0).onFinish.Add(this, &MatchupStoryUI::SwitchBG);
}

void MatchupStoryUI::SwitchBG() {
    // The front takes over the picture behind it and turns opaque in the same step, which frees
    // the back layer for the next change.
    m_FrontBG->SetTexture(m_BackBG->GetTexture());
    m_FrontBG->SetAlpha(1);
    m_IsNextPanel = true;
}

void MatchupStoryUI::SetImage(const MatchupData::StoryPage& page) {
    constexpr float top = 400;
    constexpr int most = 337;  // higher ones hang down
    m_Image->Owner().SetActive(!page.addImg.empty());
    if (page.addImg.empty()) return;
    // Kept as a callback, since the size is known only when the texture has arrived.
    const auto place = [image = Ref<PictureView>(m_Image)] {
        image->SizeToTexture();
        const int height = image->Height();
        // Moves down by half of what exceeds the limit: a height of 437 gives 218 - 168 = 50, so y
        // is 350 instead of 400.
        const int down = height > most ? height / 2 - most / 2 : 0;
        image->Owner().SetLocalPosition({0, top - static_cast<float>(down), 0});
    };
    // addImg need only be part of a path, and the first path that contains it is taken.
    const auto found = std::ranges::find_if(m_Data.images, [&](const std::string& image) {
        return image.find(page.addImg) != image.npos;
    });
    if (found == m_Data.images.end()) {
        place();
    } else {
        App::Texture()->load(m_Image, *found, {}, place);
    }
    SetCharaAnimation(m_Image, page.addImgAnimation);
}

// Figures

std::array<Ref<PictureView>, 3> MatchupStoryUI::Charas() const {
    // The order matters: the index picks the entry in m_charaNames, and the index plus one is the
    // balloonType that points at the figure.
    return {m_LeftChara, m_CenterChara, m_RightChara};
}

void MatchupStoryUI::SetChara(const MatchupData::StoryPage& page) {
    constexpr int spokenDepth = 11, silentDepth = 10;
    const std::array infos{page.leftChara, page.centerChara, page.rightChara};
    const auto charas = Charas();
    for (size_t i = 0; i < charas.size(); ++i) {
        const auto& [action, img] = infos[i];
        if (!img.empty() && img != m_charaNames[i]) LoadChara(i, img);
        // A new picture, an action or the balloon's tip each make a figure count as speaking. For
        // example, balloonType 2 picks index 1, the one in the centre.
        const bool speaks =
            !img.empty() || action != 0 || page.balloonType == static_cast<int>(i) + 1;
        charas[i]->SetDepth(speaks ? spokenDepth : silentDepth);
        charas[i]->SetColour(speaks ? Colour::White : Silent);
        // A silent figure keeps its state: one already on stage stays there dimmed, one that has
        // not appeared stays hidden.
        if (!speaks) continue;
        charas[i]->Owner().SetActive(true);
        SetCharaAnimation(charas[i], action);
    }
}

void MatchupStoryUI::LoadChara(size_t place, const std::string& name) {
    struct Family {
        const char* name;
        int width, height;
        float y;
    };
    constexpr std::array families{Family{"hisho", 335, 535, 240}, Family{"kisha", 310, 480, 215}};
    const Ref<PictureView> chara = Charas()[place];
    m_charaNames[place] = name;
    LoadPicture(chara, name, "");
    // The family is recognised by a part of the name: "kisha_a" would get 310 by 480 and y = 215.
    // A name of neither family leaves size and height as they were.
    for (const Family& family : families) {
        if (name.find(family.name) == name.npos) continue;
        chara->SetSize(family.width, family.height);
        // The height goes to the parent, because StopAnimation sets the figure's own position back
        // to zero.
        Node& parent = *chara->Owner().Parent();
        const Vec3 before = parent.LocalPosition();
        parent.SetLocalPosition({before.x, family.y, before.z});
        return;
    }
}

void MatchupStoryUI::SetCharaAnimation(const Ref<PictureView>& chara, int animation) {
    using enum CharaAnimationType;
    Node& node = chara->Owner();
    // None of these holds for m_Image, so a slide only fades it.
    const bool isLeft = chara == m_LeftChara, isRight = chara == m_RightChara;
    const bool isCenter = chara == m_CenterChara;
    const auto fade = [&node](float from, float to, float seconds) -> TweenAlpha& {
        TweenAlpha::Start(node, 0, from);  // ends an earlier one
        return TweenAlpha::Start(node, seconds, to);
    };
    // Switched off only when the fade is over, so that it can be seen.
    const auto leave = [&](float seconds) {
        fade(1, 0, seconds).onFinish.Add(this, [](Node& gone) { gone.SetActive(false); });
    };
    // Half the screen plus half the figure puts it just beyond the edge: widths of 640 and 310
    // give 475, negated on the left.
    const float outside = static_cast<float>(UiRoot::UsualWidth + chara->Width()) / 2;
    const float side = isLeft ? -outside : outside;
    // StopAnimation lets fades run on, so one left from the page before is ended here and the
    // figure starts opaque.
    TweenAlpha::Start(node, 0, 1);
    switch (static_cast<CharaAnimationType>(animation)) {
        case None:
            return;
        case FadeIn:
            fade(0, 1, 0.5f);
            return;
        case FadeOut:
            return leave(0.5f);
        case SlideIn:
            fade(0, 1, 0.5f);
            if (isLeft || isRight) {
                Tween::MoveFrom(node, {.x = side}, {.seconds = 0.5f, .local = true});
            }
            return;
        case SlideOut:
            // The fade takes one second of the slide's two, so the figure vanishes on its way out.
            leave(1);
            if (isLeft || isRight) {
                Tween::Move(node, {.x = side}, {.seconds = 2, .local = true});
            }
            return;
        case StepIn:
            fade(0, 1, 0.35f);
            // The clips exist for two sides only; in the centre the fade has to do.
            if (!isCenter) SetAnime(chara, isLeft ? "StepIn_Left" : "StepIn_Right");
            return;
        case JumpIn:
            return SetAnime(chara, "JumpIn");
        case Dash:
            if (!isCenter) SetAnime(chara, isLeft ? "DashIn_Left" : "DashIn_Right");
            return;
        case Shake:
            Tween::Shake(node, {0.03f, 0.03f, 0}, {.seconds = 1});
            return;
        case Seesaw:
        case Sway:
        case Hop:
            // These clips bear the names of their enum values, so renaming a value would break the
            // lookup.
            return SetAnime(chara, std::string(ToText(static_cast<CharaAnimationType>(animation))));
    }
    // Reached only by a number that no case covers; the figure then simply stands there, opaque.
    Debug::LogError("Error!! CharaAnimationType = {}", animation);
}

void MatchupStoryUI::SetAnime(const Ref<PictureView>& chara, const std::string& clip) {
    const auto player = chara->Get<ClipPlayer>();
    if (!player) return Debug::LogError("error chara = {}", chara->Owner().Name());
    player->Play(clip);
}

/// What moves stands in its place at once; fades go on.
void MatchupStoryUI::StopAnimation() {
    for (const Ref<PictureView>& chara : Charas()) {
        Tween::Stop(chara);
        if (const auto player = chara->Get<ClipPlayer>()) player->Stop();
        // Zero is the resting place below the parent, whatever a clip or tween had reached.
        chara->Owner().SetLocalPosition(Vec3(0));
        chara->Owner().SetLocalEuler(Vec3(0));
    }
}

}  // namespace game
