import { inTheOpen } from '#art/scenes/windows';
import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import type { Inside } from '@/kit/placeOf';
import { openSky } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import { fireside } from './fireside';
import { placePicture, SCENE } from './placePicture';
import type { ToldPlace } from './rows';

/** The whole screen is that place, at the hour and in the weather of the town. */
export function toldPlace(place: ToldPlace | Inside): Node {
  if (place === 'fireside') return fireside();
  const scene = place === 'ownRoom' ? game.mgrRentHouse.drawRoom() : placePicture(place, Math.max(SCENE, engine.width));
  if (!inTheOpen.has(place)) return scene;
  scene.addChild(openSky.build());
  return scene;
}
