import type { DiDiCustomerRow } from '@/game/ridehailing/rows';
import type { StoryRow } from '@/game/story/rows';
import { people, readLine } from '../talk';

const FIRST_STORY = 322_010_000;
const IDS_PER_PASSENGER = 40;
const AT = { normal: 0, late: 15, again: 20 } as const;

/** Weights of a good, a neutral and a bad review. */
const tempers = { sweet: [74, 24, 2], fair: [58, 36, 6], picky: [40, 46, 14], sour: [28, 47, 25] } as const;

/**
 * A passenger of 小滴, the ride-hailing app. In the talk at the end of the ride `我：` marks the player's lines and brackets mark narration. All other
 * lines are the passenger's; `/happy` is the passenger's face.
 */
export interface Passenger {
  name: string;
  temper: keyof typeof tempers;
  /** Said while the passenger waits at the kerb. */
  waits: string[];
  /** `rides`: said in the car. `tells`, `late`: the talk at the end, in time and too late. */
  rides: string[];
  tells: string[];
  late: string[];
  /** Said to a driver who knows these stories already: in the car, and at the end. */
  knows: string[];
  goesOn: string[];
}

const DRIVER = '我：';

export function passenger(id: number, look: string, who: Passenger): { row: DiDiCustomerRow; stories: StoryRow[] } {
  const first = FIRST_STORY + IDS_PER_PASSENGER * id;
  const tell = (at: number, lines: readonly string[]): StoryRow[] =>
    lines.map((line, i) => {
      const { face = 'talk', words } = readLine(line);
      const turn = { id: first + at + i, ...(i + 1 < lines.length && { continueJumpId: first + at + i + 1 }) };
      if (words.startsWith('（')) return { ...turn, narrator: words.slice(1, -1) };
      if (words.startsWith(DRIVER))
        return { ...turn, talker: people.role[0], iconHead: `portrait/${people.role[1]}/${face}`, conversation: words.slice(DRIVER.length) };
      return { ...turn, talker: who.name, iconHead: `portrait/${look}/${face}`, conversation: words };
    });
  const [goodWeight, nothingWeight, badWeight] = tempers[who.temper];
  return {
    row: {
      id,
      name: who.name,
      spineId: look,
      customerHeader: `portrait/${look}/face`,
      goodWeight,
      nothingWeight,
      badWeight,
      normalStoryIds: [first + AT.normal],
      overtimeStoryIds: [first + AT.late],
      againStoryIds: [first + AT.again],
      roadTalk: who.rides,
      againTalk: who.knows,
      roadWaitingTalk: who.waits,
    },
    stories: [...tell(AT.normal, who.tells), ...tell(AT.late, who.late), ...tell(AT.again, who.goesOn)],
  };
}
