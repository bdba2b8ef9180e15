/*
 * Checks the tables of the producer game for mistakes that types can't catch. Plain entries name
 * the table that a column refers to, and a `rule` returns a message for a faulty row or a falsy
 * value for a good one. The rules cover missing figures, open game types without a theme, and
 * events with impossible links or texts too long for the screen.
 */
import { beasts } from '#art/animals/beasts';
import { birds } from '#art/animals/birds';
import { cast } from '#art/people/cast';
import { checks } from '#content/checks';
import { ProducerEventType } from '@/game/producer/flow';

/** Characters that fit on a button beside its price. */
const BUTTON = 7;
/** Characters that fit in a line of the log. */
const LINE = 42;

export default checks({
  producer_person_db: {
    rule: ({ looks }) => looks.some((look) => !cast[look]) && 'looks like nobody in art/people/cast.ts',
  },
  producer_game_theme_db: {
    type: 'producer_game_type_db',
    // A hero may come from either set of figures, so the row fails only when both lack it.
    rule: ({ hero }) => !beasts[hero] && !birds[hero] && `has no figure ${hero}`,
  },
  producer_game_type_db: {
    // Closed types may lack a theme. With no themes at all `every` is true, so each open type is
    // reported.
    rule: ({ id, bClose }, content) =>
      !bClose && content.rows('producer_game_theme_db').every(({ type }) => type !== id) && 'is open and has no theme',
  },
  producer_event_db: {
    gameType: 'producer_game_type_db',
    gameTheme: 'producer_game_theme_db',
    talentId: 'producer_talent_db',
    'requireEvent.0': 'producer_event_db',
    rule: (row, content) => {
      // An event that follows no other has an empty `requireEvent`, which leaves both names
      // undefined and skips the next check.
      const [before, answer] = row.requireEvent;
      const asked = before && content.row('producer_event_db', before);
      // The cast to 1 just satisfies the type; at run time answer 2 reads `selectName2`.
      if (asked && !asked[`selectName${answer as 1}`]) return `waits for an answer ${answer} that ${before} does not have`;
      // An ending needs an earlier event or a limit to hold it back, as `CREW==0` does in
      // crewEvents.ts.
      if (row.type === ProducerEventType.abort && !row.requireEvent.length && !row.limits) return 'would end every project';
      const choices = ([1, 2, 3, 4] as const).filter((n) => row[`selectName${n}`]);
      if (row.type === ProducerEventType.select && choices.length < 2) return 'asks, and there is nothing to choose';
      // A missing outcome counts as 99 characters, above the limit of 42, so one comparison
      // catches both absent and overlong texts.
      const long = choices.find((n) => row[`selectName${n}`]!.length > BUTTON || (row[`selectDesc${n}`]?.length ?? 99) > LINE);
      return long ? `answer ${long} is too long, or says nothing afterwards` : row.desc.length > LINE && 'is too long for the log';
    },
  },
});
