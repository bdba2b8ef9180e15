import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { listOf } from '@/zvframework/tools/shape';

/** What an evening on the boat comes to if it ends now. The fish are in the bag already. */
export interface TripTotals {
  addExp: number;
  fishAmount: number;
  /** The part of the trip for which he was out, from 0 to 1. */
  worked: number;
  rewards: { itemId: number; amount: number }[];
}
export const freshTrip: TripTotals = { addExp: 0, fishAmount: 0, worked: 1, rewards: listOf({ itemId: 0, amount: 0 }) };

/** The player has learned something, and it has taken its hours: the card of the shift tells both. `closed` comes when it is put away. */
export function settleTrip({ addExp, fishAmount, worked, rewards }: TripTotals, closed: () => void = () => {}): void {
  const playMethodId = play_method.fishing;
  game.mgrShift.close('mgrCataclysm3');
  game.mgrCataclysm2.addPlayMethodExp(playMethodId, addExp);
  game.mgrDirector.openDialog('vWorkEndDialog', { addExp, fishAmount, rewards, playMethodId, worked, fOnDialogClose: closed });
}
