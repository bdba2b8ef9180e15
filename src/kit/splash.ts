import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { hex } from './style';
import { flat, group } from './words';

const [FLASH, PAUSE] = [0.1, 0.3];

/** Context of a screen that opens while another one is covered by the splash. */
export interface Splashed {
  bCheckout?: boolean;
  /** Called when the splash is over. */
  fCallBack?(): void;
}
type Splashing = Pick<DialogBase<Splashed>, 'context' | 'closeDialog'> & { nodeSplash: Node };

/**
 * A coloured flash between two screens, as between two channels. It is the last part in the prefab of both, and covers everything. `splashTo(this,
 * 'vRadioStationDialog')` leaves a screen, and `splashIn(this)` begins the next one.
 * @piece screens
 */
export const splash = group('nodeSplash', flat(hex('#2b2352'), { width: 2560, height: 900, x: 0, y: 0 }), { x: 0, y: 0, hidden: true });

/** Covers this screen and opens the next one. This screen closes when the next one is visible. */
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
/** Uncovers a screen that has opened under the splash. */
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
