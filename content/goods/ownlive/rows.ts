/*
 * Turns the written lines for the player's own live stream into numbered rows: gifts, viewers'
 * messages, replies and the player's speech bubbles. Rows refer to each other by ids worked out
 * from array positions, so the order of the source lists ties a question to its replies, and a
 * gift to its thanks. Weights split a fixed share among the lines of a group, so adding a line
 * makes its neighbours rarer but not the group more frequent.
 */
import type { OutdoorLiveBarrageReplyRow, OutdoorLiveBarrageRow, OutdoorLiveBubbleRow, OutdoorLiveGiftRow } from '@/game/ownlive/rows';
import { gifts } from './channel';
import { always, atWork, FACES, moments } from './chatter';
import { hostLines, thanks } from './hostLines';
import { questions } from './questions';

/** Names of the states, in the order of `LIVE_PLAY_STATE`. */
const STATES = ['', 'fish', 'forest', 'ranch', 'farm', 'move_brick', 'new_area', 'security', 'home'];
/**
 * A missing name gives 0, the state of lines that fit anywhere; 'farm' gives 4. An unknown name
 * gives -1, the same as `NEVER`.
 */
export const stateOf = (name = ''): number => STATES.indexOf(name);
const NEVER = -1;

/** Weight of each kind of message in the draw. Those about what the player is doing come most often. */
const SHARE = { always: 100, state: 170, moment: 60, questions: 45, gifts: 22 } as const;

/**
 * Splits "text #face" into the text and an icon. The face must be a key of `FACES`, because the
 * cast hides a misspelt one from the compiler.
 */
function faced(line: string): Pick<OutdoorLiveBarrageRow, 'desc' | 'faceIcon'> {
  const [desc = '', face] = line.split(' #');
  return face ? { desc, faceIcon: [`icon/${FACES[face as keyof typeof FACES]}`] } : { desc };
}

// ——— gifts

export const giftRows: OutdoorLiveGiftRow[] = gifts.map(([effect, money], i) => ({ id: 728_012_001 + i, money, bubbleId: 728_011_901 + i, effect }));

/** Weights of the gifts that come as a reward. They favour expensive ones. */
const EARNED = [0, 4, 10, 12, 12, 10, 4, 2];
const ofGifts = gifts.flatMap(([, , weight, says], gift) =>
  says.flatMap((line) => {
    const row = { ...faced(line), giftId: giftRows[gift]!.id, playState: 0 };
    const all = gifts.reduce((sum, [, , one]) => sum + one, 0);
    const earned = EARNED[gift]! / says.length;
    // Ordinary rows of all gifts add up to `SHARE.gifts`: a clap line weighs 22 * 30 / 102 / 3,
    // about 2.16. A gift with 0 in `EARNED` gets no reward row.
    return [{ ...row, weight: (SHARE.gifts * weight) / all / says.length }, ...(earned > 0 ? [{ ...row, bAdGift: true, weight: earned }] : [])];
  }),
);

// ——— viewers' messages

/** Returns messages with their weights. If several answer each other, only the first can be drawn. */
const spread = (lines: readonly string[], share: number, more: Pick<OutdoorLiveBarrageRow, 'playState' | 'when'>) =>
  lines.flatMap((thread) =>
    thread.split('|').map((line, i, all) => ({
      ...faced(line),
      ...(i === 0 ? { ...more, weight: share / lines.length } : { playState: NEVER, weight: 0 }),
      bGoesOn: i + 1 < all.length,
    })),
  );

const [FIRST_ANSWER, FIRST_BACK, FIRST_LINE] = [728_013_001, 728_014_001, 728_015_001];
const answered = questions.flatMap(([, answers]) => answers);
export const replyRows: OutdoorLiveBarrageReplyRow[] = answered.map(([shortContent, content, back], i) => ({
  id: FIRST_ANSWER + i,
  shortContent,
  content,
  effType: back.startsWith('!') ? 2 : 1,
}));
/**
 * Shares its index with `replyRows`, so answer and reaction have the same offset. The leading "!"
 * only sets `effType` and is cut from the text.
 */
const backs: OutdoorLiveBarrageRow[] = answered.map(([, , back], i) => ({
  id: FIRST_BACK + i,
  ...faced(back.replace(/^!/, '')),
  playState: NEVER,
  weight: 0,
}));
const asked = questions.map(([asks, answers, state], i) => {
  // Needs exactly three answers per question: for question 2, answer 1, the offset is 3 * 2 + 1 =
  // 7, its place in the flat `answered`.
  const of = (first: number): number[] => answers.map((_, k) => first + 3 * i + k);
  const alike = questions.filter(([, , other]) => other === state).length;
  return { ...faced(asks), optionIds: of(FIRST_ANSWER), replyGarrageIds: of(FIRST_BACK), playState: stateOf(state), weight: SHARE.questions / alike };
});

/**
 * Ids are given after joining, so `nextId` finds the rest of a thread in the following row.
 * Sorting or filtering in between would break threads.
 */
export const barrageRows: OutdoorLiveBarrageRow[] = [
  ...[
    ...spread(always, SHARE.always, { playState: 0 }),
    ...Object.entries(atWork).flatMap(([state, lines]) => spread(lines, SHARE.state, { playState: stateOf(state) })),
    ...moments.flatMap(([when, lines]) => spread(lines, SHARE.moment, { playState: 0, when })),
    ...asked,
    ...ofGifts,
  ].map(({ bGoesOn = false, ...row }: Omit<OutdoorLiveBarrageRow, 'id'> & { bGoesOn?: boolean }, i) => ({
    id: FIRST_LINE + i,
    ...row,
    ...(bGoesOn && { nextId: FIRST_LINE + i + 1 }),
  })),
  ...backs,
];

// ——— the player's lines

const READ = 3.5;
export const bubbleRows: OutdoorLiveBubbleRow[] = [
  ...hostLines
    .flatMap(([state, lines]) => lines.map((desc) => ({ desc, playState: stateOf(state) })))
    .map((line, i) => ({ id: 728_011_001 + i, ...line, useTime: 9, stayTime: READ })),
  ...gifts.map(([effect], i) => ({ id: 728_011_901 + i, desc: thanks[effect]!, playState: NEVER, useTime: 4, stayTime: READ })),
];
