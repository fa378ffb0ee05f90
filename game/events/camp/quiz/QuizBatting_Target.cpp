/*
 * Gives a target the picture of its answer's letter from the quiz's asset bundle.
 */
#include "game/events/camp/quiz/QuizBatting_Target.h"

#include "game/resources/AssetBundleManager.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::QuizBatting_Target)

void QuizBatting_Target::SetLetter(int letter) {
    constexpr const char* pictures[] = {"Target_A", "Target_B", "Target_C"};
    const auto& bundles = AssetBundleManager::order();
    // Keeps the index within the three pictures; otherwise the target stays as it was.
    if (letter < 0 || letter > 2 || !bundles) return;
    m_NormalTexture = bundles->Load<Texture>(AssetBundleId::QUIZ_BATTING, pictures[letter]);
    SetColor(false);
}

}  // namespace game::QuizBatting
