import { Component } from '@/engine/component';
import { Emitter } from '@/engine/emitter';
import { Node } from '@/engine/node';

/** What each message brings, `undefined` for nothing. Its sender says so in the `messages.ts` of its folder. */
export interface Messages {}
export type Message = keyof Messages;
/** What is done with some of them. */
export type Listeners = { readonly [Name in Message]?: (payload: Messages[Name]) => void };
/** The messages that bring this, where a piece is told which one to send. */
export type MessageWith<Payload> = { [Name in Message]: Payload extends Messages[Name] ? Name : never }[Message];
/** Nothing, where a message may bring nothing. */
export type Brought<Name extends Message> = undefined extends Messages[Name] ? [payload?: Messages[Name]] : [payload: Messages[Name]];
type Listener = (payload: unknown) => void;

/** The one target that all owners share: listeners hear a message in the order in which they came. */
const globalTarget = new Emitter();

/** An owner that is gone hears nothing more: a destroyed node or component, or any object that says `destroyed`. */
const isDead = (owner: object): boolean =>
  ((owner instanceof Node || owner instanceof Component) && !owner.isValid) || (owner as { destroyed?: unknown }).destroyed === true;

/** Thousands of people on the map listen: each message looks after a few of their owners, not after all. */
const SWEPT = 4;

/** The bus of the whole game. `registerListeners(owner, map)` listens for as long as the owner lives, `sendMsg` tells everybody at once. */
export class MsgHandler {
  /** By owner, in the order in which they came. */
  static readonly globalHandlers = new Map<object, MsgHandler>();
  private static sweep = MsgHandler.globalHandlers.keys();

  readonly registeredListeners = new Map<string, (payload: unknown) => void>();
  /** What is attached to the target, with the way to take it off. */
  readonly startedListeners = new Map<string, () => void>();
  bStarted = false;

  constructor(readonly eventTarget: Emitter = globalTarget) {}

  static registerListeners(owner: object, map: Listeners): void {
    let handler = MsgHandler.globalHandlers.get(owner);
    if (!handler) {
      handler = new MsgHandler();
      handler.startProcMsg();
      MsgHandler.globalHandlers.set(owner, handler);
    }
    const bound: Record<string, Listener> = {};
    for (const [name, listener] of Object.entries(map) as [string, Listener][]) {
      bound[name] = (payload) => {
        if (isDead(owner)) MsgHandler.removeListeners(owner);
        else listener.call(owner, payload);
      };
    }
    handler.registerListeners(bound);
  }

  /** Returns the living owners that listen to a message. */
  static ownersOf(name: Message): object[] {
    return [...MsgHandler.globalHandlers].flatMap(([owner, { registeredListeners }]) =>
      registeredListeners.has(name) && !isDead(owner) ? [owner] : [],
    );
  }

  static sendMsg<Name extends Message>(name: Name, ...[payload]: Brought<Name>): void {
    MsgHandler.dropSomeDead();
    globalTarget.emit(name, payload);
  }

  /** Ends what an owner listens to while it lives on: a role manager when its slot is left. */
  static removeListeners(owner: object): void {
    MsgHandler.globalHandlers.get(owner)?.stopProcMsg();
    MsgHandler.globalHandlers.delete(owner);
  }

  private static dropSomeDead(): void {
    for (let i = 0; i < SWEPT; i++) {
      const { done, value: owner } = MsgHandler.sweep.next();
      if (done) {
        MsgHandler.sweep = MsgHandler.globalHandlers.keys();
        return;
      }
      if (isDead(owner)) MsgHandler.removeListeners(owner);
    }
  }

  registerListeners(map: Listeners): void {
    for (const [name, listener] of Object.entries(map) as [string, Listener][]) {
      if (this.registeredListeners.has(name)) console.warn(`[警告] MsgHandler.registerListeners msg重复注册！ msgName=${name}`);
      this.registeredListeners.set(name, listener);
    }
    if (this.bStarted) this.startProcMsg();
  }

  /** A name that is attached already keeps its first listener. */
  startProcMsg(): void {
    this.bStarted = true;
    for (const [name, listener] of this.registeredListeners)
      if (!this.startedListeners.has(name)) this.startedListeners.set(name, this.eventTarget.on(name, listener));
  }

  stopProcMsg(): void {
    for (const end of this.startedListeners.values()) end();
    this.startedListeners.clear();
    this.bStarted = false;
  }

  sendMsg<Name extends Message>(name: Name, ...[payload]: Brought<Name>): void {
    this.eventTarget.emit(name, payload);
  }
}

// For the console, as the managers are.
Reflect.set(globalThis, 'MsgHandler', MsgHandler);
