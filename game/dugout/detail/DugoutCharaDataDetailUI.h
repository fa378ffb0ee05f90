#pragma once

#include <array>
#include <vector>

#include "game/dugout/detail/CardDevelopment.h"
#include "game/dugout/detail/CardStage.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// All about a card, with the ways to develop it and to change what it does in the team. Where the
/// player goes from here is told by a code; the dugout goes there, and the cup's main screen hears
/// it.
class DugoutCharaDataDetailUI : public UtilUIDialogBase {
public:
    using Chara = Dugout::Chara;

    static constexpr int SELECT_CLOSE = -1;
    static constexpr int SELECT_SERVANT = 0, SELECT_SERVANT_RA = 1, SELECT_SERVANT_PRIZE = 14,
                         SELECT_SERVANT_COACHING = 17;
    static constexpr int SELECT_TRAINING = 2, SELECT_TRAINING_HEADCOACH = 3,
                         SELECT_TRAINING_COACH = 4, SELECT_TRAINING_SP = 5,
                         SELECT_TRAINING_GRADE = 9, SELECT_TRAINING_SUB_ABILITY = 10,
                         SELECT_TRAINING_EVOLUTION = 11, SELECT_TRAINING_MAIN_ABILITY = 13;
    static constexpr int SELECT_TRAINING_AWAKENING = 6, SELECT_TRAINING_AWAKENING_HEADCOACH = 7,
                         SELECT_TRAINING_AWAKENING_HEADCOACH_5 = 8,
                         SELECT_AWAKENING_ULTIMATE_HEADCOACH_10 = 16,
                         SELECT_AWAKENING_DIAMOND_HEADCOACH_2 = 15,
                         SELECT_AWAKENING_DIAMOND_HEADCOACH_5 = 18,
                         SELECT_AWAKENING_DIAMOND_HEADCOACH_8 = 20,
                         SELECT_AWAKENING_EXTREME_HEADCOACH_3 = 19,
                         SELECT_AWAKENING_EXTREME_HEADCOACH_4 = 21,
                         SELECT_AWAKENING_EXTREME_HEADCOACH_8 = 23,
                         SELECT_AWAKENING_GLORIOUS_HEADCOACH_2 = 22,
                         SELECT_AWAKENING_GLORIOUS_HEADCOACH_4 = 24;
    static constexpr int SELECT_CHANGE_ORDER = 12;

    void OnEnable() override;
    void OnDisable() override;

    /// `bResetButtons`: without the menu in which the player was. `isBackMemberList`: that is where
    /// he comes from.
    void Show(const Chara& cData, CloseCallback closeCallback, bool isSOC, bool bResetButtons,
              bool isBackMemberList);
    void HideByForce() override;
    void ResetTrainingMenu();

    const Chara& GetCharaData() const { return m_CacheData; }
    /// While he changes his team, he can only look.
    void SetChangeMode(bool bChange) { m_bChangeMode = bChange; }
    bool IsChangeMode() const { return m_bChangeMode; }
    /// Whether the player may forget sub abilities here.
    bool IsEnableForgotSubAbility() const { return m_bEnableForgotSubAbility; }
    void SetEnableForgotSubAbility(bool enable) { m_bEnableForgotSubAbility = enable; }

    void OnClickClose(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;  // closes the menu
    void OnClickMisc(const Ref<Node>& obj) override;

    bool m_IsBackMemberList = false;

    /// A button with the marks over it.
    struct Development {
        FIELDS(button, complete, lock)

        Ref<Node> button, complete, lock;
    };

    FIELDS_OF(UtilUIDialogBase, m_BG, m_Info, m_InfoParts, m_CardParts, m_CardPivot, m_CardPause,
              m_LvMeter, m_Rule, m_SupportTitle, m_SupportSlots, m_SupportPictures, m_Strengthen,
              m_SP, m_Grade, m_Awakening, m_Evolution, m_ChangeOrder, m_SetCaptain, m_SetSOCCaptain,
              m_ReleaseNGTrade, m_StrengthenButtonsPanel, m_StrengthenButtons, m_AwakeningButtons,
              m_AwakeningButtons_OverGrade5, m_StrengthenChoices, m_Counts, m_OverGradeSprites)

private:
    enum class Menu { None, Strengthen, Awakening };

    CardDevelopment Rules() const;
    void SetupInfomation();
    void SetupButtons();
    void SetupAwakeningButton();
    void SetupCounts();

    // The small card among the words, or the whole of it
    void ShowCardView(bool whole);
    void PlaceCard(float whole);  // 0 to 1
    void PauseCard(bool pause);

    void OpenMenu(Menu menu);
    void ResetButtonObjActive();

    void Choose(int code);
    void PressStrengthen();
    void PressSpecial();
    void PressGrade();
    void PressAwakening();
    void PressEvolution();
    void PressOrder();
    void PressCaptain();
    Routine AskMaxMainAbilityLevel();
    Routine AppointCaptain();
    void PressTradeRelease();
    Routine ReleaseNGTrade();

    Routine Leave();
    void Close2018();
    void StartTutorials() const;

    Need<PictureView> m_BG;
    Need<DugoutCharaDataListUI> m_Info;
    std::vector<Ref<Node>> m_InfoParts, m_CardParts;  // what shows with the small, the whole card
    Need<Node> m_CardPivot;
    Need<Node> m_CardPause;
    Need<SpriteView> m_LvMeter;
    std::vector<Ref<Label>> m_Rule;  // what the cup's rules add to the three parameters
    Need<Node> m_SupportTitle;
    std::vector<Ref<Node>> m_SupportSlots;  // for trainable, all, prize, coaching cards
    std::vector<Ref<PictureView>> m_SupportPictures;
    Development m_Strengthen, m_SP, m_Grade, m_Awakening, m_Evolution, m_ChangeOrder, m_SetCaptain,
        m_SetSOCCaptain, m_ReleaseNGTrade;
    Need<Node> m_StrengthenButtonsPanel;
    Need<Node> m_StrengthenButtons, m_AwakeningButtons, m_AwakeningButtons_OverGrade5;
    std::vector<Ref<Node>> m_StrengthenChoices;  // by players, head coaches, coaches; sub abilities
    std::vector<Ref<Label>> m_Counts;            // head coaches twice, coaches, magazines
    std::vector<Ref<SpriteView>> m_OverGradeSprites;  // ultimate, diamond, extreme, glorious

    Chara m_CacheData;
    CardStage m_stage;
    bool m_IsSOC = false;
    bool m_bChangeMode = false;
    bool m_bEnableForgotSubAbility = false;
    float m_whole = 0;
    bool m_isCardPaused = false;  // by the player
};

}  // namespace game
