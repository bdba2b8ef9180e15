import type { ContributionStageRow } from '@/game/cataclysm/rows';

type Step = readonly [points: number, icon: string, says: string, thanks: string, rewards: ContributionStageRow['rewards']];

/** Returns the stages of a collection, with their rewards. `term`: variable with the player's points, for conditions. */
export const collected = (term: string, steps: readonly Step[]): ContributionStageRow[] =>
  steps.map(([points, icon, says, thanks, rewards], i) => ({
    id: i + 1,
    stageId: i + 1,
    icon: `icon/${icon}`,
    desc: `${says}（贡献${points}）`,
    rewards,
    condition: `${term}>=${points}`,
    points,
    thanks,
    bLast: i === steps.length - 1,
  }));
