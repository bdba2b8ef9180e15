import { checks } from '#content/checks';

/** Minimum number of guests in the table. The street never holds as many at once, so each guest is there only once. */
const NIGHT_OWLS = 12;
/** The `putType` of food that lies only in the back row. No order may ask for spice on it. */
const BACK_ROW = 1;

export default checks({
  night_BBQ_base_config_db: { adEventId: 'ad_event_db' },
  night_BBQ_customer_db: {
    spineId: 'spine_db',
    'requestWeights[].0': 'night_BBQ_customer_request_db',
    rule: ({ bBigStomachKing, requestWeights }, { rows }) => {
      const all = rows('night_BBQ_customer_db');
      if (all.filter((one) => !one.bBigStomachKing).length < NIGHT_OWLS) return `at least ${NIGHT_OWLS} ordinary customers`;
      return !bBigStomachKing && requestWeights.length === 0 && 'wants nothing';
    },
  },
  night_BBQ_customer_request_db: {
    'needFood1.0': 'night_BBQ_food_db',
    'needFood2.0': 'night_BBQ_food_db',
    'needFood3.0': 'night_BBQ_food_db',
    rule: ({ needFood1, needFood2, needFood3 }, { rows }) => {
      const wanted = [needFood1, needFood2, needFood3].filter((need) => need !== undefined);
      const atTheBack = (foodId: number) => rows('night_BBQ_food_db').find(({ id }) => id === foodId)?.putType === BACK_ROW;
      return wanted.length === 0 ? 'wants nothing' : wanted.some(([foodId, spice]) => spice && atTheBack(foodId)) && 'no spice gets to the back row';
    },
  },
  night_BBQ_big_stomach_king_request_db: { foodId: 'night_BBQ_food_db' },
});
