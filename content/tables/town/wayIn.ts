import { potStories } from '#content/goods/bigPot';
import { firesideStories } from '#content/goods/fireside';
import { momentTalk } from '#content/goods/momentTalk';
import { noticed } from '#content/goods/noticed';
import { offers } from '#content/goods/offers';
import { passersBy } from '#content/goods/passersBy';
import { houseTalk, peopleTalk } from '#content/goods/townTalk';
import { type Talk, wayIn } from '#content/wayIn';

/** Speakers, talks and offers that are there from the first day on. A feature that comes later has a file of its own like this one. */
export default wayIn({
  speakers: {
    director: ['方主任', 'Director'],
    mo: ['莫姐', 'FurnitureSeller'],
    guang: ['小光', 'NPCJiqirenXiaoGuang'],
    ling: ['阿绫', 'Streamer'],
    waiter: ['服务员', 'waiter'],
    ...Object.fromEntries(passersBy.map(({ name }, i) => [`p${i + 1}`, [name, `p${i + 1}`]])),
  },
  offers,
  talk: [...peopleTalk, ...houseTalk, ...passersBy.map(({ says, offers: has }, i): Talk => [2001 + i, `p${i + 1}`, says, has])],
  moments: [...momentTalk, ...noticed],
  stories: [...firesideStories, ...potStories],
});
