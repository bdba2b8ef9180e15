import * as f from '#content/goods/fireworks';
import { rows } from '@/cfg';

// The secret orders. 老轰, who sells the fireworks, hints at each one in a riddle.
export default rows('year2024_fireworks_egg_db', 'common', [
  { id: f.FAMILY, ids: [f.LUCK, f.LUCK] },
  { id: f.LION, ids: [f.DOG, f.CAT, f.DOG] },
  { id: f.TRAIN, ids: [f.BIKE, f.UMBRELLA, f.BAOZI] },
  { id: f.DRAGON, ids: [f.FISH, f.TOWN, f.WILLOW] },
  { id: f.DINNER, ids: [f.BAOZI, f.FISH, f.BAOZI, f.STARS] },
  { id: f.NIGHT, ids: [f.STARS, f.WILLOW, f.RABBIT, f.CAT, f.HEART] },
]);
