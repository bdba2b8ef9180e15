import { cfg } from '@/cfg';

/** Whether one of them says something in a story, by the beginning of a portrait's path. */
export function speaksIn(storyId: number, portraits: readonly string[]): boolean {
  for (let row = cfg.get_story_db(storyId); row; row = row.continueJumpId ? cfg.get_story_db(row.continueJumpId) : undefined)
    if (portraits.some((portrait) => row?.iconHead?.startsWith(portrait))) return true;
  return false;
}
