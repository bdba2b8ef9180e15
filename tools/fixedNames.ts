// Names that something outside the code knows: saves, tables, hosts and the testers' tools find views, managers, messages, fields of records and many
// methods by them, odd spellings included. `docs/fixed-names.txt` lists them. `npm run fix` adds new ones, `npm run check` reports lost ones.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { unpackText } from '@/zvframework/record/compress';
import { keptSaves, openKept } from '../test/keptSave';
import { root } from './prepare.mjs';

const LIST = join(root, 'docs/fixed-names.txt');

const files = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' }).filter(
  (file) => file.endsWith('.ts') && !file.endsWith('.test.ts'),
);
const words = new Set(files.flatMap((file) => readFileSync(join(root, 'src', file), 'utf8').match(/\w+/g) ?? []));

/** Returns the fields of the records in saves of earlier versions. */
const savedFields = (): string[] =>
  keptSaves().flatMap((name) => {
    const texts = new Map(openKept(name).texts);
    const records = ['COMMON', 'ROLE1', 'ROLE2'].flatMap((part) =>
      Object.entries(JSON.parse(unpackText(texts.get(part)!)) as Record<string, unknown>),
    );
    return records.flatMap(([key, record]) => [key.replace(/^GT_CR_|_(ROLE\d|COMMON)$/g, ''), ...Object.keys(Object(record))]);
  });
/** Returns all names that are fixed because of their kind. */
const fixedByKind = (): string[] => [
  ...savedFields().filter((name) => /^[a-z]\w*$/i.test(name) && words.has(name)),
  ...files.flatMap((file) => /(?:^|[\\/])(mgr\w+|(?:v|Test)\w+(?<=[\\/]views[\\/]\w+))\.ts$/.exec(file)?.[1] ?? []),
  ...[...words].filter((word) => /^MSG_\w/.test(word)),
];
const listed = (): string[] => readFileSync(LIST, 'utf8').split(/\s+/).filter(Boolean);

/** Adds new names. A name is taken off the list only by hand, when nothing outside the code can know it any more. */
const writeFixedNames = (): void => writeFileSync(LIST, `${[...new Set([...listed(), ...fixedByKind()])].sort().join('\n')}\n`);

/** Returns names of the list that the code doesn't have any more. */
const lostNames = (): string[] => listed().filter((name) => !words.has(name));

if (process.argv[2] === 'write') writeFixedNames();
for (const name of lostNames()) {
  console.error(
    `${name} is gone from src, and saves, tables or hosts may know it. Give it back its name, or take it off docs/fixed-names.txt if none does.`,
  );
  process.exitCode = 1;
}
