import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import { contains, type Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';

/** Map units around the screen in which things are loaded in advance. */
const MARGIN = 256;

/** Lets the camera of its node follow `target` within the edges of the map. A map smaller than the screen is centred. */
export class ComCameraFollow extends Component {
  map: Node | null = null;
  target: Node | null = null;
  cacheRect: Rect = { x: 0, y: 0, width: 0, height: 0 };
  visibleRect: Rect = { x: 0, y: 0, width: 0, height: 0 };

  override lateUpdate(): void {
    const { map, target } = this;
    if (!map || !target) return;
    const camera = this.node.needComponent(Camera);
    camera.bounds = map.localBounds;
    camera.lookAt(target.x, target.y + 100);
    this.visibleRect = camera.view;
    const { x, y, width, height } = this.visibleRect;
    this.cacheRect = { x: x - MARGIN, y: y - MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN };
  }

  isOutViewRect(x: number, y: number): boolean {
    return !contains(this.cacheRect, { x, y });
  }
}
