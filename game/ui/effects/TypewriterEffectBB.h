#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/Delegate.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"

namespace game {

/// Types the text of its node's label, from the start each time it is switched on. Runs in real
/// time. Tags appear together with the character behind them.
class TypewriterEffectBB : public Component {
public:
    void OnEnable() override;
    void OnDisable() override { Finish(); }
    void OnFrame() override { Type(); }

    void ResetToBeginning();
    /// Shows all of the text and runs the handlers. Typing the last character doesn't.
    void Finish();

    bool isActive() const { return mActive; }
    bool BBIsTalkFinish() const { return m_BBIsTalkFinish; }  // all of it has been typed
    void SetBBIsTalkFinish(bool finished) { m_BBIsTalkFinish = finished; }
    bool BBIsNextLineStart() const { return m_BBIsNextLineStart; }  // set once for each new line
    void SetBBIsNextLineStart(bool started) { m_BBIsNextLineStart = started; }

    /// The one whose handlers are running.
    static inline Ref<TypewriterEffectBB> current;

    int charsPerSecond = 20;
    float fadeInTime = 0;  // seconds for each character
    float delayOnPeriod = 0, delayOnNewLine = 0;
    Ref<ScrollView> scrollView;       // that the label lies in, if any
    bool keepFullDimensions = false;  // the label is as large as the whole text from the start
    Delegates onFinished;

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add(
            "charsPerSecond, fadeInTime, delayOnPeriod, delayOnNewLine, scrollView, "
            "keepFullDimensions, onFinished",
            charsPerSecond, fadeInTime, delayOnPeriod, delayOnNewLine, scrollView,
            keepFullDimensions, onFinished.Items());
    }
    METHODS(TypewriterEffectBB, ResetToBeginning, Finish)

private:
    /// A character that is still fading in.
    struct FadeEntry {
        size_t index;
        std::string text;
        float alpha;
    };

    void Type();
    void Restart();
    void TypeOne();
    float DelayAfter(size_t index);
    void CountLine();
    void ShowFading();
    void Show(std::string text, size_t typed);
    void SetActiveTextAlpha();

    Ref<Label> mLabel;
    std::string mFullText;
    size_t mCurrentOffset = 0;  // in bytes, always between two characters
    double mNextChar = 0;       // real time at which the next one is due; 0: not started
    bool mReset = true;
    bool mActive = false;
    std::vector<FadeEntry> mFade;

    int m_BBLineCount = 0;  // line feeds so far
    int m_BBPreLineCount = 0;
    bool m_BBIsLineCountOnce = false;  // the present line has been announced
    bool m_BBIsTalkFinish = false;
    bool m_BBIsNextLineStart = false;
    bool m_BBIsTalkStart = false;  // the label has been made opaque, once for all
};

}  // namespace game
