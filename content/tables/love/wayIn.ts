/*
 * Tells `wayIn` how the love content is reached, with separate openings for him and for her but
 * shared tasks, stories and options.
 */
import { loveOptions, loveStories, loveTasks } from '#content/goods/love/lines';
import { sitDownBegins } from '#content/goods/love/sitDown';
import { wayIn } from '#content/wayIn';

export default wayIn({
  asksHim: [sitDownBegins(41)],
  asksHer: [sitDownBegins(39)],
  series: [loveTasks],
  stories: loveStories,
  options: loveOptions,
  thanks: [[214_041_020, 'zhai/happy', '坐下来说了？这条消息，我不卖。']],
});
