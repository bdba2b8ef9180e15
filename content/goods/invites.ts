/*
 * One table of steps becomes two lists, rewards and the base tasks that measure them. Both take
 * their ids from the row's position, which is what ties a reward to its task.
 */
import type { InviteRewardRow } from '@/game/host/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * The step for 5 friends has index 2, hence reward 3, base task 609001003 and event 62003. A step
 * inserted earlier would shift all three.
 */
const FIRST_BASE = 609_001_001;
const FIRST_EVENT = 62_001;

/** Rewards by the number of invited friends who have begun to play. */
const steps: readonly [friends: number, rewards: InviteRewardRow['rewards']][] = [
  [1, [[Item.ITEM_ID_GOLD, 30]]],
  [
    3,
    [
      [Item.ITEM_ID_GOLD, 60],
      [Item.ITEM_ID_FREE_AD_TICKET, 1],
    ],
  ],
  [
    5,
    [
      [Item.ITEM_ID_GOLD, 100],
      [Item.ITEM_ID_FREE_AD_TICKET, 2],
    ],
  ],
  [
    10,
    [
      [Item.ITEM_ID_GOLD, 200],
      [Item.ITEM_ID_FREE_AD_TICKET, 3],
    ],
  ],
];

export const inviteRewards = steps.map(
  ([friends, rewards], i): InviteRewardRow => ({
    id: i + 1,
    baseTaskId: FIRST_BASE + i,
    rewards,
    desc: `邀请${friends}人奖励`,
    statisId: FIRST_EVENT + i,
  }),
);
export const inviteBases = steps.map(
  ([exeValue], i): BaseTaskRow => ({
    id: FIRST_BASE + i,
    exeMsg: 'MSG_INVITE_PLAYER',
    param: '',
    symbol: 'GREATOREQUAL',
    exeValue,
    bDefaultUnlcok: 1,
  }),
);
