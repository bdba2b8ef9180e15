import { game } from '@/zvframework/game';

/** A title of a trade: when and how long one works, and what it costs the body. */
export interface TradeTitle {
  /** The level, from 1 without gaps. */
  id: number;
  name: string;
  /** Experience to reach the next title. */
  levelUpNeedExp: number;
  /** Whole hours between which a shift can begin. With `workUseTime` the last one ends by 21:00. */
  openStartTime: number;
  openEndTime: number;
  /** Game hours of a shift. */
  workUseTime: number;
  /** What the shift does to fullness and health, beside the hours that pass. */
  full: number;
  health: number;
}

/**
 * The title of a trade that belongs to what was learned; `stageAt` is its stage.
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

/** The stage whose window holds the experience, or the last one. */
export function stageAt(exp: number, stage: (id: number) => { minExp: number; maxExp: number } | undefined): number {
  for (let id = 1; ; id++) {
    const row = stage(id);
    if (!row) return id - 1;
    if (row.minExp <= exp && exp <= row.maxExp) return id;
  }
}

/** The story that explains a stage is told once, before the stage is played for the first time. */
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
