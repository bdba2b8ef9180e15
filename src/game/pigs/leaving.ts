import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomFloat } from '@/zvframework/tools/random';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { PIG_EVENT_TYPE, PIG_STAGE, type PigEventType } from './codes';
import { getCurTroughFoodsCount } from './food';
import { addEevent, releaseSeat } from './growth';
import { getHouseCapacity } from './houses';
import { getPigByUid, lively, type PigInfo, pigs, yard } from './record';

/** Removes a pig that was sold, has left or was buried, with its bed, its place at the trough and its item. */
export function doDeletePig(uid: number, _bLeaving = false): void {
  const info = getPigByUid(uid);
  if (!info) return;
  releaseSeat(info);
  const bed = yard.__tempHouseInfos[info.restHouseId];
  if (bed) yard.__tempHouseInfos[info.restHouseId] = bed.filter((other) => other !== uid);
  delete yard.record.pigInfos[uid];
  if (game.mgrBag.getItemAmount(info.pigId) > 0) game.mgrBag.addItemAmount(info.pigId, -1, '', true);
  MsgHandler.sendMsg('MSG_PIG_DESTROY', uid);
}

/** Lets pigs leave. `stays` is the chance of each to stay, `most` the limit for a night. */
function leave(candidates: readonly PigInfo[], stays: number, most: number, type: PigEventType, tell: (gone: number) => string): void {
  let gone = 0;
  for (const { uid, pigId } of candidates) {
    if (gone >= most) break;
    if (randomFloat(0, 1) <= stays) continue;
    addEevent(type, [pigId]);
    doDeletePig(uid, true);
    gone++;
  }
  if (gone === 0) return;
  yard.save();
  game.mgrTip.alertPrompt('提示', tell(gone), '知道了');
}

export function tryTrigPigNoHomeLeave(): void {
  const { noHomeLeaveRatio, noHomeLeaveMax } = yard.config;
  const homeless = lively().filter(({ restHouseId }) => restHouseId <= 0);
  leave(homeless, noHomeLeaveRatio, noHomeLeaveMax, PIG_EVENT_TYPE.leaveNoHouse, (gone) => `因为没有地方睡, 有${gone}只猪再也不回来了`);
}
export function tryTrigPigHungerLeave(): void {
  const { hungerLeaveTime, hungerLeaveRatio, hungerLeaveMax } = yard.config;
  const hungry = lively().filter(({ hungerPassTime }) => hungerPassTime >= hungerLeaveTime * HOUR);
  const tell = (gone: number) => `有的猪似乎已经找到了野外生存的秘诀, 有${gone}只猪再也不回来了`;
  leave(hungry, hungerLeaveRatio, hungerLeaveMax, PIG_EVENT_TYPE.leaveHungry, tell);
}
/** Returns why some pigs may be gone in the morning, if the player can still do something about it: "猪场少2张床"; '' for nothing. */
export function whyRestless(): string {
  const { hungerLeaveTime } = yard.config;
  const homeless = lively().length - getHouseCapacity();
  if (homeless > 0) return `猪场少${homeless}张床`;
  const untilMorning = DAY + game.mgrGameTimer.dayStartTime - game.mgrGameTimer.getTodayTime();
  const isStarving = ({ full, hungerPassTime }: PigInfo) => full <= 0 && hungerPassTime + untilMorning >= hungerLeaveTime * HOUR;
  return getCurTroughFoodsCount() === 0 && lively().some(isStarving) ? '猪场的食槽空了' : '';
}
/** Removes the pigs that died of old age, in the evening. */
export function buryDead(): void {
  for (const { uid, stage } of pigs()) if (stage === PIG_STAGE.dead) doDeletePig(uid);
}
