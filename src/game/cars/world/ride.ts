import type { Point } from '@/engine/geometry';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import type { View } from '@/world/control/WorldView';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { CAR_STATE } from '../mgrCar';
import { greetDriver, honkAhead } from './greetDriver';

/** The view from a car, which shows more of the town. */
const VIEW: View = { up: 20, zoom: 0.78 };
/** Seconds of the way ahead that the camera shows. */
const AHEAD = 0.6;
/** Share of the distance between the camera and the point ahead that is left after a second. */
const CAMERA_LAG = 0.15;
/** Map units round the screen in which houses are loaded: more than on foot, because a car is faster. */
const LOADING_MARGIN = 560;
/** Seconds between two looks for people on the road. */
const LOOKS = 0.2;
/** Seconds between two saves of the player's place. */
const SAVE_INTERVAL = 5;

const isOut = (): boolean => (game.mgrCar.getCurCar()?.getState() ?? CAR_STATE.default) !== CAR_STATE.default;

trips.add({ name: 'car', isOn: isOut, hud: 'bDriving', end: () => game.mgrCar.doGetOffCar() });
trips.add({ name: 'driving', isOn: () => game.mgrCar.isDriving(), bUnderWay: true });

/** Keeps the player in the moving car, and the camera on the way ahead. */
function ride(world: GameController): (dt: number) => void {
  let looksAt: Point | null = null;
  let sinceSave = 0;
  let sinceLook = 0;
  let honked = 0;
  return (dt) => {
    const car = game.mgrCar.getCurCar();
    if (!car?.isCarRuning()) {
      if (!looksAt) return;
      looksAt = null;
      world.cameraFollowTarget = null;
      world.lookAsUsual();
      return;
    }
    if (!looksAt) {
      looksAt = { x: car.x, y: car.y };
      world.cameraFollowTarget = looksAt;
      world.wantedView = VIEW;
      world.cacheExRange = LOADING_MARGIN;
    }
    // Keys that are held down steer only the car, not the player.
    world.role?.OnMsgMainRoleMoveEnd();
    world.role?.setPosition(car.x, car.y);
    const share = 1 - CAMERA_LAG ** dt;
    looksAt.x += (car.x + car.going.x * AHEAD - looksAt.x) * share;
    looksAt.y += (car.y + car.going.y * AHEAD - looksAt.y) * share;
    sinceSave += dt;
    if (sinceSave > SAVE_INTERVAL) {
      sinceSave = 0;
      world.role?.savePlace();
    }
    sinceLook += dt;
    if (sinceLook < LOOKS) return;
    sinceLook = 0;
    greetDriver(world, car);
    honked = honkAhead(world, car, honked);
  };
}
populate('game', (world) => world.addStep('late', 'car', ride(world)));
