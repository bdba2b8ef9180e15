import { game } from '@/zvframework/game';

/** A title in a job: when and how long the player can work, and what that costs the body. */
export interface TradeTitle {
  /** The level, from 1 without gaps. */
  id: number;
  name: string;
  /** Experience to reach the next title. */
  levelUpNeedExp: number;
  /** Whole hours between which a shift can begin. With `workUseTime` the last shift ends by 21:00. */
  openStartTime: number;
  openEndTime: number;
  /** Game hours of a shift. */
  workUseTime: number;
  /** What the shift does to fullness and health, beside the hours that pass. */
  full: number;
  health: number;
}

/**
 * Returns the title that belongs to this experience, and the experience beyond it. `stageAt` returns the stage.
 * @piece work
 */
export function titleAt(exp: number, title: (level: number) => { levelUpNeedExp: number } | undefined): [level: number, rest: number] {
  let level = 1;
  let rest = exp;
  for (;;) {
    const need = title(level)?.levelUpNeedExp ?? 0;
    if (!title(level + 1) || rest < need) return [level, rest];
    rest -= need;
    level++;
  }
}

/** Returns the stage whose range holds the experience, or the last one. */
export function stageAt(exp: number, stage: (id: number) => { minExp: number; maxExp: number } | undefined): number {
  for (let id = 1; ; id++) {
    const row = stage(id);
    if (!row) return id - 1;
    if (row.minExp <= exp && exp <= row.maxExp) return id;
  }
}

/** Tells the story that explains a stage, once, before the stage is played for the first time. */
export function explainOnce(storyId: number | undefined, told: Record<number, true>, save: () => void, callback: () => void): void {
  if (!storyId || told[storyId]) {
    callback();
    return;
  }
  game.mgrStory.playStory(storyId, null, null, () => {
    told[storyId] = true;
    save();
    callback();
  });
}
