import type { Label } from '@/engine/label';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds between two looks at them. */
const LOOKS = 0.1;

/** Hour and purse of a shift, as long as its view is there. */
export function keepReadings(view: DialogBase & { labelDate: Label; labelGold: Label }): void {
  const read = (): void => {
    const minutes = Math.floor(game.mgrGameTimer.getHour() * 60);
    view.labelDate.string = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
    view.labelGold.string = Math.floor(game.mgrBag.getItemAmount(Const.ITEM_ID_GOLD)).toLocaleString('en');
  };
  read();
  Timer.callLoop(LOOKS, read, view);
}
