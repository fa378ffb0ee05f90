/*
 * Checks the surroundings of a match: stadium data from the server, the placed stadium, sky,
 * sunlight, floodlights, material shaders, fireworks and the course line. The fixture builds a
 * small layer with the controllers under it, and the tests drive these directly and let game time
 * pass with Frames or Seconds. Stadium data sits in a static model that the fixture clears before
 * and after each test. What one controller does is often read from another place, such as the
 * ambient light after the globe has changed.
 */
#include "engine/core/SceneFile.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Contact.h"
#include "game/app/GameData.h"
#include "game/batting/CourseLine.h"
#include "game/data/JSONElement.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/MaterialSwitcher.h"
#include "game/play/stadium/NighterLightController.h"
#include "game/play/stadium/StadiumController.h"
#include "tests/TestWorld.h"

using namespace game;

/// Lights, sky and stadium controller of a play scene, without its play.
class StadiumTest : public WorldTest {
protected:
    StadiumTest() {
        // The model is static and would outlive the test, so a dome or a current stadium set by
        // one test could change the light in the next.
        GameData::StadiumDataModel = nullptr;
        Node& layer = World::Create("GameLayer");
        lights = World::Copy(Template::Load("Batting/Lights"), &layer).Get<LightController>();
        Node& stadiumNode = layer.AddChild("StadiumController");
        stadium = &stadiumNode.Add<StadiumController>();
        stadiumNode.Add<MaterialSwitcher>();
        Node& globeNode = layer.AddChild("GlobeController");
        globe = &globeNode.Add<GlobeController>();
        sky = &World::Copy(Template::Load("Models/Sky"), &globeNode);
        sky->SetName("sky");
        lights->Owner().SetName("LightController");
    }
    ~StadiumTest() override { GameData::StadiumDataModel = nullptr; }

    // The text of the type serves both as the template's file name and as the node's name, by
    // which the tests recognise the stadium again.
    Ref<Node> Place(StadiumType type) {
        Node& placed = World::Copy(Template::Load("Stadiums/" + ToText(type)), &stadium->Owner());
        placed.SetName(ToText(type));
        return &placed;
    }
    bool Flares() const { return lights->Owner().Find("SunFlare")->Active(); }

    Ref<LightController> lights;
    Ref<StadiumController> stadium;
    Ref<GlobeController> globe;
    Ref<Node> sky;
};

TEST_F(StadiumTest, RepliesTellWhereTheScreenStandsAndWhoHasARoof) {
    // Numbers arrive as hundredths: 1620 becomes 16.2, 18000 becomes 180 degrees and a scale of 50
    // becomes 0.5. Only an isDome of 1 means a dome, so the 2 of type C gives an open stadium.
    const auto model = StadiumDataDeserializer::GetInstance().GetModelFromJson(JSONElement(R"({
        "STADIUM_TYPE_Z": {"bsPosition": [0, 0, 0]}, "STADIUM_TYPE_D": {"isDome": 1},
        "STADIUM_TYPE_C": {"bsPosition": [0, 1620, 13200], "bsRotation": [0, 18000, 0],
                           "bsScale": [100, 100, 50], "isDome": 2},
        "STADIUM_TYPE_E": {"bsPosition": [0, 0, 0], "bsRotation": [0, 0, 0],
                           "bsScale": [100, 100, 100], "isDome": 1}})"));
    // The reply names no current stadium, and type A is what remains.
    EXPECT_EQ(model->CurrentStadium, StadiumType::STADIUM_TYPE_A);
    const auto& open = model->StadiumDict.at(StadiumType::STADIUM_TYPE_C);
    EXPECT_FLOAT_EQ(open.BackScreenInfo.m_Position.y, 16.2f);
    EXPECT_FLOAT_EQ(open.BackScreenInfo.m_Rotation.y, 180);
    EXPECT_FLOAT_EQ(open.BackScreenInfo.m_Scale.z, 0.5f);
    EXPECT_FALSE(open.IsDome);
    EXPECT_TRUE(model->StadiumDict.at(StadiumType::STADIUM_TYPE_E).IsDome);
    // Types C and E stay. Z and D, which both lack some of the three bs arrays, don't get in.
    EXPECT_EQ(model->StadiumDict.size(), 2u) << "what older programs don't know is left out";
}

TEST_F(StadiumTest, AnUnknownStadiumIsReplacedInsteadOfAwaited) {
    // The cast makes a value that a newer server might send. Type A is already placed, so Init can
    // answer within the call and no frame has to pass.
    StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(12);
    Place(StadiumType::STADIUM_TYPE_A);
    int told = 0;
    stadium->Init(static_cast<StadiumType>(12), {}, [&] { ++told; });
    EXPECT_EQ(told, 1);
    EXPECT_EQ(stadium->StadiumObject->Name(), "STADIUM_TYPE_A");
    EXPECT_EQ(StadiumController::CurrentStadium(), StadiumType::STADIUM_TYPE_A);
    EXPECT_NE(TakeErrors().find("there is no stadium 12"), std::string::npos);
    // Type B was never placed. The callback still comes at once, so Init doesn't wait for a second
    // stadium.
    stadium->Init(StadiumType::STADIUM_TYPE_B, {}, [&] { ++told; });
    EXPECT_EQ(told, 2) << "a scene has one stadium";
}

TEST_F(StadiumTest, TheSkyDecidesTheLightOnce) {
    // The comma operator runs ShowGlobe first and then reads the ambient light that it has set.
    const Colour day = (globe->ShowGlobe(GlobeId::DaySunny), Light::Ambient());
    EXPECT_TRUE(Flares());
    // The second call must change neither the ambient light nor the picture of the sky, although
    // space would look different from a sunny day.
    globe->ShowGlobe(GlobeId::Space);
    EXPECT_EQ(Light::Ambient(), day);
    EXPECT_EQ(sky->Get<Renderer>()->SharedMaterial()->mainTexture->Name(), "DaySunny");
}

TEST_F(StadiumTest, NoSunShinesIntoADome) {
    auto& model = StadiumDataModel::Shared();
    // Both are needed: the current stadium selects the entry, and the entry says that it has a
    // roof. They must be set before the sky is shown, as the light is decided then.
    model.CurrentStadium = StadiumType::STADIUM_TYPE_E;
    model.StadiumDict[StadiumType::STADIUM_TYPE_E].IsDome = true;
    globe->ShowGlobe(GlobeId::DaySunny);
    EXPECT_FALSE(Flares());
}

TEST_F(StadiumTest, FloodlightsShineAtNightAndAlwaysInTheDome) {
    // Type A is tried under a day sky and under space, and type E by day. The dome must shine
    // although this test enters no IsDome for it in the model.
    for (const auto& [type, sky, shines] :
         {std::tuple(StadiumType::STADIUM_TYPE_A, GlobeId::DayCloudy, false),
          std::tuple(StadiumType::STADIUM_TYPE_A, GlobeId::Space, true),
          std::tuple(StadiumType::STADIUM_TYPE_E, GlobeId::DayClear, true)}) {
        globe->SetTexture(sky);
        const Ref<Node> placed = Place(type);
        Frames(1);
        const auto floodlights = placed->Get<NighterLightController>();
        floodlights->TurnOnLightIfNeeded();
        const Ref<Node> lamps = placed->Find(ToText(type) + "_light");
        EXPECT_EQ(lamps->Active(), shines) << ToText(type) << " " << ToText(sky);
        // The first two rounds place the same type under the same name, so the old stadium is
        // destroyed and a frame passes before the next one comes.
        World::Destroy(placed);
        Frames(1);
    }
    TakeErrors();  // houses have no picture for space
}

TEST_F(StadiumTest, AChallengeThatEndsEarlyLeavesNoShade) {
    globe->ShowGlobe(GlobeId::NightClear);
    const Colour night = Light::Ambient();
    const auto sun = lights->Owner().Find("DirectionalLight")->Get<Light>();
    // The layer mask is kept as found, since the challenge narrows it and has to put back exactly
    // this value.
    const int everything = sun->layers;
    lights->SetChallengeMode(true);
    // The mode is switched off after 0.3 s, well before the 1.2 s that the full change is given
    // further down. A leftover of the darkening would show in the ambient light, the sun's colour
    // or its layers.
    Seconds(0.3f);
    EXPECT_NE(Light::Ambient(), night);
    lights->SetChallengeMode(false);
    Seconds(1.5f);
    EXPECT_EQ(Light::Ambient(), night);
    EXPECT_EQ(sun->colour, Colour::White);
    EXPECT_EQ(sun->layers, everything);

    lights->SetChallengeMode(true);
    Seconds(1.2f);
    // The mask has bits 11 and 12 set, which is 2048 + 4096 = 6144. Whatever lies on other layers
    // gets no sunlight.
    EXPECT_EQ(sun->layers, 1 << 11 | 1 << 12) << "only players and ball";
    EXPECT_FLOAT_EQ(sun->intensity, 0.5f);
}

TEST_F(StadiumTest, SurfacesTakeTheLightWhileAChallengeLasts) {
    const auto shown = Place(StadiumType::STADIUM_TYPE_A)->Find("Field")->Get<MeshRenderer>();
    // The shader is looked up anew at each call, because a switch may exchange the material as
    // well as its shader.
    const auto shader = [&] { return shown->SharedMaterial()->GetShader()->Name(); };
    const auto materials = stadium->Get<MaterialSwitcher>();
    materials->Init();
    const std::string usual = shader();
    // The second round switches to the type that is already on, which must change nothing.
    for (int i = 0; i < 2; ++i) {
        materials->Switch(MaterialSwitcher::MaterialType::ReceiveLite);
        EXPECT_EQ(shader(), "Mobile/Diffuse");
    }
    // Init runs here while the lit shader is on. If it noted shaders again, it would take
    // Mobile/Diffuse for the usual one, and the switch below could not bring the first one back.
    materials->Init();  // known materials keep the shader of their first time
    materials->Switch(MaterialSwitcher::MaterialType::Unlite);
    EXPECT_EQ(shader(), usual);
}

TEST_F(StadiumTest, FireworksGoUpInGroupsOfThree) {
    // Rockets are counted as children of the controller's node, which works because this test
    // places no stadium there.
    const auto rockets = [&] { return stadium->Owner().ChildCount(); };
    stadium->SetOffFireWorks(5);
    // Five rockets make a group of three and a rest of two. After 0.35 s only the first group is
    // up, and after 0.95 s both are.
    Seconds(0.35f);
    EXPECT_EQ(rockets(), 3);
    Seconds(0.6f);
    EXPECT_EQ(rockets(), 5);
}

TEST_F(StadiumTest, WhatCrossesThePitchGetsItsOwnColourBack) {
    auto& line = World::Create("CourseLine").Add<CourseLine>();
    const auto make = [](Colour colour) -> Node& {
        Node& obstacle = World::Create("Obstacle");
        obstacle.SetTag("Obstacle");
        obstacle.Add<BoxCollider>();
        Mesh& mesh = obstacle.Add<MeshRenderer>().OwnMesh();
        mesh.SetVertices({{0, 0, 0}, {1, 0, 0}, {0, 1, 0}});
        // There is one colour for each of the three vertices, and colourOf reads just the first.
        mesh.SetColours(std::vector<Colour>(3, colour));
        return obstacle;
    };
    const auto colourOf = [](Node& node) {
        return node.Get<MeshRenderer>()->OwnMesh().Colours().front();
    };
    Node &red = make({1, 0, 0, 1}), &green = make({0, 1, 0, 1}), &ball = World::Create("Ball");
    const auto touch = [&](Node& node, bool enters) {
        const Contact contact{.other = node, .collider = *node.Get<BoxCollider>()};
        if (enters) {
            line.OnTriggerEnter(contact);
        } else {
            line.OnTriggerExit(contact);
        }
    };
    // The ball has no Obstacle tag and no renderer, but it needs a collider because touch
    // dereferences it. The line must ignore the ball both when it enters and when it leaves.
    ball.Add<BoxCollider>();
    for (Node* node : {&red, &ball, &green}) touch(*node, true);
    EXPECT_LT(colourOf(red).a, 0.1f);
    // The nodes leave in another order than they entered, with the ball first. Colours kept by
    // order instead of by node would end up on the wrong obstacle.
    for (Node* node : {&ball, &red, &green}) touch(*node, false);
    EXPECT_EQ(colourOf(red), (Colour{1, 0, 0, 1}));
    EXPECT_EQ(colourOf(green), (Colour{0, 1, 0, 1}));
}
