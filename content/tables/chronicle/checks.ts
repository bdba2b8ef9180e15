/*
 * Checks that the chronicle's links to news, places and conversations lead somewhere.
 */
import { checks, loops } from '#content/checks';

export default checks({
  times_progress_db: {
    timeNewsId: 'times_news_db',
    'hightLightPlaceId[]': 'times_place_desc_db',
    'questionPlaceId[]': 'times_place_desc_db',
    'plaintPlaceId[]': 'times_place_desc_db',
  },
  times_news_db: { conversationId: 'times_news_conversation_db' },
  times_news_conversation_db: {
    nextIds: 'times_news_conversation_db',
    // Despite its name `nextIds` is one id, hence the array around it. A missing one becomes 0.
    rule: ({ id }, { row }) => loops(id, (at) => [row('times_news_conversation_db', at)?.nextIds ?? 0]) && 'leads round in a circle',
  },
});
