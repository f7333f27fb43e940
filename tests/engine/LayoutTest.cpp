/*
 * Builds objects from layout XML and checks how named nodes find their way into the members of
 * components. A component declares its fields and settings as members that know their owner and
 * their name, and the build fills them or throws with a message that says what is wrong. The
 * components here exist only to be bound, cloned and refused.
 */
#include "engine/Layout.h"
#include "engine/Field.h"
#include "support/EngineTest.h"

namespace {
struct RowUI : Component {
    // A plain field must be given exactly once: without it, or with two nodes for it, the build
    // throws.
    Field<SceneObject> _mark{this, "_mark"};
    Setting<int> _price{this, "price", 1};
};
// Ties the name used in the component attribute to the type. It stands at namespace scope so that
// the name is known before a test builds a layout.
Registered<RowUI> registerRowUI{"RowUI"};

struct ListUI : Component {
    Field<RowUI> _template{this, "_template"};
    FieldList<SceneObject> _marks{this, "_marks"};
    // May stay empty. It then tests as false, and using it throws Gone.
    OptionalField<SceneObject> _hint{this, "_hint"};
};
Registered<ListUI> registerListUI{"ListUI"};
}

struct Layout : EngineTest { };

TEST_F(Layout, BindsFieldsToTheNearestWhoDeclaresThem)
{
    auto& list = *application->Scene()
                      .Add(BuildLayoutText(R"(
        <panel component="ListUI">
            <panel field="_marks" at="5 6"/>
            <panel field="_template" component="RowUI" price="7" active="false">
                <panel field="_mark _marks"/>
            </panel>
        </panel>)"))
                      .Get<ListUI>();
    // The inner panel names two fields. RowUI declares _mark and takes it, but knows no _marks, so
    // that one goes up to ListUI and becomes the second entry after the panel at 5 6.
    EXPECT_EQ(list._marks.size(), 2u);
    EXPECT_EQ(list._marks[0].position, Vec3(5, 6));
    EXPECT_FALSE(list._hint);
    EXPECT_THROW(list._hint->SetActive(true), Gone);

    // The changed price stays with the template, because a clone goes back to what the layout
    // said. Its _mark has to point into the copy, or changing one row would change another.
    list._template->_price = 9;
    auto& copy = Clone(*list._template, list.Object());
    EXPECT_EQ(copy._price, 7) << "as the layout made it";
    EXPECT_FALSE(copy.Object().SelfActive());
    EXPECT_NE(&*copy._mark, &*list._template->_mark);
}

// Depth must be refused with an exception before it can use up the call stack.
TEST_F(Layout, RefusesNodesWithoutEndInNodes)
{
    std::string deep;
    for (int i = 0; i < 25'000; ++i)
        deep += "<panel>";
    for (int i = 0; i < 25'000; ++i)
        deep += "</panel>";
    EXPECT_THROW(BuildLayoutText(deep), std::runtime_error);
}

TEST_F(Layout, TellsWhatIsWrong)
{
    struct {
        const char* xml;
        const char* fault;
    } const cases[] = {
        {"<panel component='RowUI'/>", "panel lacks the field _mark"},
        {"<panel><panel field='_mark'/></panel>", "nobody declares the field _mark"},
        {"<panel component='RowUI'><a field='_mark'/><b field='_mark'/></panel>", "field given twice: _mark"},
        {"<panel component='ListUI'><a field='_template'/></panel>", "field of the wrong kind: _template"},
        {"<panel component='RowUI' price='x'/>", "panel, price: \"x\" is no whole number"},
        {"<panel colour='red'/>", "panel, colour: nobody reads this attribute"},
        {"<panel component='Nobody'/>", "no component Nobody"},
    };
    for (auto [xml, fault] : cases)
        try {
            BuildLayoutText(xml);
            // Reached only if nothing was thrown; without it such a case would pass unnoticed.
            ADD_FAILURE() << xml;
        } catch (const std::exception& caught) {
            EXPECT_STREQ(caught.what(), fault);
        }
}
