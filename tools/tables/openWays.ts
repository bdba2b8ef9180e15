import { branchOf } from '#content/goods/road';
import { people, readLine, type Speakers } from '#content/goods/talk';
import { thankBy } from '#content/goods/thanks';
import type { WayIn } from '#content/wayIn';
import { type RowFile, rows } from '@/cfg';
import type { OptionConditionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import type { Source } from './readTables';

/** 99 greetings for everybody, after his number in `fix_NPC_feedback_db`. The rows that draw them have the same numbers, 400 000 000 higher. */
const GREETINGS = 303_100_000;
const PASSING = 703_100_000;

export interface FoundWay {
  file: string;
  found: WayIn;
}

/** Who speaks behind a portrait. Two who look alike still have a name each. */
const namesIn = (speakers: Speakers = {}) => new Map(Object.values(speakers).map(([name, portrait]) => [portrait, name]));

/** Makes rows of all that the town says and offers: whoever is named in several files says and offers it all. */
export function openWays(ways: readonly FoundWay[], sources: readonly Source[]): Source[] {
  const answering = [...sources.filter(({ name }) => name === 'fix_NPC_feedback_db'), ...ways.map(({ found }) => ({ rows: found.answers ?? [] }))];
  const nameOnMap = new Map(answering.flatMap((source) => source.rows as FixNpcFeedbackRow[]).map(({ id, npcName }) => [id, npcName]));
  const names = new Map([...namesIn(people), ...ways.flatMap(({ found }) => [...namesIn(found.speakers)])]);
  const offers = new Map(ways.flatMap(({ found }) => Object.entries(found.offers ?? {}).map(([name, { id }]) => [name, id])));
  const talks = ways.flatMap(({ found }) => found.talk ?? []);
  const portraits = new Map(talks.filter(([, , lines]) => lines.length).map(([id, portrait]) => [id, portrait]));
  const said = new Map<number, number>();
  let passing = PASSING;

  return ways.flatMap(({ file, found }) => {
    const faults: string[] = [];
    const stories: StoryRow[] = [];
    const conditions: OptionConditionRow[] = [];

    function say(npcId: number, line: string, when: string, bMinimumGuarantee: boolean): void {
      const portrait = portraits.get(npcId);
      const speaker = portrait && (names.get(portrait) ?? nameOnMap.get(npcId));
      if (portrait === undefined) faults.push(`"${line}" is said by ${npcId}, who has no words in talk: give him a portrait and a line there`);
      else if (portrait && !speaker) faults.push(`${portrait} says "${line}" and has no name: add him to speakers`);
      const number = (said.get(npcId) ?? 0) + 1;
      said.set(npcId, number);
      const id = GREETINGS + npcId * 100 + number;
      const { face = 'talk', hears, words } = readLine(line);
      stories.push({
        id,
        overDelay: 3,
        ...(hears && { hears }),
        ...(speaker ? { talker: speaker, iconHead: `portrait/${portrait}/${face}`, conversation: words } : { narrator: words }),
      });
      const option = [...new Set(talks.filter(([who]) => who === npcId).flatMap(([, , , has = []]) => has))].flatMap(
        (name) => offers.get(name) ?? [],
      );
      conditions.push({ id: id + 400_000_000, npcId, Condition: when, ...(bMinimumGuarantee && { bMinimumGuarantee }), storyId: id, option });
    }
    for (const [id, , lines, has = []] of found.talk ?? []) {
      for (const name of has) if (!offers.has(name)) faults.push(`${id} offers "${name}", which stands in nobody's offers`);
      if (!lines.length && !portraits.has(id)) faults.push(`${id} has something to offer and never says a word`);
      for (const line of lines) say(id, line, '', lines.length === 1);
    }
    for (const [id, when, line] of found.moments ?? []) say(id, line, when, false);

    const thanks = (found.thanks ?? []).flatMap((thank) => {
      const row = thankBy({ ...people, ...found.speakers }, thank);
      if (!row) faults.push(`${thank[1]} says thanks and has no name: add him to speakers`);
      return row ?? [];
    });

    const options = [...Object.values(found.offers ?? {}).map((row) => ({ effects: [], ...row })), ...(found.options ?? [])];
    const passes = Object.entries(found.passing ?? {}).flatMap(([npcName, lines]) =>
      lines.map((content) => ({ id: ++passing, npcName, condition: '', content })),
    );
    const series = found.series ?? [];
    const files: RowFile[] = [
      rows('fix_NPC_feedback_db', 'common', found.answers ?? []),
      rows('fix_NPC_option_db', 'common', options),
      rows('fix_NPC_option_condition_db', 'common', conditions),
      rows('story_db', 'later', [...stories, ...(found.stories ?? [])]),
      rows('role_conversation_db', 'common', passes),
      rows('plot_thanks_db', 'later', thanks),
      rows('task_trigger_condition_db', 'slot1', found.asksHim ?? []),
      rows('task_trigger_condition_db', 'slot2', found.asksHer ?? []),
      rows('working_road_branch_task_db', 'slot1', (found.asksHim ?? []).map(branchOf)),
      rows('working_road_branch_task_db', 'slot2', (found.asksHer ?? []).map(branchOf)),
      rows(
        'base_task_db',
        'common',
        series.flatMap(({ base }) => base),
      ),
      rows(
        'plot_main_task_db',
        'slots',
        series.flatMap(({ plot }) => plot),
      ),
    ];
    return files
      .filter((one, i) => one.rows.length || (i === 0 && faults.length))
      .map((one, i) => ({ file, ...one, ...(i === 0 && faults.length && { faults }) }));
  });
}
