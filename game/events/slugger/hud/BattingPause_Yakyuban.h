#pragma once

#include "game/batting/modes/BattingPause2016.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/events/slugger/hud/YakyubanTopDajun.h"
#include "toolkit/Label.h"

namespace game {

/// The battle so far, and who is at bat.
class BattingPause_Yakyuban : public BattingPause2016 {
public:
    void Init(const YakyuBanData& data);
    void Show(const YakyuBanData& data, Action callback);

    FIELDS(m_SingleHitLabel, m_TwoBaseHitLabel, m_ThreeBaseHitLabel, m_HomerunLabel, m_lstDajun,
           m_Select)

private:
    Need<Label> m_SingleHitLabel, m_TwoBaseHitLabel, m_ThreeBaseHitLabel, m_HomerunLabel;
    std::vector<Ref<YakyubanTopDajun>> m_lstDajun;  // from the first batter on
    Need<Node> m_Select;                            // marks who is at bat
};

}  // namespace game
