/*
 * Runs `mgrRecord` on a storage in memory that can refuse writes, and looks at what a restart
 * still finds. The usual path is to write a save, spoil or limit the storage, restart and compare
 * three numbers: the day of each life and a common setting. `mgrRecord` is static and keeps its
 * state between tests, so each test begins with a new storage and another `init`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { MemoryStorage, NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '../game';
import { packText } from './compress';
import { mgrRecord } from './mgrRecord';
import { HEAD, roleKey } from './recordKeys';
import { freshRecord, type GameRecord, writePart } from './recordLayouts';

/** A device that has no room for one item, or whose page is killed after some writes. */
class WeakStorage extends MemoryStorage {
  tooLarge = '';
  /**
   * Counts successful writes; at 0 the page counts as killed, so `set` throws and `remove`
   * silently does nothing.
   */
  writesLeft = Number.POSITIVE_INFINITY;
  /** Room in characters. */
  room = Number.POSITIVE_INFINITY;
  get taken(): number {
    return [...this.texts].reduce((sum, [key, text]) => sum + key.length + text.length, 0);
  }
  override set(key: string, value: string): void {
    const old = this.texts.get(key);
    // An overwritten item gives its room back. With room 100 and 90 taken, replacing 20 characters
    // by 30 under a key of 5 gives 90 + 35 - 25 = 100, which still fits.
    const full = this.taken + key.length + value.length - (old === undefined ? 0 : key.length + old.length) > this.room;
    if (full || key === this.tooLarge || this.writesLeft-- <= 0) throw new Error('the storage is full');
    super.set(key, value);
  }
  override remove(key: string): void {
    if (this.writesLeft > 0) super.remove(key);
  }
}
let storage: WeakStorage;

/** Restarts the page. Returns the days of both lives, and a setting that they share. */
function restart(): unknown[] {
  // `room` is not reset, because one test needs a start with hardly any room.
  Object.assign(storage, { tooLarge: '', writesLeft: Number.POSITIVE_INFINITY });
  mgrRecord.init();
  return [...mgrRecord.getRecordDays(mgrRecord.getAllRecord()), mgrRecord.getData('mgrGameRole')];
}
/**
 * The common setting equals the first day, so a mixture shows: parts of `save(5, 6)` and `save(50,
 * 60)` together could give [50, 6, 5].
 */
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

it.each(['COMMON', 'ROLE1', 'ROLE2', HEAD])('two saves are never mixed when there is no room for %s of the new one', (part) => {
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  // For the head this is the hardest case, since `flush` hands it over last, after the three
  // parts.
  storage.tooLarge = part;
  mgrRecord.setWholeSingleRecordDivideKey(save(50, 60), () => {});
  expect(restart()).toEqual([5, 6, 5]);
});

const packed = packText(JSON.stringify({ mgrGameTimer: { curRecord: { day: 12 } }, mgrGameRole: 7 })).replaceAll('_', '=');
/**
 * The numbers are the lengths of the stored texts: "12" has 2 characters, "8" and "7" have 1.
 */
const keys = { [roleKey('day', 1)]: 2, [roleKey('day', 2)]: 1, mgrGameRole_COMMON: 1 };
it.each([
  ['one item', { ZERUZUDE_RECORD: `base64_${packed}` }, [12, 0, 7]],
  ['an item a key', { [HEAD]: JSON.stringify({ keys }), [roleKey('day', 1)]: '12', [roleKey('day', 2)]: '8', mgrGameRole_COMMON: '7' }, [12, 8, 7]],
])('converts an old save with %s, also when the page is killed meanwhile', (_, items, lives) => {
  for (let writes = 0; writes <= 4; writes++) {
    storage.texts.clear();
    for (const [name, text] of Object.entries(items)) storage.texts.set(name, text);
    expect(restart()).toEqual(lives);
    storage.writesLeft = writes;
    // Three seconds reach the write interval at once, and reading an old layout has marked all
    // parts, so this call tries to write the whole save.
    mgrRecord.onTimerSpan(3);
    expect(restart()).toEqual(lives);
  }
});

const spoil = (name: string, how: (item: string) => string = (item) => item.slice(0, 20)) => storage.texts.set(name, how(storage.get(name)!));
/**
 * Always changes the character, and keeps the length, so the damage can't be noticed by a missing
 * end.
 */
const flip = (item: string) => `${item.slice(0, 30)}${item[30] === 'A' ? 'B' : 'A'}${item.slice(31)}`;

it.each([
  ['is cut off', (item: string) => item.slice(0, 20)],
  ['has one other character', flip],
  ['begins like an old save', () => '{"GT_CR_day_ROLE2":6'],
  ['is empty', () => ''],
  ['holds a list', () => packText('[1]')],
])("one life stays when the stored text of the other %s, and the other's morning copy is offered", (_, how) => {
  // Writing the save also makes the morning copies that are offered below.
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  spoil('ROLE2', how);
  const broken = storage.get('ROLE2');
  expect(restart()).toEqual([5, 0, 5]);
  expect([mgrRecord.getLostLife(1), mgrRecord.getLostLife(2)]).toEqual([null, { day: 6, item: broken }]);
  // Without a decision, the copy is offered again at the next start.
  mgrRecord.forceRecord();
  // The empty life has been written by now, but its day is 0, so `flush` has not replaced the
  // morning copy with it.
  expect(restart()).toEqual([5, 0, 5]);
  mgrRecord.takeMorning(2);
  expect(restart()).toEqual([5, 6, 5]);
  expect(mgrRecord.getLostLife(2)).toBe(null);
});

it('keeps a copy of every damaged part, also when there is hardly any room', () => {
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  const broken: (string | null)[] = [];
  // Different lengths make three different damaged texts, so a copy that overwrites an earlier one
  // is noticed.
  for (const length of [20, 21, 22]) {
    spoil('ROLE1', (item) => item.slice(0, length));
    broken.push(storage.get('ROLE1'));
    // Too little for a second full text: the name ASIDE_ROLE1 alone takes 11 of the 12 characters.
    storage.room = storage.taken + 12;
    restart();
    storage.room = Number.POSITIVE_INFINITY;
    // Writes a whole ROLE1 again, which the next round can spoil.
    mgrRecord.takeMorning(1);
  }
  expect(['ASIDE_ROLE1', 'ASIDE_ROLE1_2', 'ASIDE_ROLE1_3'].map((name) => storage.get(name))).toEqual(broken);
});

it('loses nothing when only the head is damaged', () => {
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  spoil(HEAD, () => '{"keys":{}}');
  expect(restart()).toEqual([5, 6, 5]);
});

it.each([undefined, 0, -3, 1e300, 'x', null, []])("takes the day from the head when a life's own day is %j", (day) => {
  const record = save(5, 6);
  mgrRecord.setWholeSingleRecordDivideKey(record, () => {});
  // The part itself is readable and not empty; only its day is useless. For `undefined`,
  // `JSON.stringify` leaves the key out altogether.
  storage.texts.set('ROLE1', packText(JSON.stringify({ [roleKey('mgrItems', 1)]: {}, [roleKey('day', 1)]: day })));
  expect(restart()).toEqual([5, 6, 5]);
});

it('writes nothing while another window plays', () => {
  const machine = new NodePlatform({ storage });
  usePlatform(machine);
  mgrRecord.setWholeSingleRecordDivideKey(save(5, 6), () => {});
  machine.seat.leave();
  // Changes only the memory. `forceRecord` then finds that the seat is no longer ours and returns
  // before it stores anything, so the restart reads day 5 again.
  mgrRecord.replaceRolePart(1, { [roleKey('day', 1)]: 1 });
  mgrRecord.forceRecord();
  expect(restart()).toEqual([5, 6, 5]);
});

it.each(['{"a":1}', '5', '[1]', '{"ZERUZUDE_STORAGE_VERSION":2}', '{"GT_CR_day_ROLE1":12}'])('refuses %s as a save', (text) => {
  expect(() => mgrRecord.transferRecord2CurrentVersion(JSON.parse(text))).toThrow('no save');
});

it("`writePart` notes the length of each value's text", () => {
  // The string `"day":` inside a value must not be taken for the key, lengths count characters and
  // not bytes, and a key without a value gets no size.
  const values = { day: 1, mgrBag: { list: ['"day":', '馒头'] }, gone: undefined, mgrTask: [] };
  const sizes = {};
  expect(JSON.parse(writePart(values, sizes).join(''))).toEqual(values);
  expect(sizes).toEqual({ day: 1, mgrBag: JSON.stringify(values.mgrBag).length, mgrTask: 2 });
});
