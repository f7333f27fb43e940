#pragma once
#include "data/PatchGauge.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Text.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "foundation/SceneSingleton.h"
#include "protocol/eGameResult.h"

namespace Brenvik::Dalmora {

// Every run, every logout and every failed login begins here: data tables, stored settings, the server's word on this
// client, new content, and then the login. Nothing goes on with content missing.
class TitleManager final : public Orvo::SceneSingleton<TitleManager>, public PatchGauge {
public:
    bool IsGlobal() const override { return false; }

    void CheckNetwork(); // asks the server whether this client may go on

    // The gauge. It creeps while a bundle is on its way, and leads to the login once it is full.
    void OnGage() override;
    void OnFakeGage() override;
    void SetPatchGage(float value) override;

    void Awake() override;
    void Start() override { Begin(); }

    static constexpr const char* storePage = "https://teenpatti.example/update";

private:
    void Begin();
    void BeginAgain(int sentenceId); // after a box that says why
    Routine Prepare();
    void OnVerdict(eGameResult verdict, const std::string& checkText);
    void CheckAgain(const std::string& message);
    Routine LoadLoginScene();

    Tween MoveGage(float to, float seconds);
    void Creep();
    void Arrive();
    void ShowGage(float value);

    Field<Slider> _gage{this, "_gage"};
    Field<Text> _gagePer{this, "_gagePer"};
    Field<SceneObject> _versionCheck{this, "_versionCheck"};
    int retry = 0;
    bool _hasContent = false;
};

}
