/*
 * Hands the deed stories and the future talk to `wayIn`.
 */
import { deedStories } from '#content/goods/deeds';
import { futureTalk } from '#content/goods/futureDream';
import { wayIn } from '#content/wayIn';

export default wayIn({ series: deedStories, stories: futureTalk });
