import { cfg } from '@/cfg';

/** Whether one of these people speaks in a story. `portraits`: how the paths of their portraits begin. */
export function speaksIn(storyId: number, portraits: readonly string[]): boolean {
  for (let row = cfg.get_story_db(storyId); row; row = row.continueJumpId ? cfg.get_story_db(row.continueJumpId) : undefined)
    if (portraits.some((portrait) => row?.iconHead?.startsWith(portrait))) return true;
  return false;
}
