/*
 * Lets the player pull up a ripe crop, while a picture of it over the bed moves along with the
 * player's animation. `pullOut` hands two functions to the player's field part: the one that picks
 * the animation also starts the picture through `tugAt`, and the one for the end removes it with
 * `pocket` and calls `harvest`. The bed's record is therefore left alone here until the work is
 * done. Both functions share the picture through `held`.
 */
import { PULL, TUGS } from '#art/people/pull';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat } from '@/zvframework/tools/random';
import { seed_stage } from '../codes';
import { harvestHybridizationItem } from '../genes';
import { ripeOn } from '../looks';
import { harvest } from '../operations';
import { type FarmGrid, farm } from '../record';

const SIZE = 72;
/** `BURIED_HEIGHT`: height of the crop's part under ground. `HELD_HEIGHT`: height at which it is held up. */
const BURIED_HEIGHT = 44;
const HELD_HEIGHT = 128;

/** The player pulls the ripe plant at their feet, with several tugs. */
export function pullOut(grid: FarmGrid | undefined): void {
  if (grid?.seedStage !== seed_stage.mature) return;
  let held: Node | null = null;
  GameController.ins?.role?.parts.field.playFarmAnim(
    () => {
      if (held) pocket(held);
      const ripe = harvest(grid);
      if (ripe) harvestHybridizationItem(grid, ripe.itemId);
    },
    () => {
      // A worker may have harvested it first.
      if (grid.seedStage !== seed_stage.mature) return '';
      const motion = grid.specialItemId ? 'bacai_jin_atk' : 'bacai_atk';
      // The same name picks the animation and the number of tugs, so that they match. `held` stays
      // null if the crop can't be shown, and the harvest is still called for.
      held = tugAt(grid, TUGS[motion]);
      return motion;
    },
  );
}

/** Shows the crop with a face, which each tug pulls out a little until it flies up. */
function tugAt(grid: FarmGrid, tugs: number): Node | null {
  const world = GameController.ins;
  const place = farm.gridPositions.get(grid.id);
  const row = ripeOn(grid);
  if (!world || !place || !row) return null;
  const node = world.overlay.addChild(new Node('pulled')).setPosition(place.x, place.y - 6);
  node.addChild(picture('game/farm/hole'));
  const ground = node.addChild(new Node());
  // Cuts off what is below y 0, the level of the soil: of the crop's 72 units, 44 start out
  // hidden.
  ground.clip = { x: -SIZE, y: 0, width: 2 * SIZE, height: 3 * SIZE };
  const thing = ground.addChild(picture(row.icon, { width: SIZE, height: SIZE })).setAnchorPoint(0.5, 0);
  thing.y = -BURIED_HEIGHT;
  thing.addChild(picture('game/farm/startled')).setPosition(0, SIZE * 0.42);
  const tugging = tween(thing).delay(PULL.grip);
  // Each tug gets a little higher: with 3 tugs the crop rises to about -32, -27 and -23, and sinks
  // back to -41, -38 and -36. The shares 0.4, 0.3 and 0.3 add up to one `PULL.tug`.
  for (let i = 0; i < tugs; i++) {
    tugging
      .call(() => game.mgrSound.play(SOUND.rootTug))
      .to(PULL.tug * 0.4, { y: -BURIED_HEIGHT + 12 + (14 * i) / tugs, scaleY: 1.16 }, ease.backOut)
      .delay(PULL.tug * 0.3)
      .to(PULL.tug * 0.3, { y: -BURIED_HEIGHT + 3 + (8 * i) / tugs, scaleY: 1 });
  }
  tugging
    .delay(PULL.breath)
    .call(() => {
      game.mgrSound.play(SOUND.rootPlop);
      ground.clip = null;
      burst(node);
    })
    .to(0.2, { y: HELD_HEIGHT, angle: -14 }, ease.backOut)
    .start();
  return node;
}
/** Lets clods fly and shows rays behind the crop. */
function burst(node: Node): void {
  const rays = node.addChild(picture('game/farm/plop'), -1).setPosition(0, 40);
  rays.scale = 0.3;
  tween(rays).to(0.25, { scale: 1 }, ease.backOut).to(0.25, { opacity: 0 }).removeSelf().start();
  for (let i = 0; i < 7; i++) {
    const clod = node.addChild(picture('game/farm/clod')).setPosition(randomFloat(-24, 24), 4);
    clod.scale = randomFloat(0.6, 1.3);
    // Clods keep to the side where they start: one at x 10 passes 23 at its peak and lands at 36.
    const aside = clod.x * 2.6;
    tween(clod)
      .to(0.2, { x: clod.x + aside / 2, y: randomFloat(34, 84) }, ease.sineOut)
      .to(0.24, { x: clod.x + aside, y: randomFloat(-14, 6) }, ease.sineIn)
      .removeSelf()
      .start();
  }
}
function pocket(node: Node): void {
  tween(node).to(0.18, { scale: 0.2, opacity: 0 }).removeSelf().start();
}
