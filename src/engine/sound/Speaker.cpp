#include "engine/sound/Speaker.h"
#include "engine/input/Input.h"
#include "engine/Log.h"
#include "engine/sound/Mixer.h"
#include <SDL.h>

static void Fill(void* mixer, Uint8* bytes, int length)
{
    static_cast<Mixer*>(mixer)->Mix(
        {reinterpret_cast<float*>(bytes), static_cast<std::size_t>(length) / sizeof(float)});
}

Speaker::Speaker() : _mixer(Mixer::Instance())
{
    Application::Current().At(Stage::Picture).Add(this, [this] {
        bool const isWanted = _mixer.IsPlaying() || !Input::Current().IsLeftAlone();
        if (std::exchange(_isWanted, isWanted) != isWanted)
            isWanted ? Open() : Close();
    });
}

Speaker::~Speaker() { Close(); }

void Speaker::Open()
{
    SDL_AudioSpec wanted{};
    wanted.freq = AudioClip::rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 1;
    wanted.samples = 1024;
    wanted.callback = Fill;
    wanted.userdata = &_mixer;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
        _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!_device) {
        Log::Write(LogLevel::Warning, std::string{"No sound: "} + SDL_GetError());
        return;
    }
    _mixer.hasSpeaker = true;
    SDL_PauseAudioDevice(_device, 0);
}

void Speaker::Close()
{
    if (_device)
        SDL_CloseAudioDevice(std::exchange(_device, 0));
    _mixer.hasSpeaker = false;
}
