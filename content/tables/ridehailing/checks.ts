/*
 * Ties the ride-hailing tables to the stories and models they name. A rule yields false for a good
 * row, otherwise the message.
 */
import { checks } from '#content/checks';

/** Longest lines in characters: over a customer at the kerb, and beside a seat. */
const [MOST_CALLED, MOST_SAID] = [16, 24];

export default checks({
  didi_place_db: { storyId: 'story_db' },
  didi_level_db: {
    // An empty list counts as 0 and fails; [88, 101] passes.
    rule: ({ startPlaceRatios, endPlaceRatios }) =>
      [startPlaceRatios, endPlaceRatios].some((ratios) => (ratios.at(-1) ?? 0) < 101) && 'the last band takes whatever is left: 101',
  },
  didi_customer_db: {
    spineId: 'spine_db',
    'normalStoryIds[]': 'story_db',
    'overtimeStoryIds[]': 'story_db',
    'againStoryIds[]': 'story_db',
    // Bubbles are tested first, so a row that breaks both limits reports the bubble.
    rule: ({ roadTalk, againTalk, roadWaitingTalk }) =>
      (roadWaitingTalk.some((line) => line.length > MOST_CALLED) && `a bubble has room for ${MOST_CALLED} signs`) ||
      ([...roadTalk, ...againTalk].some((line) => line.length > MOST_SAID) && `a seat has room for ${MOST_SAID} signs`),
  },
});
