import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { openSky } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import { placePicture, SCENE } from './placePicture';

const HOUSE = 'BuildingRestaurantChina';
/** Size and position of the room's picture: large enough to show the floor above the text panel. */
const GROUND = { width: 1.35 * SCENE, y: 100 } as const;
const TABLE = { y: -96, width: 720 } as const;
const LAMPS = 196;
const SIZE = 0.46;
/** People at the table from left to right, with the player where the pot leaves room. */
const sitting = ['NPCBaomihua', 'Maimaiti', 'NPCHotel', 'role', 'NPCBaozi', 'NPCYiSheng', 'NPCNoodles', 'NPCBeggar'] as const;
const SEAT = { first: -296, next: 84.5, y: -62 } as const;
/** People who have come later and stand behind the others. */
const standing = [
  { who: 'NPCTony', x: -170 },
  { who: 'NPCTangRen', x: 2 },
  { who: 'NPCGuokui', x: 170 },
] as const;
const STANDING = -42;
/** Position of 小满, who stands on a stool beside his sister. */
const STOOL = { x: -86, y: -26 } as const;

function rise(parent: Node, x: number, delay: number): void {
  const steam = parent.addChild(picture('game/dinner/steam')).setPosition(x, 0);
  tween(steam).delay(delay).set({ y: 0, opacity: 0 }).to(0.8, { y: 26, opacity: 230 }).to(1.4, { y: 74, opacity: 0 }).repeat().start();
}

/**
 * Draws four tables in a row and everybody at them: in the restaurant 一锅永兴 or, while there is mud in it, in the street, where old doors serve as
 * tables.
 */
export function longTable(): Node {
  const place = new Node('longTable');
  const bMuddy = game.mgrCataclysm2.isMuddy(HOUSE);
  place.addChild(placePicture(bMuddy ? 'muddyPot' : 'restaurant', GROUND.width)).y = GROUND.y;
  place.addChild(picture('game/feast/lamps')).y = LAMPS;
  const seat = (who: string, x: number, y: number, motion: string) => {
    const one = place.addChild(new Node(who)).setPosition(x, y);
    one.scaleY = SIZE;
    // Everybody looks at the pot. Figures are drawn facing left.
    one.scaleX = x < 0 ? -SIZE : SIZE;
    one.addComponent(Figure).show(who, motion);
  };
  for (const { who, x } of standing) seat(who, x, STANDING, 'idle');
  if (game.mgrBrother.isWithHer()) seat(game.mgrBrother.look, STOOL.x, STOOL.y, 'idle');
  for (const [i, who] of sitting.entries()) seat(who === 'role' ? game.mgrGameRole.figure : who, SEAT.first + i * SEAT.next, SEAT.y, 'sit');
  place.addChild(picture(bMuddy ? 'game/feast/doors' : 'game/feast/tables')).setPosition(0, TABLE.y);
  const pot = place.addChild(new Node('pot')).setPosition(0, TABLE.y + 52);
  const glow = pot.addChild(picture('game/barbecue/glow'));
  glow.scale = 0.7;
  tween(glow).to(0.9, { opacity: 120 }, ease.sineInOut).to(0.9, { opacity: 230 }, ease.sineInOut).repeat().start();
  pot.addChild(picture('game/dinner/pot')).scale = 0.62;
  const steam = pot.addChild(new Node('steam')).setPosition(0, 24);
  for (const [i, x] of [-26, 20, -4].entries()) rise(steam, x, i * 0.7);
  if (bMuddy) place.addChild(openSky.build());
  return place;
}
