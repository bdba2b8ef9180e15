import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { hex } from './style';
import { flat, group } from './words';

const [FLASH, PAUSE] = [0.1, 0.3];

/** What a screen is told that comes out of another's splash. */
export interface Splashed {
  bCheckout?: boolean;
  /** Runs when the splash is over. */
  fCallBack?(): void;
}
type Splashing = Pick<DialogBase<Splashed>, 'context' | 'closeDialog'> & { nodeSplash: Node };

/**
 * One screen gives way to another as channels do. It stands last in the prefab of both and covers everything; `splashTo(this,
 * 'vRadioStationDialog')` leaves, `splashIn(this)` arrives.
 * @piece screens
 */
export const splash = group('nodeSplash', flat(hex('#2b2352'), { width: 2560, height: 900, x: 0, y: 0 }), { x: 0, y: 0, hidden: true });

/** Changes over to another screen, as from one channel to the next. This one goes when that one is to be seen. */
export function splashTo(view: Splashing, next: ViewName): void {
  const { nodeSplash } = view;
  if (nodeSplash.active) return;
  nodeSplash.active = true;
  tween(nodeSplash)
    .set({ opacity: 0 })
    .to(FLASH, { opacity: 255 })
    .delay(PAUSE)
    .call(() => game.mgrDirector.openDialog(next, { bCheckout: true, fCallBack: () => view.closeDialog(true) }, true))
    .start();
}
/** The other half, for the screen that opens. */
export function splashIn({ nodeSplash, context }: Splashing): void {
  if (!context.bCheckout) return;
  nodeSplash.active = true;
  tween(nodeSplash)
    .set({ opacity: 255 })
    .to(FLASH, { opacity: 0 })
    .call(() => {
      nodeSplash.active = false;
      context.fCallBack?.();
    })
    .start();
}
