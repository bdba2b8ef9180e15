import type { Effect, OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import { story, type Turn } from './talk';

const OPTIONS = 506_005_000;
const STORIES = 306_005_000;

interface ShutDoor {
  /** Text of the option, as it will be once the door opens. */
  name: string;
  when: string;
  /** Why it isn't possible yet, and what would help. It is a story, so that it stays until the player has read it. */
  says: readonly [...Turn[], Turn];
  /** The story step that opens the door in the end. The player need not have heard of it. */
  next?: number;
  /** A place that helps already today, if no story leads there. */
  place?: string;
  /** Whether the player only has to wait. */
  bWaits?: boolean;
}

/** Returns an option for a door that is still closed. The player hears why, and the next step goes to the top of the task card. */
export function turnedAway(number: number, { name, when, says, next, place, bWaits }: ShutDoor) {
  const id = STORIES + 10 * number;
  const [who, line] = says.at(-1)!;
  const leads: Effect[] = place ? [{ do: 'walk', to: place }] : next ? [{ do: 'act', verb: 'card.follow', taskId: next }] : [];
  const way: OptionRow = { id: OPTIONS + 10 * number + 1, name: '', effects: leads };
  const leave = bWaits
    ? ([['那我到时候来', '那我到时候来。']] as const)
    : ([
        ['这就去', '这就去。', 0, way.id],
        ['等会儿再去', '等会儿再去。'],
      ] as const);
  const effects: Effect[] = [...(next ? [{ do: 'task', id: next, to: 'next' } as const] : []), { do: 'story', id }];
  const offer: OptionRow = { id: OPTIONS + 10 * number, name, Condition: when, effects };
  const stories: StoryRow[] = story(id, [...says.slice(0, -1), [who, line, leave]]);
  return { offer, stories, ways: bWaits ? [] : [way] };
}
