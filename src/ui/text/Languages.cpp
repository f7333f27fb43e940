#include "data/PlayerPrefsManager.h"
#include "engine/Field.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {
namespace {

// Repeats a column of sentences in every language. A text takes the language of the moment when it first shows.
class Languages final : public Component {
    Field<SceneObject> _column{this, "_column"};

    void Start() override
    {
        auto& settings = PlayerPrefsManager::Instance();
        auto const language = settings.languageType;
        for (auto type : {eLanguageType::TYPE_ENG, eLanguageType::TYPE_INDIA, eLanguageType::TYPE_INDIAINENGLISH,
                 eLanguageType::TYPE_KOR}) {
            settings.languageType = type;
            Clone(*_column, *_column->Parent()).SetActive(true);
        }
        settings.languageType = language;
    }
};
Registered<Languages> const registerLanguages{"Languages"};

}
}
