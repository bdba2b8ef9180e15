/*
 * Provides the testers' tools: timing the steps of saving and other slow work, listing the sizes
 * of the record's parts, and giving items or setting stages and scores. Tools that need a choice
 * open a picker and act in its callback, so nothing changes until an option is chosen. The saving
 * tools all come from one factory, `measure`, which runs a step from the `steps` table.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { Base64 } from '@/zvframework/record/Base64';
import { compress } from '@/zvframework/record/compress';
import { RecordKeyDictConst } from '@/zvframework/record/RecordKeyDictConst';
import { randomFloat } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';

type Picks = { text: string; value: number }[];
const pick = (options: Picks, chosen: (value: number) => void): void => game.mgrTip.showPicker('', options, chosen);
const picks = (values: readonly number[], textOf: (value: number) => string): Picks => values.map((value) => ({ text: textOf(value), value }));

// ——— saving

const steps = {
  testWriteStringify: (text: string, key: string) => platform.storage.set(key, JSON.stringify(text)),
  // The steps build on each other, so their differences tell what a part costs: `testBase64` minus
  // `testCompress` is the encoding, and `testWriteCompressBase64` minus `testBase64` is the
  // writing.
  testCompress: (text: string) => void compress(text),
  testBase64: (text: string) => void Base64.encode(compress(text)),
  testWriteCompressBase64: (text: string, key: string) => platform.storage.set(key, Base64.encode(compress(text))),
};

/** Returns a tool that measures one step of saving a part of the record, `count` times. */
const measure = (step: keyof typeof steps) => (key: string, count: number) => {
  const start = time();
  const part = game.mgrGameTimer.getData(key);
  // The part is turned into JSON anew in each round, so the measured time of every step includes
  // that too.
  for (let i = 0; i < count; i++) steps[step](JSON.stringify(part), key);
  const line = `${step}  key:${key} count:${count}  time: ${time() - start} `;
  game.mgrTip.showMsgTip(line);
  console.log(line);
  // Text that was written only for the test would take room from the save.
  platform.storage.remove(key);
};
export const testWriteStringify = measure('testWriteStringify');
export const testCompress = measure('testCompress');
export const testBase64 = measure('testBase64');
export const testWriteCompressBase64 = measure('testWriteCompressBase64');

/** Lets the tester choose a part of the record. */
export const pickPart = (chosen: (key: string) => void): void =>
  game.mgrTip.showPicker(
    '',
    sizes().map(({ key }) => ({ text: key, value: key })),
    chosen,
  );

/** Parts of the record with their compressed sizes in KB, largest first. */
const sizes = (): { key: string; size: number }[] =>
  Object.keys(RecordKeyDictConst.role)
    .map((key) => ({ key, size: compress(JSON.stringify(game.mgrGameTimer.getData(key)) ?? '').length / 1024 }))
    .sort((a, b) => b.size - a.size);
export function checkRecord(): void {
  // The whole record is compressed as one text, so this total need not equal the sum of the sizes
  // in the table.
  console.log('总大小:', compress(JSON.stringify(game.mgrRecord.getAllRecord())).length / 1024);
  console.table(sizes());
}

// ——— time measurements

const LOOKS = 1_000_000;
export function testFindPolygonEfficiency(): void {
  const { mapId, rootWidth, rootHeight } = game.mgrGame;
  // A map without a known size counts as 0 by 0, and then all the points searched are the origin.
  const [width, height] = [rootWidth[mapId] ?? 0, rootHeight[mapId] ?? 0];
  const start = platform.ticks();
  // The points lie within the map, whose origin is its middle. Making them is part of the measured
  // time, and the game stands still until the loop ends.
  for (let i = 0; i < LOOKS; i++) game.mgrGame.findPolygon({ x: randomFloat(-width / 2, width / 2), y: randomFloat(-height / 2, height / 2) });
  const took = platform.ticks() - start;
  console.error(`${LOOKS}次查询多边形测试的耗时为: ${took}毫秒\n频率(count / ms)为: ${LOOKS / took}`);
}
/** Measures how long the computer opponent that sees both hands takes for each endgame. */
export const doudizhuAllUseTime = (): void => void game.mgrDouDiZhu._debugMeasure();

// ——— things and stages for testers

const HEROINES: Picks = [
  { text: '顾雨烟', value: 18 },
  { text: '七月', value: 4 },
  { text: '婷儿', value: 11 },
];
export const setLoveStage = (): void =>
  pick(HEROINES, (heroine) =>
    pick(
      picks([1, 2, 3, 4, 5, 6], (stage) => `设为阶段${stage}`),
      (stage) => game.mgrLove._debugSetLoveStage(heroine, stage),
    ),
  );

/**
 * Marks the choice that stands for many items. It must differ from the item ids offered in
 * `MATERIALS`.
 */
const ALL_MATERIALS = 1;
/**
 * The last six options get the ids 10002525 to 10002530, as 10002524 is added to 1 to 6.
 */
const MATERIALS: Picks = [
  { text: '所有提交材料', value: ALL_MATERIALS },
  { text: '+1000鱼钩', value: 10002519 },
  { text: '+1000声波器', value: 10002518 },
  { text: '+1000冰冻弹', value: 10002517 },
  ...picks([1, 2, 3, 4, 5, 6], (piece) => `+40碎片${piece}`).map(({ text, value }) => ({ text, value: 10002524 + value })),
];
export const func717Add = (): void =>
  pick(MATERIALS, (value) => {
    // The amount follows from the id and has to match the texts above: 10002519 is below 10002520
    // and gives 1000, while 10002525 gives 40.
    if (value !== ALL_MATERIALS) game.mgrItems.addItemAmount(value, value < 10002520 ? 1000 : 40, '');
    else for (const { submitItem } of Object.values(cfg.get_submit_materials_db_map())) game.mgrItems.addItemAmount(...submitItem, '');
  });

export const setRankScore = (): void =>
  pick(
    picks([1, 10, 90, 91, 92, 93, 95, 97, 99], (count) => `${count}次`),
    (score) => game.mgrPostbox._debugSetRankScore(score),
  );

const TIMES = 10;
export function addMapEventNeedItems(): void {
  const events = Object.values(cfg.get_build_map_environ_db_map());
  const options = [{ text: '关闭', value: 0 }, ...events.map(({ id, name }) => ({ text: `id-${id}  ${name}`, value: id }))];
  pick(options, (chosen) => {
    const event = events.find(({ id }) => id === chosen);
    // The closing option carries 0. With no event of that id the search finds nothing, and the
    // tool ends here.
    if (!event) return;
    for (const [itemId, amount] of event.itemNeed) game.mgrBag.addItemAmount(itemId, TIMES * amount, '');
    game.mgrTip.showMsgTip(`已添加事件${event.id} 所需材料 ${TIMES}倍`);
  });
}

/**
 * The first of four ids in a row for each vehicle. The third fragment of 滑板 is 117 + 3 - 1 = 119.
 */
const FRAGMENTS = { 平衡车: 111, 滑板: 117, 电瓶车: 122 };
export const getTurntableFragment = (): void =>
  pick(
    Object.entries(FRAGMENTS).flatMap(([name, first]) =>
      picks([1, 2, 3, 4], (piece) => `获得${name}碎片${piece}`).map(({ text, value }) => ({ text, value: first + value - 1 })),
    ),
    (itemId) => game.mgrBag.addItemAmount(itemId, 1, ''),
  );
