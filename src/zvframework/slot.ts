import { type Listeners, type Message, type Messages, MsgHandler } from './MsgHandler';
import { Timer } from './Timer';

/** Seconds after which nobody believes in an answer of the host any more. */
export const PATIENCE = 15;

/** What role managers start for the time their slot is played: all of it ends when the slot is left. */
class Slot {
  private timers: Timer[] = [];
  private owners = new Set<object>();
  private readonly memories: (() => void)[] = [];

  /**
   * What a file remembers of the life that is played, beside its manager: for every life it is `fresh` again. Seconds are summed up here, too: a
   * static field that begins at 0 and comes to hold fractions turns its manager into a dictionary, and all that asks it gets slower.
   */
  memory<T extends object>(fresh: () => T): T {
    const kept = fresh();
    this.memories.push(() => Object.assign(kept, fresh()));
    return kept;
  }

  every(seconds: number, call: () => void): Timer {
    const timer = Timer.callLoop(seconds, call, true);
    this.timers.push(timer);
    return timer;
  }

  after(seconds: number, call: () => void): Timer {
    const timer = Timer.callLater(seconds, call);
    this.timers.push(timer);
    return timer;
  }

  on(owner: object, map: Listeners): void {
    MsgHandler.registerListeners(owner, map);
    this.owners.add(owner);
  }

  /** Calls back once: with what comes as this message and `fits`, or with null when nothing does in time. The timer runs for as long as it waits. */
  answer<Name extends Message>(
    message: Name,
    seconds: number,
    fits: (answer: Messages[Name]) => boolean,
    done: (answer: Messages[Name] | null) => void,
  ): Timer {
    const owner = {};
    const end = (answer: Messages[Name] | null) => {
      late.stop();
      MsgHandler.removeListeners(owner);
      this.owners.delete(owner);
      done(answer);
    };
    const late = this.after(seconds, () => end(null));
    this.on(owner, { [message]: (answer: Messages[Name]) => fits(answer) && end(answer) });
    return late;
  }

  leave(): void {
    for (const timer of this.timers) timer.stop();
    for (const owner of this.owners) MsgHandler.removeListeners(owner);
    this.timers = [];
    this.owners.clear();
    for (const forget of this.memories) forget();
  }
}

export const slot = new Slot();
