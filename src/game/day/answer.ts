import { theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds without anything on the screen after which nobody is expected to answer any more. */
const PATIENCE = 10;

const isSomethingGoingOn = (): boolean => DialogBase.hasDialogExists() || game.mgrPerform.isPerforming() || game.mgrAd.bInVideo;

/**
 * Waits for what a screen or a story answers by its callback. An answer that never comes is taken as nothing, so that no night lasts for
 * ever. When the player leaves the world meanwhile, nothing that follows happens.
 */
export async function answer<T = void>(ask: (done: (value?: T) => void) => void): Promise<T | undefined> {
  const world = theWorld.current;
  let watch: Timer | null = null;
  const value = await new Promise<T | undefined>((resolve) => {
    let quiet = 0;
    watch = Timer.callLoop(
      1,
      () => {
        quiet = isSomethingGoingOn() ? 0 : quiet + 1;
        if (quiet < PATIENCE && theWorld.current === world) return;
        if (quiet >= PATIENCE) console.warn('nobody answered, so the day goes on');
        resolve(undefined);
      },
      true,
    );
    ask(resolve);
  });
  (watch as Timer | null)?.stop();
  return theWorld.current === world ? value : new Promise<never>(() => {});
}
