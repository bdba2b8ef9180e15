import { Node } from '@/engine/node';
import { scenePicture } from '@/kit/windowSky';
import { game } from '@/zvframework/game';

/** How wide the pictures of places are. */
export const SCENE = 1440;
/** The doors in the picture of the street: the middle of each at its foot, and its width. */
const HOUSES = [
  { x: -330, y: -108, width: 216 },
  { x: 130, y: -108, width: 184 },
  { x: -110, y: -108, width: 176 },
  { x: 400, y: -108, width: 170 },
  { x: -560, y: -108, width: 196 },
  { x: 590, y: -108, width: 190 },
];

/** A place of `scene/`. In the street mud lies before as many doors as in town. */
export function placePicture(place: string, width: number): Node {
  const scene = scenePicture(place, width);
  if (place !== 'street') return scene;
  const mud = scene.addChild(new Node('mud'));
  mud.scale = width / SCENE;
  game.mgrCataclysm2.layMud(mud, HOUSES);
  return scene;
}
