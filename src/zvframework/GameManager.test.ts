import { expect, it, vi } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { GameManager } from './GameManager';
import { game } from './game';
import { MsgHandler } from './MsgHandler';
import { slot } from './slot';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
const record: Record<string, unknown> = {};
const flushed: string[] = [];
Object.assign(game, {
  mgrGameTimer: {
    registerKey: () => {},
    getData: (key: string) => record[key],
    setData: (key: string, value: unknown) => Object.assign(record, { [key]: value }),
  },
  mgrRecord: { _requestFlush: (key: string) => flushed.push(key) },
});

class mgrStall extends GameManager {
  static override readonly RECORD_KEY = 'mgrStall';
  static readonly fresh = { goods: 3, name: '小摊', sold: [] as number[] };
  static data = mgrStall.fresh;
  static override onLoad(): void {
    mgrStall.data = mgrStall.read(mgrStall.fresh);
  }
  static sell(): void {
    mgrStall.data.goods--;
    mgrStall.save(mgrStall.data);
  }
}

it('gives missing fields of an old save their defaults, and saves every change', () => {
  record.mgrStall = { goods: 8 };
  mgrStall.onLoad();
  expect(mgrStall.data).toEqual({ goods: 8, name: '小摊', sold: [] });
  mgrStall.data.sold.push(1);
  mgrStall.sell();
  expect([record.mgrStall, flushed]).toEqual([{ goods: 7, name: '小摊', sold: [1] }, ['mgrStall']]);
  // The other life begins without this record.
  delete record.mgrStall;
  mgrStall.onLoad();
  expect(mgrStall.data).toEqual({ goods: 3, name: '小摊', sold: [] });
});

it('saves the latest list, also if the manager has replaced the one that it read', () => {
  class mgrAwards extends GameManager {
    static override readonly RECORD_KEY = 'mgrAwards';
    static ids: number[] = [];
    declare static saveRecord: () => void;
    static override onLoad(): void {
      mgrAwards.ids = mgrAwards.read({ ids: [1] }).ids;
    }
    static win(id: number): void {
      mgrAwards.ids = [id, ...mgrAwards.ids];
      mgrAwards.save({ ids: mgrAwards.ids });
    }
  }
  mgrAwards.onLoad();
  mgrAwards.win(2);
  mgrAwards.saveRecord();
  expect(record.mgrAwards).toEqual({ ids: [2, 1] });
});

it("a record that can't be read isn't overwritten", () => {
  record.mgrStall = 'spoilt';
  mgrStall.bLoadFailed = true;
  mgrStall.sell();
  mgrStall.bLoadFailed = false;
  expect(record.mgrStall).toBe('spoilt');
});

it('leaving a slot ends its timers and listeners', () => {
  const heard = vi.fn();
  slot.every(1, heard);
  slot.after(3, heard);
  slot.on(mgrStall, { MSG_TIME_HEARTBEAT: heard });
  machine.pass(1_000);
  MsgHandler.sendMsg('MSG_TIME_HEARTBEAT', 8);
  expect(heard).toHaveBeenCalledTimes(2);
  slot.leave();
  machine.pass(5_000);
  MsgHandler.sendMsg('MSG_TIME_HEARTBEAT', 8);
  expect(heard).toHaveBeenCalledTimes(2);
});

it('`slot.memory` carries nothing over into the next life', () => {
  const friends = slot.memory(() => ({ last: '', all: [] as string[] }));
  friends.last = '老王';
  friends.all.push('老王');
  slot.leave();
  expect(friends).toEqual({ last: '', all: [] });
});
