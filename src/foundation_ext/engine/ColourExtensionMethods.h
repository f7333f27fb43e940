#pragma once
#include "engine/draw/ModelScene.h"

// Short forms for whatever has a colour: a control, a model, a material, or one colour of a material by its name:
//     SetColorA(image, 0.5f); SetColorRGB(ColourOf(material, "colour"), 1, 0, 0);
namespace Orvo::ExtensionMethods::Engine {

template <class T>
concept Coloured = requires(T it)
{
    it.colour = Colour{};
};

void SetColor(Coloured auto&& it, Colour c) { it.colour = c; }
void SetColor(Coloured auto&& it, float r, float g, float b, float a) { it.colour = Colour{r, g, b, a}; }

void SetColorRGB(Coloured auto&& it, float r, float g, float b)
{
    Colour const now = it.colour;
    it.colour = Colour{r, g, b, now.a};
}
void SetColorRGB(Coloured auto&& it, Colour color) { SetColorRGB(it, color.r, color.g, color.b); }
void SetColorRGB(Coloured auto&& it, float value) { SetColorRGB(it, value, value, value); }

void SetColorPart(Coloured auto& it, float Colour::*part, float value)
{
    Colour now = it.colour;
    now.*part = value;
    it.colour = now;
}
void SetColorR(Coloured auto&& it, float r) { SetColorPart(it, &Colour::r, r); }
void SetColorG(Coloured auto&& it, float g) { SetColorPart(it, &Colour::g, g); }
void SetColorB(Coloured auto&& it, float b) { SetColorPart(it, &Colour::b, b); }
void SetColorA(Coloured auto&& it, float a) { SetColorPart(it, &Colour::a, a); }

struct MaterialColour {
    Colour& colour;
};
int IdOfColour(std::string_view propertyName); // the name as a number, to look it up once
MaterialColour ColourOf(Material& mat, int nameID);
inline MaterialColour ColourOf(Material& mat, std::string_view propertyName)
{
    return ColourOf(mat, IdOfColour(propertyName));
}

}
