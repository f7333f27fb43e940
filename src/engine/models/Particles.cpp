#include "engine/models/Particles.h"
#include "engine/Application.h"
#include "engine/draw/Painter.h"
#include "engine/Layout.h"
#include <numbers>

static Registered<Particles> registerParticles{"Particles"};
static Registered<SceneParticles> registerSceneParticles{"SceneParticles"};

// From 0 to 1; the same for the same numbers.
static float Chance(int number, int kind)
{
    std::uint32_t bits = std::uint32_t(number) * 2654435769u + std::uint32_t(kind) * 40503u;
    bits = (bits ^ bits >> 15) * 2246822519u;
    bits = (bits ^ bits >> 13) * 3266489917u;
    return float((bits ^ bits >> 16) >> 8) / 16777216.f;
}

// A direction within the cone of the flight.
static Vec3 Aim(const ParticleFlight& flight, int number)
{
    float const length = std::max(flight.direction->Length(), 1e-6f);
    Vec3 const ahead = *flight.direction * (1 / length);
    Vec3 const side = std::abs(ahead.z) < 0.9f ? Vec3{0, 0, 1} : Vec3{1, 0, 0};
    Vec3 across = Cross(ahead, side);
    across = across * (1 / across.Length());
    float const off = flight.spread * Chance(number, 1) * std::numbers::pi_v<float> / 180;
    float const around = 2 * std::numbers::pi_v<float> * Chance(number, 2);
    Vec3 const away = across * std::cos(around) + Cross(ahead, across) * std::sin(around);
    return ahead * std::cos(off) + away * std::sin(off);
}

bool ParticleFlight::At(int number, float time, Particle& particle) const
{
    float age = time - over * float(number) / float(std::max<int>(count, 1));
    if (loop && age >= 0) // the next life begins where the last one began
        age = std::fmod(age, std::max<float>(over, seconds));
    if (age < 0 || age >= seconds)
        return false;
    float const part = age / seconds;
    Vec3 const way = Aim(*this, number) * Lerp(speed->x, speed->y, Chance(number, 3));
    particle.place = way * age + *pull * (age * age / 2);
    particle.size = Lerp(sizes->x, sizes->y, part);
    particle.angle = 360 * Chance(number, 4) + spin * (2 * Chance(number, 5) - 1) * age;
    particle.colour = Lerp(from, to, part);
    return true;
}

template <class Draw>
static void EachParticle(const ParticleFlight& flight, double start, Draw draw)
{
    auto const time = float(Application::Current().Now() - start);
    ParticleFlight::Particle particle;
    for (int number = 0; number < flight.count; ++number)
        if (flight.At(number, time, particle))
            draw(particle);
}

static void DrawAt(Painter& painter, const Sprite& picture, const Matrix& place, float size, Colour colour)
{
    painter.SetTransform(place);
    painter.DrawSprite(picture, {-size / 2, -size / 2, size, size}, colour);
}

void Particles::OnEnable() { _start = Application::Current().Now(); }

void Particles::Draw(Painter& painter, const Rect&, Colour tint) const
{
    auto const world = Object().World();
    EachParticle(flight, _start, [&](const ParticleFlight::Particle& particle) {
        auto const place = world * Matrix::Pose(particle.place, {0, 0, particle.angle}, {1, 1, 1});
        DrawAt(painter, flight.picture, place, particle.size, particle.colour * tint);
    });
}

void SceneParticles::OnEnable() { _start = Application::Current().Now(); }

void SceneParticles::DrawOver(Painter& painter, const ModelView& view) const
{
    auto const world = Object().World();
    EachParticle(flight, _start, [&](const ParticleFlight::Particle& particle) {
        Vec3 const place = world.Point(particle.place);
        float const size = particle.size * view.UnitsAt(place);
        DrawAt(painter, flight.picture, Matrix::Pose(view.ToScreen(place), {0, 0, particle.angle}, {1, 1, 1}), size,
            particle.colour);
    });
}
