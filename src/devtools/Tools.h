#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Field.h"
#include "engine/Routine.h"
#include "ui/widgets/CopyList.h"

// The list of the developers' screens, which are the layouts of the folder tools/. Each opens in the list's place and
// leads back to it.
class Tools final : public Component {
public:
    static std::vector<std::string> Screens();
    void Open(const std::string& screen);
    void Close(); // the screen that is open

    void Start() override;
    void Update() override;

private:
    Routine FetchContent();
    void Show(const std::string& title, SceneObject& part);

    Field<Text> _title{this, "_title"}, _state{this, "_state"};
    Field<SceneObject> _list{this, "_list"}, _open{this, "_open"}, _place{this, "_place"};
    Field<Button> _screen{this, "_screen"}, _back{this, "_back"};
    CopyList<Button> _screens;
};
