#pragma once
#include "foundation_ext/engine/Quaternion.h"
#include <span>

namespace Orvo {

enum class PlaneType { XY, XZ, YZ };

// Shapes for debugging over the 3D scene, shown for one frame and only where there is a developer's view. Without a
// colour of their own they take that of the view.
namespace GizmosUtils {

void DrawLine(Vec3 from, Vec3 to, Colour color);
void DrawCircle(Vec3 position, Vec3 normal, float radius);
void DrawCircle(Vec3 position, Vec3 normal, float radius, Colour color);
void DrawCircle2D(Vec3 position, float radius);
void DrawCircle2D(Vec3 position, float radius, Colour color);
void DrawArc2D(Vec3 position, Vec2 from, float angle, float radius); // counter-clockwise from a direction, in degrees
void DrawArc2D(Vec3 position, Vec2 from, float angle, float radius, Colour color);
void DrawRect(Vec3 p1, Vec3 p2, Vec3 p3, Vec3 p4);
void DrawRect(Vec3 p1, Vec3 p2, Vec3 p3, Vec3 p4, Colour color);
void DrawArrow(float size, Vec3 position, Quaternion rotation); // a head that points along the turned z axis
void DrawArrow(float size, Vec3 position, Quaternion rotation, Colour color);
void DrawLines(std::span<const Vec3> points);
void DrawLines(std::span<const Vec3> points, Colour color);

// A length that looks the same at any distance: about 80 units of the screen.
float GetHandleSize(Vec3 position);

}

}
