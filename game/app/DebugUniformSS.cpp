/*
 * Photographs one model in the uniform of each club, driven by a state machine that moves on once
 * a frame. For a club it swaps the textures, then takes the front, back and top pictures, then
 * checks whether another club follows. The three cameras share the screen, so at most one of them
 * is active at a time. A club takes 11 frames: one to dress, three for each picture and one for
 * the check.
 */
#include "game/app/DebugUniformSS.h"

#include "engine/graphics/Display.h"
#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"

namespace game {

COMPONENT(DebugUniformSS)

namespace {

/// Dresses the first material of that kind; a club without the texture leaves it bare.
void Dress(const Ref<Node>& part, const Ref<Material>& kind, const std::string& texture) {
    const Ref<Renderer> renderer = part->Get<Renderer>();
    for (const Ref<Material>& material : renderer->OwnMaterials()) {
        // A part of the name is enough, so the name of one kind must not occur in that of another
        // material on the same part.
        if (material->Name().find(kind->Name()) == std::string::npos) continue;
        material->mainTexture = Resources::Load<Texture>(texture);
        return;
    }
}

}  // namespace

void DebugUniformSS::OnBegin() {
    const std::string path = "/GameLayer/DebugButton/DebugUniformSS/";
    cameraBack = World::Find(path + "CameraBack");
    cameraFront = World::Find(path + "CameraFront");
    cameraTop = World::Find(path + "CameraTop");
    uniformModel = World::Find(path + "UniformModel");
    // The parts are looked up below the model, so the model has to be found first.
    uniformModelBody = uniformModel->Find("B_body");
    uniformModelHandParts = uniformModel->Find("B_hand_parts/B_hnd_Wristband");
    uniformModelHeadParts = uniformModel->Find("B_head_parts/B_head_met_L");
    ShowOnly(nullptr);
}

void DebugUniformSS::OnFrame() {
    switch (state) {
        case State::None:
            break;
        case State::Init:
            ShowOnly(nullptr);
            uniformModel->SetActive(true);
            // Entry 0 of the name table is a dummy, so the run begins with 1.
            teamCount = 1;
            state = State::ChangeTeam;
            break;
        case State::ChangeTeam:
            ChangeTeam();
            state = State::ScreenShotFront;
            seq = 0;
            break;
        case State::ScreenShotFront:
            TakeShot(cameraFront, "_front.png", State::ScreenShotBack);
            break;
        case State::ScreenShotBack:
            TakeShot(cameraBack, "_back.png", State::ScreenShotTop);
            break;
        case State::ScreenShotTop:
            TakeShot(cameraTop, "_top.png", State::CheckEnd);
            break;
        case State::CheckEnd:
            // Counts up before comparing: with 13 names, 12 is still dressed and 13 ends the run.
            state = ++teamCount < TEAM_NAME_TABLE.size() ? State::ChangeTeam : State::Finalize;
            seq = 0;
            break;
        case State::Finalize:
            ShowOnly(nullptr);
            uniformModel->SetActive(false);
            state = State::None;
            seq = 0;
            break;
    }
}

void DebugUniformSS::ChangeTeam() {
    const std::string team = std::to_string(teamCount);
    Dress(uniformModelBody, uniformMaterial, "uniform/" + team);
    Dress(uniformModelHandParts, wristbandMaterial, "wristband/" + team);
    Dress(uniformModelHeadParts, metMaterial, "met/" + team);
}

void DebugUniformSS::TakeShot(const Ref<Node>& camera, const char* side, State next) {
    ShowOnly(camera);
    // With seq 0 the camera is merely switched on. The picture is saved a frame later, with seq 1,
    // because before that the display still shows what was drawn without this camera.
    if (seq == 1) {  // the camera's first picture is drawn
        const std::string file = fmt::format("ss/{}{}", TEAM_NAME_TABLE[teamCount], side);
        std::filesystem::create_directories("ss");
        if (const Display* display = Display::Current())
            display->SavePng(file);
        else
            Debug::LogError("{}: there is no display to take a picture of", file);
    }
    // Stays for the calls with seq 0 and 1; the third call, with seq 2, switches the camera off
    // and moves on.
    if (++seq <= 2) return;
    ShowOnly(nullptr);
    state = next;
    seq = 0;
}

void DebugUniformSS::ShowOnly(const Ref<Node>& camera) {
    // With null no camera matches, so all three go off.
    for (const auto& one : {cameraBack, cameraFront, cameraTop}) one->SetActive(one == camera);
}

}  // namespace game
