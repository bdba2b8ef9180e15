import { expect, it } from 'vitest';
import { gameInPieces } from '@/headless';
import { readTables } from '../tools/tables/readTables';

const { EXPRESSION } = gameInPieces();

/** Tables whose conditions have terms of their own. */
const own = ['massage_event_db', 'massage_end_event_db'];

it('conditions use only terms that the game knows', async () => {
  const wrong: string[] = [];
  for (const { name, rows } of (await readTables()).filter((table) => !own.includes(table.name)))
    for (const row of rows)
      for (const [column, text] of Object.entries(row)) {
        if (!/^condition$/i.test(column) || typeof text !== 'string') continue;
        if (/(^|\W)\(/.test(text)) wrong.push(`${name}: only square brackets group, in "${text}"`);
        for (const word of text.match(/[A-Za-z]\w*(\([\w,]*\))?/g) ?? [])
          if (!/^RANDOM\(\d+,\d+\)$/.test(word) && !EXPRESSION.isKnown(word)) wrong.push(`${name}: ${word} in "${text}"`);
      }
  expect(wrong).toEqual([]);
});
