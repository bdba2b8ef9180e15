import { firesideSeats } from '#content/goods/firesideSeats';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { openSky } from '@/world/stage/StageWeather';
import { game } from '@/zvframework/game';
import { placePicture, SCENE } from './placePicture';

/**
 * Size and position of the street's picture: large enough to show the pavement above the text panel, and moved aside so that no lamp stands behind
 * the fire.
 */
const STREET = { width: 1.35 * SCENE, x: -330, y: 100 } as const;
/** Position on the ground, from the middle of the screen. */
const FIRE = { x: 0, y: -74 } as const;
const SIZE = 0.62;
const LOG = { width: 74, height: 74 } as const;
/** Seats from left to right: the player, a neighbour, 暖叔, and tonight's guest. */
const seats = [-190, -96, 98, 194] as const;

/** Returns the street in the evening, with 暖叔's fire and everybody who sits round it today. */
export function fireside(): Node {
  const place = new Node('fireside');
  place.addChild(placePicture('street', Math.max(STREET.width, engine.width + 2 * Math.abs(STREET.x)))).setPosition(STREET.x, STREET.y);
  const { npcName: guest, neighbour } = firesideSeats[game.mgrGameTimer.getWeekDay()]!;
  for (const [i, who] of [game.mgrGameRole.figure, neighbour, 'NPCSweetPotate', guest].entries()) {
    const seat = place.addChild(new Node(who)).setPosition(seats[i]!, FIRE.y + (i % 3 ? 14 : 0));
    seat.scaleY = SIZE;
    // Figures are drawn facing left.
    seat.scaleX = seats[i]! < 0 ? -SIZE : SIZE;
    seat.addChild(picture('icon/wood', LOG)).setPosition(12, 20);
    seat.addComponent(Figure).show(who, 'sit');
  }
  const glow = place.addChild(picture('game/barbecue/glow')).setPosition(FIRE.x, FIRE.y);
  tween(glow).to(0.9, { opacity: 150 }, ease.sineInOut).to(0.9, { opacity: 255 }, ease.sineInOut).repeat().start();
  place.addChild(picture('icon/wood', LOG)).setPosition(FIRE.x, FIRE.y + 14);
  const flame = place.addChild(picture('icon/fire', { width: 92, height: 92 })).setPosition(FIRE.x, FIRE.y + 54);
  tween(flame).to(0.4, { scaleY: 1.1, scaleX: 0.96 }, ease.sineInOut).to(0.5, { scaleY: 0.94, scaleX: 1.03 }, ease.sineInOut).repeat().start();
  place.addChild(openSky.build());
  return place;
}
