import type { Place } from '@/kit/build';
import { color } from '@/kit/style';
import { area, bubble, group, picture, say, touchable } from '@/kit/words';

const age = (years: '12' | '18') => picture(`2d/ui/kit/age${years}`, { width: 44, height: 32 });

/** The town's name, and below it on a plate what the game is called: others play there, too. */
const logo = <const Name extends string>(name: Name, edition: string) => {
  const plate = bubble('plateRed', [say(edition, 'title', { color: color.white, size: 18 })], { x: 0, y: -78, padding: 8 });
  return group(name, area({ width: 300, height: 170 }, [picture('scene/title/logo', { x: 0, y: 10 }), plate]));
};
/** Both title pictures, while the game loads and afterwards, carry these in the same place. One of them is shown. */
export const titleLogo = group(
  'nodeLogo',
  area({ width: 300, height: 170 }, [
    logo('spriteLogo_tmk', 'Tollmark'),
    logo('spriteLogo_frv', 'Ferravale'),
    logo('spriteLogo_wdtmk', '我的Tollmark'),
    logo('spriteLogo_lltmkmn', '流浪Tollmark模拟'),
  ]),
  {
    x: -330,
    y: 186,
    anchor: 'LLT',
  },
);

/** The brother and the sister with their bags. */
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

/** One face for grown-ups, one for all others. */
export const ageBadge = touchable(
  'buttonAge',
  bubble('chip', [area({ width: 44, height: 32 }, [group('nodeAge16', age('12')), group('nodeAge18', age('18'))]), say('适龄提示', 'note')], {
    row: true,
    height: 46,
    gap: 6,
    padding: { left: 8, right: 10 },
  }),
);
