#include "engine/draw/Renderer.h"
#include <epoxy/gl.h>

void Renderer::Sweep()
{
    _textures.Sweep();
    _models.Sweep();
}

void Renderer::Draw(const DrawList& list)
{
    glDisable(GL_SCISSOR_TEST);
    glClearColor(list.background.r, list.background.g, list.background.b, list.background.a);
    glClear(GL_COLOR_BUFFER_BIT);
    glEnable(GL_SCISSOR_TEST);
    _flat.Load(list);
    _flat.Start(list);
    auto scene = list.scenes.begin();
    for (auto const& batch : list.batches) {
        glScissor(batch.scissor.x, batch.scissor.y, batch.scissor.width, batch.scissor.height);
        if (batch.kind != DrawList::Batch::Kind::Scene) {
            _flat.Draw(batch, _textures);
            continue;
        }
        _models.Draw(scene->models, scene->area, _textures);
        _flat.Start(list);
        ++scene;
    }
}
