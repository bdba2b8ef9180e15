import { readTables, type Source } from './tables/readTables';

// Prints ids that nothing uses yet: npx tsx tools/freeIds.ts 23, with the subsystem as in docs/economy.md, section 9.
const subsystem = Number(process.argv[2]);
if (!(subsystem >= 1 && subsystem <= 37)) throw new Error('for which subsystem? docs/economy.md, section 9, lists them: npx tsx tools/freeIds.ts 23');

const sources = await readTables();
const firstFree = (taken: ReadonlySet<number>, from: number): number => {
  let free = from;
  while (taken.has(free)) free++;
  return free;
};
const column = (table: Source['name'], of: (row: { id: number; type: number }) => number) =>
  new Set(sources.flatMap(({ name, rows }) => (name === table ? (rows as { id: number; type: number }[]).map(of) : [])));

/** The blocks of this subsystem in which there is any row, of either life: `bb` in an id K SS r bb nnn. */
const blocks = new Set(
  sources
    .flatMap(({ rows }) => (rows as { id: number | string }[]).map(({ id }) => Number(id)))
    .filter((id) => id >= 100_000_000 && id < 800_000_000 && Math.floor(id / 1_000_000) % 100 === subsystem)
    .map((id) => Math.floor(id / 1000) % 100),
);
const block = firstFree(blocks, 1);
const answering = column('fix_NPC_feedback_db', ({ id }) => id);
const counters = column('npc_shop_db', ({ type }) => type);
const first = (kind: number, number: number): string =>
  (((kind * 100 + subsystem) * 1000 + block) * 1000 + number).toLocaleString('en').replaceAll(',', '_');

console.log(`block ${String(block).padStart(2, '0')} of subsystem ${subsystem}, for both lives:
  things ${first(1, 1)}   steps ${first(2, 10)}   stories ${first(3, 10)}   chats ${first(4, 10)}
  offers ${first(5, 10)}   base tasks ${first(6, 10)}   all others ${first(7, 1)}
people ${firstFree(answering, 84)}   houses and things ${firstFree(answering, 101)}   counters ${firstFree(counters, 1)}`);
