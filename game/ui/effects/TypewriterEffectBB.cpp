/*
 * Types a label's text by keeping a byte offset into a copy of it and writing the part before that
 * offset back to the label. Each frame Type starts over if a reset is pending, then lets TypeOne
 * run for every character that is due by the real clock. Characters go to the label directly or,
 * with a fade time, through a list that ShowFading renders. Finish ends the typing and runs the
 * handlers.
 */
#include "game/ui/effects/TypewriterEffectBB.h"

#include <algorithm>

#include "engine/text/Utf8.h"
#include "toolkit/Markup.h"

namespace game {

COMPONENT(TypewriterEffectBB)

void TypewriterEffectBB::OnEnable() {
    mReset = true;
    mActive = true;
}

void TypewriterEffectBB::ResetToBeginning() {
    // Finish has to come before the reset: it puts the whole text back into the label, from which
    // Restart reads it again. If typing was still active, this also runs the handlers.
    Finish();
    mReset = true;
    mActive = true;
    mCurrentOffset = 0;
    mNextChar = 0;
    Type();
}

void TypewriterEffectBB::Restart() {
    mReset = false;
    mCurrentOffset = 0;
    mLabel = Get<Label>();
    mFullText = mLabel->ProcessedText();
    mFade.clear();
    if (keepFullDimensions && scrollView) scrollView->Refresh();
}

void TypewriterEffectBB::Type() {
    if (!mActive) return;
    if (mReset) Restart();
    if (mFullText.empty()) return;
    while (mCurrentOffset < mFullText.size() && mNextChar <= Time::RealNow()) TypeOne();
    // Typing stays active here until Finish, so a talk-finish flag that is cleared from outside
    // before then is set again in the next frame.
    if (mCurrentOffset >= mFullText.size()) {
        mLabel->SetText(mFullText);
        m_BBIsTalkFinish = true;
        m_BBIsNextLineStart = false;
    } else if (!mFade.empty()) {
        ShowFading();
    }
}

void TypewriterEffectBB::TypeOne() {
    const size_t start = mCurrentOffset;
    charsPerSecond = std::max(1, charsPerSecond);
    if (mLabel->UnderstandsTags()) mCurrentOffset = Markup::SkipTags(mFullText, mCurrentOffset);
    // Only tags were left at the end, so there is no character to wait for.
    if (mCurrentOffset == mFullText.size()) return;
    const float delay = DelayAfter(mCurrentOffset);
    std::string_view rest = std::string_view(mFullText).substr(mCurrentOffset);
    TakeCharacter(rest);
    mCurrentOffset = mFullText.size() - rest.size();

    if (mNextChar == 0) {
        mNextChar = Time::RealNow();
    } else {
        CountLine();
    }
    // Adding to the due time, not to the present, lets a slow frame catch up: at 20 characters per
    // second, one of 0.1 seconds types about two.
    mNextChar += delay;

    if (fadeInTime > 0) {
        mFade.push_back({start, mFullText.substr(start, mCurrentOffset - start), 0});
    } else {
        Show(mFullText.substr(0, mCurrentOffset), mCurrentOffset);
        if (!keepFullDimensions && scrollView) scrollView->Refresh();
    }
}

// Also counts line feeds, so it must be called just once for each character. In "Wait..." only the
// last dot gets the extra delay, as the others have a dot behind them.
float TypewriterEffectBB::DelayAfter(size_t index) {
    const float delay = 1.0f / static_cast<float>(charsPerSecond);
    const char typed = mFullText[index];
    if (typed == '\n') {
        m_BBIsLineCountOnce = false;
        ++m_BBLineCount;
        return delay + delayOnNewLine;
    }
    // "3.14" is no end of a sentence.
    const bool ends =
        index + 1 == mFullText.size() || static_cast<unsigned char>(mFullText[index + 1]) <= ' ';
    const bool isPeriod = typed == '.' || typed == '!' || typed == '?';
    return isPeriod && ends ? delay + delayOnPeriod : delay;
}

// Raises the next-line flag at the first character behind a line feed. The line feed itself only
// brings the two counts level.
void TypewriterEffectBB::CountLine() {
    if (m_BBPreLineCount != m_BBLineCount) {
        m_BBPreLineCount = m_BBLineCount;  // that was the line feed itself
    } else if (m_BBPreLineCount >= 1 && !m_BBIsLineCountOnce) {
        m_BBIsLineCountOnce = true;
        m_BBIsNextLineStart = true;
    }
}

void TypewriterEffectBB::ShowFading() {
    for (FadeEntry& entry : mFade) entry.alpha += Time::RealDelta() / fadeInTime;
    // All entries brighten by the same amount, so the oldest are done first and the text before
    // the front entry is fully opaque.
    std::erase_if(mFade, [](const FadeEntry& entry) { return entry.alpha >= 1; });
    if (mFade.empty()) return Show(mFullText.substr(0, mCurrentOffset), mCurrentOffset);
    SetActiveTextAlpha();
    std::string text = mFullText.substr(0, mFade.front().index);
    for (const FadeEntry& entry : mFade) {
        text += fmt::format("[{:02X}]{}", static_cast<int>(entry.alpha * 255), entry.text);
    }
    Show(std::move(text), mCurrentOffset);
}

void TypewriterEffectBB::Show(std::string text, size_t typed) {
    // The untyped rest follows at alpha 0, so it takes up its room in the layout without being
    // seen.
    if (keepFullDimensions) text += "[00]" + mFullText.substr(typed);
    mLabel->SetText(text);
}

void TypewriterEffectBB::SetActiveTextAlpha() {
    if (!std::exchange(m_BBIsTalkStart, true)) mLabel->SetAlpha(1);
}

void TypewriterEffectBB::Finish() {
    if (!std::exchange(mActive, false)) return;
    // With a reset pending the label hasn't been read yet, so there is no current text to show.
    if (!mReset) {
        mCurrentOffset = mFullText.size();
        mFade.clear();
        mLabel->SetText(mFullText);
    }
    if (keepFullDimensions && scrollView) scrollView->Refresh();
    current = this;
    onFinished(Owner());
    current = nullptr;
}

}  // namespace game
