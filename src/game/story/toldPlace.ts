import { inTheOpen } from '#art/scenes/windows';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import type { Inside } from '@/kit/placeOf';
import { openSky } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import { fireside } from './fireside';
import { longTable } from './longTable';
import { openDoors } from './openDoors';
import { placePicture, SCENE } from './placePicture';
import type { ToldPlace } from './rows';

/** Design units by which the room stands higher if the story is about its floor, which would lie behind the text panel. */
const HIGHER = 120;
function ownFloor(): Node {
  const place = new Node();
  const room = place.addChild(game.mgrRentHouse.drawRoom()).setPosition(0, HIGHER);
  const { width, height } = room;
  // Below its edge the floor goes on as a mirror image.
  place.addChild(picture(`scene/${game.mgrRentHouse.getRoomByDay()}`, { width, height }), -1).setPosition(0, HIGHER - height).scaleY = -1;
  return place;
}

/** Draws a place that fills the whole screen, at the hour and in the weather of the town. */
export function toldPlace(place: ToldPlace | Inside): Node {
  if (place === 'fireside') return fireside();
  if (place === 'ownFloor') return ownFloor();
  if (place === 'longTable') return longTable();
  if (place === 'openDoors') return openDoors();
  const room = place === 'ownRoom' && game.mgrBrother.hasNoRoom() ? 'hotelDay' : place;
  const scene = room === 'ownRoom' ? game.mgrRentHouse.drawRoom() : placePicture(room, Math.max(SCENE, engine.width));
  if (!inTheOpen.has(place)) return scene;
  scene.addChild(openSky.build());
  return scene;
}
