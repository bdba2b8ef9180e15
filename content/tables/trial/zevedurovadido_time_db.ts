/*
 * Lays out a calendar of trials, one for each month over eleven years, by repeating three kinds in
 * turn.
 */
import { rawStones } from '#content/goods/stones';
import { firstYear } from '#content/town/feasts';
import { rows } from '@/cfg';
import type { ZevedurovadidoTimeRow } from '@/game/trial/rows';

/**
 * Rewards begin with this number and extra items don't, so the item's id is at index 1 in the one
 * and at index 0 in the other.
 */
const THING = 1;
const [GOLD, MEGAPHONE, SPARKLES] = [2, 128_011_001, 128_011_002];

/**
 * A kind may have at most two rewards and two extra items, or the check on this table complains.
 */
const kinds: readonly Omit<ZevedurovadidoTimeRow, 'id' | 'startTime' | 'endTime'>[] = [
  {
    name: '切一块石头',
    desc: '挑一块，切开。里头有什么，石头也不知道。',
    icon: 'game/trial/stones',
    rewards: [
      [THING, GOLD, 40],
      [THING, rawStones[0]!.itemId, 1],
    ],
    extraItems: [[GOLD, 600]],
    handleFunc: 'handleFunc1',
    workId: 1,
  },
  {
    name: '举着手机走走',
    desc: '你走你的，有人看。看到什么，说什么。',
    icon: 'game/trial/onAir',
    rewards: [
      [THING, GOLD, 60],
      [THING, MEGAPHONE, 3],
    ],
    extraItems: [
      [MEGAPHONE, 2],
      [SPARKLES, 2],
    ],
    handleFunc: 'handleFunc2',
    workId: 2,
  },
  {
    name: '画一条路',
    desc: '从车上往外拉一条线。车车会自己跟着走。',
    icon: 'game/trial/sweeping',
    rewards: [[THING, GOLD, 80]],
    extraItems: [],
    handleFunc: 'handleFunc3',
    workId: 3,
  },
];

/** A trial opens on the 10th of each month and closes on the 20th of the next one. So there is always one, and for some days there are two. */
const YEARS = 11;
const MONTHS = 12;
const OPENS = 10;
const CLOSES = 20;
export default rows(
  'zevedurovadido_time_db',
  'common',
  Array.from({ length: YEARS * MONTHS }, (_, i) => {
    // The calendar begins in January of the year before `firstYear`; i = 12 is January of
    // `firstYear` itself.
    const year = firstYear - 1 + Math.floor(i / MONTHS);
    const month = (i % MONTHS) + 1;
    // December's trial closes in January of the following year, so the year has to move on too.
    const next = month === MONTHS ? [year + 1, 1] : [year, month + 1];
    // Twelve months divide evenly by three kinds, so a month has the same kind every year, and two
    // trials that overlap are never alike.
    return {
      id: 728_020_001 + i,
      startTime: [year, month, OPENS],
      endTime: [next[0]!, next[1]!, CLOSES, 23, 59, 59],
      ...kinds[i % kinds.length]!,
    };
  }),
);
