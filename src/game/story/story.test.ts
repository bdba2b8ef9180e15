/*
 * Walks the tables of stories and chats from a few starts and expects no complaints: a jump must
 * lead to a row that exists, and no way may come back to a row it has already passed. Both tables
 * share one walk, which only needs a function that gives the ids after a row.
 */
import { expect, it, vi } from 'vitest';
import chats from '#content/tables/story/chat_db';
import stories from '#content/tables/story/openings';
import type { ChatRow, StoryRow } from './rows';

vi.spyOn(console, 'warn').mockImplementation(() => {});

/** All turns that can follow one another from a start; a loop shows as a turn that comes again on its own way. */
function ends(start: number, next: (id: number) => number[] | undefined): string[] {
  const complaints: string[] = [];
  const walk = (id: number, way: number[]): void => {
    const ways = next(id);
    // For a start that is missing itself, `way` is still empty, and the complaint names undefined
    // as its source.
    if (!ways) complaints.push(`${way.at(-1)} leads to ${id}, which is not there`);
    else if (way.includes(id)) complaints.push(`${id} comes again`);
    else for (const to of new Set(ways)) walk(to, [...way, id]);
  };
  walk(start, []);
  return complaints;
}

it('no story or chat leads into nothing, or round in a circle', () => {
  const story = new Map((stories.rows as StoryRow[]).map((row) => [row.id, row]));
  const chat = new Map((chats.rows as ChatRow[]).map((row) => [row.id, row]));
  const afterStory = (id: number) => {
    const row = story.get(id);
    // A 0 stands for no jump and is dropped, so such a row ends the way.
    return row && [...(row.optionJumpId ?? []), row.continueJumpId ?? 0].filter(Boolean);
  };
  const afterChat = (id: number) => {
    const row = chat.get(id);
    return row && (row.bOver ? [] : (row.optionJumpIds ?? []));
  };
  for (const start of [37_001, 30_000_200, 30_000_220, 30_000_400, 30_000_410]) expect(ends(start, afterStory)).toEqual([]);
  for (const start of [120_001, 100]) expect(ends(start, afterChat)).toEqual([]);
});
