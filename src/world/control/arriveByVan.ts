import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import { MAX_Z, Node } from '@/engine/node';
import { moveTweens, stopTweens, tween, tweensOf } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Acting } from '@/world/actors/Acting';
import { type Actor, depthOf } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Spine } from '@/zvframework/Spine';
import { slot } from '@/zvframework/slot';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { trips } from '../trips';

/** Half the length of a van, with some room. */
const HALF_VAN = 160;
/** Seconds that the van takes to arrive, and to drive away. */
const [COMES, GOES] = [2, 3] as const;
/** Seconds that a tap skips: more than the whole arrival takes. */
const ALL = 60;

/** A vehicle seen from the side. The origin of its node is where the wheels touch the ground. */
export interface Van {
  node: Node;
  roll(on: boolean): void;
}
interface Arrival {
  van: Van;
  /** `says`: the player's words after getting off. `pause`: seconds before them. */
  says: string;
  pause: number;
  brother?: Actor | null;
  /** Called when the little brother has got off. */
  follow?(): void;
  /** Called when the passengers get off. */
  unload?(): void;
}

/** Lets a van bring the player to where they stand now, and drive on. They can't walk until `arrived` is called. */
export function arriveByVan(world: GameController, { van, says, pause, brother, follow, unload }: Arrival, arrived: () => void): void {
  const role = world.role!;
  const stop = { ...role.position };
  const letGo = tieHands(world, () => moveTweens(ALL, tweensOf(van.node)));
  const acting = new Acting(role);
  const stopLeading = world.registerCallback((dt) => acting.update(dt));
  role.opacity = 0;
  role.setPosition(stop.x, stop.y + 50);
  if (brother) brother.opacity = 0;

  const getOff = () => {
    unload?.();
    tween(role).to(0.3, { opacity: 255 }).start();
    acting.walkTo(stop, '', () => {});
    if (!brother) return;
    brother.setPosition(stop.x - 50, stop.y + 40);
    tween(brother)
      .delay(0.3)
      .to(0.3, { opacity: 255 })
      .call(() => follow?.())
      .start();
  };
  const speak = () => {
    role.playBubble(says);
    world.after(2, () => {
      stopLeading();
      acting.end();
      letGo();
      arrived();
    });
  };
  const { node } = van;
  const far = engine.width / 2 + HALF_VAN;
  world.node.addChild(node.setPosition(stop.x - far, stop.y + 75), depthOf(stop.y + 75));
  tween(node)
    .to(COMES, { x: stop.x - 50 })
    .call(() => van.roll(false))
    .to(0.4, { x: stop.x }, ease.quadOut)
    .delay(0.2)
    .call(getOff)
    .delay(0.3 + pause)
    .call(() => van.roll(true))
    .call(speak)
    .to(GOES, { x: stop.x + far })
    .call(() => node.destroy())
    .start();
}

export function minibus(): Van {
  const node = new Spine('mianbaoche');
  node.scale = 0.6;
  // The picture of the van looks to the left.
  node.scaleX = -0.6;
  node.play('idle');
  return { node, roll: (on) => node.setTimeScale(on ? 1 : 0) };
}
/** Returns a van with the picture that was shown during the ride, passengers included. */
export function vanOfRide(path: string): Van {
  const node = new Node();
  const body = node.addChild(picture(path));
  // The wheels are a little above the lower edge of the picture.
  body.y = body.height / 2 - 10;
  const roll = (on: boolean) => {
    stopTweens(body);
    if (on) tween(body).by(0.12, { y: 2 }).by(0.12, { y: -2 }).repeat().start();
  };
  roll(true);
  return { node, roll };
}
/** The node that stops all touches during the arrival. */
const tied = slot.memory(() => ({ hands: undefined as Node | undefined }));
trips.add({ name: 'arrival', isOn: () => tied.hands?.isValid === true, bHoldsClock: true });
/** Stops touches, clock and buttons until the player has arrived. Returns a function that ends this. */
function tieHands(world: GameController, onTap: () => void): () => void {
  const hands = new Node('hands');
  hands.setContentSize(4000, 4000);
  registerTouchHandler(hands, () => onTap());
  world.node.parent!.addChild(hands, MAX_Z);
  tied.hands = hands;
  MsgHandler.sendMsg('MSG_HIDE_GAME_UI');
  return () => {
    hands.destroy();
    MsgHandler.sendMsg('MSG_SHOW_GAME_UI');
  };
}
