/*
 * Announces that a player has learned a sub ability, lists those he has and lets the user make him
 * forget one. Initialize fills the texts while the view is hidden, and the loaded picture of the
 * player then brings it in through Show. Forget asks which ability shall go, sends the request and
 * empties the slot in the same data that the labels are drawn from. Hide tells the caller and
 * unloads the atlas, while the textures stay until Release.
 */
#include "game/pennant/result/AddSubabi_UI.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/pennant/PennantRoot.h"
#include "game/pennant/result/PennantForgetSubAbilityDialog.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/CheckedRequest.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(AddSubabi_UI)

namespace {

/// The player also reads here why it has failed.
class ForgetRequest : public CheckedRequest {
public:
    ForgetRequest() : CheckedRequest(DBRequestId::PENNANT_2016) {}

    void run(Args args, Reply onReply, ErrorCallback onError) {
        using enum DBRequestPennant2016::DBRequestType;
        // The address is fixed here, so callers pass only the arguments.
        CheckedRequest::run(DBRequestPennant2016::GetRequestURL(FORGET_SUBABI), std::move(args),
                            std::move(onReply), std::move(onError));
    }

private:
    void onReceiveError(int errorId, const std::string& message) override {
        // The base class handles the error first; the message to the player comes on top of that.
        CheckedRequest::onReceiveError(errorId, message);
        Tell("エラー", message);
    }
};

}  // namespace

void AddSubabi_UI::Initialize(learn& cLearn, Action onHidecallback) {
    // Only the address is kept, and Forget later writes through it, so `cLearn` must live as long
    // as the view is in use.
    m_learn = &cLearn;
    m_HideCallback = std::move(onHidecallback);
    Owner().SetActive(false);
    m_AtlasManager.LoadAtlas();
    const auto load = [](const Ref<PictureView>& view, const char* name) {
        // A texture from an earlier Initialize is used again; after Release it is loaded anew.
        if (view->GetTexture()) return;
        view->SetTexture(
            AssetBundleManager::order()->Load<Texture>(AssetBundleId::CARD_ATLAS, name));
    };
    load(c_SababiBG, "subabiBase");
    load(c_SababiLine, "subabiLine");

    c_SababiTitle->SetSprite(std::to_string(cLearn.m_Player.team));
    c_SababiTextLabel->SetText(fmt::format(
        "{}がサブアビリティ[ffff00]{}[-]を覚えた。\n発動条件: [ffff00]{}[-]\n効果: [ffff00]{}[-]",
        cLearn.m_Player.name, cLearn.m_SubAbility.full, cLearn.m_SubAbility.triggerText,
        cLearn.m_SubAbility.effectText));
    SetSubabiLabels();
    // Comes last, since the view shows itself once the picture is there and the texts must be
    // ready by then.
    App::Texture()->load(c_PlayerTexture, UtilSystem::GetNoFrameImgURL(cLearn.m_Player),
                         Bind(this, &AddSubabi_UI::Show),
                         [picture = c_PlayerTexture] { picture->SizeToTexture(); });
}

/// Five slots fill the frame, with a line among them; fewer begin one lower.
void AddSubabi_UI::SetSubabiLabels() {
    constexpr int FullFrame = 5;
    const int slots = m_learn->m_ucSubAbility.maxLv;
    const bool isFull = slots == FullFrame;
    const auto names = m_learn->m_ucSubAbility.Abn();
    for (int i = 0; i < static_cast<int>(c_lstSababiLabel.size()); ++i) {
        // Slots count from 1 and labels from 0. With 5 slots, label 0 shows slot 1 and label 4
        // slot 5; with 3, label 0 stays empty and labels 1 to 3 show slots 1 to 3.
        const int slot = isFull ? i + 1 : i;
        const bool isUsed = slot >= 1 && slot <= slots && slot < static_cast<int>(names.size());
        c_lstSababiLabel[i]->SetText(isUsed ? names[slot] : "");
    }
    c_SababiLine->Owner().SetActive(isFull);
}

void AddSubabi_UI::Show() {
    App::Sound()->StopAll();
    Owner().SetActive(true);
    PlayInAnimation(nullptr);
}

void AddSubabi_UI::Hide() {
    Owner().SetActive(false);
    // Calls a copy, so the callback lives on to its end even if it replaces the member. An empty
    // one is skipped.
    if (const Action callback = m_HideCallback) callback();
    m_AtlasManager.UnloadAtlas();
}

void AddSubabi_UI::Release() {
    c_SababiBG->SetTexture(nullptr);
    c_SababiLine->SetTexture(nullptr);
    m_AtlasManager.UnloadAtlas();
}

void AddSubabi_UI::PlaySE_ByName(const std::string& sound) {
    App::Sound()->PlaySE(sound);
}

void AddSubabi_UI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "close_botton") return Hide();
    if (obj->Name() == "ForgetSubAbiButton") {
        StartRoutine(Forget());
    } else {
        Debug::Log("TouchName = {}", obj->Name());
    }
}

Routine AddSubabi_UI::Forget() {
    const Ref<PennantForgetSubAbilityDialog> list = Dialog<PennantForgetSubAbilityDialog>();
    const Answer<int> answer;
    int row = 0;
    std::string name;
    // A "no" to the question leads back to the list; only a choice confirmed or NONE ends the
    // loop.
    while (true) {
        list->Show(*m_learn, answer);
        row = co_await answer;
        if (row == PennantForgetSubAbilityDialog::NONE) co_return;
        name = m_learn->m_ucSubAbility.Abn()[row + 1];
        if (co_await AskYesNo("忘れる", fmt::format("本当に{}を忘れますか？", name))) break;
    }

    // The dialog's rows count from 0 and the slots from 1, so row 0 is slot 1.
    const int slot = row + 1;
    // The ability's id is read before the slot is set to 0 below.
    const game::DBRequest::Args forgotten{{"subAbId", m_learn->m_ucSubAbility.Ab()[slot]},
                                          {"ucId", m_learn->m_Player.ucId}};
    co_await AskToChange<ForgetRequest>(forgotten);
    co_await Tell("忘れる", name + "を忘れました");
    // Id and name are cleared together, after the request has been awaited, and the labels are
    // then drawn again from them.
    m_learn->m_ucSubAbility.SetAb(slot, 0);
    m_learn->m_ucSubAbility.SetAbn(slot, "");
    SetSubabiLabels();
}

}  // namespace game
