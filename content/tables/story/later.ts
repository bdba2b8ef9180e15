import { threeYuanTalk } from '#content/goods/reminders';
import { hatStories } from '#content/goods/series/sisterHat';
import { sisterLaterStories } from '#content/goods/series/sisterLater';
import { sisterListStories } from '#content/goods/series/sisterList';
import { henStories } from '#content/goods/series/sonHen';
import { sonLaterStories } from '#content/goods/series/sonLater';
import { sumStories } from '#content/goods/series/sonSums';
import { sonWaterStories } from '#content/goods/series/sonWater';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [
  ...sonLaterStories,
  ...henStories,
  ...sumStories,
  ...sonWaterStories,
  ...sisterLaterStories,
  ...hatStories,
  ...threeYuanTalk,
  ...sisterListStories,
]);
