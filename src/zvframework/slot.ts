import { type MessageMap, MsgHandler } from './MsgHandler';
import { Timer } from './Timer';

/** What role managers start for the time their slot is played: all of it ends when the slot is left. */
class Slot {
  private timers: Timer[] = [];
  private owners = new Set<object>();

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

  on(owner: object, map: MessageMap): void {
    MsgHandler.registerListeners(owner, map);
    this.owners.add(owner);
  }

  leave(): void {
    for (const timer of this.timers) timer.stop();
    for (const owner of this.owners) MsgHandler.removeListeners(owner);
    this.timers = [];
    this.owners.clear();
  }
}

export const slot = new Slot();
