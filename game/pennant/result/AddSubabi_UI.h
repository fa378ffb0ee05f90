#pragma once

#include <string>
#include <vector>

#include "game/pennant/result/PennantLearn.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class PennantRoot;

/// A player has learned a sub ability. If his slots are full, he can forget one here.
class AddSubabi_UI : public UtilUIBase {
public:
    using learn = Baseball::Pennant::learn;

    void OnDestroy() override { Release(); }

    /// Shows itself as soon as the player's picture is there. `cLearn` must live that long.
    void Initialize(learn& cLearn, Action onHidecallback);
    void Show();
    void Hide();
    void SetSubabiLabels();
    void PlaySE_ByName(const std::string& sound);  // by the clip that brings it in

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(c_SababiTitle, c_PlayerTexture, c_lstSababiLabel, c_SababiTextLabel, c_SababiBG,
           c_SababiLine, m_AtlasManager)
    METHODS_OF(AddSubabi_UI, UtilUIBase, PlaySE_ByName)

private:
    void Release();
    Routine Forget();

    Need<SpriteView> c_SababiTitle;  // in the colours of the player's club
    Need<PictureView> c_PlayerTexture;
    std::vector<Ref<Label>> c_lstSababiLabel;  // one more than a player has slots
    Need<Label> c_SababiTextLabel;
    Need<PictureView> c_SababiBG, c_SababiLine;
    Baseball::AtlasManager m_AtlasManager;
    learn* m_learn = nullptr;
    Action m_HideCallback;
};

}  // namespace game
