import { everybodys, hers, his } from '#content/goods/pages/all';
import { wayIn } from '#content/wayIn';

export default wayIn({
  series: [everybodys.told],
  seriesForHim: [his.told],
  seriesForHer: [hers.told],
  stories: [...his.stories, ...hers.stories, ...everybodys.stories],
});
