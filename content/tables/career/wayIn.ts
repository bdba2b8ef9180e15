import { deedStories } from '#content/goods/deeds';
import { wayIn } from '#content/wayIn';

export default wayIn({ series: deedStories });
