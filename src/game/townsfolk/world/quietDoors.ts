import type { Actor } from '@/world/actors/Actor';
import { populate } from '@/world/control/population';
import { MapData } from '@/world/MapData';
import { scene } from '@/world/scene';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds between two checks of where the player stands. */
const LOOKS = 0.4;
/** Map units in front of a house within which the player stands at its door. */
const DOORSTEP = 70;

/** A house in which there is nothing to do says a line when the player stops in front of it, so that they don't wait for more. */
populate('game', (world) => {
  const bSolid = ({ x, y }: Actor) => !MapData.isWalkable({ x, y: y + 10 });
  const houses = world.allDecorates.filter((thing) => MapData.npcConversionConfigs.has(thing.name) && bSolid(thing));
  let last: Actor | undefined;
  world.registerCallback(() => {
    const { role } = world;
    if (!role || role.isWalking || scene.cast || DialogBase.hasDialogExists()) return;
    const here = houses.find(({ x, y, width }) => Math.abs(role.x - x) < width / 2 && role.y < y && role.y > y - DOORSTEP);
    if (here && here !== last) world.speakInPassing(here);
    last = here;
  }, LOOKS);
});
