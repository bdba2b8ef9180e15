/*
 * Checks that the train's network, wagons and rumours agree with each other. The rule for places
 * searches the lines in `traveler_dis_db`, so a new place needs a line as well as a row.
 */
import { checks } from '../../checks';

/** Number of buttons for places on the train's map. */
const MOST_PLACES = 9;

export default checks({
  traveler_place_db: {
    sound: 'sound_db',
    rule: ({ id, bBegin }, content) => {
      // Place 1 is the train's home, so the search for reachable places starts there.
      const joined = new Set([1]);
      const lines = content.rows('traveler_dis_db');
      // One pass can miss a line listed too early: with 3–4 before 1–3, place 4 joins only in the
      // second pass. As many passes as lines are enough for any order.
      for (let i = 0; i < lines.length; i++)
        for (const { places } of lines) if (places.some((place) => joined.has(place))) for (const place of places) joined.add(place);
      return (
        (!joined.has(id) && 'no line leads there') ||
        (id > MOST_PLACES && 'the map has nine places') ||
        (!!bBegin !== (id === 1) && 'the train is at home in place 1')
      );
    },
  },
  traveler_dis_db: { 'places[]': 'traveler_place_db' } as object,
  traveler_goods_type_db: { rule: ({ id, travelerType }) => id !== travelerType && 'its goods would not find their wagon' },
  traveler_big_msg_db: {
    rule: ({ desc, places, placeCount, effects, effectCount }) =>
      (!/【.+】/.test(desc) && 'does not say where') ||
      ((placeCount > places.length || effectCount > effects.length) && 'knows fewer than it promises'),
  },
  item_template_db: { wants: ({ id, travelerType }) => (travelerType ? [id] : []) },
});
