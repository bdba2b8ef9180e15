import { type Listeners, type Message, type Messages, MsgHandler } from './MsgHandler';
import { Timer } from './Timer';

/** Seconds after which no answer of the host is expected any more. */
export const PATIENCE = 15;

/** Timers, listeners and other state that belong to the life being played. All of it ends when its save slot is left. */
class Slot {
  private timers: Timer[] = [];
  private owners = new Set<object>();
  private readonly memories: (() => void)[] = [];

  /**
   * Keeps state of the current life outside a manager's record. For each life it begins as `fresh()`. Sums of seconds belong here too: a static field
   * that begins at 0 and comes to hold fractions makes all access to its manager slower.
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

  /**
   * Waits for a message that `fits` accepts. Calls `done` once: with the message, or with null if none has come after `seconds`. The returned timer
   * runs while this waits.
   */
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
