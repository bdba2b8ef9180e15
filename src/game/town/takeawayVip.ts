import { game } from '@/zvframework/game';
import { town } from './townRecord';

const PRIVILEGE_GAME_SECONDS = 86_400;

function begin(which: 'meituanVipStartTime' | 'paotuiVipStartTime'): void {
  town.record[which] = game.mgrGameTimer.getCurTime();
  game.mgrGame.saveRecord();
}
const left = (since: number): number => Math.max(0, since + PRIVILEGE_GAME_SECONDS - game.mgrGameTimer.getCurTime());

export const unlockMeituanVip = (): void => begin('meituanVipStartTime');
export const unlockPaotuiVip = (): void => begin('paotuiVipStartTime');
/** Game seconds that are left; above 0 food costs less. */
export const getMeituanVipLeftTime = (): number => left(town.record.meituanVipStartTime);
/** Game seconds that are left; above 0 deliveries are free. */
export const getPaotuiVipLeftTime = (): number => left(town.record.paotuiVipStartTime);
