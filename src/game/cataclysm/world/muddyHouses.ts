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

/** The bad face of a house: one stain at the height of the water, mud before the door, boards over what was broken. */
function stainOf({ width }: Actor): Node {
  const nearest = stains.reduce((best, one) => (Math.abs(one - width) < Math.abs(best - width) ? one : best));
  const node = new Node('bad').setAnchorPoint(0.5, 0);
  node.addComponent(Sprite).loadSpriteFrame(`game/flood/stain${stains.indexOf(nearest) + 1}`);
  node.scaleX = (width * 0.98) / nearest;
  return node;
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
  let waited = LOOK;
  let bHadMud = false;
  world.addStep('late', 'muddyHouses', (dt) => {
    waited += dt;
    if (waited < LOOK) return;
    waited = 0;
    const bFlooded = isAterCataclysm();
    if (!bFlooded && !bHadMud) return;
    bHadMud = bFlooded;
    for (const name of Object.keys(buildingNameToId)) {
      const bBad = isMuddy(name);
      for (const house of Object.values(world.allBuildings[name] ?? {})) showFace(house, bBad);
    }
  });
});
