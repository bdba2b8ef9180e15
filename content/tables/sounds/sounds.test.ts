import { expect, it } from 'vitest';
import { effects } from '#content/sounds/effects';
import { music } from '#content/sounds/music';
import sounds from './sound_db';

it('has a recipe for every sound, and each id once', () => {
  const rows = sounds.rows as { id: number; type: number; fileName: string }[];
  for (const { id, type, fileName } of rows) expect(type === 1 ? music : effects, `sound_db ${id}`).toHaveProperty(fileName.replace('sound/', ''));
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
});
