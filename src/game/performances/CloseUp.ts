import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Acting } from '@/world/actors/Acting';
import { GameController } from '@/world/control/GameController';
import type { View } from '@/world/control/WorldView';
import { clamp } from '@/zvframework/tools/data';

/** How near the camera comes to a scene, and how far it stands back for a large one. */
const [NEAREST, FARTHEST] = [1.45, 1];
/** Map units over their feet that lie in the middle: words pile up above their heads. */
const UP = 110;
/** Map units of the picture that stay free beside them: half a bubble on each side. */
const BESIDE = 380;
/** Whoever is farther from the player still comes. */
const HERE = 420;
/** Share of the way to the middle that is left after a second. */
const LAG = 0.05;

/** Looks at a scene from near, with all who play in it in the picture. */
export class CloseUp {
  private readonly at: { x: number; y: number };
  private view: View | null = null;

  constructor(private readonly player: Readonly<Point>) {
    this.at = { x: player.x, y: player.y };
    if (GameController.ins) GameController.ins.cameraFollowTarget = this.at;
  }

  follow(cast: Iterable<Acting>, dt: number): void {
    const world = GameController.ins;
    if (!world) return;
    const here = [...cast].flatMap(({ actor }) => (actor.opacity > 0 && Math.abs(actor.x - this.player.x) < HERE ? actor : []));
    if (here.length === 0) return;
    const span = (places: readonly number[]) => [Math.min(...places), Math.max(...places)] as const;
    const [left, right] = span(here.map(({ x }) => x));
    const [low, high] = span(here.map(({ y }) => y));
    const rest = LAG ** dt;
    const middle = { x: (left + right) / 2, y: (low + high) / 2 };
    this.at.x = middle.x + (this.at.x - middle.x) * rest;
    this.at.y = middle.y + (this.at.y - middle.y) * rest;
    const zoom = clamp(engine.width / (right - left + BESIDE), FARTHEST, NEAREST);
    // A place that wants to be looked at in its own way waits.
    if (this.view?.zoom !== zoom) this.view = { up: UP, zoom };
    world.wantedView = this.view;
  }
  end(): void {
    const world = GameController.ins;
    if (!world) return;
    if (world.cameraFollowTarget === this.at) world.cameraFollowTarget = null;
    if (world.wantedView === this.view) world.lookAsUsual();
  }
}
