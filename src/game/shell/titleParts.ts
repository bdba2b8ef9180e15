import type { Place } from '@/kit/build';
import { color } from '@/kit/style';
import { area, bubble, group, picture, text, touchable } from '@/kit/words';

const age = (years: '12' | '18') => picture(`2d/ui/kit/age${years}`, { width: 36, height: 46 });

/** Both title pictures, while the game loads and afterwards, carry these in the same place. */
export const titleLogo = group(
  'nodeLogo',
  area({ width: 300, height: 170 }, [
    picture('scene/title/logo', { x: 0, y: 10 }),
    group('nodeEdition', bubble('plateRed', [text('labelEdition', 'title', { color: color.white, size: 18 })], { padding: 8 }), { x: 0, y: -78 }),
  ]),
  {
    x: -330,
    y: 186,
    anchor: 'LLT',
  },
);

/** The two who come to town, with all that is theirs. */
export const heroes = (place: Place) =>
  group(
    'nodeHeroes',
    area({ width: 420, height: 320 }, [
      picture('scene/title/theirs', { x: 0, y: 0 }),
      group('nodeHero1', area({ width: 260, height: 320 }, [picture('scene/title/he', { x: 0, y: 0 })]), { x: -80, y: 0 }),
      group('nodeHero2', area({ width: 200, height: 320 }, [picture('scene/title/she', { x: 0, y: 0 })]), { x: 92, y: 0 }),
    ]),
    place,
  );

export const ageBadge = touchable('buttonAge', area({ width: 44, height: 46 }, [group('nodeAge12', age('12')), group('nodeAge18', age('18'))]));
