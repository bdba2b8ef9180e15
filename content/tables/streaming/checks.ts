/*
 * Declares the rules that the streaming tables must keep, one entry for each table. Plain entries
 * tie a column to the table in which its ids must be found, while a rule looks at one row and
 * gives a message, or false when nothing is wrong. Some rules also read other tables, so rows have
 * to be judged together with the rest of the content.
 */
import { checks, loops } from '#content/checks';

/**
 * `BUTTON`: characters that fit on an answer button. `BUBBLE`: characters that fit into two lines above the head of an anchor, who hosts a stream.
 */
const [BUTTON, BUBBLE] = [8, 34];

export default checks({
  live_streaming_anchor_db: {
    spine: 'spine_db',
    // The checks are chained with ||, so the first one that fails gives the message. Hours 18 to
    // 20 pass, 19 to 21 fail. Lines marked bSpecial don't count towards the six, and one fan row
    // of this anchor must have level 0.
    rule: ({ id, whatTimeOpenLive: [from, to] }, { rows }) => {
      const mine = rows('live_streaming_Role_bubble_db').filter(({ anchorId, bSpecial }) => anchorId === id && !bSpecial);
      const levels = rows('live_streaming_anchor_fans_db').filter(({ anchorId }) => anchorId === id);
      return (
        (from >= to && 'ends before it begins') ||
        (to > 20 && 'goes on into the night: end at 20') ||
        (mine.length < 6 && 'six lines at least the player must be able to send') ||
        (!levels.some(({ level }) => level === 0) && 'nobody can begin as his fan: add level 0')
      );
    },
  },
  live_streaming_shopping_trolley_db: {
    gives: ({ shopItem }) => [shopItem],
    anchorId: 'live_streaming_anchor_db',
    'excessiveBubbles[]': 'live_streaming_anchor_bubble_db',
    // A useTime of 30 passes and 31 fails. Only type 1 looks up shopItem as an item, and only type
    // 2 must have a limitAmount of exactly 1. Both texts may have up to 34 characters.
    rule: ({ type, useTime, limitAmount, introduction, checoutDesc, shopItem }, { row }) =>
      (useTime > 30 && 'takes more than half an hour') ||
      (type === 1 && !row('item_template_db', shopItem) && 'is no thing') ||
      (type === 2 && limitAmount !== 1 && 'each stone is there once') ||
      ([introduction, checoutDesc].some((line) => line.length > BUBBLE) && 'is introduced with more than a bubble holds'),
  },
  live_streaming_anchor_bubble_db: {
    'answers[]': 'live_streaming_bubble_db',
    rule: ({ desc }) => desc.length > BUBBLE && `"${desc}" is more than a bubble holds`,
  },
  live_streaming_Role_bubble_db: { rule: ({ label }) => label.length > BUTTON && `"${label}" is more than a button holds` },
  live_streaming_audience_db: { rule: ({ name }) => name.length > BUTTON && 'a name has up to eight signs' },
  live_streaming_anchor_fans_db: { gives: ['reward[].0'] },
  live_streaming_anchor_dipose_db: { wants: ['iteId'] },
  live_streaming_happy_gift_db: { gives: ['reward[].0'] },
  live_streaming_gift_db: { bubbleId: 'live_streaming_anchor_bubble_db', roleBubbleId: 'live_streaming_Role_bubble_db' },
  live_streaming_special_theater_trigger_db: { specialTheaterId: 'live_streaming_special_theater_db' },
  live_streaming_special_theater_db: {
    anchorBubbleId: 'live_streaming_anchor_bubble_db',
    'optionId[]': 'live_streaming_Role_bubble_db',
    'nextSpecialTheaterId[]': 'live_streaming_special_theater_db',
    faildTheaterId: 'live_streaming_special_theater_db',
    // The three lists are read by position, so they must be equally long: the answer at place 1
    // uses the button and the next scene at place 1. Only lists that match are then searched for a
    // circle.
    rule: ({ id, optionIndex, optionId, nextSpecialTheaterId }, { row }) =>
      ((optionIndex.length !== optionId.length || optionId.length !== nextSpecialTheaterId.length) &&
        'each answer needs a button and what follows') ||
      (loops(id, (scene) => {
        // The way after a failure is followed like the answers, so a circle through it counts too.
        // An id without a row has no successors.
        const one = row('live_streaming_special_theater_db', scene);
        return one ? [...one.nextSpecialTheaterId, one.faildTheaterId] : [];
      }) &&
        'leads round in a circle'),
  },
});
