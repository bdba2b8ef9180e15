import type { StoryRow } from '@/game/story/rows';
import { join } from '../series/series';
import { answers } from './answers';
import { type LineOfLove, lineOfLove, type ToldLine } from './chapters';
import { farewellStories } from './farewells';
import { flowerStories } from './flowers';
import { giftStories } from './gifts';
import { journeyStories } from './journey';
import { mealStories, meals } from './meals';
import { kindnesses, meetingStories } from './meetings';
import { handedOver } from './pays';
import { qiyue, qiyueLater } from './qiyue';
import { hearingOut } from './quarrels';
import { sitDown, sitDownStories } from './sitDown';
import { tell } from './tell';
import { tinger, tingerLater } from './tinger';
import { weddingStories } from './wedding';
import { yuyan, yuyanLater } from './yuyan';

const all: readonly LineOfLove[] = [qiyue, tinger, yuyan];
/** Stages of a heroine's line that the sister can reach. After these stages the sister and the heroine stay friends, with everyday chapters. */
const SISTER_STAGES = 3;

const gather = (lines: readonly ToldLine[]) => ({
  steps: lines.flatMap(({ steps }) => steps),
  pools: lines.flatMap(({ pools }) => pools),
});
const whole = all.map(lineOfLove);
export const forHim = gather(whole);
export const forHer = gather(all.map((line) => lineOfLove({ ...line, stages: line.stages.slice(0, SISTER_STAGES) })));

export const loveEvents = whole.flatMap(({ events }) => events);
export const lovePosts = whole.flatMap(({ posts }) => posts);
export const loveTasks = join(...whole.map(({ tasks }) => tasks), sitDown);
export const loveStories: readonly StoryRow[] = [
  ...whole.flatMap(({ stories }) => stories),
  ...(
    [
      [qiyue, qiyueLater],
      [tinger, tingerLater],
      [yuyan, yuyanLater],
    ] as const
  ).flatMap(([her, { id, says }]) => tell(id, her, says)),
  ...sitDownStories,
  ...meetingStories,
  ...giftStories,
  ...mealStories,
  ...weddingStories,
  ...journeyStories,
  ...farewellStories,
  ...flowerStories,
];
export const loveOptions = [...answers, ...handedOver, ...kindnesses, ...meals, ...hearingOut];
