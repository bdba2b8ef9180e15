import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Actor } from '@/world/actors/Actor';
import { populate } from '@/world/control/population';
import { isAterCataclysm } from '../flood/stage';
import { buildingNameToId, isMuddy } from '../rebuilding/buildings';

/** Seconds between two looks at the town. */
const LOOK = 0.5;
/** A house that has stood in the water has lost its colours. */
const [DULL, BRIGHT] = [0xc4b6a4, 0xffffff];
/** How wide the stains are drawn; each house takes the one that fits best. */
const stains = [230, 320, 450] as const;

/** Who goes on cooking does it before his door: his fire, and where it stands on the pavement, in widths of the house from its middle. */
const kitchens: Partial<Record<string, readonly [fire: string, x: number]>> = {
  BuildingRestaurantChina: ['outdoorPot', 0.3],
  BuildingNightMarket: ['outdoorGrill', 0.12],
};
/** How far before the wall. */
const BEFORE = 34;

/** The bad face of a house: one stain at the height of the water, mud before the door, boards over what was broken. */
function stainOf({ width, name }: Actor): Node {
  const nearest = stains.reduce((best, one) => (Math.abs(one - width) < Math.abs(best - width) ? one : best));
  const bad = new Node('bad');
  const put = (path: string): Node => {
    const part = bad.addChild(new Node()).setAnchorPoint(0.5, 0);
    part.addComponent(Sprite).loadSpriteFrame(path);
    return part;
  };
  put(`game/flood/stain${stains.indexOf(nearest) + 1}`).scaleX = (width * 0.98) / nearest;
  const [fire, x = 0] = kitchens[name] ?? [];
  if (fire) put(`game/feast/${fire}`).setPosition(x * width, -BEFORE);
  return bad;
}
function showFace(house: Actor, bBad: boolean): void {
  const { resNode } = house;
  if (!resNode?.parent || !house.isResLoaded()) return;
  const old = resNode.children.find(({ name }) => name === 'bad');
  if (Boolean(old) === bBad) return;
  // The picture of the house lies under what it carries, such as the hands of a clock.
  const [good] = resNode.renderNode.children;
  if (good) good.color = bBad ? DULL : BRIGHT;
  if (old) old.destroy();
  else resNode.addChild(stainOf(house), 1).setPosition(0, -house.height * house.anchorY);
}

populate('game', (world) => {
  let bHadMud = false;
  const look = () => {
    const bFlooded = isAterCataclysm();
    if (!bFlooded && !bHadMud) return;
    bHadMud = bFlooded;
    for (const name of Object.keys(buildingNameToId)) {
      const bBad = isMuddy(name);
      for (const house of Object.values(world.allBuildings[name] ?? {})) showFace(house, bBad);
    }
  };
  world.registerCallback(look, LOOK, true);
});
