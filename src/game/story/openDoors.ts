import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Figure } from '@/kit/figure';
import { scenePicture } from '@/kit/windowSky';
import { openSky } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import { SCENE } from './placePicture';

/** Size and position of the street's picture: large enough to show the pavement above the text panel. */
const STREET = { width: 1.35 * SCENE, y: 100 } as const;
const SIZE = 0.48;
const PAVEMENT = -92;
/** Places in two rows, the back row seen over the shoulders of the front row. The first place is the player's. */
const PLACES = [
  [0, -6],
  [-96, 0],
  [96, 0],
  [-48, 34],
  [48, 34],
  [-190, 0],
  [190, 0],
  [-143, 34],
  [143, 34],
] as const;

/** Draws the clean street with the people whose houses stand again. Those who got their doors back last stand next to the player. */
export function openDoors(): Node {
  const place = new Node('openDoors');
  place.addChild(scenePicture('street', STREET.width)).y = STREET.y;
  const owners = new Set(game.mgrCataclysm2.latestHomes().map((id) => cfg.get_rebuilding_buildings_db(id)!.thanks.who));
  const people = [game.mgrGameRole.figure, ...owners].slice(0, PLACES.length).map((who, i) => ({ who, x: PLACES[i]![0], behind: PLACES[i]![1] }));
  for (const { who, x, behind } of people.sort((a, b) => b.behind - a.behind)) {
    const one = place.addChild(new Node(who)).setPosition(x, PAVEMENT + behind);
    one.scaleY = SIZE;
    // Everybody looks at the player. Figures are drawn facing left.
    one.scaleX = x < 0 ? -SIZE : SIZE;
    one.addComponent(Figure).show(who, 'idle');
  }
  place.addChild(openSky.build());
  return place;
}
