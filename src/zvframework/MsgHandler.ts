import { Component } from '@/engine/component';
import { Emitter } from '@/engine/emitter';
import { Node } from '@/engine/node';

// biome-ignore lint/suspicious/noExplicitAny: each message has a payload of its own
export type MessageMap = Record<string, (payload: any) => void>;

/** The one target that all owners share: listeners hear a message in the order in which they came. */
const globalTarget = new Emitter();

/** An owner that is gone hears nothing more: a destroyed node or component, or any object that says `destroyed`. */
const isDead = (owner: object): boolean =>
  ((owner instanceof Node || owner instanceof Component) && !owner.isValid) || (owner as { destroyed?: unknown }).destroyed === true;

/** The bus of the whole game. `registerListeners(owner, map)` listens for as long as the owner lives, `sendMsg` tells everybody at once. */
export class MsgHandler {
  static readonly globalHandlers: { handler: MsgHandler; caller: object }[] = [];

  readonly registeredListeners = new Map<string, (payload: unknown) => void>();
  readonly startedListeners = new Map<string, (payload: unknown) => void>();
  bStarted = false;

  constructor(readonly eventTarget: Emitter = globalTarget) {}

  static registerListeners(owner: object, map: MessageMap): void {
    let entry = MsgHandler.globalHandlers.find(({ caller }) => caller === owner);
    if (!entry) {
      entry = { handler: new MsgHandler(), caller: owner };
      entry.handler.startProcMsg();
      MsgHandler.globalHandlers.push(entry);
    }
    for (const name of Object.keys(map)) map[name] = map[name]!.bind(owner);
    entry.handler.registerListeners(map);
  }

  static sendMsg(name: string, payload?: unknown): void {
    const all = MsgHandler.globalHandlers;
    for (let i = all.length - 1; i >= 0; i--) {
      if (!isDead(all[i]!.caller)) continue;
      all[i]!.handler.stopProcMsg();
      all.splice(i, 1);
    }
    all[0]?.handler.sendMsg(name, payload);
  }

  /** Ends what an owner listens to while it lives on: a role manager when its slot is left. */
  static removeListeners(owner: object): void {
    const at = MsgHandler.globalHandlers.findIndex(({ caller }) => caller === owner);
    if (at < 0) return;
    MsgHandler.globalHandlers[at]!.handler.stopProcMsg();
    MsgHandler.globalHandlers.splice(at, 1);
  }

  registerListeners(map: MessageMap): void {
    for (const [name, listener] of Object.entries(map)) {
      if (this.registeredListeners.has(name)) console.warn(`[警告] MsgHandler.registerListeners msg重复注册！ msgName=${name}`);
      this.registeredListeners.set(name, (payload) => listener(payload));
    }
    if (this.bStarted) this.startProcMsg();
  }

  startProcMsg(): void {
    this.bStarted = true;
    for (const [name, listener] of this.registeredListeners) {
      if (this.startedListeners.has(name)) continue;
      this.startedListeners.set(name, listener);
      this.eventTarget.on(name, listener, this);
    }
  }

  stopProcMsg(): void {
    this.eventTarget.offTarget(this);
    this.bStarted = false;
    this.startedListeners.clear();
  }

  sendMsg(name: string, payload?: unknown): void {
    this.eventTarget.emit(name, payload);
  }
}
