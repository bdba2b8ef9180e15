import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { listOf } from '@/zvframework/tools/shape';

/** The result of a boat trip if it ended now. The fish are already in the bag. */
export interface TripTotals {
  addExp: number;
  fishAmount: number;
  /** Share of the trip in which the player worked, 0 to 1. */
  worked: number;
  rewards: { itemId: number; amount: number }[];
}
export const freshTrip: TripTotals = { addExp: 0, fishAmount: 0, worked: 1, rewards: listOf({ itemId: 0, amount: 0 }) };

/** Ends the shift on the boat, adds its experience and shows its result. `closed` is called when the player closes the result. */
export function settleTrip({ addExp, fishAmount, worked, rewards }: TripTotals, closed: () => void = () => {}): void {
  const playMethodId = play_method.fishing;
  game.mgrShift.close('mgrCataclysm3');
  game.mgrCataclysm2.addPlayMethodExp(playMethodId, addExp);
  game.mgrDirector.openDialog('vWorkEndDialog', { addExp, fishAmount, rewards, playMethodId, worked, fOnDialogClose: closed });
}
