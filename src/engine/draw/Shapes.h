#pragma once
#include "engine/draw/FlatMesh.h"
#include "engine/draw/Painter.h"

class GlyphCache;

// The shapes that a painter knows, as triangles.
void AddBox(FlatMesh& mesh, const Rect& rect, const BoxStyle& style);
void AddSprite(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, Colour tint, Fill fill);
void AddRoundedSprite(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, float radius, Colour tint);
void AddText(FlatMesh& mesh, GlyphCache& cache, const TextLayout& text, Vec2 topLeft, Colour colour);
