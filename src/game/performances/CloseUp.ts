import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Acting } from '@/world/actors/Acting';
import { GameController } from '@/world/control/GameController';
import type { View } from '@/world/control/WorldView';
import { clamp } from '@/zvframework/tools/data';

/** Zoom of the camera for small scenes, and for large ones. */
const [NEAREST, FARTHEST] = [1.45, 1];
/** Map units between the actors' feet and the middle of the picture: bubbles pile up over their heads. */
const UP = 110;
/** Map units that stay free beside the actors: half a bubble on each side. */
const BESIDE = 380;
/** Map units from the player. Actors who are farther away are still coming, and aren't in the picture yet. */
const PRESENT_DISTANCE = 420;
/** Share of the camera's way to the middle of the scene that is left after a second. */
const LAG = 0.05;

/** Brings the camera close to a scene and keeps all its actors in the picture. */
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
    const here = [...cast].flatMap(({ actor }) => (actor.opacity > 0 && Math.abs(actor.x - this.player.x) < PRESENT_DISTANCE ? actor : []));
    if (here.length === 0) return;
    const span = (places: readonly number[]) => [Math.min(...places), Math.max(...places)] as const;
    const [left, right] = span(here.map(({ x }) => x));
    const [low, high] = span(here.map(({ y }) => y));
    const rest = LAG ** dt;
    const middle = { x: (left + right) / 2, y: (low + high) / 2 };
    this.at.x = middle.x + (this.at.x - middle.x) * rest;
    this.at.y = middle.y + (this.at.y - middle.y) * rest;
    const zoom = clamp(engine.width / (right - left + BESIDE), FARTHEST, NEAREST);
    // Replaces a camera view that the player's surroundings may have set.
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
