/*
 * Checks the delivery of messages: order, `this`, nested sending, dead owners and double
 * registration. The listeners write into the shared list `said`, which is emptied before each
 * test. Handlers stay registered between tests, so each test uses message names of its own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Node } from '@/engine/node';
import { MsgHandler } from './MsgHandler';

/**
 * `Messages` is empty in its module, so these names must be merged in before `sendMsg` and
 * `registerListeners` accept them.
 */
declare module './MsgHandler' {
  interface Messages {
    MSG_A: string;
    MSG_B: undefined;
    MSG_C: undefined;
    MSG_D: undefined;
  }
}

const said: string[] = [];
const says = (name: string) => (payload?: unknown) => said.push(payload === undefined ? name : `${name} ${payload}`);
beforeEach(() => {
  said.length = 0;
});

it('calls all listeners at once, in the order of registration, with their owners as `this`', () => {
  const first = { name: 'first', hear: says('first') };
  MsgHandler.registerListeners(first, { MSG_A: first.hear });
  class Second {
    name = 'second';
    constructor() {
      MsgHandler.registerListeners(this, { MSG_A: this.hear });
    }
    hear(payload: string) {
      MsgHandler.sendMsg('MSG_B');
      said.push(`${this.name} ${payload}`);
    }
  }
  new Second();
  // `first` already has a started handler, so this listener is added to it and is active at once.
  MsgHandler.registerListeners(first, { MSG_B: says('inner') });
  MsgHandler.sendMsg('MSG_A', 'x');
  expect(said).toEqual(['first x', 'inner', 'second x']);
});

it.each([
  { who: 'a destroyed node', owner: new Node(), die: (owner: object) => (owner as Node).destroy() },
  { who: 'an object that says so', owner: {}, die: (owner: object) => Object.assign(owner, { destroyed: true }) },
])('$who gets no more messages and is forgotten', ({ owner, die }) => {
  MsgHandler.registerListeners(owner, { MSG_C: says('ghost') });
  MsgHandler.sendMsg('MSG_C');
  die(owner);
  // The first of these messages already removes the owner, either in the sweep or in its wrapped
  // listener; the others show that it stays away.
  for (let i = 0; i < 20; i++) MsgHandler.sendMsg('MSG_C');
  expect(said).toEqual(['ghost']);
  expect(MsgHandler.globalHandlers.has(owner)).toBe(false);
});

it('if an owner registers two functions for one message, the first stays, with a warning', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const owner = {};
  MsgHandler.registerListeners(owner, { MSG_D: says('old') });
  // The new function replaces the old one in `registeredListeners`, but `startProcMsg` skips it
  // because the message already has an active listener.
  MsgHandler.registerListeners(owner, { MSG_D: says('new') });
  MsgHandler.sendMsg('MSG_D');
  expect(said).toEqual(['old']);
  expect(warn).toHaveBeenCalledWith('[警告] MsgHandler.registerListeners msg重复注册！ msgName=MSG_D');
  warn.mockRestore();
});
