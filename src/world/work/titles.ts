import { game } from '@/zvframework/game';

/** Where all that was ever learned leads, along titles that count from 1. The last one takes what is left over. */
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
