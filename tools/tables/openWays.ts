import { branchOf } from '#content/goods/road';
import type { Told } from '#content/goods/series/series';
import { people, readLine, type Speakers } from '#content/goods/talk';
import { thankBy } from '#content/goods/thanks';
import type { WayIn } from '#content/wayIn';
import { type RowFile, rows } from '@/cfg';
import type { OptionConditionRow } from '@/game/options/rows';
import type { PlotThanksRow, StoryRow } from '@/game/story/rows';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import type { RoleConversationRow } from '@/game/townsfolk/rows';
import type { Source } from './readTables';

/**
 * First id of the greetings: 99 for each person, after their id in `fix_NPC_feedback_db`. The rows that choose among them have the same numbers, 400
 * 000 000 higher.
 */
const GREETINGS = 303_100_000;
const PASSING = 703_100_000;

type Marks = Partial<Pick<OptionConditionRow, 'Condition' | 'bMinimumGuarantee' | 'bFirst' | 'bNow'>>;

export interface FoundWay {
  file: string;
  found: WayIn;
}

/** Returns the names of speakers, by their portraits. */
const namesIn = (speakers: Speakers = {}) => new Map(Object.values(speakers).map(([name, portrait]) => [portrait, name]));

/** Gives the greetings of all people their ids, in the order in which they are found. */
class Greetings {
  private readonly nameOnMap: ReadonlyMap<number, string>;
  private readonly names: ReadonlyMap<string, string>;
  /** Ids of the offers, by the names that `talk` uses for them. */
  readonly offers: ReadonlyMap<string, number>;
  private readonly talks;
  readonly portraits: ReadonlyMap<number, string>;
  private readonly said = new Map<number, number>();

  constructor(ways: readonly FoundWay[], sources: readonly Source[]) {
    const answering = [...sources.filter(({ name }) => name === 'fix_NPC_feedback_db'), ...ways.map(({ found }) => ({ rows: found.answers ?? [] }))];
    this.nameOnMap = new Map(answering.flatMap((source) => source.rows as FixNpcFeedbackRow[]).map(({ id, npcName }) => [id, npcName]));
    this.names = new Map([...namesIn(people), ...ways.flatMap(({ found }) => [...namesIn(found.speakers)])]);
    this.offers = new Map(ways.flatMap(({ found }) => Object.entries(found.offers ?? {}).map(([name, { id }]) => [name, id])));
    this.talks = ways.flatMap(({ found }) => found.talk ?? []);
    this.portraits = new Map(this.talks.filter(([, , lines]) => lines.length).map(([id, portrait]) => [id, portrait]));
  }

  /** Returns the rows for a line: its words, and when it is said. The second also has everything that this person offers, whichever file says so. */
  say(npcId: number, line: string, marks: Marks, faults: string[]): [StoryRow, OptionConditionRow] {
    const portrait = this.portraits.get(npcId);
    const speaker = portrait && (this.names.get(portrait) ?? this.nameOnMap.get(npcId));
    if (portrait === undefined) faults.push(`"${line}" is said by ${npcId}, who has no words in talk: give him a portrait and a line there`);
    else if (portrait && !speaker) faults.push(`${portrait} says "${line}" and has no name: add him to speakers`);
    const number = (this.said.get(npcId) ?? 0) + 1;
    this.said.set(npcId, number);
    const id = GREETINGS + npcId * 100 + number;
    const told = /^（([^）]+)）$/.exec(line)?.[1];
    const { face = 'talk', hears, words } = readLine(told ?? line);
    if (speaker && !told && words.includes(speaker))
      faults.push(`${speaker} names himself in "${line}": what is told about somebody stands in （ ）`);
    const option = [...new Set(this.talks.filter(([who]) => who === npcId).flatMap(([, , , has = []]) => has))].flatMap(
      (name) => this.offers.get(name) ?? [],
    );
    return [
      {
        id,
        ...(hears && { hears }),
        ...(speaker && !told ? { talker: speaker, iconHead: `portrait/${portrait}/${face}`, conversation: words } : { narrator: words }),
      },
      { id: id + 400_000_000, npcId, Condition: '', ...marks, storyId: id, option },
    ];
  }
}

/** Makes rows of everything that people in town say and offer. A person who stands in several files says and offers all of it. */
export function openWays(ways: readonly FoundWay[], sources: readonly Source[]): Source[] {
  const greetings = new Greetings(ways, sources);
  let passing = PASSING;

  return ways.flatMap(({ file, found }) => {
    const faults = Object.entries(found.offers ?? {}).flatMap(([name, { id }]) =>
      greetings.offers.get(name) === id ? [] : `"${name}" is also the name of another offer, which everybody would offer in its place`,
    );
    const said = [
      ...(found.talk ?? []).flatMap(([id, , lines, has = []]) => {
        for (const name of has) if (!greetings.offers.has(name)) faults.push(`${id} offers "${name}", which stands in nobody's offers`);
        if (!lines.length && !greetings.portraits.has(id)) faults.push(`${id} has something to offer and never says a word`);
        return lines.map((line) => greetings.say(id, line, lines.length === 1 ? { bMinimumGuarantee: true } : {}, faults));
      }),
      ...(found.moments ?? []).map(([id, when, line, mark]) =>
        greetings.say(id, line, { Condition: when, ...(mark === 'first' && { bFirst: true }), ...(mark === 'now' && { bNow: true }) }, faults),
      ),
    ];
    const thanks = (found.thanks ?? []).flatMap((thank) => {
      const row = thankBy({ ...people, ...found.speakers }, thank);
      if (!row) faults.push(`${thank[1]} says thanks and has no name: add him to speakers`);
      return row ?? [];
    });
    const passes = Object.entries(found.passing ?? {}).flatMap(([npcName, lines]) =>
      lines.map((content) => ({ id: ++passing, npcName, condition: '', content })),
    );
    return filesOf(found, said, thanks, passes)
      .filter((one, i) => one.rows.length || (i === 0 && faults.length))
      .map((one, i) => ({ file, ...one, ...(i === 0 && faults.length && { faults }) }));
  });
}

function filesOf(found: WayIn, said: readonly [StoryRow, OptionConditionRow][], thanks: PlotThanksRow[], passes: RoleConversationRow[]): RowFile[] {
  const { offers = {}, options = [], series = [], seriesForHim = [], seriesForHer = [], asksHim = [], asksHer = [] } = found;
  const offered = [...Object.values(offers).map((row) => ({ effects: [], ...row })), ...options];
  const stories = [...said.map(([story]) => story), ...(found.stories ?? [])];
  const conditions = said.map(([, condition]) => condition);
  const plotOf = (told: readonly Told[]) => told.flatMap(({ plot }) => plot);
  const base = [...series, ...seriesForHim, ...seriesForHer].flatMap((one) => one.base);
  // Steps that both lives share stand in the table once. Two that differ are a mistake, and are left for the check to find.
  const once = [...new Map(base.map((task) => [JSON.stringify(task), task])).values()];
  return [
    rows('fix_NPC_feedback_db', 'common', found.answers ?? []),
    rows('fix_NPC_option_db', 'common', offered),
    rows('fix_NPC_option_condition_db', 'common', conditions),
    rows('story_db', 'later', stories),
    rows('role_conversation_db', 'common', passes),
    rows('plot_thanks_db', 'later', thanks),
    rows('task_trigger_condition_db', 'slot1', asksHim),
    rows('task_trigger_condition_db', 'slot2', asksHer),
    rows('working_road_branch_task_db', 'slot1', asksHim.map(branchOf)),
    rows('working_road_branch_task_db', 'slot2', asksHer.map(branchOf)),
    rows('base_task_db', 'common', once),
    rows('plot_main_task_db', 'slots', plotOf(series)),
    rows('plot_main_task_db', 'slot1', plotOf(seriesForHim)),
    rows('plot_main_task_db', 'slot2', plotOf(seriesForHer)),
  ];
}
