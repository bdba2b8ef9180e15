import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Actor } from '@/world/actors/Actor';
import { populate } from '@/world/control/population';
import { isAterCataclysm } from '../flood/stage';
import { buildingNameToId, isMuddy } from '../rebuilding/buildings';

const CHECK_INTERVAL = 0.5;
/** Tint of a damaged and of a sound house. */
const [DULL, BRIGHT] = [0xc4b6a4, 0xffffff];
/** Widths of the pictures with stains; each house gets the one that fits best. */
const stains = [230, 320, 450] as const;

/** Restaurants that go on cooking before their doors: the picture of the fire, and its distance from the middle in widths of the house. */
const kitchens: Partial<Record<string, readonly [fire: string, x: number]>> = {
  BuildingRestaurantChina: ['outdoorPot', 0.3],
  BuildingNightMarket: ['outdoorGrill', 0.12],
};
/** Map units from the wall to the fire. */
const BEFORE = 34;

/** Draws the damage on a house: stains and mud, and the fire of a kitchen. */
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
  // The picture of the house is the first child, below parts such as the hands of a clock.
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
  world.registerCallback(look, CHECK_INTERVAL, true);
});
