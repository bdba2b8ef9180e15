import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Left and right. */
export const HALVES = ['game/_mapBg/mapSmall1/map', 'game/_mapBg/mapSmall2/map'] as const;

/** The town from above, which a finger moves about below a window and which always fills it. */
export class TownPicture {
  /** Size of one map unit on the picture. */
  private readonly zoom: number;

  constructor(
    private readonly root: Node,
    halves: readonly [Sprite, Sprite],
    private readonly window: () => { width: number; height: number },
  ) {
    const { mapId, mapWidth, mapHeight } = game.mgrGame;
    for (const [i, sprite] of halves.entries()) {
      sprite.sizeMode = 'raw';
      sprite.node.setAnchorPoint(1 - i, 0.5);
      show(sprite, HALVES[i]!);
    }
    this.zoom = (2 * halves[0].node.width) / mapWidth[mapId]!;
    root.setContentSize(mapWidth[mapId]! * this.zoom, mapHeight[mapId]! * this.zoom);
  }
  /** Where something of the map lies on the picture; nothing for what is nowhere. */
  placeOf(name: string): Point | undefined {
    const way = game.mgrGame.getPathPointData(name);
    return way && { x: way.x * this.zoom, y: way.y * this.zoom };
  }
  moveTo(x: number, y: number): void {
    const { width, height } = this.window();
    const across = Math.max(0, (this.root.width - width) / 2);
    const up = Math.max(0, (this.root.height - height) / 2);
    this.root.setPosition(clamp(x, -across, across), clamp(y, -up, up));
  }
}
