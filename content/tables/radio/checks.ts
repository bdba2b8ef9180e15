/*
 * Checks that the radio tables refer to each other properly and that their texts fit. A rule
 * returns a message when a row is wrong and a falsy value when it is fine.
 */
import { checks, loops } from '#content/checks';

/** Most characters of the hint beside the radio button, and of three lines in the studio. */
const [TIP, LINE] = [14, 66];

export default checks({
  radio_station_news_pool_db: {
    'newIds[]': 'radio_station_news_db',
    rule: ({ newIds }) => newIds.length < 2 && 'has one piece of news: the next week would bring the same',
  },
  radio_station_host_db: { spineId: 'spine_db' },
  radio_station_conversation_db: {
    nextId: 'radio_station_conversation_db',
    // A missing row or nextId yields 0 here instead of throwing while the chain is followed.
    rule: ({ id, conversation }, { row }) =>
      (conversation.length > LINE && 'is too long to be read') ||
      (loops(id, (at) => [row('radio_station_conversation_db', at)?.nextId ?? 0]) && 'leads round in a circle'),
  },
  radio_station_news_db: {
    'effects[].0': 'radio_station_effect_db',
    conversationId: 'radio_station_conversation_db',
    'hosts[]': 'radio_station_host_db',
    rule: ({ effects, tip }, { row }) => {
      // Variants count from 1, the mold list from 0: variant 2 reads mold[1]. An unknown effect id
      // or a variant past the end both give undefined, and so count as odd.
      const odd = effects.find(([id, variant]) => !row('radio_station_effect_db', id)?.mold[variant - 1]);
      return (odd && `promises ${odd.join()}, which nothing answers to`) || (tip.length > TIP && 'has a tip that is too long for its sign');
    },
  },
});
