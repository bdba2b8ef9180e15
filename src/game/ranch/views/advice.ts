import { isFemale } from '../herd';
import type { RanchCattleRow } from '../rows';

/** Colours by genes: two different letters make a spotted animal. */
const colors: Record<string, string> = { AA: '白', AB: '花', BB: '棕' };
export const bloodOf = ({ gene, geneLv, desLv }: RanchCattleRow): string => `${colors[gene] ?? ''} · ${desLv} ${'★'.repeat(geneLv)}`;

/** Returns 穆伯's advice on a pair: the one thing to change next time. */
export function adviceOn(father: RanchCattleRow | undefined, mother: RanchCattleRow | undefined, best: number): string {
  if (!father && !mother) return '先挑爹，再挑娘。一次换一个，才知道是谁的功劳。';
  if (!father || !mother) return isFemale((father ?? mother)!) ? '娘有了。爹要几颗星的？' : '爹有了。娘要眼睛里有红心的。';
  if (father.geneLv !== mother.geneLv) {
    const weak = father.geneLv < mother.geneLv ? '爹' : '娘';
    return `${weak}少一颗星。换个一样强的${weak}，小的才容易超过他们。`;
  }
  if (father.geneLv >= best) return '到顶了，再强就要成仙了。往后挑毛色吧。';
  const [of, from] = [father.gene, mother.gene];
  if (of === 'AB' && from === 'AB') return '花的配花的：白的、棕的、花的，都有份。';
  if (of === from) return `星星一样多，好。${colors[of]}配${colors[from]}，生出来还是${colors[of]}的。`;
  if (of !== 'AB' && from !== 'AB') return '星星一样多，好。一白一棕，多半是花的。';
  return '星星一样多，好。花的一半给花的，一半随另一位。';
}
