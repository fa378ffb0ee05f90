#pragma once

#include <string>
#include <vector>

#include "engine/input/Gestures.h"
#include "game/cards/CardUI.h"
#include "game/cards/viewer/CardViewData.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

namespace game {

/// One large card with its neighbours at the sides. Swipes and buttons turn the pages, round and
/// round; another button turns the card over.
class CardViewerUI : public UtilUIBase {
public:
    using CloseCallback = std::function<void(const std::string& returnJson)>;

    /// Places of the cards. Hidden ones wait in the pool.
    struct CardPosition {
        FIELDS(pool, center, left, right)

        Need<Node> pool, center, left, right;
    };

    void OnEnable() override;
    void OnDisable() override;

    void Setup(const CardViewData& data);
    /// Brings in what Setup prepared. The callback gets the closing text for the host.
    void Show(bool bShowButton, CloseCallback callback);
    void Hide(const std::string& returnJson);
    void Clear();  // drops the cards, and tells nobody
    void ChangePrev();
    void ChangeNext();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS(m_UI, m_BG_news, m_Header, m_Light, m_lstLight, m_Back, m_Rotate, m_TradeRemoveButton,
           m_NextButton, m_PrevButton, positions)

private:
    static constexpr Vec3 scale_Side{0.8f, 0.8f, 1}, scale_Center{1};
    static constexpr int NoCard = -1;
    static constexpr float TurnSeconds = 0.5f;

    void LoadUITexture();
    void LightAnimation(const Ref<Node>& light, float time, float targetRotate);
    void MoveHeader(bool down);
    Routine CreateCardList();
    void AddCard(int cardNum, bool bShowAnimation, bool bNext);
    void RemoveCard(size_t index);
    void ShowCard();
    void InitCardViewer(const Ref<CardUI>& card, const Ref<Node>& anchor, Vec3 scale, bool isShow);
    void Turn(bool toNext);
    /// While a page turns: to the place where ShowCard will put it.
    void Glide(const Ref<CardUI>& card, const Ref<Node>& anchor, Vec3 scale);
    void SwipeEnd(const Swipe& swipe);
    void Close(const std::string& returnJson);
    int Beside(int card, int step) const;  // round and round
    bool IsBusy() const { return isMove || !isCompletedCreateCard || m_isClosing; }
    toolkit::Panel& ViewerPanel() const { return *m_UI->Get<toolkit::Panel>(); }

    Need<Node> m_UI;
    Need<PictureView> m_BG_news;
    Need<PictureView> m_Header;
    Need<Node> m_Light;
    std::vector<Ref<Node>> m_lstLight;
    Need<Node> m_Back;
    Need<Node> m_Rotate;
    Need<Node> m_TradeRemoveButton, m_NextButton, m_PrevButton;
    CardPosition positions;

    Dugout::CharaList m_Charas;
    /// Before, in the centre, after; one alone is in the centre. A year without a face has none.
    std::vector<Ref<CardUI>> m_CharaCards;
    Ref<CardUI> m_Card;  // in the centre
    int m_CurrentCardNum = NoCard, m_PrevCardNum = NoCard, m_NextCardNum = NoCard;
    bool isMove = false;
    std::string m_from;
    bool isCompletedCreateCard = false;  // all cards of the opening are there
    bool m_isClosing = false;
    float m_headerHeight = 0;  // as the template has it
    bool m_knowsHeader = false;
    CloseCallback m_CloseCallBack;
};

}  // namespace game
