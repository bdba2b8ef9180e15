/*
 * Runs endless opacity and position tweens on nodes that the caller passes in.
 */
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';

/** Animates steam over hot food, and the flickering fire. */
export function letSteamRise(clouds: readonly Node[], fire: Node): void {
  // The moves of 8, 5 and -13 add up to 0, so repeated rounds don't drift upwards.
  for (const cloud of clouds)
    tween(cloud)
      .set({ opacity: 60 })
      .by(0.8, { y: 8 })
      .parallel(tween(cloud).to(0.5, { opacity: 230 }))
      .by(0.5, { y: 5 })
      .to(0.4, { opacity: 60 })
      .by(0, { y: -13 })
      .repeat()
      .start();
  tween(fire).to(0.3, { opacity: 190 }).to(0.25, { opacity: 255 }).repeat().start();
}
