/*
 * Compares the sound table with the synthesized sounds on one side and with the ids named in code
 * on the other.
 */
import { expect, it } from 'vitest';
import { effects } from '#content/sounds/effects';
import { music } from '#content/sounds/music';
import { SOUND } from '@/zvframework/sounds';
import sounds from './sound_db';

const rows = sounds.rows as { id: number; type: number; fileName: string }[];

it('every sound in the table can be synthesized, and has an id of its own', () => {
  // Files are looked up without their folder: 'sound/coins' becomes coins among the effects. Rows
  // may share a file.
  for (const { id, type, fileName } of rows) expect(type === 1 ? music : effects, `sound_db ${id}`).toHaveProperty(fileName.replace('sound/', ''));
  // A repeated id would make the set smaller than the list.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
});

it('every sound that code names has a row', () => {
  const heard = new Set(rows.map(({ id }) => id));
  // An entry is one id or a list of them, and flat() makes both a list. One id without a row is
  // enough to report its word.
  const silent = Object.entries(SOUND).filter(([, ids]) => [ids].flat().some((id) => !heard.has(id)));
  expect(silent.map(([word]) => word)).toEqual([]);
});
