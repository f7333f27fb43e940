#pragma once
#include "engine/Field.h"
#include "engine/Handlers.h"
#include "foundation/SceneSingleton.h"

// Owns the tables of the game scene, which also holds the lobby.
class InGameManager final : public Orvo::SceneSingleton<InGameManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;
    void Start() override;

    bool IsLobbyShown() const { return _outGame->SelfActive(); }

    Callback<> lobbyIsIdle; // the scene begins without a table: the lobby may open its pop-ups

private:
    Field<SceneObject> _outGame{this, "_outGame"}; // the lobby; hidden while a table is in front
};
