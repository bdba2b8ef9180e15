import { game } from '@/zvframework/game';
import { town } from './townRecord';

/** Game seconds for which a privilege of the takeaway app lasts. */
const LASTS = 86_400;

function begin(which: 'meituanVipStartTime' | 'paotuiVipStartTime'): void {
  town.record[which] = game.mgrGameTimer.getCurTime();
  game.mgrGame.saveRecord();
}
const left = (since: number): number => Math.max(0, since + LASTS - game.mgrGameTimer.getCurTime());

export const unlockMeituanVip = (): void => begin('meituanVipStartTime');
export const unlockPaotuiVip = (): void => begin('paotuiVipStartTime');
/** Game seconds; above 0 the food costs less. */
export const getMeituanVipLeftTime = (): number => left(town.record.meituanVipStartTime);
/** Above 0 a delivery is free. */
export const getPaotuiVipLeftTime = (): number => left(town.record.paotuiVipStartTime);
