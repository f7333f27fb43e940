#include "engine/sound/AudioClip.h"
#include <cstring>
#include <SDL.h>

static std::vector<std::int16_t> ToOurRate(const SDL_AudioSpec& spec, const Uint8* bytes, Uint32 length)
{
    std::unique_ptr<SDL_AudioStream, decltype(&SDL_FreeAudioStream)> const stream{
        SDL_NewAudioStream(spec.format, spec.channels, spec.freq, AUDIO_S16SYS, 1, AudioClip::rate),
        SDL_FreeAudioStream};
    if (!stream || SDL_AudioStreamPut(stream.get(), bytes, static_cast<int>(length)) != 0
        || SDL_AudioStreamFlush(stream.get()) != 0)
        return {};
    std::vector<std::int16_t> samples(
        static_cast<std::size_t>(SDL_AudioStreamAvailable(stream.get())) / sizeof(std::int16_t));
    SDL_AudioStreamGet(stream.get(), samples.data(), static_cast<int>(samples.size() * sizeof(std::int16_t)));
    return samples;
}

// A file of a few bytes can claim so few samples a second that it would fill the memory.
static bool IsSound(const SDL_AudioSpec& spec, Uint32 length)
{
    constexpr double longest = 300; // seconds
    auto const bytesEachSecond = double(spec.freq) * spec.channels * SDL_AUDIO_BITSIZE(spec.format) / 8;
    return spec.freq >= 8000 && spec.freq <= 96000 && length <= longest * bytesEachSecond;
}

std::shared_ptr<const AudioClip> AudioClip::Read(std::string_view wav)
{
    SDL_AudioSpec spec{};
    Uint8* bytes = nullptr;
    Uint32 length = 0;
    auto const file = SDL_RWFromConstMem(wav.data(), static_cast<int>(wav.size()));
    if (!file || !SDL_LoadWAV_RW(file, 1, &spec, &bytes, &length))
        return nullptr;
    auto const clip = std::make_shared<AudioClip>(
        AudioClip{IsSound(spec, length) ? ToOurRate(spec, bytes, length) : std::vector<std::int16_t>{}});
    SDL_FreeWAV(bytes);
    return clip->samples.empty() ? nullptr : clip;
}
