import type { OptionConditionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import townspeople from '../tables/town/fix_NPC_feedback_db';
import { farmhands } from './farmhands';
import { momentTalk } from './momentTalk';
import { offer } from './offers';
import { passersBy } from './passersBy';
import { people, readLine } from './talk';
import { houseTalk, peopleTalk, type Talk } from './townTalk';

/** Who stands behind the counter of a house. */
const keepers: Record<string, string> = {
  ...Object.fromEntries(Object.values(people).map(([name, portrait]) => [portrait, name])),
  Director: '方主任',
  FurnitureSeller: '莫姐',
  NPCJiqirenXiaoGuang: '小光',
  Streamer: '阿绫',
  waiter: '服务员',
  ...Object.fromEntries(farmhands.map(({ figure, name }) => [figure, name])),
  ...Object.fromEntries(passersBy.map(({ name }, i) => [`p${i + 1}`, name])),
};
const named = new Map((townspeople.rows as { id: number; npcName: string }[]).map(({ id, npcName }) => [id, npcName]));
/** Two who look alike still have a name each. Nobody speaks without one: his words would not be shown. */
function nameOf(npcId: number, portrait: string): string {
  const name = keepers[portrait] ?? named.get(npcId);
  if (!name) throw new Error(`${portrait} greets people and has no name`);
  return name;
}
/** 999 greetings fit below each of these numbers. */
const PEOPLE = 303_001_000;
const HOUSES = 303_002_000;
const PASSERS_BY = 303_003_000;
const MOMENTS = 303_004_000;
const FARMHANDS = 303_005_000;

/** A greeting is a story of one turn. */
const greetings = (first: number, talks: readonly Talk[]) =>
  talks
    .flatMap(([npcId, portrait, lines, offers = []]) => lines.map((line) => ({ npcId, portrait, line, offers, when: '', only: lines.length === 1 })))
    .map((greeting, i) => ({ ...greeting, storyId: first + i + 1 }));

const streetTalk = passersBy.map(({ says, offers }, i): Talk => [2001 + i, `p${i + 1}`, says, offers]);
const fieldTalk = farmhands.map(({ id, figure, talks }): Talk => [id, figure, talks]);
const usual = [
  ...greetings(PEOPLE, peopleTalk),
  ...greetings(HOUSES, houseTalk),
  ...greetings(PASSERS_BY, streetTalk),
  ...greetings(FARMHANDS, fieldTalk),
];
const moments = momentTalk.map(([id, when, line], i) => {
  const known = usual.find(({ npcId }) => npcId === id);
  if (!known) throw new Error(`"${line}" is said by ${id}, who says nothing in townTalk.ts`);
  return { ...known, line, when, only: false, storyId: MOMENTS + i + 1 };
});
const all = [...usual, ...moments];

export const greetingStories: StoryRow[] = all.map(({ npcId, portrait, line, storyId }) => {
  const { face = 'talk', hears, words } = readLine(line);
  return {
    id: storyId,
    overDelay: 3,
    ...(hears && { hears }),
    ...(portrait ? { talker: nameOf(npcId, portrait), iconHead: `portrait/${portrait}/${face}`, conversation: words } : { narrator: words }),
  };
});

export const greetingConditions: OptionConditionRow[] = all.map(({ npcId, storyId, offers, when, only }) => ({
  id: storyId + 400_000_000,
  npcId,
  Condition: when,
  ...(only && { bMinimumGuarantee: true }),
  storyId,
  option: offers.map(offer),
}));
