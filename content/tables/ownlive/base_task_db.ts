/*
 * Turns each channel task into a base task that accumulates its message, numbered by its place in
 * the list.
 */
import { tasks } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

/**
 * Index 0 gives 628011001 and index 2 gives 628011003. outdoor_live_task_db calls this too, so
 * both tables depend on the order of `tasks`.
 */
export const taskBase = (i: number): number => 628_011_001 + i;

export default rows(
  'base_task_db',
  'common',
  tasks.map(([, exeMsg, exeValue], i) => ({
    id: taskBase(i),
    exeMsg,
    param: '*',
    symbol: 'ACCUMULATE',
    exeValue,
    // Only different neighbours count.
    ...(exeMsg === 'MSG_TALK_WITH_NEIGHBOUR' && { each: 'any' }),
  })),
);
