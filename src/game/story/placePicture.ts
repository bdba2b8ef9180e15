import { Node } from '@/engine/node';
import { scenePicture } from '@/kit/windowSky';
import { game } from '@/zvframework/game';

/** Width of the pictures of places. */
export const SCENE = 1440;
/** The doors in the picture of the street: the middle of each at its foot, and its width. */
const HOUSES = [
  { x: -230, y: -108, width: 200 },
  { x: 216, y: -108, width: 171 },
  { x: -29, y: -108, width: 161 },
  { x: 476, y: -108, width: 153 },
  { x: -472, y: -108, width: 175 },
  { x: 690, y: -108, width: 200 },
];

/** Draws a place of `scene/`. In the street, mud lies in front of as many doors as in town. */
export function placePicture(place: string, width: number): Node {
  const scene = scenePicture(place, width);
  if (place !== 'street') return scene;
  const mud = scene.addChild(new Node('mud'));
  mud.scale = width / SCENE;
  game.mgrCataclysm2.layMud(mud, HOUSES);
  return scene;
}
