import { theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds without any dialog, story or video after which no answer is expected any more. */
const QUIET_SECONDS = 10;

const isSomethingGoingOn = (): boolean => DialogBase.hasDialogExists() || game.mgrPerform.isPerforming() || game.mgrAd.bInVideo;

/**
 * Waits until a dialog or story calls `done`. If it never does, the result is undefined, so that no night lasts for ever. If the player leaves the
 * game meanwhile, the promise never settles and the code after it doesn't run.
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
        if (quiet < QUIET_SECONDS && theWorld.current === world) return;
        if (quiet >= QUIET_SECONDS) console.warn('nobody answered, so the day goes on');
        resolve(undefined);
      },
      true,
    );
    ask(resolve);
  });
  (watch as Timer | null)?.stop();
  return theWorld.current === world ? value : new Promise<never>(() => {});
}
