import { beforeEach, expect, it, vi } from 'vitest';
import { MemoryStorage, NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '../game';
import { packText } from './compress';
import { mgrRecord } from './mgrRecord';
import { HEAD, roleKey } from './recordKeys';
import { freshRecord, type GameRecord, writePart } from './recordLayouts';

/** A device on which one item finds no room, or whose page is killed after some writes. */
class WeakStorage extends MemoryStorage {
  tooLarge = '';
  writesLeft = Number.POSITIVE_INFINITY;
  /** In characters. */
  room = Number.POSITIVE_INFINITY;
  get taken(): number {
    return [...this.texts].reduce((sum, [key, text]) => sum + key.length + text.length, 0);
  }
  override set(key: string, value: string): void {
    const old = this.texts.get(key);
    const full = this.taken + key.length + value.length - (old === undefined ? 0 : key.length + old.length) > this.room;
    if (full || key === this.tooLarge || this.writesLeft-- <= 0) throw new Error('the storage is full');
    super.set(key, value);
  }
  override remove(key: string): void {
    if (this.writesLeft > 0) super.remove(key);
  }
}
let storage: WeakStorage;

/** The next start of the page: the days of both lives, and a setting that they share. */
function restart(): unknown[] {
  Object.assign(storage, { tooLarge: '', writesLeft: Number.POSITIVE_INFINITY });
  mgrRecord.init();
  return [...mgrRecord.getRecordDays(mgrRecord.getAllRecord()), mgrRecord.getData('mgrGameRole')];
}
const save = (day1: number, day2: number): GameRecord => ({
  ...freshRecord(),
  COMMON: { mgrGameRole_COMMON: day1 },
  ROLE1: { [roleKey('day', 1)]: day1 },
  ROLE2: { [roleKey('day', 2)]: day2 },
});

beforeEach(() => {
  storage = new WeakStorage();
  usePlatform(new NodePlatform({ storage }));
  Object.assign(game, { mgrRecord, mgrTip: { showMsgTip: () => {} }, mgrGameTimer: { loadedRoleId: 0, leaveRole: () => {} } });
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  mgrRecord.init();
});

it.each(['COMMON', 'ROLE1', 'ROLE2', HEAD])('never mixes two games when %s of the new one finds no room', (part) => {
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  storage.tooLarge = part;
  mgrRecord.setWholeSingleRecordDivideKey(save(50, 60), () => {});
  expect(restart()).toEqual([5, 6, 5]);
});

const packed = packText(JSON.stringify({ mgrGameTimer: { curRecord: { day: 12 } }, mgrGameRole: 7 })).replaceAll('_', '=');
const keys = { [roleKey('day', 1)]: 2, [roleKey('day', 2)]: 1, mgrGameRole_COMMON: 1 };
it.each([
  ['one item', { ZERUZUDE_RECORD: `base64_${packed}` }, [12, 0, 7]],
  ['an item a key', { [HEAD]: JSON.stringify({ keys }), [roleKey('day', 1)]: '12', [roleKey('day', 2)]: '8', mgrGameRole_COMMON: '7' }, [12, 8, 7]],
])('carries an old save of %s over, also when the page is killed on the way', (_, items, lives) => {
  for (let writes = 0; writes <= 4; writes++) {
    storage.texts.clear();
    for (const [name, text] of Object.entries(items)) storage.texts.set(name, text);
    expect(restart()).toEqual(lives);
    storage.writesLeft = writes;
    mgrRecord.onTimerSpan(3);
    expect(restart()).toEqual(lives);
  }
});

it.each([
  ['plenty of room', 1e6],
  ['hardly any room', 30],
])('goes on with a new life after a part could not be read, and keeps the old one aside with %s', (_, left) => {
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  const old = storage.get('ROLE1');
  storage.texts.set('ROLE2', storage.get('ROLE2')!.slice(0, 20));
  storage.room = storage.taken + left;
  expect(restart()).toEqual([0, 0, undefined]);
  storage.room = 1e6;
  game.mgrGameTimer.loadedRoleId = 1;
  mgrRecord.setRoleData(1, 'day', 1);
  mgrRecord._requestFlush('day');
  mgrRecord.onTimerSpan(3);
  expect(restart()).toEqual([1, 0, undefined]);
  expect(storage.get('ASIDE_ROLE1')).toBe(old);
});

it.each(['{"a":1}', '5', '[1]', '{"ZERUZUDE_STORAGE_VERSION":2}', '{"GT_CR_day_ROLE1":12}'])('lets %s take no game’s place', (text) => {
  expect(() => mgrRecord.transferRecord2CurrentVersion(JSON.parse(text))).toThrow('no save');
});

it('notes how long each value is', () => {
  const values = { day: 1, mgrBag: { list: ['"day":', '馒头'] }, gone: undefined, mgrTask: [] };
  const sizes = {};
  expect(JSON.parse(writePart(values, sizes))).toEqual(values);
  expect(sizes).toEqual({ day: 1, mgrBag: JSON.stringify(values.mgrBag).length, mgrTask: 2 });
});
