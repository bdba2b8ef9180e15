import { arriveByVan } from '@/world/control/arriveByVan';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { vPigCar } from '../views/vPigCar';
import { pigOnMap } from './PigFarmPig';

const STOP = 'yangzhuchang';
const PACE = 100;
/** Seconds between the sow's arrival and her piglets'. */
const BIRTHS = 1;

/** The arrival on the farm: the truck stops at the lane, and the sow and her piglets get off. */
export function tryEnterBaiMaVillage(world: GameController): void {
  const { mgrPig, mgrDirector } = game;
  const [uid, childUids] = [mgrPig.getInitPigUid(), mgrPig.getInitPigChildUids()];
  MsgHandler.sendMsg(MESSAGE.MSG_PIG_HIDE, [...childUids, uid]);
  world.transmitToFunc(STOP, -20);
  const car = mgrDirector.createView('vPigCar', { moveSpeed: PACE }) as unknown as vPigCar;
  car.scale = 0.6;
  const unload = () => {
    const place = world.node.toLocal(car.getPigGPos());
    car.hidePig();
    pigOnMap(world, uid)?.climbDown(place);
    world.after(BIRTHS, () => MsgHandler.sendMsg(MESSAGE.MSG_PIG_INIT_BORN, { uid, childUids: [...childUids] }));
  };
  const van = {
    node: car,
    roll: (on: boolean) => {
      car.bStopWheel = !on;
    },
  };
  mgrPig.settle();
  arriveByVan(world, { van, says: '白马村，我回来了!', pause: 0.5, unload }, () => {});
}
