import type { WorkerRates } from '../rows';

/** States of a worker. The number is also the place of their line in `workerChangeStateWord`. */
export const ENUM_WORKER_STATE = {
  WORK_NORMAL1: 0,
  WORK_TIRED1: 1,
  WORK_NORMAL2: 2,
  WORK_TIRED2: 3,
  WORK_NORMAL3: 4,
  WORK_TIRED3: 5,
  BOREDOM: 6,
  REST: 7,
  HEATSTROKE: 8,
  COLD: 9,
} as const;
export type WorkerState = (typeof ENUM_WORKER_STATE)[keyof typeof ENUM_WORKER_STATE];
const { WORK_NORMAL1, WORK_TIRED1, WORK_NORMAL2, WORK_TIRED2, WORK_NORMAL3, WORK_TIRED3, BOREDOM, REST, HEATSTROKE, COLD } = ENUM_WORKER_STATE;

interface Mood {
  /** `speed`: design units a second. `amount`: bricks at a time. */
  speed: (rates: WorkerRates) => number;
  amount: (rates: WorkerRates) => number;
  /** Number in the names of this state's pictures: `stateWord…` above the worker's head, `state…` on their card. */
  icon: number;
  /** Word on the worker's card, beside the face. */
  says: string;
  /** The worker's face in this mood. */
  face: string;
  /** State that follows when the energy is used up, or is back. */
  whenEmpty?: WorkerState;
  whenFull?: WorkerState;
}

const good = (round: 0 | 1 | 2, icon: number, says: string, face: string, whenEmpty: WorkerState): Mood => ({
  speed: ({ moveSpeedGoodState }) => moveSpeedGoodState[round],
  amount: ({ brikAmoutsGoodState }) => brikAmoutsGoodState[round],
  icon,
  says,
  face,
  whenEmpty,
});
const tired = (round: 0 | 1 | 2, whenFull: WorkerState): Mood => ({
  speed: ({ moveSpeedBadState }) => moveSpeedBadState,
  amount: ({ brickAmountsBadState }) => brickAmountsBadState[round],
  icon: 1,
  says: '没劲',
  face: 'tired',
  whenFull,
});
const ill = (icon: number, says: string, face: string): Mood => ({ speed: () => 0, amount: () => 1, icon, says, face });

/** Three rounds of work, each more tiring than the last. The third one repeats until the player sends the worker to rest. */
export const moods: Record<WorkerState, Mood> = {
  [WORK_NORMAL1]: good(0, 3, '起劲', 'happy', WORK_TIRED1),
  [WORK_TIRED1]: tired(0, WORK_NORMAL2),
  [WORK_NORMAL2]: good(1, 6, '顺手', 'smile', WORK_TIRED2),
  [WORK_TIRED2]: tired(1, WORK_NORMAL3),
  [WORK_NORMAL3]: good(2, 4, '还行', 'smile', BOREDOM),
  [WORK_TIRED3]: tired(2, WORK_NORMAL3),
  [BOREDOM]: { speed: () => 0, amount: ({ brickAmountsBadState }) => brickAmountsBadState[2], icon: 5, says: '发呆', face: 'sad' },
  [REST]: {
    speed: () => 0,
    amount: ({ brikAmoutsGoodState }) => brikAmoutsGoodState[0],
    icon: 2,
    says: '休息',
    face: 'sleep',
    whenFull: WORK_NORMAL1,
  },
  [HEATSTROKE]: ill(7, '中暑', 'dizzy'),
  [COLD]: ill(8, '着凉', 'hurt'),
};
export const isTired = (mood: WorkerState): boolean => mood === WORK_TIRED1 || mood === WORK_TIRED2 || mood === WORK_TIRED3;
