#pragma once

#include <string>

#include "engine/text/Text3D.h"
#include "game/cards/CardData.h"

namespace game {

/// The popup of ball games for a card that the player got, or that found no room. Its texts may
/// have
/// {$name}, {$current} and {$max}.
class CardGetSimple : public Component {
public:
    void OnWake() override { Prepare(); }

    void Reset() { Owner().SetActive(false); }
    void SetData(const CardData* data);  // null changes nothing
    void ShowAnim();
    void HideAnim(float delay);
    void ShowButton();  // makes room for one below the message

    bool m_IsOver() const { return m_MaxCardNum < m_CurrentCardNum; }
    bool IsSkipOverMessage = false;  // for the screens' own use

    METHODS(CardGetSimple, Reset, ShowAnim, HideAnim, ShowButton)

private:
    struct Message {
        void Find(const Ref<Node>& message);
        void Show(const std::string& player, int current, int max) const;

        Ref<Node> node;
        Ref<Text3D> name, players;
        std::string nameText, playersText;  // as the template has them
    };

    void Prepare();  // it may be filled before it has ever shown

    Ref<Node> m_SimpleCardImage;
    Message m_GetMessage, m_OverMessage;
    Ref<Node> m_CurrentMessage;
    Vec3 m_SimpleOrigin{0};
    int m_CurrentCardNum = 0, m_MaxCardNum = 0;
};

}  // namespace game
