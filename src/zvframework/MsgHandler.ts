import { Component } from '@/engine/component';
import { Emitter } from '@/engine/emitter';
import { Node } from '@/engine/node';

/** The payload of each message, `undefined` for none. Its sender declares it in the `messages.ts` of its folder. */
export interface Messages {}
export type Message = keyof Messages;
/** The listeners of an owner: a function for each message that it wants, which gets the payload. */
export type Listeners = { readonly [Name in Message]?: (payload: Messages[Name]) => void };
/** The messages with this payload, for code that is told by its caller which message to send. */
export type MessageWith<Payload> = { [Name in Message]: Payload extends Messages[Name] ? Name : never }[Message];
/** The arguments of `sendMsg` after the name: the payload, which can be left out if the message may have none. */
export type Brought<Name extends Message> = undefined extends Messages[Name] ? [payload?: Messages[Name]] : [payload: Messages[Name]];
type Listener = (payload: unknown) => void;

/** One target for all owners, so that listeners are called in the order of registration. */
const globalTarget = new Emitter();

/** Whether an owner gets no more messages: a destroyed node or component, or any object whose `destroyed` is true. */
const isDead = (owner: object): boolean =>
  ((owner instanceof Node || owner instanceof Component) && !owner.isValid) || (owner as { destroyed?: unknown }).destroyed === true;

/** Number of owners that each message checks for being dead. Thousands of people on the map listen, so checking all would take too long. */
const CHECKED_PER_MESSAGE = 4;

/** The messages of the whole game. `registerListeners(owner, map)` listens for as long as the owner lives, `sendMsg` calls all listeners at once. */
export class MsgHandler {
  /** Handlers by owner, in the order of registration. */
  static readonly globalHandlers = new Map<object, MsgHandler>();
  private static sweep = MsgHandler.globalHandlers.keys();

  readonly registeredListeners = new Map<string, (payload: unknown) => void>();
  /** Functions that detach the active listeners, by message. */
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

  /** Removes the listeners of an owner that lives on, such as a manager when the player leaves its save slot. */
  static removeListeners(owner: object): void {
    MsgHandler.globalHandlers.get(owner)?.stopProcMsg();
    MsgHandler.globalHandlers.delete(owner);
  }

  private static dropSomeDead(): void {
    for (let i = 0; i < CHECKED_PER_MESSAGE; i++) {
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

  /** Activates all registered listeners. A message that already has an active listener keeps that one. */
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

// Makes `MsgHandler` available in the browser console, like the managers.
Reflect.set(globalThis, 'MsgHandler', MsgHandler);
