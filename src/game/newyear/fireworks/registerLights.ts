import { ASSET, assets } from '@/engine/assets';
import { type LightDrawing, Lights } from '@/engine/lights';
import { Node } from '@/engine/node';

/** Size of the animation in radii of the drawing, because sparks fly beyond it. */
const BEYOND = 2.8;

/** Registers a small animation for each drawing in `art/effects/lights.ts`. The drawing is fetched when it is first used. */
export function registerLights(): void {
  for (const path of Object.keys(assets.manifest.files)) {
    if (!path.startsWith('light/')) continue;
    assets.register(path, ASSET.prefab, async () => {
      const drawing = (await assets.fetch(path, ASSET.json)).addRef().data as LightDrawing;
      const size = BEYOND * Math.max(...drawing.dots.map(([x, y]) => Math.hypot(x, y)));
      return () => {
        const node = new Node(path).setContentSize(size, size);
        node.addComponent(Lights).drawing = drawing;
        return node;
      };
    });
  }
}
