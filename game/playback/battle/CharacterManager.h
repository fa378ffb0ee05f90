#pragma once

#include <vector>

#include "game/app/CommonDef.h"
#include "game/app/SingletonComponent.h"
#include "game/playback/battle/MatchResult.h"
#include "game/playback/battle/MiniPlayerAnimationController.h"

namespace game::Playback {

/// The figures on the field: nine fielders, the batter and up to four runners.
class CharacterManager : public SingletonComponent<CharacterManager> {
public:
    struct PositionToken {
        FIELDS(pos, trans)

        CommonDef::Position pos = CommonDef::Position::PositonMax;
        Need<Node> trans;
    };
    struct BaseToken {
        FIELDS(eBase, trans)

        CommonDef::Base eBase = CommonDef::Base::NoBase;
        Need<Node> trans;
    };

    /// Creates them, dressed for the first half.
    void Init(const MatchResult& match);
    /// Shows a play, as far as a tenth of a second allows.
    void AnimateCharacters(const BattingResult& battingResult);
    void OnInningChanged();  // no runner stays
    void SetUniform(CommonDef::OffenceDefence side, const TeamData& team);

    Ref<Node> GetInitialTransform(CommonDef::Position position) const;  // none without a token
    Ref<Node> GetBaseTransform(CommonDef::Base base) const;
    /// Where a runner comes by who advances so many bases. It ends at home.
    static std::vector<CommonDef::Base> CreateTargetBaseQueue(CommonDef::Base from, int bases);

    FIELDS(m_template, m_miniPlayersRoot, m_batterPlace, m_positionTokens, m_baseTokens)

private:
    using Figure = MiniPlayerAnimationController;
    struct Runner {
        Ref<Figure> figure;
        CommonDef::Base base = CommonDef::Base::NoBase;  // on which he stands or will
    };

    Ref<Figure> Create(const std::string& name, const Node& place, Figure::Role role);
    Ref<MiniPlayerAnimationControllerBase> FindFielder(CommonDef::Position position);
    void MoveRunnersWithAnimation(CommonDef::ResultType result);

    Need<Node> m_template;         // of a small player
    Need<Node> m_miniPlayersRoot;  // holds them
    Need<Node> m_batterPlace;
    std::vector<PositionToken> m_positionTokens;
    std::vector<BaseToken> m_baseTokens;

    std::vector<Ref<MiniPlayerAnimationControllerBase>> m_defencePlayerList;  // by Position
    Ref<Figure> m_batter, m_pitcher;
    std::vector<Runner> m_runners;
};

}  // namespace game::Playback
